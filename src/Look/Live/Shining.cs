using Marivel.Host;

namespace Marivel.Look;

/// <summary>A picture of light: it stays bright however dark the place is.</summary>
public sealed class Shining(string picture) : Sprite(Pictures.Find(picture), picture)
{
    protected override void Draw(Pen pen)
    {
        var light = pen.Light;
        pen.Light = SKColors.White;
        base.Draw(pen);
        pen.Light = light;
    }
}
