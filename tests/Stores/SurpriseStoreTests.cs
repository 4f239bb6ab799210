using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Shell;
using Marivel.Game.Stores;
using Marivel.Look.Kit;
using Marivel.Tests.House;

namespace Marivel.Tests.Stores;

public sealed class SurpriseStoreTests
{
    [Fact]
    public void The_first_box_of_a_set_is_free_and_the_next_ones_cost_what_the_buttons_say()
    {
        using var game = Open("Castle", coins: 2300);
        game.Picture("surprise-free");
        game.Click("Boxes1");
        game.Pass(0.2);
        game.Picture("surprise-hop");
        game.Pass(2.5);
        game.Picture("surprise-reveal");
        Assert.Equal((1, 2300), Owned(game));
        game.Click("Later");
        game.WaitUntilQuiet();
        game.Picture("surprise-one-more");

        using var later = Play.From(game.Save(), at: "2024-10-12 10:00");
        Show(later, "Castle");
        later.Click("Boxes1");
        later.WaitUntilQuiet();
        later.Strike(Key.Escape);
        Assert.Equal((1, 2300), Owned(later));
        later.WaitUntilQuiet();
        later.Click("Boxes5");
        later.Click("Buy");
        later.Pass(3);
        Assert.Equal((6, 300), Owned(later));
    }

    [Fact]
    public void Whoever_has_all_of_a_set_is_told_and_its_pieces_sell_for_no_more_than_a_box_costs()
    {
        using var game = Open("Castle");
        game.Do(static () =>
        {
            foreach (var item in WispItemsDatabase.GetSetByName("Castle")!.Items)
            {
                item.GetInventoryItem().AddPersistent(1);
                Assert.InRange(item.GetProduct()!.SellAmmount, 1, 400);
            }
            Scenes.Find<GachaStorePopup>()!.GoRight();
            Scenes.Find<GachaStorePopup>()!.GoLeft();
        });
        game.WaitUntilQuiet();
        game.Picture("surprise-complete");
        var texts = game.Ask(static () => Scenes.FindAll<Label>().ConvertAll(static label => label.Text));
        Assert.Contains(texts, static text => text.StartsWith("Every piece is yours", StringComparison.Ordinal));
    }

    [Fact]
    public void A_purse_too_small_leads_to_the_shop_and_nothing_is_taken()
    {
        using var game = Open("Castle", coins: 1999);
        game.Click("Boxes5");
        game.WaitUntilQuiet();
        Assert.Equal((0, 1999), Owned(game));
        Assert.True(game.Ask(static () => Zell.PopUp.Top is IAPStorePopup));
    }

    [Fact]
    public void A_set_goes_at_the_end_of_its_last_day_even_while_it_is_looked_at()
    {
        using var game = Open("Pumpkin", at: "2024-11-12 10:00");
        Assert.Equal((true, "Pumpkin"), Seen(game));
        game.Strike(Key.Right);
        game.Pass(0.15);
        game.Picture("surprise-leafing");
        game.Pass(1);
        Assert.Equal((false, "Castle"), Seen(game));
        game.Strike(Key.Right);
        game.WaitUntilQuiet();
        game.Picture("surprise-pumpkin");
        game.Clock.Pass(TimeSpan.FromDays(18.5).TotalSeconds);
        game.Pass(1);
        Assert.Equal((true, "Pumpkin"), Seen(game));
        game.Clock.Pass(TimeSpan.FromHours(2.1).TotalSeconds);
        game.Pass(1);
        Assert.Equal((false, "Castle"), Seen(game));
        Assert.Null(game.Ask(static () => Scenes.Find<GachaStorePopup>()!.Owner.FindAll<IconButton>().Find(static button => button.Name == "NextSet")));

        static (bool Counts, string Set) Seen(Play game) => game.Ask(static () =>
            (Scenes.Find<GachaStorePopup>()!.Owner.FindAll<Tag>().Count > 0, Zell.PopUp.Around.Backdrop!.Replace("_Store", "", StringComparison.Ordinal)));
    }

    [Fact]
    public void The_shop_leads_to_the_free_box_which_then_asks_for_no_more_attention()
    {
        using var game = Home.Of(2, "2024-12-12 09:00");
        game.WaitFor(static () => Announcements.AreOver, 5);
        Assert.True(game.Ask(static () => MarivelGameManager.BottomController.GachaButtonAlert.Active));
        game.Do(static () => Zell.PopUp.Open<IAPStorePopup>(IAPStorePopup.Name, prepare: static shop => shop.ShowMenu(0)));
        game.WaitUntilQuiet();
        game.Picture("surprise-door");
        game.Click("SurpriseStore");
        game.WaitUntilQuiet();
        game.Click("Boxes1");
        game.Pass(3);
        game.Click("Later");
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.True(game.Ask(static () => Zell.PopUp.Top is IAPStorePopup));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.False(game.Ask(static () => MarivelGameManager.BottomController.GachaButtonAlert.Active));
        Assert.True(game.Ask(static () => GachaStorePopup.GachaVisited));
    }

    [Fact]
    public void The_bar_leads_to_the_free_box_of_which_it_tells_whatever_else_is_sold()
    {
        using var game = Open("Castle");
        game.Click("Boxes1");
        game.Pass(3);
        game.Click("Later");
        for (var visit = 0; visit < 8; visit++)
        {
            game.WaitUntilQuiet();
            game.Strike(Key.Escape);
            game.WaitUntilQuiet();
            Assert.True(game.Ask(static () => MarivelGameManager.BottomController.GachaButtonAlert.Active));
            game.Click("Hud_Surprise");
            game.WaitUntilQuiet();
            Assert.Contains(game.Ask(static () => Scenes.FindByName("Boxes1")!.FindAll<Label>()), static label => label.Key == "Gacha_Free");
        }
    }

    private static Play Open(string set, int coins = 5000, string at = "2024-10-12 09:00")
    {
        var game = Home.Of(2, at);
        game.WaitFor(static () => Announcements.AreOver, 5);
        game.Do(() => UICurrencyController.RaraCoins = coins);
        Show(game, set);
        return game;
    }

    private static void Show(Play game, string set)
    {
        game.Pass(1);
        game.Do(() => GachaStorePopup.OpenAt(WispItemsDatabase.GetSetByName(set)));
        game.WaitUntilQuiet();
    }

    /// <summary>Pieces of the castle, and what is left in the purse.</summary>
    private static (int Pieces, int Coins) Owned(Play game) =>
        game.Ask(static () => (WispItemsDatabase.GetSetByName("Castle")!.Items.Sum(static item => item.GetUserInventoryTotal()), UICurrencyController.RaraCoins));
}
