using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>The cover of a set: its loveliest pieces, and how many of all are at home.</summary>
internal sealed class FurnitureAlbumSetButton : Button
{
    private const int PiecesOnCover = 3;

    public FurnitureAlbumSetButton(WispSetData set, Action<WispSetData> open)
        : base(set.DataName)
    {
        Skin = Plates.Card;
        Padding = (12, 12, 12, 24);
        var (owned, isFull) = (set.ItemsUnlockedByPlayer(), set.ItemsUnlockedByPlayer() == set.ItemCount);
        var cover = new Row { Place = Place.Fill, Margin = (12, 12, 12, 12), Spacing = 8 };
        foreach (var item in set.Items.OfType<PlaceableItemData>().OrderByDescending(static item => item.Rarity).Take(PiecesOnCover))
            cover.Add(new Thing(item.Icon) { Grow = 1 });
        var progress = new Bar(isFull ? Palette.Leaf : Palette.Azure, 36) { Value = (float)owned / set.ItemCount, Margin = (12, 0, 12, 0) };
        progress.Label.Text = $"{owned} / {set.ItemCount}";
        Add(new Column
        {
            Spacing = 10,
            Children =
            {
                new Well(set.SectionCColor, cover) { Grow = 1, Padding = 0 },
                new Label(style: Letters.Heading(36)) { Key = set.DataName, OneLine = true, Margin = (12, 0, 12, 0) },
                progress,
            },
        });
        if (isFull)
            Add(new Icon("accept", 72) { Floats = true, Place = Place.TopRight(-20, -20) });
        Clicked.Add(() => open(set));
    }
}
