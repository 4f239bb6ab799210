using Marivel.Game.Items;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Something that was picked in the model room.</summary>
/// <param name="Place">Tells equal pieces apart: which one of the room it is.</param>
internal readonly record struct Pick(WispItemData Item, int Place)
{
    /// <summary>Papers and floors are there once.</summary>
    public const int OnShell = -1;
}

/// <summary>What the player has picked in the model room, and the button that orders all of it. It is still picked when they return to the same set.</summary>
internal sealed class AmazingShoppingList : Panel
{
    private static readonly PerSave<(WispSetData? Set, List<Pick> Picks)> left = new(static () => (null, []));

    private readonly WispItemsListDisplay list;
    private List<Pick> picks = [];

    public AmazingShoppingList()
        : base("ShoppingList")
    {
        Skin = Plates.Sheet;
        Padding = (32, 32, 32, 40);
        list = new WispItemsListDisplay(HomeSale.PriceOf, (item, before) => Toggle(picks.Where(pick => pick.Item == item).ElementAt(before))) { Place = Place.Fill };
        var order = new PushButton("ModelRoom_Order", Style.Main, "truck", 48) { Name = "Order", Height = 112, Interactable = false, OnClick = OnPurchase };
        var hint = new Label(style: Letters.Note(34)) { Key = "ModelRoom_Empty", TextAlign = Align.Middle, MaxWidth = 480, Place = Place.Middle() };
        Add(new Column
        {
            Spacing = 20,
            Children =
            {
                new Label(style: Letters.Heading(48)) { Key = "ModelRoom_List", TextAlign = Align.Middle },
                new Stack { Grow = 1, Children = { list, hint } },
                order,
            },
        });
        Add(new Follow<bool>(() => picks.Count > 0, any => (order.Interactable, hint.Active) = (any, !any)));
    }

    public IReadOnlyList<WispItemData> Picked => list.Items;

    public IReadOnlyList<Pick> Picks => picks;

    /// <summary>Goes on with what was picked of a set before.</summary>
    public void TakeUp(WispSetData set)
    {
        if (left.Value.Set != set)
            left.Value = (set, []);
        if (picks == left.Value.Picks)
            return;
        foreach (var item in Picked)
            list.RemoveItemFromList(item);
        picks = left.Value.Picks;
        foreach (var pick in picks)
            list.AddItemToList(pick.Item);
    }

    /// <summary>Puts something on the list, or takes it off again.</summary>
    public void Toggle(Pick pick)
    {
        if (picks.Remove(pick))
        {
            list.RemoveItemFromList(pick.Item);
            return;
        }
        picks.Add(pick);
        list.AddItemToList(pick.Item);
    }

    /// <summary>What is paid leaves the list, and comes with one van.</summary>
    private void OnPurchase()
    {
        var ordered = Picked;
        HomeSale.BuyAll(ordered, () =>
        {
            foreach (var pick in picks.ToArray())
                Toggle(pick);
            Report(ordered);
            HomeSale.Deliver(ordered);
        });
    }

    private static void Report(IReadOnlyList<WispItemData> bought)
    {
        const int levelOfReports = 2;
        if (LevelProgression.PlayerLevel <= levelOfReports)
            return;
        var (currency, price) = HomeSale.PriceOf(bought[0]);
        MVAnalytics.Send("Decoration_Purchased", new Dictionary<string, object>
        {
            ["Player_Level"] = LevelProgression.PlayerLevel,
            ["Decoration_Owned"] = UserInventoryController.GetInventoryCount(),
            ["Decoration_Name"] = bought[0].DataName,
            ["Decoration_Cost"] = price,
            ["Decoration_Set"] = bought[0].ParentSet.DataName,
            ["Currency_Type"] = $"{currency}",
            ["Purchase_Point"] = "AmazingStore",
        });
    }
}
