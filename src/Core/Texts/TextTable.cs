namespace Marivel.Core;

/// <summary>All tables of texts joined: a row for each key, a column for each language.</summary>
internal sealed class TextTable
{
    private readonly Dictionary<string, Dictionary<string, string>> rows = Device.Current.Once((nameof(TextTable), Assets.File("texts")), Read);
    private readonly HashSet<string> missed = [];

    public IEnumerable<string> Keys => rows.Keys;

    public bool Has(string key) => rows.ContainsKey(key);

    public bool Has(string key, Language language) => !string.IsNullOrEmpty(Find(key, language));

    public string? Find(string key, Language language) => rows.GetValueOrDefault(key)?.GetValueOrDefault(language.Code);

    /// <summary>A column of the row that is no language's.</summary>
    public string? Note(string key, string column) =>
        rows.GetValueOrDefault(key)?.GetValueOrDefault(column) is { Length: > 0 } note && !Language.All.Any(each => each.Code == column) ? note : null;

    /// <summary>Tells once of a text that isn't there, or that another language has to stand in for.</summary>
    public void Miss(string key, Language wanted, Language used)
    {
        if (key == "" || !missed.Add(key))
            return;
        if (!Has(key))
            Log.Error($"There is no text '{key}'.");
        else if (Has(key, used))
            Log.Warning($"Could not find key {key} for current language {wanted.Index}. Falling back to {used.Index} with {Find(key, used)}");
    }

    private static Dictionary<string, Dictionary<string, string>> Read()
    {
        var rows = new Dictionary<string, Dictionary<string, string>>();
        foreach (var (key, row) in Assets.LoadAll<Dictionary<string, Dictionary<string, string>>>("texts").SelectMany(table => table))
        {
            if (!rows.TryAdd(key, row))
                Log.Error($"There are two texts '{key}'.");
        }
        return rows;
    }
}
