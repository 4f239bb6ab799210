using System.Text.RegularExpressions;

namespace Marivel.Game.Memories;

/// <summary>The list of the pictures that the player took.</summary>
public static partial class SystemPictures
{
    private static readonly PersistentVariable<string> storedPictures = PersistentVariable.Of("User", "SystemPicturesDataList", "");
    private static readonly PerSave<SystemPicturesDataList> pictures = new(Read);

    extension(MarivelGameManager)
    {
        /// <summary>One list for everybody, read when it is first asked for and after the save was replaced.</summary>
        public static SystemPicturesDataList GetSystemPicturesDataList() => pictures.Value;

        public static void UpdateSystemPicturesDataList(SystemPicturesDataList list) => storedPictures.Value = Json.Write(list);

        public static void AddPictureToSystemPicturesDataList(SystemPictureData picture)
        {
            pictures.Value.SystemPicturesData.Add(picture);
            MarivelGameManager.UpdateSystemPicturesDataList(pictures.Value);
            SaveManager.WriteThisFrame();
        }
    }

    /// <summary>Where the list can't be read, those of its entries that are whole stay in the album.</summary>
    private static SystemPicturesDataList Read()
    {
        var list = SavedRecord.Read<SystemPicturesDataList>(storedPictures.Collection, storedPictures.Name)?.SystemPicturesData
            ?? [.. Entry.Matches(storedPictures.Value)
                .Select(static entry => Json.TryRead<SystemPictureData>(entry.Value, out var picture) ? picture : null)
                .OfType<SystemPictureData>()];
        list.RemoveAll(static picture => picture.PlayerPrefKey == "");
        return new SystemPicturesDataList(list);
    }

    [GeneratedRegex("""\{(?>(?:[^{}"]|"(?:[^"\\]|\\.)*")*)\}""")]
    private static partial Regex Entry { get; }
}

public sealed record SystemPicturesDataList(List<SystemPictureData> SystemPicturesData);

/// <param name="PlayerPrefKey">Names the picture's file.</param>
public sealed record SystemPictureData(string PlayerPrefKey, string Caption, string Date, int Width, int Height);
