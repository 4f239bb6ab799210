namespace Marivel.Game.Dialogue;

/// <summary>Commands that count what players do in a talk. Settings of several words are written with underscores.</summary>
internal sealed class ReportCommands() : GameCommands(new()
{
    ["SendSimpleMVAnalyticCommand"] = AtOnce(@"\S+", static call => MVAnalytics.Send(call.Settings[0])),
    ["SendFirebaseAnalitics"] = AtOnce(@"\S+( \w+=\S+)*", static call => TLAnalyticsAdapter.SendEvent(
        call.Value(call.Settings[0]), call.Settings[1..].Select(static each => each.Split('=', 2)).ToDictionary(static each => each[0], each => (object)call.Value(each[1])))),
    ["SendDialogueAnaliticCommand"] = Report("Dialogue_Clicked", "Character_ID", "Pose_Reference", "Dialogue_ID"),
    ["SendEventCharacterInteractionAnalyticCommand"] = Report("Event_Character_Tapped", "Event_Name", "Character_Name"),
    ["SendEventStatusAnalyticCommand"] = Report("Event_Status", "Event_Name", "Interaction"),
})
{
    /// <summary>An event whose settings are the values of its parameters.</summary>
    private static Entry Report(string eventName, params string[] parameters) => AtOnce(
        string.Join(' ', parameters.Select(static _ => @"\S+")),
        call => MVAnalytics.Send(eventName, parameters.Zip(call.Settings).ToDictionary(static each => each.First, static each => (object)each.Second)));
}
