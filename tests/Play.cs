using System.Collections.Concurrent;
using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Game.Stores;

namespace Marivel.Tests;

/// <summary>Plays in memory: no window, no sound device, no sleeping; the clock moves when told to.</summary>
public sealed partial class Play : IDisposable
{
    private static readonly bool savesPictures = Environment.GetEnvironmentVariable("TEST_PICTURES") is { Length: > 0 };

    /// <summary>Most tests show the same things; reading and painting them anew for each took a third of all time.</summary>
    private static readonly ConcurrentDictionary<object, object?> shared = [];

    private readonly string folder = Directory.CreateTempSubdirectory("marivel-").FullName;
    private readonly Shown shown = new() { IsHeld = true };
    private SKBitmap? window;
    private Run run;

    /// <param name="data">Other authored data than the game's.</param>
    /// <param name="preferences">What was kept from earlier; unless given, the first day of whoever starts the game is over.</param>
    public Play(
        Action? start = null,
        string at = "2024-03-05 09:00",
        string? data = null,
        Desktop? desktop = null,
        Preferences? preferences = null,
        bool debug = false,
        string webService = "",
        string fingerprint = "")
    {
        Clock = new TestClock(DateTime.Parse(at));
        Device = new Device
        {
            Clock = Clock,
            Preferences = preferences ?? Answered(),
            DataFolder = folder,
            AssetFolder = data ?? AuthoredData,
            Desktop = desktop ?? new Desktop(),
            Id = "test-device",
            Random = new Random(1),
            Debug = debug,
            WebService = webService,
            WebServiceFingerprint = fingerprint,
            Shared = shared,
            Atlas = new Atlas { LoadsAtOnce = true },
        };
        Device.Log.Written += Note;
        run = new Run(Device, preferences is null && start == MarivelProgram.Start ? StartAtHome : start ?? (() => { }));
        run.Start();
    }

    /// <summary>Goes on from what another play had saved.</summary>
    public static Play From(Save save, string at, Action? start = null, Desktop? desktop = null, string webService = "", string fingerprint = "")
    {
        var play = new Play(() => { }, at, desktop: desktop, webService: webService, fingerprint: fingerprint);
        play.Device.Preferences.CopyFrom(save.Preferences);
        foreach (var (name, content) in save.Files)
        {
            var file = Path.Combine(play.folder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, content);
        }
        play.run = new Run(play.Device, start ?? StartOnAnyDay);
        play.run.Start();
        return play;
    }

    /// <summary>The top folder of the sources.</summary>
    public static string Sources { get; } = Above(AppContext.BaseDirectory, "Marivel.slnx");

    /// <summary>The data folder of the sources, so that nothing has to be copied.</summary>
    public static string AuthoredData { get; } = Path.Combine(Sources, "data");

    public TestClock Clock { get; }

    public Device Device { get; }

    /// <summary>The homes that have given way to others, one after the other.</summary>
    public IReadOnlyList<string> FormerHomes => [.. Directory.GetFiles(Path.Combine(folder, "Homes")).Order(StringComparer.Ordinal).Select(File.ReadAllText)];

    public IReadOnlyList<LogLine> Log => Device.Log.Lines;

    /// <summary>Runs code as the game would, inside its run.</summary>
    public T Ask<T>(Func<T> question)
    {
        using var visit = run.Enter();
        using var here = run.Stage.MainThread.Enter();
        return question();
    }

    public void Do(Action action)
    {
        using var visit = run.Enter();
        using var here = run.Stage.MainThread.Enter();
        action();
    }

    /// <summary>How long each frame takes; slow machines have long ones.</summary>
    public double FrameSeconds { get; set; } = 1 / 30.0;

    public void Frame(double? seconds = null, SKCanvas? canvas = null, Shown? shown = null)
    {
        var length = seconds ?? FrameSeconds;
        Clock.Pass(length);
        run = run.Frame(length, canvas, shown);
    }

    /// <summary>What a player sees now.</summary>
    public SKBitmap See()
    {
        var (width, height) = (Device.Desktop.Pixels.Width, Device.Desktop.Pixels.Height);
        if (window is null || (window.Width, window.Height) != (width, height))
        {
            window?.Dispose();
            window = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888));
            shown.Forget();
        }
        using var surface = SKSurface.Create(window.Info, window.GetPixels());
        Frame(0, surface.Canvas, shown);
        return window.Copy();
    }

    public SKColor PixelAt(int x, int y)
    {
        using var seen = See();
        return seen.GetPixel(x, y);
    }

    /// <summary>Saves what a player sees beside the test program, to be looked at. Where nobody wants to, the game draws all the same, but on nothing.</summary>
    public void Picture(string name)
    {
        if (!savesPictures)
        {
            using var blind = new SKNoDrawCanvas(Device.Desktop.Pixels.Width, Device.Desktop.Pixels.Height);
            Frame(0, blind);
            return;
        }
        using var seen = See();
        using var image = SKImage.FromBitmap(seen);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        // Cases of one test run beside each other and paint the same picture.
        lock (shared)
        {
            using var file = File.Create(Path.Combine(Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "pictures")).FullName, name + ".png"));
            png.SaveTo(file);
        }
    }

    public void Pass(double seconds)
    {
        for (var left = seconds; left > 1e-9; left -= FrameSeconds)
            Frame(Math.Min(left, FrameSeconds));
    }

    /// <summary>Passes time while the window is minimised and no frames run.</summary>
    public void Rest(double seconds)
    {
        Clock.Pass(seconds);
        run.Rest();
    }

    /// <summary>The ways in which a player may be gone for good: "focus", "pause", "quit", "log out" of the desktop, or "restart".</summary>
    public void Leave(string how)
    {
        if (how == "focus")
            run.Focus(false);
        else if (how == "pause")
            run.Pause(true);
        else if (how == "quit")
            run.Quit();
        else if (how == "log out")
            run.Abandon();
        else
        {
            Do(() => Run.Restart());
            Frame();
        }
    }

    /// <summary>Comes back to the window.</summary>
    public void Return() => run.Focus(true);

    /// <summary>Leaves the game and takes what it has written.</summary>
    public Save Save()
    {
        Leave("quit");
        return new Save(Device.Preferences, Files());
    }

    /// <summary>All that lies in the data folder.</summary>
    public Dictionary<string, byte[]> Files() =>
        Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).ToDictionary(file => Path.GetRelativePath(folder, file), File.ReadAllBytes);

    /// <summary>What is left of the save if the game is killed now.</summary>
    public Save Written()
    {
        var written = new Preferences();
        written.CopyFrom(Device.Preferences);
        return new Save(written, new Dictionary<string, byte[]>());
    }

    private static Preferences Answered()
    {
        var answers = new Preferences();
        answers.Set("PlayerAge", 30);
        answers.Set("HasShowngGDPR", 1);
        return answers;
    }

    /// <summary>For those who neither need the couple nor their room.</summary>
    internal static void FinishFirstDay()
    {
        TutorialManager.ForceFinish(TutorialKeys.CharacterSelection);
        TutorialManager.ForceFinishFirstLaunch();
        UICurrencyController.KeepPurse(isEarly: false);
    }

    /// <summary>Begins in the furnished home, when the first day is over.</summary>
    internal static void StartAtHome()
    {
        if (!MarivelGameManager.HasMovedIn)
            FirstDay.WriteEnd();
        StartOnAnyDay();
    }

    /// <summary>Nothing comes by itself: presents were unwrapped, the paper was read, and the partner has explained enough for today.</summary>
    private static void StartOnAnyDay()
    {
        WhatsNewController.LastViewedWhatsNew = WhatsNewController.GetAvailableData()?.Name ?? "";
        SaveManager.SetPersistentVariable("Dates", "LastHint", NTimeManager.CurrentTime);
        foreach (var present in EventReward.All)
            SaveManager.SetPersistentVariable("EventRewards", present.Name, true);
        StartWithPresents();
    }

    /// <summary>The day's gift was taken and no memory is due.</summary>
    internal static void StartWithPresents()
    {
        SaveManager.SetPersistentVariable("User", "UserDailyClaim", 1);
        SaveManager.SetPersistentVariable("Dates", "NextDayReward", NTimeManager.CurrentTime.Date);
        SaveManager.SetPersistentVariable("User", "NextMomentReloadTime", NTimeManager.CurrentTime.AddHours(1));
        MarivelProgram.Start();
    }

    private static string Above(string folder, string mark)
    {
        while (!File.Exists(Path.Combine(folder, mark)))
            folder = Path.GetDirectoryName(folder)!;
        return folder;
    }

    public void Dispose()
    {
        if (!run.HasEnded)
            run.Quit();
        window?.Dispose();
        Directory.Delete(folder, recursive: true);
        LookAtLog();
    }
}
