namespace Marivel.Core;

/// <summary>Named dates in the preferences: a numbered key for each name, and the date under the name itself.</summary>
public static class DatesManager
{
    private const string DateKey = "SavedDateKey_";
    private static readonly PerSave<Dictionary<string, DateTime>> dates = new(Load);

    private static Preferences Preferences => Device.Current.Preferences;

    /// <summary>The earliest date where nothing is stored.</summary>
    public static DateTime GetDate(string name) => dates.Value.GetValueOrDefault(name);

    public static void UpdateDate(string name, DateTime date)
    {
        dates.Value[name] = date;
        var index = 0;
        foreach (var (each, value) in dates.Value)
        {
            Preferences.Set(DateKey + index++, each);
            Preferences.Set(each, DateText.Of(value));
        }
        Forget(DateKey + (index + 1));
    }

    /// <summary>Drops what is left of a name that could not be read.</summary>
    private static void Forget(string key)
    {
        var name = Preferences.GetText(key);
        Preferences.Delete(key);
        if (!dates.Value.ContainsKey(name))
            Preferences.Delete(name);
    }

    private static Dictionary<string, DateTime> Load()
    {
        var found = new Dictionary<string, DateTime>();
        for (var index = 0; Preferences.Has(DateKey + index); index++)
        {
            var name = Preferences.GetText(DateKey + index);
            if (DateText.TryRead(Preferences.GetText(name), out var date))
                found.TryAdd(name, date);
        }
        return found;
    }
}
