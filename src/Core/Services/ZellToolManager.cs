namespace Marivel.Core;

/// <summary>A manager that the service root sets up on its first frame.</summary>
public abstract class ZellToolManager : Component
{
    public abstract void Init();
}
