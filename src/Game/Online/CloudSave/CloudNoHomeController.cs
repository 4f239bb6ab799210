namespace Marivel.Game.Online;

/// <summary>The account has no home yet, and the one here is somebody else's. It stays theirs, and the player begins with a new one.</summary>
public sealed class CloudNoHomeController : TickedQuestion
{
    private CloudNoHomeController()
        : base("CloudNewHome") => Message!.Source = static () => L("CloudNewHome_None") + " " + CloudWarningPopup.AboutLeaving();

    internal static Control Make() => new CloudNoHomeController().Screen();

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        CloudPopups.GoesWithAccount(this);
    }

    protected override Task<AuthError> Agree() => CloudLink.AskBeforeLeaving();

    protected override void Agreed() => NewHome.Begin(FirebaseManager.User?.Email ?? "");
}
