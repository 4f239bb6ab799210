using System.Text.RegularExpressions;

namespace Marivel.Game.Items;

/// <summary>Something that somebody sells in a talk: a store's service by its position, or a product by its number.</summary>
/// <param name="IsShownIfOwned">Whether players still see, without a price, what they have already.</param>
internal sealed partial record StoreOffer(string Store, int Number, bool IsProduct, bool IsShownIfOwned)
{
    private NStoreObject? Shop => TradingManager.GetStore(Store);

    /// <summary>Whether there is such an offer at all; for the check.</summary>
    public bool Exists => IsProduct ? Position >= 0 : Shop?.GetService(Number) is not null;

    /// <summary>Whether the player can have it now. What they own is only offered again if it makes sense to have several.</summary>
    public bool IsAvailable => Shop is { } shop && shop.IsAvailable(Position, NTimeManager.CurrentTime, IsProduct) && (IsShownIfOwned || !IsOwned);

    /// <summary>The icon of what it is paid with.</summary>
    public string Currency => Thing switch
    {
        { CurrencyId: var id } when id == UICurrencyController.TicketsCurrency.IdVariable => "gem",
        { CurrencyId: var id } when Treasures.PaidWith(id) is { } treasure => Treasures.IconOf(treasure),
        _ => "coin",
    };

    public int Price => IsOwned ? 0 : Shop?.GetPrice(Position, NTimeManager.CurrentTime, IsProduct) ?? 0;

    /// <summary>What the player has of that.</summary>
    public int Purse => Thing?.CurrencyValue ?? 0;

    /// <summary>The piece of furniture that is sold; null for anything else.</summary>
    public WispItemData? Piece => IsProduct && Shop?.GetInventoryItem(Position) is UserInventoryController.CountedPiece piece ? WispItemsDatabase.GetItemByID(piece.Id) : null;

    private GenericObject? Thing => IsProduct ? Shop?.GetProduct(Number) : Shop?.GetService(Number);

    /// <summary>Whether players have as many as they may hold.</summary>
    private bool IsOwned => IsProduct && Shop?.GetInventoryItem(Position) is { } item && item.GetUnitsFromSaveManager() >= item.TopAmmountLimit;

    private int Position => IsProduct ? Shop?.ItemIds.ToList().IndexOf(Number) ?? -1 : Number;

    /// <summary>Reads "Store 0", "Product Store 123" or "Product Store 123 owned"; null if it is something else.</summary>
    public static StoreOffer? Read(string text) =>
        Form.Match(text) is { Success: true, Groups: var parts } ? new StoreOffer(parts[2].Value, int.Parse(parts[3].Value), parts[1].Success, parts[4].Success) : null;

    /// <summary>Pays for it if the purse allows; null if there is no such offer.</summary>
    public bool? TryBuy() => !Exists ? null : IsProduct ? TryBuyProduct() : Shop!.BuyService(Number, 1);

    /// <summary>Whether the purse allows it, without paying.</summary>
    public bool? CanBuy() => !Exists ? null : !IsOwned && Purse >= Price;

    /// <summary>A piece is revealed later in the talk, which may be left before.</summary>
    private bool TryBuyProduct()
    {
        if (IsOwned || !Shop!.BuyProduct(Number, 1))
            return false;
        if (Shop.GetProduct(Number)!.GetInventoryItem() is UserInventoryController.CountedPiece piece)
            WispItemsDatabase.GetItemByID(piece.Id)!.CountAsNew();
        return true;
    }

    /// <summary>Puts in what is sold.</summary>
    public string Describe(string text)
    {
        var name = Thing is ProductObject { NameKey: "" } product ? product.Name : Thing?.NameKey;
        return text.Replace("<Name>", Words(name), StringComparison.Ordinal).Replace("<Description>", Words(Thing?.DescriptionKey), StringComparison.Ordinal);

        static string Words(string? key) => string.IsNullOrEmpty(key) ? "" : L(key);
    }

    [GeneratedRegex(@"^(?:(Product) )?([A-Za-z_]\w*) (\d{1,9})( owned)?$")]
    private static partial Regex Form { get; }
}
