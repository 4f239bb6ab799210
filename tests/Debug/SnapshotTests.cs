using Marivel.Game;
using Marivel.Game.Debug;
using Marivel.Game.Items;
using Marivel.Game.Shell;

namespace Marivel.Tests.Debug;

public sealed class SnapshotTests : IDisposable
{
    private readonly Play game = new(MarivelProgram.Start, at: "2024-03-03 14:00", debug: true);

    public SnapshotTests() => Enter();

    private IReadOnlyList<SnapShot> All => game.Ask(static () => CheatsManager.SHDB!.All);

    private string Folder => Path.Combine(game.Device.DataFolder, "SnapShots");

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_game_goes_on_from_a_snapshot_and_back()
    {
        SwitchOn();
        var (_, b, _) = (Take(100), Take(200), Take(300));
        game.Do(static () => UICurrencyController.RaraCoins = 400);

        Restore(b);
        Assert.Equal(200, Coins);
        Assert.Equal(b.Time, Now, TimeSpan.FromSeconds(5));
        OpenPage();
        game.Picture("snapshots");
        game.Click("Close");
        game.WaitUntilQuiet();
        game.Clock.Pass(600);
        Assert.Equal(b.Time.AddMinutes(10), Now, TimeSpan.FromSeconds(30));
        var next = Take(250);
        Assert.Equal((1, b.File), (next.Branch, next.PrevFile));
        var present = Assert.Single(All, static each => each.Type == TypeSH.Trigger);
        Assert.Equal("Present", present.Name);

        OpenPage();
        game.Click("Reset");
        Enter();
        Assert.Equal((400, game.Clock.Now), (Coins, Now));
        Assert.DoesNotContain(All, static each => each.Name == "Present");
        Assert.Equal(0, Take(500).Branch);
        Assert.NotNull(game.Ask(() => CheatsManager.SHDB!.GetJSON(All[^1])));
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);
        Assert.Equal(All.Count, Directory.EnumerateFiles(Folder).Count());
    }

    [Fact]
    public void Whoever_deletes_the_way_back_is_asked_and_stays()
    {
        SwitchOn();
        var a = Take(100);
        Take(200);
        Restore(a);
        OpenPage();
        Tick(All.Single(static each => each.Name == "Present"));
        game.Click("Delete");
        game.WaitUntilQuiet();
        game.Picture("snapshots-question");
        game.Click("No");
        game.WaitUntilQuiet();
        Assert.Equal(3, All.Count);
        game.Click("Delete");
        game.WaitUntilQuiet();
        game.Click("Yes");
        game.WaitUntilQuiet();
        Assert.Equal((100, game.Clock.Now, 2), (Coins, Now, All.Count));
        Assert.Null(game.Ask(static () => Scenes.FindByName("Reset")));
    }

    [Fact]
    public void A_save_that_was_put_into_the_folder_can_be_played()
    {
        SwitchOn();
        Take(77);
        File.Move(Directory.EnumerateFiles(Folder).Single(), Path.Combine(game.Device.DataFolder, "SnapShotsToAdd", "mila.txt"));
        OpenPage();
        var imported = All.Single(static each => each.Type == TypeSH.Backup);
        Assert.Empty(Directory.EnumerateFiles(Path.Combine(game.Device.DataFolder, "SnapShotsToAdd")));
        game.Do(static () => UICurrencyController.RaraCoins = 1);
        Tick(imported);
        game.Click("Restore");
        Enter();
        Assert.Equal(77, Coins);
        Assert.Equal(imported.File, Take(78).PrevFile);
    }

    [Fact]
    public void Without_the_way_back_a_reset_still_ends_the_time_of_a_snapshot()
    {
        SwitchOn();
        var a = Take(100);
        game.Clock.Pass(100_000);
        Take(200);
        Restore(a);
        game.Ask(() => CheatsManager.SHDB!.GetJSON(a));
        File.Delete(Path.Combine(game.Device.DataFolder, "SHDB.txt"));
        game.Leave("restart");
        Enter();
        OpenPage();
        game.Click("Reset");
        Assert.Equal((100, game.Clock.Now), (Coins, Now));
        Assert.Null(game.Ask(static () => Scenes.FindByName("Reset")));
    }

    /// <summary>Neither the way back nor what is being played makes room for others.</summary>
    [Fact]
    public void The_oldest_makes_room_but_never_the_way_back()
    {
        SwitchOn();
        game.Do(static () => CheatsManager.MaxSnapShots = 3);
        var (a, b, c) = (Take(1), Take(2), Take(3));
        Take(4);
        Assert.Equal(("", 3), (b.PrevFile, All.Count));
        Assert.DoesNotContain(a, All);
        b.Important = true;
        Take(5);
        Take(6);
        Assert.Equal((true, false, 4), (All.Contains(b), All.Contains(c), All.Count));
        b.Important = false;

        Restore(b);
        for (var i = 0; i < 5; i++)
            Take(10 + i);
        Assert.Equal(["Snapshot-0-1", "Present", "Snapshot-1-10", "Snapshot-1-11"], All.Select(static each => each.Name));
        OpenPage();
        game.Click("Reset");
        Enter();
        Assert.Equal(6, Coins);
    }

    [Fact]
    public void What_is_damaged_or_gone_changes_nothing()
    {
        SwitchOn();
        var (a, b) = (Take(1), Take(2));
        game.Do(() => CheatsManager.SHDB!.GetJSON(a));
        File.WriteAllText(Path.Combine(Folder, a.File + ".txt"), "[{");
        File.Delete(Path.Combine(Folder, b.File + ".txt"));
        Assert.Equal("Snapshot-0-0 can't be read", game.Ask(() => CheatsManager.RestoreSnapshot(a)));
        Assert.Equal("The file of Snapshot-0-1 is gone", game.Ask(() => CheatsManager.RestoreSnapshot(b)));
        game.Pass(1);
        Assert.Equal((2, game.Clock.Now, 0, ""), (Coins, Now, game.Device.Preferences.GetInt("currBranchId"), game.Ask(static () => CheatsManager.SnapShotOriginal)));
        Assert.Equal([a], All);
    }

    [Fact]
    public void Selected_ones_stay_so_while_the_list_is_filtered_and_are_deleted()
    {
        SwitchOn();
        var (a, b) = (Take(1), Take(2));
        OpenPage();
        Tick(a);
        Tick(b);
        game.Click("Show Automatic");
        Assert.True(game.Ask(() => TickOf(a).IsOn && TickOf(b).IsOn));
        game.Click("Compare");
        Assert.Contains("\"val1\":\"1\",\"val2\":\"2\"", game.Device.Desktop.Clipboard);
        Tick(b);
        game.Click("Delete");
        Assert.Equal([b], All);
    }

    [Fact]
    public void They_are_taken_by_themselves_but_not_while_their_page_shows()
    {
        SwitchOn();
        game.Do(static () => CheatsManager.TimeToSnapshot = 10);
        game.Pass(61);
        Assert.InRange(All.Count, 3, 6);
        OpenPage();
        var count = All.Count;
        game.Pass(25);
        Assert.Equal(count, All.Count);
    }

    [Fact]
    public void A_new_game_keeps_them_and_switching_them_off_deletes_them()
    {
        SwitchOn();
        Take(1);
        game.Do(MarivelGameManager.ResetGameAndSkipTutorial);
        game.Frame();
        game.Device.Preferences.Set("PlayerAge", 30);
        game.Device.Preferences.Set("HasShowngGDPR", 1);
        game.Leave("restart");
        Begin();
        Assert.Single(All);
        Assert.Single(game.FormerHomes);

        game.Device.Preferences.Set("CEMS", "{not readable");
        game.Leave("restart");
        Begin();
        Assert.Single(Directory.EnumerateFiles(Folder));
        Assert.All(game.Errors, static text => Assert.Contains("{not readable", text));
        game.Device.Preferences.Delete("CEMS");
        game.Leave("restart");
        Begin();
        Assert.False(Directory.Exists(Folder));
    }

    private int Coins => game.Ask(static () => UICurrencyController.RaraCoins);

    private DateTime Now => game.Ask(static () => NTimeManager.CurrentTime);

    private void SwitchOn() => game.Do(static () => CheatsManager.AddCheatUses(CheatsManager.SnapshotCode));

    private SnapShot Take(int coins)
    {
        game.Clock.Pass(60);
        return game.Ask(() =>
        {
            UICurrencyController.RaraCoins = coins;
            var taken = CheatsManager.MakeSnapshot(TypeSH.Demand);
            Assert.NotNull(CheatsManager.SHDB!.GetJSON(taken));
            return taken;
        });
    }

    private void Restore(SnapShot snapShot)
    {
        OpenPage();
        Tick(snapShot);
        game.Click("Restore");
        Enter();
    }

    private void Begin()
    {
        game.WaitFor("Splash");
        game.WaitFor("Zell");
        game.Pass(0.5);
    }

    private void Enter()
    {
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
    }

    private void OpenPage()
    {
        game.Do(CheatsManager.OpenCheatsMenu);
        game.WaitUntilQuiet();
        game.Click("Pages");
        game.Click("Snapshots");
        game.Frame();
    }

    private void Tick(SnapShot snapShot)
    {
        game.Do(() => TickOf(snapShot).IsOn = !TickOf(snapShot).IsOn);
        game.Frame();
    }

    private static Toggle TickOf(SnapShot snapShot) => (Toggle)Scenes.FindByName(snapShot.File)!.Find("Selected")!;
}
