using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Game.Stores;

/// <summary>The three things of one kind that visitors have with them until midnight.</summary>
internal sealed class VisitorOffer(EventCharacterStoreType kind)
{
    private const int Places = 3;
    private const string Collection = "EventCharacters";

    private readonly PersistentVariable<string> wares = PersistentVariable.Of(Collection, $"{kind}ItemsData", "");
    private readonly DayWait wait = new(PersistentVariable.Of(Collection, $"{kind}ReloadTime", default(DateTime)));
    private readonly PersistentVariable<bool> closed = PersistentVariable.Of(Collection, $"{kind}Purchased", false);

    /// <summary>When others come.</summary>
    public DateTime Next => wait.Next;

    /// <summary>Whether others are due.</summary>
    public bool IsOver => wait.IsOver;

    /// <summary>What is on the counter: nothing once something was taken, or when the player owns everything. What they have got elsewhere has left it.</summary>
    public List<ProductObject> Current()
    {
        if (IsOver)
            return Renew();
        if (closed.Value)
            return [];
        var kept = SavedRecord.Read<SpecialItemsData>(wares.Collection, wares.Name)?.ProductIds ?? [];
        List<ProductObject> left = [.. kept.Select(TradingManager.TradingObject.GetProduct).OfType<ProductObject>().Where(static ware => !ClothesTrade.Owns(ware))];
        return left.Count > 0 ? left : Renew();
    }

    /// <summary>Brings other things.</summary>
    public List<ProductObject> Renew()
    {
        var drawn = kind == EventCharacterStoreType.Furniture ? DrawFurniture() : DrawClothes();
        List<ProductObject> found = [.. drawn.OfType<ProductObject>()];
        wait.Begin();
        closed.Value = found.Count == 0;
        wares.Value = closed.Value
            ? ""
            : Json.Write(new SpecialItemsData([.. drawn.Select(static ware => ware is null ? -1 : TradingManager.TradingObject.GetProductIndex(ware))]));
        return found;
    }

    /// <summary>One thing a day is enough.</summary>
    public void Close() => closed.Value = true;

    private static ClothSelectionType[] SlotsOf(EventCharacterStoreType kind) => kind switch
    {
        EventCharacterStoreType.HairStyle => [ClothSelectionType.HairStyle],
        EventCharacterStoreType.HairColor => [ClothSelectionType.HairColor],
        EventCharacterStoreType.Clothing => [ClothSelectionType.Shirt, ClothSelectionType.Pants],
        EventCharacterStoreType.Hat => [ClothSelectionType.Hat],
        EventCharacterStoreType.Item => [ClothSelectionType.Item, ClothSelectionType.FaceDeco],
        _ => [ClothSelectionType.FaceDeco],
    };

    /// <summary>One for a short break, one for Zirivova and one for coins.</summary>
    private List<ProductObject?> DrawClothes()
    {
        var slots = SlotsOf(kind);
        var clothes = Wardrobe.ForVisitors().Where(cloth => OutfitSlot.Of(cloth.Name) is { } slot && slots.Contains(slot.Type)).ToArray();
        Device.Current.Random.Shuffle(clothes);
        // Nobody pays for what the closet or the shop gives for a short break today, as long as there is anything else.
        ProductObject?[] given = [.. FreeClothes.Current(), ClothesOffer.ForBreak];
        clothes = [.. clothes.OrderBy(given.Contains)];
        return
        [
            Array.Find(clothes, static cloth => cloth.IsForBreak),
            Array.Find(clothes, static cloth => cloth is { IsForBreak: false, DefaultCurrency: false, CostAmmount: > 0 }),
            Array.Find(clothes, static cloth => cloth is { DefaultCurrency: true, CostAmmount: > 0 }),
        ];
    }

    /// <summary>Pieces that else come in surprise boxes, rather from sets of which the player has nothing yet.</summary>
    private static List<ProductObject?> DrawFurniture()
    {
        var pieces = WispItemsDatabase.GetTimelyGachaSets()
            .SelectMany(static set => set.Items)
            .OfType<PlaceableItemData>()
            .Where(static piece => !piece.GetInventoryItem().IsUnlocked())
            .ToArray();
        Device.Current.Random.Shuffle(pieces);
        return [.. pieces.OrderByDescending(static piece => piece.ParentSet.ItemsUnlockedByPlayer() == 0).Take(Places).Select(static piece => piece.GetProduct())];
    }
}
