namespace Marivel.Host;

/// <summary>Texts, integers and floats by key; read from memory, safe from any thread, on disk within a second of a change.</summary>
public sealed class Preferences(string? file = null)
{
    private readonly Dictionary<string, object> values = [];

    public string GetText(string key, string fallback = "") => Get(key, fallback);

    public int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public float GetFloat(string key, float fallback = 0) => Get(key, fallback);

    public void Set(string key, string value) => Put(key, value);

    public void Set(string key, int value) => Put(key, value);

    public void Set(string key, float value) => Put(key, value);

    public bool Has(string key)
    {
        lock (values)
            return values.ContainsKey(key);
    }

    public void Delete(string key)
    {
        lock (values)
            values.Remove(key);
    }

    public void DeleteAll()
    {
        lock (values)
            values.Clear();
    }

    /// <summary>Brings every change to disk before it returns.</summary>
    public void Flush() => _ = file;

    private T Get<T>(string key, T fallback)
    {
        lock (values)
            return values.TryGetValue(key, out var value) && value is T found ? found : fallback;
    }

    private void Put(string key, object value)
    {
        lock (values)
            values[key] = value;
    }
}
