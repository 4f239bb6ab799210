namespace Marivel.Game.Minigames;

/// <summary>Bakes five pancakes, each a little faster than the one before.</summary>
public sealed class FlipPancakesMinigame : MVMiniGame<FlipPancakesData, FlipPancakesUIController>
{
    /// <summary>At the pace of the first pancake.</summary>
    private const float Spawning = 0.5f, Landing = 0.4f, Flying = 0.75f, Launching = 0.7f;

    private const float BetweenPancakes = 0.6f, BeforeResult = 1.5f;

    /// <summary>How much faster the music is with the last pancake.</summary>
    private const float MusicGains = 0.08f;

    private PancakeRound round = null!;
    private SoundSource? music;
    private int cookedInRow;

    public required Stove Stove { get; init; }

    public required PancakeStack Plate { get; init; }

    private static bool IsStruck => WasStruck(Key.Space, Key.Enter);

    public override void Config(BaseMinigameData data, BaseMinigameUIController controls)
    {
        base.Config(data, controls);
        round = new PancakeRound(Data);
        Stove.Heat = null;
        Controls.Show(round);
    }

    public override void StartGameLoop(bool showTutorial)
    {
        if (showTutorial && Zell.PopUp.Open(FlipPancakesTutorialPopup.Name, close: StartGame) is not null)
            return;
        Start(Play());
    }

    public override void OnHold() => Stove.Heat = null;

    /// <summary>However high the window is, the kitchen is as large as the controls around it.</summary>
    protected override void OnFrame() => MinigameCamera.Size = Screen.Size.Y / 2 / Look.Breakfast.Zoom;

    protected override void OnDisable() => music?.Pitch = 1;

    private void StartGame()
    {
        Zell.PopUp.PopNavigationItem();
        Start(Play());
    }

    private IEnumerator<Wait> Play()
    {
        yield return Start(UntilStruck(Controls.Banner, Controls.Banner.ShowGetReady()));
        while (!round.IsOver)
        {
            yield return Start(UntilStruck(Controls.Banner, Controls.Banner.StartCountdown(pace: round.Pace)));
            QuickenMusic();
            yield return Start(Bake(Stove.Pour()));
            yield return Wait.Seconds(BetweenPancakes);
        }
        music?.Pitch = 1;
        yield return Wait.Seconds(BeforeResult - BetweenPancakes);
        End();
    }

    private IEnumerator<Wait> Bake(Pancake pancake)
    {
        yield return Wait.Seconds(Spawning);
        var (pace, isDone) = (round.Pace, false);
        while (!isDone)
        {
            yield return Start(Cook(pancake));
            var side = round.Flip();
            isDone = round.FlipCount == 2;
            if (isDone)
                round.Finish();
            if (round.IsOver)
                Decide(Result());
            cookedInRow = side == PancakeStatus.Cooked ? cookedInRow + 1 : 0;
            Stove.Heat = null;
            Stove.Jerk();
            Stove.Tell(side, cookedInRow - 1);
            Controls.Judge(side);
            yield return Start(pancake.Toss(Flying / pace, Pancake.CrustOf(side)));
            Zell.AudioManager.PlaySoundOneShotByName("Pancake_Plop");
            yield return Wait.Seconds(Landing / pace);
        }
        Stove.Jerk();
        yield return Start(Plate.Take(pancake, Launching / pace));
        Zell.AudioManager.PlaySoundOneShotByName("Pancake_Plop");
        Controls.Show(round);
        if (round.Done.Count == Data.TotalPancakes)
            Plate.DropButter();
    }

    private IEnumerator<Wait> Cook(Pancake pancake)
    {
        do
        {
            yield return Wait.NextFrame;
            // Who strikes has seen the last picture: on a slow machine the side isn't spoiled by the time that this one takes.
            if (IsStruck && round.Side == PancakeStatus.Cooked)
                break;
            round.Cook(Time.Delta);
            pancake.ShowHeat(round.CookingLerp, Data);
            Controls.Heat = round.CookingLerp;
            if (!IsHeld)
                Stove.Heat = round.CookingLerp;
        }
        while (!IsStruck && round.CookingLerp < 1);
        Controls.Heat = 0;
    }

    private void QuickenMusic()
    {
        music ??= Zell.AudioManager.GetAudioSourceOfAudioPlayingByName(Data.MusicId);
        music?.Pitch = 1 + MusicGains * round.Progress;
    }

    private MatchResult Result()
    {
        var (cooked, isBurnt) = (round.Cooked, round.Count(PancakeStatus.Burnt) > round.Count(PancakeStatus.Undercooked));
        var isPerfect = cooked == Data.TotalPancakes;
        var message = isPerfect ? "Pancakes_Perfect" : !round.IsLost ? "Pancakes_Win" : isBurnt ? "Pancakes_FailBurnt" : "Pancakes_FailRaw";
        return new MatchResult(!round.IsLost, message, (float)cooked / Data.TotalPancakes, () => BreakfastScene.Make(round, isPerfect, isBurnt), BreakfastScene.Seconds)
        {
            IsPerfect = isPerfect,
        };
    }
}
