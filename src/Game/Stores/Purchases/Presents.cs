using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Gives packs away: nobody is charged, and everybody waits a while for the next one.</summary>
public sealed class Presents : IPackService
{
    public bool IsReady => true;

    public string PriceOf(IAP_Product product) => PackRest.Until(product) is null ? L("Present_Price") : ZellStoreManager.NoPrice;

    public void Buy(IAP_Product product, Action<bool> ended)
    {
        if (PackRest.Until(product) is not null || Scenes.Find<PresentPopup>() is not null || Zell.PopUp.GetPopup<PresentPopup>(PresentPopup.Name) is not { } parcel)
        {
            ended(false);
            return;
        }
        var offeredOn = NTimeManager.CurrentTime.Date;
        parcel.Offer(taken =>
        {
            if (taken)
                PackRest.Begin(product, offeredOn);
            ended(taken);
        });
    }
}

/// <summary>A wrapped parcel that can be taken or left.</summary>
public sealed class PresentPopup : ModalWithClosePopup
{
    public const string Name = "PresentPopup";

    private Action<bool>? ended;

    public override bool IsQuestion => true;

    internal void Offer(Action<bool> ended)
    {
        this.ended = ended;
        SetonClose(Zell.PopUp.PopPresentedNavigationItem);
        Zell.PopUp.PresentNavigationItem(this);
    }

    public override void OnAcceptButton()
    {
        if (Answer() is not { } answer)
            return;
        Zell.PopUp.PopPresentedNavigationItem();
        answer(true);
    }

    /// <summary>Whichever way it is left.</summary>
    public override void Close()
    {
        base.Close();
        Answer()?.Invoke(false);
    }

    internal static Control Make()
    {
        var take = new PushButton("Present_Take", icon: "gift") { Name = "Unwrap", Grow = 1, TakesEnter = true };
        var leave = new PushButton("Present_Leave", Style.Plain) { Name = "Leave" };
        var parcel = new Thing(Gifts.Boxes(1, [Palette.Coral])) { Place = Place.Fill, Margin = (0, 16, 0, 16) };
        var sheet = new Panel
        {
            Skin = Plates.Sheet,
            Width = 760,
            Padding = (56, 48, 56, 56),
            Children =
            {
                new Column
                {
                    Spacing = 28,
                    Children =
                    {
                        new Well(Palette.Sunny, parcel) { Height = 340 },
                        new Label(style: Letters.Heading(40)) { Key = "Present_Text", TextAlign = Align.Middle },
                        new Row { Spacing = 24, Children = { leave, take } },
                    },
                },
            },
        };
        return PopupScreen.Of(sheet, new PresentPopup { AcceptButton = take, CloseButton = leave });
    }

    /// <summary>There is only one.</summary>
    private Action<bool>? Answer()
    {
        var answer = ended;
        ended = null;
        return answer;
    }
}

internal sealed class PresentWindow() : NamedPopup(PresentPopup.Name, PresentPopup.Make);
