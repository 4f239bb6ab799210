using Marivel.Game.Items;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Names the piece that was chosen, and buys it.</summary>
internal sealed class PurchaseLine : Row
{
    private const float Letter = 38;

    private readonly Label title = new(style: Letters.Heading(40)) { Grow = 1, TextUpright = Align.Middle };
    private readonly Stack button = new() { Width = 368 };
    private readonly Action<WispItemData> buy;
    private readonly Style look;

    /// <param name="look">The colours of the button, if it is not what most players want next.</param>
    public PurchaseLine(Action<WispItemData> buy, Style? look = null)
    {
        this.buy = buy;
        this.look = look ?? Style.Main;
        Height = 104;
        Padding = (16, 0, 0, 0);
        Spacing = 16;
        Add(title);
        Add(button);
    }

    public void Show(WispItemData item)
    {
        title.Source = () => L(item.NameKey);
        button.Clear();
        var (currency, price) = HomeSale.PriceOf(item);
        var purchase = new PriceButton("ConfirmPurchasePopup_Accept", currency.Icon, price, look, Letter)
        {
            Name = "BuyChosen",
            // It only asks, and each choice makes a new one: whoever knows what they want clicks on at once.
            Costs = false,
            Place = Place.Fill,
            OnClick = () => buy(item),
        };
        button.Add(purchase);
    }
}
