using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Rewards;
using Marivel.Look;
using Marivel.Tests.House;

namespace Marivel.Tests.Rewards;

public sealed class RevealTests
{
    private static ItemBFD? Shown => Scenes.Find<ItemBFD>();

    [Fact]
    public void Money_comes_first_then_one_piece_after_the_other_and_the_way_out_last()
    {
        using var game = Begin();
        Reveal(game, reveal => reveal.SetupItems([Piece("honey-sofa"), Piece("honey-lamp")], 30, 2));
        Assert.Equal(("30 coins", true, false), Seen(game));
        game.Click("Next");
        game.Do(() => Shown!.NextReward());
        game.Pass(1);
        Assert.Equal(("2 Zirivova", true, false), Seen(game));
        game.Click(100, 100);
        game.Pass(1);
        Assert.Equal((game.Ask(() => Texts.L(Piece("honey-sofa").NameKey)), true, false), Seen(game));
        game.Strike(Key.Enter);
        game.Pass(1);
        Assert.Equal((game.Ask(() => Texts.L(Piece("honey-lamp").NameKey)), false, true), Seen(game));
        game.Picture("reveal");
    }

    [Fact]
    public void A_click_counts_as_soon_as_all_is_seen()
    {
        using var game = Begin();
        game.Do(static () => ItemBFD.Reveal(static reveal => reveal.SetupItems([Piece("honey-sofa")])));
        game.WaitFor(static () => Shown!.Stage.Later.Scale == Vector2.One && Shown.Stage.Later.Parent is Control { Scale: { X: 1 } }, 2);
        game.Click(100, 100);
        game.Pass(0.5);
        Assert.False(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.3)]
    public void A_double_click_leaves_nothing_unseen(double between)
    {
        using var game = Begin();
        game.Do(static () => ItemBFD.Reveal(static reveal => reveal.SetupItems([Piece("honey-sofa"), Piece("honey-lamp"), Piece("honey-rug")])));
        game.Pass(0.5);
        ClickTwice(new(100, 100));
        Assert.Equal(game.Ask(static () => Texts.L(Piece("honey-sofa").NameKey)), Seen(game).Name);
        var next = game.Ask(static () => Shown!.Stage.Next.OnScreen);
        ClickTwice(new(next.MidX, next.MidY));
        Assert.Equal(game.Ask(static () => Texts.L(Piece("honey-lamp").NameKey)), Seen(game).Name);
        ClickTwice(new(100, 100));
        Assert.Equal(game.Ask(static () => Texts.L(Piece("honey-rug").NameKey)), Seen(game).Name);

        void ClickTwice(Vector2 place)
        {
            game.Click(place.X, place.Y);
            game.Pass(between);
            game.Click(place.X, place.Y);
            game.Pass(1);
        }
    }

    [Theory]
    [InlineData("Place")]
    [InlineData("Later")]
    [InlineData("Escape")]
    [InlineData("all closed")]
    public void It_is_accepted_once_whichever_way_it_is_left(string way)
    {
        using var game = Begin();
        var accepted = 0;
        Reveal(game, static reveal => reveal.SetupItems([Piece("honey-sofa")]), () => accepted++);
        if (way == "Escape")
            game.Strike(Key.Escape);
        else if (way == "all closed")
            game.Do(() => Zell.PopUp.CloseAll());
        else
            game.Click(way);
        game.Pass(2);
        Assert.Equal(1, accepted);
        Assert.Equal(way == "Place", game.Ask(() => Zell.PopUp.IsAnyPopupOpen()));
    }

    [Fact]
    public void Escape_leaves_nothing_unseen_and_every_piece_counts()
    {
        using var game = Begin();
        var (accepted, experience) = (0, game.Ask(static () => LevelProgression.PlayerExperience));
        Reveal(game, static reveal => reveal.SetupItems([Piece("honey-sofa"), Piece("honey-lamp")]), () => accepted++);
        game.Strike(Key.Escape);
        game.Pass(1);
        Assert.Equal((0, game.Ask(() => Texts.L(Piece("honey-lamp").NameKey))), (accepted, Seen(game).Name));
        game.Strike(Key.Escape);
        game.Pass(1);
        Assert.Equal((1, false), (accepted, game.Ask(() => Zell.PopUp.IsAnyPopupOpen())));
        Assert.True(game.Ask(static () => Piece("honey-sofa").IsNew && Piece("honey-lamp").IsNew));
        Assert.Equal(
            experience + game.Ask(static () => Piece("honey-sofa").Row.Experience + Piece("honey-lamp").Row.Experience),
            game.Ask(static () => LevelProgression.PlayerExperience));
    }

    [Fact]
    public void A_short_break_brings_one_more_piece_once()
    {
        using var game = Begin();
        Reveal(game, static reveal => reveal.SetupItems([Piece("honey-sofa")], offerAd: true));
        var owned = game.Ask(Owned);
        game.Click("More");
        game.Pass(7);
        Assert.Equal((owned + 1, false, true), game.Ask(() => (Owned(), Shown!.Stage.More.Active, Shown.Stage.PutUp.Active)));

        static int Owned() => WispItemsDatabase.GetAllItems().Sum(static item => item.GetUserInventoryTotal());
    }

    [Fact]
    public void A_wallpaper_is_put_up_at_once_and_its_shelf_is_open()
    {
        using var game = Begin();
        var wallpaper = game.Ask(static () => WispItemsDatabase.GetAllItems()
            .OfType<MaterialItemData>()
            .First(static item => item.Type == MaterialType.Wallpaper && item.GetUserInventoryTotal() == 0));
        game.Do(() => wallpaper.GetInventoryItem().AddPersistent(1));
        Reveal(game, reveal => reveal.SetupItems([wallpaper]));
        game.Strike(Key.Enter);
        game.Pass(2);
        Assert.Equal((wallpaper, true), game.Ask(() => (MarivelGameManager.House!.SelectedRoom.Wallpaper, Scenes.Find<EditModePopup>()!.Shelf.TitleText.Active)));
    }

    [Fact]
    public void Nothing_of_the_last_reveal_is_left_in_the_next()
    {
        using var game = Begin();
        Reveal(game, static reveal => reveal.SetupCharacterItems([TradingManager.GetStore(TradingManager.AllClothesStore)!.GetAllProducts()[0]]));
        game.Click("Later");
        game.WaitUntilQuiet();
        Reveal(game, static reveal => reveal.SetupCurrency(5, WispCurrencies.RaraCoins));
        Assert.Equal(("5 coins", false, false), Seen(game));
        game.Click("Later");
        game.WaitUntilQuiet();
        Assert.False(game.Ask(() => Zell.PopUp.IsAnyPopupOpen()));
    }

    [Fact]
    public void Money_that_comes_with_it_is_in_the_purse_before_anything_moves()
    {
        using var game = Begin();
        var before = game.Ask(() => (UICurrencyController.RaraCoins, UICurrencyController.Dollars));
        game.Do(() => ItemBFD.Reveal(static reveal =>
        {
            reveal.SetupItems([Piece("honey-sofa")]);
            reveal.WithMoney(40, 1);
        }));
        using var later = Play.From(game.Save(), at: "2024-03-05 09:10");
        later.Pass(1);
        Assert.Equal((before.RaraCoins + 40, before.Dollars + 1), later.Ask(() => (UICurrencyController.RaraCoins, UICurrencyController.Dollars)));
    }

    [Fact]
    public void A_piece_that_is_kept_for_later_flies_to_its_shelf()
    {
        using var game = Begin();
        Reveal(game, static reveal => reveal.SetupItems([Piece("honey-sofa")]));
        game.Click("Later");
        game.Pass(0.9);
        game.Picture("kept-for-later");
        Assert.InRange(game.Ask(static () => Vector2.Distance(Scenes.FindByName("FloatingItem")!.WorldPosition, Scenes.FindByName("Hud_Decorate")!.WorldPosition)), 0, 0.1f);
    }

    /// <summary>Where a room is furnished there is no purse, and coins would vanish into the shelf.</summary>
    [Fact]
    public void Money_of_a_gift_that_is_put_up_at_once_flies_when_the_purse_is_seen_again()
    {
        using var game = Begin();
        game.Do(static () => MarivelGameManager.LootboxManager.OpenRandomLootbox(1, 90, 0, offerAd: false));
        game.Click("Place");
        game.Pass(3);
        game.Click("Edit_Done");
        game.Pass(0.3);
        Assert.Equal("245", Counter());
        game.Picture("gift-money-at-home");
        game.Pass(2);
        Assert.Equal("335", Counter());

        string Counter() => game.Ask(static () => Scenes.FindByName("coin")!.FindAll<Label>()[^1].Text);
    }

    [Fact]
    public void A_set_has_a_box_and_a_backdrop_of_its_own()
    {
        using var game = Begin();
        var sorbet = game.Ask(static () => WispItemsDatabase.GetSetByName("Sorbet")!);
        Assert.Equal((sorbet.SectionDColor, sorbet.SectionAColor), See("Sorbet"));
        var usual = See(null);
        Assert.NotEqual(sorbet.SectionDColor, usual.Backdrop);
        Assert.Null(usual.Box);
        Assert.Equal(usual.Backdrop, See("Special").Backdrop);

        (SKColor Backdrop, SKColor? Box) See(string? set)
        {
            Reveal(game, reveal => reveal.SetupItems([Piece("honey-sofa")], itemSet: set is null ? null : WispItemsDatabase.GetSetByName(set)));
            var seen = game.Ask(static () => (Scenes.Find<BackgroundLayoutController>()!.ColorBackground.Top, Shown!.Stage.Wrapping.Colour));
            game.Click("Later");
            game.WaitUntilQuiet();
            return seen;
        }
    }

    [Theory]
    [InlineData("2024-12-12 09:00", "Shirt_250", true)]
    [InlineData("2024-12-12 09:00", "Shirt_249", false)]
    [InlineData("2024-11-12 09:00", "Shirt_250", false)]
    public void A_running_collection_dyes_the_shopping_bag(string at, string cloth, bool isDyed)
    {
        using var game = Begin(at);
        Reveal(game, reveal => reveal.SetupCharacterItems([TradingManager.TradingObject.GetProductByName(cloth, out _)!]));
        Assert.Equal(isDyed, game.Ask(static () => Shown!.Stage.Wrapping.Colour is not null));
    }

    [Fact]
    public void New_clothes_are_seen_on_the_players_own_character_who_turns_round()
    {
        using var game = Begin();
        var (hat, shirt) = game.Ask(static () => (Cloth(ClothSelectionType.Hat), Cloth(ClothSelectionType.Shirt)));
        game.Do(() => ItemBFD.Reveal(reveal => reveal.SetupCharacterItems([hat, shirt])));
        var seen = new HashSet<Facing>();
        for (var frame = 0; frame < 120; frame++)
        {
            game.Frame();
            seen.Add(game.Ask(static () => ((Figure)Model.Owner).Facing));
        }
        Assert.Equal(4, seen.Count);
        game.Click("Next");
        game.Pass(1);
        Assert.Equal(game.Ask(() => (hat.Name, shirt.Name)), game.Ask(static () =>
            (Model.GetEquipedConfiguration(ClothSelectionType.Hat)!.ConfigurationName, Model.GetEquipedConfiguration(ClothSelectionType.Shirt)!.ConfigurationName)));
        game.Click("Later");
        game.WaitUntilQuiet();
        Assert.NotEqual(game.Ask(() => hat.Name), game.Ask(static () =>
        {
            var worn = Couple.MainCharacter();
            worn.LoadVisualData();
            return worn.GetEquipedConfiguration(ClothSelectionType.Hat)?.ConfigurationName;
        }));
    }

    [Fact]
    public void Clothes_that_follow_furniture_are_seen_on_the_character_as_dressed_now()
    {
        using var game = Begin();
        Reveal(game, static reveal => reveal.SetupCharacterItems([Wardrobe.ForDraws().Last(static cloth => OutfitSlot.Of(cloth.Name)?.Type == ClothSelectionType.Hat)]));
        game.Click("Later");
        game.WaitUntilQuiet();
        game.Do(static () =>
        {
            var player = Couple.MainCharacter();
            player.LoadVisualData();
            player.LoadConfigurationByName(Cloth(ClothSelectionType.Hat).Name, ClothSelectionType.Hat);
            player.SaveVisualData();
        });
        Reveal(game, static reveal => reveal.SetupSpecialDeal([Piece("honey-sofa")], [Cloth(ClothSelectionType.Shirt)]));
        game.Click("Next");
        game.Pass(1);
        Assert.Equal(game.Ask(static () => Cloth(ClothSelectionType.Hat).Name), game.Ask(static () => Model.GetEquipedConfiguration(ClothSelectionType.Hat)?.ConfigurationName));
    }

    private static NWispActorActivityController Model => Scenes.Find<NewClothes>()!.Find<NWispActorActivityController>()!;

    [Fact]
    public void A_new_wand_can_be_seen_for_as_long_as_its_owner_is_looked_at()
    {
        using var game = Begin();
        Reveal(game, static reveal => reveal.SetupCharacterItems([TradingManager.TradingObject.GetProductByName("item_336", out _)!]));
        game.Pass(2.5);
        using var seen = game.See();
        using var besideBody = new SKBitmap();
        seen.ExtractSubset(besideBody, SKRectI.Create(750, 380, 210, 320));
        Assert.InRange(besideBody.Pixels.Count(static pixel => pixel is { Red: > 240, Green: > 190 and < 225, Blue: < 110 }), 200, 1000);
    }

    [Theory]
    [InlineData("hat_001", "HairStyle_217", false)]
    [InlineData("hat_023", "HairStyle_217", true)]
    [InlineData("hat_001", "Shirt_240", true)]
    public void A_new_hairstyle_is_not_hidden_below_a_hat(string hat, string cloth, bool staysOn)
    {
        using var game = Begin();
        game.Do(() =>
        {
            var player = Couple.MainCharacter();
            player.LoadVisualData();
            player.LoadConfigurationByName(hat, ClothSelectionType.Hat);
            player.SaveVisualData();
        });
        Reveal(game, reveal => reveal.SetupCharacterItems([TradingManager.TradingObject.GetProductByName(cloth, out _)!]));
        game.Picture($"reveal-{hat}-{cloth}");
        var worn = game.Ask(static () => ((Figure)Model.Owner).Person);
        Assert.Equal((staysOn ? hat : "No Hat", true), (worn.Hat?.Name, cloth == worn.Hair.Name || cloth == worn.Shirt?.Name));
    }

    private static Play Begin(string at = "2024-03-05 09:00")
    {
        var game = Home.Of(1, at);
        game.WaitFor(() => Announcements.AreOver, 5);
        game.Pass(1);
        return game;
    }

    private static void Reveal(Play game, Action<ItemBFD> setUp, Action? accepted = null)
    {
        game.Do(() => ItemBFD.Reveal(setUp, accepted));
        game.Pass(2.5);
    }

    private static ProductObject Cloth(ClothSelectionType type) => Wardrobe.ForDraws().First(cloth => OutfitSlot.Of(cloth.Name)?.Type == type);

    private static WispItemData Piece(string name) => WispItemsDatabase.GetItemByName(name)!;

    /// <summary>The name of what is revealed, and whether something follows or it can be put up.</summary>
    private static (string Name, bool HasNext, bool CanPlace) Seen(Play game) =>
        game.Ask(() => (Shown!.Stage.Title, Shown.Stage.Next.Active, Shown.Stage.PutUp.Active));
}
