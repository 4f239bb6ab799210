using Marivel.Look.Art;
using Marivel.Look.Kit;
using Marivel.Look.Scenery;

namespace Marivel.Game.Minigames;

/// <summary>The pancakes of a match in a row: done, in the pan or still to come.</summary>
public sealed class PancakeOrders : Panel
{
    private const float Slot = 92, Ring = 6, Hop = 0.3f;

    private readonly Row row = new() { Spacing = 20 };
    private int shown;

    public PancakeOrders(int count)
    {
        Skin = Plates.Sheet;
        Padding = (28, 14, 28, 22);
        for (var i = 0; i < count; i++)
            row.Add(new Stack { Width = Slot, Height = Slot, Children = { Disc(Slot, Palette.Sunny), Disc(Slot - 2 * Ring, Palette.Blush.Mix(Palette.Cream, 0.6f)) } });
        Add(row);
    }

    public void Show(PancakeRound round)
    {
        for (; shown < round.Done.Count; shown++)
        {
            var slot = row.Children[shown];
            slot.Add(Of(Pancake.CrustOf(round.Done[shown])));
            slot.Add(new Icon(Mark(round.Done[shown]), 44) { Floats = true, Place = Place.BottomRight(-8, -8) });
            slot.Punch(Hop);
        }
        foreach (var (place, slot) in row.Children.Index())
            slot.Children[0].Active = place == shown && !round.IsOver;
    }

    private static Image Of(Crust crust) => new(Breakfast.Pancake(crust)) { Width = 72, Height = 36, Place = Place.Middle() };

    private static string Mark(PancakeStatus status) => status switch
    {
        PancakeStatus.Undercooked => "snow",
        PancakeStatus.Cooked => "accept",
        _ => "fire",
    };

    private static Panel Disc(float size, SKColor colour) => new() { Skin = Plates.Plain(colour, size / 2), Width = size, Height = size, Place = Place.Middle() };
}
