namespace Marivel.Tests.Host.Interface;

public sealed class LayoutTests
{
    [Fact]
    public void A_place_ties_a_control_to_its_parent_and_mirrors_with_it()
    {
        using var play = new Play();
        var cases = new[]
        {
            (Place.TopLeft(10, 20), "10,20 200x100", "1710,20 200x100"),
            (Place.TopRight(10, 20), "1710,20 200x100", "10,20 200x100"),
            (Place.Bottom(8), "860,972 200x100", "860,972 200x100"),
            (Place.Left(16), "16,490 200x100", "1704,490 200x100"),
            (Place.Middle(100, -50), "960,440 200x100", "760,440 200x100"),
            (Place.On(1, 0, -30, 30), "1790,-20 200x100", "-70,-20 200x100"),
            (Place.Fill, "860,490 200x100", "860,490 200x100"),
        };
        foreach (var (place, plain, mirrored) in cases)
        {
            var box = new Panel { Place = place, Width = 200, Height = 100 };
            var canvas = new Canvas { box };
            play.Do(() => Scenes.Add(canvas));
            play.Frame();
            Assert.Equal(plain, Box(box));
            canvas.RightToLeft = true;
            play.Frame();
            Assert.Equal(mirrored, Box(box));
            play.Do(canvas.DestroyNow);
        }
    }

    [Fact]
    public void Stretched_places_follow_the_window()
    {
        using var play = new Play();
        var bar = new Panel { Place = Place.AlongBottom(), Height = 90, Margin = (16, 0) };
        var half = new Panel { Place = Place.Between(0.5f, 0, 1, 0.5f) };
        play.Do(() => Scenes.Add(new Canvas { bar, half }));
        play.Frame();
        Assert.Equal("16,990 1888x90", Box(bar));
        Assert.Equal("960,0 960x540", Box(half));

        play.Device.Desktop.Pixels = new(2560, 1080);
        play.Frame();
        Assert.Equal("16,990 2528x90", Box(bar));

        play.Device.Desktop.Pixels = new(800, 600);
        play.Frame();
        Assert.Equal("16,1350 1888x90", Box(bar));
        Assert.Equal("960,0 960x720", Box(half));
    }

    [Theory]
    [InlineData(Align.Start, "0,0 100x80 | 110,0 100x80")]
    [InlineData(Align.Middle, "95,0 100x80 | 205,0 100x80")]
    [InlineData(Align.End, "190,0 100x80 | 300,0 100x80")]
    [InlineData(Align.Stretch, "0,0 100x80 | 300,0 100x80")]
    public void A_row_shares_out_what_is_left(Align content, string expected)
    {
        var row = new Row { Width = 400, Height = 80, Spacing = 10, Content = content, Children = { Sized(100, null), Sized(100, null) } };
        Assert.Equal(expected, Lay(row));
    }

    [Fact]
    public void Growing_children_take_the_rest_and_soft_ones_give_way()
    {
        var row = new Row { Width = 400, Height = 80, Spacing = 10, Children = { Sized(100, 40), new Panel { Grow = 1 }, new Panel { Grow = 2 } } };
        Assert.Equal("0,20 100x40 | 110,0 93x80 | 213,0 187x80", Lay(row));

        var tight = new Row { Width = 300, Height = 80, Children = { Sized(100, null), new Stack { Sized(150, 10) }, new Stack { Sized(250, 10) } } };
        Assert.Equal("0,0 100x80 | 100,0 75x80 | 175,0 125x80", Lay(tight));
    }

    [Fact]
    public void Columns_and_grids_are_as_large_as_their_content()
    {
        var column = new Column { Padding = 8, Spacing = 4, Children = { Sized(100, 30), Sized(60, 20), Sized(999, 999, active: false) } };
        Assert.Equal("8,8 100x30 | 28,42 60x20", Lay(column));
        Assert.Equal(new Vector2(116, 70), column.Size);

        var grid = new Grid { Columns = 2, Spacing = new(10, 20), Children = { Sized(50, 30), Sized(50, 40), Sized(50, 30) } };
        Assert.Equal("0,5 50x30 | 60,0 50x40 | 0,65 50x30", Lay(grid));
        Assert.Equal(new Vector2(110, 100), grid.Size);
    }

    [Fact]
    public void Layout_follows_every_change_in_the_tree_in_the_same_frame()
    {
        using var play = new Play();
        var (first, second) = (Sized(100, 50), Sized(100, 50));
        var row = new Row { Place = Place.TopLeft(), Children = { first, second } };
        play.Do(() => Scenes.Add(new Canvas { row }));
        play.Frame();
        Assert.Equal("100,0 100x50", Box(second));

        play.Do(() => first.Active = false);
        play.Do(row.LayoutNow);
        Assert.Equal("0,0 100x50", Box(second));

        play.Do(() => first.Active = true);
        first.Width = 30;
        play.Frame();
        Assert.Equal("30,0 100x50", Box(second));

        play.Do(() => first.Destroy());
        play.Do(row.LayoutNow);
        Assert.Equal("0,0 100x50", Box(second));
    }

    [Fact]
    public void Motion_lies_on_top_of_the_layout_and_places_are_shared_with_the_house()
    {
        using var play = new Play();
        var icon = new Panel { Place = Place.TopLeft(), Width = 108, Height = 108 };
        var counter = new Panel { Place = Place.TopRight(), Width = 216, Height = 108 };
        play.Do(() => Scenes.Add(new Canvas { icon, new Stack { counter } }));
        play.Frame();
        play.Do(() =>
        {
            icon.WorldPosition = counter.WorldPosition;
            Assert.Equal(counter.WorldPosition.X, icon.WorldPosition.X, 3);
            Assert.Equal(new Vector2(1920 - 108 - 54, 0), new Vector2(MathF.Round(icon.Position.X), MathF.Round(icon.Position.Y)));
        });
        play.Do(() =>
        {
            counter.Width = 108;
            Assert.Equal(1920 - 54, counter.OnScreen.MidX, 3);
        });
        play.Frame();
        Assert.Equal("1758,0 108x108", Box(icon));
    }

    [Fact]
    public void A_still_screen_of_200_controls_costs_next_to_nothing()
    {
        using var play = new Play();
        var columns = Enumerable.Range(0, 20).Select(i => new Column
        {
            Children = { new Button(), new Row { Children = { new Panel(), new Spacer(), new Toggle() } }, new Slider(), new Button(), new Panel(), new Panel() },
        });
        var screen = new Row { Place = Place.AlongTop() };
        foreach (var column in columns)
            screen.Add(column);
        play.Do(() => Scenes.Add(new Canvas { screen }));
        play.Do(() => Pointer.Move(new(300, 100)));
        play.Pass(1);

        play.Do(() =>
        {
            var systems = Run.Current.Stage.Systems;
            var (bytes, seconds) = (long.MaxValue, double.MaxValue);
            for (var frame = 0; frame < 100; frame++)
            {
                // Other tests disturb single frames, so the best one counts.
                var allocated = GC.GetAllocatedBytesForCurrentThread();
                var began = System.Diagnostics.Stopwatch.GetTimestamp();
                systems.Pointer.Dispatch();
                systems.Interface.Step();
                seconds = Math.Min(seconds, System.Diagnostics.Stopwatch.GetElapsedTime(began).TotalSeconds);
                bytes = Math.Min(bytes, GC.GetAllocatedBytesForCurrentThread() - allocated);
            }
            Assert.Equal(0, bytes);
            Assert.InRange(seconds, 0, 0.001);
        });
    }

    private static Panel Sized(float? width, float? height, bool active = true) => new() { Width = width, Height = height, Active = active, Skin = new PlainSkin(default) };

    /// <summary>Lays a control out on its own and names its children's rectangles.</summary>
    private static string Lay(Control control)
    {
        using var play = new Play();
        play.Do(control.LayoutNow);
        return string.Join(" | ", control.Children.Where(each => each.Active).Select(Box));
    }

    private static string Box(SceneObject each)
    {
        var control = (Control)each;
        var corner = Vector2.Transform(default, control.Local);
        return FormattableString.Invariant($"{corner.X:0},{corner.Y:0} {control.Size.X:0}x{control.Size.Y:0}");
    }
}
