namespace Marivel.Host;

/// <summary>Adds up all that sounds. The sound device asks it for samples from a thread of its own; without one the game is silent but keeps time.</summary>
public sealed class Mixer
{
    public const int SampleRate = 44100;

    private const int Most = 64;
    private readonly Voice?[] voices = new Voice?[Most];
    private readonly Dictionary<string, MixerGroup> groups = [];
    private volatile bool isPaused;
    private volatile float lag;
    private float gate = 1;

    /// <summary>Whether a device plays what is mixed. True from its first request on; who closes the device sets it back.</summary>
    public bool IsHeard { get; set; }

    /// <summary>So many seconds after it was mixed it is heard, as far as the device tells: wireless headphones take a quarter of one.</summary>
    public float Lag
    {
        get => lag;
        set => lag = value;
    }

    /// <summary>Holds everything where it is, fading out and in quickly.</summary>
    public bool IsPaused
    {
        get => isPaused;
        set => isPaused = value;
    }

    /// <summary>Whether it is paused and has faded out.</summary>
    public bool IsAtRest => isPaused && gate == 0;

    /// <summary>The group of this name; made when first asked for.</summary>
    public MixerGroup Group(string name) => groups.TryGetValue(name, out var group) ? group : groups[name] = new MixerGroup(name);

    /// <summary>Fills a buffer with stereo samples, left and right in turn.</summary>
    public void Fill(Span<float> samples)
    {
        IsHeard = true;
        samples.Clear();
        if (IsAtRest)
            return;
        for (var i = 0; i < voices.Length; i++)
        {
            if (Volatile.Read(ref voices[i]) is { } voice && !voice.Mix(samples))
                Volatile.Write(ref voices[i], null);
        }
        Shape(samples);
    }

    internal void Add(Voice voice)
    {
        for (var i = 0; i < voices.Length; i++)
        {
            if (Interlocked.CompareExchange(ref voices[i], voice, null) is null)
                return;
        }
    }

    /// <summary>Opens or shuts the gate and rounds off what would be too loud.</summary>
    private void Shape(Span<float> samples)
    {
        const float knee = 0.8f;
        var target = isPaused ? 0f : 1f;
        for (var i = 0; i < samples.Length; i++)
        {
            gate = Math.Clamp(gate + Math.Sign(target - gate) * 0.0005f, 0, 1);
            var sample = samples[i] * gate;
            var over = Math.Abs(sample) - knee;
            samples[i] = over <= 0 ? sample : MathF.CopySign(knee + (1 - knee) * MathF.Tanh(over / (1 - knee)), sample);
        }
    }
}

/// <summary>Sounds that share a level.</summary>
public sealed class MixerGroup(string name)
{
    public const float Silence = -80;

    public string Name { get; } = name;

    /// <summary>0 leaves the sounds as they are; <see cref="Silence"/> and less mutes them.</summary>
    public float Decibels { get; set; }

    /// <summary>How far it has stepped back before other sounds, whatever its level: 1 is not at all, 0 is out of hearing.</summary>
    public float Presence { get; set; } = 1;

    internal float Gain => Decibels <= Silence ? 0 : Presence * MathF.Pow(10, Decibels / 20);
}
