namespace Marivel.Game.Shell;

/// <summary>Switches vibration. Where there is none, its whole row goes.</summary>
public sealed class ToggleHaptics : Toggle
{
    public ToggleHaptics()
        : base("Vibration")
    {
        Value = Haptics.IsOn;
        Add(new Follow<bool>(static () => Haptics.IsSupported, Offer));
    }

    public void OnToggleChange(bool value) => IsOn = value;

    private void Offer(bool isSupported)
    {
        if (isSupported)
            return;
        OnToggleChange(false);
        Parent!.Active = false;
    }
}
