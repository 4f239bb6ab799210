using System.Diagnostics;
using Marivel.Game;
using Marivel.Game.Narrative;

namespace Marivel.Tests.RealWindow;

/// <summary>The program in its window, with a home in which the couple live already and nothing opens by itself.</summary>
public sealed class HomeInWindow : IDisposable
{
    /// <summary>Each with a backdrop, a hundred pictures or people of its own.</summary>
    private static readonly string[] windows =
        ["MemoriesPopup", "CharacterCustomizationPopup", "MinigamesLauncherPopup", "AlbumPopup", "StoreUIPopup", "GachaStorePopup", "QuestsPopup", "CalendarPopup"];

    private readonly string folder = Directory.CreateTempSubdirectory("marivel-").FullName;
    private readonly VirtualScreen screen = new(1920, 1080);
    private readonly Process game;
    private int told;

    /// <param name="program">The game, or its library to be started with "dotnet".</param>
    public HomeInWindow(string program, Weather weather, params string[] options)
    {
        MoveIn(weather);
        string[] words = [.. options, "--drive", "--data-dir", folder];
        var start = program.EndsWith(".dll", StringComparison.Ordinal) ? new ProcessStartInfo("dotnet", [program, .. words]) : new ProcessStartInfo(program, words);
        start.RedirectStandardInput = true;
        start.RedirectStandardError = true;
        start.Environment["DISPLAY"] = screen.Name;
        start.Environment.Remove("WAYLAND_DISPLAY");
        game = Process.Start(start)!;
        game.BeginErrorReadLine();
    }

    public string Log => File.ReadAllText(Path.Combine(folder, "log.txt"));

    public double Megabytes
    {
        get
        {
            game.Refresh();
            return game.WorkingSet64 / 1048576.0;
        }
    }

    /// <summary>What it takes of one core in the seconds to come; drawing counts where it is done without a graphics card.</summary>
    public double Load(int seconds)
    {
        var (clock, before) = (Stopwatch.StartNew(), Used());
        Thread.Sleep(TimeSpan.FromSeconds(seconds));
        return (Used() - before) / clock.Elapsed * 100;
    }

    /// <summary>Opens eight windows, each for a moment.</summary>
    public void LookThroughWindows() =>
        Tell([.. windows.SelectMany(static name => new[] { "open " + name, "wait 1", "key Escape", "wait 0.7" })]);

    /// <summary>Gives commands and waits until they are done.</summary>
    public void Tell(params string[] commands)
    {
        var done = Path.Combine(folder, $"done-{++told}.png");
        game.StandardInput.WriteLine(string.Join('\n', [.. commands, "shot " + done]));
        if (!SpinWait.SpinUntil(() => File.Exists(done) || game.HasExited, TimeSpan.FromMinutes(3)) || game.HasExited)
            throw new InvalidOperationException("The game no longer answers: " + Log);
    }

    public void Dispose()
    {
        if (!game.HasExited)
            game.StandardInput.WriteLine("quit");
        if (!game.WaitForExit(TimeSpan.FromMinutes(1)))
            game.Kill();
        game.Dispose();
        screen.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void MoveIn(Weather weather)
    {
        using var play = new Play(MarivelProgram.Start, $"{DateTime.Now:yyyy-MM-dd HH:mm}");
        play.Pass(2);
        play.Do(() => Enumerable.Range(0, 2).ToList().ForEach(day => WeatherManager.OverrideWeatherOnDate(NTimeManager.Today.AddDays(day), weather)));
        var save = play.Save();
        foreach (var (name, content) in save.Files)
        {
            var file = Path.Combine(folder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, content);
        }
        var preferences = new Preferences(Path.Combine(folder, "preferences.json"));
        preferences.CopyFrom(save.Preferences);
        preferences.Flush();
    }

    private TimeSpan Used()
    {
        game.Refresh();
        return game.TotalProcessorTime;
    }
}
