namespace Marivel.Core;

/// <summary>Every save variable there is, and what the player's save holds for them.</summary>
public sealed class SaveController
{
    private readonly Dictionary<Guid, VariableBase> definitions = [];
    private readonly List<VariableBase> variables = [];
    private readonly List<UserVariableBase> values = [];
    private readonly Dictionary<Guid, UserVariableBase> valuesById = [];

    public IReadOnlyList<VariableBase> Variables => variables;

    public CollectionController Collections { get; } = new();

    /// <summary>The player's values in the order in which they were first written.</summary>
    public IReadOnlyList<UserVariableBase> UserValuesCollection => values;

    /// <summary>Whether something changed since the save was last written.</summary>
    public bool Dirty { get; internal set; }

    /// <summary>How many changes the preferences had seen when the save was last known to be in step with them.</summary>
    internal long InStep { get; set; }

    /// <summary>When the first and the last unwritten change were made, on the clock of <see cref="Time.Seconds"/>.</summary>
    internal (double First, double Last) Changes { get; private set; }

    /// <summary>How many changes there were since the game began.</summary>
    public long TotalChanges { get; private set; }

    public VariableBase? GetVariable(Guid id) => definitions.GetValueOrDefault(id);

    public bool ExistVariable(Guid id) => definitions.ContainsKey(id);

    public Guid GetVariableID(string collectionName, string variableName) =>
        Collections.GetCollection(collectionName)?.GetVariableID(variableName) ?? Guid.Empty;

    public IEnumerable<VariableBase> VariablesFromOwner(VarOwner owner) => variables.Where(each => each.Owner == owner);

    public IEnumerable<Guid> VariablesIDFromOwner(VarOwner owner) => VariablesFromOwner(owner).Select(each => each.IdVariable);

    public string? GetVariableValue(Guid id) => valuesById.GetValueOrDefault(id)?.Value;

    /// <summary>Keeps a text as it is, also for an id that nothing defines.</summary>
    public void SetVariableValue(Guid id, string? text)
    {
        if (valuesById.TryGetValue(id, out var known))
            known.Value = text;
        else
            Add(new UserVariableBase(id, text));
        var now = Time.Seconds;
        Changes = (Dirty ? Changes.First : now, now);
        TotalChanges++;
        Dirty = true;
    }

    internal void Define(VariableBase variable)
    {
        if (!SaveText.IsDefault(variable.DefaultValue, variable.IdType))
        {
            Log.Error($"The default '{variable.DefaultValue}' of save variable {variable.FullPath} is no {variable.IdType}.");
            return;
        }
        if (!definitions.TryAdd(variable.IdVariable, variable))
        {
            Log.Error($"Save variable {variable.FullPath} has the id of {definitions[variable.IdVariable].FullPath}.");
            return;
        }
        variables.Add(variable);
        var collection = Collections.Open(variable.NameCollection);
        if (collection.ContainVariable(variable.NameVariable))
            Log.Error($"There are two save variables {variable.FullPath}; the name leads to the first.");
        collection.AddVarID(variable);
    }

    /// <summary>Takes over another save. Where an id comes twice, the first holds.</summary>
    internal void Replace(IEnumerable<UserVariableBase> loaded)
    {
        values.Clear();
        valuesById.Clear();
        foreach (var each in loaded)
        {
            if (!valuesById.ContainsKey(each.IdVariable))
                Add(each);
        }
    }

    private void Add(UserVariableBase value)
    {
        values.Add(value);
        valuesById.Add(value.IdVariable, value);
    }
}
