using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Online;

/// <summary>Tells once or twice that homes can be kept in the cloud, where a server is set up for that.</summary>
internal sealed class CloudInvitation : Component, IAnnouncement
{
    private const int FromLevel = 3, DaysToWait = 3;
    private static readonly PersistentVariable<DateTime> next = PersistentVariable.Of("User", "CloudSaveAnnounceDate", DateTime.MinValue);

    public string Window => CloudPopups.Folder + CloudAvailablePopup.Name;

    public StartState Step => StartState.CloudSavePopup;

    public bool CanWait => true;

    public bool IsKnown => !IsDue();

    /// <summary>Who closes it is left alone for some days; who closes it again, for good.</summary>
    public static void PutOff() => next.Value = next.Value.Year > 1 ? DateTime.MaxValue : NTimeManager.CurrentTime.AddDays(DaysToWait);

    public bool IsDue() =>
        !WebService.IsOwn && FirebaseManager.IsEnabled && !FirebaseManager.IsLoggedIn && LevelProgression.PlayerLevel >= FromLevel
        && next.Value != DateTime.MaxValue && NTimeManager.IsDue(next.Value, TimeSpan.FromDays(DaysToWait));
}

/// <summary>Asks which home is to stay as soon as nothing is in the way.</summary>
internal sealed class CloudQuestion : Component, IAnnouncement
{
    private const float Quiet = 1.2f;

    private Routine? waiting;

    public string Window => CloudPopups.Folder + CloudSaveChoseDataController.Name;

    public StartState Step => StartState.CloudSaveCompareData;

    public bool IsKnown => !IsDue();

    public bool IsDue() => CloudManager.Instance.IsQuestionNew;

    protected override void OnCreate()
    {
        CloudManager.Instance.OnConflictResolver.Add(AskWhenFree);
        Owner.Add(new Follow<bool>(static () => CloudLink.IsEndUntold, static isUntold =>
        {
            if (!isUntold)
                return;
            CloudLink.IsEndUntold = false;
            Toasts.Tell("Cloud_SignedOut", "warning");
        }));
    }

    /// <summary>Who comes back is asked once more, unless the question still stands open.</summary>
    protected override void OnFocus(bool focused)
    {
        if (focused && !Zell.PopUp.IsOpen(CloudSaveChoseDataController.Name))
            CloudManager.Instance.AskAgain();
    }

    /// <summary>Until all is told, the question waits for its turn in that. It is asked once, however often the player has come back meanwhile.</summary>
    private void AskWhenFree()
    {
        waiting?.Stop();
        waiting = Zell.PopUp.WhenFree(Quiet, () =>
        {
            if (IsDue())
                Zell.PopUp.Open(Window);
        }, static () => Announcements.AreOver);
    }
}

internal sealed class CloudAnnouncementsPart() : ScenePart(static () => new SceneObject("CloudAnnouncements").With(new CloudInvitation(), new CloudQuestion()));
