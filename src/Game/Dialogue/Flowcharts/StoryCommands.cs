using System.Globalization;
using Marivel.Game.House;
using Marivel.Game.Narrative;

namespace Marivel.Game.Dialogue;

/// <summary>Commands that lead through dates and the tutorial.</summary>
internal sealed class StoryCommands() : GameCommands(new()
{
    ["LoadEventRoomCommand"] = Date(static dates => dates.LoadPreloadedRoom()),
    ["BeginEventCommand"] = Date(static dates => dates.BeginEvent()),
    ["UnlockEventRoomMomentCommand"] = Date(static dates => dates.UnlockRoomMoment()),
    ["FinishEventCommand"] = Date(static dates => dates.FinishEvent()),
    ["ExitEventRoomPlotCommand"] = new("", static _ =>
    {
        EventRoomManager.Instance?.GoHome();
        return Pause(0);
    }),
    ["CallTutorialBlockFunction"] = AtOnce(@"\w+ \w+", static call =>
    {
        if (Scenes.FindAll<ITutorialFunctions>(inactiveToo: true).Find(step => step.GetType().Name == call.Settings[0]) is { } step)
            step.Call(call.Settings[1]);
        else
            Log.Warning($"{call.Flowchart.Name}: the step {call.Settings[0]} is not there.");
    }),
    ["SetTutorialBlockState"] = AtOnce($"({string.Join('|', Enum.GetNames<TutorialKeys>().Skip(1))}) (Trigger|Finish)", static call =>
    {
        var block = TutorialManager.Blocks[Enum.Parse<TutorialKeys>(call.Settings[0])];
        _ = call.Settings[1] == "Trigger" ? block.Trigger() : block.Finish();
    }),
    ["Wait"] = new(@"\d+(\.\d+)?", static call => Pause(float.Parse(call.Settings[0], CultureInfo.InvariantCulture))),
})
{
    private static Entry Date(Action<EventRoomManager> act) => AtOnce("", _ =>
    {
        if (EventRoomManager.Instance is { } dates)
            act(dates);
        else
            Log.Warning("Nobody leads through dates here.");
    });

    private static IEnumerator<Wait> Pause(float seconds)
    {
        yield return Wait.Seconds(seconds);
    }
}
