namespace Marivel.Core;

/// <summary>Loads the save while its scene loads, then goes.</summary>
public sealed class SaveManagerInitializator : Component
{
    protected override int Order => -200;

    protected override void OnCreate() => SaveManager.Initialize();

    protected override void OnFirstFrame() => Owner.Destroy();
}
