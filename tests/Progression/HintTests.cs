using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Game.Shell;
using Marivel.Game.Stores;
using Marivel.Tests.House;

namespace Marivel.Tests.Progression;

public sealed class HintTests
{
    [Fact]
    public void A_hint_leads_to_the_free_box_and_holds_nobody_back()
    {
        using var game = Begin();
        game.Do(static () =>
        {
            SaveManager.SetPersistentVariable("User", "TodayRewardClaimed", true);
            SaveManager.SetPersistentVariable("User", "UserDailyClaim", 1);
            SaveManager.SetPersistentVariable("Dates", "NextDayReward", NTimeManager.Today);
        });
        game.WaitFor(static () => TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_BuyPremiumLootbox), 10);
        game.Pass(1);
        game.Picture("hint");
        game.WaitFor(static () => TutorialManager.Finished(TutorialKeys.ExtendedTutorial_BuyPremiumLootbox), 20);
        game.Pass(1);
        game.Picture("hint-hand");
        game.Click("Hud_Surprise");
        game.WaitFor(static () => Zell.PopUp.Top is GachaStorePopup { Animating: false }, 5);
        game.WaitFor(static () => One.Of<MarivelTutorialController>()!.Shown is not null, 15);
        game.Pass(0.5);
        game.Picture("hint-box");

        game.Click("Boxes1");
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD { Animating: false }, 10);
        game.WaitUntilQuiet();
        game.Click("Later");
        game.WaitFor(static () => Zell.PopUp.Top is GachaStorePopup { Animating: false }, 5);
        game.Pass(6);
        Assert.Null(game.Ask(static () => One.Of<MarivelTutorialController>()!.Shown));
    }

    [Fact]
    public void Whoever_has_quit_in_the_surprise_store_is_not_led_there_once_more_as_if_it_were_new()
    {
        using var first = Begin();
        first.Click("Hud_Surprise");
        first.WaitUntilQuiet();
        first.Click("Boxes1");
        first.Pass(1);
        using var game = Play.From(first.Save(), "2024-03-06 09:00");
        game.WaitFor("TopBar");
        game.Do(static () =>
        {
            SaveManager.SetPersistentVariable("Dates", "LastHint", default(DateTime));
            SaveManager.SetPersistentVariable("User", "TodayRewardClaimed", true);
        });
        game.WaitFor(static () => TutorialManager.Finished(TutorialKeys.ExtendedTutorial_BuyPremiumLootbox), 30);
        Assert.Null(game.Ask(static () => One.Of<MarivelTutorialController>()!.Shown));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_runs_ahead_to_the_surprises_hears_there_what_is_of_use(bool withKeys)
    {
        using var game = Begin();
        game.Do(static () => TutorialManager.Trigger(TutorialKeys.ExtendedTutorial_BuyPremiumLootbox));
        game.Pass(1);
        if (withKeys)
        {
            game.Do(static () => Screen.Focus = (Control)Scenes.FindByName("Hud_Surprise")!);
            game.Strike(Key.Enter);
        }
        else
            game.Click("Hud_Surprise");
        game.WaitFor(static () => Zell.PopUp.Top is GachaStorePopup { Animating: false }, 5);
        game.WaitFor(static () => One.Of<MarivelTutorialController>()!.Shown is not null, 15);
        game.Click("Close");
        game.WaitFor(static () => Zell.PopUp.Top is null, 5);
    }

    [Fact]
    public void Whoever_walks_on_is_not_followed_and_hears_one_hint_a_day()
    {
        using var game = Begin();
        game.Do(static () => UICurrencyController.Dollars = 500);
        game.WaitFor(static () => TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_BuyANewRoom), 10);
        game.WaitFor(static () => One.Of<MarivelTutorialController>()!.IsSeen, 15);
        game.Pass(1);
        game.Click("Hud_Closet");
        Assert.True(game.Ask(static () => TutorialManager.Finished(TutorialKeys.ExtendedTutorial_BuyANewRoom)));
        game.WaitFor(static () => Zell.PopUp.Top is CharacterCustomizationPopup, 5);
        Assert.Null(game.Ask(static () => One.Of<MarivelTutorialController>()!.Shown));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_hand_goes_on_to_the_map_only_if_it_has_led_into_the_menu(bool turnsAway)
    {
        using var game = Begin();
        game.Do(static () => UICurrencyController.Dollars = 500);
        game.WaitFor(static () => One.Of<MarivelTutorialController>()!.IsSeen, 25);
        game.Pass(1);
        if (turnsAway)
            game.Click(960, 40);
        game.Pass(1);
        game.Click("Menu");
        game.Pass(1);
        Assert.Equal(!turnsAway, game.Ask(static () => One.Of<MarivelTutorialController>()!.PointsAt(Scenes.FindByName("Menu_Map")!)));
    }

    [Fact]
    public void Nobody_calls_a_player_away_from_where_a_quest_leads()
    {
        using var game = Begin();
        var isTold = false;
        game.Do(() =>
        {
            UICurrencyController.Dollars = 500;
            Announcements.WhenFree(1, () => isTold = true);
            MarivelGameManager.ShowQuestHint(QuestHint.ShowMemories);
        });
        game.Pass(12);
        Assert.True(game.Ask(static () => One.Of<MarivelTutorialController>()!.IsSeen && !TutorialManager.AnyTriggered()));
        Assert.False(isTold);
        game.Click(960, 40);
        game.WaitFor(() => isTold && TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_BuyANewRoom), 10);
    }

    [Fact]
    public void A_click_stops_the_hint_and_no_other_talk()
    {
        using var game = Begin();
        game.Do(static () => UICurrencyController.Dollars = 500);
        game.WaitFor(static () => TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_BuyANewRoom), 10);
        game.WaitFor(static () => ZellSayDialog.IsBeingRead, 5);
        game.Do(static () => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Tutorial_Minigames")!, "Init"));
        game.Pass(0.5);
        for (var line = 0; line < 2; line++)
        {
            game.Click(960, 300);
            game.Pass(0.5);
        }
        Assert.Equal(
            (true, true),
            game.Ask(static () => (TutorialManager.Finished(TutorialKeys.ExtendedTutorial_BuyANewRoom), NarrativeAssets.GetActiveFlowchart("Tutorial_Minigames")!.IsTalking)));
    }

    [Fact]
    public void Whoever_remarks_on_litter_is_heard_out_before_anything_is_explained()
    {
        using var game = Begin();
        game.Do(static () => UICurrencyController.Dollars = 500);
        game.WaitFor(static () => Announcements.AreOver);
        game.Pass(4);
        game.Do(static () => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Litter")!, "Can"));
        game.WaitFor(static () => !NarrativeAssets.GetActiveFlowchart("Litter")!.IsTalking, 10);
        Assert.False(game.Ask(TutorialManager.AnyTriggered));
        game.WaitFor(static () => TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_BuyANewRoom), 10);
    }

    [Fact]
    public void Whoever_looks_around_hears_nothing_that_their_next_grip_would_cut_off()
    {
        using var game = Begin();
        game.Do(static () => UICurrencyController.Dollars = 500);
        game.WaitFor(static () => Announcements.AreOver);
        for (var grip = 0; grip < 6; grip++)
        {
            game.Drag(new(500, 250), new(590, 250));
            game.Pass(2);
        }
        Assert.False(game.Ask(static () => TutorialManager.Finished(TutorialKeys.ExtendedTutorial_BuyANewRoom) || TutorialManager.AnyTriggered()));
        game.WaitFor(static () => TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_BuyANewRoom), 10);
    }

    [Fact]
    public void Nobody_explains_anything_in_their_sleep()
    {
        using var game = Home.Of(1, "2024-03-05 23:30");
        game.WaitFor("TopBar");
        game.WaitFor(static () => Couple.IsPartnerAsleep, 5);
        game.Do(static () =>
        {
            SaveManager.SetPersistentVariable("Dates", "LastHint", default(DateTime));
            UICurrencyController.Dollars = 500;
            LevelProgression.AddExperience(LevelProgression.TargetExperience);
        });
        game.WaitFor(static () => Zell.PopUp.Top is LevelUpBFD, 15);
        game.WaitUntilQuiet();
        game.Click("Close");
        game.Pass(15);
        Assert.False(game.Ask(static () => ZellSayDialog.IsTalkOpen
            || TutorialManager.Finished(TutorialKeys.ExtendedTutorial_LevelUp)
            || TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_BuyANewRoom)));
    }

    [Fact]
    public void Nobody_explains_anything_while_the_first_fireworks_of_the_year_are_seen()
    {
        using var game = Home.Of(1, "2024-12-31 23:59:40");
        game.WaitFor("TopBar");
        game.Do(static () => UICurrencyController.Dollars = 500);
        game.WaitFor(static () => Announcements.IsYearBeginning);
        game.WaitFor(static () => !Announcements.IsYearBeginning || TutorialManager.AnyTriggered());
        Assert.False(game.Ask(TutorialManager.AnyTriggered));
    }

    [Fact]
    public void Levels_and_new_furniture_are_explained_where_they_are()
    {
        using var game = Begin();
        ReachNextLevel(game);
        game.WaitFor(static () => Scenes.FindAll<ZellSayDialog>().Count > 0, 10);
        game.WaitFor(static () => TutorialManager.Finished(TutorialKeys.ExtendedTutorial_LevelUp), 20);

        game.Click("Hud_Store");
        game.WaitFor(static () => TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_RefreshShop), 5);
        game.Pass(3);
        game.Picture("hint-shop");
        game.WaitFor(static () => One.Of<MarivelTutorialController>()!.IsSeen, 10);
        game.Pass(1);
        game.Picture("hint-reload");
        // This one is free, and the next isn't: a double click asks for no money.
        var place = game.Ask(static () => ((Control)Scenes.FindByName("Reload")!).OnScreen);
        game.Click("Reload");
        game.Click(place.MidX, place.MidY);
        game.WaitFor(static () => TutorialManager.Finished(TutorialKeys.ExtendedTutorial_RefreshShop), 5);
        Assert.Null(game.Ask(static () => Scenes.Find<ReloadPanel>()));

        // What is about one tab doesn't follow to another.
        game.Do(static () => One.Of<HintTeacher>()!.Explain(TutorialKeys.ExtendedTutorial_RefreshShop));
        game.WaitFor(static () => Scenes.FindAll<ZellSayDialog>().Count > 0, 5);
        game.Click("CurrencyTab");
        game.Pass(0.5);
        Assert.Empty(game.Ask(static () => Scenes.FindAll<ZellSayDialog>()));
    }

    [Fact]
    public void Whoever_plays_on_after_a_new_level_hears_first_of_its_presents_once_their_hands_rest()
    {
        using var game = Begin();
        game.Do(static () => UICurrencyController.Dollars = 500);
        ReachNextLevel(game);
        for (var grip = 0; grip < 4; grip++)
        {
            game.Pass(2);
            Assert.Empty(game.Ask(static () => Scenes.FindAll<ZellSayDialog>()));
            game.Drag(new(500, 250), new(590, 250));
        }
        game.WaitFor(static () => Scenes.FindAll<ZellSayDialog>().Count > 0, 10);
        Assert.True(game.Ask(static () => TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_LevelUp)));
    }

    [Theory]
    [InlineData("before all is said")]
    [InlineData("as the hand comes")]
    public void Whoever_asks_for_other_offers_at_once_is_not_led_there_once_more(string when)
    {
        using var game = HearOfOtherOffers();
        var button = game.Ask(static () => ((Control)Scenes.FindByName("Reload")!).OnScreen);
        game.Pass(2);
        Assert.NotEmpty(game.Ask(static () => Scenes.FindAll<ZellSayDialog>()));
        if (when == "as the hand comes")
            game.WaitFor(static () => One.Of<MarivelTutorialController>()!.IsSeen, 10);
        game.Click(button.MidX, button.MidY);
        Assert.True(game.Ask(static () => TutorialManager.Finished(TutorialKeys.ExtendedTutorial_RefreshShop)));
        game.Pass(10);
        Assert.False(game.Ask(static () => One.Of<MarivelTutorialController>()!.IsSeen));
    }

    [Fact]
    public void Whoever_looks_at_another_tab_as_the_hand_comes_is_not_led_to_other_offers_later_when_they_cost()
    {
        using var game = HearOfOtherOffers();
        game.WaitFor(static () => One.Of<MarivelTutorialController>()!.IsSeen, 10);
        game.Click("CurrencyTab");
        game.Pass(2);
        game.Click("FurnitureTab");
        game.Pass(2);
        Assert.True(game.Ask(static () => TutorialManager.Finished(TutorialKeys.ExtendedTutorial_RefreshShop)));
        Assert.False(game.Ask(static () => One.Of<MarivelTutorialController>()!.IsSeen));
    }

    [Fact]
    public void Whoever_buys_something_while_the_partner_speaks_of_other_offers_is_not_led_there_later_when_they_cost()
    {
        using var game = HearOfOtherOffers();
        game.Do(static () => (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (5000, 50));
        game.Pass(2);
        var piece = game.Ask(static () => Scenes.Find<FurnitureTab>()!.PlaceableItems[0].OnScreen);
        game.Click(piece.MidX, piece.MidY);
        game.WaitFor(static () => Zell.PopUp.Top is ConfirmPurchasePopup, 3);
        game.WaitFor(static () => One.Of<MarivelTutorialController>()!.Shown is not null, 10);
        game.Click("Buy");
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD { Animating: false }, 15);
        game.WaitUntilQuiet();
        game.Click("Later");
        game.WaitFor(static () => Zell.PopUp.Top is IAPStorePopup { Animating: false }, 5);
        game.Pass(2);
        Assert.Equal(
            (true, false),
            game.Ask(static () => (TutorialManager.Finished(TutorialKeys.ExtendedTutorial_RefreshShop), One.Of<MarivelTutorialController>()!.IsSeen)));
    }

    [Fact]
    public void Whoever_clicks_on_what_the_partner_says_presses_no_button_that_it_hides()
    {
        using var game = HearOfOtherOffers();
        game.Pass(2);
        var words = game.Ask(static () => ((Control)Scenes.Find<ZellSayDialog>()!.StoryText.Parent!).OnScreen);
        Assert.True(game.Ask(() => ((Control)Scenes.FindByName("SeeRoom")!).OnScreen.IntersectsWith(words)));
        game.Click(words.MidX, words.MidY);
        game.WaitUntilQuiet();
        Assert.True(game.Ask(static () => Zell.PopUp.Top is IAPStorePopup));
    }

    [Fact]
    public void Whoever_clicks_on_what_the_partner_says_reads_on_and_is_led_there()
    {
        using var game = Begin();
        game.Do(static () => UICurrencyController.Dollars = 500);
        game.WaitFor(static () => TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_BuyANewRoom), 10);
        for (var line = 0; line < 2; line++)
        {
            game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is { IsWriting: true }, 2);
            game.Pass(0.5);
            var words = game.Ask(static () => ((Control)Scenes.Find<ZellSayDialog>()!.StoryText.Parent!).OnScreen);
            game.Click(words.MidX, words.MidY);
            Assert.True(game.Ask(static () => Scenes.Find<ZellSayDialog>() is { IsWaiting: true }));
            game.Pass(0.5);
            game.Click(words.MidX, words.MidY);
        }
        game.WaitFor(static () => One.Of<MarivelTutorialController>()!.IsSeen, 2);
    }

    [Theory]
    [InlineData("left in the stock")]
    [InlineData("bought where the partner said")]
    [InlineData("put up at once")]
    [InlineData("killed before the shutter")]
    [InlineData("furnishing as the curtain closes")]
    [InlineData("furnishing once it has opened")]
    public void A_pet_of_another_kind_is_photographed_in_its_basket(string basketWas)
    {
        using var first = Begin(2);
        first.Do(static () => PetStoreHelper.SetPets([New(PetType.Cat, "Cat001"), New(PetType.Dog, "Dog001")]));
        first.WaitFor(static () => TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_BuyPedBed), 10);
        first.WaitFor(static () => !TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_BuyPedBed), 15);
        var basket = first.Ask(static () => FirstPet.BedOf(PetStoreHelper.GetPets()[1]));
        if (basketWas == "bought where the partner said")
        {
            first.Do(static () =>
            {
                UICurrencyController.RaraCoins = 500;
                new FurnitureOffer().RenewFrom(WispItemsDatabase.GetSetByName("Sorbet")!);
            });
            first.Click("Hud_Store");
            first.WaitUntilQuiet();
            first.Click("FurnitureTab");
            first.Pass(1);
            first.Picture("hint-basket");
            first.Click(basket.DataName);
            first.Click("Buy");
            first.WaitFor("Later");
            first.Click("Later");
            first.WaitUntilQuiet();
            Assert.DoesNotContain(basket, first.Ask(static () => Scenes.Find<FurnitureTab>()!.PlaceableItems.Select(static card => card.Item)));
            first.Click("Close");
        }
        else
        {
            first.Do(() => basket.GetInventoryItem().AddPersistent(1));
        }
        if (basketWas == "put up at once")
        {
            first.Do(() => EditModePopup.OpenWith(basket));
            first.WaitUntilQuiet();
            first.Do(static () => Scenes.Find<EditModePopup>()!.Accept());
        }
        if (basketWas == "furnishing as the curtain closes")
        {
            var furnish = first.Ask(static () => Scenes.FindAll<Button>().Find(static each => each.Name == "Hud_Decorate")!.OnScreen);
            first.Do(() => Pointer.Press(new(furnish.MidX, furnish.MidY)));
            first.WaitFor(static () => TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_BuyPedBed), 20);
            first.Do(() => Pointer.Release(new(furnish.MidX, furnish.MidY)));
            first.Pass(2);
            Assert.Null(first.Ask(static () => Zell.PopUp.Top));
        }
        if (basketWas == "furnishing once it has opened")
        {
            first.WaitFor(static () => TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_BuyPedBed), 20);
            first.WaitFor(static () => MarivelGameManager.Curtain is { Owner.IsActive: false });
            first.Do(static () => EditModePopup.OpenWith(null));
            first.Pass(2);
            Assert.False(first.Ask(static () => ZellSayDialog.IsTalkOpen));
            first.Do(static () => Scenes.Find<EditModePopup>()!.Accept());
        }
        if (basketWas == "killed before the shutter")
            first.WaitFor(() => UserInventoryController.GetItem(basket.Guid) is { Left: 0 }, 20);
        using var later = basketWas == "killed before the shutter" ? Play.From(first.Written(), "2024-03-05 10:00") : null;
        var game = later ?? first;
        game.WaitFor(static () => MomentsManager.ShowingMoment, 30);
        game.WaitUntilQuiet();
        // Nobody talks about the photo while the player still has to do with it.
        game.Click("Share");
        game.Pass(1);
        Assert.Empty(game.Ask(static () => Scenes.FindAll<ZellSayDialog>()));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitFor(static () => TutorialManager.Finished(TutorialKeys.ExtendedTutorial_BuyPedBed), 20);
        Assert.Equal((1, 0, true), game.Ask(() => UserInventoryController.GetItem(basket.Guid) is { } own
            ? (own.Total, own.Left, FirstPet.PictureOf(PetStoreHelper.GetPets()[1])!.IsUnlocked())
            : default));

        static PetStoredData New(PetType type, string look) => new() { PetId = look, PetName = look, PetConfigName = look, PetType = type };
    }

    [Fact]
    public void Nobody_stands_before_the_basket_that_is_photographed_though_another_stands_elsewhere()
    {
        using var game = Begin();
        var basket = game.Ask(static () =>
        {
            PetStoreHelper.AddPet("Dog001", "Rex", PetType.Dog);
            PetStoreHelper.AddPet("Cat001", "Mimi", PetType.Cat);
            var rooms = MarivelGameManager.RoomSavedData!;
            var beds = FirstPet.Beds;
            rooms.Layouts[0] = new NRoomLayout
            {
                Placeables =
                [
                    new() { PlaceableGUID = beds[1].UniqueID, GridPosition = new(5, 0), View = 3 },
                    new() { PlaceableGUID = beds[0].UniqueID, GridPosition = new(5, 6) },
                ],
            };
            MarivelGameManager.RoomSavedData = rooms;
            MarivelGameManager.House!.ShowAnew();
            return beds[0];
        });
        game.WaitFor(static () => TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_BuyPedBed), 20);
        game.Pass(1.8);
        game.Picture("hint-basket-seen");
        Assert.True(game.Ask(() =>
        {
            var piece = MarivelGameManager.House!.SelectedRoom.Pieces.Single(each => each.ItemData == basket);
            return Pointer.Under(Camera.Main.ScreenPoint(piece.Owner.WorldPosition + piece.Middle)) is [var top, ..] && top.IsBelow(piece.Owner);
        }));
    }

    [Fact]
    public void What_the_player_has_found_is_never_explained()
    {
        using var game = Home.Of(2);
        game.WaitFor("TopBar");
        game.WaitFor(static () => TutorialManager.Finished(TutorialKeys.ExtendedTutorial_BuyANewRoom), 20);
        Assert.False(game.Ask(static () => ZellSayDialog.IsTalkOpen));
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(9, false)]
    public void The_sleeping_gift_box_is_explained_only_to_those_who_have_hardly_opened_any(int opened, bool isExplained)
    {
        using var game = Begin();
        game.WaitFor(static () => Announcements.AreOver);
        game.Do(() =>
        {
            SaveManager.SetPersistentVariable("User", "TotalPartnerLootboxes", opened);
            MarivelGameManager.IdleLoopManager.SetNextPartnerReward(NTimeManager.CurrentTime.AddHours(1));
            MarivelGameManager.IdleLoopManager.SetupPartnerLootbox();
            Zell.PopUp.Open<LootboxDeliveryPopup>(LootboxDeliveryPopup.Name);
        });
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitFor(static () => ZellSayDialog.IsBeingRead || TutorialManager.Finished(TutorialKeys.ExtendedTutorial_OpenPartnerLootbox), 20);
        Assert.Equal(isExplained, game.Ask(static () => ZellSayDialog.IsBeingRead));
    }

    /// <summary>In the store, as the partner begins to speak of them.</summary>
    private static Play HearOfOtherOffers()
    {
        var game = Begin();
        game.Click("Hud_Store");
        game.WaitUntilQuiet();
        game.Do(static () => One.Of<HintTeacher>()!.Explain(TutorialKeys.ExtendedTutorial_RefreshShop));
        return game;
    }

    /// <summary>Up to where the window about it is closed.</summary>
    private static void ReachNextLevel(Play game)
    {
        game.Do(static () => LevelProgression.AddExperience(LevelProgression.TargetExperience));
        game.WaitFor(static () => Zell.PopUp.Top is LevelUpBFD, 15);
        game.WaitUntilQuiet();
        game.Click("Close");
    }

    private static Play Begin(int rooms = 1)
    {
        var game = Home.Of(rooms);
        game.WaitFor("TopBar");
        game.Do(static () => SaveManager.SetPersistentVariable("Dates", "LastHint", default(DateTime)));
        return game;
    }
}
