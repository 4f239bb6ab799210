using Marivel.Game.Items;
using Marivel.Game.Narrative;
using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.House;

/// <summary>How the room looks by now that is being furnished. It is only left behind by a game that nobody closed, and the next one goes on from it.</summary>
/// <param name="Room">Floor × 4 + slot.</param>
internal sealed record RoomDraft(int Room, NRoomLayout Layout)
{
    private const string Collection = "Rooms", Name = "Draft";

    private static readonly PersistentVariable<string> saved = PersistentVariable.Of(Collection, Name, "");

    public static void Keep(NRoomController room) => Write(Json.Write(new RoomDraft(room.RoomId, room.ToLayout())));

    /// <summary>The player has left the room, whichever way.</summary>
    public static void Drop() => Write("");

    /// <summary>Puts the draft in the place of the saved room, before anybody sees that.</summary>
    public static void TakeUp()
    {
        var draft = SavedRecord.Read<RoomDraft>(Collection, Name);
        Drop();
        if (draft is null || MarivelGameManager.RoomSavedData?.Layouts.ElementAtOrDefault(draft.Room) is not { } before)
            return;
        foreach (var item in before.Items())
            UserInventoryController.ReturnItemToInventory(item.Guid);
        foreach (var item in draft.Layout.Items())
            UserInventoryController.SetItemOnRoom(item.Guid);
        SavedRooms.Save(draft.Room, draft.Layout);
        WispActivitiesLoader.ResetLeftTimeForGeneration();
    }

    private static void Write(string text)
    {
        if (saved.Value != text)
            saved.Value = text;
    }

    private sealed class Variables() : SaveFamily(static () => [new(Collection, Name, TypeData.String)]);
}
