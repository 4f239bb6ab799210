using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>Ends a match: tells how it went, and leads home or into the next one. What was won is in the purse before it opens.</summary>
internal sealed class MinigameBFDPopup : ModalWithClosePopup
{
    public const string Win = "MinigamesBFDPopup", Loss = "MinigamesFailBFDPopup";

    private const float Breath = 0.25f, Patience = 3;
    private const string Placement = "Minigame_FlipPancakes_Reward";

    private MatchResult result = new(false, "", 0);
    private string game = "";
    private int coins;
    private bool isTelling, isReady;

    internal MinigameBFDPopup()
    {
        AcceptButton = Stage.Home;
        OpenSFX = "";
        CloseSFX = "";
        Stage.Skip.Clicked.Add(Skip);
        Stage.Again.Clicked.Add(OnRetry);
        Stage.Double.Clicked.Add(OnAdButton);
        new Stack { Place = Place.Fill, Children = { Stage } }.With(this, PopupMotion.Fading(Stage));
    }

    public override Surroundings? Surroundings =>
        new() { House = false, Bars = Bars.Currencies, Backdrop = result.IsWon ? "BG_MinigameWin" : "BG_MinigameFail", Music = "Minigame_Launcher" };

    public ResultStage Stage { get; } = new();

    private static Match Match => One.Of<Match>()!;

    internal static void Show(BaseMinigameData data, MatchResult result)
    {
        if (Zell.PopUp.GetPopup<MinigameBFDPopup>(result.IsWon ? Win : Loss) is not { } popup)
            return;
        popup.result = result;
        popup.game = data.Name;
        popup.coins = data.PrizeFor(result);
        popup.Stage.Dress(result, popup.coins, canDouble: result.IsWon && Zell.Ads.IsAdAvaible());
        Zell.PopUp.PushNavigationItem(popup);
        Zell.AudioManager.PlaySoundOneShotByName(result.IsPerfect ? "Perfect" : result.IsWon ? "Win" : "Lose");
    }

    /// <summary>Escape is allowed once everything was told.</summary>
    public override void OnBackKey() => OnAcceptButton();

    /// <summary>Goes home.</summary>
    public override void OnAcceptButton() => Leave("Finished_Minigame", Match.Exit);

    /// <summary>Plays again, or offers tokens if there is none left.</summary>
    public void OnRetry()
    {
        if (!isReady)
            return;
        if (ArcadeTokens.Held > 0)
        {
            Stage.Insert();
            Leave("Retry_Minigame", static () => Match.Reload(ArcadeTokens.Spend));
        }
        else
        {
            Stage.Unfold(true, result.IsWon);
        }
    }

    /// <summary>The same again for a short break.</summary>
    public void OnAdButton()
    {
        if (!isReady)
            return;
        Count("Double_Reward_Minigame");
        Zell.Ads.Watch(Placement, "Minigame_Reward", () =>
        {
            UICurrencyController.Receive(WispCurrencies.RaraCoins, coins);
            coins *= 2;
            Stage.Doubled();
            OnAcceptButton();
        }, 2 * coins);
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        var refill = ResetMinigamesTokens.Make(OnRetry);
        // Beside the price it would leave no room for the word on that button in longer languages.
        if (refill.PayButton.Active)
            refill.Clock.Place = Place.Top(-20);
        Stage.Refill.Add(refill.Clock);
        Stage.Refill.Add(refill.WatchButton);
        Stage.Refill.Add(refill.PayButton);
        Stage.Refill.Add(new IconButton("close", size: 80) { Name = "Fold", OnClick = () => Stage.Unfold(false, result.IsWon) });
        // Whoever has dozed off over the offer finds a token instead.
        Stage.Refill.With(refill, new Follow<bool>(static () => ArcadeTokens.Held > 0, hasToken =>
        {
            if (hasToken)
                Stage.Unfold(false, result.IsWon);
        }));
    }

    protected override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        Screen.Focus = Stage.Skip;
        Start(Play());
    }

    private IEnumerator<Wait> Play()
    {
        yield return Wait.Seconds(Breath + result.SceneSeconds);
        Tell();
    }

    private void Skip()
    {
        if (isTelling)
            Stage.Finish();
        else
            Tell();
    }

    private void Tell()
    {
        if (isTelling)
            return;
        isTelling = true;
        if (result.IsPerfect)
            Zell.AudioManager.PlaySoundOneShotByName("Applause");
        Stage.Tell(result.IsWon, () =>
        {
            isReady = PopupNavigationController.AllowBackButton = true;
            // Another match takes a token, which nobody pays by closing this.
            Stage.Home.TakesEnter = true;
            Screen.Focus = Stage.Home;
        });
    }

    /// <summary>The curtain waits for the last coin.</summary>
    private void Leave(string eventName, Action then)
    {
        if (!isReady)
            return;
        isReady = PopupNavigationController.AllowBackButton = Stage.Interactable = false;
        Count(eventName);
        UICurrencyController.Fly(WispCurrencies.RaraCoins, coins, Stage.Purse);
        Start(Follow());

        IEnumerator<Wait> Follow()
        {
            for (var left = Patience; UICurrencyController.IsMoneyFlying && left > 0; left -= Time.Delta)
                yield return Wait.NextFrame;
            then();
        }
    }

    private void Count(string eventName) => MVAnalytics.Send(eventName, new() { ["Minigame_Name"] = game, ["Score_Percentage"] = result.Score * 100 });
}

internal sealed class WinWindow() : NamedPopup(MinigameBFDPopup.Win, static () => new MinigameBFDPopup().Owner);

internal sealed class LossWindow() : NamedPopup(MinigameBFDPopup.Loss, static () => new MinigameBFDPopup().Owner);
