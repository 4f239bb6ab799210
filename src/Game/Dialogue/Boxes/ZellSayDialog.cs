using Marivel.Game.People;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Dialogue;

/// <summary>The speech box: types out what somebody says beside their portrait, and waits until that was read.</summary>
/// <remarks>A click anywhere, Space or Enter first completes the text, then goes on.</remarks>
public sealed class ZellSayDialog : Component, IInTheWay
{
    private const float LettersASecond = 45;

    /// <summary>Another line that comes within this time finds the box still open.</summary>
    private const float CooldownSeconds = 0.1f;

    private const int LettersOfSound = 3;
    private static readonly PerRun<Signal> characterSetup = new(static () => new Signal());
    private static readonly PerRun<Latest> latest = new(static () => new Latest());
    private Manner manner = new();
    private int typed;
    private float read;
    private ulong voice;
    private Delay? closing;
    private Skin? usualPlate;
    private TextStyle? usualLetters;

    /// <summary>Raised whenever somebody begins to speak.</summary>
    public static Signal OnCharacterSetup => characterSetup.Value;

    /// <summary>What was said last, for those who show it once more; null before the first line.</summary>
    public static SaidLine? LastLine => latest.Value.Line;

    /// <summary>Whether a talk has the player's whole attention.</summary>
    public static bool IsTalkOpen => Scenes.FindAll<ZellSayDialog>().Exists(static dialog => dialog.IsInTheWay);

    /// <summary>Whether something was said that the player has not clicked away yet.</summary>
    public static bool IsBeingRead => NarrativeAssets.SayDialogs.Any(static dialog => dialog.IsWriting || dialog.IsWaiting);

    public required Label NameText { get; init; }

    public required Panel NamePlate { get; init; }

    public required Label StoryText { get; init; }

    /// <summary>Shows that there is more to come.</summary>
    public Control? ContinueSign { get; init; }

    /// <summary>Takes the house out of focus while somebody stands before it.</summary>
    public Control? Background { get; init; }

    /// <summary>Null where something is only said in passing, and clicks beside it go to what lies there.</summary>
    public Button? ClickArea { get; init; }

    public required Animator UIAnimator { get; init; }

    public ZellCharacter? ZellCharacter { get; private set; }

    /// <summary>The face that goes with the line.</summary>
    public WispCharacterFaceExpression Face { get; private set; }

    public bool IsInTheWay => ClickArea is not null;

    public bool IsWriting => Owner.IsActive && StoryText.IsTyping;

    /// <summary>The text is all there, and the player still reads.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>Whether no sound keeps the player from going on.</summary>
    private bool IsHeardOut => voice == 0 || !manner.WaitForVO;

    /// <summary>The talk is over: boxes close as soon as nothing new is said.</summary>
    internal static void CloseAll()
    {
        foreach (var dialog in NarrativeAssets.SayDialogs)
            dialog.Close();
    }

    /// <summary>Nobody speaks for a while: boxes close, except for those that were told to stay.</summary>
    internal static void MakeRoom()
    {
        foreach (var dialog in NarrativeAssets.SayDialogs.Where(static dialog => dialog.manner.FadeWhenDone))
            dialog.Close();
    }

    /// <summary>What was asked can be read until it is answered, whatever the talk did in between.</summary>
    internal static void KeepOpen()
    {
        foreach (var dialog in NarrativeAssets.SayDialogs)
            dialog.closing?.Cancel();
    }

    /// <summary>An answer was chosen, so what was said before it has been read.</summary>
    internal static void ReadAll()
    {
        foreach (var dialog in NarrativeAssets.SayDialogs)
            dialog.IsWaiting = false;
    }

    /// <param name="name">Asked again whenever the language changes.</param>
    public void SetCharacter(ZellCharacter? character, WispCharacterFaceExpression face, Func<string> name)
    {
        ZellCharacter = character;
        Face = face;
        NameText.Source = name;
        NamePlate.Active = NameText.Text.Length > 0;
        Owner.Active = true;
        OnCharacterSetup.Raise();
    }

    /// <summary>Puts somebody's own colour behind the name, or the usual one for nobody.</summary>
    public void SetNameBackgroundColor(NActorActivityController? actor)
    {
        NamePlate.Skin = actor is null ? usualPlate : Plates.Name(actor.CharacterNarrativeColor);
        NameText.Style = actor is null ? usualLetters! : Letters.On(Style.Bright(actor.CharacterNarrativeColor));
    }

    /// <summary>Types a line out.</summary>
    internal void Say(Func<string> text, Manner manner)
    {
        closing?.Cancel();
        Show();
        var before = manner.ExtendPrevious ? StoryText.Source : null;
        var start = before is null ? 0 : Markup.Strip(StoryText.Text).Length;
        StoryText.Source = before is null ? text : () => $"{before()} {text()}";
        StoryText.TypeOut(LettersASecond, start);
        IsWaiting = false;
        this.manner = manner;
        typed = 0;
        read = 0;
        latest.Value.Line = new SaidLine(ZellCharacter, Face, NameText.Source ?? (static () => ""), text);
        Speak();
    }

    /// <summary>Breaks off what is being said.</summary>
    public void ResetWriter()
    {
        StoryText.ShowAll();
        IsWaiting = false;
        Close();
    }

    public void OnNext()
    {
        if (IsWriting)
            StoryText.ShowAll();
        else if (!ZellMenuDialog.IsAnyOpen && IsHeardOut)
            IsWaiting = false;
    }

    protected override void OnCreate()
    {
        usualPlate = NamePlate.Skin;
        usualLetters = NameText.Style;
        ClickArea?.Clicked.Add(OnNext);
        StoryText.AllShown.Add(() => IsWaiting = true);
        StoryText.LetterTyped.Add(OnLetter);
        UIAnimator.Ended.Add(OnStateEnded);
    }

    protected override void OnFrame()
    {
        // Keys turn no page behind a window.
        if ((Pointer.WasHit(Key.Space) || Pointer.WasHit(Key.Enter)) && ClickArea is not { IsInReach: false })
            OnNext();
        if (IsWaiting && IsHeardOut && (read += Time.Delta) >= manner.Pause)
            IsWaiting = false;
        ContinueSign?.Opacity = IsWaiting && IsHeardOut && manner.Pause is null && !ZellMenuDialog.IsAnyOpen ? 1 : 0;
        ContinueSign?.Position = new Vector2(0, 5 * (float)Math.Sin(Time.Game * 5));
    }

    protected override void OnDisable()
    {
        Background?.Active = false;
        IsWaiting = false;
        StoryText.Source = null;
        closing?.Cancel();
        Hush();
    }

    /// <summary>Comes up from below, or stands at once where another box stood.</summary>
    private void Show()
    {
        var others = NarrativeAssets.SayDialogs.Where(other => other != this && other.Owner.IsActive).ToList();
        foreach (var other in others)
        {
            other.UIAnimator.Play("hidden");
            other.Owner.Active = false;
            if (other.ClickArea is { } before && ClickArea is { } now)
                Pointer.Replace(before, now);
        }
        Owner.Active = true;
        if (others.Count > 0)
            UIAnimator.Play("there");
        else if (UIAnimator.State is not ("open" or "there"))
            UIAnimator.Play("open");
    }

    private void Speak()
    {
        Hush();
        if (manner.VoiceOverClip is not { } clip)
            return;
        var id = 0ul;
        id = Zell.AudioManager.PlaySoundWithCallback(clip, () => voice = voice == id ? 0 : voice);
        voice = manner.StopVoiceover ? id : 0;
    }

    private void Hush()
    {
        if (voice != 0)
            Zell.AudioManager.StopAdaptiveSound(voice, 0);
        voice = 0;
    }

    private void Close()
    {
        closing?.Cancel();
        if (Owner.IsActive)
            closing = After(CooldownSeconds, () => UIAnimator.Play("close"));
    }

    private void OnStateEnded(string state)
    {
        if (state == "close" && UIAnimator.State == "close")
            Owner.Active = false;
    }

    private void OnLetter(char letter)
    {
        if (char.IsLetterOrDigit(letter) && typed++ % LettersOfSound == 0)
            Zell.AudioManager.PlaySoundOneShotByName($"Type_{1 + typed / LettersOfSound % 3}", ZellCharacter?.Voice ?? 1);
    }

    private sealed class Latest
    {
        public SaidLine? Line { get; set; }
    }
}

/// <summary>A line as somebody said it.</summary>
/// <param name="Speaker">Null where nobody in particular spoke.</param>
public sealed record SaidLine(ZellCharacter? Speaker, WispCharacterFaceExpression Face, Func<string> Name, Func<string> Text)
{
    /// <summary>Something else from the same mouth.</summary>
    public SaidLine Saying(string key) => this with { Text = () => L(key) };
}
