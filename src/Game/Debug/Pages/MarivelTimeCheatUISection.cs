using Marivel.Game.House;
using Marivel.Game.Narrative;

namespace Marivel.Game.Debug;

/// <summary>Also rebuilds the house, so that everybody in it lives in the new time.</summary>
public sealed class MarivelTimeCheatUISection : TimeCheatsUISection
{
    protected override Control Build() => new Column
    {
        Spacing = 32,
        Items = Align.Start,
        Children = { base.Build(), Tool.Key("Let the house change", ForgetLastHour) },
    };

    protected override void OnReloadSceneButtonClick()
    {
        base.OnReloadSceneButtonClick();
        MarivelGameManager.ReloadScene();
    }

    /// <summary>After the clock was set back, everybody would stay as they are until it is as late as it was.</summary>
    private void ForgetLastHour()
    {
        WispActivitiesLoader.ResetLeftTimeForGeneration();
        NotifyResult("Everybody does something else from the next reload on");
    }
}
