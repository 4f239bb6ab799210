namespace Marivel.Game.Stores;

/// <summary>Sells for real money. This one has no store behind it.</summary>
public class ToolIAPManager : ZellToolManager
{
    public override void Init()
    {
    }

    public virtual bool IsInitialized() => false;
}

internal sealed class StorePart() : ScenePart(static () => new SceneObject("IAP").With(new ToolIAPManager()));

public static class StoreAccess
{
    extension(Zell)
    {
        public static ToolIAPManager IAP => Zell.Service<ToolIAPManager>();
    }
}
