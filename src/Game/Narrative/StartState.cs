namespace Marivel.Game.Narrative;

/// <summary>The steps of the walk through what there is to tell when the game begins.</summary>
public enum StartState
{
    None = 0,
    Moment = 1,
    DailyReward = 2,
    WhatsNew = 3,
    EventReward = 4,
    CrossPromoCheck = 5,
    CloudSavePopup = 6,
    CloudSaveCompareData = 7,
    Finished = 8,
}
