using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Online;

/// <summary>The settings' page about the cloud for whoever is signed in.</summary>
public sealed class CloudSaveLoggedController : Component
{
    private const string Settings = "SettingsPopup";
    private readonly Label user = new(style: Letters.Heading(40)) { OneLine = true, RightToLeft = false, TextAlign = Align.Middle };
    private readonly Label saved = new(style: Letters.Note(30)) { TextAlign = Align.Middle };
    private readonly Price coins = new("coin", 0, 40), gems = new("gem", 0, 40);
    private readonly CloudButton upload = new(WebService.Wording("Cloud_SaveNow"), icon: "cloud save", size: 44) { Name = "SaveNow" };
    private readonly Row links = new() { Spacing = CloudSaveWelcomeController.Gap };
    private readonly Label fault = new(style: Letters.Body(28, Palette.Coral.Rich(0.5f))) { TextAlign = Align.Middle, Active = false };

    internal static Control Make()
    {
        var page = new CloudSaveLoggedController();
        return new Row("CloudLogged")
        {
            Active = false,
            Spacing = CloudSaveWelcomeController.Gap,
            Children =
            {
                CloudSaveWelcomeController.Card(640, [
                    new OwnHome(344),
                    new Row { Spacing = 48, Content = Align.Middle, Children = { page.coins, page.gems } },
                    page.saved,
                    new Spacer(),
                    new PushButton("Cloud_WhatIsIt", Style.Plain, "question")
                    {
                        Height = 88,
                        Aligned = Align.Middle,
                        OnClick = static () => CloudPopups.Present(CloudTutorialPopup.Name),
                    },
                ]),
                CloudSaveWelcomeController.Card(null, [
                    new Label(style: Letters.Note(28)) { Key = "Cloud_SignedInAs", TextAlign = Align.Middle },
                    page.user,
                    new CloudNote(),
                    new Spacer(),
                    page.upload,
                    page.fault,
                    page.links,
                    new Row
                    {
                        Spacing = CloudSaveWelcomeController.Gap,
                        Children = { Leads("Cloud_Delete", CloudSaveDeleteAccountController.Name), Leads("Cloud_LogOut", CloudSaveLogOutController.Name) },
                    },
                ]),
            },
        }.With(page);
    }

    protected override void OnCreate()
    {
        upload.Clicked.Add(OnClickUploadSave);
        Owner.Add(new Follow<(FirebaseUser?, DateTime)>(static () => (FirebaseManager.User, CloudData.SaveDate), _ => UpdateInfo()));
    }

    protected override void OnEnable()
    {
        fault.Active = false;
        CloudManager.Instance.AskAgain();
        CloudManager.Instance.Look();
    }

    /// <summary>Who looks here is asked at once which home is to stay.</summary>
    protected override void OnFrame()
    {
        if (CloudManager.Instance.IsQuestionNew && Zell.PopUp.IsPopupEnabled(Settings))
            CloudPopups.Present(CloudSaveChoseDataController.Name);
    }

    private static PushButton Leads(string key, string window) => new(key, Style.Plain, size: 32) { Height = 88, Grow = 1, OnClick = () => CloudPopups.Present(window) };

    /// <summary>Everything as it is now.</summary>
    private void UpdateInfo()
    {
        if (FirebaseManager.User is not { } now)
            return;
        user.Text = Markup.Literal(now.Email ?? L(now.Providers.Count > 0 ? "Cloud_GoogleAccount" : "Cloud_Guest"));
        coins.Amount = UICurrencyController.RaraCoins;
        gems.Amount = UICurrencyController.Dollars;
        saved.Source = static () => CloudLink.IsHomeOfAnother ? L("Cloud_TwoPeople", CloudWarningPopup.HomesOwner)
            : CloudData.SavedAt is { } moment
            ? L(WebService.Wording("Cloud_LastSaved"), DayText.WithTime(moment))
            : L(WebService.Wording("Cloud_NeverSaved"));
        ShowLinks();
    }

    private async void OnClickUploadSave()
    {
        upload.IsWorking = true;
        var isSaved = await CloudManager.Instance.UploadLocalSave();
        await CloudPopups.TellOfUpload(isSaved, FirebaseErrorHandler.KeyOf(AuthError.NoAnswer));
        upload.IsWorking = false;
        CloudManager.Instance.AskAgain();
    }

    private void ShowLinks()
    {
        links.Clear();
        CheckLinkedAccount(ProvidersID.Google, GoogleAuthenticationManager.IsOffered, () => Change(GoogleAuthenticationManager.LinkGoogleAccount));
        CheckLinkedAccount(ProvidersID.Email, isOffered: true, static () => CloudPopups.Present(CloudLinkEmailController.Name));
    }

    /// <summary>Offers to add a way to sign in, or to take it away if it isn't the last.</summary>
    private void CheckLinkedAccount(ProvidersID provider, bool isOffered, Action link)
    {
        var isLinked = AuthProvidersManager.CheckIfProviderIsLogged(provider);
        if (isLinked ? AuthProvidersManager.GetAllProviders() < 2 : !isOffered)
            return;
        links.Add(new PushButton($"Cloud_{(isLinked ? "Unlink" : "Link")}{provider}", Style.Plain, size: 32)
        {
            Height = 88,
            Grow = 1,
            OnClick = isLinked ? () => Change(() => AuthProvidersManager.UnlinkAccountWithProviderId(provider)) : link,
        });
    }

    private async void Change(Func<Task<AuthError>> change)
    {
        links.Interactable = false;
        fault.Active = false;
        var error = await FirebaseErrorHandler.Of(change);
        links.Interactable = true;
        fault.Key = FirebaseErrorHandler.KeyOf(error);
        fault.Active = error != AuthError.None;
    }
}
