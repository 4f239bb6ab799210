namespace Marivel.Host;

/// <summary>Plays one clip at a time from the place of its object.</summary>
/// <remarks>It keeps time with the game, so it ends when its clip does even where no sound can be heard.</remarks>
public sealed class SoundSource : Component
{
    public SoundClip? Clip { get; set; }

    /// <summary>0 to 1.</summary>
    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>Starts over without a gap.</summary>
    public bool Loops { get; set; }

    /// <summary>The most important sounds are 0, the first to be left out 256.</summary>
    public int Priority { get; set; } = 128;

    /// <summary>From 0, the same everywhere, to 1, heard from its place.</summary>
    public float Spatial { get; set; }

    /// <summary>The mixer group that it goes through, by name.</summary>
    public string Group { get; set; } = "";

    /// <summary>How far into the clip it is.</summary>
    public double Seconds { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Plays the clip from its start.</summary>
    public void Play() => IsPlaying = true;

    public void Stop() => IsPlaying = false;
}
