namespace Marivel.Game.Rewards;

/// <summary>The one road by which the game shows ads. This one never has any.</summary>
public class ToolAdsManager : ZellToolManager
{
    public override void Init()
    {
    }

    public virtual bool IsAdAvaible() => false;

    /// <param name="callback">Called once with what was played and whether it was watched to its end.</param>
    /// <param name="placementName">Names the place in the game.</param>
    public virtual void ShowVideoAd(Action<PlacementReward, bool>? callback, string placementName)
    {
    }
}
