using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.HoneyArt;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Carpets.</summary>
public static partial class Honey
{
    public static Model RoundRug() => new Model("honey-round-rug", 3, 3, Stand.Rug)
        .Slab(Outline.Ellipse(2.92f, 2.92f), 1.5f, 1.5f, 0, 0.04f, Cloth(Coral, Pictures.RoundRug), 0.02f);

    public static Model Rug() => new Model("honey-rug", 4, 3, Stand.Rug)
        .Box(0.02f, 0.12f, 0, 3.96f, 2.76f, 0.015f, Cloth(Milk, Patterns.Stripes(Milk, Wood.Pale(0.4f), 0.09f)), 0.005f, 0.02f)
        .Box(0.16f, 0.06f, 0, 3.68f, 2.88f, 0.035f, Cloth(Teal, Pictures.WovenRug), 0.015f, 0.08f);

    /// <summary>Seven cells, and someone at home in one of them.</summary>
    public static Model CombRug()
    {
        var piece = new Model("honey-comb-rug", 3, 3, Stand.Rug);
        foreach (var (i, wax) in new[] { Gold, Milk, Amber, Gold.Pale(0.4f), Amber, Milk, Gold }.Index())
        {
            var (s, c) = MathF.SinCos(i * MathF.PI / 3);
            var far = i == 6 ? 0 : 0.95f;
            piece.Slab(Hexagon(0.94f, 0.06f), 1.5f + c * far, 1.5f + s * far, 0, 0.05f, Cloth(wax, Tuft(wax, i)), 0.02f);
        }
        return piece;
    }

    private static Pattern Tuft(SKColor wax, int cell) => Pictures.Once(1.2f, 1.2f, canvas =>
    {
        canvas.Clear(wax);
        Pictures.Draw(canvas, wax.Pale(0.35f), Cell(0, 0, 0.74f));
        Pictures.Draw(canvas, wax, Cell(0, 0, 0.66f));
        if (cell == 6)
        {
            DrawBee(canvas, 0, 0.05f, 0.5f, -8);
        }
        else if (cell % 2 == 1)
        {
            Daisy(canvas, 0, 0, 0.46f, wax == Milk ? Coral : SKColors.White);
        }
    });
}
