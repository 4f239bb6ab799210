namespace Marivel.Game.Narrative;

/// <summary>Belongs to the object that stands for an activity.</summary>
public class NActivityController : Component
{
    /// <summary>Null for those who are only shown, such as in the closet.</summary>
    public NActivityData? Data { get; init; }

    public int Id => Data?.Id ?? 0;

    public IClickHandler? InteractionController => Get<IClickHandler>();

    /// <summary>Whoever has something to say can be tapped, and so can what answers in another way.</summary>
    protected override void OnFirstFrame()
    {
        if (Data is NCharacterActivityData activity && (activity.FlowchartId != "" || activity.Tap is not null) && InteractionController is null)
            Owner.Add(TapAnswer.To(activity));
    }
}
