namespace Marivel.Game.Online;

/// <summary>The home in the cloud can't be read. Until the player lets this one take its place, nothing is written over it.</summary>
public sealed class CloudUnreadableController : TickedQuestion
{
    private readonly CloudHome unreadable;
    private bool? isSaved;

    private CloudUnreadableController(CloudHome unreadable)
        : base("CloudUnreadable")
    {
        this.unreadable = unreadable;
        if (CloudLink.IsHomeOfAnother)
            Message!.Source = static () => L("CloudUnreadable_Text") + "\n" + L("CloudSelect_TakesOver", CloudWarningPopup.HomesOwner);
    }

    internal static Control Make(CloudHome unreadable) => new CloudUnreadableController(unreadable).Screen();

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        CloudPopups.GoesWithAccount(this);
    }

    protected override async Task<AuthError> Agree()
    {
        isSaved = await CloudPopups.WaitFor(CloudManager.Instance.KeepLocalData(unreadable));
        return AuthError.None;
    }

    protected override async void Agreed() => await CloudPopups.TellOfUpload(isSaved, "Cloud_SavedLater");
}
