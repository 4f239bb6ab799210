using System.Security.Cryptography;
using System.Text;
using static Marivel.Core.PersistentTypeData;

namespace Marivel.Core;

/// <summary>The definition of one save variable, and the way to its value in the save under way.</summary>
public sealed class VariableBase : IComparable<VariableBase>
{
    private bool complained;

    /// <summary>Without an id, the variable is known by collection and name for ever: renaming it would lose what players have saved.</summary>
    public VariableBase(
        string nameCollection,
        string nameVariable,
        TypeData idType,
        string? defaultValue = null,
        Guid? idVariable = null,
        VarOwner owner = VarOwner.SaveManagerCode,
        string description = "")
    {
        NameCollection = nameCollection;
        NameVariable = nameVariable;
        IdType = idType;
        DefaultValue = defaultValue ?? EmptyText(idType);
        IdVariable = idVariable ?? IdOf(FullPath);
        Owner = owner;
        Description = description;
    }

    public Guid IdVariable { get; }

    /// <summary>Lower case with hyphens.</summary>
    public string StringIdVariable => IdVariable.ToString();

    public string NameCollection { get; }

    public string NameVariable { get; }

    public TypeData IdType { get; }

    public Type? DataType => GetTypeFromEnum(IdType);

    public string DefaultValue { get; }

    public VarOwner Owner { get; }

    public string Description { get; }

    public string FullPath => $"{NameCollection}:{NameVariable}";

    public Collection? Collection => SaveManager.SaveScritableFile.Collections.GetCollection(NameCollection);

    /// <summary>Raised after each write, also of an equal value.</summary>
    public Signal ChangeVariableEvent { get; } = new();

    /// <summary>Whether the player's save holds a value of its own.</summary>
    public bool Saved => SaveManager.SaveScritableFile.GetVariableValue(IdVariable) is not null;

    /// <summary>The value as text: the saved one or the default.</summary>
    public string Value
    {
        get => SaveManager.SaveScritableFile.GetVariableValue(IdVariable) ?? DefaultValue;
        set => Store(value);
    }

    public T GetValue<T>()
    {
        if (SaveText.TryRead<T>(Value, IdType, out var value))
            return value;
        if (!complained)
            Log.Error($"{FullPath} holds '{Value}', which does not read as {typeof(T).Name}.");
        complained = true;
        return GetDefaultValue<T>();
    }

    /// <param name="def">True when nothing is saved and the value is the default.</param>
    public T GetValue<T>(out bool def)
    {
        def = !Saved;
        return GetValue<T>();
    }

    public T GetDefaultValue<T>() => SaveText.TryRead<T>(DefaultValue, IdType, out var value) ? value : default!;

    public bool ValidateType<T>(T data) => GetEnumFromType<T>() == IdType;

    /// <summary>A plain value of another plain type is kept as its own text where that makes sense, and refused elsewhere.</summary>
    public void SetValue<T>(T data)
    {
        if (!ValidateType(data))
        {
            Log.Warning($"The type dont match in {NameVariable}");
            if (!SaveText.Fits(data, IdType))
            {
                Log.Error($"Invalid Cast in {NameVariable}!!!");
                return;
            }
        }
        Store(SaveText.Of(data));
    }

    public VariableRev GetVariableRev() => new(NameVariable, DefaultValue, IdType, NameCollection, Description, IdVariable);

    public int CompareTo(VariableBase? other) => string.CompareOrdinal(StringIdVariable, other?.StringIdVariable);

    public override string ToString() => FullPath;

    private void Store(string? text)
    {
        SaveManager.SaveScritableFile.SetVariableValue(IdVariable, text);
        ChangeVariableEvent.Raise();
    }

    /// <summary>The id of a variable that is known by "collection:name" alone.</summary>
    public static Guid IdOf(string path) => new(SHA256.HashData(Encoding.UTF8.GetBytes(path)).AsSpan(0, 16), bigEndian: true);
}
