using Marivel.Game.Dialogue;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Progression;

/// <summary>Explains something once, at the moment when it is of use. Nobody has to obey: it ends with its talk, or as soon as the player goes elsewhere.</summary>
/// <param name="talk">Its dialogue, which calls the hint's public functions.</param>
public abstract class HintStep(TutorialKeys key, string talk) : TutorialBlockBase(key), ITutorialFunctions
{
    /// <summary>Whether the player has found it without help.</summary>
    public virtual bool IsKnown => false;

    /// <summary>Whether it would help now. Some are started by a window instead.</summary>
    public virtual bool IsTime => false;

    /// <summary>Whether an earlier hint has led to it, so that the player waits for it already.</summary>
    public virtual bool IsAwaited => false;

    /// <summary>Whether it goes on when the player taps something else, such as the window that it is about.</summary>
    public virtual bool KeepsOn => false;

    protected static MarivelTutorialController Hand => One.Of<MarivelTutorialController>()!;

    public void End()
    {
        if (!Block.Finished)
            TutorialManager.ForceFinish(Key);
    }

    /// <summary>Whoever walks on is not followed; what somebody else is saying goes on.</summary>
    internal void BreakOff()
    {
        if (NarrativeAssets.GetActiveFlowchart(talk) is { } flowchart)
            NarrativeAssets.StopDialogue(flowchart);
        Leave();
    }

    /// <summary>The player has gone elsewhere.</summary>
    public virtual void Leave() => End();

    protected override void OnTrigger() => SpeakUp();

    /// <summary>At night the moment passes; there will be another one.</summary>
    protected void SpeakUp()
    {
        if (Couple.IsPartnerAsleep)
            TutorialManager.Reset(Key);
        else
            Say("Init");
    }

    /// <summary>Begins a block of the dialogue once the one that leads there has ended.</summary>
    protected void Say(string block) => After(0, () => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart(talk)!, block));

    /// <summary>Points at a button of the bars until the next tap.</summary>
    protected static void PointAt(string button)
    {
        if (Scenes.FindAll<Control>().Find(each => each.Name == button) is { } shown)
            Hand.ShowTemporaryHand(shown);
    }
}
