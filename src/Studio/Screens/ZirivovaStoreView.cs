using Marivel.Look.Interface;
using Marivel.Studio.Stage;

namespace Marivel.Studio.Screens;

/// <summary>Gems for money, coins for gems, and a little of both for watching films.</summary>
public static class ZirivovaStoreView
{
    private static readonly (string Amount, string Price)[] Packs = [("50", "€ 0.99"), ("120", "€ 1.99"), ("375", "€ 4.99"), ("800", "€ 9.99")];

    public static void Draw(Board board)
    {
        StoreFrame.Draw(board, "Zirivova");
        for (var i = 0; i < Packs.Length; i++)
        {
            Pack(board, SKRect.Create(152 + i * 408, 296, 392, 416), i);
        }
        Offer(board, SKRect.Create(152, 736, 392, 272), "coin", "100 coins", "gem", "1", null);
        Offer(board, SKRect.Create(560, 736, 392, 272), "coin", "300 coins", "gem", "3", null);
        Offer(board, SKRect.Create(968, 736, 392, 272), "coin", "100 coins", "video", "", "2 of 5 today");
        Offer(board, SKRect.Create(1376, 736, 392, 272), "gem", "5 Zirivova", "video", "", "0 of 1 today");
    }

    private static void Pack(Board board, SKRect rect, int index)
    {
        var canvas = board.Canvas;
        var (amount, price) = Packs[index];
        var best = index == 2;
        var face = board.Card(rect, round: 36);
        var well = SKRect.Create(face.Left + 16, face.Top + 16, face.Width - 32, 200);
        board.Well(well, Palette.Violet);
        Heap(canvas, well.MidX, well.MidY, index + 1);
        board.Write(amount, face.MidX, well.Bottom + 48, TypeStyle.Heading(64));
        if (best)
        {
            board.Burst(well.Right - 36, well.Top + 36, 60, "Best", Palette.Coral);
        }
        board.Button(SKRect.Create(rect.Left + 24, rect.Bottom - 112, rect.Width - 48, 88), price, best ? Style.Main : Style.Plain, size: 44);
    }

    /// <summary>Gems in rows that grow by one towards the front.</summary>
    private static void Heap(SKCanvas canvas, float x, float y, int rows)
    {
        var size = 144f - rows * 12;
        for (var row = 0; row < rows; row++)
        {
            for (var i = 0; i <= row; i++)
            {
                var middle = new SKPoint(x + (i - row / 2f) * size * 0.78f, y + (row - (rows - 1) / 2f) * size * 0.34f);
                canvas.Paint(Icons.Get("gem"), SKRect.Create(middle.X - size / 2, middle.Y - size / 2, size, size), shadow: true);
            }
        }
    }

    private static void Offer(Board board, SKRect rect, string icon, string title, string money, string price, string? note)
    {
        var canvas = board.Canvas;
        var face = board.Card(rect, round: 36);
        canvas.Paint(Icons.Get(icon), SKRect.Create(face.Left + 28, face.Top + 24, 104, 104), shadow: true);
        board.Write(title, face.Left + 152, note is null ? face.Top + 76 : face.Top + 56, TypeStyle.Heading(38), SKTextAlign.Left, 216);
        if (note is not null)
        {
            board.Write(note, face.Left + 152, face.Top + 104, TypeStyle.Note(28), SKTextAlign.Left, 216);
        }
        var button = SKRect.Create(rect.Left + 24, rect.Bottom - 112, rect.Width - 48, 88);
        board.Button(button, price.Length > 0 ? price : "Watch", Style.Plain, money, size: 40);
    }
}
