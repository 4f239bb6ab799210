namespace Marivel.Game.Minigames;

/// <summary>How well a note was hit.</summary>
/// <param name="Key">What is said about it.</param>
/// <param name="Within">Seconds that it may be off.</param>
internal sealed record Judgement(string Key, float Within, int Points)
{
    /// <summary>How far from a note a press still counts for it.</summary>
    public const float Reach = 0.14f;

    private static readonly Judgement[] all = [new("Rhythm_Perfect", 0.045f, 20), new("Rhythm_Great", 0.09f, 15), new("Rhythm_Good", Reach, 10)];

    public static Judgement Of(float error) => Array.Find(all, judgement => Math.Abs(error) <= judgement.Within) ?? all[^1];
}

/// <summary>Counts what was hit and missed of a song.</summary>
internal sealed class BeatScore(int notes)
{
    private const int HitsForLamp = 10;

    public int Points { get; private set; }

    public int Hits { get; private set; }

    /// <summary>Hits since the last miss.</summary>
    public int Streak { get; private set; }

    /// <summary>Each multiplies the points.</summary>
    public int Lamps { get; private set; } = 1;

    /// <summary>0 to 1.</summary>
    public float Share => notes > 0 ? (float)Hits / notes : 0;

    public void Hit(Judgement judgement)
    {
        Points += judgement.Points * Lamps;
        Hits++;
        Streak++;
        if (Streak % HitsForLamp == 0)
            Lamps = Math.Min(TheatreStage.Lamps, Lamps + 1);
    }

    public void Miss()
    {
        Streak = 0;
        Lamps = Math.Max(1, Lamps - 1);
    }
}
