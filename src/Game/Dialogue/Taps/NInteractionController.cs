namespace Marivel.Game.Dialogue;

/// <summary>A plain tap: says "Init".</summary>
public class NInteractionController : NInteractionControllerBase
{
    protected const string InitBlock = "Init";

    public override void OnPointerClick(PointerEvent touch)
    {
        Report();
        if (Flowchart is null || !IsQuiet)
            return;
        CheckForPriorityRemove();
        CallFlowChartWithInitBlock();
    }

    public void CallFlowChartWithInitBlock() => CallFlowChart(InitBlock);

    public void CallFlowChartWithStartingBlockName(string blockToCall) => CallFlowChart(Template.NameOf(blockToCall));

    /// <summary>Counts every tap, whether it leads to anything or not.</summary>
    protected void Report()
    {
        var id = ActivityController?.Id ?? 0;
        FirebaseManager.SendEvents("ActivityInteraction", ("Name", ActivityName), ("ActivityID", $"{id}"), ("Scene", $"{id / 1000}"));
    }
}
