namespace Marivel.Core;

/// <summary>A typed handle on one save variable, usually a static field beside the code that uses it.</summary>
public sealed class PersistentVariable<T> : IValue<T>
{
    private readonly Guid? id;

    /// <param name="token">The variable's id, which alone decides; the names are for readers. One that is no id counts as not defined.</param>
    /// <param name="collection">The collection's name.</param>
    /// <param name="name">The variable's name.</param>
    /// <param name="def">Answered only when the variable is not defined.</param>
    public PersistentVariable(string token, string collection, string name, T def = default!)
        : this(Guid.TryParse(token, out var known) ? known : Guid.Empty, collection, name, def)
    {
    }

    internal PersistentVariable(Guid? id, string collection, string name, T def)
    {
        this.id = id;
        Collection = collection;
        Name = name;
        DefaultValue = def;
    }

    public string Collection { get; }

    public string Name { get; }

    public T DefaultValue { get; }

    public Guid IdVariable => id ?? SaveManager.GetVariableID(Collection, Name);

    public T Value
    {
        get => Body() is { } variable ? variable.GetValue<T>() : DefaultValue;
        set => SaveManager.Write(Body(), (Collection, Name), value);
    }

    /// <summary>The definition, or null when there is none.</summary>
    public VariableBase? Body() => id is { } known ? SaveManager.GetPersistentVariableBase(known) : SaveManager.GetPersistentVariableBase(Collection, Name);

    /// <summary>Whether both hold the same value now.</summary>
    public bool Equals(PersistentVariable<T> other) => EqualityComparer<T>.Default.Equals(Value, other.Value);

    public override string ToString() => Body()?.Value ?? "";
}

/// <summary>Makes handles for variables that are known by their names alone.</summary>
public static class PersistentVariable
{
    public static PersistentVariable<T> Of<T>(string collection, string name, T def = default!) => new((Guid?)null, collection, name, def);
}
