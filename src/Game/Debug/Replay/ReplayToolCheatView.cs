/*
 * Lays out the replay section of the cheats: showing or hiding the recorder's panel, uploading the
 * last recording, and playing a macro fetched by its number. The buttons lead to private methods
 * that read the text fields and pass the work on to ReplayTool, CheatsManager or
 * ReplaySystemCheats.
 */
namespace Marivel.Game.Debug;

/// <summary>Shows and hides the recorder's panel.</summary>
public sealed class ReplayToolCheatView() : CheatsUISection("Replay")
{
    private readonly TextField userName = Tool.Field("Name", width: 300);
    private readonly TextField descriptionFile = Tool.Field("Description", width: 500);
    private readonly TextField macroId = Tool.Field("ID on server", TextKind.Integer, 300);

    protected override Control Build() => new Column
    {
        Margin = (0, 120, 0, 0),
        Spacing = 32,
        Items = Align.Start,
        Children =
        {
            new Row { Spacing = 16, Children = { Tool.Key("Show recorder", () => ShowOrHideCanvas(true)), Tool.Key("Hide recorder", () => ShowOrHideCanvas(false)) } },
            new Row { Spacing = 16, Children = { userName, descriptionFile, Tool.Key("Upload the last recording", SendAndUploadMacro) } },
            new Row { Spacing = 16, Children = { macroId, Tool.Key("Download and play", DownloadMacro) } },
            Tool.Note("It records taps, swipes, pinches and the wheel as a text file in the data folder. Type with the keys on the screen: others are not recorded."),
            Tool.Note("While it plays, keep your hands off the mouse, but for Stop."),
        },
    };

    private void ShowOrHideCanvas(bool isOn)
    {
        // Switches the panel alone: the recorder and the replayer sit on the canvas, so hiding it
        // doesn't stop them.
        ReplayTool.IsShown = isOn;
        NotifyResult(isOn ? "Close this window to record" : "Recorder hidden");
    }

    private void SendAndUploadMacro()
    {
        // This object has no path yet, so it looks in the data folder for the newest file with
        // this platform's prefix. That is how it finds the recorder's file without sharing its
        // object.
        var file = new SaveInputFile();
        CheatsManager.UploadMacro(userName.Text, descriptionFile.Text, file.GetCurrentMacro(), file.Written, id => NotifyResult($"The Uploaded Macro ID is: {id}"));
    }

    private void DownloadMacro()
    {
        // An empty field or text that is no whole number does nothing.
        if (int.TryParse(macroId.Text, out var id))
            ReplaySystemCheats.DownloadAndExecuteMacro(id);
    }
}
