using Marivel.Look.Drawing;
using Marivel.Look.People;
using Marivel.Look.Recipes;
using Marivel.Look.Scenery;
using static Marivel.Studio.Samples.Models;

namespace Marivel.Studio.Sheets;

/// <summary>People in and at furniture, from the front and from behind.</summary>
public static class SeatsSheet
{
    private const int Columns = 4, Width = 600, Height = 630;
    private const float Scale = 190;

    private static readonly Guest Diner = new(Theo, RestPoses.Dine), Writer = new(Mila, RestPoses.Type), Player = new(Otis, RestPoses.Piano);
    private static readonly Person Sleepy = Mila.Wear("Shirt_247"), Bather = Lena.Wear("Shirt_275");

    private static readonly (string Title, Action<SKCanvas, Ground> Paint)[] All =
    [
        ("Sit", (canvas, ground) => Sit(canvas, ground, Honey.Chair(), View.Front, new Guest(Theo, RestPoses.Sit))),
        ("Sit", (canvas, ground) => Sit(canvas, ground, Honey.Chair(), View.BackMirrored, new Guest(Theo, RestPoses.Sit))),
        ("Watch TV", (canvas, ground) => Sit(canvas, ground, Honey.Sofa(), View.Front, new Guest(Mila, RestPoses.Sit), new Guest(Theo, RestPoses.WatchTv))),
        ("Watch TV", (canvas, ground) => Sit(canvas, ground, Honey.Sofa(), View.Back, new Guest(Mila, RestPoses.Sit), new Guest(Theo, RestPoses.WatchTv))),
        ("Eat at a table", (canvas, ground) => At(canvas, ground, Honey.Table(), Diner, front: true)),
        ("Eat at a table", (canvas, ground) => At(canvas, ground, Honey.Table(), Diner, front: false)),
        ("Work at a desk", (canvas, ground) => At(canvas, ground, Honey.Desk(), Writer, front: true)),
        ("Work at a desk", (canvas, ground) => At(canvas, ground, Honey.Desk(), Writer, front: false)),
        ("Play the piano", (canvas, ground) => At(canvas, ground, Honey.Piano(), Player, front: false)),
        ("Bathe", (canvas, ground) => Sit(canvas, ground, Honey.Bathtub(), View.Front, new Guest(Bather, RestPoses.Bathe))),
        ("Bathe", (canvas, ground) => Sit(canvas, ground, Honey.Bathtub(), View.Back, new Guest(Bather, RestPoses.Bathe))),
        ("Sleep", (canvas, ground) => Sit(canvas, ground, Honey.DoubleBed(), View.Front, new Guest(Sleepy, RestPoses.Sleep), new Guest(Theo, RestPoses.Sleep))),
    ];

    public static void Paint()
    {
        using var sheet = new Sheet("seats", Columns * (Width + 12) + 28, All.Length / Columns * (Height + 12) + 28);
        for (var i = 0; i < All.Length; i++)
        {
            var (x, y) = (20 + i % Columns * (Width + 12), 20 + i / Columns * (Height + 12));
            using (sheet.Card(x, y, Width, Height))
            {
                All[i].Paint(sheet.Canvas, new(new(x + Width / 2, y + Height - 70), Scale));
            }
            sheet.Label(All[i].Title, x + Width / 2, y + Height - 16);
        }
    }

    private static void Sit(SKCanvas canvas, Ground ground, Model seat, View view, params Guest[] guests)
    {
        var item = new Standing(seat, 0, 0, view);
        var middle = ground.Corner.X - (ground.At(item.Box.High.X, 0).X + ground.At(0, item.Box.High.Y).X) / 2;
        ground = ground with { Corner = new(ground.Corner.X + middle, ground.Corner.Y) };
        ground.Shade(canvas, Placed.All([item]));
        ground.Seat(canvas, item, guests);
    }

    /// <summary>Somebody on a chair who looks over the table at the viewer, or sits with the back to us.</summary>
    private static void At(SKCanvas canvas, Ground ground, Model table, Guest guest, bool front)
    {
        var depth = table.Depth;
        var desk = new Standing(table, 0, front ? 0 : 0.9f, front ? View.Back : View.Front);
        var chair = new Standing(Honey.Chair(), table.Width / 2 - 0.5f, front ? depth - 0.1f : 0, front ? View.Front : View.Back);
        ground.Shade(canvas, Placed.All([desk, chair]));
        if (front)
        {
            ground.Seat(canvas, chair, guest);
            ground.Stand(canvas, Placed.All([desk]));
        }
        else
        {
            ground.Stand(canvas, Placed.All([desk]));
            ground.Seat(canvas, chair, guest);
        }
    }
}
