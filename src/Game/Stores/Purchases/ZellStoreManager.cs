using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>Whoever hands out packs, and what they want for them.</summary>
public interface IPackService
{
    bool IsReady { get; }

    /// <summary>In words.</summary>
    string PriceOf(IAP_Product product);

    /// <param name="ended">Called once: whether the player has it now.</param>
    void Buy(IAP_Product product, Action<bool> ended);
}

/// <summary>Asks whoever hands out packs, and tells how it ended.</summary>
public sealed class ZellStoreManager : Component
{
    public const string NoPrice = "--";

    public Signal<IAP_Product> SuccessCall { get; } = new();

    public Signal<IAP_Product> FailCall { get; } = new();

    public IPackService Service { get; set; } = new Presents();

    public bool IsInitialized() => Service.IsReady;

    public string GetPriceByID(IAP_Product product) => IsInitialized() ? Service.PriceOf(product) : NoPrice;

    public void BuyProductID(IAP_Product product)
    {
        if (IsInitialized())
            Service.Buy(product, taken => End(product, taken));
        else
            End(product, taken: false);
    }

    private void End(IAP_Product product, bool taken)
    {
        Log.Info($"ZellStore: {product} {(taken ? "was taken" : "was left")}.");
        if (!taken)
        {
            FailCall.Raise(product);
            return;
        }
        SuccessCall.Raise(product);
        Purchase.IsPremiumUser.Value = true;
    }
}
