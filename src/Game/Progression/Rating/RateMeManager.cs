using System.Globalization;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;

namespace Marivel.Game.Progression;

/// <summary>Asks the player from time to time how they like it here. Belongs to the machine, not to a save.</summary>
public sealed class RateMeManager : Component
{
    private const string ShowPromptAfter = "RateManager_ShowPrompAfter", PromptLastShown = "RateManager_PromptLastShown", FirstTimeLaunch = "RateManager_IsFirstTimeLaunch",
        AppUsageCount = "RateManager_AppUsageCount", DontShow = "RateManager_DontShow", VersionLastRated = "RateManager_VersionLastRated";

    private const int ShowFirstPromptAfterHours = 2, SuccessivePromptAfterHours = 6, MuchLonger = 8, MostHours = 365 * 24, SuccessivePromptAfterLaunches = 5;

    /// <summary>So many gifts of the partner lie between two questions.</summary>
    private const int BoxesToAsk = 5;

    private Routine? waiting;

    private static Preferences Notes => Device.Current.Preferences;

    private static DateTime Now => Device.Current.Clock.UtcNow;

    /// <summary>Asks if it is time to, once nothing is in the way.</summary>
    public void AskForReview() => AskWhenFree(CanAskForReview);

    /// <summary>Asks however often the game was started, but no more than once a day, not before "later", and not those who want no more questions.</summary>
    public void AskForNextReview() => AskWhenFree(static () =>
    {
        ForgetOldRating();
        if (Notes.GetInt(DontShow) == 1 || LastShown.Date >= Now.Date || (Now - LastShown).TotalHours < Notes.GetInt(ShowPromptAfter))
            return false;
        NoteQuestion();
        return true;
    });

    /// <summary>For testers.</summary>
    public void AskForReviewNow() => ShowDialog();

    /// <summary>Whether it is time to ask. A yes counts as the question.</summary>
    public bool CanAskForReview()
    {
        ForgetOldRating();
        if (Notes.GetInt(DontShow) == 1)
            return false;
        if (Notes.GetInt(ShowPromptAfter, -1) == -1)
        {
            Notes.Set(ShowPromptAfter, ShowFirstPromptAfterHours);
            NoteDate();
        }
        if ((int)(Now - LastShown).TotalHours < Notes.GetInt(ShowPromptAfter) || !(IsFirstTimeLaunch() || GetAppUsageCount() > SuccessivePromptAfterLaunches))
            return false;
        NoteQuestion();
        return true;
    }

    public void ShowDialog() => Zell.PopUp.Open(RateMeUI.Name);

    public bool IsFirstTimeLaunch() => Notes.GetInt(FirstTimeLaunch) == 1;

    /// <summary>Starts since the last question.</summary>
    public int GetAppUsageCount() => Notes.GetInt(AppUsageCount);

    public void OnRemindMeLaterButtonPress() => Notes.Set(ShowPromptAfter, Math.Max(Notes.GetInt(ShowPromptAfter), SuccessivePromptAfterHours));

    /// <summary>Who has rated is left alone until there is much that is new.</summary>
    public void OnRateItButtonPress()
    {
        Notes.Set(VersionLastRated, GameVersion.Text);
        Notes.Set(DontShow, 1);
        if (KeysFile.RateURL_Android is { Length: > 0 } page)
            GoToWebsite.Open(page);
    }

    /// <summary>For good, whatever is new.</summary>
    public void DontShowAgainButtonPress()
    {
        Notes.Set(DontShow, 1);
        Notes.Delete(VersionLastRated);
    }

    protected override void OnCreate()
    {
        Notes.Set(FirstTimeLaunch, IsFirstTimeLaunch() || Notes.GetInt(ShowPromptAfter, -1) == -1 ? 1 : 0);
        Notes.Set(AppUsageCount, GetAppUsageCount() + 1);
        Owner.Add(new Follow<int>(static () => NTimeManager.CurrentTime.Hour, _ => AskForReview()));
    }

    protected override void OnEnable() => Deeds.Done.Add(OnDone);

    protected override void OnDisable() => Deeds.Done.Remove(OnDone);

    protected override void OnPause(bool paused)
    {
        if (!paused)
            AskForReview();
    }

    /// <summary>A date that nobody can read, or that was written while the clock was wrong, becomes now.</summary>
    private static DateTime LastShown
    {
        get
        {
            if (DateTime.TryParse(Notes.GetText(PromptLastShown), CultureInfo.InvariantCulture, out var shown) && shown - Now <= TimeSpan.FromDays(1))
                return shown;
            NoteDate();
            return Now;
        }
    }

    private static void NoteDate() => Notes.Set(PromptLastShown, Now.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// Each question waits much longer than the one before, whichever way the player put it off: who says "later" hears the next one on another day,
    /// and then after a week, six weeks and a year.
    /// </summary>
    private static void NoteQuestion()
    {
        Notes.Set(ShowPromptAfter, Math.Clamp(MuchLonger * Notes.GetInt(ShowPromptAfter), SuccessivePromptAfterHours, MostHours));
        Notes.Set(FirstTimeLaunch, 0);
        Notes.Set(AppUsageCount, 0);
        NoteDate();
    }

    private static void ForgetOldRating()
    {
        if (Notes.GetText(VersionLastRated) is not { Length: > 0 } rated)
            return;
        var (then, now) = (new ZellVersion(rated), new ZellVersion(GameVersion.Text));
        if ((then.Major, then.Minor) != (now.Major, now.Minor))
            Notes.Set(DontShow, 0);
    }

    /// <summary>What a short break adds to a box is none of its own.</summary>
    private void OnDone(Quest quest)
    {
        if (quest == Quest.TutorialQuest_OpenPartnerLootbox && (MarivelGameManager.IdleLoopManager.TotalLootboxes + 1) % BoxesToAsk == 0)
            AskForNextReview();
    }

    private void AskWhenFree(Func<bool> isTime)
    {
        waiting?.Stop();
        waiting = Announcements.WhenFree(Announcements.Breath, () =>
        {
            if (TutorialManager.Finished(TutorialKeys.TutorialEnded) && !Announcements.AreEnough && isTime())
            {
                Announcements.NoteWindow();
                ShowDialog();
            }
        }, static () => Announcements.AreOver);
    }
}

public static class RatingAccess
{
    extension(Zell)
    {
        public static RateMeManager RateMe => One.Of<RateMeManager>()!;
    }
}

internal sealed class RatingPart() : ScenePart(static () => new SceneObject("RateMe").With(new RateMeManager()));
