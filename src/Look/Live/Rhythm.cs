using Marivel.Host;

namespace Marivel.Look;

/// <summary>When somebody breathes, blinks and stirs. Everybody has a rhythm of their own, and most rest while a few stir.</summary>
internal sealed class Rhythm
{
    private const int MostAtOnce = 3;
    private const float ShortestRest = 1.6f, LongestRest = 4.6f, Patience = 0.8f, BlinkSeconds = 0.12f;

    /// <summary>Parts of a breath; a pause follows.</summary>
    private const float In = 0.4f, Out = 0.46f;

    /// <summary>How far a breath lifts the head, in pixels of the pictures, and by how much of the window's at a time. Between its steps nothing has to be drawn.</summary>
    private const float Lift = 2.5f, Step = 0.5f;

    private static readonly PerRun<Crowd> crowd = new(static () => new Crowd());

    private readonly Func<float> scale;
    private readonly Random random;
    private readonly float breathSeconds;
    private float breathed, steps, untilBlink, untilStir, mood;

    /// <param name="scale">Pixels of the window for one of the pictures.</param>
    public Rhythm(Func<float> scale)
    {
        this.scale = scale;
        random = new Random(++crowd.Value.Members);
        breathSeconds = Between(3.9f, 5.2f);
        breathed = Between(0, breathSeconds);
        untilBlink = Between(0.5f, 4);
        untilStir = Between(0.1f, 1.6f);
        mood = random.NextSingle();
    }

    /// <summary>How full the chest is, 0 to 1.</summary>
    public float Breath { get; private set; }

    public bool IsBlinking => untilBlink < 0;

    public bool Happens(float chance) => random.NextSingle() < chance;

    /// <summary>How to hold the head or the weight next, -1 to 1: plainly different from the last few times.</summary>
    public float NextMood() => 2 * (mood = (mood + 0.618034f) % 1) - 1;

    public void Blink() => untilBlink = 0;

    /// <summary>Ends a blink.</summary>
    public void OpenEyes() => untilBlink = Between(2, 6);

    /// <summary>There is something new to do.</summary>
    public void Hurry() => untilStir = 0;

    /// <param name="isStirring">Whether what was begun last is still under way.</param>
    /// <returns>Whether to begin something now.</returns>
    public bool Pass(float seconds, bool isStirring)
    {
        Breathe(seconds);
        untilBlink -= seconds;
        if (untilBlink < -BlinkSeconds)
            untilBlink = Between(2, 6);
        return !isStirring && Begins(seconds);
    }

    /// <summary>Leaves the others room to stir.</summary>
    public void Leave() => crowd.Value.Stirring.Remove(this);

    private void Breathe(float seconds)
    {
        breathed += seconds;
        if (breathed >= breathSeconds || steps == 0)
        {
            breathed %= breathSeconds;
            steps = MathF.Max(1, MathF.Ceiling(scale() * Lift / Step));
        }
        var part = breathed / breathSeconds;
        var fullness = part < In ? Ease.InOutSine(part / In) : part < In + Out ? 1 - Ease.InOutSine((part - In) / Out) : 0;
        Breath = MathF.Round(fullness * steps) / steps;
    }

    private bool Begins(float seconds)
    {
        var stirring = crowd.Value.Stirring;
        if (stirring.Remove(this))
            untilStir = Between(ShortestRest, LongestRest);
        untilStir -= seconds;
        if (untilStir > 0)
            return false;
        if (stirring.Count < MostAtOnce)
            return stirring.Add(this);
        untilStir = Between(0, Patience);
        return false;
    }

    private float Between(float least, float most) => float.Lerp(least, most, random.NextSingle());

    private sealed class Crowd
    {
        /// <summary>Those who came before have a number, so that a run can be repeated.</summary>
        public int Members { get; set; }

        public HashSet<Rhythm> Stirring { get; } = [];
    }
}
