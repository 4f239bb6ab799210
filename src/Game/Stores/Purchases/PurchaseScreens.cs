using Marivel.Game.Rewards;
using Marivel.Game.Shell;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Builds the question that is asked before each purchase.</summary>
internal static class PurchaseScreens
{
    public static Control Confirmation()
    {
        var display = new SimpleItemDisplay(280) { Align = Align.Middle };
        var message = new Label(style: Letters.Heading(44)) { TextAlign = Align.Middle };
        var (coins, gems, cost) = (new Icon("coin", 56), new Icon("gem", 56), new Label(style: Letters.On(Style.Main, 40)) { OneLine = true });
        var (buy, close) = (new Button("Buy") { Skin = Plates.Cushion(Style.Main), Height = 104, Grow = 1 }, new PushButton("GenericNo", Style.Plain) { Name = "Close", Height = 104, Grow = 1 });
        buy.Add(new Row { Place = Place.Middle(), Spacing = 12, Items = Align.Middle, Children = { coins, gems, cost } });
        var window = new Panel
        {
            Skin = Plates.Sheet,
            Width = 760,
            Padding = (56, 48, 56, 56),
            Children = { new Column { Spacing = 32, Children = { display, message, new Row { Spacing = 24, Children = { close, buy } } } } },
        };
        return PopupScreen.Of(window, new ConfirmPurchasePopup
        {
            ItemDisplay = display,
            Message = message,
            CoinsContainer = coins,
            DolarsContainer = gems,
            CostLabel = cost,
            AcceptButton = buy,
            CloseButton = close,
        });
    }
}
