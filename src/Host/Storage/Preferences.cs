namespace Marivel.Host;

/// <summary>Texts, integers and floats by key; read from memory, safe from any thread, on disk within a second of a change.</summary>
/// <remarks>Without a file everything stays in memory.</remarks>
public sealed class Preferences
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(0.5);
    private static readonly TimeSpan mostPolite = TimeSpan.FromMilliseconds(20);

    private readonly Dictionary<string, object> values = [];
    private readonly Lock writing = new();
    private readonly Lock together = new();
    private readonly string? file;
    private readonly string? lastGood;
    private readonly LogBook? log;
    private readonly Timer later;
    private bool isScheduled;
    private bool isWiped;
    private long written;
    private int waiting;

    /// <exception cref="IOException">The file is there but can't be opened.</exception>
    public Preferences(string? file = null, LogBook? log = null, SaveCheck? save = null)
    {
        this.file = file;
        this.log = log;
        lastGood = file + ".last-good";
        later = new Timer(_ => Flush());
        if (file is not null)
            Read(file, save);
    }

    /// <summary>Counts the changes.</summary>
    public long Changes { get; private set; }

    /// <summary>Whether changes could not be brought to disk when it was last tried.</summary>
    public bool IsFailing { get; private set; }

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

    public void DeleteAll() => DeleteAllBut([]);

    public void DeleteAllBut(IReadOnlyCollection<string> kept)
    {
        lock (values)
        {
            foreach (var key in values.Keys.Except(kept).ToArray())
                values.Remove(key);
            Wipe();
        }
    }

    /// <summary>What the last start began with is given up on purpose: nothing brings it back.</summary>
    public void Wipe()
    {
        lock (values)
        {
            isWiped = true;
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
        Dictionary<string, object> copied;
        long copy;
        Interlocked.Increment(ref waiting);
        lock (together)
        {
            Interlocked.Decrement(ref waiting);
            lock (values)
            {
                // Also if another one was faster: the next change has to start the clock again.
                isScheduled = false;
                if (Changes == written)
                    return;
                copied = new(values);
                copy = Changes;
            }
        }
        lock (writing)
        {
            // A later copy may have overtaken this one.
            if (copy > written)
                Write(copied, copy);
        }
    }

    /// <summary>Until the result is disposed of, several values change that belong together: none of them gets to disk without the others.</summary>
    internal Whole Hold()
    {
        together.Enter();
        return new Whole(this);
    }

    private void LetGo()
    {
        together.Exit();
        // A busy game takes it again at once, and would never let anybody write.
        if (Volatile.Read(ref waiting) > 0 && !together.IsHeldByCurrentThread)
            SpinWait.SpinUntil(() => Volatile.Read(ref waiting) == 0, mostPolite);
    }

    private void Write(Dictionary<string, object> copied, long copy)
    {
        bool wipes;
        lock (values)
            (wipes, isWiped) = (isWiped, false);
        try
        {
            // What was wiped must not come back from the copy.
            if (wipes)
                File.Delete(lastGood!);
            SafeFile.Write(file!, PreferencesFile.Write(copied));
            IsFailing = false;
            written = copy;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            log?.Write(LogLevel.Error, $"The preferences could not be written and will be tried again: {failure.Message}");
            IsFailing = true;
            lock (values)
            {
                isScheduled = true;
                isWiped |= wipes;
            }
            later.Change(TimeSpan.FromSeconds(5), Timeout.InfiniteTimeSpan);
        }
    }

    internal T Get<T>(string key, T fallback)
    {
        lock (values)
            return values.TryGetValue(key, out var value) && value is T found ? found : fallback;
    }

    internal void Put(string key, object value)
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
        Changes++;
        // Only the first change after a write starts the clock, or a steady stream of them would put the write off for ever.
        if (isScheduled || file is null)
            return;
        isScheduled = true;
        later.Change(patience, Timeout.InfiniteTimeSpan);
    }

    private void Take(Dictionary<string, object> read)
    {
        foreach (var (key, value) in read)
            values[key] = value;
    }

    private void Read(string path, SaveCheck? save)
    {
        var newer = new PreferencesFile(path, save);
        if (newer.State == FileState.Whole)
        {
            Take(newer.Values);
            Remember(newer.Content);
            return;
        }
        var older = new PreferencesFile(lastGood!, save);
        if ((newer.State, older.State) == (FileState.WithoutSave, FileState.WithoutSave))
        {
            Take(newer.Values);
            return;
        }
        var isSaved = older.State == FileState.Whole;
        Take(isSaved ? older.Values : newer.Join(older));
        var fate = !File.Exists(path) ? "gone" : $"damaged ({newer.Fault ?? "There is no save in them."}) and were kept as '{SafeFile.KeepAside(path, newer.Content)}'";
        log?.Write(LogLevel.Error, $"The preferences are {fate}. {(isSaved ? "Those of the last start take their place." : "What was still whole was saved.")}");
        Changed();
        Flush();
    }

    /// <summary>Keeps what this start begins with, in case the next one finds it damaged.</summary>
    private void Remember(byte[] content)
    {
        try
        {
            SafeFile.Write(lastGood!, content);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            log?.Write(LogLevel.Warning, $"The preferences of this start could not be copied: {failure.Message}");
        }
    }

    internal readonly ref struct Whole(Preferences held) : IDisposable
    {
        public void Dispose() => held.LetGo();
    }
}
