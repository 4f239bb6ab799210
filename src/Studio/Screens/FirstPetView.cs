using Marivel.Look.Interface;

namespace Marivel.Studio.Screens;

public static class FirstPetView
{
    private static readonly (string Pet, SKColor Tint)[] Pets =
    [
        ("cat-marmalade", Palette.Sunny), ("cat-tuxedo", Palette.Sky), ("cat-vanilla", Palette.Violet),
        ("dog-honey", Palette.Leaf), ("dog-patch", Palette.Blush), ("dog-cocoa", Palette.Sunny),
    ];

    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        canvas.Print(SKColor.Parse("#F6BFA6"), "paw", "heart", "fish");
        canvas.Glow(536, 520, 560, Palette.Ivory.Fade(0.7f));
        board.Steps(960, 88, 2, "person", "heart", "paw");
        canvas.Puff(Shapes.Oval(536, 848, 368, 108), Palette.Teal, 4);
        canvas.Puff(Shapes.Oval(536, 828, 368, 108), Palette.Teal.Pale(0.3f), 4);
        canvas.Line(Shapes.Oval(536, 828, 324, 88), Palette.Ivory, 4, 14, 12);
        board.Show("cat-marmalade-sit", SKRect.Create(256, 256, 560, 620), standing: true);
        board.IconButton(SKRect.Create(40, 40, 96, 96), "back", Style.Plain);

        board.Sheet(SKRect.Create(1008, 168, 872, 872));
        board.Write("Who moves in with you?", 1444, 232, TypeStyle.Heading(48));
        for (var i = 0; i < Pets.Length; i++)
        {
            var rect = SKRect.Create(1048 + i % 3 * 272, 288 + i / 3 * 248, 256, 232);
            var face = board.Card(rect, i == 0);
            board.Display(face.Grown(-10), Pets[i].Pet + "-sit", Pets[i].Tint, 16);
            board.Touch(Pets[i].Pet, rect);
        }
        board.TextField(SKRect.Create(1040, 792, 808, 88), "Mango", true);
        board.Button(SKRect.Create(1040, 904, 808, 104), "Welcome home, Mango!", Style.Main, size: 44);
    }
}
