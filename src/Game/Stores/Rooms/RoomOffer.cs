using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>Seven wallpapers and seven floors.</summary>
internal sealed class RoomOffer() : StoreOffer("RoomStore", "Wallpaper_Store")
{
    private const int OfEach = 7;

    protected override IEnumerable<WispItemData> Draw() => Some(MaterialType.Wallpaper).Concat(Some(MaterialType.Floor));

    private List<WispItemData> Some(MaterialType type) => WispItemsDatabase.GetRandomUnlockedItemList(OfEach, Last, itemType: WispItemType.Material, materialType: type);
}
