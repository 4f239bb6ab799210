using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Online;

/// <summary>Tells what an account means for the home on this machine when that belongs to another one.</summary>
public sealed class CloudWarningPopup : ModalWithClosePopup
{
    public const string Name = "CloudWarningPopup";
    private Action? accept;
    private Func<Task<AuthError>>? check;

    /// <summary>Before what it warns.</summary>
    public enum WarningType
    {
        Login = 1,
        Signin = 2,
    }

    /// <summary>Whose home stands here, as it is told.</summary>
    internal static string HomesOwner => CloudLink.Address is { Length: > 0 } address ? Markup.Literal(address) : L("Cloud_AnotherAccount");

    /// <param name="check">What might speak against it, asked before a home is left.</param>
    public static void Present(WarningType type, Action accept, Func<Task<AuthError>>? check = null) => CloudPopups.Present<CloudWarningPopup>(Name, popup =>
    {
        popup.accept = accept;
        popup.check = check;
        popup.Title!.Key = $"CloudWarning_{type}_Title";
        // Whether the account still has the home may only be known while this is read.
        popup.Message!.Add(new Follow<bool>(static () => CloudLink.IsInDoubt, _ => popup.Message.Source = type == WarningType.Login ? AboutLogin : AboutLeaving));
        popup.SetOnAccept(type == WarningType.Login ? popup.Accept : popup.CallConfirmationPopup);
    });

    internal static Control Make()
    {
        var (yes, no) = (new PushButton("Cloud_GoOn"), new PushButton("Cloud_Cancel", Style.Plain));
        var (title, text) = PopupScreen.Words("CloudWarning_Login");
        var note = PopupScreen.Note(title, text, no, yes);
        // Addresses are long.
        note.Width = 880;
        return PopupScreen.Of(note, new CloudWarningPopup { AcceptButton = yes, CloseButton = no, Title = title, Message = text });
    }

    /// <summary>What stays behind, and what is known of it there.</summary>
    internal static string AboutLeaving() => L(
        "CloudWarning_Signin_Text",
        HomesOwner,
        $"{LevelProgression.PlayerLevel}",
        $"{MarivelGameManager.TotalRooms}",
        Wording.Amount(UICurrencyController.RaraCoins)) + "\n" + WhatIsThere();

    private static string AboutLogin() => L("CloudWarning_Login_Text", HomesOwner);

    private static string WhatIsThere() =>
        CloudLink.IsInDoubt ? L("CloudWarning_Doubt")
        : CloudData.SavedAt is not { } saved ? L("CloudWarning_Unsaved")
        : L(CloudLink.IsUnsent ? WebService.Wording("CloudWarning_Unsafe") : "CloudWarning_Safe", DayText.WithTime(saved));

    /// <summary>A home isn't left with a single click.</summary>
    private void CallConfirmationPopup() => CloudPopups.Present<CloudWarningConfirmationPopup>(CloudWarningConfirmationPopup.Name, popup =>
    {
        popup.Check = check;
        popup.Accepted = Accept;
    });

    private void Accept()
    {
        Controller!.PopPresentedNavigationItem();
        accept?.Invoke();
    }
}

/// <summary>The second question before a home is left.</summary>
public sealed class CloudWarningConfirmationPopup : TickedQuestion
{
    public const string Name = "CloudSigninWarningConfirmationPopup";

    private CloudWarningConfirmationPopup()
        : base("CloudNewHome")
    {
    }

    public Func<Task<AuthError>>? Check { get; set; }

    public Action? Accepted { get; set; }

    internal static Control Make() => new CloudWarningConfirmationPopup().Screen();

    /// <summary>Where nobody answers there is no new account, and no way back to the home that was left.</summary>
    protected override async Task<AuthError> Agree() => await CloudLink.AskBeforeLeaving() is var error and not AuthError.None ? error : await Check!();

    protected override void Agreed() => Accepted?.Invoke();
}

internal sealed class CloudWarningWindow() : NamedPopup(CloudPopups.Folder + CloudWarningPopup.Name, CloudWarningPopup.Make);

internal sealed class CloudWarningConfirmationWindow() : NamedPopup(CloudPopups.Folder + CloudWarningConfirmationPopup.Name, CloudWarningConfirmationPopup.Make);
