namespace Marivel.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    public const string Help = """
        Usage: play [options]

          --data-dir FOLDER   keep the save and all else that is written in this folder
          --home FILE         go back to a home that gave way to another one: the last
                              ones lie in the folder Homes of the data folder. The
                              same FILE again goes on in it; once it gives way anew,
                              what has become of it is in a new file
          --window 1280x960   open the window at this size
          --debug             turn on what is meant for testers (hold C and press H, or
                              choose QA in the menu); "debug": true in the data
                              folder's settings.json does the same
          --gallery           with --debug: show all pictures and sounds
          --moved-in          with --debug: begin a new game in the furnished house
          --stage             with --debug: show the testers' stage in place of the house
          --rooms             with --debug: furnish showrooms and places for dates by hand;
                              nothing of the player's is touched, so it can be open
                              beside the game
          --minigame NAME     with --debug: play one minigame in place of the house
          --drive             read commands from standard input, one a line:
                              move X Y, press X Y, release X Y, click X Y, wheel X Y TURNS,
                              key NAME, type TEXT, wait SECONDS, shot FILE, quit,
                              open WINDOW (such as QuestsPopup), and collect, which lets
                              go of all that is no longer used
          --help              show this
        """;

    public string? DataFolder { get; private init; }

    public string? Home { get; private init; }

    public (int Width, int Height)? WindowSize { get; private init; }

    public bool Debug { get; private init; }

    public bool ShowsGallery { get; private init; }

    public bool ShowsStage { get; private init; }

    public bool FurnishesRooms { get; private init; }

    public string? Minigame { get; private init; }

    public bool HasMovedIn { get; private init; }

    public bool IsDriven { get; private init; }

    public bool WantsHelp { get; private init; }

    public static Options Parse(ReadOnlySpan<string> words) => words switch
    {
        [] => new Options(),
        ["--help" or "-h", ..] => new Options { WantsHelp = true },
        ["--debug", .. var rest] => Parse(rest) with { Debug = true },
        ["--gallery", .. var rest] => Parse(rest) with { ShowsGallery = true },
        ["--stage", .. var rest] => Parse(rest) with { ShowsStage = true },
        ["--rooms", .. var rest] => Parse(rest) with { FurnishesRooms = true },
        ["--minigame", var name, .. var rest] => Parse(rest) with { Minigame = name },
        ["--minigame", ..] => throw new Refusal("--minigame needs a name after it, such as FlipPancakes."),
        ["--moved-in", .. var rest] => Parse(rest) with { HasMovedIn = true },
        ["--drive", .. var rest] => Parse(rest) with { IsDriven = true },
        ["--data-dir", var folder, .. var rest] when folder != "" => Parse(rest) with { DataFolder = folder },
        ["--data-dir", ..] => throw new Refusal("--data-dir needs a folder after it."),
        ["--home", var file, .. var rest] when file != "" => Parse(rest) with { Home = file },
        ["--home", ..] => throw new Refusal("--home needs a file after it."),
        ["--window", var size, .. var rest] when Measure(size) is { } measured => Parse(rest) with { WindowSize = measured },
        ["--window", ..] => throw new Refusal("--window needs a size after it, such as 1280x960."),
        [var word, ..] => throw new Refusal($"Marivel doesn't know the option '{word}'; --help lists those it knows."),
    };

    public static (int Width, int Height)? Measure(string size) =>
        size.Split('x') is [var across, var down] && int.TryParse(across, out var width) && int.TryParse(down, out var height) && width > 0 && height > 0
            ? (width, height)
            : null;
}
