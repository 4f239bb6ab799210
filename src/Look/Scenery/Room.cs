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
        var hanging = Walls.AsParallel().AsOrdered().Select(static item => (item, Shadow.Of(item.Model, item.View), Painting.Of(item.Model, item.View))).ToList();
        foreach (var (item, shadow, picture) in hanging)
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
        foreach (var window in Walls.Where(item => item.Left && Sunlight.ComesThrough(item.Model.Name)))
        {
            var corner = ground.At(window.Along, Shell.Size);
            using var place = canvas.At(corner.X, corner.Y, 0, ground.Scale, ground.Scale);
            Sunlight.Draw(canvas);
        }
    }

    private static SKPath FloorPath(Ground ground) =>
        Shapes.Poly(0, ground.At(0, 0), ground.At(Shell.Size, 0), ground.At(Shell.Size, Shell.Size), ground.At(0, Shell.Size));
}
