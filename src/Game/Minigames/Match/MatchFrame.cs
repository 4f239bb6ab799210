using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>Surrounds every minigame's own controls, and holds the match while the player has a break.</summary>
internal sealed class MatchFrame : Component
{
    private const int CountsFrom = 3;
    private const float StepSeconds = 0.6f;

    private readonly Label note = new(style: Letters.Note(28)) { Key = "Match_HomeNote", TextAlign = Align.Middle };
    private Routine? counting;

    public MatchFrame()
    {
        PauseButton = new IconButton("pause") { Name = "Pause", Place = Place.TopRight(40, 40), IsForPointers = true, OnClick = Hold };
        GoOnButton = new PushButton("Match_GoOn", icon: "play", size: 48) { Name = "GoOn", Height = 112, TakesEnter = true, OnClick = GoOn };
        // The break may have begun by itself, under a pointer that still plays.
        HomeButton = new PushButton("Match_Home", Style.Plain, "house") { Name = "Home", Costs = true, OnClick = static () => Match.Exit() };
        Panel = new Stack("Paused")
        {
            Place = Place.Fill,
            Active = false,
            Children =
            {
                new ColorPlane(Palette.Plum.Rich(0.2f).Fade(0.5f)) { Place = Place.Fill },
                new Panel
                {
                    Skin = Plates.Sheet,
                    Place = Place.Middle(),
                    Width = 680,
                    Padding = (56, 44, 56, 56),
                    Children =
                    {
                        new Column
                        {
                            Spacing = 28,
                            Children =
                            {
                                new Label(style: Letters.Heading(60)) { Key = "Match_Paused", TextAlign = Align.Middle },
                                GoOnButton,
                                HomeButton,
                                note,
                            },
                        },
                    },
                },
            },
        };
        new Canvas(MatchScene.Name) { Order = 5, Children = { Room, PauseButton, Panel, Count } }.Add(this);
    }

    /// <summary>Where the controls of each game go.</summary>
    public Control Room { get; } = new Stack("Controls") { Place = Place.Fill };

    public Button PauseButton { get; }

    public Control Panel { get; }

    public Button GoOnButton { get; }

    public Button HomeButton { get; }

    public Label Count { get; } = new(style: Letters.Title(280, Palette.Coral.Rich(0.85f))) { Name = "Count", Place = Place.Middle(), Active = false };

    private static Match Match => One.Of<Match>()!;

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
        if (Match.IsUnderWay && Zell.PopUp.Top is ModalWithClosePopup { Animating: false } rules)
            rules.OnAcceptButton();
        else if (GoOnButton.IsInReach)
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
        note.Active = Match.IsPaid;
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
