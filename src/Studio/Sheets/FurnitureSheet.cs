using Marivel.Look;
using Marivel.Look.Drawing;
using Marivel.Look.Recipes;
using Marivel.Look.Scenery;
using Marivel.Studio.Samples;

namespace Marivel.Studio.Sheets;

/// <summary>Every piece of a style set from the front and from behind; wallpapers with their floors.</summary>
public static class FurnitureSheet
{
    private const int Columns = 6;
    private const float Width = 560, Height = 420, Gap = 20, Margin = 40;

    public static void Paint(StyleSet set)
    {
        var cards = set.Pieces().AsParallel().AsOrdered().Select(PaintPiece).ToList();
        if (set is { Wallpaper: { } wallpaper, Floor: { } floor })
        {
            cards.Add(PaintShell(Data.TitleOf(wallpaper.Name), wallpaper.Name, Shell.Build(floor, wallpaper, WallKind.Full, WallKind.Full), 58, 74));
            cards.Add(PaintShell(Data.TitleOf(floor.Name), floor.Name, Shell.Build(floor, wallpaper, WallKind.None, WallKind.None), 72, 134));
        }
        Lay($"furniture-{set.Name}", set.Title, cards);
    }

    public static void PaintSurfaces()
    {
        var (papers, floors) = (Catalogue.Wallpapers, Catalogue.Floors);
        Lay("surfaces", "Wallpapers and floors", Enumerable.Range(0, Math.Max(papers.Count, floors.Count)).AsParallel().AsOrdered().Select(i =>
        {
            var (paper, floor) = (papers[i % papers.Count], floors[i % floors.Count]);
            return PaintShell(
                $"{Data.TitleOf(paper.Name)} + {Data.TitleOf(floor.Name)}",
                $"{paper.Name} + {floor.Name}",
                Shell.Build(floor, paper, WallKind.Full, WallKind.Full),
                58,
                74);
        }).ToList());
    }

    public static void PaintRoom(string name, Room room)
    {
        using var sheet = new Sheet($"room-{name}", 1760, 1420, Places.Wall);
        room.Draw(sheet.Canvas, new(new(880, 1330), Iso.PixelsPerUnit));
    }

    private static void Lay(string file, string title, List<(SKImage Picture, string Title, string Name)> cards)
    {
        var rows = (cards.Count + Columns - 1) / Columns;
        using var sheet = new Sheet(file, (int)(Margin * 2 + Columns * (Width + Gap) - Gap), (int)(120 + rows * (Height + Gap) + Gap));
        sheet.Label(title, Margin, 78, 46, SKTextAlign.Left);
        for (var i = 0; i < cards.Count; i++)
        {
            var (x, y) = (Margin + i % Columns * (Width + Gap), 110 + i / Columns * (Height + Gap));
            using (sheet.Card(x, y, Width, Height))
            {
                sheet.Canvas.DrawImage(cards[i].Picture, x, y, SKSamplingOptions.Default);
            }
            sheet.Label(cards[i].Title, x + 24, y + Height - 40, 28, SKTextAlign.Left);
            sheet.Label(cards[i].Name, x + 24, y + Height - 15, 18, SKTextAlign.Left, Face.Body);
        }
    }

    private static (SKImage, string, string) PaintPiece(Model piece) => (Paper.Draw((int)Width, (int)Height, canvas =>
    {
        var second = piece.Stand == Stand.Wall ? View.FrontMirrored : View.Back;
        foreach (var (view, left) in new[] { (View.Front, 20), (second, Width / 2 + 5) })
        {
            Furniture.Paint(piece, view).DrawInto(canvas, SKRect.Create(left, 22, Width / 2 - 25, Height - 100), Furniture.Shade(piece, view), 0.74f);
        }
    }), Data.TitleOf(piece.Name), piece.Name);

    private static (SKImage, string, string) PaintShell(string title, string name, Model shell, float pixelsPerUnit, float up) =>
        (Paper.Draw((int)Width, (int)Height, canvas => Furniture.Paint(shell).DrawAt(canvas, new(Width / 2, Height - up), pixelsPerUnit)), title, name);
}
