using Marivel.Game.Items;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>What the player has picked in the model room, and the button that orders all of it.</summary>
internal sealed class AmazingShoppingList : Panel
{
    private readonly WispItemsListDisplay list;

    public AmazingShoppingList()
        : base("ShoppingList")
    {
        (Skin, Padding) = (Plates.Sheet, (32, 32, 32, 40));
        list = new WispItemsListDisplay(HomeSale.PriceOf, Toggle) { Place = Host.Place.Fill };
        var order = new PushButton("ModelRoom_Order", Style.Main, "truck", 48) { Name = "Order", Height = 112, Interactable = false, OnClick = OnPurchase };
        var hint = new Label(style: Letters.Note(34)) { Key = "ModelRoom_Empty", TextAlign = Host.Align.Middle, MaxWidth = 480, Place = Host.Place.Middle() };
        Add(new Column
        {
            Spacing = 20,
            Children = { new Label(style: Letters.Heading(48)) { Key = "ModelRoom_List", TextAlign = Host.Align.Middle }, new Stack { Grow = 1, Children = { list, hint } }, order },
        });
        Add(new Follow<bool>(() => Picked.Count > 0, any => (order.Interactable, hint.Active) = (any, !any)));
    }

    public IReadOnlyList<WispItemData> Picked => list.Items;

    /// <summary>Puts something on the list, or takes it off again.</summary>
    public void Toggle(WispItemData item)
    {
        if (Picked.Contains(item))
            list.RemoveItemFromList(item);
        else
            list.AddItemToList(item);
    }

    /// <summary>What is paid leaves the list, and comes with one van.</summary>
    private void OnPurchase()
    {
        var ordered = Picked;
        HomeSale.BuyAll(ordered, () =>
        {
            foreach (var item in ordered)
                Toggle(item);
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
