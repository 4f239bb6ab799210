namespace Marivel.Core;

/// <summary>A source of sound and what it is being used for.</summary>
internal sealed class AudioPoolItem(SoundSource source)
{
    public SoundSource Source { get; } = source;

    public ulong ID { get; set; }

    public bool Playing { get; set; }

    public bool HushesMusic { get; set; }

    /// <summary>Still playing, but on its way out.</summary>
    public bool FadingOut { get; set; }

    /// <summary>Leaves softly when an adaptive sound takes its place.</summary>
    public bool FadeExit { get; set; }

    public Routine? Fade { get; set; }
}
