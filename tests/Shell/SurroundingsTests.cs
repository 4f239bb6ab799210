using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Game.Shell;
using Marivel.Game.Stores;
using Marivel.Tests.House;

namespace Marivel.Tests.Shell;

/// <summary>Whatever was opened over whatever else: afterwards the player is at home.</summary>
public sealed class SurroundingsTests
{
    /// <summary>Those in which the family grows, a match ends or the couple is out can't just be left, and have tests of their own.</summary>
    private static readonly string[] elsewhere =
    [
        "EventRoomPopup",
        "OwedKeepsakePopup",
        "TutorialUIPopup",
        "NewPetBFD",
        "PetSelectNamePopup",
        "StreetPetSelectorPopup",
        "MinigamesBFDPopup",
        "MinigamesFailBFDPopup",
        "ProgrammePopup",
        "StageCurtainPopup",
    ];

    [Theory]
    [InlineData("Escape", 1)]
    [InlineData("button", 2)]
    [InlineData("all closed", 3)]
    public void After_any_window_over_any_other_everything_is_as_it_was(string way, int apart)
    {
        using var game = Home.Of(4);
        Settle(game);
        var before = game.Ask(Seen);
        var names = game.Ask(Names);
        var faults = new List<string>();
        foreach (var (i, lower) in names.Index())
        {
            var upper = names[(i + apart) % names.Count];
            Open(game, lower);
            Open(game, upper);
            Leave(game, way);
            game.Pass(2);
            if (game.Ask(Seen) is var after && after != before)
                faults.Add($"{upper} over {lower}: {after}");
        }
        Assert.True(faults.Count == 0, $"{before}\n{string.Join('\n', faults)}");
        Assert.DoesNotContain(game.Log, static line => line.Text.Contains("Exception"));
    }

    [Fact]
    public void A_window_that_was_covered_comes_back_as_it_was()
    {
        using var game = Home.Of(1);
        Settle(game);
        var faults = game.Ask(static () => Found.Each<NamedPopup>().Where(static popup => popup is not TestersPopup).Where(IsChanged).Select(static popup => popup.Name).ToArray());
        Assert.Empty(faults);

        static bool IsChanged(NamedPopup popup)
        {
            var window = popup.Make();
            if (window.Get<Animator>() is not { } motion || !motion.Has("open"))
                return false;
            Play("open");
            var before = Parts();
            Play("close");
            Play("open");
            return !Parts().SequenceEqual(before);

            void Play(string state)
            {
                var clip = motion.Clips.Find(clip => clip.Name == state)!;
                for (var part = 0; part <= 4; part++)
                    clip.Pose(part / 4f);
            }

            (Vector2, Vector2, float, float?)[] Parts() =>
                [.. window.FindAll<SceneObject>(inactiveToo: true).Select(static part => (part.Position, part.Scale, part.Angle, (part as IFades)?.Opacity))];
        }
    }

    [Theory]
    [InlineData("SettingsPopup")]
    [InlineData(LootboxDeliveryPopup.Name)]
    public void Nothing_beside_a_window_can_be_touched(string name)
    {
        using var game = Home.Of(1);
        Settle(game);
        game.Do(static () =>
        {
            MarivelGameManager.IdleLoopManager.SetNextPartnerReward(NTimeManager.CurrentTime.AddHours(1));
            MarivelGameManager.IdleLoopManager.SetupPartnerLootbox();
        });
        Open(game, name);
        foreach (var point in new Vector2[] { new(60, 60), new(960, 30), new(1850, 60), new(60, 540), new(1880, 540), new(100, 1000), new(960, 1060), new(1820, 1000) })
            Assert.True(game.Ask(() => Pointer.Under(point)[0].IsBelow(Zell.PopUp.Top!.Owner)), $"{point}");
    }

    [Fact]
    public void Nothing_that_leaves_for_a_window_can_be_touched()
    {
        using var game = Home.Of(4, "2024-11-29 09:57");
        Settle(game);
        var places = Enumerable.Range(0, 48 * 27).Select(static i => new Vector2(20 + 40 * (i % 48), 20 + 40 * (i / 48))).ToArray();
        places = game.Ask(() => Array.FindAll(places, IsAnybodyThere));
        Assert.NotEmpty(places);
        game.Do(static () => Zell.PopUp.Open("MinigamesLauncherPopup"));
        for (var frame = 0; frame < 12; frame++)
        {
            game.Frame();
            Assert.Empty(game.Ask(() => Array.FindAll(places, IsAnybodyThere)));
        }

        static bool IsAnybodyThere(Vector2 place) => Pointer.Under(place) is [not Control, ..];
    }

    [Fact]
    public void The_purse_on_the_quests_lies_on_no_window_above_them()
    {
        using var game = Home.Of(1);
        Settle(game);
        game.Click("Hud_Quests");
        game.WaitUntilQuiet();
        var purse = game.Ask(Purse);
        game.Click("QuestLevel");
        game.WaitUntilQuiet();
        game.Picture("level-over-quests");
        Assert.True(game.Ask(() => Pointer.Under(purse)[0].IsBelow(Zell.PopUp.Top!.Owner)));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.Equal(purse, game.Ask(Purse));

        static Vector2 Purse() => Scenes.FindByName("More coin") is Control { OnScreen: var place } ? new(place.MidX, place.MidY) : default;
    }

    [Fact]
    public void The_bar_behind_the_menu_does_not_flash_up_over_what_is_opened_from_there()
    {
        using var game = Home.Of(1);
        Settle(game);
        Open(game, "MainMenuPopup");
        game.Click("Menu_Map");
        Assert.Equal((true, 0), game.Ask(static () => (Zell.PopUp.Top is MapPopup, Scenes.FindByName("BottomBar")!.Scale.Y)));
    }

    [Fact]
    public void The_bar_behind_the_next_level_does_not_flash_up_over_the_quests_below()
    {
        using var game = Home.Of(1);
        Settle(game);
        Open(game, "QuestsPopup");
        game.Click("QuestLevel");
        game.Pass(1);
        game.Click("Close");
        Assert.Equal((true, 0), game.Ask(static () => (Zell.PopUp.Top is QuestsPopup, Scenes.FindByName("BottomBar")!.Scale.Y)));
    }

    [Fact]
    public void What_a_question_is_about_hides_and_comes_back_with_it()
    {
        using var game = Home.Of(1);
        Settle(game);
        game.Do(static () => UICurrencyController.Dollars = 500);
        Open(game, MapPopup.Name);
        game.Click("NewRoom");
        game.WaitUntilQuiet();
        game.Click("More gem");
        game.WaitUntilQuiet();
        game.Picture("shop-over-question");
        Assert.Equal(["IAP_Container_Popup"], game.Ask(SeenWindows));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Picture("question-after-shop");
        Assert.Equal([MapPopup.Name, "ConfirmPurchasePopup"], game.Ask(SeenWindows));

        static string[] SeenWindows() =>
            [.. Scenes.FindAll<NavigationItem>().Where(static window => window.Owner is Control { Opacity: > 0 }).Select(static window => window.ScreenName)];
    }

    /// <summary>Also when it takes the place of another one.</summary>
    [Fact]
    public void A_question_always_stands_before_the_house_alone()
    {
        using var game = Home.Of(1);
        Settle(game);
        game.Do(static () => Zell.PopUp.AskToLeave());
        game.Pass(1);
        var usual = Corners();
        game.Do(static () => Zell.PopUp.PopNavigationItem());
        game.Pass(1);
        Assert.False(IsAsUsual());
        Open(game, "SettingsPopup");
        game.Do(static () => Zell.PopUp.PopNavigationItem());
        game.Do(static () => Zell.PopUp.AskToLeave());
        game.Pass(1);
        Assert.True(IsAsUsual());

        // Where level, menu and store are.
        SKColor[] Corners() => [game.PixelAt(70, 60), game.PixelAt(1850, 60), game.PixelAt(80, 1000)];
        bool IsAsUsual() => Corners().Zip(usual).All(static each => Math.Abs(each.First.Red - each.Second.Red) + Math.Abs(each.First.Blue - each.Second.Blue) < 24);
    }

    [Fact]
    public void A_question_before_a_place_to_go_to_hides_the_house_in_a_window_that_grows_meanwhile()
    {
        var desktop = new Desktop();
        using var game = Home.Of(1, desktop: desktop);
        Settle(game);
        Open(game, MapPopup.Name);
        game.Do(static () => Zell.PopUp.AskToLeave());
        game.Pass(1);
        desktop.Pixels = new(2560, 1080);
        game.Pass(1);
        game.Picture("question-in-wider-window");
        var (left, right) = (game.PixelAt(60, 700), game.PixelAt(2500, 700));
        Assert.InRange(Math.Abs(left.Red - right.Red) + Math.Abs(left.Green - right.Green) + Math.Abs(left.Blue - right.Blue), 0, 24);
    }

    [Fact]
    public void Music_goes_on_where_it_was_left_at_home_and_in_stores()
    {
        using var game = Home.Of(2);
        Settle(game);
        var (home, before) = game.Ask(static () => (Zell.PopUp.Home.Music!, Zell.AudioManager.GetCurrentTimeForMusic(Zell.PopUp.Home.Music!)));
        game.Do(static () => Zell.PopUp.Open("IAP_Container_Popup"));
        game.Pass(6);
        Assert.Equal(0, game.Ask(() => Zell.AudioManager.GetCurrentTimeForMusic(home)));
        game.Do(static () => Zell.PopUp.CloseAll());
        game.Pass(1);
        Assert.InRange(game.Ask(() => Zell.AudioManager.GetCurrentTimeForMusic(home)), before + 0.9f, before + 2);
        game.Do(static () => Zell.PopUp.Open("IAP_Container_Popup"));
        game.Pass(1);
        Assert.InRange(game.Ask(static () => Zell.AudioManager.GetCurrentTimeForMusic("Shop")), 6.9f, 8);
    }

    [Fact]
    public void After_a_restart_everything_is_as_it_was()
    {
        using var game = Home.Of(4);
        Settle(game);
        var before = game.Ask(Seen);
        Open(game, MapPopup.Name);
        Open(game, CharacterCustomizationPopup.Name);
        game.Do(static () => WhatsNewController.LastViewedWhatsNew = WhatsNewController.GetAvailableData()!.Name);
        game.Leave("restart");
        Settle(game);
        Assert.Equal(before, game.Ask(Seen));
    }

    [Fact]
    public void The_testers_window_over_a_new_room_leads_back_to_the_house()
    {
        using var game = new Play(MarivelProgram.Start, debug: true);
        Settle(game);
        var before = game.Ask(Seen);
        game.Do(static () => UICurrencyController.Dollars = 1000);
        Open(game, MapPopup.Name);
        game.Do(NewRoom.Ask);
        game.Click("Buy");
        game.WaitFor(NewRoomReveal.Name);
        Open(game, "CheatsPopup");
        Leave(game, "Escape");
        game.Pass(2);
        var after = game.Ask(Seen);
        Assert.Equal((before, 2), (after with { View = before.View }, game.Ask(static () => MarivelGameManager.TotalRooms)));
    }

    [Theory]
    [InlineData("More coin")]
    [InlineData("Hud_Quests")]
    [InlineData("Hud_Closet")]
    public void Windows_leave_the_view_as_the_player_chose_it(string button)
    {
        using var game = Home.Of(4);
        Settle(game);
        game.Do(static () => (Camera.Main.Size, Camera.Main.Position) = (3, new Vector2(2, 3)));
        game.Pass(2);
        var before = game.Ask(Seen);
        foreach (var way in new[] { "button", "Escape" })
        {
            game.Click(button);
            game.Pass(1);
            Leave(game, way);
            game.Pass(2);
            Assert.Equal(before, game.Ask(Seen));
        }
    }

    [Fact]
    public void The_view_stays_where_it_is_while_something_locks_it()
    {
        using var game = Home.Of(4);
        Settle(game);
        Assert.Equal(game.Ask(Seen).View, After(isLocked: true));
        Assert.NotEqual(game.Ask(Seen).View, After(isLocked: false));

        string After(bool isLocked)
        {
            game.Do(() => Zell.PopUp.Away = new() { LocksView = isLocked });
            game.Drag(new Vector2(200, 300), new Vector2(500, 400));
            game.Do(static () => Pointer.Wheel(new Vector2(200, 300), new(0, 3)));
            game.Pass(1);
            return game.Ask(Seen).View;
        }
    }

    [Fact]
    public void Backdrops_drift_for_a_while_and_then_rest()
    {
        using var game = Home.Of(1);
        Settle(game);
        Open(game, GachaStorePopup.Name);
        Assert.NotEqual(Drifted(), Drifted());
        game.Pass(20);
        Assert.Equal(Drifted(), Drifted());
        game.Do(static () => Pointer.Move(new Vector2(200, 300)));
        Assert.Equal(Drifted(), Drifted());
        Open(game, CharacterCustomizationPopup.Name);
        Assert.NotEqual(Drifted(), Drifted());

        Vector2 Drifted()
        {
            game.Pass(1);
            return game.Ask(static () => Scenes.Find<BackgroundLayoutController>()!.BackroundImage.Scroll);
        }
    }

    [Theory]
    [InlineData(CharacterCustomizationPopup.Name)]
    [InlineData(GachaStorePopup.Name)]
    public void A_window_that_hides_the_house_is_soon_painted_and_costs_next_to_nothing(string name)
    {
        using var game = Home.Of(1, desktop: new Desktop { Pixels = new SKSizeI(640, 360) });
        Settle(game);
        Open(game, name);
        using var surface = SKSurface.Create(new SKImageInfo(640, 360, SKColorType.Rgba8888));
        var shown = new Shown { IsHeld = true };
        Assert.Contains(Enumerable.Range(0, 60), second => Painted(second) < 1);

        float Painted(int second)
        {
            game.Do(() => Pointer.Move(new Vector2(700 + second % 2, 20)));
            return Enumerable.Range(0, 30).Sum(_ =>
            {
                game.Frame(canvas: surface.Canvas, shown: shown);
                return shown.Parts.Sum(static part => part.Width * part.Height) / (640 * 360f);
            });
        }
    }

    private static void Settle(Play game)
    {
        game.WaitFor("TopBar");
        game.WaitFor(() => Scenes.Get(SplashScene.Name) is null);
        game.WaitUntilQuiet();
        game.Pass(2);
    }

    private static List<string> Names() =>
    [
        "QuestsPopup", .. Found.Each<NamedPopup>().Where(static popup => popup is not TestersPopup).Select(static popup => popup.Name).Except(elsewhere),
    ];

    private static void Open(Play game, string name)
    {
        game.Do(() => Open(name));
        game.Pass(0.8);
    }

    private static void Open(string name)
    {
        if (name == EditModePopup.Name)
            EditModePopup.OpenWith(null);
        else if (name == ItemBFD.Name)
            ItemBFD.Reveal(static reveal => reveal.SetupCurrency(5, WispCurrencies.RaraCoins));
        else if (Scenes.FindAll<ModalWithClosePopup>(inactiveToo: true).Find(popup => popup.Owner.Name == name) is { } kept)
            Push(kept);
        else if (Zell.PopUp.GetPopup<NavigationItem>(name) is { } made)
            Push(made);
    }

    private static void Push(NavigationItem popup)
    {
        (popup as ModalPopup)?.SetOnAccept(Zell.PopUp.PopNavigationItem);
        (popup as ModalWithClosePopup)?.SetonClose(Zell.PopUp.PopNavigationItem);
        (popup as ConfirmationPopup)?.SetOnCancel(Zell.PopUp.PopNavigationItem);
        Zell.PopUp.PushNavigationItem(popup);
    }

    private static void Leave(Play game, string way)
    {
        for (var tries = 0; tries < 8 && game.Ask(() => Zell.PopUp.IsAnyPopupOpen()); tries++)
        {
            if (way == "Escape")
                game.Strike(Key.Escape);
            else if (way == "all closed")
                game.Do(() => Zell.PopUp.CloseAll());
            else if (game.Ask(WayOut) is { } button)
                game.Click(button.X, button.Y);
            game.Pass(1.2);
        }
    }

    private static Vector2? WayOut()
    {
        var button = Zell.PopUp.Top switch
        {
            ModalWithClosePopup { CloseButton: { IsActive: true } close } => close,
            ConfirmationPopup question => question.CancelButton,
            ModalPopup popup => popup.AcceptButton,
            _ => null,
        };
        return button is { OnScreen: var place } ? new Vector2(place.MidX, place.MidY) : null;
    }

    private static Sight Seen() => new(
        Zell.PopUp.IsAnyPopupOpen(),
        MarivelGameManager.House!.Rooms[0].Owner.IsActive,
        MarivelGameManager.House!.InEditMode,
        Scenes.Find<BackgroundLayoutController>()!.Container.IsActive,
        MarivelGameManager.TopController is { BarStatus: true, Owner: Control { Interactable: true } },
        MarivelGameManager.BottomController.Owner is Control { Interactable: true, Scale.X: 1 },
        $"{Camera.Main.Position:0.00} {Camera.Main.Size:0.00}",
        WispCameraController.AllowSwipe && WispCameraController.AllowZoom && PopupNavigationController.AllowBackButton,
        string.Join(' ', new[] { "BGM1", "Tutorial", "Closet" }.Where(static music => Zell.AudioManager.GetCurrentTimeForMusic(music) > 0)));

    private sealed record Sight(bool Window, bool House, bool InEditMode, bool Backdrop, bool TopBar, bool BottomBar, string View, bool IsFree, string Music);
}
