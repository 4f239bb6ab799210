using Marivel.Game.Narrative;

namespace Marivel.Game.Dialogue;

/// <summary>Lets somebody or something be tapped. It finds what there is to say by the activity beside it.</summary>
public partial class NInteractionControllerBase : Component, IClickHandler, IInTheWay
{
    /// <summary>A talk that has just begun or ended is not cut off by the tap that did so.</summary>
    private const double SecondsAfterBlock = 0.4;

    public NActivityController? ActivityController => Get<NActivityController>();

    /// <summary>Null where there is nothing to say.</summary>
    public ZellFlowchart? Flowchart { get; private set; }

    public string FlowchartIdentifier => (ActivityController?.Data as NCharacterActivityData)?.FlowchartId ?? "";

    /// <summary>Raised by taps that nobody else makes something of.</summary>
    public Signal PointerDown { get; } = new();

    /// <summary>Whether taps count.</summary>
    public bool IsInteractable { get; private set; } = true;

    /// <summary>What follows a tap a moment later. Until then nobody else is heard, and nothing comes between.</summary>
    protected Routine? Reply { get; set; }

    bool IInTheWay.IsInTheWay => IsReplying;

    private bool IsReplying => Reply is { IsOver: false };

    /// <summary>Whether no block began or ended a moment before, and nobody is about to answer. Clocks that were set back never lock anybody out.</summary>
    protected static bool IsQuiet =>
        (Device.Current.Clock.Now - Block.LastExecution).TotalSeconds is > SecondsAfterBlock or < 0
        && !Scenes.FindAll<NInteractionControllerBase>().Exists(static other => other.IsReplying);

    /// <summary>The activity's name, which is also that of its block.</summary>
    protected string ActivityName => ActivityController?.Data?.DataName ?? Template.NameOf(Owner.Name);

    public virtual void Init()
    {
        Flowchart = FlowchartIdentifier == "" ? null : NarrativeAssets.GetActiveFlowchart(FlowchartIdentifier);
        Flowchart?.SetInteractionController(this);
    }

    public void SetInteractionState(bool state) => IsInteractable = state;

    public virtual void OnPointerClick(PointerEvent touch)
    {
        CheckForPriorityRemove();
        PointerDown.Raise();
    }

    /// <summary>Somebody who came to meet the player has now been met.</summary>
    public void CheckForPriorityRemove()
    {
        if (ActivityController?.Data?.ExclusionDependencies is { PriorityRemoveTriggerType: ActivityPriorityRemoveTrigger.Interaction } rules)
            rules.AppearDateRecentlyChanged = false;
    }

    bool IClickHandler.Invites => IsInteractable;

    void IClickHandler.OnClick(PointerEvent touch)
    {
        if (IsInteractable && touch.IsTap)
            OnPointerClick(touch);
    }

    protected override void OnCreate() => Init();

    /// <summary>Says a block in place of whatever is being said. What it does concerns whoever was tapped.</summary>
    protected void CallFlowChart(string block)
    {
        if (Flowchart is null)
        {
            NarrativeAssets.StopAllBlocksInLastFlowcharts();
            NarrativeAssets.ResetAllActiveSayDialogs();
            Log.Error($"{Owner.Name} Activity -> Character Flowchart NULL");
            return;
        }
        Flowchart.SetInteractionController(this);
        NarrativeAssets.StartDialogue(Flowchart, block);
    }
}
