namespace Marivel.Game.Minigames;

/// <summary>The play of the parcels: a man, a street, a clock, and a mailbox at the end.</summary>
internal sealed class AmazingBoxMinigame : MVMiniGame<AmazingBoxData, AmazingBoxUIController>
{
    /// <summary>More is seen of what comes than of what was, but in an upright window all of the man, too.</summary>
    private const float LooksAhead = 2.6f;

    private const float WinSeconds = 1.2f, FailSeconds = 2, LateSeconds = 1, BoardSeconds = 0.25f;

    private readonly VirtualTilt tilt = new();
    private float eye, eyeBefore;
    private bool gameOver;

    public required DeliveryGuy DeliveryGuy { get; init; }

    public required Sprite Mailbox { get; init; }

    public required float LeftScreenLimit { get; init; }

    public required float RightScreenLimit { get; init; }

    /// <summary>What the player's hands do to the man, in g.</summary>
    public float Tilt => tilt.Value;

    public bool IsAtMailbox => DeliveryGuy.X >= Data.Way;

    /// <summary>Where the view would like to be.</summary>
    private float Goal
    {
        get
        {
            var half = Screen.Size.X / MinigameCamera.Zoom / 2;
            return Math.Clamp(DeliveryGuy.X + Math.Min(LooksAhead, half / 2), LeftScreenLimit + half, Math.Max(LeftScreenLimit + half, RightScreenLimit - half));
        }
    }

    public override void Config(BaseMinigameData data, BaseMinigameUIController controls)
    {
        base.Config(data, controls);
        DeliveryGuy.Setup(this, Data);
        eye = eyeBefore = Goal;
    }

    public override void StartGameLoop(bool showTutorial)
    {
        Controls.Timer.Done.Add(OnTimeOver);
        Start(Begin(showTutorial));
    }

    public void Win()
    {
        Finish(WinSeconds, new MatchResult(true, "Parcels_Win", 1, DeliveryScenes.Signed, DeliveryScenes.Seconds));
        var thanks = new Burst(Pictures.Icon("heart"), "Thanks")
        {
            Order = 6,
            Position = Mailbox.Position + new Vector2(0, 2),
            Life = 1.1f,
            Speed = 4,
            Spread = 140,
            Fall = 3,
            Size = (0.7f, 0.3f),
            Turn = 40,
        };
        Owner.Add(thanks);
        thanks.Play();
        Mailbox.Punch();
    }

    public void Fail() => Finish(FailSeconds, new MatchResult(false, "Parcels_Fail", 0, DeliveryScenes.Cat, DeliveryScenes.Seconds));

    protected override void OnFixedStep()
    {
        tilt.Follow(Controls.Hands, Time.FixedStep);
        eyeBefore = eye;
        eye = float.Lerp(eye, Goal, Time.FixedStep * Data.CameraSpeed);
    }

    protected override void OnFrame()
    {
        MinigameCamera.Position = new Vector2(float.Lerp(eyeBefore, eye, Time.StepPart), MinigameCamera.Position.Y);
        var isUnderWay = Controls.Timer.IsRunning && !gameOver;
        Controls.Show(DeliveryGuy.Pace, Data.Way - DeliveryGuy.X, showsWay: isUnderWay && !MinigameCamera.Sees(Mailbox));
    }

    private IEnumerator<Wait> Begin(bool showTutorial)
    {
        if (showTutorial)
        {
            AmazingBoxTutorialPopup.Show();
            yield return Wait.Until(static () => !Zell.PopUp.IsAnyPopupOpen());
        }
        Controls.Board.FadeTo(1, BoardSeconds);
        Controls.Timer.Show();
        yield return Start(UntilStruck(Controls.Banner, Controls.Banner.ShowGetReady()));
        yield return Start(UntilStruck(Controls.Banner, Controls.Banner.StartCountdown()));
        DeliveryGuy.Play();
        Controls.Timer.StartTimer();
    }

    private void OnTimeOver()
    {
        // Whoever has come there in an earlier step of this frame is not late.
        if (gameOver || IsAtMailbox)
            return;
        DeliveryGuy.OnTimeOver();
        Finish(LateSeconds, new MatchResult(false, "Parcels_Late", 0, DeliveryScenes.Late, DeliveryScenes.Seconds));
    }

    /// <summary>The first that happens decides.</summary>
    private void Finish(float seconds, MatchResult result)
    {
        if (gameOver)
            return;
        gameOver = true;
        Controls.Timer.Stop();
        Decide(result);
        After(seconds, End);
    }
}
