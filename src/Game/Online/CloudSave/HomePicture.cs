using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Online;

/// <summary>A room as it is furnished, in a softly lit hollow.</summary>
internal sealed class HomePicture : Well
{
    /// <param name="room">A pretty one if there is none yet.</param>
    /// <param name="isInCloud">Puts it on a cloud.</param>
    /// <param name="high">How high the room is to be.</param>
    public HomePicture(NRoomLayout? room, bool isInCloud, float high)
        : base(isInCloud ? Palette.Sky : Palette.Sunny, ModelRoom.Picture(room ?? PrettyRoom, high / ModelRoom.High))
    {
        Padding = 0;
        if (isInCloud)
            Insert(0, new Panel("Cloud") { Skin = Plates.Cloud, Place = Place.Middle(0, high * 0.08f), Width = high * 1.9f, Height = high * 1.15f, BlocksTouches = false });
    }

    /// <summary>The first room of the home on this machine, once something stands in it.</summary>
    public static NRoomLayout? FirstRoom => MarivelGameManager.RoomSavedData?.Layouts[0] is { Placeables.Count: > 0 } room ? room : null;

    private static NRoomLayout PrettyRoom => WispItemsDatabase.Sets.First(static set => set.ShowRoomList.Count > 0).ShowRoomList[0].Layout;
}
