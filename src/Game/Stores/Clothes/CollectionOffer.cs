using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Game.Stores;

/// <summary>While a collection is to be had, a short break pays for one piece of it each day.</summary>
internal static class CollectionOffer
{
    private static readonly PersistentVariable<int> offered = PersistentVariable.Of("IAPData", "CurrentEventClothProduct", -1);
    private static readonly DayWait wait = new(PersistentVariable.Of("IAPData", "EventClothReloadTime", default(DateTime)));

    /// <summary>The piece of today, which the player may have taken; null without a collection, or when all of it is owned.</summary>
    public static ProductObject? Current()
    {
        var cloth = TradingManager.TradingObject.GetProduct(offered.Value);
        return cloth is not null && !wait.IsOver && EventClothesData.Running([cloth]) is not null ? cloth : Draw();
    }

    private static ProductObject? Draw()
    {
        var missing = (EventClothesData.All.FirstOrDefault(static each => each.IsAvailable())?.Clothes ?? [])
            .Select(static name => TradingManager.TradingObject.GetProductByName(name, out _)).OfType<ProductObject>()
            .Where(static cloth => !ClothesTrade.Owns(cloth)).ToArray();
        if (missing.Length == 0)
            return null;
        var drawn = missing[Device.Current.Random.Next(missing.Length)];
        offered.Value = TradingManager.TradingObject.GetProductIndex(drawn);
        wait.Begin();
        return drawn;
    }
}
