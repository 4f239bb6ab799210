using Marivel.Game;
using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Look;
using Marivel.Look.People;
using Marivel.Tests.Dates;
using static Marivel.Game.Narrative.TutorialKeys;

namespace Marivel.Tests.Progression;

public sealed class FirstDayTests
{
    /// <summary>What a new player does, in the order in which it is counted.</summary>
    private static readonly string[] deeds =
    [
        "TG_ShowCharacterSelection", "TG_GameStart", "TG_CharacterSelected", "TG_PartnerSelected", "TG_PetSelected",
        "TG_RoomBox_1_Open", "TG_RoomBox_2_Open", "TG_RoomBox_3_Open",
        "TG_EditRoom_Open_1", "TG_Place_Object_1", "TG_Place_Object_2", "TG_Place_Object_3",
        "TG_Enter_AmazingStore", "TG_Bed_Purchased", "TG_EditRoom_Open_2", "TG_BedPlaced", "TG_EditRoom_Close",
        "TG_PartnerBox_Open", "TG_Memory_Unlocked", "TG_CurrencyShop_Enter", "TG_BuyClothes_ItemBought",
        "TG_EditChar_Enter", "TG_Shirt_Tab", "TG_Shirt_Select", "TG_EditChar_Close", "TG_Tutorial_End",
    ];

    [Theory]
    [InlineData(1920, 1080, "en")]
    [InlineData(1920, 1080, "ar")]
    [InlineData(1024, 600, "en")]
    [InlineData(1024, 600, "ar")]
    [InlineData(2560, 1080, "ar")]
    [InlineData(2560, 1080, "es")]
    public void Whoever_follows_the_hand_has_a_home_after_two_minutes(int width, int height, string language)
    {
        using var game = New(new Desktop { Pixels = new(width, height) });
        game.WaitFor("Heart");
        game.Click("Settings");
        game.Click(game.Ask(() => Language.All.First(each => each.Code == language).Name));
        game.Click("Close");
        Assert.Equal([CharacterSelection], game.Ask(static () => TutorialManager.Blocks.Values.Where(static block => block.Triggered).Select(static block => block.Key).ToArray()));
        Assert.Equal("<color=yellow>Tutorial => CharacterSelection</color>", Assert.Single(game.Log, static line => line.Text.Contains("Tutorial =>")).Text);
        for (var tap = 0; tap < 3; tap++)
            game.Click("Heart");
        TurnPages(game);
        game.WaitFor(static () => TutorialManager.Finished(CharacterSelection));
        var began = game.Clock.Now;
        game.FollowTheHand(static () => MarivelTutorialController.Finished, _ => game.Do(static () =>
        {
            OpeningsFitAndCaptionLiesBeside();
            Assert.Empty(InTheGarden);
        }));

        Assert.True(game.Ask(static () => InTheGarden.OfType<Figure>().Any()));
        Assert.InRange((game.Clock.Now - began).TotalSeconds, 0, 120);
        Assert.Equal(deeds, File.ReadLines(Path.Combine(game.Device.DataFolder, "analytics.log")).Select(static line => deeds.FirstOrDefault(line.Contains)).OfType<string>());
        Assert.Equal((170, 5), game.Ask(static () => (UICurrencyController.RaraCoins, UICurrencyController.Dollars)));
        game.WaitFor("DailyRewardPopup");
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);
    }

    [Theory]
    [InlineData(BoxOpening)]
    [InlineData(ItemsPlacement)]
    [InlineData(BedOrder)]
    [InlineData(BedPlacement)]
    [InlineData(FirstPartnerLootBox)]
    [InlineData(UnlockPetMoment)]
    [InlineData(BuyCloths)]
    public void Each_step_begins_anew_wherever_the_game_was_left(TutorialKeys step)
    {
        using var game = At(step);
        if (step != UnlockPetMoment)
        {
            game.FollowTheHand(static () => One.Of<MarivelTutorialController>() is { IsSeen: true });
            TapWildly(game);
        }
        game.Leave("restart");
        game.FollowTheHand(() => TutorialManager.Finished(step));
        game.Pass(1);
        game.Do(() =>
        {
            var room = MarivelGameManager.RoomSavedData!.Layouts[0].Items().ToList();
            Assert.Equal(room.Distinct().Count(), room.Count);
            Assert.All(room, static piece => Assert.Equal((1, 0), (UserInventoryController.GetItem(piece.Guid)!.Total, UserInventoryController.GetItem(piece.Guid)!.Left)));
        });
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void Whoever_closes_the_game_twice_in_each_step_ends_with_the_same_home()
    {
        using var quiet = At(BoxOpening);
        quiet.FollowTheHand(static () => MarivelTutorialController.Finished);
        var (game, carried) = (At(BoxOpening), new List<string>());
        foreach (var step in TutorialManager.FirstLaunch.Skip(1))
        {
            game.WaitFor(() => TutorialManager.Triggered(step));
            game = Again(game);
            game.FollowTheHand(() => IsInTheMiddle(step));
            game = Again(game);
            game.FollowTheHand(() => TutorialManager.Finished(step), shown => carried.AddRange(shown.Onto is null ? [] : [shown.Targets[0].Name]));
        }
        Assert.Equal(["honey-sofa", "honey-coffee-table", "honey-plant", "honey-bed"], carried);
        Assert.Equal(quiet.Ask(Belongings), game.Ask(Belongings));
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);
        game.Dispose();
    }

    [Theory]
    [InlineData("honey-sofa", 1, 6)]
    [InlineData("honey-coffee-table", 1, 4)]
    [InlineData("honey-plant", 0, 6)]
    public void A_piece_that_is_held_right_over_its_shadow_lands_in_its_place(string name, int x, int y)
    {
        using var game = At(ItemsPlacement);
        game.FollowTheHand(() => One.Of<MarivelTutorialController>() is { IsSeen: true, Shown: { Onto: not null, Targets: [{ } asked] } } && asked.Name == name);
        var way = game.Ask(static () =>
        {
            var (shown, floats) = (One.Of<MarivelTutorialController>()!.Shown!, MarivelGameManager.House!.SelectedRoom.ObjectFloatOffset);
            return Camera.Main.ScreenPoint(shown.Onto!.WorldPosition - floats) - Camera.Main.ScreenPoint(shown.Targets[0].WorldPosition);
        });
        game.DragBy(name, way.X, way.Y);
        game.Pass(0.5);
        Assert.Equal(new Cell(x, y), game.Ask(() => MarivelGameManager.House!.SelectedRoom.Pieces.Single(piece => piece.ItemData.DataName == name).GridCoordinates));
    }

    /// <summary>Else a second sofa flashes up where the first is to go.</summary>
    [Fact]
    public void The_shadow_of_a_piece_is_pale_as_soon_as_it_is_there()
    {
        using var game = At(ItemsPlacement);
        game.FollowTheHand(static () => One.Of<MarivelTutorialController>()?.Shown?.Onto is not null);
        Assert.InRange(game.Ask(static () => ((Furnishing)One.Of<MarivelTutorialController>()!.Shown!.Onto!).Body.Color.Alpha), 1, 128);
    }

    [Theory]
    [InlineData(ItemsPlacement, "honey-plant", 0, 6)]
    [InlineData(BedPlacement, "honey-bed", 4, 1)]
    public void A_piece_that_was_taken_by_its_foot_lands_where_the_pointer_lets_go_over_its_shadow(TutorialKeys step, string name, int x, int y)
    {
        using var game = At(step);
        game.FollowTheHand(() => One.Of<MarivelTutorialController>() is { IsSeen: true, Shown: { Onto: not null, Targets: [{ } asked] } } && asked.Name == name);
        var (foot, middle) = game.Ask(static () =>
        {
            var (shown, seen) = (One.Of<MarivelTutorialController>()!.Shown!, ((Furnishing)One.Of<MarivelTutorialController>()!.Shown!.Onto!).Bounds);
            return (At(shown.Targets[0], 0.15f), At(shown.Onto!, 0.5f));

            Vector2 At(SceneObject piece, float height) => Camera.Main.ScreenPoint(piece.WorldPosition + new Vector2(seen.MidX, seen.Top + height * seen.Height));
        });
        game.Drag(foot, middle);
        game.Pass(0.5);
        Assert.Equal(new Cell(x, y), game.Ask(() => MarivelGameManager.House!.SelectedRoom.Pieces.Single(piece => piece.ItemData.DataName == name).GridCoordinates));
    }

    [Fact]
    public void Nothing_leads_astray()
    {
        using var game = At(BoxOpening);
        Guidance? before = null;
        game.FollowTheHand(static () => MarivelTutorialController.Finished, shown =>
        {
            if (shown != before)
                TapWildly(game);
            before = shown;
        });
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);
    }

    [Theory]
    [InlineData(6)]
    [InlineData(20)]
    [InlineData(24)]
    public void Impatient_clicks_between_the_hands_begin_nothing_else(int seed)
    {
        using var game = At(BoxOpening);
        var random = new Random(seed);
        game.WaitFor(static () => TutorialManager.Triggered(BoxOpening));
        var began = game.Clock.Now;
        while (!game.Ask(static () => MarivelTutorialController.Finished))
        {
            var next = game.Clock.Now.AddSeconds(0.3 * random.NextDouble());
            game.FollowTheHand(() => game.Clock.Now >= next || MarivelTutorialController.Finished);
            game.Click(random.Next(1920), random.Next(1080));
            Assert.InRange((game.Clock.Now - began).TotalSeconds, 0, 60);
        }
        game.WaitFor("DailyRewardPopup");
        game.Pass(1);
        game.Click("Close");
        game.Pass(1);
        game.Click("Hud_Closet");
        game.WaitFor(static () => Zell.PopUp.Top is CharacterCustomizationPopup);
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_pet_has_one_bed_and_nobody_is_offered_to_wait_with_it(bool withButton)
    {
        using var game = At(FirstPartnerLootBox);
        game.FollowTheHand(static () => Zell.PopUp.Top is ItemBFD { Animating: false });
        game.Pass(3);
        Assert.Null(game.Ask(static () => Scenes.FindByName("Later")));
        if (withButton)
            game.Click("Place");
        else
            game.Click(300, 300);
        game.WaitFor(static () => Zell.PopUp.Top is EditModePopup);
        game.FollowTheHand(static () => TutorialManager.Finished(UnlockPetMoment));
        Assert.Single(game.Ask(static () => MarivelGameManager.RoomSavedData!.Layouts[0].Placeables.Where(static piece => piece.Item()!.DataName.EndsWith("basket")).ToArray()));
    }

    [Fact]
    public void Escape_says_no_to_the_first_purchase_and_to_nothing_else()
    {
        using var game = At(BedOrder);
        game.FollowTheHand(static () => Zell.PopUp.Top is ConfirmPurchasePopup { Animating: false });
        game.Strike(Key.Escape);
        game.WaitFor(static () => Zell.PopUp.Top is not ConfirmPurchasePopup && One.Of<MarivelTutorialController>() is { IsSeen: true }, seconds: 3);
        game.Strike(Key.Escape);
        game.Pass(1);
        Assert.True(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
        game.FollowTheHand(static () => TutorialManager.Finished(BedOrder));
    }

    [Fact]
    public void The_clothes_are_reached_with_the_keyboard_alone()
    {
        using var game = At(BuyCloths);
        for (var seconds = 0; !game.Ask(static () => TutorialManager.Finished(BuyCloths)); seconds++)
        {
            Assert.InRange(seconds, 0, 90);
            game.Strike(Key.Space);
            game.Pass(1);
        }
    }

    [Fact]
    public void Whoever_sleeps_over_the_choice_of_a_bed_still_has_it()
    {
        using var game = At(BedOrder);
        game.FollowTheHand(AreBedsShown);
        game.Clock.Pass(8 * 3600);
        game.Pass(1);
        Assert.True(game.Ask(AreBedsShown));
        game.FollowTheHand(static () => TutorialManager.Finished(BedOrder));
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);

        static bool AreBedsShown() => One.Of<MarivelTutorialController>() is { IsSeen: true, Shown.Targets.Count: 3 };
    }

    [Fact]
    public void The_slowest_machine_leads_through_the_day_without_beginning_anything_anew()
    {
        using var game = At(BoxOpening);
        game.FrameSeconds = 1;
        game.FollowTheHand(static () => MarivelTutorialController.Finished);
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void A_talk_that_breaks_off_begins_anew()
    {
        using var game = At(BedOrder);
        game.WaitFor(static () => ZellSayDialog.IsBeingRead);
        game.Do(static () =>
        {
            NarrativeAssets.StopAllBlocksInLastFlowcharts();
            NarrativeAssets.ResetAllActiveSayDialogs();
        });
        game.Pass(1);
        game.WaitFor(static () => ZellSayDialog.IsBeingRead, seconds: 6);
        Assert.Contains("BedOrder led nowhere and begins anew.", game.Errors);
    }

    [Theory]
    [InlineData(CharacterSelection)]
    [InlineData(BoxOpening)]
    [InlineData(ItemsPlacement)]
    [InlineData(BedOrder)]
    [InlineData(BedPlacement)]
    [InlineData(FirstPartnerLootBox)]
    [InlineData(UnlockPetMoment)]
    [InlineData(BuyCloths)]
    [InlineData(TutorialEnded)]
    public void Testers_skip_the_day_at_any_moment(TutorialKeys step)
    {
        var game = step == CharacterSelection ? New() : At(step);
        if (step != CharacterSelection)
            game.FollowTheHand(() => step == TutorialEnded ? ZellSayDialog.IsBeingRead : Zell.PopUp.IsAnyPopupOpen());
        game.Do(static () => Run.Restart(carry: new SkipsFirstDay()));
        if (step == CharacterSelection)
        {
            game.WaitFor("Heart");
            for (var tap = 0; tap < 3; tap++)
                game.Click("Heart");
            TurnPages(game);
        }
        game.WaitFor(static () => MarivelTutorialController.Finished && Scenes.FindByName("Hud_Quests") is not null);
        Assert.Single(game.Reports(), static line => line.Contains("TG_Tutorial_End"));
        using var later = Again(game);
        later.WaitFor("Hud_Quests");
        later.Pass(1);
        Assert.False(later.Ask(static () => TutorialManager.AnyTriggered()));
        Assert.Equal(
            ("BGM1", 245, 8),
            later.Ask(static () => (Zell.PopUp.Home.Music, UICurrencyController.RaraCoins, MarivelGameManager.RoomSavedData!.Layouts[0].Placeables.Count)));
    }

    [Fact]
    public void Clicks_neither_turn_nor_move_the_first_bed()
    {
        using var game = At(BedPlacement);
        game.FollowTheHand(static () => One.Of<MarivelTutorialController>() is { IsSeen: true, Shown.Onto: not null });
        var bed = game.Ask(static () => One.Of<MarivelTutorialController>()!.Shown!.Targets[0]);
        var before = game.Ask(Place);
        game.Click(bed.Name);
        game.Click(bed.Name);
        Assert.Equal(before, game.Ask(Place));
        game.FollowTheHand(static () => Zell.PopUp.Top is EditModePopup { AcceptButton.Active: true } && One.Of<MarivelTutorialController>() is { IsSeen: true });
        var (there, seen) = (game.Ask(Place), game.Ask(() => Camera.Main.ScreenPoint(bed.WorldPosition)));
        game.Drag(seen + new Vector2(0, -60), seen + new Vector2(-200, -60));
        Assert.Equal(there, game.Ask(Place));
        game.FollowTheHand(static () => TutorialManager.Finished(BedPlacement));

        (int View, Cell At) Place() => (bed.Get<PlaceableItemController>()!.View, bed.Get<PlaceableItemController>()!.GridCoordinates);
    }

    /// <summary>People and animals in the garden and the street.</summary>
    private static List<Puppet> InTheGarden => WispActivitiesLoader.ActivitiesRoot!.FindAll<Puppet>();

    private static void OpeningsFitAndCaptionLiesBeside()
    {
        var hand = One.Of<MarivelTutorialController>()!;
        if (hand.Shown!.Targets.All(static target => target is Control))
            Assert.Equal(hand.Shown.Targets.Select(static target => ((Control)target).OnScreen), hand.Openings);
        if (hand.Shown?.Line is null)
            return;
        var caption = hand.CaptionControl.OnScreen;
        Assert.True(SKRect.Create(Screen.Size.X, Screen.Size.Y).Contains(caption), $"{caption} leaves the window.");
        Assert.DoesNotContain(hand.Openings, caption.IntersectsWith);
    }

    /// <summary>Nothing opens that the step didn't ask for.</summary>
    private static void TapWildly(Play game)
    {
        var (random, windows) = (new Random(7), game.Ask(static () => Zell.PopUp.NavigationStackCount));
        for (var i = 0; i < 200; i++)
        {
            var place = new Vector2(random.Next(1920), random.Next(1080));
            if (game.Ask(() => One.Of<MarivelTutorialController>()!.Openings.Any(opening => SKRect.Inflate(opening, 8, 8).Contains(place.X, place.Y))))
                continue;
            if (i % 3 == 0)
                game.Drag(place, new(random.Next(1920), random.Next(1080)));
            else if (i % 3 == 1)
                game.Click(place.X, place.Y);
            else
                game.Strike(i % 2 == 0 ? Key.Tab : Key.Escape);
        }
        Assert.Equal((windows, true), game.Ask(static () => (Zell.PopUp.NavigationStackCount, One.Of<MarivelTutorialController>()!.Shown is not null)));
    }

    private static void TurnPages(Play game)
    {
        for (var page = 0; page < 3; page++)
        {
            game.Click("Continue");
            game.Pass(1);
        }
    }

    private static Play New(Desktop? desktop = null)
    {
        var preferences = new Preferences();
        preferences.Set("PlayerAge", 30);
        preferences.Set("HasShowngGDPR", 1);
        return new Play(MarivelProgram.Start, preferences: preferences, desktop: desktop);
    }

    /// <summary>The second of three pieces, the closing words, or a window.</summary>
    private static bool IsInTheMiddle(TutorialKeys step) => step switch
    {
        ItemsPlacement => One.Of<MarivelTutorialController>() is { Shown.Targets: [{ Name: "honey-coffee-table" }] },
        TutorialEnded => ZellSayDialog.IsBeingRead,
        _ => Zell.PopUp.IsAnyPopupOpen(),
    };

    /// <summary>Closes the game and comes back.</summary>
    private static Play Again(Play game)
    {
        using var before = game;
        return Play.From(before.Save(), $"{game.Clock.Now:yyyy-MM-dd HH:mm:ss}", MarivelProgram.Start);
    }

    /// <summary>What the player has at home, in the stock, the purse and the wardrobe, and how far they have come.</summary>
    private static string Belongings()
    {
        var room = MarivelGameManager.RoomSavedData!.Layouts[0];
        return string.Join('\n',
        [
            .. room.Placeables.Select(static piece => $"{piece.Item()!.DataName} {piece.GridPosition} {piece.View}").Order(),
            .. UserInventoryController.GetInventoryItemsIds().Order().Select(UserInventoryController.GetItem).Select(static item => $"{item!.GUID} {item.Total} {item.Left}"),
            $"{UICurrencyController.RaraCoins} coins, {UICurrencyController.Dollars} Zirivova, {SaveManager.GetPersistentVariable("CharacterCloth", "CharacterCloth_25_Shirt_003", 0)} new shirt, {PhotoMemory.All.Count()} photos, {LevelProgression.PlayerExperience} experience",
        ]);
    }

    /// <summary>A furnished home from which somebody begins at a step.</summary>
    private static Play At(TutorialKeys step) => new(() =>
    {
        if (TutorialManager.Finished(TutorialEnded) || !TutorialManager.Finished(CharacterSelection))
        {
            ReadyMadeFamily.MoveIn();
            TutorialManager.ResetFirstLaunch(from: step);
        }
        MarivelProgram.Start();
    });
}
