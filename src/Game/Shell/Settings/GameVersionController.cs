namespace Marivel.Game.Shell;

/// <summary>Tells which version is played.</summary>
public sealed class GameVersionController : Component
{
    public required Label VersionText { get; init; }

    protected override void OnEnable() => VersionText.Source = static () => L("Settings_Version", GameVersion.Text);
}
