namespace Marivel.Game.Stores;

/// <summary>Gets packs for those who ask, and tells each of them how it ended.</summary>
public sealed class ToolIAPManager : ZellToolManager
{
    private readonly Dictionary<IAP_Product, (Action Success, Action? Fail)> waiting = [];
    private ZellStoreManager? store;

    public override void Init()
    {
        if (store is not null)
            return;
        store = Get<ZellStoreManager>();
        store?.SuccessCall.Add(OnPurchaseCompleted);
        store?.FailCall.Add(OnPurchaseFailed);
    }

    public bool IsInitialized() => store?.IsInitialized() ?? false;

    public string GetProductPrice(IAP_Product product) => store?.GetPriceByID(product) ?? ZellStoreManager.NoPrice;

    /// <summary>Whoever asks again before it has ended changes nothing.</summary>
    public void PurchaseProduct(IAP_Product product, Action onSuccess, Action? onFailed = null)
    {
        if (store is not null && waiting.TryAdd(product, (onSuccess, onFailed)))
            store.BuyProductID(product);
    }

    private void OnPurchaseCompleted(IAP_Product product)
    {
        if (waiting.Remove(product, out var calls))
            calls.Success();
    }

    private void OnPurchaseFailed(IAP_Product product)
    {
        if (waiting.Remove(product, out var calls))
            calls.Fail?.Invoke();
    }
}

internal sealed class StorePart() : ScenePart(static () => new SceneObject("IAP").With(new ToolIAPManager(), new ZellStoreManager()));

public static class StoreAccess
{
    extension(Zell)
    {
        public static ToolIAPManager IAP => Zell.Service<ToolIAPManager>();
    }
}
