using Marivel.Look.Kit;

namespace Marivel.Game.Items;

/// <summary>Asks before the player's coins or Zirivova are spent. Whoever opens it does the purchase itself.</summary>
public sealed class ConfirmPurchasePopup : ModalWithClosePopup
{
    private const string Question = "ConfirmPurchasePopup_Description";

    public required SimpleItemDisplay ItemDisplay { get; init; }

    public required Control CoinsContainer { get; init; }

    /// <summary>The icon of Zirivova.</summary>
    public required Control DolarsContainer { get; init; }

    public required Label CostLabel { get; init; }

    /// <summary>Zirivova that is paid beside coins.</summary>
    public required Price Besides { get; init; }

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
        CostLabel.Text = cost.ToString("N0", System.Globalization.CultureInfo.InvariantCulture);
        CoinsContainer.Active = currency == WispCurrencies.RaraCoins;
        DolarsContainer.Active = currency == WispCurrencies.Vudevad;
        Besides.Active = false;
    }
}
