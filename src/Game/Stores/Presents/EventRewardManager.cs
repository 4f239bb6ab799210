using Marivel.Game.Narrative;

namespace Marivel.Game.Stores;

/// <summary>Knows which present waits. There is one a day at most, and none after news.</summary>
public sealed class EventRewardManager : Component, IAnnouncement
{
    private DateTime shownOn;

    public EventReward? EventRewardToShow { get; private set; }

    StartState IAnnouncement.Step => StartState.EventReward;

    public bool ShouldGiveReward() => shownOn != NTimeManager.CurrentTime.Date && !Announcements.AreEnough && Due() is not null;

    bool IAnnouncement.IsDue() => ShouldGiveReward();

    void IAnnouncement.Prepare() => (EventRewardToShow, shownOn) = (Due(), NTimeManager.CurrentTime.Date);

    void IAnnouncement.Fill(ModalWithClosePopup popup) => ((EventRewardPopup)popup).HandOver();

    private static EventReward? Due() => EventReward.All.FirstOrDefault(static present => !present.HasGivenReward && present.DateIsActive());
}

internal sealed class PresentsPart() : ScenePart(static () => new SceneObject("Presents").With(new EventRewardManager()));
