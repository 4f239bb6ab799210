using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Items;

/// <summary>Asks before the player's coins or Zirivova are spent. Whoever opens it does the purchase itself.</summary>
public sealed class ConfirmPurchasePopup : ModalWithClosePopup
{
    private const string Question = "ConfirmPurchasePopup_Description";

    internal ConfirmPurchasePopup()
    {
        Message = new Label(style: Letters.Heading(44)) { TextAlign = Align.Middle, Aligned = Align.Middle, MaxWidth = 648 };
        CloseButton = new PushButton("GenericNo", Style.Plain) { Name = "Close", Height = 104, MinWidth = 200 };
        var buy = new PriceButton("ConfirmPurchasePopup_Accept", "coin", 0, Style.Main, 42) { Name = "Buy", Height = 104, Grow = 1, TakesEnter = true };
        AcceptButton = buy;
        Price = buy.Price;
        Price.Add(Besides);
        Besides.MindPurse();
        PopupScreen.Of(
            new Panel
            {
                Skin = Plates.Sheet,
                MinWidth = 760,
                Padding = (56, 48, 56, 56),
                Children = { new Column { Spacing = 32, Children = { ItemDisplay, Message, new Row { Spacing = 24, Children = { CloseButton, buy } } } } },
            },
            this);
    }

    public override Surroundings? Surroundings { get; init; } = Surroundings.WithPurse;

    public override bool IsQuestion => true;

    public SimpleItemDisplay ItemDisplay { get; } = new(320) { Aligned = Align.Middle };

    public Price Price { get; }

    /// <summary>Zirivova that is paid beside coins.</summary>
    public Price Besides { get; } = new("gem", 0, 40) { Active = false, Margin = (16, 0, 0, 0) };

    /// <summary>All that the player reads of the price.</summary>
    internal (int Cost, string Currency, int Besides) Asked => (Price.Amount, Price.Icon.Shown, Besides.Active ? Besides.Amount : 0);

    /// <param name="description">What is bought, as it stands in the question.</param>
    /// <param name="onlyDescription">Makes the description the whole question.</param>
    public void SetProduct(Picture? icon, SKColor tint, int cost, WispCurrencies currency, string description, bool onlyDescription = false)
    {
        ItemDisplay.SetupSprite(icon, tint);
        Ask(onlyDescription ? description : L(Question, description), cost, currency);
    }

    /// <summary>Something to wear.</summary>
    public void SetProduct(ProductObject product, int cost, WispCurrencies currency)
    {
        ItemDisplay.SetupAsCharacterItem(product);
        Ask(L(Question, L(product.NameKey == "" ? product.Name : product.NameKey)), cost, currency);
    }

    public void SetProduct(WispItemData itemData, int cost, WispCurrencies currency)
    {
        ItemDisplay.SetupAsWispItem(itemData);
        Ask(L(Question, L(itemData.NameKey)), cost, currency);
    }

    /// <summary>Several things at once, which may cost coins as well as Zirivova.</summary>
    public void SetList(Picture? icon, int coins, int zirivova, string question)
    {
        ItemDisplay.SetupSprite(icon, SKColors.White);
        Ask(question, coins > 0 ? coins : zirivova, coins > 0 ? WispCurrencies.RaraCoins : WispCurrencies.Vudevad);
        Besides.Amount = zirivova;
        Besides.Active = coins > 0 && zirivova > 0;
    }

    private void Ask(string question, int cost, WispCurrencies currency)
    {
        Message!.Text = question;
        Price.Icon.Shown = currency.Icon;
        Price.Amount = cost;
        Besides.Active = false;
    }
}

internal sealed class PurchaseWindow() : NamedPopup(nameof(ConfirmPurchasePopup), static () => new ConfirmPurchasePopup().Owner);
