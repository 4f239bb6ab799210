using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Gets a pack, and shows what it costs or how long it rests.</summary>
internal sealed class PackButton : Button
{
    private readonly Icon gift = new("gift", 54, Style.Main);
    private readonly Tag clock = new("clock");
    private readonly Countdown countdown;

    public PackButton(IAP_Product product, Action onSuccess)
        : base($"Get_{product}")
    {
        Skin = Plates.Cushion(Style.Main, size: 40);
        Height = 96;
        Label = new Label { OneLine = true };
        countdown = new Countdown(left => clock.Label.Text = MarivelGameManager.GetRemainingTimeForSpan(left), static () => { });
        clock.Add(countdown);
        Add(new Row { Spacing = 14, Content = Align.Middle, Items = Align.Middle, Children = { gift, Label, clock } });
        Add(new Follow<DateTime?>(() => PackRest.Until(product), until =>
        {
            Label.Source = () => Zell.IAP.GetProductPrice(product);
            ShowRest(until);
        }));
        Clicked.Add(() => Zell.IAP.PurchaseProduct(product, onSuccess));
    }

    private void ShowRest(DateTime? until)
    {
        Interactable = until is null;
        gift.Active = until is null;
        Label.Active = until is null;
        clock.Active = until is not null;
        if (until is { } end)
            countdown.Restart(end);
    }
}
