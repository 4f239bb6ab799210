using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.Debug;

/// <summary>A text that waits to be written into a save variable.</summary>
public sealed record PendingEdit(VariableBase Variable, string Text)
{
    /// <summary>Whether the variable could be read back from this text.</summary>
    public bool Fits => Variable.IdType == TypeData.Null ? Text == "" || Json.TryRead<object>(Text, out _) : SaveText.Fits(Text, Variable.IdType);
}

/// <summary>What testers changed in save variables and have not saved yet, in the order of the first change. It outlives the window.</summary>
public sealed class PendingEdits
{
    private static readonly PerRun<PendingEdits> current = new(static () => new PendingEdits());
    private readonly List<PendingEdit> edits = [];

    public static PendingEdits Current => current.Value;

    /// <summary>Raised when a variable joins or leaves, not when its text changes again.</summary>
    public Signal Changed { get; } = new();

    public int Count => edits.Count;

    /// <summary>Those of a collection, or all.</summary>
    public List<PendingEdit> In(Collection? collection) => edits.FindAll(each => collection is null || each.Variable.NameCollection == collection.NameCollection);

    public string? TextOf(VariableBase variable) => edits.Find(each => each.Variable == variable)?.Text;

    public void Set(VariableBase variable, string text)
    {
        var index = edits.FindIndex(each => each.Variable == variable);
        if (index >= 0)
        {
            edits[index] = new PendingEdit(variable, text);
            return;
        }
        edits.Add(new PendingEdit(variable, text));
        Changed.Raise();
    }

    public void Drop(VariableBase variable)
    {
        if (edits.RemoveAll(each => each.Variable == variable) > 0)
            Changed.Raise();
    }
}
