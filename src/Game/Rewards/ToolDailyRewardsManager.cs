/*
 * A tool manager that only logs a line when initialised.
 */
namespace Marivel.Game.Rewards;

[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class ToolDailyRewardsManager : ZellToolManager
{
    public override void Init() => Log.Info("Init From Daily Reward Manager");
}
