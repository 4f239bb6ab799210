using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A list of pieces, the newest on top, and what they come to.</summary>
/// <param name="priceOf">What a piece counts for here.</param>
/// <param name="delete">Asked to take a piece away, with how many equal ones were added before it; the list forgets it when it is told so.</param>
internal sealed class WispItemsListDisplay : Column
{
    private const float Letter = 38;

    private readonly Func<WispItemData, (WispCurrencies Currency, int Price)> priceOf;
    private readonly Action<WispItemData, int> delete;
    private readonly List<(WispItemData Item, Control Line)> listed = [];
    private readonly ScrollList lines = new() { Place = Place.Fill, Spacing = 8 };
    private readonly Price coins = new("coin", 0, Letter) { Active = false }, gems = new("gem", 0, Letter) { Active = false };
    private readonly Row totals;

    public WispItemsListDisplay(Func<WispItemData, (WispCurrencies Currency, int Price)> priceOf, Action<WispItemData, int> delete)
    {
        this.priceOf = priceOf;
        this.delete = delete;
        Spacing = 16;
        Add(new Stack { Grow = 1, Children = { lines, new ScrollBar(lines) { Place = Place.AlongRight(-12) } } });
        // Only long lists need room for the bar. Until all is gone they keep it, or the next cross would slip away from the pointer.
        Add(new Follow<(bool IsLong, bool IsEmpty)>(
            () => (lines.Offset + lines.Rest > 1, listed.Count == 0), now => lines.Margin = (0, 0, now.IsLong ? 40 : now.IsEmpty ? 0 : lines.Margin.Right, 0)));
        totals = new Row
        {
            Spacing = 32,
            Height = 64,
            Padding = (16, 0, 16, 0),
            Active = false,
            Children = { new Label(style: Letters.Heading(36)) { Key = "FurnitureTruck_Together", Grow = 1, TextUpright = Align.Middle }, coins, gems },
        };
        coins.MindPurse();
        gems.MindPurse();
        Add(totals);
    }

    /// <summary>Whether the sums are shown below.</summary>
    public bool HasTotals { get; init; } = true;

    public new IReadOnlyList<WispItemData> Items => [.. listed.Select(static each => each.Item)];

    public int RaraCoins => coins.Amount;

    public int Zirivova => gems.Amount;

    public void AddItemToList(WispItemData item)
    {
        var (currency, price) = priceOf(item);
        var cross = new IconButton("close", size: 64) { Name = "Delete" };
        var line = new Panel(item.DataName)
        {
            Skin = Plates.Card,
            Height = 118,
            Padding = (8, 8, 16, 14),
            Children =
            {
                new Row
                {
                    Spacing = 16,
                    Items = Align.Middle,
                    Children =
                    {
                        new Well(RarityData.Of(item.Rarity).Main, new Thing(item.Icon) { Border = item.IconBorder, Place = Place.Fill, Margin = (6, 6, 6, 6) })
                        {
                            Width = 104,
                            Height = 96,
                        },
                        new Column
                        {
                            Grow = 1,
                            Children = { new Label(style: Letters.Heading(30)) { Source = () => L(item.NameKey) }, new Row { Children = { new Price(currency.Icon, price, 28) } } },
                        },
                        cross,
                    },
                },
            },
        };
        cross.Clicked.Add(() => Delete(item, line));
        lines.Insert(0, line);
        lines.Offset = 0;
        listed.Add((item, line));
        Total(currency).Amount += price;
        ShowTotals();
    }

    /// <summary>Takes away the one that was added first.</summary>
    public void RemoveItemFromList(WispItemData item)
    {
        var place = listed.FindIndex(each => each.Item == item);
        if (place < 0)
            return;
        listed[place].Line.DestroyNow();
        listed.RemoveAt(place);
        var (currency, price) = priceOf(item);
        Total(currency).Amount -= price;
        ShowTotals();
    }

    /// <summary>Of equal pieces the one goes whose line was clicked, or the button would seem to do nothing.</summary>
    private void Delete(WispItemData item, Control line)
    {
        var place = listed.IndexOf((item, line));
        var before = listed.Take(place).Count(each => each.Item == item);
        listed.RemoveAt(place);
        listed.Insert(0, (item, line));
        delete(item, before);
    }

    private Price Total(WispCurrencies currency) => currency == WispCurrencies.RaraCoins ? coins : gems;

    private void ShowTotals()
    {
        totals.Active = HasTotals && listed.Count > 0;
        coins.Active = RaraCoins > 0;
        gems.Active = Zirivova > 0;
    }
}
