using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Tests.House;

namespace Marivel.Tests.Stores;

public sealed class ClothesShopTests
{
    [Fact]
    public void Clothes_are_worn_in_the_mirror_under_the_pointer_and_are_the_players_once_paid()
    {
        using var game = Open(coins: 5000, zirivova: 50);
        var (cloth, price) = game.Ask(static () => ClothesOffer.Current().Select(static each => (each, ClothesTrade.PriceOf(each))).Last(static each => each.each.DefaultCurrency));
        var name = game.Ask(() => cloth.Name);
        game.Click(name);
        game.WaitUntilQuiet();
        game.Picture("clothes-question");
        Assert.Contains(name, WornInTheMirror(game));
        game.Click("Buy");
        game.WaitUntilQuiet();
        Assert.Equal((true, 5000 - price), game.Ask(() => (ClothesTrade.Owns(cloth), UICurrencyController.RaraCoins)));
        game.Click("Later");
        game.WaitUntilQuiet();
        game.Picture("clothes-bought");
        game.Click("Mirror");
        game.WaitUntilQuiet();
        Assert.Contains(name, WornInTheMirror(game));
        game.Picture("clothes-partner");
    }

    [Fact]
    public void A_double_click_on_the_mirror_brings_the_other_one_to_it()
    {
        using var game = Open();
        var before = game.Ask(Shown);
        game.Click("Mirror");
        var place = game.Ask(static () => Pointer.Position);
        game.Pass(0.15);
        game.Click(place.X, place.Y);
        game.Pass(1);
        Assert.NotEqual(before, game.Ask(Shown));

        static string Shown() => Scenes.Find<FittingMirror>()!.Find<NWispActorActivityController>()!.CharacterName;
    }

    [Fact]
    public void The_first_garment_and_one_reload_a_day_are_paid_by_short_breaks()
    {
        using var game = Open(coins: 0, zirivova: 5);
        var before = game.Ask(ClothesOffer.Current);
        game.Click(game.Ask(() => before[0].Name));
        game.Pass(8);
        game.WaitUntilQuiet();
        Assert.True(game.Ask(() => ClothesTrade.Owns(before[0])));
        game.Click("Later");
        game.WaitUntilQuiet();
        game.Click("Reload");
        game.Pass(8);
        game.WaitUntilQuiet();
        var second = game.Ask(ClothesOffer.Current);
        Assert.NotEqual(before, second);
        game.Click("Reload");
        game.WaitUntilQuiet();
        game.Click("Pay");
        game.WaitUntilQuiet();
        Assert.NotEqual(second, game.Ask(ClothesOffer.Current));
        Assert.Equal(0, game.Ask(static () => UICurrencyController.Dollars));
    }

    [Theory]
    [InlineData("Reload")]
    [InlineData("Watch")]
    public void No_break_begins_for_clothes_that_midnight_brings_in_the_same_frame(string button)
    {
        using var game = Open("2024-03-05 23:50");
        if (button == "Watch")
        {
            game.Do(static () => ClothesOffer.Renew(forFree: true));
            game.Click("Reload");
            game.WaitUntilQuiet();
        }
        var place = game.Ask(() => Scenes.FindAll<Button>().Find(each => each.Name == button)!.OnScreen);
        game.Do(() => Pointer.Press(new(place.MidX, place.MidY)));
        game.Frame();
        game.Clock.Pass(TimeSpan.FromMinutes(10).TotalSeconds);
        game.Do(() => Pointer.Release(new(place.MidX, place.MidY)));
        game.Frame();
        Assert.Equal((false, 7), game.Ask(static () => (Zell.Ads.AdsManager!.AdPlaying, ClothesOffer.Next.Day)));
    }

    [Fact]
    public void Whoever_wants_no_breaks_can_pay_for_other_clothes()
    {
        using var game = Open(coins: 0, zirivova: 5);
        game.Do(static () => ShortBreaks.AreWanted.Value = false);
        var before = game.Ask(ClothesOffer.Current);
        game.Click("Reload");
        game.WaitUntilQuiet();
        game.Click("Pay");
        game.WaitUntilQuiet();
        Assert.Empty(game.Ask(ClothesOffer.Current).Intersect(before));
    }

    [Fact]
    public void Clothes_for_coins_stay_on_offer_when_those_for_Zirivova_are_sold_and_the_last_of_all_ends_the_sale()
    {
        using var game = Open(coins: 5000, zirivova: 50);
        game.Do(static () => Give(Wardrobe.ForDraws().Where(static cloth => !cloth.DefaultCurrency)));
        var left = game.Ask(static () => ClothesOffer.Renew());
        Assert.NotEmpty(left);
        Assert.All(left, static cloth => Assert.True(cloth.DefaultCurrency));
        var others = game.Ask(static () => ClothesOffer.Renew());
        Assert.Empty(left.Intersect(others));
        game.Do(() => Give(Wardrobe.ForDraws().Except(others)));
        Reopen(game);
        game.Pass(1);
        Assert.Null(game.Ask(static () => Scenes.FindAll<Button>().Find(static each => each is { Name: "Reload", IsActive: true })));
        game.Do(static () => Give(Wardrobe.ForDraws().Skip(1)));
        game.Do(static () => ClothesOffer.Renew());
        Reopen(game);
        game.Pass(1);
        Assert.Single(game.Ask(ClothesOffer.Current));
        game.Do(static () => Give(Wardrobe.ForDraws()));
        game.Do(ClothesOffer.EndIfSoldOut);
        Reopen(game);
        game.Picture("clothes-none");
        Assert.NotNull(game.Ask(static () => Scenes.FindByName("NoClothes")));
        Assert.Null(game.Ask(static () => Scenes.FindByName("Reload")));
    }

    [Fact]
    public void A_running_collection_offers_one_piece_a_day_and_the_others_are_not_for_sale()
    {
        using var game = Open("2024-12-20 09:00");
        game.Picture("clothes-winter");
        var piece = game.Ask(CollectionOffer.Current)!;
        game.Click(game.Ask(() => piece.Name));
        game.Pass(8);
        game.WaitUntilQuiet();
        Assert.True(game.Ask(() => ClothesTrade.Owns(piece)));
        Assert.Equal(piece, game.Ask(CollectionOffer.Current));
        game.Do(static () => NTimeManager.OverwrittenTime = TimeSpan.FromDays(1));
        Assert.NotEqual(piece, game.Ask(CollectionOffer.Current));
    }

    [Theory]
    [InlineData("2024-02-12 09:00", "Shirt_034")]
    [InlineData("2024-12-28 09:00", "Shirt_240")]
    public void Nobody_sells_or_gives_otherwise_what_a_deal_or_a_present_gives_away_before_that_is_over(string at, string shirt)
    {
        using var game = Home.Of(1, at);
        game.Pass(1);
        game.Do(() =>
        {
            SaveManager.SetPersistentVariable("EventRewards", "Christmas", false);
            foreach (var cloth in InventoriesRecord.GetInventoryDictionary(eInventoryType.CharacterCloth)!.InventoryObjects.Where(cloth => cloth.ObjectName != shirt))
                cloth.AddPersistent(1);
        });
        Assert.Equal(0, game.Ask(static () => MarivelGameManager.LootboxManager.SpecialClothingLeft));
        Assert.Empty(Sold());
        game.Do(static () => NTimeManager.OverwrittenTime = TimeSpan.FromDays(14));
        Assert.Equal([shirt, shirt, shirt], Sold());

        string[] Sold() => game.Ask(static () => ClothesOffer.Renew()
            .Concat(new VisitorOffer(EventCharacterStoreType.Clothing).Renew())
            .Append(CharacterCustomizationFreeClothing.For(ClothSelectionType.Shirt))
            .OfType<ProductObject>()
            .Select(static cloth => cloth.Name)
            .ToArray());
    }

    [Fact]
    public void What_the_closet_or_the_shop_has_for_a_short_break_is_for_sale_nowhere_else_on_that_day()
    {
        using var game = Home.Of(1);
        game.Pass(1);
        for (var day = 0; day < 40; day++)
        {
            game.Clock.Start += TimeSpan.FromDays(1);
            var (sold, given) = game.Ask(static () => (
                ClothesOffer.Current().Skip(1).Concat(Enum.GetValues<EventCharacterStoreType>().SelectMany(static kind => new VisitorOffer(kind).Current())).ToArray(),
                Enum.GetValues<ClothSelectionType>().Select(CharacterCustomizationFreeClothing.For).Append(ClothesOffer.ForBreak).OfType<ProductObject>().ToArray()));
            Assert.NotEmpty(given);
            Assert.Empty(sold.Intersect(given));
        }
    }

    [Fact]
    public void One_coin_short_leads_to_the_money_and_the_closet_is_back_afterwards()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () => (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (0, 0));
        game.Click("Hud_Closet");
        game.WaitUntilQuiet();
        game.Click("Store");
        game.WaitUntilQuiet();
        game.Click(game.Ask(static () => ClothesOffer.Current()[1].Name));
        game.WaitUntilQuiet();
        game.Click("Buy");
        game.Pass(1);
        Assert.Equal(0, game.Device.Preferences.GetInt("IAP_Tab"));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.Equal(CharacterCustomizationPopup.Name, game.Ask(static () => Zell.PopUp.Top?.ScreenName));
        game.Picture("closet-free");
    }

    [Fact]
    public void The_closets_free_piece_changes_after_midnight_with_the_next_page()
    {
        using var game = Home.Of(1, "2024-12-15 23:58");
        game.Pass(2);
        game.Click("Hud_Closet");
        game.WaitUntilQuiet();
        game.Click("Tab_Shirt");
        var shirt = game.Ask(static () => CharacterCustomizationFreeClothing.For(ClothSelectionType.Shirt))!;
        game.Do(static () => NTimeManager.OverwrittenTime = TimeSpan.FromMinutes(5));
        game.Pass(1);
        game.Click("FreePiece");
        game.Pass(8);
        game.WaitUntilQuiet();
        Assert.True(game.Ask(() => ClothesTrade.Owns(shirt)));
        game.Click("Later");
        game.WaitUntilQuiet();
        var next = game.Ask(static () => OutfitSlot.All.Select(static slot => CharacterCustomizationFreeClothing.For(slot.Type)).OfType<ProductObject>().ToArray());
        Assert.NotEmpty(next);
        Assert.Empty(game.Ask(() => next.Where(static cloth => ClothesTrade.Owns(cloth) || EventClothesData.Running([cloth]) is not null).ToArray()));
        game.Picture("closet-next");
    }

    [Fact]
    public void New_players_find_a_shirt_in_their_box()
    {
        using var game = Open();
        game.Do(static () => Scenes.Find<TutorialFreeBox>(inactiveToo: true)!.Active = true);
        game.WaitUntilQuiet();
        game.Picture("clothes-box");
        game.Click("TutorialFreeBox");
        game.WaitUntilQuiet();
        Assert.True(game.Ask(static () => ClothesTrade.Owns(TradingManager.TradingObject.GetProduct(123)!)));
        game.Picture("clothes-boxed");
        game.Click("Later");
        game.WaitUntilQuiet();
        Assert.False(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
    }

    private static void Give(IEnumerable<ProductObject> clothes)
    {
        foreach (var cloth in clothes.ToArray())
            cloth.GetInventoryItem()!.AddPersistent(1);
    }

    [Fact]
    public void Something_new_from_the_closet_is_tried_on_beside_what_was_being_tried()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var hat = game.Ask(static () =>
        {
            Give(Wardrobe.ForDraws().Where(static cloth => OutfitSlot.Of(cloth.Name)?.Type == ClothSelectionType.Hat).Take(1));
            return TradingManager.GetStore(TradingManager.AllClothesStore)!.GetUnlockedProducts().Last(static cloth => OutfitSlot.Of(cloth.Name)?.Type == ClothSelectionType.Hat);
        });
        game.Click("Hud_Closet");
        game.WaitUntilQuiet();
        game.Do(() => Scenes.Find<CharacterCustomizationPopup>()!.OnItemSelected(hat, ClothSelectionType.Hat));
        game.Do(static () => Scenes.Find<CharacterCustomizationPopup>()!.SwitchTabByEnum(ClothSelectionType.Shirt));
        var shirt = game.Ask(static () => CharacterCustomizationFreeClothing.For(ClothSelectionType.Shirt)!);
        game.Click("FreePiece");
        game.Pass(8);
        game.WaitUntilQuiet();
        game.Click("Wear");
        game.WaitUntilQuiet();
        var worn = game.Ask(static () => Scenes.Find<CharacterCustomizationPopup>()!.MainCharacter is var actor
            ? new[] { ClothSelectionType.Hat, ClothSelectionType.Shirt }.Select(type => actor.GetEquipedConfiguration(type)?.ConfigurationName)
            : []);
        Assert.Equal([game.Ask(() => hat.Name), game.Ask(() => shirt.Name)], worn);
        Assert.Equal(1, game.Ask(static () => Zell.PopUp.NavigationStackCount));
    }

    internal static string[] WornInTheMirror(Play game) => game.Ask(static () =>
    {
        var shown = Scenes.Find<FittingMirror>()!.Find<NWispActorActivityController>()!;
        return OutfitSlot.All.Select(slot => shown.GetEquipedConfiguration(slot.Type)?.ConfigurationName ?? "").ToArray();
    });

    private static void Reopen(Play game)
    {
        game.Pass(0.5);
        game.Click("CurrencyTab");
        game.Pass(0.5);
        game.Click("ClothesTab");
        game.Pass(1);
    }

    private static Play Open(string at = "2024-03-05 09:00", int coins = 1000, int zirivova = 10)
    {
        var game = Home.Of(1, at);
        game.Pass(2);
        game.Do(() => (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (coins, zirivova));
        game.Click("Hud_Store");
        game.WaitUntilQuiet();
        game.Click("ClothesTab");
        game.Pass(1);
        return game;
    }
}
