using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>A stage with boards, curtains and lamps, seen from the front. People stand on its place, the middle of the boards.</summary>
public sealed class TheatreStage : SceneObject
{
    public const int Lamps = 5;

    /// <summary>Reference units for one unit of the stage, at which it was drawn.</summary>
    public const float Zoom = 280;

    private const float WallTop = 1301 / Zoom, LampsApart = 300 / Zoom, LightSeconds = 0.25f;

    /// <summary>How high above the boards the lamps hang in pictures of their beams.</summary>
    private const float BeamHeight = 612 / Zoom;

    /// <summary>Where two parts of the wall meet, neither of their smoothed edges is seen.</summary>
    private const float Overlap = 0.05f;

    private const int BehindPeople = -10, BeforePeople = 1000;

    /// <summary>Which lamp comes next: from the middle to both sides.</summary>
    private static readonly int[] lampOrder = [2, 0, 4, 1, 3];
    private static readonly float[] leans = [210, 110, 0, -110, -210];
    private static readonly SKColor[] colours = [Palette.Sunny, Palette.Leaf.Pale(0.2f), Palette.Pink, Palette.Teal.Pale(0.2f), Palette.Sky];

    private readonly Sprite wall = Painted("theatre-wall", 8, Theatre.Height, static canvas => Theatre.DrawWall(canvas, 8), new(4, 0));

    /// <summary>Above the wall, in windows that are higher.</summary>
    private readonly Sprite ceiling = Painted("theatre-ceiling", 8, 8, static canvas => canvas.Clear(Theatre.Dark), new(4, 8));

    private readonly Sprite left = Curtain(), right = Curtain();
    private readonly (Sprite Lamp, Sprite Beam)[] lights = new (Sprite, Sprite)[Lamps];
    private (float Width, float Top) fitted;

    public TheatreStage()
        : base("Theatre")
    {
        wall.Position = new Vector2(0, WallTop);
        wall.Order = BehindPeople - 2;
        ceiling.Position = new Vector2(0, WallTop - Overlap);
        ceiling.Order = BehindPeople - 3;
        var boards = Painted("theatre-boards", Theatre.BoardsWidth, Theatre.BoardsHeight, Theatre.DrawBoards, new(Theatre.BoardsWidth / 2f, 106));
        boards.Order = BehindPeople - 1;
        right.Flipped = true;
        foreach (var part in new[] { ceiling, wall, boards, left, right })
            Add(part);
        for (var i = 0; i < Lamps; i++)
        {
            var (colour, lean, place) = (colours[i], leans[i], new Vector2((i - Lamps / 2) * LampsApart, 0));
            var lamp = Painted($"theatre-lamp-{i}", 100, 100, canvas => Theatre.DrawLamp(canvas, colour), new(50, 50));
            var beam = Painted($"theatre-beam-{i}", Theatre.BeamWidth, Theatre.BeamHeight, canvas => Theatre.DrawBeam(canvas, lean), new(Theatre.BeamWidth / 2f, 0));
            lamp.Position = place;
            lamp.Order = BeforePeople + 1;
            lamp.Color = Dark;
            beam.Position = place;
            beam.Order = BehindPeople;
            beam.Color = colour;
            beam.Opacity = 0;
            beam.Look = SpriteLook.Light;
            lights[i] = (lamp, beam);
            Add(beam);
            Add(lamp);
        }
    }

    /// <summary>Hangs curtains and lamps at the upper edge of what is seen.</summary>
    /// <param name="top">How high that is above the boards.</param>
    public void Fit(float width, float top)
    {
        if (fitted == (width, top))
            return;
        fitted = (width, top);
        // Its smoothed ends lie outside.
        wall.Scale = new Vector2(1.5f * width * Zoom / 8, 1);
        ceiling.Scale = new Vector2(wall.Scale.X, Math.Max(0, top - WallTop + 2 * Overlap) * Zoom / 8);
        left.Position = new Vector2(-width / 2, top);
        right.Position = new Vector2(width / 2, top);
        foreach (var (lamp, beam) in lights)
        {
            lamp.Position = beam.Position = lamp.Position with { Y = top - 0.03f };
            beam.Scale = new Vector2(1, lamp.Position.Y / BeamHeight);
        }
    }

    /// <summary>How many lamps are lit.</summary>
    public int Lit
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, Lamps);
            for (var i = 0; i < Lamps; i++)
            {
                var (lamp, beam) = lights[lampOrder[i]];
                lamp.TintTo(i < field ? SKColors.White : Dark, LightSeconds);
                beam.FadeTo(i < field ? 1 : 0, LightSeconds);
            }
        }
    }

    private static SKColor Dark => new(0x8A, 0x78, 0xA8);

    private static Sprite Curtain()
    {
        var curtain = Painted("theatre-curtain", Theatre.CurtainWidth, Theatre.CurtainHeight, Theatre.DrawCurtain, default);
        curtain.Order = BeforePeople;
        return curtain;
    }

    /// <param name="zoom">Of its measures for one unit of the stage.</param>
    internal static Sprite Painted(string name, int width, int height, Action<SKCanvas> draw, SKPoint pivot, float zoom = Zoom) => new(Pictures.Painted(name, _ => new Picture(
        name,
        new SKSizeI(width, height),
        scale => Paper.Draw((int)MathF.Ceiling(width * scale), (int)MathF.Ceiling(height * scale), canvas =>
        {
            canvas.Scale(scale);
            draw(canvas);
        }),
        pivot,
        zoom)
    { IsNeededAtOnce = true }))
    { Touchable = false };
}
