namespace Marivel.Core;

/// <summary>Sounds that belong together.</summary>
public sealed class AudioFoldersSO
{
    public int ID { get; init; }

    public string? UniqueID { get; init; }

    public string? DataName { get; init; }

    /// <summary>Whether the music is silent while one of them is heard.</summary>
    public bool HushesMusic { get; init; }

    public IReadOnlyList<AudioPropertiesSO> Audios
    {
        get;
        init
        {
            field = value;
            foreach (var audio in value)
                audio.ParentFolder = this;
        }
    }
    = [];
}
