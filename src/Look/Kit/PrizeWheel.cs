using Marivel.Host;
using Marivel.Look.Interface;
using static System.FormattableString;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Kit;

/// <summary>What lies in a slice of the wheel.</summary>
/// <param name="Text">Tells how much of it; empty for a single thing.</param>
public sealed record PrizeSlice(string Icon, string Text, SKColor Colour);

/// <summary>A wheel of prizes that turns below a pointer, the same way round in every language.</summary>
public sealed class PrizeWheel : Control
{
    private const float Radius = 432, Inner = Radius * 0.9f, LightColour = 0.9f;

    /// <summary>In degrees: over how far a pin takes the pointer along, from how far before it, and how far the pointer gives way.</summary>
    private const float PushedOver = 11, PushedFrom = 4, MostBent = 24, Trembles = 14;

    private readonly Stack disc = new() { Place = Place.Fill, BlocksTouches = false };
    private readonly Lamps lamps = new() { Place = Place.Fill, BlocksTouches = false };
    private readonly Image pointer;
    private readonly List<Icon> icons = [];

    public PrizeWheel(IReadOnlyList<PrizeSlice> prizes)
        : base("Wheel")
    {
        Width = Height = 2 * Radius;
        RightToLeft = false;
        Slice = 360f / prizes.Count;
        lamps.Count = 2 * prizes.Count;
        Add(Part("wheel-rim", 48, static canvas =>
        {
            canvas.Shadow(SKRect.Create(-Radius, -Radius, 2 * Radius, 2 * Radius), Radius, 26, 24, 0.4f);
            canvas.Puff(Disc(0, 0, Radius), Palette.Coral, 4);
        }));
        disc.Add(Part("wheel-" + string.Join(',', prizes.Select(static prize => prize.Colour)), 0, canvas => PaintSlices(canvas, prizes)));
        foreach (var (i, prize) in prizes.Index())
            disc.Add(Fill(prize, i));
        Add(disc);
        Add(lamps);
        Add(Part("wheel-hub", 0, static canvas =>
        {
            canvas.Puff(Disc(0, 0, Radius * 0.16f), Palette.Ivory, 4);
            canvas.Paint(Icons.Get("heart"), SKRect.Create(-Radius * 0.1f, -Radius * 0.1f, Radius * 0.2f, Radius * 0.2f));
        }));
        var hand = Stages.Paint("wheel-pointer", SKRect.Create(-80, -40, 160, 180), static canvas =>
        {
            canvas.Shadow(SKRect.Create(-30, 14, 60, 90), 20, 8, 8, 0.35f);
            canvas.Puff(Poly(14, new SKPoint(-48, 0), new SKPoint(48, 0), new SKPoint(0, 124)), Palette.Violet, 3);
        });
        pointer = new Image(hand) { Width = 160, Height = 180, Pivot = new Vector2(0.5f, 0.3f), Place = Place.Top(Radius * 0.2f - 164), BlocksTouches = false };
        Add(pointer);
    }

    /// <summary>The degrees of a slice. The first one's middle is at the top while the wheel hasn't turned.</summary>
    public float Slice { get; }

    /// <summary>How far it has turned, in degrees clockwise. Each pin between two slices bends the pointer.</summary>
    public float Turned
    {
        get;
        set
        {
            var isForwards = value >= field;
            field = value;
            disc.Angle = -value;
            var sincePin = (isForwards ? value : -value) + Slice / 2 + PushedFrom;
            sincePin -= MathF.Floor(sincePin / Slice) * Slice;
            var bent = sincePin < PushedOver ? sincePin / PushedOver : Math.Max(0, 1 - (sincePin - PushedOver) / Trembles) * -0.2f;
            pointer.Angle = MostBent * bent * (isForwards ? 1 : -1);
        }
    }

    /// <summary>Moves the light on the rim on by whole lamps.</summary>
    public int Chase
    {
        get => lamps.Chase;
        set => lamps.Chase = value;
    }

    /// <summary>Where a prize lies now, in the house's space.</summary>
    public Vector2 PlaceOf(int prize) => icons[prize].WorldPosition;

    /// <summary>The slice below the pointer.</summary>
    public int Chosen
    {
        get
        {
            var steps = (int)MathF.Round(-Turned / Slice) % icons.Count;
            return steps < 0 ? steps + icons.Count : steps;
        }
    }

    protected override bool Covers(Vector2 point) => Vector2.Distance(point, Size / 2) <= Radius;

    private static Image Part(string name, float around, Action<SKCanvas> draw) =>
        new(Stages.Paint(name, SKRect.Inflate(SKRect.Create(-Radius, -Radius, 2 * Radius, 2 * Radius), around, around), draw))
        {
            Place = Place.Fill,
            Margin = -around,
            BlocksTouches = false,
        };

    private static void PaintSlices(SKCanvas canvas, IReadOnlyList<PrizeSlice> prizes)
    {
        var slice = 360f / prizes.Count;
        var (sin, cos) = MathF.SinCos(slice * MathF.PI / 360);
        using var wedge = Svg(Invariant($"M0 0 L{-sin * Inner} {-cos * Inner} A{Inner} {Inner} 0 0 1 {sin * Inner} {-cos * Inner} Z"));
        foreach (var prize in prizes)
        {
            using (var shader = SKShader.CreateRadialGradient(default, Inner, [prize.Colour.Pale(0.5f), prize.Colour.Pale(0.12f), prize.Colour], SKShaderTileMode.Clamp))
            using (var paint = new SKPaint { Shader = shader, IsAntialias = true })
                canvas.DrawPath(wedge, paint);
            canvas.Line(wedge, Palette.Ivory, 5);
            canvas.RotateDegrees(slice);
        }
        canvas.RotateDegrees(slice / 2);
        foreach (var _ in prizes)
        {
            canvas.Puff(Disc(0, -Inner * 0.965f, 11), Palette.Ivory, 1);
            canvas.RotateDegrees(slice);
        }
    }

    private Stack Fill(PrizeSlice prize, int place)
    {
        var isLight = prize.Colour.Brightness() > LightColour;
        var icon = new Icon(prize.Icon, Radius * 0.27f, isLight ? null : Style.Main) { Floats = true, Place = Place.Top(Radius - Inner * 0.9f) };
        icons.Add(icon);
        return new Stack
        {
            Place = Place.Fill,
            Angle = -Slice * place,
            Children =
            {
                icon,
                new Label(prize.Text, isLight ? Letters.Heading(Radius * 0.1f) : Letters.Title(Radius * 0.1f, prize.Colour.Rich(0.85f)))
                {
                    OneLine = true,
                    Place = Place.On(0.5f, 0, 0, Radius - Inner * 0.5f),
                },
            },
        };
    }

    /// <summary>Every fourth lamp shines, and all of them in turn.</summary>
    private sealed class Lamps : Control
    {
        public int Count { get; set; }

        public int Chase { get; set; }

        protected override void Draw(Pen pen)
        {
            for (var lamp = 0; lamp < Count; lamp++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * lamp / Count);
                var (x, y) = (Radius + sin * Radius * 0.95f, Radius - cos * Radius * 0.95f);
                var shines = (lamp + 4 - Chase % 4) % 4 == 0;
                if (shines)
                    pen.Canvas.DrawCircle(new SKPoint(x, y), Radius * 0.046f, pen.Brush(Palette.Sunny.Fade(0.5f)));
                pen.Canvas.DrawCircle(new SKPoint(x, y), Radius * (shines ? 0.032f : 0.026f), pen.Brush(lamp % 2 == 0 ? Palette.Ivory : Palette.Sunny));
            }
        }
    }
}
