using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

public static class QuestView
{
    private sealed record Quest(string Icon, SKColor Tint, string Title, int Done, int Goal, string Money, string Reward);

    private static readonly Quest[] Quests =
    [
        new("plant", Palette.Leaf, "Water the plants", 3, 3, "coin", "120"),
        new("sofa", Palette.Violet, "Place new furniture", 2, 4, "coin", "200"),
        new("minigames", Palette.Blush, "Flip ten pancakes", 4, 10, "gem", "2"),
    ];

    public static void Draw(Board board)
    {
        Backdrop.HouseBehind(board);
        board.Panel(SKRect.Create(200, 56, 1520, 984), "Daily quests", Palette.Teal);
        for (var i = 0; i < Quests.Length; i++)
        {
            Row(board, SKRect.Create(240, 192 + i * 216, 984, 192), Quests[i]);
        }
        Bonus(board, SKRect.Create(1248, 192, 432, 624));
        board.Countdown(248, 928, "New quests in 05:42:10", SKTextAlign.Left);
        board.PriceButton(SKRect.Create(808, 880, 304, 96), "Reload", Style.Plain, "gem", "5");
        board.Button(SKRect.Create(1248, 872, 432, 112), "Claim", Style.Main, size: 48);
    }

    private static void Row(Board board, SKRect rect, Quest quest)
    {
        var canvas = board.Canvas;
        var face = board.Card(rect);
        var well = SKRect.Create(face.Left + 16, face.Top + 16, face.Height - 32, face.Height - 32);
        board.Well(well, quest.Tint);
        canvas.Paint(Icons.Get(quest.Icon), well.Grown(-24));
        board.Write(quest.Title, well.Right + 32, face.Top + 58, TypeStyle.Heading(40), SKTextAlign.Left);
        var done = quest.Done == quest.Goal;
        board.Progress(SKRect.Create(well.Right + 32, face.Top + 98, 400, 48), (float)quest.Done / quest.Goal, done ? Palette.Leaf : Palette.Azure, $"{quest.Done} / {quest.Goal}");
        board.Price(SKRect.Create(rect.Right - 376, face.Top, 184, face.Height), quest.Money, quest.Reward, 44);
        if (done)
        {
            board.Seal(rect.Right - 104, face.MidY, 96);
        }
        else
        {
            board.Button(SKRect.Create(rect.Right - 184, rect.Top + 48, 160, 96), "Go", Style.Plain);
        }
    }

    private static void Bonus(Board board, SKRect rect)
    {
        var face = board.Card(rect);
        var well = SKRect.Create(face.Left + 16, face.Top + 16, face.Width - 32, 336);
        board.Display(well, "honey-gift-closed", Palette.Violet, 40);
        board.Write("Bonus box", face.MidX, well.Bottom + 48, TypeStyle.Heading(40));
        board.WriteLines("Finish all three quests today and open it", SKRect.Create(face.Left + 32, well.Bottom + 80, face.Width - 64, 80), TypeStyle.Note(28), SKTextAlign.Center);
        board.Progress(SKRect.Create(face.Left + 32, face.Bottom - 72, face.Width - 64, 40), 0.33f, Palette.Violet, "1 / 3");
    }
}
