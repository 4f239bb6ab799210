namespace Marivel.Tests.Host.Interface;

public sealed class PointerTests : IDisposable
{
    private readonly Play play = new();
    private readonly List<string> diary = [];
    private readonly Canvas canvas = [];

    public PointerTests() => play.Do(() => Scenes.Add(canvas));

    [Fact]
    public void A_press_a_move_and_a_release_reach_the_topmost_object()
    {
        var (back, front) = (Listener("back", 0), Listener("front", 50));
        canvas.Add(back);
        canvas.Add(front);
        play.Frame();

        play.Click(60, 60);
        Assert.Equal(["front enter", "front press", "front release", "front click"], Read());
        Assert.Equal(PointerShape.Hand, play.Ask(() => Pointer.Shape));
        play.Click(20, 20);
        Assert.Equal(["front leave", "back enter", "back press", "back release", "back click"], Read());

        play.Do(() => front.BlocksTouches = false);
        play.Click(60, 60);
        Assert.Equal(["back press", "back release", "back click"], Read());
        play.Do(() => (front.BlocksTouches, front.Interactable) = (true, false));
        play.Click(60, 60);
        Assert.Equal(["back leave"], Read());
    }

    [Fact]
    public void Letting_go_elsewhere_is_no_click()
    {
        canvas.Add(Listener("one", 0));
        canvas.Add(Listener("two", 200));
        play.Frame();
        play.Drag(new(20, 20), new(220, 220));
        Assert.Equal(["one enter", "one press", "one leave", "two enter", "one release"], Read());

        canvas.Insert(0, Listener("behind", 50));
        play.Frame();
        play.Drag(new(60, 60), new(120, 120));
        Assert.Equal(["two leave", "one enter", "one press", "one leave", "behind enter", "one release"], Read());
    }

    [Fact]
    public void A_drag_takes_the_click_and_can_be_dropped()
    {
        var button = new Button { Width = 100, Height = 100, OnClick = () => diary.Add("click") };
        var carried = new Stack { Place = Place.TopLeft(), Children = { button } }.With(new Dragged(diary));
        canvas.Add(new Panel { Place = Place.TopLeft(300), Width = 100, Height = 100 }.With(new Target(diary)));
        canvas.Add(carried);
        play.Frame();

        play.Drag(new(20, 20), new(25, 20));
        Assert.Equal(["click"], Read());
        play.Drag(new(20, 20), new(320, 20));
        Assert.Equal(["begin 300", "drag 300", "drop", "end"], Read());
    }

    [Fact]
    public void A_press_on_a_control_never_grabs_the_house_but_what_is_dragged_can_be_dropped_there()
    {
        var bed = HitArea.Box(new(2, 2), name: "bed").With(new Diary(diary, passesOn: false)).With(new Target(diary));
        var rug = HitArea.Box(new(8, 8), name: "rug");
        play.Do(() => Scenes.Add(bed));
        play.Do(() => Scenes.Add(rug));
        canvas.Add(new Panel { Place = Place.TopLeft(900, 500), Width = 60, Height = 60 });
        canvas.Add(new Panel { Place = Place.TopLeft(), Width = 60, Height = 60 }.With(new Dragged(diary)));
        play.Frame();

        play.Click(930, 530);
        Assert.True(play.Ask(() => Pointer.BeganOnControl));
        Assert.Empty(Read());
        play.Drag(new(30, 30), new(1000, 600));
        Assert.Equal(["begin 970", "drag 970", "bed enter", "drop", "end"], Read());
        play.Click(1000, 600);
        Assert.False(play.Ask(() => Pointer.BeganOnControl));
        Assert.Equal(["bed press", "bed release", "bed click"], Read());
        Assert.Equal("rug", play.Ask(() => Pointer.Hit?.Name));
    }

    [Fact]
    public void Things_of_the_house_can_be_shown_and_touched_inside_a_screen()
    {
        var cat = HitArea.Circle(0.5f, name: "cat").With(new Diary(diary, passesOn: false));
        cat.Position = new(1, 1);
        canvas.Add(new Diorama(cat) { Place = Place.TopLeft(100, 100), Width = 400, Height = 400, Zoom = 100 });
        play.Frame();
        play.Click(100 + 200 + 100, 100 + 200 - 100);
        Assert.Equal(["cat enter", "cat press", "cat release", "cat click"], Read());
        Assert.InRange(Vector2.Distance(new(400, 200), play.Ask(() => Camera.Main.ScreenPoint(cat.WorldPosition))), 0, 0.01);
    }

    [Fact]
    public void Events_can_be_handed_on_to_what_lies_behind()
    {
        canvas.Add(Listener("behind", 0));
        canvas.Add(Listener("surface", 0, passesOn: true));
        play.Frame();
        play.Click(20, 20);
        Assert.Equal(["surface enter", "surface press", "behind press", "surface release", "behind release", "surface click", "behind click"], Read());
    }

    [Fact]
    public void Touches_are_listed_in_pixels_from_the_bottom_left_and_a_short_one_is_seen_too()
    {
        play.Device.Desktop.Pixels = new(960, 540);
        play.Do(() => Pointer.Press(new(100, 80)));
        play.Do(() => Pointer.Move(new(120, 60)));
        play.Do(() => Pointer.Release(new(120, 60)));
        play.Frame();
        Assert.Equal([new Touch(0, new(60, 510), new(10, 10), TouchPhase.Began)], play.Ask(() => Pointer.Touches));
        Assert.True(play.Ask(() => Pointer.IsDown && Pointer.WentDown && !Pointer.WentUp));
        play.Frame();
        Assert.Equal([new Touch(0, new(60, 510), default, TouchPhase.Ended)], play.Ask(() => Pointer.Touches));
        Assert.True(play.Ask(() => !Pointer.IsDown && !Pointer.WentDown && Pointer.WentUp));
        play.Frame();
        Assert.Empty(play.Ask(() => Pointer.Touches));
    }

    [Fact]
    public void Control_and_a_drag_pinch_with_a_second_finger_and_so_does_the_wheel()
    {
        var pinched = 1f;
        play.Do(() => Pointer.Pinched.Add(change => pinched *= change.Factor));
        play.Do(() => Pointer.Key(Key.Control));
        play.Do(() => Pointer.Press(new(860, 540)));
        play.Do(() => Pointer.Move(new(760, 540)));
        play.Frame();
        Assert.Equal([0, 1], play.Ask(() => Pointer.Touches.Select(touch => touch.Finger).ToArray()));
        Assert.Equal(2, pinched, 3);
        play.Do(() => Pointer.Release(new(760, 540)));
        play.Frame();

        play.Do(() => Pointer.Wheel(new(760, 540), new(0, -1)));
        play.Frame();
        Assert.Equal(1.6, pinched, 3);
        play.Do(() => canvas.Add(new Panel()));
        play.Frame();
        play.Do(() => Pointer.Wheel(new(760, 540), new(0, 1)));
        play.Frame();
        Assert.Equal(1.6, pinched, 3);

        // A control is clicked as always, and nothing else.
        var (button, opposite) = (Listener("button", 0), Listener("opposite", 0));
        opposite.Place = Place.BottomRight();
        canvas.Add(button);
        canvas.Add(opposite);
        play.Frame();
        play.Click(20, 20);
        Assert.Equal(["button enter", "button press", "button release", "button click"], Read());
    }

    [Fact]
    public void Input_comes_back_when_whoever_switched_it_off_fails_or_goes()
    {
        var button = Listener("button", 0);
        canvas.Add(button);
        var curtain = new SceneObject("curtain").With(new Curtain());
        play.Do(() => Scenes.Add(curtain));
        play.Frame();

        play.Do(() => Pointer.Press(new(20, 20)));
        play.Frame();
        Read();
        play.Do(() => curtain.Get<Curtain>()!.Close());
        Assert.Equal(["button release"], Read());
        play.Do(() => Pointer.Release(new(20, 20)));
        play.Click(20, 20);
        Assert.Equal(["button leave"], Read());
        play.Pass(1);
        play.Click(20, 20);
        Assert.Equal(["button enter", "button press", "button release", "button click"], Read());

        play.Do(() => Pointer.SwitchOff(curtain));
        play.Click(20, 20);
        Assert.Equal(["button leave"], Read());
        play.Do(() => curtain.Active = false);
        play.Click(20, 20);
        Assert.Contains("button click", Read());
        Assert.Single(play.Errors);
    }

    [Fact]
    public void A_press_that_is_taken_away_ends_without_a_click_or_a_drop()
    {
        canvas.Add(Listener("button", 0));
        canvas.Add(new Panel { Place = Place.TopLeft(300), Width = 100, Height = 100 }.With(new Target(diary)));
        canvas.Add(new Panel { Place = Place.TopLeft(0, 300), Width = 60, Height = 60 }.With(new Dragged(diary)));
        play.Frame();

        play.Do(() => Pointer.Press(new(20, 20)));
        play.Frame();
        play.Do(Pointer.LetGo);
        play.Do(() => Pointer.Press(new(20, 20)));
        play.Frame();
        Assert.False(play.Ask(() => Pointer.IsDown || Pointer.WentUp));
        play.Frame();
        Assert.True(play.Ask(() => Pointer.WentDown));
        play.Do(Pointer.LetGo);
        play.Do(() => Pointer.Release(new(20, 20)));
        play.Frame();
        Assert.Equal(["button press", "button enter", "button release", "button press", "button release"], Read());

        play.Do(() => Pointer.Press(new(20, 320)));
        play.Do(() => Pointer.Move(new(320, 20)));
        play.Frame();
        play.Do(Pointer.LetGo);
        play.Do(() => Pointer.Move(new(330, 20)));
        play.Frame();
        play.Frame();
        Assert.Equal(["begin 300", "drag 300", "button leave", "end"], Read());
    }

    [Fact]
    public void What_the_mouse_leaves_for_another_window_is_no_longer_pointed_at_unless_it_is_held()
    {
        canvas.Add(Listener("button", 0));
        play.Frame();
        play.Do(() => Pointer.Press(new(20, 20)));
        play.Do(Pointer.Leave);
        play.Frame();
        Assert.Equal(["button press", "button enter"], Read());

        play.Do(() => Pointer.Release(new(20, 20)));
        play.Do(Pointer.Leave);
        play.Frame();
        Assert.Equal(new(20, 20), play.Ask(() => Pointer.Position));
        play.Frame();
        Assert.Equal(["button release", "button click", "button leave"], Read());
    }

    /// <summary>Each case tells what a click leaves under the pointer, and after how many seconds it is clicked again.</summary>
    [Theory]
    [InlineData("the same", 0.1, "first first")]
    [InlineData("another", 0.1, "first")]
    [InlineData("another", 0.4, "first")]
    [InlineData("another", 0.7, "first second")]
    [InlineData("the same anew", 0.4, "first")]
    [InlineData("another, one long frame later", 0.4, "first")]
    [InlineData("another, rolled there with the wheel", 0.4, "first second")]
    [InlineData("another, back with Escape", 0.4, "first second")]
    [InlineData("another that costs, back with Escape", 0.4, "first")]
    [InlineData("another that costs, back with Escape", 1, "first second")]
    [InlineData("another that costs", 0.8, "first")]
    [InlineData("another that costs", 1, "first second")]
    [InlineData("another that costs, and once more", 0.8, "first second")]
    [InlineData("another that costs, and on and on", 0.4, "first")]
    [InlineData("another that costs, rolled there with the wheel", 0.6, "first second")]
    [InlineData("another that costs, sought with the pointer", 0.6, "first second")]
    [InlineData("another that costs, sought with the pointer", 0.4, "first")]
    [InlineData("another, under a finger", 0.4, "first")]
    [InlineData("another, under a finger", 0.7, "first second")]
    [InlineData("another that costs, under a finger", 0.4, "first")]
    [InlineData("another that costs, under a finger", 0.7, "first")]
    [InlineData("another that costs, under a finger", 1, "first second")]
    public void Whoever_clicks_quickly_hits_only_what_was_there_when_they_began(string comes, double seconds, string expected)
    {
        var first = new Button { Place = Place.TopLeft(), Width = 100, Height = 100 };
        first.Clicked.Add(() =>
        {
            diary.Add("first");
            if (comes.StartsWith("another"))
                canvas.Add(new Button { Place = Place.TopLeft(), Width = 100, Height = 100, Costs = comes.Contains("costs"), OnClick = () => diary.Add("second") });
            else if (comes == "the same anew")
                Pointer.EndDoubleClick();
        });
        canvas.Add(first);
        play.Frame();
        play.Click(50, 50);
        if (comes.Contains("long frame"))
            play.Frame(1);
        if (comes.Contains("wheel"))
            play.Do(() => Pointer.Wheel(new(50, 50), new(0, -1)));
        if (comes.Contains("Escape"))
            play.Strike(Key.Escape);
        play.Pass(seconds - 0.1);
        if (comes.Contains("finger"))
            Tap(90, 50);
        else
            play.Click(comes.Contains("sought") ? 80 : 55, 50);
        for (var more = comes.Contains("once more") ? 1 : comes.Contains("on and on") ? 5 : 0; more > 0; more--)
        {
            play.Pass(0.3);
            play.Click(55, 50);
        }
        Assert.Equal(expected, string.Join(' ', diary));
    }

    /// <summary>Somebody strikes Space again and again to go on, when the keys are given to something else.</summary>
    [Theory]
    [InlineData(0.3, 1, false, false)]
    [InlineData(0.3, 12, false, true)]
    [InlineData(0.3, 12, true, false)]
    [InlineData(0.7, 1, true, true)]
    public void A_key_uses_only_what_was_there_when_the_player_could_see_it(double every, int times, bool costs, bool isMeant)
    {
        var pay = new Button { Height = 100, Costs = costs, OnClick = () => diary.Add("paid") };
        var goOn = new Button { Height = 100 };
        goOn.Clicked.Add(() =>
        {
            goOn.Active = false;
            canvas.Add(pay);
            Screen.Focus = pay;
        });
        canvas.Add(goOn);
        play.Frame();
        play.Strike(Key.Tab, Key.Space);
        for (; times > 0; times--)
        {
            play.Pass(every);
            play.Strike(Key.Space);
        }
        Assert.Equal(isMeant, diary.Contains("paid"));
        play.Pass(1);
        play.Strike(Key.Space);
        Assert.Contains("paid", diary);
    }

    [Fact]
    public void Escape_is_the_back_key_and_keys_are_silent_while_typing()
    {
        var backs = 0;
        var field = new TextField();
        play.Do(() => canvas.Add(field));
        play.Do(() => Pointer.Back.Add(() => backs++));
        play.Strike(Key.Escape);
        play.Strike(Key.H);
        Assert.True(play.Ask(() => Pointer.WasHit(Key.H)));
        play.Do(field.Focus);
        play.Strike(Key.H);
        Assert.False(play.Ask(() => Pointer.WasHit(Key.H) || Pointer.IsHeld(Key.H)));
        Assert.Equal(1, backs);
    }

    [Fact]
    public void A_key_that_stays_down_was_struck_once_also_while_nobody_listened()
    {
        var backs = 0;
        play.Do(() => Pointer.Back.Add(() => backs++));
        Assert.True(Repeat());
        Assert.False(Repeat());
        Assert.Equal(1, backs);
        play.Do(() => Pointer.Key(Key.Escape, down: false));
        var hold = play.Ask(() => Pointer.SwitchOff(canvas));
        Repeat();
        play.Do(hold.Dispose);
        Assert.False(Repeat());
        Assert.Equal(1, backs);

        bool Repeat()
        {
            play.Do(() => Pointer.Key(Key.Escape));
            play.Frame();
            return play.Ask(() => Pointer.KeyWentDown);
        }
    }

    public void Dispose() => play.Dispose();

    /// <summary>As a finger does, which is nowhere before.</summary>
    private void Tap(float x, float y)
    {
        play.Do(() => Pointer.Press(new(x, y)));
        play.Frame();
        play.Do(() => Pointer.Release(new(x, y)));
        play.Frame();
    }

    private Control Listener(string name, float place, bool passesOn = false) =>
        new Panel(name) { Place = Place.TopLeft(place, place), Width = 100, Height = 100 }.With(new Diary(diary, passesOn));

    private string[] Read()
    {
        string[] read = [.. diary];
        diary.Clear();
        return read;
    }

    private sealed class Diary(List<string> lines, bool passesOn) : Component, IPressHandler, IClickHandler, IHoverHandler
    {
        public void OnPress(PointerEvent touch) => Write("press", touch);

        public void OnRelease(PointerEvent touch) => Write("release", touch);

        public void OnClick(PointerEvent touch) => Write("click", touch);

        public void OnEnter(PointerEvent touch) => Write("enter", touch);

        public void OnLeave(PointerEvent touch) => Write("leave", touch);

        private void Write(string what, PointerEvent touch)
        {
            lines.Add(Owner.Name + " " + what);
            if (passesOn)
                touch.PassOn();
        }
    }

    private sealed class Dragged(List<string> lines) : Component, IDragHandler
    {
        public void OnBeginDrag(PointerEvent touch) => lines.Add($"begin {touch.Delta.X}");

        public void OnDrag(PointerEvent touch) => lines.Add($"drag {touch.Delta.X}");

        public void OnEndDrag(PointerEvent touch) => lines.Add("end");
    }

    private sealed class Target(List<string> lines) : Component, IDropHandler
    {
        public void OnDrop(PointerEvent touch) => lines.Add("drop");
    }

    private sealed class Curtain : Component
    {
        public void Close() => Start(Closing());

        private IEnumerator<Wait> Closing()
        {
            using var off = Pointer.SwitchOff(Owner);
            yield return Wait.Seconds(0.5f);
            throw new InvalidOperationException("The curtain is torn.");
        }
    }
}
