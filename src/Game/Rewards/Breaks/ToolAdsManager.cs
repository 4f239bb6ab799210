using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Online;

namespace Marivel.Game.Rewards;

/// <summary>The one road by which the player is offered something to watch for a reward.</summary>
public partial class ToolAdsManager : ZellToolManager
{
    private Action<PlacementReward, bool>? pending;

    /// <summary>Null in scenes where nothing can be watched.</summary>
    public AdsManager? AdsManager => field ??= Get<AdsManager>();

    /// <summary>Raised when there is something to watch again.</summary>
    public Signal<bool> OnVideoAdAvaible { get; } = new();

    public override void Init()
    {
        AdsManager?.OnVideoAdHasEnded.Add(OnVideoHasFinished);
        AdsManager?.OnAdAvaible.Add(OnVideoAdAvaible.Raise);
    }

    public virtual bool IsAdAvaible() => AdsManager is { AdReady: true };

    /// <summary>Lets a short break pay: asks whether there is one, plays it, counts and reports it.</summary>
    /// <param name="placement">Names the place in the game.</param>
    /// <param name="rewardType">What it pays, for the statistics; null counts and reports nothing.</param>
    /// <param name="granted">Called only if it was watched to its end.</param>
    /// <param name="adName">The name for the statistics, if not the placement.</param>
    public void Watch(string placement, string? rewardType, Action granted, int rewardAmount = 1, string? adName = null)
    {
        if (!IsAdAvaible())
        {
            MarivelGameManager.ShowNoAdsPopup();
            return;
        }
        ShowVideoAd(
            (_, completed) =>
            {
                if (!completed)
                    return;
                if (rewardType is not null)
                    Count(adName ?? placement, rewardType, rewardAmount);
                granted();
            },
            placement);
    }

    /// <summary>Lets a short break pay for something of which an offer has only so much. If the next offer comes while it plays, nothing of that one is used up.</summary>
    /// <param name="offer">When the offer ends, which tells it from the next.</param>
    /// <param name="useUp">Called before <paramref name="granted"/> as long as it is the same offer.</param>
    /// <inheritdoc cref="Watch(string, string?, Action, int, string?)"/>
    public void Watch(string placement, string? rewardType, Func<DateTime> offer, Action useUp, Action granted)
    {
        var watchedFor = offer();
        Watch(placement, rewardType, () =>
        {
            if (offer() == watchedFor)
                useUp();
            granted();
        });
    }

    /// <summary>One at a time: while a break plays, it pays for what it was begun for.</summary>
    /// <param name="callback">Called once with what was played and whether it was watched to its end.</param>
    /// <param name="placementName">Names the place in the game.</param>
    public virtual void ShowVideoAd(Action<PlacementReward, bool>? callback, string placementName)
    {
        if (AdsManager is not { AdPlaying: false })
        {
            callback?.Invoke(new PlacementReward(placementName, "", 0), false);
            return;
        }
        pending = callback;
        SaveManager.SetGlobalVar("LastVideoAdShown", NTimeManager.CurrentTime);
        AdsManager.ShowVideo(placementName);
    }

    private static void Count(string adName, string rewardType, int rewardAmount)
    {
        MarivelGameManager.TotalAdsWatched++;
        MVAnalytics.Send("Ad_Watched", new Dictionary<string, object>
        {
            ["Player_Level"] = LevelProgression.PlayerLevel,
            ["Decoration_Owned"] = UserInventoryController.GetInventoryCount(),
            ["Ad_Name"] = adName,
            ["Ad_TYPE"] = "Rewarded",
            ["Reward_Amount"] = rewardAmount,
            ["Reward_Type"] = rewardType,
            ["Total_Ads_Watched"] = MarivelGameManager.TotalAdsWatched,
        });
    }

    private void OnVideoHasFinished((string PlacementName, bool Completed) result)
    {
        var (placement, completed) = result;
        (string, object)[] report = [("PlacementName", placement), ("Error", "0"), ("Status", completed ? "Completed" : "Cancelled"), ("StatusID", completed ? "1" : "0")];
        FirebaseManager.SendEvents("AdPlacement_Video", report);
        Attribution.Track(AttributionKeys.Rewarded_AD_Android, report);
        var callback = pending;
        pending = null;
        callback?.Invoke(new PlacementReward(placement, "", 0), completed);
        if (!completed)
            return;
        // It pays long after the click that began it, and the home may have been sent meanwhile.
        CloudLink.IsPlayed = true;
        TLAnalyticsAdapter.SendEvent("AdWatched", new Dictionary<string, object> { ["placement"] = placement });
    }
}

internal sealed class AdsPart() : ScenePart(static () => new SceneObject("Ads").With(new AdsManager(), new ToolAdsManager()));

public static class AdsAccess
{
    extension(Zell)
    {
        public static ToolAdsManager Ads => Zell.Service<ToolAdsManager>();
    }

    extension(MarivelGameManager)
    {
        /// <summary>Tells over whatever is open that there is nothing to watch.</summary>
        public static void ShowNoAdsPopup()
        {
            if (Zell.PopUp.GetPopup<ModalWithClosePopup>("NoAvailableAdsPopup") is not { } popup)
                return;
            MarivelGameManager.AllowActivityReloadOnTimePassed = true;
            popup.SetOnAccept(Zell.PopUp.PopPresentedNavigationItem);
            popup.SetonClose(Zell.PopUp.PopPresentedNavigationItem);
            Zell.PopUp.PresentNavigationItem(popup);
        }
    }
}

internal sealed class NoAdsWindow() : NamedPopup("NoAvailableAdsPopup", static () => PopupScreen.Message("NoAds", "Soon_Button"));
