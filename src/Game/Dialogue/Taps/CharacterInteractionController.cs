namespace Marivel.Game.Dialogue;

/// <summary>A simpler tap on somebody: they say their block, and nothing else comes of it.</summary>
public sealed class CharacterInteractionController : NInteractionControllerBase
{
    /// <summary>Runs this block instead of "Init".</summary>
    public string InitBlockName { get; init; } = "Init";

    public override void OnPointerClick(PointerEvent touch)
    {
        if (Scenes.Find<ZellSayDialog>() is null && IsQuiet(NTimeManager.CurrentTime))
            CallFlowChart(InitBlockName);
    }
}
