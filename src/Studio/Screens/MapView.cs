using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

/// <summary>Seen like this, a room is a hexagon: all rooms together form a honeycomb.</summary>
public static class MapView
{
    private const float Unit = 37;
    private const float Across = Unit * 7.5f;
    private const float Down = Unit * 4.4f;
    private static readonly SKPoint Middle = new(960, 704);

    private static readonly (int Column, int Row, string Room)[] Rooms =
        [(0, -1, "bedroom"), (1, -1, "bathroom"), (-1, 0, "kitchen"), (0, 0, "living"), (1, 0, "playroom"), (0, 1, "study")];

    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        canvas.Print(SKColor.Parse("#9CCBE8"), "map", "house", "heart");
        canvas.Glow(Middle.X, Middle.Y - 100, 760, Palette.Ivory.Fade(0.55f));
        foreach (var (column, row) in new[] { (-1, -2), (0, -2), (1, -2), (-1, -1), (2, -1), (-2, 0), (2, 0), (-1, 1), (2, 1), (-1, 2), (0, 2), (1, 2) })
        {
            var site = Hexagon(At(column, row), 0.92f);
            canvas.Fill(site, Palette.Ivory.Fade(0.34f));
            canvas.Line(site, Palette.Ivory.Fade(0.8f), 3, 14, 12);
        }
        foreach (var (column, row, room) in Rooms)
        {
            Room(board, At(column, row), room, room == "living");
        }
        NextRoom(board, At(1, 1), "320");
        board.Write("Your home", 960, 92, TypeStyle.Bright(72, Palette.Azure.Rich(0.85f)));
        board.Currency(SKRect.Create(48, 48, 240, 80), "gem", "486");
        board.IconButton(SKRect.Create(1784, 40, 96, 96), "close", Style.Plain);
    }

    private static void Room(Board board, SKPoint corner, string room, bool here)
    {
        if (here)
        {
            board.Canvas.Line(Hexagon(corner, 1.04f), Palette.Ivory, 20);
            board.Canvas.Line(Hexagon(corner, 1.04f), Palette.Teal, 12);
        }
        board.Show("room-" + room, SKRect.Create(corner.X - 3.65f * Unit, corner.Y - 5.9f * Unit, 7.3f * Unit, 6.1f * Unit));
        board.Touch(room, Touchable(corner));
    }

    private static void NextRoom(Board board, SKPoint corner, string price)
    {
        var canvas = board.Canvas;
        var site = Hexagon(corner, 0.96f);
        canvas.Shadow(Touchable(corner).Grown(10), 60, 16, 14, 0.3f);
        canvas.Fill(site.Move(0, 10), Palette.Coral.Rich(0.6f));
        canvas.Puff(site, Palette.Coral, 2);
        var middle = corner.Y - Unit * 2.9f;
        board.Write("New room", corner.X, middle - 30, TypeStyle.Bright(40, Palette.Coral.Rich(0.85f)));
        var plate = SKRect.Create(corner.X - 76, middle + 8, 152, 60);
        canvas.Fill(plate, 30, Palette.Ivory);
        board.Price(plate, "gem", price, 36);
        board.Touch("new room", Touchable(corner));
    }

    /// <summary>The front corner of a room's floor.</summary>
    private static SKPoint At(int column, int row) =>
        new(Middle.X + (column - (Math.Abs(row) % 2 == 1 ? 0.5f : 0)) * Across, Middle.Y + row * Down);

    private static SKRect Touchable(SKPoint corner) =>
        SKRect.Create(MathF.Round((corner.X - 96) / 8) * 8, MathF.Round((corner.Y - 160) / 8) * 8, 192, 120);

    private static SKPath Hexagon(SKPoint corner, float size)
    {
        var middle = corner.Y - Unit * 2.875f;
        SKPoint Corner(float x, float y) => new(corner.X + x * Unit * size, middle + y * Unit * size);
        return Shapes.Poly(16, Corner(0, 2.875f), Corner(3.5f, 1.125f), Corner(3.5f, -1.125f), Corner(0, -2.875f), Corner(-3.5f, -1.125f), Corner(-3.5f, 1.125f));
    }
}
