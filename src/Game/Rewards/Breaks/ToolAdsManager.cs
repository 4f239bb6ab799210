using Marivel.Game.House;

namespace Marivel.Game.Rewards;

/// <summary>The one road by which the game shows ads. This one never has any.</summary>
public class ToolAdsManager : ZellToolManager
{
    public override void Init()
    {
    }

    public virtual bool IsAdAvaible() => false;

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
                if (completed)
                    granted();
            },
            placement);
    }

    /// <param name="callback">Called once with what was played and whether it was watched to its end.</param>
    /// <param name="placementName">Names the place in the game.</param>
    public virtual void ShowVideoAd(Action<PlacementReward, bool>? callback, string placementName)
    {
    }
}

internal sealed class AdsPart() : ScenePart(static () => new SceneObject("Ads").With(new ToolAdsManager()));

public static class AdsAccess
{
    extension(Zell)
    {
        public static ToolAdsManager Ads => Zell.Service<ToolAdsManager>();
    }

    extension(MarivelGameManager)
    {
        /// <summary>Tells over whatever is open that there is no video to watch.</summary>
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
