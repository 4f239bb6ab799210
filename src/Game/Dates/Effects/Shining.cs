namespace Marivel.Game.Dates;

/// <summary>A picture of light: it stays bright however dark the place is.</summary>
internal sealed class Shining(string picture) : Sprite(Pictures.Find(picture), picture)
{
    protected override void Draw(Pen pen)
    {
        var light = pen.Light;
        pen.Light = SKColors.White;
        base.Draw(pen);
        pen.Light = light;
    }
}
