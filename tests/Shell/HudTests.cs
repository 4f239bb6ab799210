using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Game.Progression;
using Marivel.Game.Shell;
using Marivel.Game.Stores;
using Marivel.Look;
using Marivel.Look.Kit;

namespace Marivel.Tests.Shell;

public sealed class HudTests
{
    [Theory]
    [InlineData("en", 1920, 1080)]
    [InlineData("es", 1280, 960)]
    [InlineData("ar", 1280, 960)]
    [InlineData("es", 2520, 1080)]
    public void Everything_fits_into_any_window(string language, int width, int height)
    {
        var desktop = new Desktop();
        using var game = Begin(desktop);
        game.Do(() => Localization.SelectLanguage(language));
        desktop.Pixels = new(width, height);
        game.Click("Menu");
        game.Do(() => Scenes.FindByName("Hud")!.FindAll<Button>(inactiveToo: true).ForEach(button => button.Active = true));
        game.WaitUntilQuiet();
        game.Picture($"hud-{language}-{width}x{height}");
        Assert.Empty(game.Ask(Overlaps));
    }

    [Fact]
    public void Every_button_opens_something_that_closes_again()
    {
        using var game = Begin();
        foreach (var name in new[] { "Hud_Store", "Hud_Closet", "Hud_Quests", "Hud_Surprise", "More coin", "Level" })
            OpenAndClose(name);
        foreach (var name in new[] { "Menu_Gifts", "Menu_Memories", "Menu_Map", "Menu_Album", "Menu_More", "Menu_Settings" })
        {
            game.Click("Menu");
            OpenAndClose(name);
        }

        void OpenAndClose(string name)
        {
            game.Click(name);
            Assert.True(game.Ask(() => Zell.PopUp.IsAnyPopupOpen()), $"'{name}' opens nothing.");
            game.WaitUntilQuiet();
            game.Strike(Key.Escape);
            game.WaitUntilQuiet();
            Assert.False(game.Ask(() => Zell.PopUp.IsAnyPopupOpen()), $"What '{name}' opens does not close.");
            Assert.True(game.Ask(() => MarivelGameManager.House!.Rooms[0].Owner.IsActive), $"After '{name}' there is no house.");
        }
    }

    [Fact]
    public void Both_bars_share_one_guard_and_only_the_purses_stay_in_the_store()
    {
        using var game = Begin();
        var store = new Store();
        game.Do(() => Templates.Add("Popups/IAP_Container_Popup", () => new Stack().With(store = new Store())));
        game.Do(() => MarivelGameManager.BottomController.OpenQuestPopup());
        game.Pass(0.2);
        game.Do(() => MarivelGameManager.TopController.OpenIAPPopup());
        Assert.Null(store.Tab);
        game.WaitUntilQuiet();
        game.Do(() => Zell.PopUp.CloseAll());

        game.Do(() => MarivelGameManager.TopController.OpenIAPPopup());
        game.Pass(1.1);
        Assert.Equal(0, store.Tab);
        Assert.Equal((false, true, false), game.Ask(() => (Seen("House"), Seen("Currencies"), Seen("Level"))));
        Assert.Equal(Vector2.Zero, game.Ask(() => MarivelGameManager.BottomController.Owner.Scale));

        game.Do(() => Zell.PopUp.PopNavigationItem());
        game.Pass(1.1);
        game.Do(() => MarivelGameManager.BottomController.OpenAmazingIAP());
        Assert.Equal(3, store.Tab);

        static bool Seen(string name) => name == "House" ? MarivelGameManager.House!.Rooms[0].Owner.IsActive : Scenes.FindByName(name) is not null;
    }

    [Fact]
    public void A_bar_that_comes_back_answers_every_click_but_the_second_half_of_a_double_click()
    {
        using var game = Begin();
        var (bar, closet) = game.Ask(() => ((Control)MarivelGameManager.BottomController.Owner, MarivelGameManager.BottomController.CharacterButton.OnScreen));
        game.Click("Hud_Decorate");
        game.WaitUntilQuiet();
        var done = game.Ask(() => Scenes.FindAll<PushButton>().Find(each => each.Key == "Edit_Done")!.OnScreen);
        game.Click(done.MidX, done.MidY);
        game.Pass(0.35);
        game.Click(done.MidX, done.MidY);
        Assert.False(game.Ask(() => Zell.PopUp.IsAnyPopupOpen()));

        game.Click(closet.MidX, closet.MidY);
        Assert.NotNull(game.Ask(() => Scenes.Find<CharacterCustomizationPopup>()));

        game.WaitUntilQuiet();
        game.Do(() => Zell.PopUp.PopNavigationItem());
        Assert.True(bar.Interactable);
        game.Pass(1);
        Assert.Equal(Vector2.One, bar.Scale);
    }

    [Fact]
    public void Whoever_clicks_where_a_button_will_be_in_a_moment_hits_that_one()
    {
        using var game = Begin();
        var edit = game.Ask(static () => MarivelGameManager.BottomController.EditButton.OnScreen);
        game.Do(static () => Zell.PopUp.Open(GachaStorePopup.Name));
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.Pass(0.15);
        game.Click(edit.MidX, edit.MidY);
        Assert.IsType<EditModePopup>(game.Ask(static () => Zell.PopUp.Top));
    }

    [Theory]
    [InlineData("en", 2, "3")]
    [InlineData("en", 3, "4")]
    [InlineData("ko", 2, "3")]
    [InlineData("ko", 3, "5")]
    public void Some_languages_have_no_fourth_floor(string language, int floor, string shown)
    {
        using var game = Begin();
        game.Do(() =>
        {
            while (MarivelGameManager.TotalRooms < 13)
                MarivelGameManager.CreateNewRoom(resetActivities: false);
            Localization.SelectLanguage(language);
            MarivelGameManager.House!.LoadHouseFloor(floor);
        });
        game.Pass(3);
        Assert.Equal(shown, game.Ask(() => MarivelGameManager.BottomController.ElevatorTxt.Text));
    }

    [Fact]
    public void Whoever_has_turned_away_from_a_hint_is_not_followed_into_the_menu()
    {
        using var game = Begin();
        game.Do(() => MarivelGameManager.ShowQuestHint(QuestHint.ShowMemories));
        game.Pass(1.1);
        game.Click(960, 40);
        game.Pass(1);
        game.Click("Menu");
        game.Pass(1.5);
        Assert.True(game.Ask(static () => MarivelGameManager.TopController.MenuStatus));
        Assert.Null(game.Ask(static () => Scenes.Find<MarivelTutorialController>()!.Shown));
    }

    [Theory]
    [InlineData(0.3, false)]
    [InlineData(2, true)]
    public void Whoever_has_been_where_a_hint_led_is_not_led_there_again(double after, bool withKeys)
    {
        using var game = Begin();
        game.Do(() => MarivelGameManager.ShowQuestHint(QuestHint.ShowCharacterCustomization));
        game.Pass(after);
        var place = game.Ask(static () => MarivelGameManager.BottomController.CharacterButton.OnScreen);
        if (withKeys)
            game.Strike(Key.Enter);
        else
            game.Click(place.MidX, place.MidY);
        game.WaitFor(static () => Zell.PopUp.Top is CharacterCustomizationPopup, 3);
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.Null(game.Ask(static () => Scenes.Find<MarivelTutorialController>()!.Shown));
    }

    [Fact]
    public void A_hint_leads_through_the_menu_to_the_memories()
    {
        using var game = Begin();
        game.Do(() => MarivelGameManager.ShowQuestHint(QuestHint.ShowMemories));
        game.Pass(1.1);
        Assert.Equal("Menu", Shown());
        game.Click("Menu");
        game.Pass(1.5);
        Assert.Equal("Menu_Memories", Shown());
        game.Click(900, 900);
        Assert.Null(Shown());

        string? Shown() => game.Ask(() => Scenes.Find<MarivelTutorialController>()!.Shown?.Targets[0].Name);
    }

    [Fact]
    public void Half_a_level_leaves_the_meter_short_of_its_middle_and_the_last_one_fills_it()
    {
        using var game = Begin();
        game.Do(static () => LevelProgression.PlayerExperience = LevelProgression.TargetExperience / 2);
        Assert.Equal(0.45f, Shown());
        game.Do(static () => LevelProgression.PlayerLevel = MarivelGameManager.PlayerLevelCap);
        Assert.Equal(1, Shown());

        float Shown()
        {
            game.Pass(1.1);
            return game.Ask(static () => MarivelGameManager.TopController.LevelPin.LevelMeter!.Value);
        }
    }

    [Fact]
    public void New_things_are_tried_on_and_put_up_at_once()
    {
        using var game = Begin();
        game.Do(static () => CharacterCustomizationPopup.OpenAt(
            ClothSelectionType.Shirt, TradingManager.GetStore(TradingManager.AllClothesStore)!.GetAllProducts().First(static cloth => cloth.Name == "Shirt_001")));
        game.WaitUntilQuiet();
        Assert.Equal((ClothSelectionType.Shirt, "Shirt_001", false), game.Ask(static () =>
        {
            var closet = Scenes.Find<CharacterCustomizationPopup>()!;
            return (closet.CurrentClothType, ((Figure)closet.MainCharacter.Owner).Person.Shirt?.Name, MarivelGameManager.House!.Rooms[0].Owner.IsActive);
        }));
        game.Click("Close");
        game.WaitUntilQuiet();

        var piece = game.Ask(static () => (PlaceableItemData)WispItemsDatabase.GetItemByName("honey-armchair")!);
        game.Do(() =>
        {
            piece.GetInventoryItem().AddPersistent(1);
            MarivelGameManager.BottomController.OpenEditMode(piece);
        });
        game.WaitUntilQuiet();
        Assert.Same(piece, game.Ask(static () => MarivelGameManager.House!.SelectedRoom.CurrentPlaceable?.ItemData));
    }

    [Fact]
    public void Escape_asks_whether_to_leave()
    {
        var desktop = new Closing();
        using var game = Begin(desktop);
        game.Strike(Key.Escape);
        game.WaitFor("AppExitPopup");
        Assert.True(game.Ask(static () => Scenes.FindAll<SoundSource>().Exists(static source => source is { IsPlaying: true, Clip.Name: "MENU_OPEN" })));
        game.WaitUntilQuiet();
        game.Picture("leave");
        var leave = game.Ask(static () => ((Control)Scenes.FindByName("Exit_Leave")!).OnScreen);
        game.Click("Exit_Stay");
        game.WaitUntilQuiet();
        // Whoever closes a window with one stroke too many clicks on at home.
        game.Strike(Key.Escape);
        game.Pass(0.35);
        game.Click(leave.MidX, leave.MidY);
        Assert.False(desktop.IsClosed);
        game.Click("Exit_Leave");
        Assert.True(desktop.IsClosed);
    }

    [Fact]
    public void The_bars_leave_who_only_watches_and_return_with_the_pointer()
    {
        using var game = Begin();
        var bars = game.Ask(() => Scenes.Find<CanvasAutoHide>()!.CanvasToHide);
        game.Pass(31);
        Assert.Equal(0, bars.Opacity);
        game.Do(static () => Zell.PopUp.Open("IAP_Container_Popup"));
        game.Pass(1);
        Assert.Equal(1, bars.Opacity);
        game.Do(static () => Zell.PopUp.CloseAll());
        game.Pass(1);
        Assert.Equal(0, bars.Opacity);

        // Everybody in the house goes elsewhere, which is no reason to come back.
        game.Do(MarivelGameManager.ReloadScene);
        for (var seconds = 0.0; seconds < 4; seconds += 0.1)
        {
            game.Pass(0.1);
            Assert.Equal(0, bars.Opacity);
        }

        // Quick hands need not wait for the whole fade.
        var menu = game.Ask(static () => Scenes.FindByName("Menu") is Control button ? button.OnScreen : default);
        game.Do(() => Pointer.Move(new(menu.MidX, menu.MidY)));
        game.Pass(0.1);
        game.Click(menu.MidX, menu.MidY);
        game.Pass(1);
        Assert.Equal((1, true), (bars.Opacity, game.Ask(static () => Scenes.FindByName("Menu_Market") is { IsActive: true })));
    }

    [Fact]
    public void The_menu_wears_a_dot_until_a_window_was_opened_and_whenever_something_in_it_does()
    {
        using var game = Begin();
        Assert.True(HasDot());
        game.Do(WheelSpins.Begin);
        game.Pass(0.5);
        game.Picture("hud-menu-dot");
        Assert.True(HasDot());
        game.Click("Hud_Quests");
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.True(HasDot());
        game.Click("Menu");
        game.Click("Menu_Market");
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.False(HasDot());
        game.Clock.Pass(24 * 3600);
        game.Pass(1);
        Assert.True(HasDot());

        bool HasDot() => game.Ask(static () => MarivelGameManager.TopController.MenuAlert.Active);
    }

    private static Play Begin(Desktop? desktop = null)
    {
        var game = new Play(MarivelProgram.Start, desktop: desktop);
        game.WaitFor("TopBar");
        game.WaitFor(() => Scenes.Get(SplashScene.Name) is null);
        game.WaitUntilQuiet();
        return game;
    }

    /// <summary>Buttons that stick out of the window or lie over each other.</summary>
    private static List<string> Overlaps()
    {
        var buttons = Scenes.FindByName("Hud")!.FindAll<Button>();
        var window = SKRect.Create(Screen.Size.X, Screen.Size.Y);
        var faults = buttons.FindAll(each => !window.Contains(each.OnScreen)).ConvertAll(each => $"{each.Name} leaves the window");
        foreach (var (index, one) in buttons.Index())
        {
            faults.AddRange(buttons.Skip(index + 1).Where(other => !other.IsBelow(one) && !one.IsBelow(other) && one.OnScreen.IntersectsWith(other.OnScreen))
                .Select(other => $"{one.Name} and {other.Name} overlap"));
        }
        return faults;
    }

    private sealed class Store : ModalWithClosePopup, IHasTabs
    {
        public Store() => Surroundings = new() { House = false, Bars = Bars.Currencies };

        public int? Tab { get; private set; }

        public void ShowMenu(int tab) => Tab = tab;
    }

    private sealed class Closing : Desktop
    {
        public bool IsClosed { get; private set; }

        public override void Close() => IsClosed = true;
    }
}
