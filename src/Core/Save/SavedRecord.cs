namespace Marivel.Core;

/// <summary>Reads records that the save keeps as text. One that cannot be read is set aside, since the next write would replace it.</summary>
public static class SavedRecord
{
    /// <summary>The record, or null where there is none or none that can be read.</summary>
    public static T? Read<T>(string collection, string name)
        where T : class
    {
        var text = SaveManager.GetPersistentVariableBase(collection, name)?.Value;
        if (string.IsNullOrWhiteSpace(text))
            return null;
        if (Json.TryRead<T>(text, out var record))
            return record;
        var aside = $"Unreadable_{collection}_{name}";
        Log.Error($"{collection}:{name} cannot be read. Its text is kept as the preference '{aside}'.");
        if (!Device.Current.Preferences.Has(aside))
            Device.Current.Preferences.Set(aside, text);
        return null;
    }
}
