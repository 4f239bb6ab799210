namespace Marivel.Game.Shell;

/// <summary>The game's usual question, with or without a price. A tap beside it closes it.</summary>
public sealed class MVConfirmationPopup : ModalWithClosePopup
{
    /// <summary>Stands for the usual word on a button.</summary>
    public const string UsualText = " ";

    public Button? BackgroundButton { get; init; }

    public Label? ConfirmText { get; init; }

    public Label? CancelText { get; init; }

    public Label? CostText { get; init; }

    /// <summary>The icon of the premium currency beside the price.</summary>
    public Control? ZirivovaObject { get; init; }

    public Control? CoinsObject { get; init; }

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
        if (CostText is not null)
            CostText.Text = $"{cost}";
        if (CoinsObject is not null)
            CoinsObject.Active = isDefaultCurrency;
        if (ZirivovaObject is not null)
            ZirivovaObject.Active = !isDefaultCurrency;
    }

    protected override void OnFirstFrame()
    {
        BackgroundButton?.Clicked.Add(OnCloseButton);
        base.OnFirstFrame();
    }

    private static void Write(Label? label, string text, string usualKey)
    {
        if (label is not null)
            label.Text = text == UsualText ? L(usualKey) : text;
    }

    private void Write(string title, string description, string confirm)
    {
        if (Title is not null)
            Title.Text = title;
        if (Message is not null)
            Message.Text = description;
        Write(ConfirmText, confirm, "GenericYes");
    }

    private void LetClose(bool can)
    {
        if (BackgroundButton is not null)
            BackgroundButton.Interactable = can;
        if (CloseButton is not null)
            CloseButton.Active = can;
    }
}
