namespace Marivel.Game.Minigames;

/// <summary>The side on which a note is hit.</summary>
internal enum NoteType
{
    Left,
    Right,
}

/// <summary>The melody of a song, as it is written beside its sound.</summary>
internal sealed class BeatSheet
{
    private const int MostAlike = 3;

    /// <summary>Beats a minute.</summary>
    public float Tempo { get; init; }

    public IReadOnlyList<Written> Notes { get; init; } = [];

    public static BeatSheet? Of(BeatSong song) => Assets.Load<BeatSheet>("sounds/" + song.Clip);

    /// <summary>Low notes are for the left hand and high ones for the right. Those between change hands, and so does the fourth of a kind.</summary>
    public IEnumerable<(float Seconds, NoteType Type)> Read()
    {
        var (before, alike) = (NoteType.Right, 0);
        foreach (var note in Notes)
        {
            var other = before == NoteType.Left ? NoteType.Right : NoteType.Left;
            var type = note.Lane switch { 0 => NoteType.Left, 2 => NoteType.Right, _ => other };
            if (type == before && alike == MostAlike)
                type = other;
            (alike, before) = (type == before ? alike + 1 : 1, type);
            yield return (note.Seconds, type);
        }
    }

    /// <param name="Lane">0 low to 2 high.</param>
    internal readonly record struct Written(float Seconds, int Lane);
}
