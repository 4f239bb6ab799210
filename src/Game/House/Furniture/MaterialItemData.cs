using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>A wallpaper or a floor.</summary>
public sealed class MaterialItemData : WispItemData
{
    internal MaterialItemData(WispSetData set, FurnitureRow row)
        : base(set, row)
    {
        Type = row.Layer == FurnitureLayer.Wallpaper ? MaterialType.Wallpaper : MaterialType.Floor;
    }

    public override WispItemType ItemType => WispItemType.Material;

    public MaterialType Type { get; }
}
