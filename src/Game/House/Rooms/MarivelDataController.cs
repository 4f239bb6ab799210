namespace Marivel.Game.House;

/// <summary>The room that the player was in last.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public static class MarivelDataController
{
    private static readonly PersistentVariable<string> stored = PersistentVariable.Of("User", "CurrentRoomData", "");

    public static CurrentRoomSaveData Data
    {
        get => SavedRecord.Read<CurrentRoomSaveData>(stored.Collection, stored.Name) ?? (Data = new CurrentRoomSaveData());
        set => stored.Value = Json.Write(value);
    }

    public static void OnTutorialEnded() => Data = new CurrentRoomSaveData();
}

[EditorBrowsable(EditorBrowsableState.Never)]
public sealed record CurrentRoomSaveData(int CurrentRoomId = 0);
