using Marivel.Game.Shell;

namespace Marivel.Game.Debug;

/// <summary>Also rebuilds the house, so that everybody in it lives in the new time.</summary>
public sealed class MarivelTimeCheatUISection : TimeCheatsUISection
{
    protected override void OnReloadSceneButtonClick()
    {
        base.OnReloadSceneButtonClick();
        MarivelGameManager.ReloadScene();
    }
}
