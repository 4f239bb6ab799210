using Marivel.Look.Kit;

namespace Marivel.Game.Online;

/// <summary>Tells that homes can be kept in the cloud, and leads there.</summary>
public sealed class CloudAvailablePopup : ModalWithClosePopup
{
    public const string Name = "CloudAvailablePopup";
    private const int CloudTab = 2;
    private const float Wide = 880;

    private CloudAvailablePopup()
    {
    }

    public override void OnCloseButton()
    {
        base.OnCloseButton();
        if (IsClosed)
            CloudInvitation.PutOff();
    }

    public override void OnBackKey() => OnCloseButton();

    /// <summary>Opens the settings' page about it, with the explanation on top.</summary>
    public override void OnAcceptButton()
    {
        base.OnAcceptButton();
        if (Zell.PopUp.Open("SettingsPopup") is not { } settings)
            return;
        settings.Owner.Find<IHasTabs>()?.ShowMenu(CloudTab);
        // Who was shown how has heard of it as well as who closes it at once.
        CloudPopups.Present(CloudTutorialPopup.Name)?.SetOpenCloseCallbacks(null, CloudInvitation.PutOff);
    }

    internal static Control Make()
    {
        var show = new PushButton("CloudAvailable_Show", size: 48) { Height = 112, TakesEnter = true };
        var window = new Window("CloudAvailable_Title", Palette.Azure, Wide, 0)
        {
            Height = null,
            Content = new Column
            {
                Spacing = 24,
                Children =
                {
                    new OwnHome(380),
                    new Label(style: Letters.Body(34)) { Key = "CloudAvailable_Text", TextAlign = Align.Middle, Margin = (24, 0) },
                    show,
                },
            },
        };
        return PopupScreen.Of(window, new CloudAvailablePopup { AcceptButton = show, CloseButton = window.CloseButton });
    }
}

internal sealed class CloudAvailableWindow() : NamedPopup(CloudPopups.Folder + CloudAvailablePopup.Name, CloudAvailablePopup.Make);
