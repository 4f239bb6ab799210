using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

/// <summary>Every piece with its name in the code, in all its states.</summary>
public static class PieceSheet
{
    public static readonly SKSizeI Size = new(1920, 1760);

    public static void Draw(Board board)
    {
        board.Canvas.Clear(SKColor.Parse("#D3E8EC"));
        Buttons(board);
        Numbers(board);
        Controls(board);
        Containers(board);
        Talk(board);
    }

    public static void Name(Board board, float x, float y, string name) =>
        board.Write(name, x, y, new TypeStyle(Face.Strong, 24, Palette.Mauve), SKTextAlign.Left);

    private static void Buttons(Board board)
    {
        var states = new[] { Press.Idle, Press.Hover, Press.Down, Press.Off };
        for (var i = 0; i < states.Length; i++)
        {
            var x = 40 + i * 232;
            Name(board, x, 48, i == 0 ? "Button: idle" : states[i].ToString().ToLowerInvariant());
            board.Button(SKRect.Create(x, 72, 208, 88), "Accept", Style.Main, press: states[i]);
            board.Button(SKRect.Create(x, 176, 208, 88), "Later", Style.Plain, press: states[i]);
            board.Button(SKRect.Create(x, 280, 208, 88), "Claim", Style.Fresh, "gift", states[i]);
            board.IconButton(SKRect.Create(x, 384, 96, 96), "rotate", Style.Plain, states[i]);
            board.IconButton(SKRect.Create(x + 112, 384, 96, 96), "next", Style.Calm, states[i]);
        }
        Name(board, 40, 512, "PriceButton");
        board.PriceButton(SKRect.Create(40, 536, 440, 96), "Order a cake", Style.Plain, "coin", "150");
        board.PriceButton(SKRect.Create(504, 536, 440, 96), "Open now", Style.Royal, "gem", "12");
    }

    private static void Numbers(Board board)
    {
        Name(board, 1000, 40, "Level");
        board.Level(SKRect.Create(1000, 72, 312, 80), 12, 0.68f, "340 / 500");
        Name(board, 1352, 48, "Currency");
        board.Currency(SKRect.Create(1352, 72, 280, 80), "coin", "12,450");
        board.Currency(SKRect.Create(1664, 72, 208, 80), "gem", "86");
        Name(board, 1000, 192, "Badge");
        board.Badge(1020, 236);
        board.Badge(1080, 236, "3");
        board.Badge(1152, 236, "New", Palette.Teal);
        Name(board, 1240, 192, "Countdown, Tag");
        board.Countdown(1240, 236, "05:42:10", SKTextAlign.Left);
        board.Tag(1480, 236, "rating", "x 3", SKTextAlign.Left);
        Name(board, 1640, 192, "Chip");
        board.Chip(SKRect.Create(1640, 208, 112, 56), "All", true);
        board.Chip(SKRect.Create(1768, 208, 112, 56), "Beds", false);
        Name(board, 1000, 304, "Dock");
        board.Dock(SKRect.Create(1000, 328, 136, 136), "store", "Store", Style.Main);
        board.Dock(SKRect.Create(1152, 328, 136, 136), "edit", "Decorate", Style.Plain);
        Name(board, 1328, 304, "Avatar");
        board.Avatar(SKRect.Create(1328, 344, 104, 104), "mila", Palette.Sunny, true);
        board.Avatar(SKRect.Create(1448, 344, 104, 104), "theo", Palette.Sky, false);
        Name(board, 1592, 304, "Burst, Seal");
        board.Burst(1656, 396, 60, "-40%", Palette.Violet);
        board.Seal(1776, 396, 80);
        Name(board, 1000, 512, "Tooltip");
        board.Tooltip(SKRect.Create(1000, 536, 320, 72), "Opens at level 14", 1160);
        Name(board, 1360, 512, "PageDots");
        board.PageDots(1440, 572, 5, 1);
        Name(board, 1592, 512, "Score");
        board.Score(SKRect.Create(1592, 536, 288, 120), "Score", "1,840");
    }

    private static void Controls(Board board)
    {
        Name(board, 1000, 696, "Slider");
        board.Slider(SKRect.Create(1000, 784, 392, 88), 0.6f, Palette.Teal, "slider", "24");
        Name(board, 1440, 696, "Toggle");
        board.Toggle(1552, 776, true, "on");
        board.Toggle(1696, 776, false, "off");
        Name(board, 1000, 904, "Progress");
        board.Progress(SKRect.Create(1000, 928, 392, 40), 0.6f, Palette.Leaf, "3 / 5");
        board.Progress(SKRect.Create(1000, 984, 392, 24), 0.3f, Palette.Sunny);
        Name(board, 1440, 904, "TextField");
        board.TextField(SKRect.Create(1440, 928, 440, 88), "Mango", true);
    }

    private static void Containers(Board board)
    {
        Name(board, 40, 696, "Panel with Tab, Card, Well, Price");
        var panel = board.Panel(SKRect.Create(40, 736, 880, 584), "Store", Palette.Coral);
        for (var i = 0; i < 3; i++)
        {
            var left = panel.Left + 8 + i * 272;
            board.Tab(SKRect.Create(left, panel.Top, 256, 88), new[] { "bed", "chair", "plant" }[i], new[] { "Beds", "Seats", "Plants" }[i], i == 0, Palette.Teal);
            var card = board.Card(SKRect.Create(left, panel.Top + 112, 256, 288), i == 1);
            var well = SKRect.Create(card.Left + 12, card.Top + 12, 232, 184);
            board.Well(well, new[] { Palette.Sky, Palette.Blush, Palette.Leaf }[i]);
            board.Show(new[] { "honey-bed", "honey-armchair", "honey-plant" }[i], well.Grown(-16));
            board.Price(SKRect.Create(card.Left, well.Bottom + 12, 256, 56), "coin", new[] { "1,250", "420", "95" }[i], 36);
        }
        Name(board, 1000, 1064, "Ribbon");
        board.Ribbon(1440, 1144, "Welcome home!", Palette.Coral);
    }

    private static void Talk(Board board)
    {
        Name(board, 1000, 1240, "Row");
        board.Row(SKRect.Create(1000, 1264, 880, 128), "plant", Palette.Leaf, "Water the plants", "Two of three are happy again");
        Name(board, 40, 1360, "Thermometer, Speech");
        board.Thermometer(SKRect.Create(40, 1392, 168, 328), 0.5f, 0.74f);
        board.Speech(
            SKRect.Create(248, 1464, 1632, 256),
            "Mila",
            "It smells of rain today. What if we stay in, put on some music and bake the biggest cake this house has ever seen?",
            Palette.Teal);
    }
}
