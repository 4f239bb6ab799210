namespace Marivel.Tests.Host.Interface;

public sealed class ControlTests : IDisposable
{
    private readonly Play play = new();
    private readonly List<string> heard = [];
    private readonly Column column = new() { Place = Place.TopLeft(), Width = 400 };

    public ControlTests() => play.Do(() => Scenes.Add(new Canvas { column }));

    [Fact]
    public void A_button_calls_its_listeners_in_order_after_its_sound()
    {
        var button = Add(new Button { Height = 100, OnClick = () => heard.Add("keep") });
        var close = () => heard.Add("close");
        button.Clicked.Add(close);
        play.Do(() => Screen.Tapped.Add(tapped => heard.Add(((Button)tapped).Sound!)));
        play.Click(50, 50);
        Assert.Equal(["Tap", "keep", "close"], Heard());

        button.Clicked.Remove(close);
        play.Click(50, 50);
        Assert.Equal(["Tap", "keep"], Heard());
        play.Do(() => column.Interactable = false);
        play.Click(50, 50);
        Assert.Empty(Heard());
        Assert.ThrowsAny<Exception>(() => play.Click("Button"));
    }

    [Fact]
    public void A_switch_shows_its_value_and_changes_it()
    {
        var value = new Preference<bool>("Kept", true);
        var toggle = Add(new Toggle { Height = 100, Value = value });
        Assert.True(toggle.IsOn);
        play.Click(50, 50);
        Assert.Equal((false, 0), (toggle.IsOn, play.Device.Preferences.GetInt("Kept", 1)));
        play.Do(() => value.Value = true);
        play.Frame();
        Assert.True(toggle.IsOn);
    }

    [Fact]
    public void Another_skin_brings_its_letters()
    {
        var ink = TextStyle.Plain with { Color = SKColors.Teal };
        var button = Add(play.Ask(static () => new Button { Height = 100, Text = "Later" }));
        play.Frame();
        play.Do(() => button.Skin = new PlainSkin(SKColors.White) { Letters = ink });
        play.Frame();
        Assert.Equal(ink, play.Ask(() => button.Label.Style));
    }

    [Fact]
    public void The_keyboard_goes_from_control_to_control_and_uses_them()
    {
        Add(new Button("Buy") { Height = 100, OnClick = () => heard.Add("buy") });
        Add(new Button("Off") { Height = 100, Interactable = false });
        Add(new Button("Slid out") { Height = 100, Position = new(-2000, 0) });
        var slider = Add(new Slider { Height = 100, Interval = 0.5f });
        var field = Add(new TextField { Height = 100 });
        play.Strike(Key.Tab, Key.Enter);
        Assert.Equal(["buy"], Heard());
        play.Strike(Key.Tab, Key.Right);
        Assert.Equal(0.5f, slider.Value);
        play.Strike(Key.Tab);
        play.Type("Mango");
        Assert.Equal("Mango", field.Text);
        play.Strike(Key.Shift, Key.Tab);
        Assert.Same(slider, play.Ask(() => Screen.Focus));

        // What a window covers can be used no more, whatever still has the keys.
        play.Strike(Key.Tab, Key.Tab);
        play.Do(() => Scenes.Add(new Canvas { Order = 1, Children = { new ColorPlane(SKColors.White) { Place = Place.Fill } } }));
        play.Frame();
        play.Strike(Key.Enter, Key.Tab, Key.Space);
        Assert.Empty(Heard());
        play.Do(() => Scenes.Add(new Canvas { Order = 2, Children = { new Button("Yes") { Width = 200, Height = 100, TakesEnter = true, OnClick = () => heard.Add("yes") } } }));
        play.Pass(0.6);
        play.Strike(Key.Enter, Key.Space);
        Assert.Equal(["yes"], Heard());
    }

    [Fact]
    public void The_arrows_go_to_the_nearest_control_on_their_side()
    {
        Control Pair(string left, string right) => new Row { Height = 100, Children = { new Button(left) { Grow = 1 }, new Button(right) { Grow = 1 } } };
        Add(Pair("A", "B"));
        Add(Pair("C", "D"));
        play.Frame();
        play.Do(() => Screen.Focus = (Control)Scenes.FindByName("A")!);
        var way = "";
        foreach (var key in new[] { Key.Right, Key.Down, Key.Down, Key.Left, Key.Up })
        {
            play.Strike(key);
            way += play.Ask(() => Screen.Focus!.Name);
        }
        Assert.Equal("BDDCA", way);
    }

    [Fact]
    public void Its_looks_fade_within_a_tenth_of_a_second()
    {
        var skin = new Witness();
        var button = Add(new Button { Height = 100, Skin = skin });
        play.Do(() => Pointer.Move(new(50, 50)));
        play.Frame(0.05);
        Assert.Equal(new PieceState(Hover: 0.5f), skin.Look(button));
        play.Do(() => Pointer.Press(new(50, 50)));
        play.Pass(0.2);
        Assert.Equal(new PieceState(Hover: 1, Pressed: 1), skin.Look(button));
        play.Do(() => Pointer.Move(new(50, 500)));
        play.Pass(0.2);
        Assert.Equal(default, skin.Look(button));
        play.Do(() => column.Interactable = false);
        play.Pass(0.2);
        Assert.Equal(default, skin.Look(button));
        play.Do(() => button.Interactable = false);
        play.Frame(0.05);
        Assert.Equal(new PieceState(Disabled: 0.5f), skin.Look(button));
    }

    [Fact]
    public void Toggles_of_a_group_switch_each_other_off()
    {
        var group = new RadioGroup();
        foreach (var name in new[] { "All", "Beds", "Seats" })
            Add(new Toggle(name) { Height = 100, Group = group, OnChange = on => heard.Add($"{name} {on}") });
        play.Click("All");
        play.Click("Beds");
        play.Click("Beds");
        Assert.Equal(["All True", "All False", "Beds True"], Heard());

        play.Do(() => group.Members[2].IsOn = true);
        Assert.Equal(["Beds False", "Seats True"], Heard());
        Assert.Equal("Seats", group.Chosen?.Name);
        play.Do(() => group.Members[2].SetSilently(false));
        Assert.Empty(Heard());
        Assert.Null(group.Chosen);
    }

    [Fact]
    public void A_slider_tells_of_every_change_but_silent_ones_and_of_letting_go()
    {
        var slider = Add(new Slider { Height = 100, Max = 10, Interval = 1, OnChange = value => heard.Add($"{value}") });
        slider.Released.Add(value => heard.Add($"released {value}"));
        play.Do(() => slider.Value = 3.2f);
        play.Do(() => slider.SetSilently(5));
        Assert.Equal(["3"], Heard());

        play.Drag(new(200, 50), new(900, 500));
        Assert.Equal(["10", "released 10"], Heard());

        play.Do(() => Screen.RightToLeft = true);
        play.Frame();
        play.Click(1920 - 400 + 380, 50);
        Assert.Equal(["0", "released 0"], Heard());
    }

    [Fact]
    public void A_drop_down_opens_over_everything_and_closes_with_a_choice_a_tap_beside_it_or_the_back_key()
    {
        var choice = play.Ask(() => new DropDown { Height = 100, Options = ["Cat", "Dog", "Bird"], OnChange = index => heard.Add($"{index}") });
        Add(choice);
        Add(new Button { Height = 500, OnClick = () => heard.Add("covered") });
        play.Do(() => Pointer.Back.Add(() => heard.Add("back")));

        play.Click(50, 50);
        play.Click(50, 220);
        Assert.Equal(["1"], Heard());
        Assert.Equal(("Dog", false), (choice.Text, choice.IsOpen));

        play.Click(50, 50);
        play.Click(50, 590);
        Assert.False(choice.IsOpen);
        play.Click(50, 50);
        play.Strike(Key.Escape);
        Assert.False(choice.IsOpen);
        play.Do(() => choice.SetSilently(2));
        Assert.Empty(Heard());
        play.Do(() => choice.Index = 0);
        Assert.Equal(["0"], Heard());
    }

    public void Dispose() => play.Dispose();

    private T Add<T>(T control)
        where T : Control
    {
        play.Do(() => column.Add(control));
        play.Frame();
        return control;
    }

    private string[] Heard()
    {
        string[] all = [.. heard];
        heard.Clear();
        return all;
    }

    private sealed class Witness : Skin
    {
        private PieceState seen;

        public PieceState Look(Control control)
        {
            control.Draw(new Pen(new Atlas()));
            return seen;
        }

        public override void Paint(Pen pen, Vector2 size, in PieceState state) => seen = state;
    }
}
