using Marivel.Game.Debug;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Stores;
using Marivel.Tests.House;

namespace Marivel.Tests.Debug;

public sealed class ReplayTests
{
    private static string Macro(Play game) =>
        File.ReadAllText(Directory.EnumerateFiles(game.Device.DataFolder, "*Hz_*.txt").MaxBy(File.GetLastWriteTimeUtc)!);

    private static IEnumerable<string> Actions(Play game) => !Directory.EnumerateFiles(game.Device.DataFolder, "*Hz_*.txt").Any() ? []
        : Macro(game).Split('\n').Where(static line => !line.StartsWith("Wait") && !line.StartsWith("Resolution") && line != "");

    private static void Record(Play game, Action play)
    {
        game.Do(static () => WriteReplayInputs.Instance.StartRecording());
        game.Pass(1.05);
        play();
        game.Pass(0.5);
        game.Do(static () => WriteReplayInputs.Instance.StopRecording());
    }

    private static void Replay(Play game, string macro)
    {
        game.Do(() => ReadReplayInputs.Instance.StartReadingFile(macro));
        game.WaitFor(static () => !ReadReplayInputs.Instance.IsReading);
        game.Frame();
    }

    [Fact]
    public void A_tap_is_recorded_and_played_in_a_window_of_another_size()
    {
        using var phone = new Play(desktop: new Desktop { Pixels = new(1080, 2340) });
        Record(phone, () =>
        {
            phone.Pass(1.9);
            var point = phone.Ask(static () => Screen.FromTouch(new(540, 1200)));
            phone.Click(point.X, point.Y);
        });
        Assert.Matches(@"^Resolution 1080 x 2340 @ 60Hz\nWait (1\.9|2)[\d.]*\nTap 540 1200\n$", Macro(phone));

        var taps = new List<Vector2>();
        using var other = new Play(() => Scenes.Add(new SceneObject().With(new Ears(taps))), desktop: new Desktop { Pixels = new(720, 1560) });
        Replay(other, Macro(phone));
        Assert.Equal([new Vector2(360, 800)], taps.Select(static tap => Vector2.Round(tap)));
        Assert.Equal(new(720, 1560), other.Device.Desktop.Pixels);
    }

    [Theory]
    [InlineData("Tap 150 100", 100, 100, 150, 100)]
    [InlineData("Swipe 100 100 151 100", 100, 100, 151, 100)]
    [InlineData("Swipe 300 0 212.13 212.13", 300, 0, 212.13f, 212.13f)]
    public void A_way_of_more_than_fifty_pixels_is_a_swipe(string noted, float x, float y, float toX, float toY)
    {
        using var game = new Play();
        Record(game, () => game.Drag(game.Ask(() => Screen.FromTouch(new(x, y))), game.Ask(() => Screen.FromTouch(new(toX, toY)))));
        Assert.Equal([noted], Actions(game));
    }

    [Theory]
    [InlineData(100, "Pinch 600 540 500 540 1200 540 1300 540")]
    [InlineData(15, null)]
    public void Two_fingers_that_both_move_are_one_pinch(float way, string? noted)
    {
        using var game = new Play();
        Record(game, () =>
        {
            game.Do(static () => Pointer.Press(new(600, 540)));
            game.Do(static () => Pointer.Press(new(1200, 540), finger: 1));
            game.Frame();
            game.Do(() => Pointer.Move(new(600 - way, 540)));
            game.Do(() => Pointer.Move(new(1200 + way, 540), finger: 1));
            game.Frame();
            game.Do(() => Pointer.Release(new(1200 + way, 540), finger: 1));
            game.Frame();
            game.Do(() => Pointer.Release(new(600 - way, 540)));
        });
        Assert.Equal(noted is null ? [] : [noted], Actions(game));
    }

    [Fact]
    public void The_wheel_zooms_the_house_as_far_and_in_the_same_place_when_played()
    {
        using var game = Home.Of(4);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        var before = View();
        Record(game, () =>
        {
            game.Do(static () => Pointer.Move(new(1200, 400)));
            game.Do(static () => Pointer.Wheel(new(1200, 400), new(0, 1)));
            game.Frame();
            game.Do(static () => Pointer.Wheel(new(1200, 400), new(0, 0.5f)));
            game.Pass(1);
        });
        var after = View();
        game.Do(() => (Camera.Main.Size, Camera.Main.Position) = before);
        Replay(game, Macro(game));
        Assert.NotEqual(before, after);
        Assert.Equal(after.Size, View().Size, 0.01f);
        Assert.InRange(Vector2.Distance(after.Position, View().Position), 0, 0.05f);

        (float Size, Vector2 Position) View() => game.Ask(static () => (Camera.Main.Size, Camera.Main.Position));
    }

    [Fact]
    public void What_cannot_be_read_is_left_out_and_a_new_replay_ends_the_old_one()
    {
        var taps = new List<Vector2>();
        using var game = new Play(() => Scenes.Add(new SceneObject().With(new Ears(taps))));
        Replay(game, "Hop 1 2\nTap 10\nTap ten 20\nWait NaN\n\nResolution a x b\nTap 10 20\r\nWait 0,5\nTap 30 40");
        Assert.Equal([new(10, 20), new(30, 40)], taps.Select(static tap => Vector2.Round(tap)));
        Assert.Equal(5, game.Errors.Count(static text => text.Contains("can't be read")));

        taps.Clear();
        game.Do(static () => ReadReplayInputs.Instance.StartReadingFile("Wait 1\nTap 1 1"));
        game.Pass(0.5);
        game.Do(static () => ReadReplayInputs.Instance.StartReadingFile("Wait 1\nTap 2 2\nSwipe 100 100 900 900"));
        game.Pass(1.5);
        game.Do(static () => ReadReplayInputs.Instance.StopReadingFile());
        game.Pass(2);
        Assert.Equal([new(2, 2), new(100, 100)], taps.Select(static tap => Vector2.Round(tap)));
        Assert.False(game.Ask(static () => Pointer.IsDown || ReadReplayInputs.Instance.IsReading));

        game.Do(static () => ReadReplayInputs.Instance.StartReadingFile("Swipe 100 100 900 900"));
        game.Pass(0.5);
        game.Leave("restart");
        Assert.Equal(5, game.Errors.Count);
    }

    [Fact]
    public void The_panel_records_and_plays_but_never_itself()
    {
        var taps = new List<Vector2>();
        using var game = new Play(() => Scenes.Add(new SceneObject().With(new Ears(taps))));
        game.Do(static () => ReplayTool.IsShown = true);
        game.Click("Record");
        game.Pass(0.5);
        game.Click("Stop");
        game.Pass(1);
        Assert.False(game.Ask(static () => WriteReplayInputs.Instance.IsOn));

        game.Click("Record");
        game.Pass(1.1);
        game.Click(960, 100);
        game.DragBy("Handle", 2000, 3000);
        game.Click(200, 200);
        game.Picture("replay-recorder");
        game.Click("Stop");
        Assert.Equal(["Tap 200 880"], Actions(game));
        Assert.Equal(
            new SKPoint(1920, 1080),
            game.Ask(static () => ((Control)Scenes.FindByName("Recorder")!).OnScreen is var area ? new SKPoint(area.Right, area.Bottom) : default));

        taps.Clear();
        File.AppendAllText(Directory.EnumerateFiles(game.Device.DataFolder, "*Hz_*.txt").Single(), "Tap 1850 30\nWait 5");
        game.Click("Play");
        game.Pass(3);
        Assert.Equal(new(1850, 30), Vector2.Round(taps[^1]));
        Assert.True(game.Ask(static () => ReadReplayInputs.Instance.IsReading));
        game.Click("Stop");
        Assert.False(game.Ask(static () => ReadReplayInputs.Instance.IsReading));
    }

    [Fact]
    public void Typing_with_the_keys_on_the_screen_reaches_the_field()
    {
        var heard = new List<string>();
        var field = new TextField("Code") { Place = Place.TopLeft(), Width = 400, Height = 80 };
        field.Ended.Add(heard.Add);
        using var game = new Play(() => Scenes.Add(new Canvas { field }));
        game.Click("Code");
        Assert.Null(game.Ask(static () => Scenes.FindByName("Keyboard")));
        game.Click(900, 900);
        Record(game, () =>
        {
            game.Click("Code");
            game.Click("a");
            game.Click("b");
            game.Picture("replay-keyboard");
            game.Click("Erase");
            game.Click("c");
            game.Click("Enter");
        });
        Assert.Equal(("ac", "ac"), (game.Ask(() => field.Text), heard[^1]));

        game.Do(() => field.Text = "");
        Replay(game, Macro(game));
        Assert.Equal("ac", game.Ask(() => field.Text));
        Assert.Null(game.Ask(static () => Scenes.FindByName("Keyboard")));
    }

    /// <summary>Flicked and wheeled lists come to rest where they did, and what is tapped then is the same.</summary>
    [Fact]
    public void Lists_roll_as_far_as_they_did()
    {
        var tapped = new List<string>();
        var list = new ScrollList("List") { Place = Place.Middle(), Width = 400, Height = 600 };
        for (var i = 0; i < 60; i++)
            list.Add(new Button($"Row {i}") { Height = 60, OnClick = RowTap(i) });
        using var game = new Play(() => Scenes.Add(new Canvas { list }));
        Record(game, () =>
        {
            game.Drag(new(960, 700), new(960, 500));
            game.Pass(0.5);
            // The first only stops it.
            game.Click(960, 540);
            game.Click(960, 540);
            game.Wheel("List", -3);
            game.Wheel("List", -2);
            game.Pass(1);
            game.Click(960, 540);
            game.Drag(new(960, 500), new(960, 530));
            game.Pass(1);
            game.Click(960, 540);
        });
        Assert.Equal(3, tapped.Count);
        var (first, offset) = (tapped.ToArray(), game.Ask(() => list.Offset));
        tapped.Clear();
        game.Do(() => list.Offset = 0);
        game.Device.Desktop.Pixels = new(1280, 720);
        Replay(game, Macro(game));
        Assert.Equal(first, tapped);
        Assert.Equal(offset, game.Ask(() => list.Offset), 2f);

        Action RowTap(int row) => () => tapped.Add($"{row}");
    }

    [Fact]
    public void What_was_bought_and_put_up_is_bought_and_put_up_again()
    {
        using var home = Home.Of(1);
        home.Do(static () => UICurrencyController.RaraCoins = 5000);
        var save = home.Save();
        var macro = "";
        var before = Live(save, new(1920, 1080), static _ => { });
        var first = Live(save, new(1920, 1080), game =>
        {
            Record(game, () => BuyAndPlace(game));
            macro = Macro(game);
        });
        Assert.NotEqual(before.Purse, first.Purse);
        Assert.NotEqual(before.Room, first.Room);
        Assert.Equal(first, Live(save, new(1024, 600), game => Replay(game, macro)));
    }

    private static void BuyAndPlace(Play game)
    {
        var piece = game.Ask(static () => new FurnitureOffer().Current()
            .First(static item => item is PlaceableItemData { Type: PlaceableType.Floor } && item.GetProduct()!.DefaultCurrency));
        game.Click("Hud_Store");
        game.Click("FurnitureTab");
        game.Click(piece.DataName);
        game.Click("Buy");
        game.Pass(5);
        game.Click("Later");
        game.WaitUntilQuiet();
        game.Click("Close");
        game.WaitUntilQuiet();
        game.Click("Hud_Decorate");
        game.WaitUntilQuiet();
        game.Click("Item");
        game.Pass(1);
        game.Click("Edit_Done");
        game.WaitUntilQuiet();
    }

    private static (int Purse, string Room) Live(Save save, SKSizeI window, Action<Play> play)
    {
        using var game = Play.From(save, at: "2024-03-05 09:10");
        game.Device.Desktop.Pixels = window;
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        play(game);
        return game.Ask(static () => (
            UICurrencyController.RaraCoins,
            string.Join(' ', MarivelGameManager.House!.Rooms[0].Pieces.Select(static piece => $"{piece.ItemData}@{piece.Footprint.At}/{piece.View}"))));
    }

    private sealed class Ears(List<Vector2> taps) : Component
    {
        protected override void OnFrame()
        {
            foreach (var touch in Pointer.Touches)
            {
                if (touch.Phase == TouchPhase.Began)
                    taps.Add(touch.Position);
            }
        }
    }
}
