using Marivel.Game;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.People;

namespace Marivel.Tests.Core;

public sealed class SaveTests
{
    private const string Coins = "ae82e4e5-897a-4051-94b0-5549c793f627";
    private static readonly PersistentVariable<int> coins = new(Coins, "Currency", "Currency_2_RaraCoins");
    private static readonly PersistentVariable<string> name = PersistentVariable.Of("User", "MainCharacterName", "");

    [Fact]
    public void A_burst_of_changes_is_written_once_three_seconds_after_the_last()
    {
        using var play = Start();
        Assert.Equal("[]", Stored(play));
        Assert.Equal(245, play.Ask(() => coins.Value));

        for (var taps = 0; taps < 5; taps++)
        {
            play.Do(() => coins.Value++);
            play.Pass(1);
        }
        play.Pass(1.9);
        Assert.Equal("[]", Stored(play));
        play.Pass(0.2);
        Assert.Equal($$"""[{"value":"250","IdVariable":"{{Coins}}"}]""", Stored(play));
    }

    [Fact]
    public void Values_stand_in_the_order_in_which_they_were_first_written()
    {
        using var play = Start();
        play.Do(() => coins.Value = 1);
        play.Do(() => name.Value = "a\"b");
        play.Do(() => coins.Value = 2);
        Assert.Equal(
            $$"""[{"value":"2","IdVariable":"{{Coins}}"},{"value":"a\"b","IdVariable":"{{play.Ask(() => name.IdVariable)}}"}]""",
            play.Ask(SaveManager.MakeBackup));
    }

    [Fact]
    public void Changes_that_never_pause_are_written_all_the_same()
    {
        using var play = Start();
        for (var second = 0; second < 31; second++)
        {
            play.Do(() => coins.Value++);
            play.Pass(1);
        }
        Assert.Contains("\"275\"", Stored(play));
    }

    public static TheoryData<Action> Gains => new()
    {
        static () => UICurrencyController.Grant(WispCurrencies.Vudevad, 5),
        static () => UICurrencyController.TryPay(WispCurrencies.RaraCoins, 100),
        static () => InventoriesRecord.GetInventoryDictionary(eInventoryType.Items)!.InventoryObjects[0].AddPersistent(1),
        static () => WispItemsDatabase.GetAllItems()[0].GetInventoryItem().AddPersistent(1),
        static () => PhotoMemory.Add("photo", new DateTime(2024, 3, 5), new SKSizeI(1024, 1024)),
        static () => PetStoreHelper.AddPet("Cat000", "Miu", PetType.Cat),
    };

    [Theory]
    [MemberData(nameof(Gains), DisableDiscoveryEnumeration = true)]
    public void What_was_gained_or_paid_outlasts_a_kill_a_moment_later(Action gain)
    {
        using var play = Start();
        var before = Stored(play);
        play.Do(gain);
        play.Frame();
        Assert.NotEqual(before, Stored(play));
        Assert.Equal(play.Ask(SaveManager.MakeBackup), Stored(play));
    }

    [Theory]
    [InlineData("focus")]
    [InlineData("pause")]
    [InlineData("quit")]
    [InlineData("restart")]
    public void Nothing_is_lost_when_the_player_leaves(string how)
    {
        using var play = Start();
        play.Do(() => Scenes.Add(new SceneObject().With(new LastWords())));
        play.Do(() => coins.Value = 7);
        play.Leave(how);
        Assert.Contains("\"7\"", Stored(play));
        Assert.Equal(how is "quit" or "restart", Stored(play).Contains("last words"));
    }

    [Fact]
    public void A_restart_can_wipe_the_save_although_the_old_scene_writes_to_the_end()
    {
        using var play = Start();
        play.Do(() => Scenes.Add(new SceneObject().With(new LastWords())));
        play.Do(() => coins.Value = 7);
        play.Do(() => Run.Restart(between: play.Device.Preferences.DeleteAll));
        play.Frame();
        Assert.Equal((245, "", "[]"), play.Ask(() => (coins.Value, name.Value, Stored(play))));
    }

    [Fact]
    public void A_backup_comes_back_exactly_and_a_broken_one_changes_nothing()
    {
        using var play = Start();
        var read = play.Ask(() => new PerSave<string>(() => name.Value));
        var restores = 0;
        play.Do(() => SaveManager.OnSaveRestoreBackUp.Add(() => restores++));
        play.Do(() => name.Value = "Zoë \"the\\one\"\n\u2028 ماريا 🌻");
        Assert.Equal(play.Ask(() => name.Value), play.Ask(() => read.Value));
        var backup = play.Ask(SaveManager.MakeBackup);
        play.Do(() => name.Value = "later");

        foreach (var broken in new[] { "{broken", "", "null", "[1]", """[{"value":"1"}]""", backup[..^5] })
        {
            play.Do(() => SaveManager.RestoreBackup(broken));
            Assert.Equal(("later", 0), (play.Ask(() => name.Value), restores));
        }
        Assert.Equal(6, play.Errors.Count(IsRefused));
        play.Do(() => SaveManager.RestoreBackup(backup));
        Assert.Equal("Zoë \"the\\one\"\n\u2028 ماريا 🌻", play.Ask(() => name.Value));
        Assert.Equal(play.Ask(() => name.Value), play.Ask(() => read.Value));
        Assert.Equal((backup, backup, 1), (Stored(play), play.Ask(SaveManager.MakeBackup), restores));
        Assert.Contains("later", Assert.Single(play.FormerHomes));
    }

    [Fact]
    public void Another_save_is_taken_over_when_nobody_can_write_the_old_one_any_more()
    {
        using var play = Start();
        play.Do(() => coins.Value = 7);
        var other = play.Ask(SaveManager.MakeBackup);
        play.Do(() => coins.Value = 8);
        Assert.False(play.Ask(() => SaveManager.TakeOver(other[..^3])));
        Assert.Single(play.Errors, IsRefused);
        Assert.True(play.Ask(() => SaveManager.TakeOver(other, also: () => play.Device.Preferences.Set("From", "there"))));
        play.Do(() => coins.Value = 9);
        play.Frame();
        Assert.Equal((7, "there"), (play.Ask(() => coins.Value), play.Device.Preferences.GetText("From")));
        Assert.Contains("\"9\"", Assert.Single(play.FormerHomes));
        Assert.DoesNotContain(play.Files().Keys, static file => file.Contains(' '));
    }

    [Fact]
    public void The_last_twenty_saves_that_were_replaced_stay_also_after_the_clock_was_set_back()
    {
        using var play = Start();
        for (var number = 1; number <= 25; number++)
        {
            play.Clock.Pass(number == 24 ? -86400 : 60);
            play.Do(() => SaveManager.KeepReplaced($"home {number}"));
        }
        Assert.Equal(Enumerable.Range(6, 20).Select(static number => $"home {number}").Order(), play.FormerHomes.Order());
    }

    [Fact]
    public void Who_begins_a_new_home_and_is_killed_does_not_wake_up_in_the_old_one()
    {
        var folder = Directory.CreateTempSubdirectory("marivel-");
        var file = Path.Combine(folder.FullName, "preferences.json");
        Preferences Read() => new(file, save: SaveManager.Check);
        using (var first = new Play(preferences: Read()))
        {
            first.Do(() => coins.Value = 7);
            first.Leave("quit");
        }
        using (var second = new Play(preferences: Read()))
        {
            Assert.Equal(7, second.Ask(() => coins.Value));
            second.Do(() => SaveManager.TakeOver(SaveManager.Empty));
            second.Frame();
            Assert.Equal(SaveManager.Empty, Read().GetText("CollectionN"));
        }
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_damaged_save_keeps_what_is_whole_and_the_text_itself()
    {
        using var play = new Play();
        var damaged = $$"""[{"value":"{\"a\":1}","IdVariable":"{{Guid.NewGuid()}}"},{"value":"bro{"value":"12","IdVariable":"{{Coins}}"},{"value":"3","Id""";
        play.Device.Preferences.Set("CollectionN", damaged);
        Assert.Equal(12, play.Ask(() => coins.Value));
        Assert.Equal(2, play.Ask(() => SaveManager.SaveScritableFile.UserValuesCollection.Count));
        Assert.Equal(damaged, play.Device.Preferences.GetText("CollectionN_Damaged"));
        Assert.Contains("The save is damaged", Assert.Single(play.Errors));
    }

    [Fact]
    public void Old_spellings_are_read_the_first_of_two_holds_and_unknown_values_survive()
    {
        using var play = new Play();
        var unknown = Guid.NewGuid();
        play.Device.Preferences.Set(
            "CollectionN",
            $$"""[{"idVariable":"{{Coins.ToUpperInvariant()}}","Value":"3","more":1},{"value":"4","IdVariable":"{{Coins}}"},{"value":null,"IdVariable":"{{unknown}}"}]""");
        Assert.Equal(3, play.Ask(() => coins.Value));
        Assert.Equal($$"""[{"value":"3","IdVariable":"{{Coins}}"},{"value":null,"IdVariable":"{{unknown}}"}]""", play.Ask(SaveManager.MakeBackup));
    }

    [Fact]
    public void A_name_cut_through_an_emoji_leaves_the_save_readable()
    {
        using var play = Start();
        play.Do(() => name.Value = "🌻"[..1] + "!");
        play.Do(() => SaveManager.RestoreBackup(SaveManager.MakeBackup()));
        Assert.Equal("\uFFFD!", play.Ask(() => name.Value));
    }

    [Fact]
    public void Writes_that_cannot_be_kept_are_errors_and_odd_ones_still_read()
    {
        using var play = Start();
        var quests = PersistentVariable.Of<List<int>>("Quests", "TrackedQuests", []);
        play.Do(() => quests.Value = [1, 2]);
        Assert.Equal([1, 2], play.Ask(() => quests.Value));

        play.Do(() => SaveManager.SetPersistentVariable("User", "Nowhere", 1));
        play.Do(() => SaveManager.SetPersistentVariable("Currency", "Currency_2_RaraCoins", new List<int>()));
        play.Do(() => SaveManager.SetPersistentVariable(Coins, "many"));
        Assert.Equal(3, play.Errors.Count);
        Assert.Equal(245, play.Ask(() => coins.Value));

        play.Do(() => SaveManager.SetPersistentVariable(Coins, true));
        Assert.Equal(("True", 1), play.Ask(() => (coins.ToString(), coins.Value)));
        play.Do(() => SaveManager.SaveScritableFile.SetVariableValue(coins.IdVariable, "rubbish"));
        Assert.Equal(245, play.Ask(() => coins.Value));
        Assert.Contains("rubbish", play.Errors[^1]);
    }

    [Fact]
    public void What_a_record_lacks_is_empty_where_it_cannot_be_null()
    {
        foreach (var text in new[] { """{"name":null,"places":null,"counts":null}""", "{}" })
        {
            var read = Json.Read<Parts>(text)!;
            Assert.Equal(("", 0, 0, null), (read.Name, read.Places.Count, read.Counts.Length, read.Note));
        }
    }

    [Fact]
    public void Colours_come_back()
    {
        var kept = SaveText.Of(new[] { SKColors.Teal, SKColors.Transparent });
        Assert.True(SaveText.TryRead<SKColor[]>(kept, PersistentTypeData.TypeData.Null, out var colours));
        Assert.Equal([SKColors.Teal, SKColors.Transparent], colours);
    }

    [Fact]
    public void Values_have_one_text_whatever_the_language()
    {
        Assert.Equal(
            ["0.3333333", "1.5", "1E-05", "1E+07", "0.333333333333333", "True", "2024-03-05 09:00:00.0000001"],
            new[]
            {
                SaveText.Of(1f / 3), SaveText.Of(1.5f), SaveText.Of(0.00001f), SaveText.Of(10000000f), SaveText.Of(1.0 / 3), SaveText.Of(true),
                SaveText.Of(new DateTime(2024, 3, 5, 9, 0, 0).AddTicks(1)),
            });
    }

    [Theory]
    [InlineData("Int", "3", VarOperations.Subtract, "1.5", "1")]
    [InlineData("Int", "3", VarOperations.Subtract, "5", "-2")]
    [InlineData("Int", "3", VarOperations.Divide, "0", null)]
    [InlineData("Int", "2000000000", VarOperations.Add, "2000000000", null)]
    [InlineData("Int", "5", VarOperations.Negate, null, "-5")]
    [InlineData("Float", "-7", VarOperations.Module, "3", "-1")]
    [InlineData("Double", "1", VarOperations.Divide, "3", "0.333333333333333")]
    [InlineData("Bool", "True", VarOperations.Negate, null, "False")]
    [InlineData("String", "text", VarOperations.Negate, null, null)]
    [InlineData("String", "text", VarOperations.Assign, "more", "more")]
    [InlineData("Int", "4", VarOperations.Default, null, "0")]
    [InlineData("Float", "1.50", (VarOperations)7, "3", "1.5")]
    [InlineData("Int", "4", (VarOperations)(-2), "3", null)]
    public void Operations_change_what_they_fit(string type, string before, VarOperations operation, string? operand, string? after)
    {
        using var play = Start();
        var variable = new VariableBase("Test", type, Enum.Parse<PersistentTypeData.TypeData>(type));
        play.Do(() => variable.Value = before);
        Assert.Equal(after is not null, play.Ask(() => SaveManager.ApplyOperation(variable, new OperationOnVariable(null, operand, operation))));
        Assert.Equal(after ?? before, play.Ask(() => variable.Value));
        Assert.Equal(after is null, play.Errors.Contains("Invalid operation for variable type"));
    }

    [Fact]
    public void Lists_of_changes_go_on_after_one_that_fails()
    {
        using var play = Start();
        play.Do(() => SaveManager.JSONAssimilation(
            $$"""{"Variables":[{"idVariable":"nonsense"},null,{"idVariable":"{{Coins}}","value":"8","operation":2}]}"""));
        Assert.Equal(253, play.Ask(() => coins.Value));
        Assert.All(play.Errors, static text => Assert.Contains("'nonsense'", text));
    }

    [Theory]
    [InlineData("cURRENCY:", false, "Currency:Currency_2_RaraCoins", "Currency:Currency_3_Tickets")]
    [InlineData("currency:tickets", false, "Currency:Currency_3_Tickets")]
    [InlineData("currency:tickets", true)]
    [InlineData("curr", true, "Currency:Currency_2_RaraCoins", "Currency:Currency_3_Tickets", "IAPData:CurrentEventClothProduct", "User:CurrentRoomData", "AdRewards:CurrentIndex")]
    public void Testers_find_variables_by_parts_of_their_names(string key, bool start, params string[] found)
    {
        using var play = Start();
        Assert.Equal(found, play.Ask(() => SaveManager.GetPersistentVariableMatchWith(key, start)));
    }

    [Fact]
    public void A_save_from_before_ids_is_taken_over_once_and_kept()
    {
        using var play = new Play();
        const string old =
            """{"DataBase":{"m_keys":[null,"Currency","Gone"],"m_values":[{},{"Collection":{"m_keys":["Tickets","Coins"],"m_values":[null,{"Type":0,"defaultData":"77"}]}},{"Collection":{"m_keys":["x"],"m_values":[{}]}}]}}""";
        play.Device.Preferences.Set("Collection", old);
        Assert.Equal(77, play.Ask(() => coins.Value));
        Assert.Contains("77", Stored(play));
        Assert.Equal((old, false), (play.Device.Preferences.GetText("OldCollection"), play.Device.Preferences.Has("Collection")));
    }

    /// <param name="reads">How long they look at it when it comes once more.</param>
    [Theory]
    [InlineData(2)]
    [InlineData(0.9)]
    public void The_player_is_told_once_that_nothing_can_be_written_and_has_time_to_read_it(double reads)
    {
        var folder = Directory.CreateTempSubdirectory("marivel-");
        var file = Path.Combine(folder.FullName, "preferences.json");
        using var game = new Play(Play.StartAtHome, preferences: new Preferences(file));
        game.Device.Preferences.Set("PlayerAge", 30);
        game.Device.Preferences.Set("HasShowngGDPR", 1);
        game.Pass(8);
        Directory.CreateDirectory(file + ".new");
        game.Device.Preferences.Set("some", 1);
        game.Device.Preferences.Flush();
        game.Pass(0.4);
        var close = game.Ask(static () => ((Control)Scenes.FindByName("Soon_Button")!).OnScreen);
        game.Click(close.MidX, close.MidY);
        game.Pass(reads);
        game.Picture("unsaved");
        game.Click("Soon_Button");
        game.Pass(1);
        game.Device.Preferences.Set("more", 1);
        game.Device.Preferences.Flush();
        game.Pass(1);
        Assert.False(game.Ask(() => Zell.PopUp.IsAnyPopupOpen()));
        folder.Delete(recursive: true);
    }

    private static Play Start() => new(() =>
    {
        SaveManager.Initialize();
        Scenes.Add(new SceneObject());
    });

    private static bool IsRefused(string error) => error.StartsWith("The backup cannot be read", StringComparison.Ordinal);

    private static string Stored(Play play) => play.Device.Preferences.GetText("CollectionN");

    private sealed class LastWords : Component
    {
        protected override void OnDisable() => name.Value = "last words";
    }

    private sealed record Parts(string Name, IReadOnlyList<int> Places, int[] Counts, string? Note);
}
