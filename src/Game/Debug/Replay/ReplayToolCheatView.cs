namespace Marivel.Game.Debug;

/// <summary>Shows and hides the recorder's panel.</summary>
public sealed class ReplayToolCheatView() : CheatsUISection("Replay")
{
    protected override Control Build() => new Column
    {
        Margin = (0, 120, 0, 0),
        Spacing = 32,
        Items = Align.Start,
        Children =
        {
            new Row { Spacing = 16, Children = { Tool.Key("Show recorder", () => ShowOrHideCanvas(true)), Tool.Key("Hide recorder", () => ShowOrHideCanvas(false)) } },
            Tool.Note("It records taps, swipes, pinches and the wheel as a text file in the data folder. Type with the keys on the screen: others are not recorded."),
            Tool.Note("While it plays, keep your hands off the mouse, but for Stop."),
        },
    };

    private void ShowOrHideCanvas(bool isOn)
    {
        ReplayTool.IsShown = isOn;
        NotifyResult(isOn ? "Close this window to record" : "Recorder hidden");
    }
}
