using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Stores;
using Marivel.Look;
using Marivel.Tests.House;
using PoseSet = Marivel.Look.People.PoseSet;
using Wardrobe = Marivel.Game.People.Wardrobe;

namespace Marivel.Tests.Stores;

public sealed class StallTests
{
    private const int Rosa = 1501, Paloma = 1502, Mei = 1503, Otto = 1504;
    private const string Monday = "2024-03-04 14:58";

    [Theory]
    [InlineData(Paloma, "Hair")]
    [InlineData(Mei, "Hair")]
    [InlineData(Mei, "Face")]
    [InlineData(Rosa, "Clothes")]
    [InlineData(Rosa, "Hats")]
    [InlineData(Rosa, "Things")]
    [InlineData(Otto, "Shop")]
    public void What_is_pointed_at_is_tried_on_and_without_a_yes_the_visitor_stays(int visitor, string block)
    {
        using var game = Visit(visitor, block);
        var wares = Wares(game);
        Assert.Equal(visitor == Otto ? 3 : 1, wares.Count(VisitorTrade.IsForBreak));
        game.Click(game.Ask(() => wares[^1].Name));
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Picture($"stall-{visitor}-{block}");
        if (visitor != Otto)
        {
            Assert.Contains(game.Ask(() => wares[^1].Name), ClothesShopTests.WornInTheMirror(game));
            game.Do(static () => Screen.Focus = Scenes.Find<EventCharacterPurchaseButton>()); // The pointer rests where it was.
            game.Pass(0.2);
            Assert.Contains(game.Ask(() => wares[0].Name), ClothesShopTests.WornInTheMirror(game));
        }
        game.Click("Close");
        game.WaitUntilQuiet();
        Assert.True(IsAtHome(game, visitor));
        Talk(game, visitor, block);
        Assert.Equal(game.Ask(() => wares.ConvertAll(static ware => ware.Name)), game.Ask(() => Wares(game).ConvertAll(static ware => ware.Name)));
    }

    [Fact]
    public void Whoever_sold_something_is_gone_with_the_last_coin_also_after_a_restart_and_waves_once_it_was_seen()
    {
        using var game = Visit(Rosa, "Clothes");
        var (ware, price) = game.Ask(static () => Scenes.FindAll<EventCharacterPurchaseButton>()
            .ConvertAll(static each => (each.Ware, ClothesTrade.PriceOf(each.Ware)))
            .Find(static each => each.Ware.DefaultCurrency));
        var name = game.Ask(() => ware.Name);
        Assert.Contains(game.Ask(static () => Scenes.FindAll<Label>()), static label => label.Key == "Stall_One");

        game.Do(() => UICurrencyController.RaraCoins = price - 1);
        game.Click(name);
        game.WaitUntilQuiet();
        Assert.Equal((price - 1, false, EventCharacterPopup.Name), game.Ask(() => (UICurrencyController.RaraCoins, ClothesTrade.Owns(ware), Zell.PopUp.Top!.ScreenName)));

        game.Do(() => UICurrencyController.RaraCoins = price);
        game.Click(name);
        game.WaitUntilQuiet();
        game.Click("Buy");
        Assert.Equal((0, true), game.Ask(() => (UICurrencyController.RaraCoins, ClothesTrade.Owns(ware))));
        Assert.False(IsAtHome(game, Rosa));

        game.WaitUntilQuiet();
        game.Click("Later");
        game.WaitFor(static () => !Zell.PopUp.IsAnyPopupOpen());
        game.Pass(2);
        Assert.True(IsWaving(game.Ask(static () => ((Figure)Seller(Rosa)!.Owner).Pose)));
        Assert.All(Hosts(game), static host => Assert.True(IsWaving(host)));
        game.Picture("stall-goodbye");
        game.WaitFor(static () => Seller(Rosa) is null, 5);
        Assert.DoesNotContain(Hosts(game), IsWaving);

        using var later = Play.From(game.Save(), "2024-03-04 15:20");
        later.WaitFor("TopBar");
        later.Do(static () => MarivelGameManager.House!.LoadFloorRooms(true));
        later.Pass(1);
        Assert.False(IsAtHome(later, Rosa));
        Assert.True(later.Ask(() => NActivityDatabase.GetActivityById(Rosa)!.ExclusionDependencies.AppearDateRange.StartDate > NTimeManager.CurrentTime.AddHours(23)));
    }

    [Fact]
    public void Nobody_waves_goodbye_for_ever_because_the_house_was_out_of_sight_meanwhile()
    {
        using var game = Visit(Rosa, "Clothes");
        game.Click("Close");
        game.WaitUntilQuiet();
        game.Do(static () => Scenes.Find<EventCharacterInteractionController>()!.PurchasedComplete());
        game.Pass(1);
        game.Do(static () => Zell.PopUp.Open(SpinningWheelController.Name));
        game.WaitUntilQuiet();
        game.Click("Close");
        game.WaitUntilQuiet();
        Assert.Null(game.Ask(static () => Scenes.Find<EventCharacterInteractionController>()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Otto_leaves_one_piece_for_a_break_that_is_watched_to_its_end(bool isWatched)
    {
        using var game = Visit(Otto, "Shop");
        var wares = Wares(game);
        game.Click(game.Ask(() => wares[0].Name == "" ? wares[0].NameKey : wares[0].Name));
        game.Pass(1);
        if (!isWatched)
            game.Strike(Key.Escape);
        game.Pass(8);
        Assert.Equal(isWatched ? 1 : 0, game.Ask(() => wares.Count(static ware => ware.GetInventoryItem()!.IsUnlocked())));
        Assert.Equal(isWatched ? 0 : 3, game.Ask(static () => new VisitorOffer(EventCharacterStoreType.Furniture).Current().Count));
        Assert.Equal(!isWatched, IsAtHome(game, Otto));

        // Behind the last one the light goes out.
        game.Strike(Key.Escape);
        game.Pass(6);
        var room = game.Ask(static () => MarivelGameManager.House!.Rooms[0].Activities);
        game.Do(() => room.Controllers.Where(static each => each.Id != Otto).ToList().ForEach(static each => each.Owner.DestroyNow()));
        Assert.Equal(!isWatched, game.Ask(() => room.IsSomebodyUp));
    }

    /// <summary>Its free border reaches far beyond the plate, most of all that of something small.</summary>
    [Fact]
    public void What_is_looked_at_on_the_plate_covers_nothing_on_the_counter()
    {
        const string small = "castle-portrait";
        using var game = Visit(Otto, "Shop", static () =>
        {
            foreach (var piece in WispItemsDatabase.GetTimelyGachaSets().SelectMany(static set => set.Items).Where(static piece => piece.DataName is not (small or "castle-crown" or "castle-ivy")))
                piece.GetInventoryItem().AddPersistent(1);
        });
        game.Do(static () => Screen.Focus = Scenes.FindAll<EventCharacterPurchaseButton>().Find(static each => each.Ware.Name == small));
        game.Pass(0.5);
        var wares = game.Ask(static () => Scenes.FindAll<EventCharacterPurchaseButton>().ConvertAll(static each => (each.IsTried, each.IsInReach)));
        Assert.Equal(3, wares.Count);
        Assert.Single(wares, static ware => ware.IsTried);
        Assert.All(wares, static ware => Assert.True(ware.IsInReach));
    }

    [Theory]
    [InlineData(Rosa, "Hats", true)]
    [InlineData(Paloma, "Hair", false)]
    public void Who_has_nothing_new_of_one_kind_only_goes_if_there_is_no_other(int visitor, string block, bool stays)
    {
        using var game = Visit(visitor, block, static () =>
        {
            foreach (var cloth in Wardrobe.Rows.Where(static row => OutfitSlot.Of(row.Name)?.Type is ClothSelectionType.Hat or ClothSelectionType.HairStyle))
                InventoriesRecord.GetItemFromInventoryTypeAndId(eInventoryType.CharacterCloth, cloth.Id)!.AddPersistent(1);
        });
        game.Picture($"stall-empty-{block}");
        Assert.Empty(Wares(game));
        Assert.Equal(stays, IsAtHome(game, visitor));
        game.Click("Close");
        game.Pass(5);
        Assert.Equal(stays, game.Ask(() => Seller(visitor) is not null));
    }

    [Fact]
    public void What_the_player_has_got_elsewhere_leaves_the_counter_and_never_looks_too_dear()
    {
        using var game = Visit(Rosa, "Clothes");
        var ware = Wares(game).Last(static ware => !VisitorTrade.IsForBreak(ware));
        game.Click(game.Ask(() => ware.Name));
        game.WaitUntilQuiet();
        game.Do(() => ware.GetInventoryItem()!.AddPersistent(1));
        game.Click("Buy");
        game.WaitUntilQuiet();
        Assert.Equal((EventCharacterPopup.Name, 5000, 50), game.Ask(static () => (Zell.PopUp.Top!.ScreenName, UICurrencyController.RaraCoins, UICurrencyController.Dollars)));
        Assert.DoesNotContain(ware, Wares(game));
        game.Click("Close");
        game.WaitUntilQuiet();
        Talk(game, Rosa, "Clothes");
        Assert.DoesNotContain(ware, Wares(game));
    }

    [Fact]
    public void Other_things_come_once_at_midnight_also_into_an_open_stall()
    {
        using var game = Visit(Rosa, "Clothes");
        var today = Wares(game);
        game.Do(static () => NTimeManager.OverwrittenTime = TimeSpan.FromHours(9.5));
        game.Pass(0.5);
        var tomorrow = Wares(game);
        Assert.NotEqual(today, tomorrow);
        game.Pass(2);
        Assert.Equal(tomorrow, Wares(game));
    }

    [Fact]
    public void Nobody_can_be_created_with_what_only_visitors_have()
    {
        using var game = new Play(MarivelProgram.Start, preferences: new Preferences());
        Assert.NotEmpty(game.Ask(static () => Wardrobe.Rows.Where(static row => row.Break)));
        var looks = game.Ask(static () => LookChoice.AllFree().Select(static look => look.ConfigName).ToArray());
        Assert.Contains("HairColor_Brown", looks);
        Assert.DoesNotContain("HairColor_Mint", looks);
    }

    private static Play Visit(int visitor, string block, Action? before = null)
    {
        var game = Home.Of(1, Monday);
        game.WaitFor("TopBar");
        game.Do(() =>
        {
            (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (5000, 50);
            before?.Invoke();
            MarivelGameManager.House!.OverrideActivities([NActivityDatabase.GetActivityById(visitor)!], 0);
        });
        game.Pass(1);
        Talk(game, visitor, block);
        return game;
    }

    private static void Talk(Play game, int id, string block)
    {
        game.Do(() =>
        {
            var visitor = Seller(id)!;
            visitor.Flowchart!.SetInteractionController(visitor);
            visitor.Flowchart.ExecuteBlock(block);
        });
        game.WaitFor(EventCharacterPopup.Name);
        game.WaitUntilQuiet();
    }

    private static List<ProductObject> Wares(Play game) => game.Ask(static () => Scenes.FindAll<EventCharacterPurchaseButton>().ConvertAll(static each => each.Ware));

    private static EventCharacterInteractionController? Seller(int id) => Scenes.FindAll<EventCharacterInteractionController>().Find(each => each.ActivityController!.Id == id);

    private static bool IsWaving(PoseSet pose) => pose.Name.EndsWith("aving", StringComparison.Ordinal) || pose.Name == "Wave";

    private static PoseSet[] Hosts(Play game) => game.Ask(static () =>
        Scenes.FindAll<NWispActorActivityController>().Where(static each => each.CharacterName != "").Select(static each => ((Figure)each.Owner).Pose).ToArray());

    /// <summary>Whether a visitor is among those who are in the house also after a restart.</summary>
    private static bool IsAtHome(Play game, int visitor) => game.Ask(() => MarivelGameManager.RoomSavedData!.Layouts.Exists(room =>
        room.FloorActivities.Exists(saved => saved.ActivityId == visitor)));
}
