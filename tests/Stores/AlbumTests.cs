using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Game.Shell;
using Marivel.Game.Stores;
using Marivel.Look.Kit;
using Marivel.Tests.House;

namespace Marivel.Tests.Stores;

public sealed class AlbumTests
{
    private static FurnitureAlbumPopup Album => Scenes.Find<FurnitureAlbumPopup>()!;

    [Theory]
    [InlineData(25, 0, 50)]
    [InlineData(25, 1, 38)]
    [InlineData(40, 1, 60)]
    public void Ordering_costs_twice_the_price_or_half_as_much_again_for_owners(int price, int owned, int cost) => Assert.Equal(cost, AlbumOrder.CostOf(price, owned));

    [Fact]
    public void An_order_that_the_purse_cannot_pay_leads_to_the_shop_and_back_to_the_same_set()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var item = Missing(game);
        var cost = game.Ask(() => AlbumOrder.CostOf(item));
        game.Do(() => UICurrencyController.RaraCoins = cost - 1);
        Open(game, item);
        game.Picture("album-set");
        game.Click("FurnitureAlbum_Order");
        game.WaitUntilQuiet();
        game.Picture("album-question");
        Assert.True(game.Ask(static () => MarivelGameManager.CurrencyController.Purse!.IsActive));
        game.Click("Yes");
        game.WaitFor("IAP_Container_Popup");
        game.WaitUntilQuiet();
        Assert.Equal((cost - 1, null), game.Ask(() => (UICurrencyController.RaraCoins, AlbumOrder.Waiting)));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Click(item.DataName);
        game.Click("Back");
        game.Click("FurnitureAlbum_Gacha");
        game.WaitUntilQuiet();
        game.Picture("album-begin");
        game.Click("Close");
        game.WaitUntilQuiet();
        Assert.False(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
    }

    [Fact]
    public void What_the_player_buys_in_the_shop_instead_is_in_colour_when_they_are_back()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var item = Missing(game);
        Open(game, item);
        Assert.Contains("?????????", Read());
        game.Do(static () => UICurrencyController.OnPurseTooSmall.Raise());
        game.WaitUntilQuiet();
        game.Do(() => item.GetInventoryItem().AddPersistent(1));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Picture("album-after-shop");
        Assert.Contains(game.Ask(() => Wording.Amount(AlbumOrder.CostOf(item))), Read());
        Assert.DoesNotContain("?????????", Read());

        string[] Read() => game.Ask(static () => Album.Owner.FindAll<Label>().Select(static label => label.Text).ToArray());
    }

    [Fact]
    public void What_is_ordered_is_paid_once_and_comes_with_the_next_gift_box()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var item = Missing(game);
        var cost = game.Ask(() => AlbumOrder.CostOf(item));
        game.Do(() => UICurrencyController.RaraCoins = cost + 5);
        var wait = game.Ask(static () => MarivelGameManager.IdleLoopManager.NextPartnerReward);
        Open(game, item);
        game.Click("FurnitureAlbum_Order");
        var price = game.Ask(static () => Scenes.Find<MVConfirmationPopup>()!.PriceTag!.Label);
        Assert.Equal("1,300", price.Text);
        var payable = price.Style.Color;
        game.Do(() => UICurrencyController.RaraCoins = cost - 1);
        game.WaitUntilQuiet();
        game.Picture("album-too-dear");
        Assert.NotEqual(payable, price.Style.Color);
        game.Do(() => UICurrencyController.RaraCoins = cost + 5);
        game.Click("Yes");
        Assert.Equal((5, item, true), game.Ask(() => (UICurrencyController.RaraCoins, AlbumOrder.Waiting, PartnerLootbox.IsCatalogBox)));
        Assert.Equal((wait, 1), game.Ask(static () => (MarivelGameManager.IdleLoopManager.NextPartnerReward, QuestManager.GetTrackedQuest(Quest.BuyFurniture).AllTimeProgress)));
        game.Pass(0.5);
        game.Picture("album-post");
        game.WaitUntilQuiet();
        game.Picture("album-ordered");
        Assert.True(game.Ask(static () => Album.Owner.IsActive));
    }

    [Fact]
    public void Escape_leads_from_a_set_to_the_list_to_the_menu_to_the_house()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () => MarivelGameManager.TopController.OpenMainMenu());
        game.Click("Menu_Album");
        game.WaitUntilQuiet();
        game.Picture("sets-album");
        game.Click("Honey");
        game.WaitUntilQuiet();
        game.Do(static () =>
        {
            Album.BackToSets();
            Album.BackToSets();
        });
        game.Pass(0.5);
        game.Click("Honey");
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.True(game.Ask(static () => Scenes.FindAll<SceneObject>().OfType<AlbumList>().Single().IsActive));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.True(game.Ask(static () => Zell.PopUp.IsPopupEnabled("MainMenuPopup(Clone)")));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.False(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
    }

    [Theory]
    [InlineData(0.2)]
    [InlineData(3)]
    public void A_full_set_is_celebrated_only_while_it_is_looked_at(double seconds)
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () => Zell.PopUp.Open(FurnitureAlbumPopup.Name));
        game.WaitUntilQuiet();
        game.Click("Honey");
        game.Pass(seconds);
        game.Picture("album-full");
        Assert.Equal(seconds > 1, game.Ask(IsCelebrated));
        game.Strike(Key.Escape);
        game.Pass(0.8);
        Assert.False(game.Ask(static () => Scenes.FindAll<SoundSource>().Exists(static source => source is { IsPlaying: true, Clip.Name: "Puff" })));
        game.Pass(1.2);
        game.Picture("album-after-full");
        Assert.False(game.Ask(IsCelebrated));

        static bool IsCelebrated() => Album.Owner.FindAll<Confetti>().Exists(static confetti => confetti.IsActive);
    }

    [Fact]
    public void New_pieces_come_into_colour_soon_after_one_has_rolled_to_them()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () => Zell.PopUp.Open(FurnitureAlbumPopup.Name));
        game.WaitUntilQuiet();
        game.Click("Honey");
        game.Pass(2);
        game.Wheel("ScrollBar", -50);
        game.Pass(1.8);
        game.Picture("album-rolled-to-new");
        Assert.DoesNotContain(game.Ask(static () => Album.Owner.FindAll<Thing>()), static thing => thing.Silhouette is not null);
    }

    [Fact]
    public void A_bar_tells_that_there_are_more_sets_and_more_pieces_and_rolls_to_them()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () =>
        {
            LevelProgression.PlayerLevel = 15;
            foreach (var set in WispItemsDatabase.Sets)
                set.Items[0].GetInventoryItem().AddPersistent(1);
            Zell.PopUp.Open(FurnitureAlbumPopup.Name);
        });
        game.WaitUntilQuiet();
        Assert.Equal((true, 0), (Roll(-50) > 0, Roll(50)));
        game.Picture("album-long");
        game.Click("Honey");
        game.WaitUntilQuiet();
        Assert.Equal((true, 0), (Roll(-50) > 0, Roll(50)));

        float Roll(float turns)
        {
            game.Wheel("ScrollBar", turns);
            game.WaitUntilQuiet();
            return game.Ask(static () => Album.Owner.FindAll<ScrollList>().Single().Offset);
        }
    }

    private static WispItemData Missing(Play game) => game.Ask(static () =>
    {
        var item = WispItemsDatabase.GetSetByName("Honey")!.Items.Where(static item => item.GetProduct() is { DefaultCurrency: true }).MaxBy(static item => item.Row.Price)!;
        UserInventoryController.EraseItem(item.Guid);
        return item;
    });

    private static void Open(Play game, WispItemData item)
    {
        game.Do(static () => Zell.PopUp.Open(FurnitureAlbumPopup.Name));
        game.WaitUntilQuiet();
        game.Click(item.ParentSet.DataName);
        game.WaitUntilQuiet();
        game.Do(() => Scenes.FindAll<SceneObject>().OfType<AlbumPage>().Single().Choose(item));
        game.Pass(0.5);
    }
}
