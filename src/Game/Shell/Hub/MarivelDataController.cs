/*
 * Keeps the current room's number in the save; the end of the tutorial puts it back to room 0.
 */
namespace Marivel.Game.Shell;

/// <summary>The room that the player was in last.</summary>
public static class MarivelDataController
{
    private static readonly PersistentVariable<CurrentRoomSaveData> stored = PersistentVariable.Of<CurrentRoomSaveData>("User", "CurrentRoomData", new());

    public static CurrentRoomSaveData Data
    {
        // With nothing saved, the first read also stores the default record.
        get => SavedRecord.Read<CurrentRoomSaveData>(stored.Collection, stored.Name) ?? (Data = new CurrentRoomSaveData());
        set => stored.Value = value;
    }

    public static void OnTutorialEnded() => Data = new CurrentRoomSaveData();
}

public sealed record CurrentRoomSaveData(int CurrentRoomId = 0);
