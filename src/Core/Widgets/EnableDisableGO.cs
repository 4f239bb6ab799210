/*
 * Sets the Active flag of one linked object and plays a sound by name. Showing and sounding are
 * separate calls, so whoever wants both makes both; without a linked object, the first kind does
 * nothing.
 */
namespace Marivel.Core;

/// <summary>Shows or hides an object and plays its sounds, for buttons and moments of animations.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public class EnableDisableGO : Component
{
    public SceneObject? ObjectToChange { get; init; }

    public string OpenSFX { get; init; } = "";

    public string CloseSFX { get; init; } = "";

    public void EnableGO() => ObjectToChange?.Active = true;

    public void DisableGO() => ObjectToChange?.Active = false;

    public void EnterSound() => Play(OpenSFX);

    public void ExitSound() => Play(CloseSFX);

    private static void Play(string sound)
    {
        // A name left at its default skips the call to the audio manager.
        if (sound != "")
            Zell.AudioManager.PlaySoundOneShotByName(sound);
    }
}

/// <inheritdoc/>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class SetDialogActiveAs : EnableDisableGO;

/// <inheritdoc/>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class EnableDisableSceneObject : EnableDisableGO;
