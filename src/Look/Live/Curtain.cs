using Marivel.Host;

namespace Marivel.Look;

/// <summary>One half of a window's curtains, over its like on the window's own picture. A breath of air fills it now and then.</summary>
internal sealed class Curtain : Sprite
{
    private const float Swell = 0.14f;

    private Vector2 place;
    private float hem;

    public Curtain()
        : base(name: "Curtain")
    {
        Touchable = false;
        Add(new Stirring(16, 3.6f, Fill));
    }

    public void Hang(Picture? picture, Sprite window)
    {
        Picture = picture;
        place = window.Position;
        // It is held at the side of the window.
        hem = Bounds.MidX < window.Bounds.MidX ? Bounds.Left : Bounds.Right;
        Fill(0);
    }

    private void Fill(float part)
    {
        var width = 1 + Swell * MathF.Pow(MathF.Sin(part * MathF.PI), 2);
        Scale = new(width, 1);
        Position = place + new Vector2(hem * (1 - width), 0);
    }
}
