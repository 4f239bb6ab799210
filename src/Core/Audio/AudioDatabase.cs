namespace Marivel.Core;

/// <summary>Every sound of the game by name. Letter case does not matter; of equal names the first holds.</summary>
public sealed class AudioDatabase
{
    private static readonly ResourcesAssetPath path = new("AudioManager", nameof(AudioDatabase));

    public IReadOnlyList<AudioFoldersSO> Folders { get; init; } = [];

    public static AudioDatabase? AssetInstance
    {
        get
        {
            var database = Assets.Load<AudioDatabase>(path.AssetPathInResources);
            if (database is null)
                Log.Error($"{path.AssetName} doesn't exist in {path.AssetFullPath}");
            return database;
        }
    }

    public static IReadOnlyList<AudioFoldersSO>? AudioFolders => AssetInstance?.Folders;

    public static IReadOnlyList<AudioFoldersSO>? GetAllFolders() => AudioFolders;

    public static List<AudioPropertiesSO> GetAllAudios() => [.. (AudioFolders ?? []).SelectMany(folder => folder.Audios)];

    public static AudioPropertiesSO? GetAudioByAudioName(string name)
    {
        if (AudioFolders is not { } folders)
            return null;
        foreach (var folder in folders)
        {
            foreach (var audio in folder.Audios)
            {
                if (IsSame(audio.DataName, name))
                    return audio;
            }
        }
        Log.Error($"Audio {name} doesn't exist");
        return null;
    }

    public static AudioPropertiesSO? GetAudioByFolderNameAndAudioName(string folderName, string audioName)
    {
        if (AudioFolders is null)
            return null;
        var found = GetAllAudios().Find(audio => IsSame(audio.ParentFolder!.DataName, folderName) && IsSame(audio.DataName, audioName));
        if (found is null)
            Log.Error($"AudioFolder {folderName} or AudioName {audioName} doesn't exist");
        return found;
    }

    /// <summary>Whether some sound plays the file of exactly this name.</summary>
    public static bool AudioExistsByName(string audioName) => GetAllAudios().Exists(audio => audio.AudioClip?.Name == audioName);

    /// <inheritdoc cref="AudioExistsByName"/>
    public static bool AudioExistsByFolderAndAudioName(string folderName, string audioName) =>
        GetAllAudios().Exists(audio => IsSame(audio.ParentFolder!.DataName, folderName) && audio.AudioClip?.Name == audioName);

    private static bool IsSame(string? name, string asked) => string.Equals(name, asked, StringComparison.OrdinalIgnoreCase);
}
