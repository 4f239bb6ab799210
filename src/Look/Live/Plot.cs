using Marivel.Host;

namespace Marivel.Look;

/// <summary>A garden on a floor where a room can still be built. Its place is the front corner of that room.</summary>
public sealed class Plot : Group
{
    /// <summary>What grows where, in cells. Each kind comes in several sizes.</summary>
    private static readonly (string Plant, int Size, float X, float Y)[][] beds =
    [
        [("tree", 1, 4.8f, 4.6f), ("bush", 2, 5.4f, 2.8f), ("bench", 0, 3.4f, 0.9f), ("flowers", 3, 5.2f, 0.9f), ("flowers", 1, 1.4f, 0.9f)],
        [("tree", 4, 4.4f, 4.6f), ("bush", 4, 2.8f, 5.4f), ("bush", 1, 0.9f, 5.4f), ("flowers", 2, 0.9f, 3.9f), ("flowers", 4, 0.9f, 2.6f), ("flowers", 0, 2.2f, 3.9f)],
        [("tree", 0, 4.6f, 1.6f), ("tree", 5, 1.8f, 4.8f), ("bush", 0, 4.6f, 4.6f), ("bush", 5, 1.2f, 2), ("flowers", 4, 2.6f, 1)],
    ];

    private readonly Outside outside;
    private readonly PlotLawn lawn = new();
    private readonly SceneObject plants = new("Plants");
    private string? grown;

    /// <param name="slot">Of the room that is missing, from 1. No two gardens are alike.</param>
    public Plot(int slot, Outside outside)
        : base("Plot")
    {
        Slot = slot;
        this.outside = outside;
        Add(lawn);
        Add(plants);
        outside.Lit.Add(Show);
        Show();
    }

    public int Slot { get; }

    private void Show()
    {
        if (grown != outside.Season.Name)
            Plant(grown = outside.Season.Name);
        Light = outside.Shade;
        lawn.Grass = outside.Season.Grass;
    }

    private void Plant(string season)
    {
        plants.Clear();
        var things = Pictures.Things($"garden-{season}-").ToLookup(static thing => thing.Name.Split('-')[^1]);
        // Farther ones come first. Not everything grows in winter.
        foreach (var (plant, size, x, y) in beds[Slot - 1].OrderByDescending(static bed => bed.X + bed.Y))
        {
            if (things[plant].ElementAtOrDefault(size) is { } thing)
                Outside.Stand(plants, thing, RoomOrder.Place(x, y), order: 1);
        }
    }
}

/// <summary>The grass of a plot, within a low border.</summary>
internal sealed class PlotLawn : Visual
{
    private const float Margin = 0.35f, Border = 0.16f, Corner = 0.36f;
    private const int Stripes = 6;

    private static readonly SKRect edge = SKRect.Create(Margin, Margin, RoomOrder.Side - 2 * Margin, RoomOrder.Side - 2 * Margin);
    private static readonly SKRect bed = SKRect.Inflate(edge, -Border, -Border);

    /// <summary>The first one has the bed's round corners: cutting them off would take far longer.</summary>
    private static readonly SKPath[] stripes = [.. Enumerable.Range(0, Stripes / 2).Select(static i => Stripe(2 * i, i == 0 ? Corner : 0))];

    public PlotLawn() => Touchable = false;

    public SKColor Grass { get; set; }

    protected override void Draw(Pen pen)
    {
        var canvas = pen.Canvas;
        // From cells to the house's units.
        canvas.Concat(new Matrix3x2(0.5f, 0.25f, -0.5f, 0.25f, 0, 0));
        canvas.DrawRoundRect(edge, 0.5f, 0.5f, pen.Brush(Recipes.Palette.Ivory));
        canvas.DrawRoundRect(bed, Corner, Corner, pen.Brush(Grass));
        foreach (var each in stripes)
            canvas.DrawPath(each, pen.Brush(Grass.Pale(0.12f)));
    }

    private static SKPath Stripe(int at, float corner)
    {
        using var shape = new SKRoundRect();
        var (left, right) = (new SKPoint(corner, corner), SKPoint.Empty);
        shape.SetRectRadii(SKRect.Create(bed.Left + at * bed.Width / Stripes, bed.Top, bed.Width / Stripes, bed.Height), [left, right, right, left]);
        using var path = new SKPathBuilder();
        path.AddRoundRect(shape);
        return path.Detach();
    }
}
