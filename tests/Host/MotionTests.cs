namespace Marivel.Tests.Host;

public sealed class MotionTests
{
    private readonly List<string> notes = [];

    [Fact]
    public void Easings_meet_both_ends_without_a_jump()
    {
        Easing[] all =
        [
            Ease.Linear, Ease.InSine, Ease.OutSine, Ease.InOutSine, Ease.InQuad, Ease.OutQuad, Ease.InOutQuad, Ease.InCubic, Ease.OutCubic,
            Ease.InOutCubic, Ease.InQuint, Ease.OutQuint, Ease.InOutQuint, Ease.InExpo, Ease.OutExpo, Ease.InOutExpo, Ease.InBack, Ease.OutBack,
            Ease.InOutBack, Ease.InElastic, Ease.OutElastic, Ease.InOutElastic, Ease.InBounce, Ease.OutBounce, Ease.InOutBounce,
        ];
        Assert.All(all, ease =>
        {
            Assert.Equal(0, ease(0), 1e-5);
            Assert.Equal(1, ease(1), 1e-5);
            for (var t = 0.001f; t <= 1; t += 0.001f)
                Assert.InRange(ease(t) - ease(t - 0.001f), -0.03f, 0.03f);
        });
    }

    [Fact]
    public void A_tween_waits_moves_and_tells_once()
    {
        using var play = new Play();
        var thing = play.Ask(() => Scenes.Add(new SceneObject()));
        play.Do(() => thing.MoveTo(new Vector2(10, 0), 1).Ease(Ease.Linear).After(0.5f).Then(() => notes.Add("there")));

        play.Frame();
        play.Do(() => thing.Position = new Vector2(2, 0));
        play.Frame(0.5);
        Assert.Equal(2, thing.Position.X, 0.001);
        play.Frame(0.25);
        Assert.Equal(4, thing.Position.X, 0.001);
        play.Frame(5);
        play.Frame();
        Assert.Equal(10, thing.Position.X);
        Assert.Equal(["there"], notes);
    }

    [Fact]
    public void Game_time_drives_tweens_unless_they_ask_for_real_time()
    {
        using var play = new Play();
        var (slow, real) = play.Ask(() => (Scenes.Add(new SceneObject()), Scenes.Add(new SceneObject())));
        play.Do(() =>
        {
            Time.Scale = 0;
            slow.TurnTo(720, 1).Ease(Ease.Linear);
            real.TurnTo(720, 1).Ease(Ease.Linear).Unscaled();
        });
        play.Frame();
        play.Frame(0.75);
        Assert.Equal(0, slow.Angle);
        Assert.Equal(540, real.Angle, 0.01);
    }

    [Fact]
    public void Only_what_gets_somewhere_is_shown_at_the_full_rate()
    {
        using var play = new Play();
        var thing = play.Ask(() => Scenes.Add(new SceneObject()));
        Assert.Equal(30, Rate());
        play.Do(() => thing.TurnTo(5, 1).Swing());
        Assert.Equal(30, Rate());
        play.Do(() => thing.Punch().Calm());
        Assert.Equal(30, Rate());
        play.Do(() => thing.MoveTo(Vector2.One, 0.5f).After(0.5f));
        Assert.Equal(30, Rate());
        play.Frame(0.6);
        Assert.Equal(60, Rate());
        play.Frame(0.6);
        Assert.Equal(30, Rate());

        float Rate()
        {
            play.Frame(0.01);
            return play.Ask(static () => Run.Current.FrameRate(60));
        }
    }

    [Fact]
    public void Punches_on_top_of_each_other_come_to_rest_at_the_right_size()
    {
        using var play = new Play();
        var thing = play.Ask(() => Scenes.Add(new SceneObject { Scale = new Vector2(2) }));
        for (var tap = 0; tap < 5; tap++)
        {
            play.Do(() => thing.Punch());
            play.Pass(0.07);
            Assert.NotEqual(2, thing.Scale.X);
        }
        play.Pass(1);
        Assert.Equal(new Vector2(2), thing.Scale);
    }

    [Fact]
    public void Rounds_swing_back_and_stopping_or_destroying_silences_the_end()
    {
        using var play = new Play();
        var thing = play.Ask(() => Scenes.Add(new SceneObject()));
        play.Do(() => thing.ScaleTo(3, 1).Ease(Ease.Linear).Swing(2).Then(() => notes.Add("back")));
        play.Frame();
        play.Frame(1.5);
        Assert.Equal(2, thing.Scale.X, 0.001);
        play.Frame(0.6);
        Assert.Equal(1, thing.Scale.X);

        play.Do(() => thing.Count(0, 1, 1, _ => { }).Then(() => notes.Add("stopped")));
        play.Do(thing.StopTweens);
        play.Do(() => thing.Count(0, 1, 1, _ => { }).Then(() => notes.Add("destroyed")));
        play.Do(thing.Destroy);
        play.Frame(2);
        play.Frame(2);
        Assert.Equal(["back"], notes);
    }

    [Fact]
    public void States_play_by_name_and_report_their_end_once()
    {
        using var play = new Play();
        var pose = 0f;
        var animator = new Animator
        {
            Clips =
            {
                new("idle", 1, _ => { }) { Loops = true },
                new("open", 0.5f, t => pose = t) { Next = "idle", Moments = [(0.5, () => notes.Add("landed"))] },
                new("close", 0.5f, t => pose = 1 - t),
            },
            Passages = { new("shut", "close"), new("Open", "open") },
        };
        animator.Ended.Add(notes.Add);
        var thing = play.Ask(() => Scenes.Add(new SceneObject().With(animator)));
        play.Frame();
        Assert.Equal("idle", animator.State);

        play.Do(() => animator.Set("Open", true));
        play.Frame(0.25);
        Assert.Equal((0.5f, 0.5f), (pose, animator.Length));
        play.Do(() => thing.Active = false);
        play.Frame(5);
        Assert.Equal(["idle"], notes);
        play.Do(() => thing.Active = true);
        play.Frame(0.25);
        Assert.Equal(["idle", "landed", "open"], notes);
        Assert.Equal("idle", animator.State);

        notes.Clear();
        play.Do(() => animator.Play("open"));
        play.Do(() => animator.SetTrigger("shut"));
        play.Frame(9);
        play.Do(() => animator.Play("nothing"));
        Assert.Equal(["idle", "open", "close", "nothing"], notes);
        Assert.Equal(0, pose);
    }
}
