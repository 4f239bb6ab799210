using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>The stage of the cardboard theatre, seen from the first row. People stand at height 0.</summary>
public sealed class PlayStage : SceneObject
{
    /// <summary>How high behind people the boards end and the canvas begins.</summary>
    public const float Back = 98 / Zoom;

    /// <summary>How far the cloth above the stage hangs down.</summary>
    public const float Border = 90 / Zoom;

    /// <summary>The order of whatever hangs before people.</summary>
    public const int BeforePeople = 1000;

    private const float Zoom = 360, SpotHeight = 1000, SpotWidth = 460, LightSeconds = 0.35f;
    private const int BehindPeople = -100;

    private readonly Sprite left = Painted("wing", Playhouse.WingWidth, Playhouse.WingHeight, Playhouse.DrawWing, default);
    private readonly Sprite right = Painted("wing", Playhouse.WingWidth, Playhouse.WingHeight, Playhouse.DrawWing, default);
    private readonly Sprite spot =
        Painted("spot", (int)SpotWidth, (int)SpotHeight, static canvas => Playhouse.DrawSpot(canvas, SpotWidth, SpotHeight), new(SpotWidth / 2, SpotHeight - 54));
    private readonly SceneObject border = new("Border");

    public PlayStage()
        : base("PlayStage")
    {
        var boards = Painted("boards", Playhouse.Width, Playhouse.BoardsHeight, Playhouse.DrawBoards, new(Playhouse.Width / 2f, 0));
        boards.Position = new Vector2(0, Back);
        boards.Order = BehindPeople + 10;
        left.Order = BeforePeople;
        right.Order = BeforePeople;
        right.Flipped = true;
        spot.Order = BehindPeople + 20;
        spot.Color = Palette.Butter;
        spot.Opacity = 0;
        spot.Look = SpriteLook.Light;
        foreach (var part in new SceneObject[] { boards, spot, left, right, border })
            Add(part);
    }

    /// <summary>Hangs the curtains at the edges of what is seen.</summary>
    public void Fit(SKRect frame)
    {
        left.Position = new Vector2(frame.Left, frame.Bottom);
        right.Position = new Vector2(frame.Right, frame.Bottom);
        const float bow = Playhouse.ScallopWidth / Zoom;
        var bows = (int)MathF.Ceiling(frame.Width / bow / 2) * 2;
        while (border.Children.Count < bows)
            border.Add(Painted("scallop", Playhouse.ScallopWidth, Playhouse.ScallopHeight, Playhouse.DrawScallop, default));
        foreach (var (i, each) in border.Children.OfType<Sprite>().Index())
        {
            each.Position = new Vector2((i - bows / 2) * bow, frame.Bottom);
            each.Order = BehindPeople + 30;
        }
    }

    /// <summary>Puts somebody into the light; nobody if null.</summary>
    public void Light(float? x)
    {
        if (x is { } there)
            spot.MoveTo(new Vector2(there, 0), spot.Opacity > 0 ? LightSeconds : 0);
        spot.FadeTo(x is null ? 0 : 1, LightSeconds);
    }

    /// <summary>The painted cloth behind everybody.</summary>
    public static Group Canvas(string name)
    {
        var cloth = Painted($"canvas-{name}", Playhouse.Width, Playhouse.CanvasHeight, canvas => Playhouse.DrawCanvas(canvas, name), new(Playhouse.Width / 2f, Playhouse.CanvasHeight));
        cloth.Position = new Vector2(0, Back);
        return new Group { Order = BehindPeople, Children = { cloth } };
    }

    private static Sprite Painted(string name, int width, int height, Action<SKCanvas> draw, SKPoint pivot) => TheatreStage.Painted($"play-{name}", width, height, draw, pivot, Zoom);
}
