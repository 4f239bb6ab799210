using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>The smallest whole minigame: tap a coin so many times before the clock runs out. It shows how one is made, and only testers see it.</summary>
internal sealed class TestMinigameData : BaseMinigameData
{
    public override string Name => "Test";

    public override bool IsForTesters => true;

    public float GameTime { get; init; }

    public int GoalTaps { get; init; }

    public override Control MakeCover() => new Icon("coin", 200) { Place = Place.Middle() };

    public override SceneObject MakeGame()
    {
        var (eye, coin) = (new Camera { Background = Palette.Sky }, new Sprite(Pictures.Icon("coin")));
        return new SceneObject("Test") { Children = { eye, coin } }.With(new TestMinigameController { MinigameCamera = eye, Coin = coin });
    }

    public override Control MakeInterface() => (Control)new TestMinigameUIController().Owner;
}

internal sealed class TestMinigameUIController : BaseMinigameUIController
{
    public TestMinigameUIController() => new Stack("Test") { Place = Place.Fill, Children = { Score, Banner, Timer } }.Add(this);

    public Label Score { get; } = new(style: Letters.Title(72)) { Place = Place.Bottom(80) };

    public MinigamesGetReadyUIController Banner { get; } = new();

    public MinigamesTimerUIController Timer { get; } = new();
}

internal sealed class TestMinigameController : MVMiniGame<TestMinigameData, TestMinigameUIController>
{
    private int taps;

    public required Sprite Coin { get; init; }

    public override void StartGameLoop(bool showTutorial)
    {
        Controls.Timer.Seconds = Data.GameTime;
        Controls.Timer.Done.Add(Finish);
        Start(Begin());
    }

    protected override void OnFrame()
    {
        if (!Controls.Timer.IsRunning || !WasStruck(Key.Space))
            return;
        Controls.Score.Text = $"{++taps} / {Data.GoalTaps}";
        Coin.Punch();
        if (taps >= Data.GoalTaps)
            Finish();
    }

    private IEnumerator<Wait> Begin()
    {
        Controls.Timer.Show();
        yield return Start(Controls.Banner.StartCountdown());
        Controls.Timer.StartTimer();
    }

    private void Finish()
    {
        Controls.Timer.Stop();
        Decide(new MatchResult(taps >= Data.GoalTaps, Data.TitleKey, (float)taps / Data.GoalTaps));
        End();
    }
}
