namespace Marivel.Core;

/// <summary>A named group of save variables.</summary>
public sealed class Collection(string nameCollection) : IComparable<Collection>
{
    private readonly Dictionary<string, VariableBase> byName = [];
    private readonly List<VariableBase> variables = [];

    public string NameCollection { get; } = nameCollection;

    /// <summary>Whether testers may edit it by hand.</summary>
    public bool IsEditable => NameCollection != SaveManager.IdToDelete && variables.TrueForAll(each => each.Owner == VarOwner.SaveManagerGUI);

    /// <summary>Where a name comes twice, it leads to the first.</summary>
    public void AddVarID(VariableBase variable)
    {
        byName.TryAdd(variable.NameVariable, variable);
        variables.Add(variable);
    }

    public VariableBase? GetVariable(string name) => byName.GetValueOrDefault(name);

    public VariableBase? GetVariable(Guid id) => variables.Find(each => each.IdVariable == id);

    public Guid GetVariableID(string name) => GetVariable(name)?.IdVariable ?? Guid.Empty;

    public IReadOnlyList<VariableBase> GetListVariables() => variables;

    public bool ContainVariable(string name) => byName.ContainsKey(name);

    public bool ContainVariable(Guid id) => GetVariable(id) is not null;

    public int CompareTo(Collection? other) => string.CompareOrdinal(NameCollection, other?.NameCollection);
}
