using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A piece that may lie in the boxes of a set, with a tick once the player has it.</summary>
public sealed class GachaStoreItemOnSell : Toggle
{
    private readonly Panel light = new() { Skin = Plates.Today, Place = Place.Fill, Active = false, BlocksTouches = false };

    internal GachaStoreItemOnSell(WispItemData item, SKColor ground)
        : base(item.DataName)
    {
        Item = item;
        Skin = Plates.Card;
        Padding = (6, 6, 6, 12);
        Add(new Well(ground, new Thing(item.Icon) { Border = item.IconBorder, Place = Place.Fill, Margin = (6, 6, 6, 6) }) { Place = Place.Fill });
        Add(light);
        IsOwned = item.GetUserInventoryTotal() > 0;
        if (IsOwned)
            Add(Tick);
    }

    public WispItemData Item { get; }

    public bool IsOwned { get; }

    /// <summary>Whether its piece is pointed at in the room.</summary>
    internal bool IsLit
    {
        set => light.Active = value;
    }

    internal Icon Tick { get; } = new("accept", 44) { Floats = true, Place = Place.TopRight(-14, -14) };
}
