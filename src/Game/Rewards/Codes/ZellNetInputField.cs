namespace Marivel.Game.Rewards;

/// <summary>Takes a code and shows what came of it. The code stays, so that it can be sent again.</summary>
public sealed class ZellNetInputField : Component
{
    /// <summary>Told by the empty field until it was used.</summary>
    private const string FirstCode = "HOMESWEETHOME";

    private const float ShortestWait = 0.5f, ShakeSeconds = 0.4f, ShakeWidth = 18;

    private bool isAsking;

    public required TextField InputField { get; init; }

    public required Button SendButton { get; init; }

    public required Label Answer { get; init; }

    /// <summary>What the field is on.</summary>
    public required Control Card { get; init; }

    public required PostStamp Stamp { get; init; }

    public async void CallPromoCode()
    {
        var typed = InputField.Text.Trim();
        if (isAsking || typed == "")
            return;
        isAsking = true;
        SendButton.Interactable = false;
        Say("");
        Stamp.Hover();
        var since = Time.Seconds;
        var answer = await ZellNetActions.Answer(typed);
        // What a code has brought is shown also to those who have left the post office meanwhile.
        Zell.PopUp.After((float)Math.Max(0, ShortestWait - (Time.Seconds - since)), () => Tell(answer));
    }

    protected override void OnEnable()
    {
        InputField.Text = "";
        Say("");
        InputField.Placeholder = PasswordController.IsUsed(FirstCode) ? "" : FirstCode;
        Stamp.PutBack();
    }

    protected override void OnFirstFrame()
    {
        SendButton.Clicked.Add(CallPromoCode);
        InputField.Entered.Add(CallPromoCode);
    }

    private void Tell(CodeAnswer answer)
    {
        if (answer.Show is { } show)
            Zell.PopUp.After(PostStamp.SlamSeconds * 3, show);
        if (!IsAlive)
            return;
        isAsking = false;
        SendButton.Interactable = true;
        Say(answer.Text);
        // The next one can be typed at once; a window that opens over it takes the keys.
        InputField.Focus();
        InputField.SelectAll();
        if (answer.IsRight)
        {
            Stamp.Slam();
            return;
        }
        Stamp.PutBack();
        Zell.AudioManager.PlaySoundOneShotByName("Fail");
        Card.Count(1, 0, ShakeSeconds, left => Card.Position = new Vector2(ShakeWidth * left * MathF.Sin(left * 6 * MathF.PI), 0)).Ease(Ease.Linear);
    }

    private void Say(string text)
    {
        Answer.Text = text;
        Answer.Parent!.Active = text != "";
    }
}
