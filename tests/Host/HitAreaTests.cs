namespace Marivel.Tests.Host;

public sealed class HitAreaTests
{
    [Fact]
    public void Shapes_are_hit_inside_their_outline_only()
    {
        var box = HitArea.Box(new Vector2(4, 2), new Vector2(1, 0));
        var circle = HitArea.Circle(1, new Vector2(0, 1));
        Vector2[] arrowhead = [new(0, 0), new(4, 4), new(0, 2), new(-4, 4)];
        var bent = HitArea.Polygon(arrowhead);

        (HitArea Area, float X, float Y, bool Hit)[] cases =
        [
            (box, 2.9f, 0.9f, true), (box, -1.1f, 0, false), (box, 0, 1.1f, false),
            (circle, 0.7f, 1.7f, true), (circle, 0.8f, 1.8f, false),
            (bent, 0, 1, true), (bent, 2, 2.5f, true), (bent, 0, 2.5f, false), (bent, 0, -0.1f, false),
        ];
        Assert.All(cases, each => Assert.Equal(each.Hit, each.Area.Covers(new Vector2(each.X, each.Y))));
    }
}
