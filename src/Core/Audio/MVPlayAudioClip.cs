namespace Marivel.Core;

/// <summary>Lets an event of a screen play a clip of its own.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class MVPlayAudioClip : Component
{
    public SoundClip? Clip { get; init; }

    public void PlayAudio()
    {
        if (Clip is not null)
            Zell.AudioManager.PlayAudioClip(Clip);
    }
}
