using System.Diagnostics;
using System.Runtime.InteropServices;
using Marivel.Game.Narrative;

namespace Marivel.Tests.RealWindow;

/// <summary>The program as players start it.</summary>
public sealed class WindowTests : IDisposable
{
    /// <summary>Built beside the tests, in the same configuration.</summary>
    private static readonly string program = Path.Combine(
        Play.Sources, "src", "Desktop", Path.GetRelativePath(Path.Combine(Play.Sources, "tests"), AppContext.BaseDirectory), "Marivel.Desktop.dll");

    private readonly string folder = Directory.CreateTempSubdirectory("marivel-").FullName;

    /// <summary>Where what is heard goes; usually wherever the machine has it.</summary>
    private (string Setting, string Value)? sound;

    /// <summary>What the player has, if the game keeps it in the folder itself.</summary>
    private string Save => Path.Combine(folder, "preferences.json");

    /// <summary>Where the system looks for programs first.</summary>
    private string Programs => Path.Combine(folder, "programs");

    [Fact]
    public void The_window_shows_the_game_and_closes_when_told_to()
    {
        using var screen = new VirtualScreen();
        var picture = Path.Combine(folder, "seen.png");
        var (code, said) = Start(["--drive", "--data-dir", Path.Combine(folder, "save")], screen.Name, "wait 0.3", "shot " + picture, "quit");

        Assert.Equal((0, ""), (code, said));
        using var seen = SKBitmap.Decode(picture);
        Assert.True(seen.Width > 1000 && seen.Pixels.Distinct().Any());
        Assert.True(File.Exists(Path.Combine(folder, "save", "device-id")));
    }

    [Fact]
    public void Music_fades_out_as_the_window_closes()
    {
        using var screen = new VirtualScreen();
        // Into a file beside the save.
        sound = ("SDL_AUDIO_DRIVER", "disk");
        Start(["--debug", "--stage", "--drive", "--data-dir", folder], screen.Name, "wait 2", "quit");
        var heard = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(Path.Combine(folder, "sdlaudio.raw")));

        Assert.True(heard.ContainsAnyExcept(0));
        Assert.False(heard[^1000..].ContainsAnyExcept(0));
    }

    [Fact]
    public void A_coin_survives_the_end_of_the_program_without_warning()
    {
        using var screen = new VirtualScreen();
        for (var coins = 1; coins <= 2; coins++)
        {
            using var game = Begin(["--debug", "--stage", "--drive", "--data-dir", folder], screen.Name, "click 143 43");
            game.BeginErrorReadLine();
            var isKept = SpinWait.SpinUntil(() => File.Exists(Save) && File.ReadAllText(Save).Contains($"\"TestStage_Coins\": {coins}"), TimeSpan.FromMinutes(1));
            game.Kill();
            game.WaitForExit();

            Assert.True(isKept, $"Coin {coins} was not kept.");
        }
    }

    /// <summary>Whatever the garbage collector finds there stays in the memory of the graphics card for ever.</summary>
    [Fact]
    public void What_windows_leave_on_the_GPU_is_freed_by_the_thread_that_draws()
    {
        using var home = new HomeInWindow(program, Weather.Sunny, "--debug");
        home.LookThroughWindows();
        home.Tell("collect", "wait 0.1", "collect");
        var log = home.Log;

        Assert.DoesNotContain("thread that doesn't draw", log);
        Assert.DoesNotContain("There is no window", log);
        Assert.Contains("\"Loading_To\":\"QuestsPopup\"", log);
    }

    [Fact]
    public void The_designers_tool_opens_beside_the_game_and_leaves_its_folder_alone()
    {
        using var screen = new VirtualScreen();
        using var running = DataFolder.Open(folder);
        var before = Directory.GetFiles(folder);
        var (code, said) = Start(["--debug", "--rooms", "--drive", "--data-dir", folder], screen.Name, "wait 1", "quit");

        Assert.True(code == 0, said);
        Assert.Equal(before, Directory.GetFiles(folder));
    }

    [Theory]
    [InlineData("TERM")]
    [InlineData("HUP")]
    [InlineData("INT")]
    public void A_logout_closes_the_window_and_saves(string signal)
    {
        using var screen = new VirtualScreen();
        var clicked = Path.Combine(folder, "clicked.png");
        using var game = Begin(["--debug", "--stage", "--drive", "--data-dir", folder], screen.Name, "click 143 43", "wait 0.1", "shot " + clicked);
        game.BeginErrorReadLine();
        Assert.True(SpinWait.SpinUntil(() => File.Exists(clicked), TimeSpan.FromMinutes(1)));
        // The shell's own; the program of that name isn't on every machine.
        Process.Start("sh", ["-c", $"kill -{signal} {game.Id}"]).WaitForExit();

        Assert.True(game.WaitForExit(TimeSpan.FromMinutes(1)));
        Assert.Equal(0, game.ExitCode);
        Assert.Contains("\"TestStage_Coins\": 1", File.ReadAllText(Save));
    }

    [Fact]
    public void Who_asks_for_the_clipboard_and_is_gone_before_the_answer_does_no_harm()
    {
        using var screen = new VirtualScreen();
        var later = Path.Combine(folder, "later.png");
        OnStage(screen.Name, () => OtherProgram.AskAndVanish(screen.Name), then: ["wait 0.5", "shot " + later]);

        Assert.True(File.Exists(later));
        Assert.Contains("X refused", File.ReadAllText(Path.Combine(folder, "log.txt")));
    }

    [Fact]
    public void The_click_that_leads_back_to_the_window_counts()
    {
        using var screen = new VirtualScreen();
        OnStage(screen.Name, () => OtherProgram.FocusAndClick(screen.Name, 143, 43), then: ["wait 0.5"]);

        Assert.Contains("\"TestStage_Coins\": 1", File.ReadAllText(Save));
    }

    [Fact]
    public void Both_halves_of_a_double_tap_on_a_touchpad_count()
    {
        using var screen = new VirtualScreen();
        OnStage(screen.Name, () => OtherProgram.TapTwice(screen.Name, 143, 43), then: ["wait 0.5"]);

        Assert.Contains("\"TestStage_Coins\": 2", File.ReadAllText(Save));
    }

    [Fact]
    public void Who_holds_Alt_and_Enter_until_the_window_fills_the_screen_presses_no_button()
    {
        using var screen = new VirtualScreen();
        // Once more on purpose.
        OnStage(screen.Name, () => OtherProgram.HoldAltAndEnter(screen.Name, TimeSpan.FromSeconds(2)), first: "key Tab", then: ["wait 1", "key Return", "wait 0.5"]);

        Assert.Contains("\"TestStage_Coins\": 1", File.ReadAllText(Save));
    }

    [Fact]
    public void The_rest_of_the_desktop_is_as_without_the_game()
    {
        using var screen = new VirtualScreen();
        var (isDark, isPlain) = (false, true);
        OnStage(screen.Name, () => (isDark, isPlain) = (OtherProgram.SeesItGoDark(screen.Name), OtherProgram.SeesWish(screen.Name, "_NET_WM_BYPASS_COMPOSITOR")));

        Assert.Equal((true, false), (isDark, isPlain));
    }

    /// <summary>Who plays silence keeps the sound card awake, and headphones from a phone that rings.</summary>
    [Fact]
    public void A_minimised_game_plays_not_even_silence()
    {
        using var screen = new VirtualScreen();
        using var speakers = new VirtualSpeakers();
        sound = ("PULSE_SERVER", speakers.Name);
        using var game = Begin(["--debug", "--stage", "--data-dir", folder], screen.Name);
        game.BeginErrorReadLine();
        var isHeard = speakers.Await(isUsed: true);
        OtherProgram.Minimise(screen.Name);
        var isSilent = speakers.Await(isUsed: false);
        OtherProgram.Restore(screen.Name);
        var isBack = speakers.Await(isUsed: true);
        game.Kill();
        game.WaitForExit();

        Assert.Equal((true, true, true), (isHeard, isSilent, isBack));
    }

    [Fact]
    public void The_window_is_as_large_as_it_was_left()
    {
        using var screen = new VirtualScreen();
        var later = Path.Combine(folder, "later.png");
        OnStage(screen.Name, () => OtherProgram.Resize(screen.Name, 800, 500), then: ["wait 0.5"]);
        Start(["--debug", "--stage", "--drive", "--data-dir", folder], screen.Name, "shot " + later, "quit");

        using var seen = SKBitmap.Decode(later);
        Assert.Equal((800, 500), (seen.Width, seen.Height));
    }

    [Fact]
    public void A_maximised_window_that_is_closed_while_minimised_was_left_maximised()
    {
        using var screen = new VirtualScreen();
        using var game = Begin(["--debug", "--stage", "--data-dir", folder], screen.Name);
        game.BeginErrorReadLine();
        Assert.True(SpinWait.SpinUntil(() => OtherProgram.SeesWish(screen.Name, "_NET_WM_ICON"), TimeSpan.FromMinutes(1)));
        OtherProgram.Maximise(screen.Name);
        var isKept = SpinWait.SpinUntil(IsMaximised, TimeSpan.FromSeconds(30));
        OtherProgram.Minimise(screen.Name);
        Thread.Sleep(500);
        Process.Start("kill", [$"{game.Id}"]).WaitForExit();
        Assert.True(game.WaitForExit(TimeSpan.FromMinutes(1)));

        Assert.Equal((true, true), (isKept, IsMaximised()));

        bool IsMaximised() => File.Exists(Save) && File.ReadAllText(Save).Contains("\"FullScreen\": 128");
    }

    [Fact]
    public void Desktops_find_the_games_icon_by_the_name_of_its_window()
    {
        using var screen = new VirtualScreen();
        Start(["--drive"], screen.Name, "wait 0.3", "quit");
        var told = File.ReadAllLines(Path.Combine(folder, "applications", "Marivel.desktop")).Skip(1).Select(static line => line.Split('=')).ToDictionary(static each => each[0], static each => each[^1]);

        using var icon = SKBitmap.Decode(told["Icon"]);
        Assert.Equal(128, icon.Width);
        Assert.True(File.Exists(told["TryExec"]));
    }

    [Fact]
    public void Who_has_put_the_game_among_their_programs_finds_it_there()
    {
        using var screen = new VirtualScreen();
        var entry = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "applications")).FullName, "Marivel.desktop");
        const string own = "[Desktop Entry]\nType=Application\nName=Marivel\nExec=/games/marivel/play\n";
        File.WriteAllText(entry, own);
        Start(["--drive"], screen.Name, "wait 0.3", "quit");

        Assert.Equal(own, File.ReadAllText(entry));
    }

    /// <summary>Anybody may have put another one of that name where the game is started, such as among everybody's temporary files.</summary>
    [Fact]
    public void Reminders_are_shown_by_the_desktops_own_program()
    {
        using var screen = new VirtualScreen();
        var (save, shown, own) = (Path.Combine(folder, "save"), Path.Combine(folder, "shown"), Directory.CreateDirectory(Programs).FullName);
        var log = Path.Combine(save, "log.txt");
        foreach (var place in (string[])[folder, own])
        {
            var program = Path.Combine(place, "notify-send");
            File.WriteAllText(program, $"#!/bin/sh\necho {place} >> {shown}\n");
            Process.Start("chmod", ["+x", program]).WaitForExit();
        }
        using var game = Begin(["--debug", "--moved-in", "--data-dir", save], screen.Name);
        game.BeginErrorReadLine();
        Assert.True(SpinWait.SpinUntil(() => File.Exists(log) && File.ReadAllText(log).Contains("\"Loading_To\":\"Main\""), TimeSpan.FromMinutes(1)));
        OtherProgram.Minimise(screen.Name);
        SpinWait.SpinUntil(() => File.Exists(shown) && File.ReadAllText(shown).EndsWith('\n'), TimeSpan.FromMinutes(1));
        game.Kill();
        game.WaitForExit();

        Assert.Equal(own, File.ReadAllText(shown).Trim());
    }

    [Theory]
    [InlineData("--fullscren", "doesn't know the option '--fullscren'")]
    [InlineData("--data-dir", "needs a folder")]
    [InlineData("--data-dir /dev/null/save", "/dev/null/save")]
    [InlineData("--data-dir {damaged}", "settings.json")]
    [InlineData("--data-dir {fresh}", "needs a screen")]
    public void What_is_wrong_is_said_in_one_sentence(string words, string expected)
    {
        var damaged = Directory.CreateDirectory(Path.Combine(folder, "damaged")).FullName;
        File.WriteAllText(Path.Combine(damaged, "settings.json"), "{ \"debug\": ");
        var (code, said) = Start(words.Replace("{damaged}", damaged).Replace("{fresh}", folder).Split(' '), screen: "");

        Assert.Equal(1, code);
        Assert.Contains(expected, said);
        Assert.Single(said.Trim().Split('\n'));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Begins on the test stage, and goes on there once something has happened outside.</summary>
    private void OnStage(string screen, Action happens, string first = "wait 0", params string[] then)
    {
        var begun = Path.Combine(folder, "begun.png");
        using var game = Begin(["--debug", "--stage", "--drive", "--data-dir", folder], screen, "wait 1", first, "shot " + begun);
        game.BeginErrorReadLine();
        Assert.True(SpinWait.SpinUntil(() => File.Exists(begun), TimeSpan.FromMinutes(1)));
        happens();
        Tell(game, input => input.Write(string.Join('\n', [.. then, "quit\n"])));
        Tell(game, static input => input.Flush());
        Assert.True(game.WaitForExit(TimeSpan.FromMinutes(1)));
    }

    private (int Code, string Said) Start(string[] words, string screen, params string[] commands)
    {
        using var game = Begin(words, screen, commands);
        Tell(game, static input => input.Close());
        var said = game.StandardError.ReadToEndAsync();
        if (!game.WaitForExit(TimeSpan.FromMinutes(1)))
            game.Kill();
        return (game.ExitCode, said.Result);
    }

    private Process Begin(string[] words, string screen, params string[] commands)
    {
        // Whoever starts the tests in the background has some signals ignored by all that they start.
        var start = new ProcessStartInfo("env", ["--default-signal", "dotnet", program, .. words])
        {
            RedirectStandardInput = true,
            RedirectStandardError = true,
            WorkingDirectory = folder,
        };
        start.Environment["PATH"] = $"{Programs}:{start.Environment["PATH"]}";
        start.Environment["XDG_DATA_HOME"] = folder;
        start.Environment["DISPLAY"] = screen;
        start.Environment.Remove("WAYLAND_DISPLAY");
        if (sound is var (setting, value))
            start.Environment[setting] = value;
        var game = Process.Start(start)!;
        Tell(game, input => input.Write(string.Join('\n', commands) + "\n"));
        return game;
    }

    private static void Tell(Process game, Action<StreamWriter> what)
    {
        try
        {
            what(game.StandardInput);
        }
        catch (IOException)
        {
            // It has refused to start already; what it said about that is looked at.
        }
    }
}
