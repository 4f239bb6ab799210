using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>Takes a code and shows what came of it. The code stays, so that it can be sent again.</summary>
public sealed class ZellNetInputField : Component
{
    /// <summary>Told by the empty field until it was used.</summary>
    private const string FirstCode = "HOMESWEETHOME";

    /// <summary>Testers write their address after a word, and a shorter one may be somebody else's.</summary>
    private const int LongestWord = 40, LongestAddress = 254;

    private const float ShortestWait = 0.5f, ShakeSeconds = 0.4f, ShakeWidth = 18;

    private bool isAsking;

    internal ZellNetInputField()
    {
        InputField.Entered.Add(CallPromoCode);
        SendButton = new PushButton("Code_Send", icon: "mail", size: 52) { Height = 124, MinWidth = 420, Place = Place.Bottom(40), OnClick = CallPromoCode };
    }

    public TextField InputField { get; } = new("Code")
    {
        Height = 116,
        MaxLength = LongestWord + 1 + LongestAddress,
        Style = Letters.Heading(58),
        ShowsCapitals = true,
        SelectsAtFirst = true,
    };

    public Button SendButton { get; }

    public Label Answer { get; } = new(style: Letters.Heading(34)) { Name = "Answer", TextAlign = Align.Middle };

    /// <summary>What the field is on.</summary>
    public required Control Card { get; init; }

    public required PostStamp Stamp { get; init; }

    public async void CallPromoCode()
    {
        if (isAsking)
            return;
        // Who sends the field as it is means the code that it tells.
        if (string.IsNullOrWhiteSpace(InputField.Text))
            InputField.Text = InputField.Placeholder;
        var typed = InputField.Text.Trim();
        if (typed == "")
        {
            InputField.Focus();
            Refuse();
            return;
        }
        isAsking = true;
        SendButton.Interactable = false;
        Say("");
        Stamp.Hover();
        var since = Time.Seconds;
        var answer = await ZellNetActions.Answer(typed);
        // What a code has brought is shown also to those who have left the post office meanwhile.
        Zell.PopUp.After((float)Math.Max(0, ShortestWait - (Time.Seconds - since)), () => Tell(answer));
    }

    protected override void OnCreate() => Say("");

    /// <summary>Whoever comes back from what a code has brought finds a new label, and can still read what was said to it.</summary>
    protected override void OnEnable()
    {
        InputField.Text = "";
        InputField.Placeholder = PasswordController.IsUsed(FirstCode) ? "" : FirstCode;
        Stamp.PutBack();
    }

    private void Tell(CodeAnswer answer)
    {
        if (answer.Show is { } show)
            Zell.PopUp.OpenOver(IsAlive ? Owner.Get<PostOffice>() : null, PostStamp.SlamSeconds * 3, show);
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
        Refuse();
    }

    private void Refuse()
    {
        Zell.AudioManager.PlaySoundOneShotByName("Fail");
        Card.Count(1, 0, ShakeSeconds, left => Card.Position = new Vector2(ShakeWidth * left * MathF.Sin(left * 6 * MathF.PI), 0)).Ease(Ease.Linear);
    }

    private void Say(string text)
    {
        Answer.Text = text;
        Answer.Parent!.Active = text != "";
    }
}
