using Marivel.Look.Art;
using Marivel.Look.Recipes;

namespace Marivel.Tests.Look;

public sealed class PigmentTests
{
    [Fact]
    public void Coral_takes_the_new_colour_and_all_else_stays()
    {
        SKColor[] before = [Palette.Coral, Palette.Cream, Palette.Sunny, Palette.Plum, default];
        using var image = Paper.Draw(before.Length, 1, canvas =>
        {
            foreach (var (x, colour) in before.Index())
                canvas.DrawPoint(x, 0, colour);
        });
        using var replaced = SKBitmap.FromImage(Pigment.Replace(image, Palette.Azure));
        Assert.All(before.Index(), each => Assert.InRange(Distance(replaced.GetPixel(each.Index, 0), each.Index == 0 ? Palette.Azure : each.Item), 0, 3));
    }

    private static int Distance(SKColor one, SKColor other) =>
        Math.Abs(one.Red - other.Red) + Math.Abs(one.Green - other.Green) + Math.Abs(one.Blue - other.Blue) + Math.Abs(one.Alpha - other.Alpha);
}
