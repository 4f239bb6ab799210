using Marivel.Game.Items;

namespace Marivel.Game.Rewards;

/// <summary>Reveals what the player was given, one thing after the other. Everything is owned and paid before it opens.</summary>
public sealed class ItemBFD : ModalWithClosePopup
{
    public const string Name = "ItemGachaBFD";

    /// <summary>Leads to the store when the reveal is left.</summary>
    public bool OpenIAP { get; set; }

    /// <summary>Reveals what was given. Where there is no reveal, it counts as accepted at once.</summary>
    /// <param name="setUp">Calls one of the set-ups, and what else belongs to this reveal.</param>
    /// <param name="accepted">Runs exactly once, whichever way the reveal is left. It grants nothing and closes nothing.</param>
    public static void Reveal(Action<ItemBFD> setUp, Action? accepted = null)
    {
        if (Zell.PopUp.GetPopup<ItemBFD>(Name) is not { } reveal)
        {
            accepted?.Invoke();
            return;
        }
        setUp(reveal);
        Zell.PopUp.PushNavigationItem(reveal);
    }

    /// <summary>Furniture, wallpapers and floors from a box.</summary>
    /// <param name="coins">Only shown, before the pieces; see <see cref="WithMoney"/>.</param>
    /// <param name="dollars">Zirivova, only shown.</param>
    /// <param name="offerAd">Whether a short break may bring one more piece.</param>
    /// <param name="itemSet">Whose box and backdrop are seen.</param>
    public void SetupItems(
        IReadOnlyList<WispItemData> items, int coins = 0, int dollars = 0, bool offerAd = false, WispSetData? itemSet = null, UIBackgroundData? overrideBackground = null)
    {
    }

    /// <summary>Clothes from a shopping bag.</summary>
    /// <inheritdoc cref="SetupItems"/>
    public void SetupCharacterItems(
        IReadOnlyList<ProductObject> products, int coins = 0, int dollars = 0, bool offerAd = false, WispSetData? itemSet = null, UIBackgroundData? overrideBackground = null)
    {
    }

    /// <summary>A pack of furniture and clothes.</summary>
    public void SetupSpecialDeal(
        IReadOnlyList<WispItemData>? items, IReadOnlyList<ProductObject>? clothes, int coins = 0, int dollars = 0, string backgroundName = "BG_IAPs_SpecialBox")
    {
    }

    /// <summary>Coins or Zirivova alone.</summary>
    public void SetupCurrency(int amount, WispCurrencies currency)
    {
    }

    /// <summary>Gives this money, too: it is in the purse before the reveal opens, and its icons fly when the reveal is left.</summary>
    public void WithMoney(int coins, int zirivova)
    {
    }

    /// <summary>Another look for the box, in this reveal only.</summary>
    public void OverrideBoxTexture(string picture)
    {
    }

    /// <summary>Another look for the shopping bag, in this reveal only.</summary>
    public void OverrideShoppingBagTexture(string picture)
    {
    }
}
