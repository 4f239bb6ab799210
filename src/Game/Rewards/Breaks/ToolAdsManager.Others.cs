namespace Marivel.Game.Rewards;

/// <summary>What could be shown beside short breaks. None of it ever has anything to show, and whoever waits for its end is told at once.</summary>
public partial class ToolAdsManager
{
    /// <summary>Raised with what pays, and with how much Zirivova was earned elsewhere.</summary>
    public Signal<(Action<VariableBase?, int> Pay, int Amount)> OnOfferwallCreditAvaible { get; } = new();

    /// <summary>Nothing ever comes between two screens by itself.</summary>
    public bool IsInterstitialAvaible() => false;

    /// <summary>No place in the game has a limit of its own.</summary>
    public bool IsAdCappedAvailable(string placementName) => true;

    public void LoadInterstitial(Action? onLoaded, Action? onShow, Action<bool>? onClose) => onClose?.Invoke(false);

    public void ShowInterstitial(Action<bool>? callback, string placement) => callback?.Invoke(false);

    public void SetInterstitialClickAction(Action? onClick)
    {
    }

    public void ShowOfferwall(Action? callback)
    {
        Zell.PopUp.Open("OfferwallPopup");
        callback?.Invoke();
    }

    public void CheckOfferwallCredits()
    {
    }

    public void LoadSurvey(Action? onLoaded, Action? onClose)
    {
    }

    /// <summary>Offers what was earned elsewhere to whoever listens, who decides when it is paid.</summary>
    public void OnOfferwallCreditReceived(int amount)
    {
        if (amount > 0)
            OnOfferwallCreditAvaible.Raise((Paid, amount));
    }

    private static void Paid(VariableBase? currency, int amount)
    {
        Attribution.Track(AttributionKeys.Offerwall_AD_Android, ("Placement", "Offerwall"), ("RewardAmount", $"{amount}"));
        FirebaseManager.SendEvents("Ad_Offerwall", ("RewardAmount", amount));
        if (currency is not null)
            SaveManager.SetPersistentVariable(currency.IdVariable, SaveManager.GetPersistentVariable(currency.IdVariable, 0) + amount);
    }
}
