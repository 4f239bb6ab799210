namespace Marivel.Host;

/// <summary>Plays one clip at a time from the place of its object.</summary>
/// <remarks>It keeps time with the game, so it ends when its clip does even where no sound can be heard.</remarks>
public sealed class SoundSource : Component
{
    private double elapsed;
    private double lastHeard;
    private Voice? voice;

    public SoundClip? Clip { get; set; }

    /// <summary>0 to 1.</summary>
    public float Volume
    {
        get;
        set => field = Math.Clamp(value, 0, 1);
    }
    = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>Starts over without a gap.</summary>
    public bool Loops { get; set; }

    /// <summary>0 for what must be heard to 256 for what is left out first.</summary>
    public int Priority { get; set; } = 128;

    /// <summary>From 0, the same everywhere, to 1, heard from its place.</summary>
    public float Spatial { get; set; }

    public MixerGroup? Group { get; set; }

    /// <summary>How far into the clip it is.</summary>
    public double Seconds
    {
        get => elapsed;
        set
        {
            elapsed = Math.Max(0, value);
            Mute();
        }
    }

    public bool IsPlaying { get; private set; }

    /// <summary>Plays the clip from its start.</summary>
    public void Play()
    {
        Stop();
        if (Clip is null || !IsRunning)
            return;
        IsPlaying = true;
        Run.Current.Stage.Systems.Speakers.Add(this);
    }

    public void Stop()
    {
        IsPlaying = false;
        elapsed = 0;
        Mute();
    }

    protected override void OnDisable() => Stop();

    /// <summary>Moves on by a frame and tells the mixer what to make of it.</summary>
    internal void Step(double seconds, SoundListener? listener, bool isHeard)
    {
        if (isHeard)
            Sound(listener);
        else
            Mute();
        elapsed += seconds * Pitch;
        if (elapsed < Clip!.Seconds)
            return;
        if (Loops)
            elapsed %= Clip.Seconds;
        else
            Finish();
    }

    /// <summary>Lets go of the voice, which fades out by itself.</summary>
    private void Mute()
    {
        voice?.Stop();
        voice = null;
    }

    private void Finish()
    {
        IsPlaying = false;
        voice = null;
    }

    private void Sound(SoundListener? listener)
    {
        var gain = Volume * (Group?.Gain ?? 1);
        var (left, right) = (gain, gain);
        if (Spatial > 0 && listener is not null)
        {
            var way = Owner.WorldPosition - listener.Owner.WorldPosition;
            var distance = Math.Max(1, way.Length());
            gain *= 1 + (1 / distance - 1) * Spatial;
            var side = way.X / distance * Spatial;
            (left, right) = (gain * Math.Min(1, 1 - side), gain * Math.Min(1, 1 + side));
        }
        var isNew = voice is null;
        voice ??= new Voice(Clip!.Decode(), elapsed);
        voice.Left = left;
        voice.Right = right;
        voice.Pitch = Pitch;
        voice.Loops = Loops;
        if (isNew)
            Device.Current.Mixer.Add(voice);
        else if (voice.Seconds is { } heard && heard != lastHeard)
            Follow(heard);
    }

    /// <summary>Frames and the sound device have clocks of their own; what is heard holds.</summary>
    private void Follow(double heard)
    {
        lastHeard = heard;
        var late = heard - elapsed;
        elapsed += Math.Abs(late) > 0.1 ? late : late * 0.05;
    }
}

/// <summary>From where spatial sounds are heard.</summary>
public sealed class SoundListener : Component
{
    protected override void OnEnable() => Run.Current.Stage.Systems.Speakers.Listener = this;
}
