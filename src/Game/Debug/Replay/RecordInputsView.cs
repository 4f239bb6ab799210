/*
 * Builds the recorder's small panel and refreshes it on every frame from the recorder and the
 * replayer, so it keeps no record of its own of what is running. Make assembles the controls and
 * attaches the view to the panel. Show then offers either Record and Play or Stop, and Stop ends
 * whichever of the two is busy.
 */
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>The recorder's panel: a clock, and what can be done now.</summary>
public sealed class RecordInputsView(WriteReplayInputs recorder, ReadReplayInputs replayer) : Component
{
    private readonly Label timer = Tool.Say("0:00");
    private readonly Button recButton = Tool.Key("Record", recorder.StartRecording);
    private readonly Button playButton = Tool.Key("Play", replayer.TestReadFileNoResume);
    private readonly Button stopRecButton = Tool.Key("Stop", static () => { }, Workshop.MainKey);

    internal static Panel Make(WriteReplayInputs recorder, ReadReplayInputs replayer)
    {
        var view = new RecordInputsView(recorder, replayer);
        var handle = new Panel("Handle")
        {
            Skin = Workshop.Line,
            Padding = (12, 4),
            Children = { new Row { Spacing = 8, Items = Align.Middle, Children = { new Icon("menu", 32), view.timer } } },
        };
        view.timer.Width = 80;
        // Added here because a field initializer can't refer to an instance method such as Stop.
        view.stopRecButton.Clicked.Add(view.Stop);
        var panel = new Panel("Recorder")
        {
            Skin = Workshop.Sheet,
            Padding = 8,
            Place = Place.Top(72),
            Active = false,
            Children = { new Row { Spacing = 8, Children = { handle, view.recButton, view.playButton, view.stopRecButton } } },
        };
        handle.Add(new DragAndDropUI(panel, recorder));
        return panel.With(view);
    }

    protected override void OnEnable() => Show();

    protected override void OnFrame() => Show();

    private void Show()
    {
        // IsOn is already true in the second before writing begins, so Stop can also call off a
        // recording that has yet to start.
        var isBusy = recorder.IsOn || replayer.IsReading;
        timer.Text = recorder.GetActualTimer();
        recButton.Active = playButton.Active = !isBusy;
        stopRecButton.Active = isBusy;
    }

    private void Stop()
    {
        // The recording goes first: if a macro plays during it, the first press ends the recording
        // and the next one the replay.
        if (recorder.IsOn)
            recorder.StopRecording();
        else
            replayer.StopReadingFile();
    }
}
