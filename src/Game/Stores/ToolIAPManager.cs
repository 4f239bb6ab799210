namespace Marivel.Game.Stores;

/// <summary>Sells for real money. This one has no store behind it.</summary>
public class ToolIAPManager : ZellToolManager
{
    public override void Init()
    {
    }

    public virtual bool IsInitialized() => false;
}
