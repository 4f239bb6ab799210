namespace Marivel.Tests.Host.Interface;

public sealed class ScrollListTests : IDisposable
{
    private readonly Play play = new();
    private readonly List<string> made = [];
    private readonly ScrollList list = new() { Place = Place.TopLeft(), Width = 400, Height = 500, Spacing = 10 };

    [Fact]
    public void Only_rows_in_view_are_made_and_they_go_when_they_leave_it()
    {
        Show(1000);
        Assert.Equal(Enumerable.Range(0, 6).Select(i => $"row {i}"), made);
        Assert.Equal("row 0", Topmost(200, 50));
        Assert.Null(Topmost(200, 95));

        made.Clear();
        play.Do(() => list.ScrollTo(500, atOnce: true));
        play.Frame();
        Assert.Equal("row 500", Topmost(200, 250));
        Assert.Equal(6, made.Count);
        Assert.Equal(6, list.Children.Count);

        play.Do(() => list.Progress = 1);
        play.Frame();
        Assert.Equal("row 999", Topmost(200, 499));
        play.Do(() => list.Show(new int[3], _ => new Panel("short") { Height = 90 }));
        play.Frame();
        Assert.Equal((0, 3), (list.Offset, list.Children.Count));
    }

    [Fact]
    public void The_first_row_shows_what_is_true_when_it_comes_into_view_however_early_it_was_measured()
    {
        var state = "before";
        list.Show(new int[1000], _ => new Button(state) { Height = 90 });
        list.ScrollTo(500);
        play.Do(() => Scenes.Add(new Canvas { list }));
        play.Frame();
        state = "now";
        play.Do(() => list.Offset = 0);
        play.Frame();
        Assert.Equal("now", Topmost(200, 50));
    }

    [Fact]
    public void It_follows_a_drag_rolls_on_and_comes_to_rest_within_its_ends()
    {
        Show(1000);
        Press(200, 400);
        for (var y = 390; y >= 200; y -= 10)
            Move(200, y);
        Assert.Equal(200, list.Offset, 3);
        Assert.InRange(list.Velocity, 250, 310);

        play.Do(() => Pointer.Release(new(200, 200)));
        play.Pass(1);
        Assert.InRange(list.Offset, 250, 400);
        Assert.InRange(list.Velocity, 10, 60);
        play.Pass(3);
        Assert.Equal(0, list.Velocity);

        play.Do(() => list.Offset = 0);
        Press(200, 100);
        Move(200, 400);
        Assert.InRange(list.Offset, -299, -50);
        play.Do(() => Pointer.Release(new(200, 400)));
        play.Pass(1);
        Assert.Equal(0, list.Offset);
    }

    /// <summary>Each time another row lies there.</summary>
    [Fact]
    public void It_can_be_flung_again_and_again_from_the_same_place()
    {
        Show(1000);
        for (var time = 1; time <= 4; time++)
        {
            var before = list.Offset;
            play.Drag(new(200, 400), new(200, 200));
            Assert.InRange(list.Offset, before + 190, float.PositiveInfinity);
        }
    }

    [Fact]
    public void A_tap_that_stops_it_uses_none_of_its_rows()
    {
        var used = 0;
        list.Show(new int[1000], _ => new Button { Height = 90, OnClick = () => used++ });
        play.Do(() => Scenes.Add(new Canvas { list }));
        play.Frame();
        play.Drag(new(200, 400), new(200, 100));
        play.Pass(0.3);
        var rolled = list.Offset;
        play.Click(200, 250);
        Assert.Equal((0, 0), (list.Velocity, used));
        Assert.InRange(list.Offset, rolled, rolled + 200);
        play.Click(200, 250);
        Assert.Equal(1, used);
    }

    [Fact]
    public void One_that_was_left_while_it_rolled_takes_the_first_tap_when_it_is_back()
    {
        var used = 0;
        list.Show(new int[1000], _ => new Button { Height = 90, OnClick = () => used++ });
        play.Do(() => Scenes.Add(new Canvas { list }));
        play.Frame();
        play.Drag(new(200, 400), new(200, 100));
        play.Do(() => list.Active = false);
        play.Pass(1);
        play.Do(() => list.Active = true);
        play.Click(200, 250);
        Assert.Equal(1, used);
    }

    [Fact]
    public void A_row_can_keep_a_drag_or_hand_it_on()
    {
        Show(1000);
        var row = list.RowOf(1)!;
        play.Do(() => row.Add(new Handover(list)));
        Press(200, 150);
        Move(180, 150);
        Move(180, 100);
        Assert.Equal(50, list.Offset, 3);
        Move(180, -500);
        Assert.True(row.IsAlive);
        play.Do(() => Pointer.Release(new(180, -500)));
        play.Pass(0.1);
        Assert.False(row.IsAlive);
    }

    [Fact]
    public void An_item_that_cannot_be_shown_leaves_a_gap()
    {
        list.Show(["a", "b", "c"], each => each == "b" ? throw new InvalidOperationException(each) : new Button(each) { Height = 90 });
        play.Do(() => Scenes.Add(new Canvas { list }));
        play.Frame();
        Assert.Equal(("a", null, "c"), (Topmost(200, 50), Topmost(200, 150), Topmost(200, 250)));
        Assert.Single(play.Errors);
    }

    [Fact]
    public void A_drag_or_swipe_across_is_left_to_what_lies_behind_and_the_wheel_passes_on_at_the_end()
    {
        var pages = new ScrollList { Across = true, Place = Place.TopLeft(), Width = 400, Height = 500, Children = { list, new Panel { Width = 400 } } };
        list.Place = null;
        Show(20, pages);
        Press(200, 100);
        Move(150, 105);
        Move(100, 105);
        Assert.Equal((0, 100), (list.Offset, pages.Offset));
        play.Do(() => Pointer.Release(new(100, 105)));
        play.Do(() => pages.Offset = 0);
        play.Do(() => Pointer.Wheel(new(200, 100), new(1, 0)));
        play.Pass(1);
        Assert.Equal((0, 160), (list.Offset, pages.Offset));
        play.Do(() => pages.Offset = 0);

        play.Do(() => Pointer.Wheel(new(200, 100), new(0, -1)));
        play.Pass(1);
        Assert.Equal((160, 0), (list.Offset, pages.Offset));
        play.Do(() => list.Progress = 1);
        play.Do(() => Pointer.Wheel(new(200, 100), new(0, -1)));
        play.Pass(1);
        Assert.Equal(160, pages.Offset);
    }

    [Fact]
    public void Lanes_fill_line_after_line_and_a_list_across_mirrors()
    {
        list.Lanes = 3;
        list.Across = true;
        list.ItemLength = 90;
        Show(30);
        Assert.Equal(("row 1", "row 3"), (Topmost(50, 200), Topmost(150, 50)));
        play.Do(() => Screen.RightToLeft = true);
        play.Do(() => list.Offset = 100);
        play.Frame();
        Assert.Equal(("row 4", "row 6"), (Topmost(1920 - 400 + 350, 200), Topmost(1920 - 400 + 250, 50)));
        Press(1600, 200);
        Move(1650, 200);
        Assert.Equal(150, list.Offset, 3);
    }

    [Theory]
    [InlineData(false, 1160)]
    [InlineData(true, 840)]
    public void A_swipe_to_the_right_shows_what_lies_there(bool isRightToLeft, float offset)
    {
        list.Across = true;
        list.ItemLength = 90;
        Show(30);
        play.Do(() => Screen.RightToLeft = isRightToLeft);
        play.Frame();
        play.Do(() => list.Offset = 1000);
        play.Do(() => Pointer.Wheel(new(isRightToLeft ? 1720 : 200, 100), new(1, 0.1f)));
        play.Pass(1);
        Assert.Equal(offset, list.Offset);
    }

    /// <summary>However quickly they follow each other, and also where hardly more than one row is in view.</summary>
    [Theory]
    [InlineData(90)]
    [InlineData(340)]
    public void The_keys_reach_every_row_and_roll_it_into_view(float height)
    {
        play.Do(() => Scenes.Add(new Canvas { list, new Button("beside") { Place = Place.TopLeft(600, 0), Width = 200, Height = 100 } }));
        list.Show(Enumerable.Range(0, 20).ToList(), i => new Button($"row {i}") { Height = height });
        play.Frame();
        foreach (var key in new[] { Key.Tab, Key.Down })
        {
            play.Do(() => (Screen.Focus, list.Offset) = (null, 0));
            play.Frame();
            play.Strike(Key.Tab);
            for (var row = 1; row < 20; row++)
            {
                play.Strike(key);
                Assert.Equal($"row {row}", play.Ask(() => Screen.Focus!.Name));
            }
            play.Pass(1);
            Assert.Equal(0, list.Rest);
        }
        play.Strike(Key.Tab);
        Assert.Equal("beside", play.Ask(() => Screen.Focus!.Name));
    }

    [Fact]
    public void The_keys_for_pages_turn_the_list_that_lies_open_whatever_was_clicked_before()
    {
        Show(100, new Stack { Place = Place.Fill, Children = { list } });
        play.Do(static () => Pointer.Key(Key.PageDown));
        play.Pass(1);
        var page = list.Offset;
        Assert.InRange(page, 0.5f * list.Size.Y, list.Size.Y);
        play.Do(static () => Pointer.Key(Key.PageDown));
        play.Pass(1);
        Assert.Equal(2 * page, list.Offset);
        play.Strike(Key.End);
        play.Pass(1);
        Assert.Equal(0, list.Rest);
        play.Do(static () => Scenes.Add(new Canvas { new ColorPlane(SKColors.White) { Place = Place.Fill } }));
        play.Frame();
        play.Strike(Key.Home);
        play.Pass(1);
        Assert.Equal(0, list.Rest);
    }

    public void Dispose() => play.Dispose();

    private void Show(int count, Control? around = null)
    {
        list.Show(Enumerable.Range(0, count).ToList(), i =>
        {
            made.Add($"row {i}");
            return new Button($"row {i}") { Height = list.Across ? null : 90 };
        });
        play.Do(() => Scenes.Add(new Canvas { around ?? list }));
        play.Frame();
    }

    private string? Topmost(float x, float y) => play.Ask(() => Pointer.Under(new(x, y)).FirstOrDefault(each => each is Button)?.Name);

    private void Press(float x, float y)
    {
        play.Do(() => Pointer.Press(new(x, y)));
        play.Frame();
    }

    private void Move(float x, float y)
    {
        play.Do(() => Pointer.Move(new(x, y)));
        play.Frame();
    }

    private sealed class Handover(ScrollList list) : Component, IDragHandler
    {
        public void OnBeginDrag(PointerEvent touch) => list.OnBeginDrag(touch);

        public void OnDrag(PointerEvent touch) => list.OnDrag(touch);

        public void OnEndDrag(PointerEvent touch) => list.OnEndDrag(touch);
    }
}
