namespace Marivel.Game.Dialogue;

/// <summary>A simpler tap on somebody: they say their block, and nothing else comes of it.</summary>
public sealed class CharacterInteractionController : NInteractionControllerBase
{
    /// <summary>Runs this block; the activity's own if empty.</summary>
    public string InitBlockName { get; init; } = "Init";

    /// <summary>Runs once when it appears; none if empty.</summary>
    public string StartBlockName { get; init; } = "";

    public override void Init()
    {
        base.Init();
        if (StartBlockName != "")
            After(0, () => Flowchart?.ExecuteBlock(StartBlockName));
    }

    public override void OnPointerClick(PointerEvent touch)
    {
        if (!ZellSayDialog.IsTalkOpen && IsQuiet)
            CallFlowChart(InitBlockName == "" ? ActivityName : InitBlockName);
    }
}
