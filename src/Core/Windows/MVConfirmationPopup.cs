using Marivel.Look.Kit;

namespace Marivel.Core;

/// <summary>The game's usual question, with or without a price. A tap beside it closes it.</summary>
public sealed class MVConfirmationPopup : ModalWithClosePopup
{
    /// <summary>Stands for the usual word on a button.</summary>
    public const string UsualText = " ";

    private Surroundings? withPrice;

    public override Surroundings? Surroundings => withPrice;

    public override bool IsQuestion => CloseButton is { Active: true };

    public Button? BackgroundButton { get; init; }

    public Label? ConfirmText { get; init; }

    public Label? CancelText { get; init; }

    /// <summary>Holds the price; not seen where there is none.</summary>
    public Price? PriceTag { get; init; }

    public void SetTexts(string titleText, string descriptionText, string confirmBtnTxt, string cancelTxt)
    {
        Write(titleText, descriptionText, confirmBtnTxt);
        Write(CancelText, cancelTxt, "GenericNo");
        LetClose(true);
    }

    /// <summary>Leaves only the button to accept.</summary>
    public void ConfirmationOnlyTexts(string titleText, string descriptionText, string confirmBtnTxt)
    {
        Write(titleText, descriptionText, confirmBtnTxt);
        LetClose(false);
    }

    public void SetPrice(int cost, bool isDefaultCurrency)
    {
        withPrice = Surroundings.WithPurse;
        if (PriceTag is null)
            return;
        PriceTag.Active = true;
        PriceTag.Icon.Shown = isDefaultCurrency ? "coin" : "gem";
        PriceTag.Amount = cost;
    }

    protected override void OnFirstFrame()
    {
        BackgroundButton?.Clicked.Add(OnCloseButton);
        base.OnFirstFrame();
    }

    private static void Write(Label? label, string text, string usualKey)
    {
        label?.Text = text == UsualText ? L(usualKey) : text;
    }

    private void Write(string title, string description, string confirm)
    {
        Title?.Text = title;
        Message?.Text = description;
        Write(ConfirmText, confirm, "GenericYes");
    }

    private void LetClose(bool can)
    {
        BackgroundButton?.Interactable = can;
        CloseButton?.Active = can;
    }
}
