using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>A box with something in it that can't stand by itself, such as a wallpaper.</summary>
public sealed class BoxItemController(PlaceableItemData box, WispItemData overwrittenData) : PlaceableItemController(box)
{
    public override WispItemData StandsFor => overwrittenData;
}
