namespace Marivel.Game.Dialogue;

/// <summary>Stands beside a speech box and prepares it for each line before that is said.</summary>
public abstract class DialogPacingConfigurator : Component
{
    protected ZellSayDialog SayDialog => Get<ZellSayDialog>()!;

    public abstract void ConfigurePacing(string text);
}
