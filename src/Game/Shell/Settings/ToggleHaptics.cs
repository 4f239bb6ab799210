namespace Marivel.Game.Shell;

/// <summary>Switches vibration. Where there is none, its whole row goes.</summary>
public sealed class ToggleHaptics : PreferenceToggle
{
    protected override string Key => "HapticsEnabled";

    protected override void OnEnable()
    {
        base.OnEnable();
        if (Haptics.IsSupported)
            return;
        OnToggleChange(false);
        Owner.Parent!.Active = false;
    }

    protected override void OnToggleChange(bool value)
    {
        base.OnToggleChange(value);
        Haptics.IsOn = value;
    }
}
