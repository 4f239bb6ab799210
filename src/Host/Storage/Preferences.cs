using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marivel.Host;

/// <summary>Texts, integers and floats by key; read from memory, safe from any thread, on disk within a second of a change.</summary>
/// <remarks>Without a file everything stays in memory.</remarks>
public sealed class Preferences
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(0.5);
    private static readonly JsonSerializerOptions format = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        WriteIndented = true,
    };

    private readonly Dictionary<string, object> values = [];
    private readonly Lock writing = new();
    private readonly string? file;
    private readonly LogBook? log;
    private readonly Timer later;
    private bool due;

    /// <exception cref="IOException">The file is there but can't be opened.</exception>
    public Preferences(string? file = null, LogBook? log = null)
    {
        this.file = file;
        this.log = log;
        later = new Timer(_ => Flush());
        Read();
    }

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
        {
            if (values.Remove(key))
                Changed();
        }
    }

    public void DeleteAll()
    {
        lock (values)
        {
            values.Clear();
            Changed();
        }
    }

    /// <summary>Takes over all values of others.</summary>
    public void CopyFrom(Preferences others)
    {
        KeyValuePair<string, object>[] copied;
        lock (others.values)
            copied = [.. others.values];
        foreach (var (key, value) in copied)
            Put(key, value);
    }

    /// <summary>Brings every change to disk before it returns.</summary>
    public void Flush()
    {
        if (file is null)
            return;
        lock (writing)
        {
            Stored stored;
            lock (values)
            {
                if (!due)
                    return;
                due = false;
                stored = new Stored(Only<string>(), Only<int>(), Only<float>());
            }
            try
            {
                SafeFile.Write(file, JsonSerializer.SerializeToUtf8Bytes(stored, format));
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                log?.Write(LogLevel.Error, $"The preferences could not be written and will be tried again: {failure.Message}");
                lock (values)
                    due = true;
                later.Change(TimeSpan.FromSeconds(5), Timeout.InfiniteTimeSpan);
            }
        }
    }

    private T Get<T>(string key, T fallback)
    {
        lock (values)
            return values.TryGetValue(key, out var value) && value is T found ? found : fallback;
    }

    private void Put(string key, object value)
    {
        lock (values)
        {
            if (values.TryGetValue(key, out var old) && old.Equals(value))
                return;
            values[key] = value;
            Changed();
        }
    }

    private void Changed()
    {
        // Only the first change after a write starts the clock, or a steady stream of them would put the write off for ever.
        if (due || file is null)
            return;
        due = true;
        later.Change(patience, Timeout.InfiniteTimeSpan);
    }

    private Dictionary<string, T> Only<T>() =>
        values.Where(static pair => pair.Value is T).ToDictionary(static pair => pair.Key, static pair => (T)pair.Value);

    private void Read()
    {
        if (file is null || !File.Exists(file))
            return;
        var lastGood = file + ".last-good";
        if (Take(file) is not { } fault)
        {
            Remember(lastGood);
            return;
        }
        var aside = SafeFile.KeepAside(file);
        var isSaved = File.Exists(lastGood) && Take(lastGood) is null;
        log?.Write(LogLevel.Error, $"The preferences are damaged ({fault}) and were kept as '{aside}'. {(isSaved ? "Those of the last start take their place." : "")}");
        if (isSaved)
            Changed();
    }

    private void Remember(string lastGood)
    {
        try
        {
            File.Copy(file!, lastGood, overwrite: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            log?.Write(LogLevel.Warning, $"The preferences of this start could not be copied: {failure.Message}");
        }
    }

    /// <summary>Takes over all values of a file, or none and answers what is wrong with it.</summary>
    private string? Take(string path)
    {
        try
        {
            var stored = JsonSerializer.Deserialize<Stored>(File.ReadAllBytes(path), format) ?? throw new JsonException("It is empty.");
            foreach (var (key, value) in stored.Texts)
                values[key] = value;
            foreach (var (key, value) in stored.Ints)
                values[key] = value;
            foreach (var (key, value) in stored.Floats)
                values[key] = value;
            return null;
        }
        catch (JsonException failure)
        {
            return failure.Message;
        }
    }

    private sealed record Stored(Dictionary<string, string> Texts, Dictionary<string, int> Ints, Dictionary<string, float> Floats);
}
