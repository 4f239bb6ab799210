using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>Tells how Zirivova could be earned elsewhere. Only testers see it, since there is nobody to earn it from.</summary>
public sealed class OfferwallStart : ModalWithClosePopup
{
    public const string Name = "OfferwallStartPopup";

    internal OfferwallStart()
    {
        Title = new Label(style: Letters.Heading(52)) { Key = "Offerwall_Title", TextAlign = Align.Middle };
        AcceptButton = new PushButton("Offerwall_Go");
        CloseButton = new IconButton("close") { Name = "Close", Place = Place.TopRight(-80, -72) };
        var text = new Label(style: Letters.Body(34)) { Key = "Offerwall_Text", TextAlign = Align.Middle };
        var window = new Panel
        {
            Skin = Plates.Sheet,
            Width = 800,
            Padding = (56, 48, 56, 56),
            Children = { new Column { Spacing = 32, Children = { Title, text, AcceptButton } }, CloseButton },
        };
        PopupScreen.Of(window, this);
    }

    /// <summary>The way there from the store.</summary>
    public static IconButton Door() =>
        new("globe", size: 72) { Name = "Offerwall", Place = Place.TopRight(-8, -28), Active = Device.Current.Debug, OnClick = static () => Zell.PopUp.Open(Name) };

    public override void OnAcceptButton()
    {
        Zell.PopUp.CloseAll();
        Zell.Ads.ShowOfferwall(null);
    }
}

internal sealed class OfferwallStartWindow() : TestersPopup(OfferwallStart.Name, static () => new OfferwallStart().Owner);

internal sealed class OfferwallWindow() : TestersPopup("OfferwallPopup", static () => PopupScreen.Message("OfferwallGone", "Soon_Button"));
