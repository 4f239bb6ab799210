using Marivel.Look.Interface;
using Marivel.Look.Scenery;

namespace Marivel.Studio.Screens;

/// <summary>The first page of a new game: how the player's own character looks, and its name.</summary>
public static class FirstPersonView
{
    private static readonly string[] Styles = ["waves", "bob", "braids", "bun", "ponytail", "fringe", "curls", "shag"];

    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        DressingRoom.Draw(canvas, 504);
        board.Show("mila-stand", SKRect.Create(264, 136, 480, 800), standing: true);
        board.Steps(960, 88, 0, "person", "heart", "paw");
        board.IconButton(SKRect.Create(40, 480, 96, 96), "dice", Style.Plain, part: 0.74f);

        board.Sheet(SKRect.Create(960, 168, 920, 872));
        board.Write("This is you!", 1420, 224, TypeStyle.Heading(52));
        var tabs = new[] { "hair", "palette", "shirt", "trousers", "shoes", "hat" };
        for (var i = 0; i < tabs.Length; i++)
        {
            board.Tab(SKRect.Create(992 + i * 144, 272, 136, 88), tabs[i], "", i == 0, Palette.Teal);
        }
        for (var i = 0; i < Styles.Length; i++)
        {
            var rect = SKRect.Create(992 + i % 4 * 216, 384 + i / 4 * 192, 200, 176);
            var face = board.Card(rect, i == 0);
            board.Display(face.Grown(-8), "hair-" + Styles[i], new[] { Palette.Sky, Palette.Blush, Palette.Sunny }[i % 3], 6);
            board.Touch(Styles[i], rect);
        }
        for (var i = 0; i < ClosetView.HairColours.Length; i++)
        {
            ClosetView.Dye(board, 1036 + i * 112, 820, SKColor.Parse(ClosetView.HairColours[i]), i == 3);
        }
        board.TextField(SKRect.Create(992, 904, 464, 104), "Mila", true);
        board.Button(SKRect.Create(1480, 904, 368, 104), "Next", Style.Main, size: 48);
    }
}
