namespace Marivel.Host;

/// <summary>All sounds under way. Their ends are timed by game time, so everything works without a sound device.</summary>
internal sealed class Speakers
{
    private const int MostHeard = 32;

    /// <summary>The most important ones first.</summary>
    private readonly List<SoundSource> playing = [];

    public SoundListener? Listener { get; set; }

    public void Add(SoundSource source)
    {
        playing.Remove(source);
        var place = playing.FindIndex(other => other.Priority > source.Priority);
        playing.Insert(place < 0 ? playing.Count : place, source);
    }

    public void Step()
    {
        var isHeard = Device.Current.Mixer.IsHeard;
        var listener = Listener is { IsAlive: true } ? Listener : null;
        for (var i = 0; i < playing.Count; i++)
        {
            if (playing[i].IsPlaying)
                playing[i].Step(Time.Delta, listener, isHeard && i < MostHeard);
        }
        playing.RemoveAll(static source => !source.IsPlaying);
    }

    public void End()
    {
        foreach (var source in playing)
            source.Stop();
        playing.Clear();
    }
}
