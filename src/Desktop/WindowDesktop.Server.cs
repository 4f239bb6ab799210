namespace Marivel.Desktop;

internal sealed partial class WindowDesktop
{
    /// <summary>The player's own; none in programs that only need a window.</summary>
    public OwnServer? Server { get; init; }

    public override Task<Uri?> StartServer() => Server?.Start() ?? Task.FromResult<Uri?>(null);

    public override void StopServer() => Server?.Stop();
}
