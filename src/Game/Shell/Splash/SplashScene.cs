using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>The first scene: the game's name, and what a new player is asked, while the house gets ready. Its sound stays for the house.</summary>
public static class SplashScene
{
    public const string Name = "Splash";

    public static IEnumerable<SceneObject> Build()
    {
        var splash = new MVSplashScreenController();
        var audio = new AudioManager { Mixer = Device.Current.Mixer };
        yield return new SceneObject("Sound").With(audio, new ToolAudioManager { Engine = audio });
        yield return new Canvas(Name) { Layer = SortingLayer.OverUI, Order = 1000, Children = { splash.GameSplashImage } }.With(splash);
    }

    /// <summary>What a new player is asked stands below the game's name.</summary>
    internal static Panel Question(string name, params ReadOnlySpan<Control> rows)
    {
        var column = new Column { Spacing = 24 };
        foreach (var row in rows)
            column.Add(row);
        return new Panel(name) { Skin = Plates.Sheet, Place = Place.Bottom(40), Width = 880, Padding = (40, 32, 40, 40), Active = false, Children = { column } };
    }
}
