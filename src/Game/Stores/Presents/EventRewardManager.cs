using Marivel.Game.Narrative;

namespace Marivel.Game.Stores;

/// <summary>Knows which present waits. There is one a day at most.</summary>
public sealed class EventRewardManager : Component, IAnnouncement
{
    private DateTime shownOn;

    public EventReward? EventRewardToShow { get; private set; }

    string IAnnouncement.Window => EventRewardPopup.Name;

    StartState IAnnouncement.Step => StartState.EventReward;

    /// <summary>Before the paper, which can wait.</summary>
    int IAnnouncement.Rank => 25;

    /// <summary>Unless the feast ends today.</summary>
    bool IAnnouncement.CanWait => EventRewardToShow?.DatesForRewards.TimeInRange(NTimeManager.CurrentTime.AddDays(1)) == true;

    bool IAnnouncement.ComesAtMidnight => true;

    public bool ShouldGiveReward() => shownOn != NTimeManager.CurrentTime.Date && Due() is not null;

    bool IAnnouncement.IsDue() => ShouldGiveReward();

    void IAnnouncement.Prepare()
    {
        EventRewardToShow = Due();
        shownOn = NTimeManager.CurrentTime.Date;
    }

    void IAnnouncement.Fill(ModalWithClosePopup popup) => ((EventRewardPopup)popup).HandOver();

    private static EventReward? Due() => EventReward.All.FirstOrDefault(static present => !present.HasGivenReward && present.DateIsActive());
}

internal sealed class PresentsPart() : ScenePart(static () => new SceneObject("Presents").With(new EventRewardManager()));
