using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>Skins of the testers' window: plain, dense, and never mistaken for a part of the game.</summary>
public static class Workshop
{
    private const float Round = 8;
    private static readonly SKColor paper = new(0xF6, 0xF4, 0xF8);
    private static readonly SKColor edge = new(0xD5, 0xCE, 0xDD);

    public static Skin Window { get; } = new BoardSkin(static (board, rect, _) =>
    {
        board.Canvas.Shadow(rect, 16, 20, 12, 0.5f);
        board.Canvas.Fill(rect, 16, paper);
        using (board.Canvas.Inside(Shapes.Box(rect, 16)))
            board.Canvas.Fill(rect with { Bottom = rect.Top + 88 }, 0, Palette.Plum);
    })
    { Around = 48 };

    public static Skin Key { get; } = MakeKey(Palette.Ivory, Palette.Plum);

    /// <summary>The key that makes changes last.</summary>
    public static Skin MainKey { get; } = MakeKey(Palette.Coral.Rich(0.35f), Palette.Ivory);

    /// <summary>Selected, it marks a value that waits to be saved.</summary>
    public static Skin Field { get; } = new BoardSkin(static (board, rect, state) =>
        Plate(board, rect, Palette.Ivory, state.Focused == 1 ? Palette.Teal : state.Selected == 1 ? Palette.Orange : edge))
    { Letters = Letters.Body(28), Padding = (16, 4), Size = new(88, 52), Around = 4, Ends = 16, Pales = true };

    public static Skin DropDown { get; } = new BoardSkin(static (board, rect, state) =>
    {
        Plate(board, rect, Palette.Ivory, state.Hover == 1 ? Palette.Teal : edge);
        board.Canvas.Paint(Icons.Get("down"), SKRect.Create(rect.Right - 52, rect.MidY - 16, 32, 32), Palette.Plum);
    })
    { Letters = Letters.Body(28), Padding = (20, 8, 60, 8), Size = new(200, 56), Around = 4 };

    public static Skin Tick { get; } = new BoardSkin(static (board, rect, state) =>
    {
        var box = SKRect.Create(rect.MidX - 20, rect.MidY - 20, 40, 40);
        Plate(board, box, state.Selected == 1 ? Palette.Teal : Palette.Ivory, state.Hover == 1 ? Palette.Teal : edge);
        if (state.Selected == 1)
            board.Canvas.Paint(Icons.Get("check"), box.Grown(-3), Palette.Ivory);
    })
    { Size = new(48, 48), Pales = true };

    /// <summary>A line of a table; selected if it waits to be saved.</summary>
    public static Skin Line { get; } = new BoardSkin(static (board, rect, state) =>
    {
        board.Canvas.Fill(rect, 0, state.Selected == 1 ? Palette.Sunny.Pale(0.65f) : state.Hover == 1 ? paper : Palette.Ivory);
        board.Canvas.Fill(rect with { Top = rect.Bottom - 2 }, 0, edge);
    })
    { Padding = (16, 4), Ends = 8, Around = 0 };

    /// <summary>What tables and groups lie on.</summary>
    public static Skin Sheet { get; } = new BoardSkin(static (board, rect, _) => Plate(board, rect, Palette.Ivory, edge)) { Padding = 2, Around = 4 };

    private static Skin MakeKey(SKColor ground, SKColor letters) => new BoardSkin((board, rect, state) =>
        Plate(board, rect, state.Pressed == 1 ? ground.Rich(0.12f) : ground, state.Hover == 1 || state.Focused == 1 ? Palette.Teal : ground == Palette.Ivory ? edge : ground))
    { Letters = Letters.Body(28, letters), Padding = (20, 4), Size = new(56, 56), Around = 4, Ends = 16, Pales = true };

    private static void Plate(Board board, SKRect rect, SKColor ground, SKColor line)
    {
        board.Canvas.Fill(rect, Round, ground);
        board.Canvas.Line(Shapes.Box(rect.Grown(-1), Round - 1), line, 2);
    }
}
