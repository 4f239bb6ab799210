using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Records what testers do with their hands, and does it again. It outlives the scenes that they go through.</summary>
public static class ReplayTool
{
    private const float LongToast = 3.5f;

    private static readonly PerRun<Canvas> canvas = new(Make);

    /// <summary>Made when it is first asked for.</summary>
    public static Canvas Canvas
    {
        get
        {
            var tool = canvas.Value;
            if (tool.Parent is null)
                Scenes.Keep(tool);
            return tool;
        }
    }

    /// <summary>The recorder's panel, which is hidden at first.</summary>
    public static bool IsShown
    {
        get => View.Owner.Active;
        set => View.Owner.Active = value;
    }

    private static RecordInputsView View => Canvas.Find<RecordInputsView>(inactiveToo: true)!;

    /// <summary>Says nothing any more when the game ends.</summary>
    internal static void Say(string words) => Canvas.Find<Toast>(inactiveToo: true)?.Say(words, LongToast);

    private static Canvas Make()
    {
        var file = new SaveInputFile();
        var recorder = new WriteReplayInputs(file);
        var replayer = new ReadReplayInputs(file);
        var panel = RecordInputsView.Make(recorder, replayer);
        recorder.Ignored = replayer.Hand.LetsThrough = panel;
        return new Canvas("ReplayTool")
        {
            Layer = SortingLayer.OverUI,
            Order = 110,
            RightToLeft = false,
            Children = { VirtualKeyBoard.Make(() => recorder.IsWriteAllowed || replayer.IsReading), panel, new Toast { Place = Place.Top(160), BlocksTouches = false } },
        }.With(recorder, replayer);
    }
}
