using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>Shows the selected room with another wallpaper or floor, whether or not the player owns it.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class RoomMaterialButton : Button
{
    private readonly MaterialItemData material;

    public RoomMaterialButton(MaterialItemData material)
        : base("Material")
    {
        this.material = material;
        Skin = Plates.Card;
        Padding = (10, 10, 10, 16);
        Add(new Well(Palette.Sky, new Thing { Margin = 8, Picture = material.Icon, Border = material.IconBorder }));
        Clicked.Add(SetMaterial);
    }

    public void SetMaterial()
    {
        var room = MarivelGameManager.House?.SelectedRoom;
        if (material.Type == MaterialType.Wallpaper)
            room?.SetWallMaterial(material);
        else if (material.Type == MaterialType.Floor)
            room?.SetFloorMaterial(material);
    }
}
