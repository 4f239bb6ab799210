using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look;

/// <summary>Shows what somebody has on their mind, floating over their head. Its place is the head.</summary>
public sealed class Balloon : Group
{
    private const int Wide = 120, High = 152;
    private const float PixelsPerUnit = 138, IconSize = 60 / PixelsPerUnit;
    private static readonly SKPoint head = new(60, 128);

    private readonly Sprite sign = new(name: "Sign") { Order = 1, Position = new(-IconSize / 2, 74 / PixelsPerUnit + IconSize / 2), Scale = new(IconSize) };

    public Balloon()
        : base("Balloon")
    {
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

    private sealed class Floating : Component
    {
        private Vector2 place;

        protected override void OnEnable() => place = Owner.Position;

        protected override void OnFrame() => Owner.Position = place + new Vector2(0, 0.04f * MathF.Sin((float)Time.Game * 2.4f));

        protected override void OnDisable() => Owner.Position = place;
    }
}
