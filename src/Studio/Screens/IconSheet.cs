using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

public static class IconSheet
{
    private const int Columns = 12;
    private const int Cell = 160;

    public static SKSizeI Size => new(Columns * Cell, (Icons.All.Count + Columns - 1) / Columns * Cell);

    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        canvas.Clear(SKColor.Parse("#F3DFD3"));
        var i = 0;
        foreach (var (name, picture) in Icons.All)
        {
            var x = i % Columns * Cell;
            var y = i / Columns * Cell;
            canvas.Paint(picture, SKRect.Create(x + 16, y + 12, 96, 96), shadow: true);
            canvas.Paint(picture, SKRect.Create(x + 116, y + 68, 36, 36));
            board.Write(name, x + 80, y + 132, new TypeStyle(Face.Body, 20, Palette.Plum));
            i++;
        }
    }
}
