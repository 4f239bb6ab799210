namespace Marivel.Game.Shell;

/// <summary>Tells in a label which version is played.</summary>
public sealed class GameVersionController : Component
{
    public Label VersionText => (Label)Owner;

    protected override void OnEnable() => VersionText.Source = static () => L("Settings_Version", GameVersion.Text);
}
