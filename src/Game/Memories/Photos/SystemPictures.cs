namespace Marivel.Game.Memories;

/// <summary>The list of the pictures that the player took.</summary>
public static class SystemPictures
{
    private static readonly PersistentVariable<string> storedPictures = PersistentVariable.Of("User", "SystemPicturesDataList", "");
    private static readonly PerSave<SystemPicturesDataList> pictures =
        new(() => Json.Read<SystemPicturesDataList>(storedPictures.Value) ?? new SystemPicturesDataList([]));

    extension(MarivelGameManager)
    {
        /// <summary>One list for everybody, read when it is first asked for and after the save was replaced.</summary>
        public static SystemPicturesDataList GetSystemPicturesDataList() => pictures.Value;

        public static void UpdateSystemPicturesDataList(SystemPicturesDataList list) => storedPictures.Value = Json.Write(list);

        public static void AddPictureToSystemPicturesDataList(SystemPictureData picture)
        {
            pictures.Value.SystemPicturesData.Add(picture);
            MarivelGameManager.UpdateSystemPicturesDataList(pictures.Value);
        }
    }
}

public sealed record SystemPicturesDataList(List<SystemPictureData> SystemPicturesData);

/// <param name="PlayerPrefKey">Names the picture's file.</param>
public sealed record SystemPictureData(string PlayerPrefKey, string Caption, string Date, int Width, int Height);
