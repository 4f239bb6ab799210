using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>Pictures of a kitchen in which pancakes are made, drawn in units of the screen.</summary>
public static class Breakfast
{
    /// <summary>Units of the screen for one of the house.</summary>
    public const float Zoom = 108;

    /// <summary>Enough for a window that is twice as high as it is wide.</summary>
    private const int RowsAbove = 13;

    private static readonly SKRect pancake = new(-300, -136, 300, 164);

    private static readonly Picture room = Paint("kitchen", Kitchen.Room, Kitchen.DrawRoom);

    private static readonly Picture tiles = Paint("kitchen-tiles", new(Kitchen.Room.Left, 0, Kitchen.Room.Right, Kitchen.Tile), Kitchen.DrawRow);

    private static readonly Picture wood = Paint("kitchen-wood", new(0, 0, 8, 8), Kitchen.DrawWood);

    private static readonly Picture[] pancakes = [.. Enum.GetValues<Crust>().Select(static crust => Paint("pancake-" + crust, pancake, canvas => Scenery.Pancake.Draw(canvas, crust)))];

    public static Picture Pan { get; } = Paint("pan", new(-420, -200, 620, 250), Kitchen.DrawPan);

    public static Picture Plate { get; } = Paint("plate", new(-264, -44, 264, 164), Kitchen.DrawPlate);

    public static Picture Fork { get; } = Paint("fork", new(-44, -324, 44, 16), Kitchen.DrawFork);

    public static Picture Butter { get; } = Paint("butter", new(-56, -44, 56, 44), Kitchen.DrawButter);

    public static Picture Steam { get; } = Paint("steam", new(-60, -200, 60, 20), Kitchen.DrawSteam);

    public static Picture Bubbles { get; } = Paint("bubbles", pancake, Scenery.Pancake.DrawBubbles);

    /// <summary>The edge that says: turn me.</summary>
    public static Picture BrownRim { get; } = Paint("brown-rim", pancake, static canvas => Scenery.Pancake.DrawRim(canvas, SKColor.Parse("#C06A22"), 0.55f));

    public static Picture BlackRim { get; } = Paint("black-rim", pancake, static canvas => Scenery.Pancake.DrawRim(canvas, SKColor.Parse("#3A2830"), 0.2f));

    public static Picture Pancake(Crust crust) => pancakes[(int)crust];

    /// <summary>The room from the top left of the usual screen. In higher windows its wall goes on above and its counter below.</summary>
    public static SceneObject MakeRoom()
    {
        var (all, whole) = (new SceneObject("Kitchen"), Kitchen.Room);
        for (var row = 0; row < RowsAbove; row++)
            all.Add(new Sprite(tiles) { Position = new Vector2(0, (row * Kitchen.Tile - Kitchen.HighestRow) / Zoom) });
        all.Add(new Sprite(wood) { Position = new Vector2(whole.Left, -whole.Bottom + 4) / Zoom, Scale = new Vector2(whole.Width / 8, RowsAbove * Kitchen.Tile / 8) });
        all.Add(new Sprite(room));
        return all;
    }

    private static Picture Paint(string name, SKRect area, Action<SKCanvas> draw) => new(
        name,
        new SKSizeI((int)area.Width, (int)area.Height),
        scale => Paper.Draw((int)MathF.Ceiling(area.Width * scale), (int)MathF.Ceiling(area.Height * scale), canvas =>
        {
            canvas.Scale(scale);
            canvas.Translate(-area.Left, -area.Top);
            draw(canvas);
        }),
        new SKPoint(-area.Left, -area.Top),
        Zoom)
    { IsNeededAtOnce = true };
}
