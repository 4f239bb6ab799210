namespace Marivel.Game.Items;

/// <summary>The one way to buy: ask, look into the purse, pay, hand over, celebrate.</summary>
public static class Purchase
{
    /// <summary>Whether the player has ever taken a pack.</summary>
    public static Preference<bool> IsPremiumUser { get; } = new("PremiumUser", false);

    /// <summary>Asks before anything is paid.</summary>
    /// <param name="show">Tells in the question what is bought and what it costs by now.</param>
    /// <param name="buy">
    /// Pays and hands over. False when the purse is too small, null when it is no longer for sale,
    /// such as what the player has got meanwhile; nothing has happened then.
    /// </param>
    public static void Ask(Action<ConfirmPurchasePopup> show, Func<bool?> buy, Action? celebrate = null)
    {
        var popups = Zell.PopUp;
        if (Scenes.Find<ConfirmPurchasePopup>() is not null || popups.GetPopup<ConfirmPurchasePopup>(nameof(ConfirmPurchasePopup)) is not { } question)
            return;
        show(question);
        question.SetonClose(popups.PopPresentedNavigationItem);
        question.SetOnAccept(() =>
        {
            var asked = question.Asked;
            show(question);
            // A sale may have ended meanwhile: nobody pays a price that they haven't seen.
            if (question.Asked != asked)
            {
                Pointer.EndDoubleClick();
                return;
            }
            popups.PopPresentedNavigationItem();
            var isBought = buy();
            if (isBought == true)
                celebrate?.Invoke();
            else if (isBought == false)
                UICurrencyController.OnPurseTooSmall.Raise();
        });
        popups.PresentNavigationItem(question);
    }
}
