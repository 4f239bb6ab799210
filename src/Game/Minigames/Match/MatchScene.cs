using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>The scene beside the house's in which minigames are played. It is there while the player is away from the house.</summary>
internal static class MatchScene
{
    public const string Name = "Minigames";

    public static IEnumerable<SceneObject> Build()
    {
        var room = new Stack("Controls") { Place = Place.Fill };
        var pause = new IconButton("pause") { Name = "Pause", Place = Place.TopRight(40, 40), IsForPointers = true };
        var panel = MakePause(out var goOn, out var home);
        var count = new Label(style: Letters.Title(280, Palette.Coral.Rich(0.85f))) { Name = "Count", Place = Place.Middle(), Active = false };
        yield return new Canvas(Name) { Order = 5, Children = { room, pause, panel, count } }
            .With(new MatchFrame { Room = room, PauseButton = pause, Panel = panel, GoOnButton = goOn, HomeButton = home, Count = count });
    }

    private static Control MakePause(out Button goOn, out Button home)
    {
        goOn = new PushButton("Match_GoOn", icon: "play", size: 48) { Name = "GoOn", Height = 112 };
        home = new PushButton("Match_Home", Style.Plain, "house") { Name = "Home" };
        return new Stack("Paused")
        {
            Place = Place.Fill,
            Active = false,
            Children =
            {
                new ColorPlane(Palette.Plum.Rich(0.2f).Fade(0.5f)) { Place = Place.Fill },
                new Panel
                {
                    Skin = Plates.Sheet,
                    Place = Place.Middle(),
                    Width = 680,
                    Padding = (56, 44, 56, 56),
                    Children =
                    {
                        new Column
                        {
                            Spacing = 28,
                            Children =
                            {
                                new Label(style: Letters.Heading(60)) { Key = "Match_Paused", TextAlign = Align.Middle },
                                goOn,
                                home,
                                new Label(style: Letters.Note(28)) { Key = "Match_HomeNote", TextAlign = Align.Middle },
                            },
                        },
                    },
                },
            },
        };
    }
}

/// <summary>Leads into the minigames and home again; lives as long as the house's scene.</summary>
internal sealed class MatchPart() : ScenePart(static () =>
{
    var curtain = SlidingCover.Curtain(new Drapes());
    return new SceneObject(nameof(Match)) { Children = { curtain } }.With(new Match { Curtain = curtain.Get<CurtainAnimated>()! });
});
