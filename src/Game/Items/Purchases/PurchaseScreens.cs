using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Items;

/// <summary>Builds the question that is asked before each purchase.</summary>
internal static class PurchaseScreens
{
    public static Control Confirmation()
    {
        var display = new SimpleItemDisplay(320) { Align = Align.Middle };
        var message = new Label(style: Letters.Heading(44)) { TextAlign = Align.Middle, Align = Align.Middle, MaxWidth = 648 };
        var close = new PushButton("GenericNo", Style.Plain) { Name = "Close", Height = 104, MinWidth = 200 };
        var buy = new PriceButton("ConfirmPurchasePopup_Accept", "coin", 0, Style.Main, 42) { Name = "Buy", Height = 104, Grow = 1, TakesEnter = true };
        var (coins, gems) = (buy.Price.Icon, new Icon("gem", 54));
        buy.Price.Insert(0, gems);
        var besides = new Price("gem", 0, 40) { Active = false, Margin = (16, 0, 0, 0) };
        buy.Price.Add(besides);
        var window = new Panel
        {
            Skin = Plates.Sheet,
            MinWidth = 760,
            Padding = (56, 48, 56, 56),
            Children = { new Column { Spacing = 32, Children = { display, message, new Row { Spacing = 24, Children = { close, buy } } } } },
        };
        return PopupScreen.Of(window, new ConfirmPurchasePopup
        {
            ItemDisplay = display,
            Message = message,
            CoinsContainer = coins,
            DolarsContainer = gems,
            CostLabel = buy.Price.Label,
            Besides = besides,
            AcceptButton = buy,
            CloseButton = close,
        });
    }
}

internal sealed class PurchaseWindow() : NamedPopup(nameof(ConfirmPurchasePopup), PurchaseScreens.Confirmation);
