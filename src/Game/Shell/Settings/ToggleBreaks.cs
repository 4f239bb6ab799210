using Marivel.Game.Rewards;

namespace Marivel.Game.Shell;

/// <summary>Switches off the short breaks that pay.</summary>
public sealed class ToggleBreaks : PreferenceToggle
{
    protected override string Key => ShortBreaks.Preference;
}
