namespace Marivel.Game.Minigames;

/// <summary>Surrounds every minigame's own controls, and holds the match while the player has a break.</summary>
internal sealed class MatchFrame : Component
{
    private const int CountsFrom = 3;
    private const float StepSeconds = 0.6f;

    private Routine? counting;

    /// <summary>Where the controls of each game go.</summary>
    public required Control Room { get; init; }

    public required Button PauseButton { get; init; }

    public required Control Panel { get; init; }

    public required Button GoOnButton { get; init; }

    public required Button HomeButton { get; init; }

    public required Label Count { get; init; }

    private static Match Match => One.Of<Match>()!;

    protected override void OnCreate()
    {
        PauseButton.Clicked.Add(Hold);
        GoOnButton.Clicked.Add(GoOn);
        HomeButton.Clicked.Add(Match.Exit);
    }

    protected override void OnEnable() => Pointer.Back.Add(OnBackKey);

    protected override void OnDisable() => Pointer.Back.Remove(OnBackKey);

    /// <summary>A match that began while the player was elsewhere waits for them.</summary>
    protected override void OnFrame()
    {
        PauseButton.Active = Match.IsUnderWay && !Panel.Active && !Zell.PopUp.IsAnyPopupOpen();
        if (!Match.IsWatched)
            Hold();
    }

    /// <summary>They may be back before the next frame.</summary>
    protected override void OnFocus(bool focused)
    {
        if (!focused)
            Hold();
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            Hold();
    }

    /// <summary>While a game explains itself, this does what its button does.</summary>
    private void OnBackKey()
    {
        if (Match.IsUnderWay && Zell.PopUp.Top is ModalPopup { Animating: false } rules)
            rules.OnAcceptButton();
        else if (Panel.Active)
            GoOn();
        else
            Hold();
    }

    private void Hold()
    {
        // While a game explains itself in a window, nothing runs that could be held.
        if (!Match.IsUnderWay || Panel.Active || Zell.PopUp.IsAnyPopupOpen())
            return;
        counting?.Stop();
        Count.Active = false;
        Panel.Active = true;
        Screen.Focus = GoOnButton;
        if (Time.Scale == 0)
            return; // The player was still being counted in.
        Time.Scale = 0;
        Match.Game?.OnHold();
    }

    private void GoOn()
    {
        Panel.Active = false;
        Screen.Focus = null;
        counting = Start(CountIn());
    }

    /// <summary>Hands need a moment to be back where they were.</summary>
    private IEnumerator<Wait> CountIn()
    {
        Count.Active = true;
        for (var left = CountsFrom; left > 0; left--)
        {
            Count.Text = $"{left}";
            Zell.AudioManager.PlaySoundOneShotByName("Count_Beep");
            yield return Wait.RealSeconds(StepSeconds);
        }
        Count.Active = false;
        Time.Scale = 1;
        Match.Game?.OnGoOn();
    }
}
