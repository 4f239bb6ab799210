using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Stores;
using Marivel.Tests.House;

namespace Marivel.Tests.Stores;

/// <summary>What new players find in the shop while they are led through it.</summary>
public sealed class ShopGuideTests
{
    private static IAPStorePopup Shop => Scenes.Find<IAPStorePopup>()!;

    private static int[] Usable => [.. Scenes.Find<FurnitureTab>()!.PlaceableItems.Where(static card => card.Interactable).Select(static card => card.Item.ID)];

    [Fact]
    public void The_first_bed_is_chosen_among_three_and_is_all_that_can_be_done()
    {
        using var game = Open(TutorialKeys.BedOrder, asked: EIAPCategory.Currency, out var guide);
        Assert.Equal(
            (3, false, 8),
            game.Ask(static () => (Device.Current.Preferences.GetInt("IAP_Tab"), Shop.CloseButton!.IsActive, Scenes.Find<FurnitureTab>()!.PlaceableItems.Count)));
        Assert.Equal([1001, 1002, 1003], game.Ask(static () => Usable));
        game.Picture("shop-first-bed");
        game.Strike(Key.Escape);
        game.Click("CurrencyTab");
        game.Pass(0.5);
        Assert.True(game.Ask(static () => Scenes.Find<FurnitureTab>() is not null));

        var bed = game.Ask(static () => WispItemsDatabase.GetItemByID(1002)!);
        var before = game.Ask(bed.GetUserInventoryTotal);
        game.Click(bed.DataName);
        game.Click("Buy");
        game.WaitFor("Later");
        game.Click("Later");
        game.WaitUntilQuiet();
        Assert.Equal((before + 1, 350 - bed.Row.Coins, false), game.Ask(() => (bed.GetUserInventoryTotal(), UICurrencyController.RaraCoins, Zell.PopUp.IsAnyPopupOpen())));
        Assert.Equal(-6, game.Device.Preferences.GetInt("FTUE"));
        Assert.Equal(["middle", "3 beds", "bought"], guide.Told);
    }

    [Fact]
    public void The_first_reload_costs_nothing_and_is_shown_only_to_those_who_are_led()
    {
        using var game = Open(TutorialKeys.ExtendedTutorial_RefreshShop, asked: EIAPCategory.Furniture, out var guide);
        game.Click("Reload");
        game.Pass(1);
        Assert.Equal(["refreshed"], guide.Told);
        Assert.Equal(5, game.Ask(static () => UICurrencyController.Dollars));
        Assert.All(game.Ask(static () => new FurnitureOffer().Current()[..^1]), static item => Assert.Equal(2, item.ParentSet.ID));
    }

    private static Play Open(TutorialKeys step, EIAPCategory asked, out Guide guide)
    {
        var game = Home.Of(1);
        game.Pass(2);
        var made = guide = new Guide { Key = step };
        game.Do(() =>
        {
            Scenes.Add(new SceneObject("Guide").With(made));
            (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (350, 5);
            TutorialManager.SetState(step, TutorialBlockStateType.Finished, false);
            TutorialManager.SetState(step, TutorialBlockStateType.Triggered, true);
            Zell.PopUp.Open(IAPStorePopup.Name, prepare: shop => ((IHasTabs)shop).ShowMenu((int)asked));
        });
        game.WaitUntilQuiet();
        return game;
    }

    private sealed class Guide : Component, IShopGuide
    {
        public required TutorialKeys Key { get; init; }

        public List<string> Told { get; } = [];

        public void ExecuteMiddleDialog() => Told.Add("middle");

        public void SetBedTransforms(IReadOnlyList<Control> beds) => Told.Add($"{beds.Count} beds");

        public void OnBedPurchased() => Told.Add("bought");

        public void OnRefreshComplete() => Told.Add("refreshed");
    }
}
