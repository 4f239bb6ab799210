namespace Marivel.Tests.Core;

public sealed class EffectTests : IDisposable
{
    private readonly Play play = new();
    private readonly List<string> notes = [];

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_bunch_pays_when_its_last_icon_lands_and_reuses_icons()
    {
        var (particles, _, counter) = Particles();
        for (var round = 0; round < 2; round++)
        {
            notes.Clear();
            play.Do(() => Fly(particles, counter, 10));
            Assert.Equal(["set off"], notes);
            play.Pass(0.94);
            Assert.Equal((10, 9, 0), (Count("set off"), Count("landed"), Count("paid")));
            play.Pass(0.1);
            Assert.Equal(("paid", 1), (notes[^1], Count("paid")));
        }
        Assert.Equal(10, particles.CanvasRect!.Children.Count);
        Assert.All(particles.CanvasRect!.Children, icon => Assert.False(icon.Active));
    }

    [Fact]
    public void An_icon_flies_from_the_house_to_its_counter()
    {
        var (particles, _, counter) = Particles();
        var start = new Vector2(-3, -2);
        play.Do(() => particles.SpawnParticle(start, null, counter, null));
        var icon = Assert.Single(particles.CanvasRect!.Children);
        Assert.True(Vector2.Distance(start, play.Ask(() => icon.WorldPosition)) < 0.01f);
        play.Frame(0.25);
        Assert.True(Vector2.Distance(start, play.Ask(() => icon.WorldPosition)) > 1);
        play.Frame(0.24999);
        Assert.True(Vector2.Distance(counter.WorldPosition, play.Ask(() => icon.WorldPosition)) < 0.01f);

        play.Frame();
        play.Do(() => particles.SpawnParticle(start, null, counter, null, SortingLayer.OverUI));
        Assert.Equal(SortingLayer.OverUI, Assert.IsType<Canvas>(icon.Parent).Layer);
    }

    [Theory]
    [InlineData("hidden before")]
    [InlineData("hidden in flight")]
    [InlineData("its counter hidden in flight")]
    [InlineData("switched off before")]
    [InlineData("paused in flight")]
    [InlineData("left in flight")]
    public void A_bunch_pays_exactly_once_whatever_happens(string what)
    {
        var (particles, hud, counter) = Particles();
        if (what == "hidden before")
            play.Do(() => hud.Active = false);
        if (what == "switched off before")
            play.Do(() => particles.Enabled = false);
        play.Do(() => Fly(particles, counter, 4));
        play.Pass(0.1);
        if (what == "hidden in flight")
            play.Do(() => hud.Active = false);
        if (what == "its counter hidden in flight")
            play.Do(() => counter.Active = false);
        if (what == "paused in flight")
            play.Leave("pause");
        if (what == "left in flight")
            play.Leave("quit");
        else
            play.Pass(0.1);
        Assert.Equal((3, 1), (Count("landed"), Count("paid")));

        if (what != "left in flight")
            play.Pass(2);
        Assert.Equal((3, 1), (Count("landed"), Count("paid")));
    }

    [Fact]
    public void Rewards_are_paid_where_there_are_no_counters_at_all()
    {
        play.Do(() => Zell.ParticleController.SpawnBunch(3, Vector2.Zero, null, ParticleController.EParticleTarget.Coins, 0.05f, () => notes.Add("paid")));
        Assert.Equal(["paid"], notes);
    }

    [Fact]
    public void A_fade_covers_acts_uncovers_and_gives_the_input_back()
    {
        var fade = new TransitionController();
        var clicks = 0;
        play.Do(() => Scenes.Add(new SceneObject().With(fade)));
        play.Do(() => Pointer.Back.Add(() => clicks++));
        play.Do(() => fade.FadeIn(3, () =>
        {
            fade.FadeOut(0.5f, null);
            throw new InvalidOperationException("rebuilding failed");
        }));
        play.Pass(0.2);
        Assert.InRange(fade.FadeValue, 0.3f, 0.6f);
        Escape();
        play.Pass(0.3);
        Assert.Contains(play.Errors, static text => text.Contains("rebuilding failed"));
        Assert.InRange(fade.FadeValue, 0.8f, 1);
        Escape();
        play.Pass(0.6);
        Assert.Equal((0f, 0), (fade.FadeValue, clicks));
        Escape();
        Assert.Equal(1, clicks);

        play.Do(() => fade.FadeIn(3, () => clicks = 99));
        play.Pass(0.2);
        play.Do(() => fade.FadeOut(0.5f, null));
        play.Frame();
        Assert.True(fade.FadeValue > 0.9f);
        play.Do(() => fade.Owner.Active = false);
        Escape();
        Assert.Equal(2, clicks);

        void Escape()
        {
            play.Do(() => Pointer.Key(Key.Escape));
            play.Frame();
            play.Do(() => Pointer.Key(Key.Escape, down: false));
        }
    }

    [Fact]
    public void A_curtain_acts_while_it_covers_and_its_newest_use_takes_it_away()
    {
        var curtain = new CurtainAnimated();
        var animator = new Animator { Clips = { new("close", 0.5f, _ => { }), new("open", 0.7f, _ => { }) } };
        var thing = play.Ask(() => Scenes.Add(new SceneObject().With(animator, curtain)));
        play.Do(() => curtain.TransitionCurtain(() => notes.Add("first")));
        play.Pass(0.7);
        Assert.Equal(("open", 0), (animator.State, notes.Count));
        play.Pass(0.1);
        Assert.Equal(["first"], notes);
        play.Do(() => curtain.TransitionCurtain(() => throw new InvalidOperationException("second")));
        play.Pass(0.6);
        Assert.True(thing.Active);
        play.Do(() => curtain.TransitionCurtain(() => notes.Add("third")));
        play.Pass(0.8);
        Assert.Equal(["first", "third"], notes);
        Assert.Contains(play.Errors, static text => text.Contains("second"));
        Assert.Equal(("close", true), (animator.State, thing.Active));
        play.Pass(0.55);
        Assert.False(thing.Active);
    }

    private int Count(string note) => notes.Count(each => each == note);

    private void Fly(ParticleController particles, SceneObject counter, int icons) => particles.SpawnBunch(
        icons, Vector2.Zero, null, counter, 0.05f, () => notes.Add("paid"), () => notes.Add("landed"), () => notes.Add("set off"));

    private (ParticleController Particles, SceneObject Hud, SceneObject Counter) Particles()
    {
        var canvas = new Canvas();
        var particles = new ParticleController { CanvasRect = canvas };
        var hud = new SceneObject("hud") { canvas };
        var counter = new SceneObject("counter") { Position = new Vector2(5, 3) };
        play.Do(() => Scenes.Add(new SceneObject { hud, counter }.With(particles)));
        return (particles, hud, counter);
    }
}
