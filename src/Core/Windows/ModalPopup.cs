namespace Marivel.Core;

/// <summary>A window that can be accepted, with sounds of its own.</summary>
public class ModalPopup : AcceptPopup
{
    public string OpenSFX { get; init; } = "MENU_OPEN";

    public string CloseSFX { get; init; } = "MENU_CLOSE";

    protected override void OnEnable()
    {
        base.OnEnable();
        PlaySound(OpenSFX);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        PlaySound(CloseSFX);
    }

    /// <summary>Closing the game takes the service root away first.</summary>
    private static void PlaySound(string name)
    {
        if (name.Length > 0 && Zell.Instance is not null)
            Zell.AudioManager.PlaySoundOneShotByName(name);
    }
}
