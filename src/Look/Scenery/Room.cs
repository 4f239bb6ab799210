using Marivel.Look.Drawing;
using Marivel.Look.Recipes;

namespace Marivel.Look.Scenery;

/// <summary>A piece on the left or right wall; along runs from the room's corner at the front to the back.</summary>
public sealed record Hanging(Model Model, bool Left, float Along, float Height)
{
    public View View => Left ? View.Front : View.FrontMirrored;

    public Vector3 At => Left ? new(Along, Shell.Size, Height) : new(Shell.Size, Along, Height);
}

/// <summary>One furnished room.</summary>
public sealed record Room(Floor Floor, Wallpaper Wallpaper, WallKind LeftWall, WallKind RightWall, IReadOnlyList<Standing> Furniture, IReadOnlyList<Hanging> Walls)
{
    public void Draw(SKCanvas canvas, Ground ground)
    {
        Painting.Of(Shell.Build(Floor, Wallpaper, LeftWall, RightWall), View.Front).DrawAt(canvas, ground.Corner, ground.Scale);
        foreach (var (item, shadow, picture) in Walls.AsParallel().AsOrdered().Select(item => (item, Shadow.Of(item.Model, item.View), Painting.Of(item.Model, item.View))).ToList())
        {
            shadow.DrawAt(canvas, ground.At(item.At), ground.Scale);
            picture.DrawAt(canvas, ground.At(item.At), ground.Scale);
        }
        var upright = Placed.All(Furniture.Where(item => item.Model.Stand != Stand.Rug));
        using (canvas.Inside(FloorPath(ground)))
        {
            foreach (var rug in Furniture.Where(item => item.Model.Stand == Stand.Rug))
            {
                ground.Furnish(canvas, rug);
            }
            ground.Shade(canvas, upright);
            DrawSun(canvas, ground);
        }
        ground.Stand(canvas, upright);
    }

    /// <summary>Sunlight falls from the windows of the left wall on to the floor.</summary>
    private void DrawSun(SKCanvas canvas, Ground ground)
    {
        using var place = canvas.At(ground.Corner.X, ground.Corner.Y, 0, ground.Scale, ground.Scale);
        foreach (var window in Walls.Where(item => item.Left && item.Model.Name.EndsWith("window", StringComparison.Ordinal)))
        {
            for (var pane = 0; pane < 4; pane++)
            {
                var x = window.Along + 0.35f + pane % 2 * 0.72f;
                var y = Shell.Size - 1.5f - pane / 2 * 1.12f;
                canvas.Soft(Shapes.Poly(0, Spot(x, y), Spot(x + 0.62f, y), Spot(x + 0.62f, y - 1.02f), Spot(x, y - 1.02f)), new(0xFF, 0xF6, 0xD2, 125), 0.012f);
            }
        }

        static SKPoint Spot(float x, float y) => Iso.Project(new(x + (Shell.Size - y) * 0.45f, y, 0));
    }

    private static SKPath FloorPath(Ground ground) =>
        Shapes.Poly(0, ground.At(0, 0), ground.At(Shell.Size, 0), ground.At(Shell.Size, Shell.Size), ground.At(0, Shell.Size));
}
