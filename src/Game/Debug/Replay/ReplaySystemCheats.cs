/*
 * Offers the recorder and the replayer as static calls, and lists them in a definition for the
 * cheats. The calls keep no state: they reach both through Instance, which makes the tool's canvas
 * if there is none yet. A downloaded macro ends up in ExecuteMacro too, so it is played just like
 * text that is handed over directly.
 */
namespace Marivel.Game.Debug;

/// <summary>Recording and replaying, for those who call cheats.</summary>
public static class ReplaySystemCheats
{
    public static CheatDefinition Definition { get; } = new(
        "EF1E027B-DC41-47D2-9BFA-88DC03D79D99",
        nameof(ReplaySystemCheats),
        "Contains the cheats for any Varuvederadaz based game / CRUD Replay System",
        new CheatMethod("6DFD97FE-C2CF-4DFB-9D6D-D72707B4BE42", "ExecuteMacro: Execute macro from Text File", ExecuteMacro, IsInternal: true),
        new CheatMethod("CBD7ADBA-6FBA-435E-ABA7-11B40752F233", "DownloadAndExecuteMacro: Execute macro from Text File", DownloadAndExecuteMacro, IsInternal: true),
        new CheatMethod("00D14622-AEF0-4316-97C3-564EC40B1314", "StartRecordingInputs: Start Record and Write inputs to Text File", StartRecordingInputs, IsInternal: true),
        new CheatMethod("D11F0346-152B-4C7E-9C9F-AA34A68C7BB5", "StopRecordingAndUpload: Stop Recording inputs and Upload to server", StopRecordingAndUpload, IsInternal: true),
        new CheatMethod("CEFBB076-D615-4917-B9EC-137FA313D6AA", "CancelRecording: Cancel Recording", CancelRecording, IsInternal: true));

    /// <summary>
    /// Lines that can't be read are logged and skipped, so a damaged macro is still played in part.
    /// </summary>
    public static void ExecuteMacro(string macro) => ReadReplayInputs.Instance.StartReadingFile(macro);

    /// <summary>The window in which its number was typed would be in the way.</summary>
    public static void DownloadAndExecuteMacro(int idMacro) => CheatsManager.DownloadMacro(idMacro, static macro =>
    {
        Zell.PopUp.CloseAll();
        CheatsManager.Tell($"The Macro {macro.IdMacro} is Playing...");
        ExecuteMacro(macro.Text);
    });

    /// <summary>
    /// Writing begins a second after the call, in a new file; another call within that second
    /// starts the wait again.
    /// </summary>
    public static void StartRecordingInputs() => WriteReplayInputs.Instance.StartRecording();

    /// <summary>Ends what is being played. A recording goes on.</summary>
    public static void StopRecordingAndUpload() => ReadReplayInputs.Instance.StopReadingFile();

    /// <summary>
    /// Nothing is deleted: what was written stays in the file and can still be played. Before
    /// writing has begun, this only calls off the start, and no file is made.
    /// </summary>
    public static void CancelRecording() => WriteReplayInputs.Instance.StopRecording();
}
