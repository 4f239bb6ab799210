namespace Marivel.Core;

/// <summary>Hands out the client that counts events, once it has started.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class ToolAnalitycsManager : ZellToolManager
{
    public static FirebaseManager? FirAnalytics => FirebaseManager.Instance is { AnalyticsInitialized: true } client ? client : null;

    public override void Init()
    {
    }
}
