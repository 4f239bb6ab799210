using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Online;

/// <summary>Tells that something about an account has worked.</summary>
public sealed class CloudSaveOkPop : ModalWithClosePopup
{
    public const string Name = "CloudOkPopup";
    private const float Wide = 800;

    /// <summary>What it tells.</summary>
    public enum OkTypeMessage
    {
        /// <summary>A letter is on its way.</summary>
        Mailbox = 1,

        /// <summary>Somebody is back.</summary>
        Login = 2,

        /// <summary>There is a new account.</summary>
        Created = 3,

        /// <summary>The letter lies open on this machine.</summary>
        Letter = 4,

        /// <summary>The letter lies with whoever runs the server.</summary>
        Outbox = 5,

        /// <summary>There is a new account, but the home has not arrived there yet.</summary>
        Later = 6,
    }

    internal CloudSaveOkPop()
    {
        (Title, Message) = PopupScreen.Words("CloudOk_Login");
        AcceptButton = new PushButton("Cloud_Ok", size: 44) { Height = 112, TakesEnter = true };
        var note = PopupScreen.Note(Title, Message, AcceptButton);
        note.Children[0].Insert(0, Sign);
        new ShowAvatarInCloudPopup(Wide) { Pose = Poses.Wave }.StandBehind(PopupScreen.Of(note, this));
    }

    public Icon Sign { get; } = new("house", 176) { Floats = true, Aligned = Align.Middle };

    /// <summary>Opens it over whatever is there.</summary>
    public static void Present(OkTypeMessage type) => CloudPopups.Present<CloudSaveOkPop>(Name, popup => popup.SetPopup(type));

    public void SetPopup(OkTypeMessage type)
    {
        var key = $"CloudOk_{type}";
        Title!.Key = WebService.Wording(key + "_Title");
        Message!.Key = key + "_Text";
        Sign.Shown = type is OkTypeMessage.Login or OkTypeMessage.Created or OkTypeMessage.Later ? "house" : "envelope";
    }

}

internal sealed class CloudOkWindow() : NamedPopup(CloudPopups.Folder + CloudSaveOkPop.Name, static () => new CloudSaveOkPop().Owner);
