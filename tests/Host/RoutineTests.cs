namespace Marivel.Tests.Host;

public sealed class RoutineTests : IDisposable
{
    private readonly Play play = new();
    private readonly Actor actor = new();
    private readonly SceneObject owner = new("actor");
    private string said = "";

    public RoutineTests()
    {
        owner.Add(actor);
        play.Do(() => Scenes.Add(owner));
        play.Frame();
    }

    [Fact]
    public void It_runs_to_its_first_wait_at_once()
    {
        Start(Steps(Wait.NextFrame, Wait.NextFrame));
        Assert.Equal("0", said);
        play.Frame();
        Assert.Equal("01", said);
        play.Frame();
        Assert.Equal("012", said);
    }

    [Theory]
    [InlineData("scaled", 2)]
    [InlineData("real", 1)]
    [InlineData("condition", 2)]
    [InlineData("routine", 2)]
    public void It_waits_for_what_it_was_told(string kind, double seconds)
    {
        play.Do(() => Time.Scale = 0.5f);
        var wait = play.Ask(() => kind switch
        {
            "scaled" => Wait.Seconds(1),
            "real" => Wait.RealSeconds(1),
            "condition" => Wait.Until(static () => Time.Game >= 1 + 1 / 30.0),
            _ => actor.Start(Steps(Wait.Seconds(1))),
        });
        said = "";
        Start(Steps(wait));
        play.Pass(seconds - 0.1);
        Assert.Equal("0", said);
        play.Pass(0.2);
        Assert.EndsWith("1", said);
    }

    [Fact]
    public void Fixed_steps_and_ends_of_frames_have_their_own_moments()
    {
        Start(Steps(Wait.FixedStep, Wait.FixedStep, Wait.EndOfFrame));
        play.Do(() => actor.OnStep = () => said += "f");
        play.Do(() => actor.OnLate = () => said += "l");
        play.Frame(0.04);
        Assert.Equal("0f1f2l3", said);
    }

    [Theory]
    [InlineData("deactivate")]
    [InlineData("deactivate parent")]
    [InlineData("destroy")]
    [InlineData("stop")]
    [InlineData("stop all")]
    public void It_ends_with_its_object_or_when_stopped(string how)
    {
        var parent = new SceneObject();
        play.Do(() => Scenes.Add(parent));
        play.Do(() => parent.Add(owner));
        var routine = Start(Steps(Wait.NextFrame, Wait.NextFrame));
        play.Do(() => End(how, routine, parent));
        play.Pass(1);
        Assert.True(routine.IsOver);
        Assert.Equal("0", said);
    }

    [Theory]
    [InlineData("deactivate")]
    [InlineData("destroy")]
    [InlineData("stop")]
    [InlineData("stop all")]
    public void Ended_from_inside_it_still_finishes_its_stretch(string how)
    {
        Routine? routine = null;
        routine = Start(Ending());
        play.Pass(1);
        Assert.Equal("begin end cleaned", said);

        IEnumerator<Wait> Ending()
        {
            try
            {
                said += "begin ";
                yield return Wait.NextFrame;
                End(how, routine!, owner);
                said += "end ";
                yield return Wait.NextFrame;
                said += "never ";
            }
            finally
            {
                said += "cleaned";
            }
        }
    }

    [Fact]
    public void It_cannot_start_on_an_inactive_object()
    {
        owner.Active = false;
        Assert.True(Start(Steps(Wait.NextFrame)).IsOver);
        Assert.Equal("", said);
        Assert.Contains(play.Errors, static text => text.Contains("actor"));
    }

    [Fact]
    public void One_that_throws_is_logged_and_the_others_go_on()
    {
        Start(Failing());
        Start(Steps(Wait.Until(static () => throw new InvalidOperationException("a broken condition"))));
        Start(Steps(Wait.NextFrame));
        play.Frame();
        play.Frame();
        Assert.Equal("001", said);
        Assert.Equal(2, play.Errors.Count(static text => text.Contains("a broken")));

        static IEnumerator<Wait> Failing()
        {
            yield return Wait.NextFrame;
            throw new InvalidOperationException("a broken routine");
        }
    }

    [Fact]
    public void Delays_come_whether_the_object_is_active_or_not_but_not_once_it_is_gone()
    {
        play.Do(() => actor.After(0, () => said += "now "));
        play.Do(() => actor.After(1, () => said += "once "));
        var repeated = play.Ask(() => actor.Every(0.4f, () => said += "again "));
        Assert.Equal("", said);
        owner.Active = false;
        play.Pass(1.1);
        Assert.Equal("now again again once ", said);
        repeated.Cancel();
        play.Do(() => actor.After(1, () => said += "never"));
        play.Pass(0.5);
        play.Do(owner.Destroy);
        play.Pass(1);
        Assert.Equal("now again again once ", said);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(15)]
    public void Repeated_calls_do_not_depend_on_the_frame_rate(int rate)
    {
        var calls = 0;
        play.Do(() => actor.Every(0.02f, () => calls++));
        for (var frame = 0; frame < rate; frame++)
            play.Frame(1.0 / rate);
        Assert.InRange(calls, 49, 50);
    }

    public void Dispose() => play.Dispose();

    private void End(string how, Routine routine, SceneObject parent)
    {
        if (how == "stop")
            routine.Stop();
        else if (how == "stop all")
            actor.StopRoutines();
        else if (how == "destroy")
            owner.Destroy();
        else if (how == "deactivate")
            owner.Active = false;
        else
            parent.Active = false;
    }

    private Routine Start(IEnumerator<Wait> steps) => play.Ask(() => actor.Start(steps));

    private IEnumerator<Wait> Steps(params Wait[] waits)
    {
        for (var i = 0; i < waits.Length; i++)
        {
            said += i;
            yield return waits[i];
        }
        said += waits.Length;
    }

    private sealed class Actor : Component
    {
        public Action? OnStep { get; set; }

        public Action? OnLate { get; set; }

        protected override void OnFixedStep() => OnStep?.Invoke();

        protected override void OnLateFrame() => OnLate?.Invoke();
    }
}
