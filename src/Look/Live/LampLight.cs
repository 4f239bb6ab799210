using Marivel.Host;

namespace Marivel.Look;

/// <summary>The warm light around a lamp. The darker it is there, the more one sees of it.</summary>
public sealed class LampLight : Sprite
{
    private const int Size = 256, Radius = Size / 2;

    /// <summary>How much of its brightness the evening has taken when lamps shine with all their strength.</summary>
    private const float Dark = 0.12f;

    private static readonly SKColor warm = new(0xFF, 0xB0, 0x4E);

    private readonly float strength;

    /// <param name="reach">Units to each side, and up and down: light on the ground is flat.</param>
    public LampLight(Vector2 reach, float strength = 0.6f)
        : base(Pictures.Painted("lamplight", static _ => new Picture("lamplight", new SKSizeI(Size, Size), Paint, new SKPoint(Radius, Radius), Radius)), "LampLight")
    {
        Scale = reach;
        Opacity = strength;
        this.strength = strength;
        Look = SpriteLook.Light;
        Touchable = false;
    }

    public LampLight Flickering() => this.With(new Stirring(30, 0.7f, part => Opacity = strength * (1 - 0.45f * MathF.Abs(MathF.Sin(part * MathF.Tau)))));

    protected override void Draw(Pen pen)
    {
        var (light, opacity) = (pen.Light, pen.Opacity);
        var dark = 1 - (0.3f * light.Red + 0.59f * light.Green + 0.11f * light.Blue) / 255;
        if (dark < 0.01f)
            return;
        pen.Opacity *= Math.Min(1, dark / Dark);
        pen.Light = SKColors.White;
        base.Draw(pen);
        pen.Light = light;
        pen.Opacity = opacity;
    }

    private static SKImage Paint() => Paper.Draw(Size, Size, static canvas => canvas.Glow(Radius, Radius, Radius, warm));
}
