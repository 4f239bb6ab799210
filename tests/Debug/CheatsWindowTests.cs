using Marivel.Game;
using Marivel.Game.Debug;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Tests.Dialogue;

namespace Marivel.Tests.Debug;

public sealed class CheatsWindowTests : IDisposable
{
    private const string LastPage = "Troupe";

    private readonly Play game = new(MarivelProgram.Start, at: "2024-03-03 14:05", debug: true);

    private string Result => Text("Result");

    private TimeSpan Offset => game.Ask(static () => NTimeManager.OverwrittenTime);

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_clock_is_moved_by_days_and_hours()
    {
        Open("Time");
        game.Picture("cheats-time");
        game.WaitFor("Current: 03/03/2024 02:05 PM");

        Fill("Days", "2");
        Fill("Hours", "-3");
        game.Click("Overwrite");
        Assert.Equal((TimeSpan.FromHours(45), "Cheat Result: Time Overwritten"), (Offset, Result));
        game.WaitFor("Overwritten: 05/03/2024 11:05 AM");

        Fill("Days", "1");
        Fill("Hours", "");
        game.Click("Overwrite");
        game.Click("Overwrite");
        Assert.Equal(TimeSpan.FromDays(1), Offset);
        game.Click("Reset");
        Assert.Equal((TimeSpan.Zero, "Cheat Result: Time Reset"), (Offset, Result));

        game.Click("Reload scene");
        Assert.Equal("Cheat Result: Scene Reloaded", Result);
        game.WaitFor(() => !Zell.PopUp.IsAnyPopupOpen());
    }

    [Fact]
    public void Variables_of_a_collection_are_saved_together()
    {
        Open("Save variables");
        Assert.Null(game.Ask(static () => Scenes.FindByName("Activities")?.Parent as ScrollList));
        game.Click("Currency");
        Edit("Currency:Currency_2_RaraCoins", "5");
        Edit("Currency:Currency_3_Tickets", "7");
        Edit("Currency:Currency_3_Tickets", "8");
        Assert.Equal("Cheat Result: 2 changes wait", Result);
        game.Click("Return");
        game.Click("User");
        Fill("Filter", "PlayerExperience");
        Edit("User:PlayerExperience", "12");
        game.Picture("cheats-vars");
        game.Click("Return");
        game.Click("Currency");
        game.Click("Save changes");

        Assert.Equal((5, 8, 0), game.Ask(static () => (UICurrencyController.RaraCoins, UICurrencyController.Dollars, LevelProgression.PlayerExperience)));
        Assert.True(game.Ask(static () => ((Button)Scenes.FindByName("User")!).Selected));

        game.Click("Close");
        game.WaitUntilQuiet();
        game.WaitFor("5");
        Open("Save variables");
        game.Click("User");
        Fill("Filter", "PlayerExperience");
        game.Click("Changed");
        game.Click("Return");
        Assert.False(game.Ask(static () => ((Button)Scenes.FindByName("User")!).Selected));
        Assert.Null(game.Ask(static () => Scenes.FindByName("Save changes")));
    }

    [Fact]
    public void A_filter_finds_variables_of_every_collection()
    {
        Open("Save variables");
        Fill("Filter", "a");
        var list = game.Ask(static () => Scenes.FindByName("Activities:ActivitiesAppearDates")!.Parent as ScrollList)!;
        game.Do(() => list.Progress = 1);
        game.Frame();
        Assert.Equal((true, 15), (game.Ask(() => list.RowOf(14) is not null), game.Ask(() => list.Children.Count) + FirstRow()));

        int FirstRow() => Enumerable.Range(0, 15).First(index => game.Ask(() => list.RowOf(index)) is not null);
    }

    [Fact]
    public void What_does_not_parse_is_not_saved()
    {
        Open("Save variables");
        game.Click("Dates");
        var before = Value("Dates:GameStartDate");
        FillIn("Dates:GameStartDate", "Seconds", "99");
        FillIn("Dates:FreeClothingReloadTime", "Seconds", "30");
        FillIn("Dates:FreeClothingReloadTime", "Milliseconds", "50");
        game.Click("Save changes");
        Assert.Equal("Cheat Result: Not saved, no such value: Dates:GameStartDate", Result);
        Assert.Equal(before, Value("Dates:GameStartDate"));
        Assert.Equal(new DateTime(1, 1, 1, 0, 0, 30, 50), game.Ask(static () => SaveManager.GetPersistentVariable<DateTime>("Dates:FreeClothingReloadTime")));
        Assert.Equal(1, game.Ask(static () => PendingEdits.Current.Count));
        game.Click("Cancel");
        Assert.Equal(0, game.Ask(static () => PendingEdits.Current.Count));
    }

    [Fact]
    public void Dates_are_picked_and_values_copied()
    {
        Open("Save variables");
        game.Click("Dates");
        game.Click("Date");
        Fill("Year", "2023");
        Fill("Month", "2");
        Fill("Day", "31");
        game.Click("OK");
        game.WaitFor("2023-2-28");
        game.Click(800, 320);
        game.Click("Copy");
        Assert.Equal("2023-2-28 0:0:0.000", game.Device.Desktop.Clipboard);
        game.Device.Desktop.Clipboard = "the day before yesterday";
        game.Click("Paste");
        game.Click("Save changes");
        Assert.StartsWith("Cheat Result: Not saved, no such value", Result);
    }

    [Fact]
    public void Cheats_run_with_typed_arguments()
    {
        Open("Cheat methods");
        game.Click("TestCheatsDefinition");
        game.Click("Unfold DoSomethingWithParametersA");
        Fill("Argument integer", "12");
        Fill("Argument text", "x");
        game.Picture("cheats-methods");
        game.Click("Apply");
        Assert.Contains("AAA with parameters int: 12, string: x", game.Errors);
        Assert.Equal(("0", ""), (Typed("Argument integer"), Typed("Argument text")));
    }

    [Fact]
    public void The_log_can_be_read_searched_and_copied()
    {
        game.Do(static () => Log.Error("The roof leaks\nhere"));
        Open("Log");
        game.Click("Counted events");
        game.Click("Return");
        game.Click("Errors");
        game.Picture("cheats-log");
        Fill("Filter", "ROOF");
        game.Click("The roof leaks");
        Assert.Equal("The roof leaks\nhere", game.Device.Desktop.Clipboard);
        Assert.Equal([game.Device.Desktop.Clipboard], game.Errors);
    }

    [Fact]
    public void The_house_the_bars_and_the_quests_follow()
    {
        Open("Game");
        game.Picture("cheats-game");
        Fill("Coins", "5");
        game.Click("Set coins");
        Fill("To level", "8");
        game.Click("Set level");
        Assert.Equal("Cheat Result: PlayerLevel changed to 8 Succesfully", Result);
        Fill("Number", "3");
        game.Click("Set rooms");
        game.WaitUntilQuiet();
        game.Picture("cheats-followed");
        Open("Game");
        Fill("Activity id", "1510");
        game.Click("Place in room");
        Assert.Equal("Cheat Result: Placed (1510) 1510_Samira_Visit", Result);
        game.Click("Unlock activity");
        Assert.Equal(1510, Assert.Single(game.Ask(static () => NActivityExclusionsManager.ForcedToUnlockActivities)).Id);
        game.Click("Lock again");
        Assert.Empty(game.Ask(static () => NActivityExclusionsManager.ForcedToUnlockActivities));
        Assert.Contains(1510, game.Ask(static () => MarivelGameManager.House!.SelectedRoom.Activities.Controllers.Select(static each => each.Id)));
        Assert.Equal((5, 8, 3), game.Ask(static () => (UICurrencyController.RaraCoins, LevelProgression.PlayerLevel, MarivelGameManager.TotalRooms)));

        var quests = game.Ask(static () => QuestManager.GetActiveQuests());
        Open("Game");
        game.Click("Go to 23:59:30");
        game.Click("Go to 23:59:30");
        Assert.Equal("Cheat Result: It is 04/03/2024 23:59:30", Result);
        game.Click("New day");
        game.WaitUntilQuiet();
        Assert.Equal(new DateTime(2024, 3, 5, 23, 59, 59), game.Ask(static () => SaveManager.GetPersistentVariable<DateTime>("Dates:NextQuestsReload")));
        Assert.NotEqual(quests, game.Ask(static () => QuestManager.GetActiveQuests()));
    }

    [Fact]
    public void Items_are_added_as_many_as_make_sense()
    {
        Open("Game");
        var item = game.Ask(static () => WispItemsDatabase.GetAllItems()[3]);
        Fill("Item id or name", $"{item.ID}");
        foreach (var (quantity, added) in new[] { ("500", 99), ("0", 1), ("", 1) })
        {
            var before = Count();
            Fill("Quantity", quantity);
            game.Click("Add item");
            Assert.Equal(before + added, Count());
        }
        Fill("Item id or name", "no such thing");
        game.Click("Add item");
        Assert.Equal("Cheat Result: Item no such thing does not exist in inventory", Result);
        game.Click("Unlock all furniture");
        Assert.True(Count() >= 99);
        Assert.Equal(0, game.Ask(static () => WispItemsDatabase.GetItemByID(PlaceableItemData.AnywhereOnTheFloor)!.GetUserInventoryTotal()));

        int Count() => game.Ask(() => UserInventoryController.GetItem(item.Guid)?.Total ?? 0);
    }

    [Fact]
    public void The_tutorial_is_over_or_begins_anew()
    {
        Open("Game");
        game.Click("Skip tutorial");
        game.WaitFor("Splash");
        Assert.True(game.Ask(static () => TutorialManager.Finished(TutorialKeys.TutorialEnded)));
        game.Pass(1);
        Open("Game");
        game.Click("Restart tutorial");
        game.WaitFor("Splash");
        Assert.False(game.Ask(static () => TutorialManager.Finished(TutorialKeys.TutorialEnded)));
    }

    [Fact]
    public void Hints_are_explained_once_more()
    {
        foreach (var hint in new[] { "ShowTaskList", "BuyANewRoom", "BuyANewRoom" })
        {
            Open("Services");
            game.Do(() => Scenes.FindAll<DropDown>().Find(static each => each.Name == "Hint")!.Index = HintTeacher.All()
                .Select(static each => $"{each.Key}")
                .ToList()
                .FindIndex(key => key.EndsWith(hint)));
            game.Click("Explain it");
            game.WaitFor(static () => One.Of<MarivelTutorialController>()!.IsSeen, 15);
            game.Click(game.Ask(static () => One.Of<MarivelTutorialController>()!.Shown!.Targets[0].Name));
            game.WaitUntilQuiet();
            game.Do(static () => Zell.PopUp.CloseAll());
        }
    }

    [Fact]
    public void Resetting_begins_a_new_game()
    {
        game.Do(static () => UICurrencyController.RaraCoins = 77);
        Open("Game");
        game.Click("Reset game");
        game.WaitFor("Splash");
        Assert.Equal(245, game.Ask(static () => UICurrencyController.RaraCoins));
    }

    [Fact]
    public void The_menu_keeps_a_button_for_testers_until_they_take_it_away()
    {
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Click("Menu");
        game.WaitUntilQuiet();
        game.Picture("cheats-menu");
        game.Click("Menu_QA");
        game.WaitFor("CheatsPopup");
        foreach (var count in new[] { 0, 1, 0 })
        {
            game.Click("Keep");
            game.Pass(0.6);
            Assert.Equal(count, game.Ask(static () => Scenes.FindAll<Button>(inactiveToo: true).Count(static button => button.Name == "Menu_QA")));
        }
        game.Leave("restart");
        Assert.False(game.Device.Preferences.Has("QA_MENU"));
    }

    [Fact]
    public void The_weather_is_chosen_from_a_list_that_opens_in_its_place_in_every_language()
    {
        game.Do(static () => Localization.SelectLanguage("ar"));
        Open("Game");
        game.Click("Weather today");
        var (field, choice) = game.Ask(static () => (((Control)Scenes.FindByName("Weather today")!).OnScreen, ((Control)Scenes.FindByName("Snowy")!).OnScreen));
        Assert.InRange(choice.MidX, field.Left, field.Right);
        game.Click("Snowy");
        game.Click("Set weather");
        game.WaitUntilQuiet();
        Assert.Equal(Weather.Snowy, game.Ask(static () => WeatherManager.GetTodayWeather()!.Type));
        Assert.Equal(game.Ask(static () => WeatherManager.GetTodayWeather()!.DegreesText), game.Ask(static () => Scenes.Find<WeatherInfoPin>()!.TemperatureDisplay.Text));
    }

    [Fact]
    public void Testers_choose_who_plays_and_walk_from_scene_to_scene()
    {
        Open(LastPage);
        game.Picture("cheats-troupe");
        game.Click("Snail");
        game.Click("2012_Basil_Snail");
        game.Click("Play with those who are marked");
        game.WaitFor(static () => NSceneManager.IsReady && NSceneManager.CurrentScene?.GetGeneratedActivityControllerById(2012) is not null);

        game.LeavePlay();
        Open(LastPage);
        game.Click("How the last cast was chosen");
        game.Picture("cheats-troupe-steps");
        game.Click("Return");
        game.Click("Go to the next scene of MushromVillage");
        game.WaitFor(static () => NSceneManager.IsReady && NSceneManager.CurrentScene?.SceneData.Id == 2);
    }

    [Fact]
    public void Players_have_no_such_window()
    {
        using var players = new Play(MarivelProgram.Start);
        players.WaitFor("TopBar");
        players.Do(static () => Pointer.Key(Key.C));
        players.Strike(Key.H);
        players.Do(static () => VaruvederadazCheats.OpenCheatsPopup());
        players.Pass(1);
        Assert.False(players.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
        Assert.Null(players.Ask(static () => Scenes.FindByName("Testers")));
        Assert.Equal(["There's no popup called CheatsPopup on resources"], players.Errors);
    }

    private void Open(string page)
    {
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(() => Pointer.Key(Key.C));
        game.Strike(Key.H);
        game.Do(() => Pointer.Key(Key.C, down: false));
        game.WaitFor("CheatsPopup");
        game.Pass(0.5);
        if (page == "Game")
            return;
        game.Click("Pages");
        if (page == LastPage)
            game.Wheel("Replay", -20);
        game.Click(page);
    }

    private void Edit(string variable, string value) => FillIn(variable, "Value", value);

    private void FillIn(string row, string name, string text)
    {
        game.Do(() => ((TextField)Scenes.FindByName(row)!.Find(name)!).Focus());
        Retype(text);
    }

    private void Fill(string field, string text)
    {
        game.Click(field);
        Retype(text);
    }

    private void Retype(string text)
    {
        game.Strike(Key.Control, Key.A);
        game.Strike(Key.Delete);
        game.Type(text);
    }

    private string Value(string path) => game.Ask(() => SaveManager.GetPersistentVariableBase(path)!.Value);

    private string Text(string name) => game.Ask(() => ((Label)Scenes.FindByName(name)!).Text);

    private string Typed(string name) => game.Ask(() => ((TextField)Scenes.FindByName(name)!).Text);
}
