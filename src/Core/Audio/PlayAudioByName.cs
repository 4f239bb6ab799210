namespace Marivel.Core;

/// <summary>Lets a button or another event of a screen play a sound.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class PlayAudioByName : Component
{
    public void PlayAudio(string audioName) => Zell.AudioManager.PlaySoundOneShotByName(audioName);
}
