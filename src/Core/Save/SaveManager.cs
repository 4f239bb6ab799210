/*
 * Gives the game typed access to its save variables and to values kept only for the run. The first
 * use of the controller runs Open, which loads the definitions, fills in the stored values and
 * arranges for later writing. Lookups by id, names or text all end in a VariableBase or null, and
 * the private Read and the shared Write decide what null means: a read answers the caller's
 * default, a write is logged and dropped.
 */
using System.Globalization;
using static Marivel.Core.PersistentTypeData;

namespace Marivel.Core;

/// <summary>Reads and writes everything that the game remembers. Variables are found by id, by names, or by "collection:name".</summary>
public static partial class SaveManager
{
    public const string IdToDelete = "ToDelete";

    private static readonly PerRun<SaveController> controller = new(Open);
    private static readonly PerRun<Dictionary<string, object?>> globals = new(() => []);

    /// <summary>The definitions, with the values of the save under way.</summary>
    public static SaveController SaveScritableFile => controller.Value;

    /// <summary>Loads the save now instead of on first use.</summary>
    public static void Initialize() => _ = controller.Value;

    /// <summary>The definitions read afresh, without any save.</summary>
    public static SaveController GetSaveFileDefinition() => SaveDefinitions.Load();

    /// <summary>
    /// Finds definitions only: an id that has a stored value but no definition gives null.
    /// </summary>
    public static VariableBase? GetPersistentVariableBase(Guid id) => SaveScritableFile.GetVariable(id);

    public static VariableBase? GetPersistentVariableBase(string collectionName, string variableName) =>
        SaveScritableFile.Collections.GetCollection(collectionName)?.GetVariable(variableName);

    /// <param name="index">An id as text, or "collection:name".</param>
    public static VariableBase? GetPersistentVariableBase(string? index)
    {
        // The id form is tried first, so a text that parses as a Guid is never taken for names.
        if (Guid.TryParse(index, out var id))
            return GetPersistentVariableBase(id);
        // Parts after the second are ignored: "a:b:c" finds variable b in collection a.
        if (index?.Split(':') is [var collection, var name, ..])
            return GetPersistentVariableBase(collection, name);
        // Null and empty text mean no variable and stay out of the log.
        if (!string.IsNullOrEmpty(index))
            Log.Error($"'{index}' is neither the id of a save variable nor of the form 'collection:name'.");
        return null;
    }

    /// <summary>
    /// Guid.Empty when the collection isn't there.
    /// </summary>
    public static Guid GetVariableID(string collectionName, string variableName) => SaveScritableFile.GetVariableID(collectionName, variableName);

    /// <summary>
    /// Tells whether the variable is defined, not whether the player has a value for it.
    /// </summary>
    public static bool ExistPersistentVariable(Guid id) => GetPersistentVariableBase(id) is not null;

    /// <summary>
    /// Asking with a malformed text logs an error, as any lookup by text does.
    /// </summary>
    public static bool ExistPersistentVariable(string? index) => GetPersistentVariableBase(index) is not null;

    public static bool ExistPersistentVariable(string collectionName, string variableName) =>
        GetPersistentVariableBase(collectionName, variableName) is not null;

    public static bool ExistCollection(string collectionName) => SaveScritableFile.Collections.CollectionExist(collectionName);

    /// <summary>The saved value or the defined default; the caller's default only where nothing is defined.</summary>
    public static T GetPersistentVariable<T>(Guid index, T defaultValue = default!) =>
        Read(GetPersistentVariableBase(index), out _, defaultValue);

    /// <inheritdoc cref="GetPersistentVariable{T}(Guid, T)"/>
    public static T GetPersistentVariable<T>(string? index, T defaultValue = default!) =>
        Read(GetPersistentVariableBase(index), out _, defaultValue);

    /// <inheritdoc cref="GetPersistentVariable{T}(Guid, T)"/>
    public static T GetPersistentVariable<T>(string collectionName, string variableName, T defaultValue) =>
        Read(GetPersistentVariableBase(collectionName, variableName), out _, defaultValue);

    /// <inheritdoc cref="GetPersistentVariable{T}(Guid, T)"/>
    /// <param name="def">True when nothing is saved.</param>
    public static T GetPersistentVariable<T>(Guid index, out bool def, T defaultValue = default!) =>
        Read(GetPersistentVariableBase(index), out def, defaultValue);

    /// <inheritdoc cref="GetPersistentVariable{T}(Guid, out bool, T)"/>
    public static T GetPersistentVariable<T>(string? index, out bool def, T defaultValue = default!) =>
        Read(GetPersistentVariableBase(index), out def, defaultValue);

    /// <inheritdoc cref="GetPersistentVariable{T}(Guid, out bool, T)"/>
    public static T GetPersistentVariable<T>(string collectionName, string variableName, out bool def, T defaultValue = default!) =>
        Read(GetPersistentVariableBase(collectionName, variableName), out def, defaultValue);

    /// <summary>
    /// The address serves only the error message in Write; the variable has been looked up by then.
    /// </summary>
    public static void SetPersistentVariable<T>(Guid index, T value) => Write(GetPersistentVariableBase(index), index, value);

    /// <summary>
    /// A malformed text is logged twice, by the lookup and again by Write.
    /// </summary>
    public static void SetPersistentVariable<T>(string? index, T value) => Write(GetPersistentVariableBase(index), index, value);

    public static void SetPersistentVariable<T>(string collectionName, string variableName, T value) =>
        Write(GetPersistentVariableBase(collectionName, variableName), (collectionName, variableName), value);

    /// <summary>Remembers something for this run only.</summary>
    public static void SetGlobalVar(string name, object? value) => globals.Value[name] = value;

    /// <summary>
    /// The held value must be a T as it stands, for nothing is converted: an int 5 asked for as
    /// long gives the default, and so does a null.
    /// </summary>
    public static T GetGlobalVar<T>(string name, T defaultValue = default!) =>
        globals.Value.GetValueOrDefault(name) is T found ? found : defaultValue;

    /// <summary>The text form of what is remembered, or null.</summary>
    public static string? GetStringGlobalVar(string name) =>
        globals.Value.GetValueOrDefault(name) is { } found ? Convert.ToString(found, DateText.Culture) : null;

    /// <summary>
    /// Null both for an unknown name and for a name that holds null; ExistVar tells them apart.
    /// </summary>
    public static Type? GetGlobalType(string name) => globals.Value.GetValueOrDefault(name)?.GetType();

    public static bool ExistVar(string name) => globals.Value.ContainsKey(name);

    /// <summary>
    /// Shared by the setters here and by PersistentVariable, so that both refuse the same writes.
    /// </summary>
    internal static void Write<TAddress, T>(VariableBase? variable, TAddress address, T value)
    {
        if (variable is null)
            Log.Error($"No save variable is defined as {address}: what was written is lost.");
        else if ((GetEnumFromType<T>() == TypeData.Null) != (variable.IdType == TypeData.Null))
            Log.Error($"Save variable {variable.FullPath} is a {variable.IdType}: the {typeof(T).Name} that was written is lost.");
        else
            variable.SetValue(value);
    }

    private static T Read<T>(VariableBase? variable, out bool def, T defaultValue)
    {
        // Stays true for an undefined variable; for a defined one GetValue overwrites it.
        def = true;
        return variable is null ? defaultValue : variable.GetValue<T>(out def);
    }

    /// <summary>
    /// Runs while controller's value is still being made, so the steps here must work on the local
    /// controller and not on SaveScritableFile.
    /// </summary>
    private static SaveController Open()
    {
        // Set before definitions and values are read, so that parsing and formatting that follow
        // the current culture use the one of DateText.
        CultureInfo.CurrentCulture = DateText.Culture;
        var opened = SaveDefinitions.Load();
        // Needs the definitions in place: taking over an old save skips ids that GetVariable
        // doesn't know.
        Load(opened);
        Scenes.Keep(new SceneObject("Save").With(new SaveWriter()));
        // Added only after loading. Both callbacks reach the save through SaveScritableFile;
        // WriteAlong compares change counts first, while WriteChanges writes whenever the save is
        // dirty.
        Run.Current.Settling.Add(WriteAlong);
        Run.Current.Ending.Add(WriteChanges);
        return opened;
    }
}
