using Marivel.Game.People;
using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Minigames;

/// <summary>The song: notes run into a ring, and two hands keep the beat.</summary>
internal sealed class WispBeatData : BaseMinigameData
{
    private const string LastSong = "RhythmSong";

    public override string Name => "Rhythm";

    /// <summary>The share of a song's notes that wins.</summary>
    public float WinsFrom { get; init; } = 0.7f;

    public IReadOnlyList<BeatSong> Songs { get; init; } = [];

    /// <summary>Any song but the last one.</summary>
    public BeatSong Draw()
    {
        var preferences = Device.Current.Preferences;
        var others = Songs.Where(song => song.Clip != preferences.GetText(LastSong)).DefaultIfEmpty(Songs[0]).ToArray();
        var drawn = others[Device.Current.Random.Next(others.Length)];
        preferences.Set(LastSong, drawn.Clip);
        return drawn;
    }

    public override Control MakeCover()
    {
        var singer = Couple.MainCharacter();
        singer.LoadVisualData();
        var figure = (Figure)singer.Owner;
        figure.Pose = Poses.Sing;
        // Whoever wears a tall hat is seen from farther away, with their feet where all have them.
        var zoom = Math.Min(204, 360 / figure.Height);
        return new Stack
        {
            BlocksTouches = false,
            // The singer holds the microphone where the note would be.
            RightToLeft = false,
            Children =
            {
                new Icon("music", 88, new Style(Palette.Coral, Palette.Coral.Rich(0.1f))) { Place = Place.TopLeft(28, 32) },
                new Diorama(figure) { Place = Place.Fill, Zoom = zoom, Look = new Vector2(-28, 175) / zoom },
            },
        };
    }

    public override SceneObject MakeGame()
    {
        var eye = new Camera();
        var (band, song) = (new Band(), new SoundSource { Priority = 0 });
        return new SceneObject("Rhythm") { Children = { eye, band } }.With(song, new WispBeatMinigame { MinigameCamera = eye, Band = band, Song = song });
    }

    public override Control MakeInterface() => (Control)new WispBeatUIController().Owner;
}

/// <summary>A song that can be played.</summary>
/// <param name="Clip">Its sound, beside which its notes lie.</param>
internal sealed record BeatSong(string Clip, string TitleKey);
