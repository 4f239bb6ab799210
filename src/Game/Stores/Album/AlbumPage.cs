using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>One opened set: its pieces, and the chosen one in detail.</summary>
internal sealed class AlbumPage : Row
{
    private const int Columns = 4;

    private readonly ScrollList pieces = new() { Lanes = Columns, Spacing = 16, ItemLength = 224, Place = Place.Fill, Padding = (6, 8, 6, 8) };
    private readonly Bar progress = new(Palette.Azure, 48);
    private readonly Icon seal = new("accept", 88) { Floats = true, Place = Place.On(1, 0.5f, -24) };
    private IReadOnlyList<WispItemData> items = [];
    private WispItemData? chosen;

    public AlbumPage(Action order)
    {
        Spacing = 40;
        Place = Place.Fill;
        Active = false;
        Detail = new AlbumDetail(order) { Width = 552 };
        progress.Add(seal);
        // In the gap before the details.
        var bar = new ScrollBar(pieces) { Place = Place.AlongRight(-44) };
        Add(new Column { Spacing = 24, Grow = 1, Margin = (0, 8, 0, 8), Children = { new Stack { Grow = 1, Children = { pieces, bar } }, progress } });
        Add(Detail);
    }

    public AlbumDetail Detail { get; }

    /// <summary>Begins with a piece that is new here, or with any.</summary>
    /// <param name="last">What the player was looking at, which then goes before any.</param>
    /// <returns>Whether the set has just become complete.</returns>
    public bool Show(WispSetData set, WispItemData? last = null)
    {
        items = set.Items;
        var arrived = SeenPieces.TakeNew(set);
        var first = arrived.FirstOrDefault() ?? last ?? items[Device.Current.Random.Next(items.Count)];
        var (owned, isFull) = (set.ItemsUnlockedByPlayer(), set.ItemsUnlockedByPlayer() == set.ItemCount);
        progress.Value = (float)owned / set.ItemCount;
        progress.Label.Text = $"{owned} / {set.ItemCount}";
        seal.Active = isFull;
        chosen = first;
        var (turn, frame) = (0, 0);
        pieces.Show(items, item =>
        {
            // Whoever rolls on doesn't wait for the turns of all those above.
            if (frame != Time.Frame)
                (turn, frame) = (0, Time.Frame);
            var button = new FurnitureAlbumItemButton(item, arrived.Remove(item) ? turn++ : null, Choose);
            button.SetSilently(item == chosen);
            return button;
        });
        Choose(first);
        pieces.ScrollTo(items.ToList().IndexOf(first), atOnce: true);
        return isFull && arrived.Count > 0;
    }

    /// <summary>Chooses a neighbour of the chosen piece.</summary>
    public void Step(int across, int down)
    {
        var place = items.ToList().IndexOf(chosen!) + (IsMirrored ? -across : across) + down * Columns;
        if (place < 0 || place >= items.Count)
            return;
        Choose(items[place]);
        pieces.ScrollTo(place);
    }

    public void Choose(WispItemData item)
    {
        chosen = item;
        foreach (var button in pieces.Children.OfType<FurnitureAlbumItemButton>())
            button.SetSilently(button.Item == item);
        Detail.ShowItemDetail(item);
    }
}
