using System.Text.RegularExpressions;
using Marivel.Game.Stores;

namespace Marivel.Game.Dialogue;

/// <summary>Something that somebody sells in a talk: a store's service by its position, or a product by its number.</summary>
/// <param name="IsShownIfOwned">Whether players still see, without a price, what they have already.</param>
internal sealed partial record StoreOffer(string Store, int Number, bool IsProduct, bool IsShownIfOwned)
{
    private NStoreObject? Shop => TradingManager.GetStore(Store);

    /// <summary>Whether there is such an offer at all; for the check.</summary>
    public bool Exists => IsProduct ? Position >= 0 : Shop?.GetService(Number) is not null;

    /// <summary>Whether the player can have it now. What they own is only offered again if it makes sense to have several.</summary>
    public bool IsAvailable => Shop is { } shop && shop.IsAvailable(Position, NTimeManager.CurrentTime, IsProduct) && (IsShownIfOwned || !IsOwned);

    public int Price => IsOwned ? 0 : Shop?.GetPrice(Position, NTimeManager.CurrentTime, IsProduct) ?? 0;

    private bool IsOwned => IsProduct && Shop?.GetProduct(Number) is not { IsRenewable: true } && Shop?.GetInventoryItem(Position)?.IsUnlocked() == true;

    private int Position => IsProduct ? Shop?.ItemIds.ToList().IndexOf(Number) ?? -1 : Number;

    /// <summary>Reads "Store 0", "Product Store 123" or "Product Store 123 owned"; null if it is something else.</summary>
    public static StoreOffer? Read(string text) =>
        Form.Match(text) is { Success: true, Groups: var parts } ? new StoreOffer(parts[2].Value, int.Parse(parts[3].Value), parts[1].Success, parts[4].Success) : null;

    /// <summary>Pays for it if the purse allows; null if there is no such offer.</summary>
    public bool? TryBuy() => !Exists ? null : IsProduct ? !IsOwned && Shop!.BuyProduct(Number, 1) : Shop!.BuyService(Number, 1);

    [GeneratedRegex(@"^(?:(Product) )?([A-Za-z_]\w*) (\d{1,9})( owned)?$")]
    private static partial Regex Form { get; }
}
