using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A list of pieces, the newest on top, and what they come to.</summary>
/// <param name="priceOf">What a piece counts for here.</param>
/// <param name="delete">Asked to take a piece away; the list forgets it when it is told so.</param>
internal sealed class WispItemsListDisplay : Column
{
    private const int Most = 9999;

    private readonly Func<WispItemData, (WispCurrencies Currency, int Price)> priceOf;
    private readonly Action<WispItemData> delete;
    private readonly List<(WispItemData Item, Control Line)> listed = [];
    private readonly ScrollList lines = new() { Grow = 1, Spacing = 8 };
    private readonly Price coins = new("coin", 0) { Active = false }, gems = new("gem", 0) { Active = false };

    public WispItemsListDisplay(Func<WispItemData, (WispCurrencies Currency, int Price)> priceOf, Action<WispItemData> delete)
    {
        (this.priceOf, this.delete, Spacing) = (priceOf, delete, 16);
        Add(lines);
        Add(new Row { Spacing = 32, Height = 64, Content = Host.Align.Middle, Children = { coins, gems } });
    }

    /// <summary>Whether the sums are shown below.</summary>
    public bool HasTotals { get; init; } = true;

    public new IReadOnlyList<WispItemData> Items => [.. listed.Select(static each => each.Item)];

    public int RaraCoins => coins.Amount;

    public int Zirivova => gems.Amount;

    public void AddItemToList(WispItemData item)
    {
        var (currency, price) = priceOf(item);
        var line = new Row(item.DataName)
        {
            Height = 88,
            Spacing = 16,
            Items = Host.Align.Middle,
            Children =
            {
                new Thing(item.Icon) { Border = item.IconBorder, Width = 88 },
                new Label(style: Letters.Body(28)) { Source = () => L(item.NameKey), Grow = 1 },
                new Price(currency == WispCurrencies.RaraCoins ? "coin" : "gem", price, 28),
                new IconButton("close", size: 64) { Name = "Delete", OnClick = () => delete(item) },
            },
        };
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
        Total(currency).Amount = Math.Clamp(Total(currency).Amount - price, 0, Most);
        ShowTotals();
    }

    private Price Total(WispCurrencies currency) => currency == WispCurrencies.RaraCoins ? coins : gems;

    private void ShowTotals() => (coins.Active, gems.Active) = (HasTotals && RaraCoins > 0, HasTotals && Zirivova > 0);
}
