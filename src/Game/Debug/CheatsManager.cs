namespace Marivel.Game.Debug;

/// <summary>The testers' tools. This one has none.</summary>
public class CheatsManager : ZellToolManager
{
    public override void Init()
    {
    }
}
