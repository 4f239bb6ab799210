namespace Marivel.Game.Rewards;

/// <summary>Takes a code and shows what came of it. The code stays, so that it can be sent again.</summary>
public sealed class ZellNetInputField : Component
{
    private bool isAsking;

    public required TextField InputField { get; init; }

    public required Button SendButton { get; init; }

    public required Label Answer { get; init; }

    public async void CallPromoCode()
    {
        var typed = InputField.Text.Trim();
        if (isAsking || typed == "")
            return;
        isAsking = true;
        SendButton.Interactable = false;
        var answer = await ZellNetActions.Answer(typed);
        isAsking = false;
        if (!IsAlive)
            return;
        SendButton.Interactable = true;
        Answer.Text = answer;
    }

    protected override void OnEnable() => InputField.Text = Answer.Text = "";

    protected override void OnFirstFrame()
    {
        SendButton.Clicked.Add(CallPromoCode);
        InputField.Entered.Add(CallPromoCode);
    }
}
