using System.Numerics;
using Marivel.Look;
using Marivel.Look.Drawing;
using Marivel.Look.Recipes;
using Marivel.Look.Scenery;

namespace Marivel.Studio.Bake;

/// <summary>Everything that the game loads as finished pictures.</summary>
public static class Jobs
{
    public static IEnumerable<Job> All() =>
    [
        .. Catalogue.Sets.SelectMany(set => set.Pieces()).DistinctBy(piece => piece.Name).Select(piece => new Job(piece.Name, () => Fingerprint.Of(piece), () => Furnish(piece))),
        .. Catalogue.Floors.Select(floor => Surface($"floor-{floor.Name}", floor, Surfaces.Candy, ("", WallKind.Full, ShellPart.Floor))),
        .. Catalogue.Wallpapers.Select(paper => Surface($"wall-{paper.Name}", Surfaces.Planks, paper,
            ("-left", WallKind.Full, ShellPart.LeftWall), ("-right", WallKind.Full, ShellPart.RightWall), ("-left-low", WallKind.Low, ShellPart.LeftWall), ("-right-low", WallKind.Low, ShellPart.RightWall))),
        Place("garden-behind", House.Floor, 1920, 1080, canvas => House.DrawBehind(canvas, 1920, 1080)),
        Place("garden-before", House.Floor, 1920, 1080, House.DrawBefore),
        Place("roadside", Roadside.Floor, 1920, 1080, canvas => Roadside.Draw(canvas, 1920, 1080)),
        Place("terrace", Terrace.Floor, Terrace.Size.Width, Terrace.Size.Height, Terrace.Draw),
    ];

    /// <summary>Every view with its shadow, and the two layers around people where people can sit; one picture for the store.</summary>
    private static IEnumerable<Shot> Furnish(Model piece)
    {
        foreach (var view in piece.Stand == Stand.Wall ? [View.Front, View.FrontMirrored] : Enum.GetValues<View>())
        {
            var name = $"{piece.Name}-{(int)view}";
            var turn = Iso.Turn(view, piece.Width, piece.Depth);
            float[] footprint = view is View.Front or View.Back ? [piece.Width, piece.Depth] : [piece.Depth, piece.Width];
            var spots = piece.Spots.Select(spot => Iso.Project(Vector3.Transform(spot, turn))).Select(at => new SKPoint(at.X * Iso.PixelsPerUnit, at.Y * Iso.PixelsPerUnit)).ToList();
            yield return new(name, Furniture.Paint(piece, view), footprint, spots.Count > 0 ? spots : null);
            yield return new($"{name}-shadow", Furniture.Shade(piece, view), Scale: 0.25f);
            if (spots.Count > 0)
            {
                yield return new($"{name}-under", Furniture.Paint(piece, view, Portion.Under));
                yield return new($"{name}-over", Furniture.Paint(piece, view, Portion.Over));
            }
        }
        var picture = Furniture.Show(piece);
        yield return new($"{piece.Name}-store", new(picture, default, picture.Info.Rect));
    }

    private static Job Surface(string name, Floor floor, Wallpaper paper, params (string End, WallKind Walls, ShellPart Part)[] parts) => new(name,
        () => Fingerprint.Of(Shell.Build(floor, paper, WallKind.Full, WallKind.Full)),
        () => parts.Select(part => new Shot(name + part.End, Shell.Paint(floor, paper, part.Walls, part.Walls, part.Part))));

    /// <summary>Scenery changes with the library as a whole.</summary>
    private static Job Place(string name, Ground floor, int width, int height, Action<SKCanvas> draw) => new(name,
        () => Fingerprint.Library,
        () => [new(name, new(Paper.Draw(width, height, draw), floor.Corner, SKRect.Create(width, height)))]);
}
