using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look;

/// <summary>Shows what somebody has on their mind, floating over their head and as bright at night. Its place is the head.</summary>
public sealed class Balloon : Group
{
    private const int Wide = 120, High = 152;
    private const float PixelsPerUnit = 138, IconSize = 60 / PixelsPerUnit;
    private static readonly SKPoint head = new(60, 128);

    private readonly Sprite sign = new(name: "Sign") { Order = 1, Position = new(-IconSize / 2, 74 / PixelsPerUnit + IconSize / 2), Scale = new(IconSize) };

    public Balloon()
        : base("Balloon")
    {
        Shines = true;
        Add(new Sprite(Pictures.Painted("balloon", static _ => new Picture("balloon", new SKSizeI(Wide, High), Paint, head, PixelsPerUnit)), "Cloud"));
        Add(sign);
        Add(new Floating());
    }

    /// <summary>The name of the icon in it.</summary>
    public string Icon
    {
        get;
        set
        {
            field = value;
            sign.Picture = Pictures.Icon(value);
        }
    } = "";

    private static SKImage Paint(float scale) => Paper.Draw((int)MathF.Ceiling(Wide * scale), (int)MathF.Ceiling(High * scale), canvas =>
    {
        canvas.Scale(scale);
        var (x, middle) = (head.X, head.Y - 74);
        canvas.Shadow(SKRect.Create(x - 44, middle - 40, 88, 84), 44, 7, 6, 0.35f);
        canvas.Fill(Shapes.Join(Shapes.Disc(x, middle, 46), Shapes.Disc(x - 4, head.Y - 22, 10), Shapes.Disc(x - 10, head.Y - 4, 5)), Palette.Ivory);
    });

    /// <summary>Rises and sinks now and then.</summary>
    private sealed class Floating : Component
    {
        private const float Height = 0.07f, Seconds = 1.3f, Rest = 2.4f;

        private Vector2 place;
        private double floated;

        // Not all at once.
        protected override void OnEnable() => (place, floated) = (Owner.Position, Math.Abs(Owner.WorldPosition.X));

        protected override void OnFrame()
        {
            floated += Time.Delta;
            Owner.Position = place + new Vector2(0, Height * Ease.InOutSine((float)Math.Max(0, 1 - Math.Abs(floated % (2 * Seconds + Rest) / Seconds - 1))));
        }

        protected override void OnDisable() => Owner.Position = place;
    }
}
