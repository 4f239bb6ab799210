namespace Marivel.Game.Rewards;

/// <summary>Plays what the player watches for a reward.</summary>
public interface IAdProvider
{
    bool IsReady { get; }

    /// <param name="ended">Called once: whether it was watched to its end.</param>
    void Show(string placement, Action<bool> ended);
}

/// <summary>Asks whoever has something to watch, one at a time, and tells how it ended.</summary>
public sealed class AdsManager : Component
{
    /// <summary>Raised when there is something to watch again.</summary>
    public Signal<bool> OnAdAvaible { get; } = new();

    /// <summary>Raised with the placement and whether it was watched to its end.</summary>
    public Signal<(string PlacementName, bool Completed)> OnVideoAdHasEnded { get; } = new();

    public IAdProvider Provider { get; set; } = new ShortBreaks();

    public bool AdReady => Provider.IsReady;

    public bool AdPlaying { get; private set; }

    public void ShowVideo(string placementName)
    {
        if (!AdReady)
        {
            OnVideoAdHasEnded.Raise(("AdNotReady", false));
            return;
        }
        if (AdPlaying)
            return;
        AdPlaying = true;
        // Whatever other fingers are about to press is hidden from now on.
        Pointer.SwitchOff(Owner).Dispose();
        Provider.Show(placementName, completed =>
        {
            AdPlaying = false;
            OnVideoAdHasEnded.Raise((placementName, completed));
            OnAdAvaible.Raise(AdReady);
        });
    }
}
