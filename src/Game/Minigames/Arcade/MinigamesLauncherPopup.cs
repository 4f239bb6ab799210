using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>The arcade: a cover for each game, and the tokens that they cost.</summary>
internal sealed class MinigamesLauncherPopup : ModalWithClosePopup
{
    public const string Name = "MinigamesLauncherPopup";

    private const int FewestCovers = 4;

    /// <summary>The curtain gathers while the token is still on its way.</summary>
    private const float CurtainAfter = 0.2f;

    internal MinigamesLauncherPopup()
    {
        var refill = ResetMinigamesTokens.Make();
        Refill = new Row { Spacing = 24, Items = Align.Middle, Children = { refill.Clock, refill.WatchButton, refill.PayButton } }.With(refill);
        // While none is missing, the tokens have the bar to themselves. At first its middle lies behind what is said of them.
        var between = new Spacer();
        var tokensLie = TutorialManager.Finished(TutorialKeys.ExtendedTutorial_Minigames) ? Align.Middle : Align.Start;
        var offers = new Stack { Children = { Refill } }.With(
            new Follow<bool>(static () => ArcadeTokens.Held < ArcadeTokens.Most, isMissing => between.Active = Refill.Active = isMissing));
        var bar = new Panel
        {
            Skin = Plates.Sheet,
            Padding = (40, 24, 32, 32),
            Height = 168,
            Children = { new Row { Items = Align.Middle, Content = tokensLie, Children = { Tokens, between, offers } } },
        };
        var window = new Window("Arcade_Title", Palette.Violet, 1680) { Content = new Column { Place = Place.Fill, Spacing = 24, Children = { Covers(), bar } } };
        CloseButton = window.CloseButton;
        new Stack { Place = Place.Fill, Children = { window } }.With(this, PopupMotion.For(window));
    }

    public override Surroundings? Surroundings { get; init; } =
        new() { House = false, Bars = Bars.None, Backdrop = "BG_Arcade", Music = "Minigame_Launcher", Middle = 380 };

    public UIArcadeTokenController Tokens { get; } = new();

    public Control Refill { get; }

    private ScrollList Covers()
    {
        var covers = new ScrollList("Covers") { Across = true, Spacing = 32, Height = 620 };
        foreach (var (place, game) in MinigamesManager.Minigames.Index())
            covers.Add(MinigameCoverItem.Of(game, isFirst: place == 0, cover => Launch(cover, game)));
        do
            covers.Add(MinigameCoverItem.ComingSoon());
        while (covers.Children.Count < FewestCovers);
        return covers;
    }

    private void Launch(MinigameCoverItem cover, BaseMinigameData game)
    {
        if (Animating || !Group!.Interactable || One.Of<Match>() is not { IsFree: true } match)
            return;
        if (ArcadeTokens.Held == 0)
        {
            Refill.Punch(0.08f);
            return;
        }
        Group.Interactable = PopupNavigationController.AllowBackButton = false;
        Tokens.FlyTo(cover.Slot);
        match.After(CurtainAfter, () => match.Launch(game, begun: ArcadeTokens.Spend));
    }
}

internal sealed class ArcadeWindow() : NamedPopup(MinigamesLauncherPopup.Name, static () => new MinigamesLauncherPopup().Owner);
