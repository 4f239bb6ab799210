using System.Globalization;
using Marivel.Core;
using Marivel.Game;
using Marivel.Host;

namespace Marivel.Desktop;

/// <summary>Puts the game together from the machine it runs on.</summary>
internal static class Start
{
    /// <summary>Without these nothing can be seen or saved, so the game doesn't begin. Whatever else is missing is logged and left out.</summary>
    private static readonly string[] vital = ["texts/Shell.json", "pictures/index.json", "fonts/Fredoka_700Bold.ttf", "fonts/Nunito_700Bold.ttf", "SaveManager/Collections.json"];

    public static int Game(string[] words)
    {
        var options = Options.Parse(words);
        if (options.WantsHelp)
        {
            Console.WriteLine(Options.Help);
            return 0;
        }
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        var authored = FindAuthoredData();
        var home = options.Home is { } file ? ReadHome(file) : null;
        using var passing = options is { Debug: true, FurnishesRooms: true } ? new PassingFolder() : null;
        using var folder = DataFolder.Open(passing?.Path ?? options.DataFolder);
        var settings = Settings.Read(folder.Path);
        var debug = options.Debug || settings.Debug;
        using var log = new LogFile(folder.Path, echo: debug);
        if (!folder.IsLocked)
            Console.Error.WriteLine($"The drive of '{folder.Path}' locks no files: play there on one machine at a time, or changes get lost.");
        var preferences = passing is null ? folder.OpenPreferences(log.Book, SaveManager.Check) : new Preferences();
        using var heap = Heap.KeepSmall();
        ScreenErrors.Outlive(log.Book);
        using var window = new Window("Marivel", preferences, options.WindowSize, debug ? new GpuWatch(log.Book) : null);
        using var server = new OwnServer(Path.Combine(folder.Path, "Server"), log.Book);
        var device = new Device
        {
            Clock = new MachineClock(),
            Preferences = preferences,
            DataFolder = folder.Path,
            AssetFolder = authored,
            Desktop = new WindowDesktop(window) { Server = server, Shared = SharedFolder(options, folder.Path) },
            Id = folder.Id,
            Log = log.Book,
            WebService = settings.WebService,
            WebServiceFingerprint = settings.WebServiceFingerprint,
            Debug = debug,
        };
        using var signals = new ClosingSignals();
        using var loudspeaker = new Loudspeaker(device.Mixer, log.Book);
        Action start = options switch
        {
            _ when passing is not null => MarivelProgram.StartWithRooms,
            { ShowsGallery: true } when debug => MarivelProgram.StartWithGallery,
            { HasMovedIn: true } when debug => MarivelProgram.StartMovedIn,
            { ShowsStage: true } when debug => MarivelProgram.StartOnTestStage,
            { Minigame: { } name } when debug => () => MarivelProgram.StartWithMinigame(name),
            _ when home is not null => () => MarivelProgram.StartInHome(home),
            _ => MarivelProgram.Start,
        };
        // Whoever names a folder wants nothing written elsewhere.
        var entry = passing is null && options.DataFolder is null ? new DesktopEntry(Path.Combine(Path.GetDirectoryName(authored)!, "play"), folder.Path) : null;
        new Loop(window, device, loudspeaker, entry, options.IsDriven ? new Driver(Console.In) : null).Play(start);
        return preferences.IsFailing ? throw new Refusal("The last changes could not be saved: the disk is full, or the data folder closed for writing.") : 0;
    }

    private static string ReadHome(string file) =>
        File.ReadAllText(file) is var home && UserValuesText.Count(home) > 0 ? home : throw new Refusal($"There is no home in '{file}'.");

    /// <summary>Among the player's own pictures, unless all is to stay in one folder.</summary>
    private static string SharedFolder(Options options, string data) => options.DataFolder is null
        ? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify), "Marivel")
        : Path.Combine(data, "Shared");

    /// <summary>The data folder beside the program, or that of the sources it was built from.</summary>
    private static string FindAuthoredData()
    {
        for (var up = new DirectoryInfo(AppContext.BaseDirectory); up is not null; up = up.Parent)
        {
            var data = Path.Combine(up.FullName, "data");
            if (!Directory.Exists(Path.Combine(data, "texts")))
                continue;
            return vital.Select(name => Path.Combine(data, name)).FirstOrDefault(static file => !File.Exists(file)) is { } missing
                ? throw new Refusal($"The game's data is not complete: '{missing}' is missing.")
                : data;
        }
        throw new Refusal($"The game's data folder is missing: 'data' should lie beside or above '{AppContext.BaseDirectory}'.");
    }
}
