using Marivel.Game.Narrative;

namespace Marivel.Game.Dialogue;

/// <summary>Somebody says a line on a stage.</summary>
/// <param name="speaker">Who, or "$" and the part that they play.</param>
internal sealed class ZellActorSay(string speaker, Manner manner) : ZellSay(speaker, manner)
{
    public const char Role = '$';

    public override IEnumerator<Wait>? Enter(BlockRun run)
    {
        if (One.Of<Theatre>() is { } theatre)
            theatre.Direct(SpeakerIn(run.Flowchart), Manner);
        return base.Enter(run);
    }

    /// <summary>The part's variable holds the number of whoever plays it today.</summary>
    protected override string SpeakerIn(ZellFlowchart flowchart)
    {
        if (Speaker[0] != Role)
            return Speaker;
        var activity = int.TryParse(flowchart.GetOwnVariable(Speaker[1..]), out var id) ? NActivityDatabase.GetActivityById(id) : null;
        return activity is NCharacterActivityData { Characters: [var player, ..] } ? player.Speaker : Narrator;
    }
}
