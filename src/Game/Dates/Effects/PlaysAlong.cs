namespace Marivel.Game.Dates;

/// <summary>A sound that goes round and round with the evening's music, and in time with it.</summary>
internal sealed class PlaysAlong(string sound) : Component
{
    /// <summary>How far it may be off before anybody hears it.</summary>
    private const float Ear = 0.05f;

    private readonly SoundSource source = new()
    {
        Clip = AudioDatabase.GetAudioByAudioName(sound)?.AudioClip,
        Group = Zell.AudioManager.Engine?.GetAudioGroupFromTrackName(nameof(ACollectionGroup.MUSIC)),
        Loops = true,
    };

    protected override void OnCreate() => Owner.With(source);

    protected override void OnFrame()
    {
        var music = Zell.AudioManager.Engine?.GetCurrentTimeOfMusic("Date") ?? 0;
        if (music == 0 || source.Clip is not { } clip)
            return;
        var round = music % clip.Seconds;
        if (source.IsPlaying && Math.Abs(source.Seconds - round) is < Ear or > 1)
            return;
        source.Play();
        source.Seconds = round;
    }
}
