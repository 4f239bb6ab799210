namespace Marivel.Game.Items;

/// <summary>A wallpaper or a floor.</summary>
public sealed class MaterialItemData : WispItemData
{
    internal MaterialItemData(WispSetData set, FurnitureRow row)
        : base(set, row)
    {
        Type = row.Layer == FurnitureLayer.Wallpaper ? MaterialType.Wallpaper : MaterialType.Floor;
    }

    public override WispItemType ItemType => WispItemType.Material;

    public override Picture? Icon => Pictures.Find($"{(Type == MaterialType.Wallpaper ? "wall" : "floor")}-{DataName}-store");

    public override float IconBorder => 0;

    public MaterialType Type { get; }
}
