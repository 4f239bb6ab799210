using System.Globalization;
using Marivel.Game.Dates;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;

namespace Marivel.Game.Debug;

/// <summary>How far the player has come.</summary>
public sealed partial class WispCheatUISection
{
    private const int QuestsADay = 3;

    private void SetXPMultiplier()
    {
        if (string.IsNullOrWhiteSpace(xpMultiplierId.Text) || float.Parse(xpMultiplierId.Text, CultureInfo.InvariantCulture) is not (> 0 and var factor))
            return;
        LevelProgression.XPMultiplier = factor;
        NotifyResult($"XP multiplier changed to {xpMultiplierId.Text} Succesfully");
    }

    private void ResetXPMultiplier()
    {
        LevelProgression.XPMultiplier = 1;
        NotifyResult("XP multiplier reset Succesfully");
    }

    private void JumpToLevel()
    {
        if (!TryRead(levelId, out var level) || level < 1 || level == LevelProgression.PlayerLevel || level > MarivelGameManager.PlayerLevelCap)
            return;
        LevelProgression.Reach(level);
        NotifyResult($"PlayerLevel changed to {level} Succesfully");
    }

    private void StartNewDay()
    {
        NTimeManager.OverwrittenTime += TimeSpan.FromDays(1);
        QuestRenewal.CheckQuestTimer();
        MarivelGameManager.ReloadScene();
        NotifyResult($"It is {NTimeManager.Today:dd/MM/yyyy}");
    }

    /// <summary>To the end of this day, or of the next where this one has come that far.</summary>
    private void GoToMidnight()
    {
        var now = NTimeManager.CurrentTime;
        var moment = now.Date.AddDays(1).AddSeconds(-30);
        NTimeManager.OverwrittenTime += (now < moment ? moment : moment.AddDays(1)) - now;
        NotifyResult($"It is {NTimeManager.CurrentTime:dd/MM/yyyy HH:mm:ss}");
    }

    private void OpenEventRooms()
    {
        EventRoomUIController.Instance?.OpenPopup();
        NotifyResult("EventRoomCheat Opened");
    }

    /// <summary>Lets the partner think of another place at once.</summary>
    private void SetForcedDate()
    {
        var dates = One.Of<DateManager>()!;
        if (dates.PreLoadedRoom is { } waiting)
        {
            NotifyResult($"Date {waiting.RoomName} Is Already Loaded");
            return;
        }
        dates.IsForcedToShowNextDate = true;
        if (!dates.HavePreLoadedEventRoom())
        {
            NotifyResult("No Available Dates To Show");
            return;
        }
        MarivelGameManager.House?.LoadHouseActivities(-1);
        NotifyResult($"Date {dates.PreLoadedRoom!.RoomName} Successfully Forced ");
    }

    private void SetWeather()
    {
        WeatherManager.OverrideWeatherOnDate(NTimeManager.Today, weathers[weather.Index]);
        MarivelGameManager.ReloadScene();
        NotifyResult($"Weather: {weathers[weather.Index]}");
    }

    private void StartNewQuests()
    {
        QuestManager.StartNewActiveQuests(QuestsADay);
        NotifyResult("New quests");
    }

    private void CompleteQuests()
    {
        foreach (var quest in QuestManager.GetActiveQuests().Where(static quest => !QuestManager.IsActiveQuestComplete(quest.QuestId)))
            QuestManager.UpdateQuestProgress(quest.QuestId, QuestDatabase.GetQuestById(quest.QuestId)!.Goal);
        NotifyResult("Quests wait to be claimed");
    }

    /// <summary>All but the choice of the couple, without whom nobody would live here.</summary>
    private static void SkipTutorial() => Run.Restart(carry: new SkipsFirstDay());

    private void RestartTutorial()
    {
        TutorialManager.ResetFirstLaunch(from: TutorialManager.FirstLaunch[step.Index]);
        Run.Restart();
    }
}
