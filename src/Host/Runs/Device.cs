using System.Collections.Concurrent;

namespace Marivel.Host;

/// <summary>What survives every restart of the game: storage, clocks, chance, and what the desktop offers. Tests replace it.</summary>
public sealed class Device
{
    private readonly HashSet<string> seen = [];

    public required DeviceClock Clock { get; init; }

    public required Preferences Preferences { get; init; }

    /// <summary>The folder for everything the game writes.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The authored data: catalogues, texts, pictures, sounds.</summary>
    public required string AssetFolder { get; init; }

    public required Desktop Desktop { get; init; }

    /// <summary>Random and kept in a file of its own, so that it outlives a wiped save.</summary>
    public required string Id { get; init; }

    public Mixer Mixer { get; } = new();

    internal Atlas Atlas { get; init; } = new();

    /// <summary>What was painted or measured, by all that it depends on, where several devices share it, as in tests; null if each does it anew.</summary>
    public ConcurrentDictionary<object, object?>? Shared { get; init; }

    /// <summary>The values of each <see cref="PerDevice{T}"/>.</summary>
    internal ConcurrentDictionary<object, object> Kept { get; } = new();

    public LogBook Log { get; init; } = new();

    public Random Random { get; init; } = new();

    /// <summary>Where the game's web service answers, if that was set by hand.</summary>
    public string WebService { get; init; } = "";

    /// <summary>The SHA-256 of the only certificate it may show there; empty for any that the system trusts.</summary>
    public string WebServiceFingerprint { get; init; } = "";

    /// <summary>Turns on what is meant for testers.</summary>
    public bool Debug { get; init; }

    public static Device Current => Run.Current.Device;

    /// <summary>Makes something that nobody changes, or takes it from a device that has made the same.</summary>
    /// <param name="key">All that it depends on.</param>
    public T Once<T>(object key, Func<T> make) => Shared is null ? make() : (T)Shared.GetOrAdd(key, static (_, make) => make(), make)!;

    /// <summary>The same for an image, which whoever asks may dispose of.</summary>
    /// <param name="key">All that it depends on, if that is known.</param>
    public SKImage Image(object? key, Func<SKImage> make)
    {
        if (Shared is null || key is null)
            return make();
        using var pixels = Once(key, () => make().ToMemory()).PeekPixels();
        return SKImage.FromPixels(pixels);
    }

    /// <summary>True when it is asked for the first time since the program was launched, however often the game started anew.</summary>
    public bool IsFirst(string occasion)
    {
        lock (seen)
            return seen.Add(occasion);
    }
}

/// <summary>The clocks of the machine.</summary>
public abstract class DeviceClock
{
    /// <summary>Local date and time.</summary>
    public abstract DateTime Now { get; }

    public abstract TimeSpan UtcOffset { get; }

    /// <summary>How far this place was, or will be, ahead of Greenwich at another moment.</summary>
    public virtual TimeSpan OffsetAt(DateTime utc) => UtcOffset;

    /// <summary>Seconds since the program was launched, on a clock that never jumps.</summary>
    public abstract double Seconds { get; }

    public DateTime UtcNow => DateTime.SpecifyKind(Now - UtcOffset, DateTimeKind.Utc);
}

/// <summary>What the game may ask of the desktop around it. This one answers like a machine without any.</summary>
public class Desktop
{
    /// <summary>The drawable area of the window in pixels.</summary>
    public virtual SKSizeI Pixels { get; set; } = new(1920, 1080);

    /// <summary>Gives the window the proportions of another, as large as fits on the screen.</summary>
    public virtual void Proportion(SKSizeI like) => Pixels = Largest(like, Pixels);

    /// <summary>How often a second the display shows a new picture.</summary>
    public virtual float RefreshRate => 60;

    public virtual string Clipboard { get; set; } = "";

    /// <summary>Where the player lives by the system's settings, such as "US"; empty if they don't tell.</summary>
    public virtual string Country => "";

    /// <summary>The system's languages as two-letter codes, the most wanted first.</summary>
    public virtual IReadOnlyList<string> Languages => ["en"];

    public virtual bool IsMinimised => false;

    /// <summary>Opens a web address or a mail in the program that the player uses for it.</summary>
    public virtual void Open(Uri address)
    {
    }

    /// <summary>Puts a file among the player's pictures, where it replaces none. On any thread; returns the folder, or null if that was not possible.</summary>
    /// <param name="name">With its ending; a number is added where it is taken.</param>
    public virtual string? Share(string name, ReadOnlySpan<byte> content) => null;

    /// <summary>Shows a note of the desktop, outside the window.</summary>
    public virtual void Notify(string title, string text)
    {
    }

    /// <summary>Tells the desktop whether and where text is being typed, in pixels.</summary>
    public virtual void Typing(SKRectI? field)
    {
    }

    /// <summary>Starts the player's own server unless it is running, and tells where it answers; null where there is none.</summary>
    public virtual Task<Uri?> StartServer() => Task.FromResult<Uri?>(null);

    public virtual void StopServer()
    {
    }

    protected static SKSizeI Largest(SKSizeI like, SKSizeI room)
    {
        var scale = Math.Min((double)room.Width / like.Width, (double)room.Height / like.Height);
        return new((int)Math.Round(like.Width * scale), (int)Math.Round(like.Height * scale));
    }

    /// <summary>Asks the program to close as if the player had closed the window.</summary>
    public virtual void Close()
    {
    }
}
