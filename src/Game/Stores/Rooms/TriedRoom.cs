using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>The player's room with another paper or floor, which can be bought below.</summary>
internal sealed class TriedRoom : Panel
{
    private const float Zoom = 86;

    private readonly ModelRoom room = new();
    private readonly PurchaseLine line;

    public TriedRoom(Action<WispItemData> buy)
    {
        line = new PurchaseLine(buy);
        var ground = new Group("Room");
        Skin = Plates.Card;
        Width = 744;
        Add(new Column
        {
            Spacing = 16,
            Children = { new Well(Palette.Sky, new Diorama(ground) { Zoom = Zoom, Look = new Vector2(0, 2.875f), Place = Place.Fill }, 26) { Grow = 1 }, line },
        });
        ground.Add(room);
    }

    /// <summary>What was tried on last.</summary>
    public MaterialItemData? Tried { get; private set; }

    /// <summary>Shows it in the room as it is furnished now.</summary>
    public void Try(MaterialItemData material)
    {
        Tried = material;
        room.LoadLayout(MarivelGameManager.House!.SelectedRoom.ToLayout());
        if (material.Type == MaterialType.Wallpaper)
            room.SetWallMaterial(material);
        else
            room.SetFloorMaterial(material);
        line.Show(material);
    }
}
