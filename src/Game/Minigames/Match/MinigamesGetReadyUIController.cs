using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>Large words in the middle of a minigame's screen: "get ready", and the numbers before it begins. A play waits for them with <c>yield return</c>.</summary>
public sealed class MinigamesGetReadyUIController : Label
{
    private const float StepSeconds = 0.5f, LeaveSeconds = 0.5f;

    public MinigamesGetReadyUIController()
        : base(style: Letters.Title(200, Palette.Plum))
    {
        Place = Place.Middle(0, -60);
        TextAlign = Align.Middle;
        Opacity = 0;
    }

    /// <summary>Announces the play.</summary>
    public IEnumerator<Wait> ShowGetReady()
    {
        yield return Wait.Seconds(StepSeconds);
        Zell.AudioManager.PlaySoundOneShotByName("Count_Go");
        ShowText($"<wave><rainbow>{L("Match_GetReady")}</rainbow></wave>", 0.25f);
        yield return Wait.Seconds(1.5);
        HideText();
    }

    /// <summary>Counts down to the play.</summary>
    /// <param name="pace">How many times as fast as usual.</param>
    public IEnumerator<Wait> StartCountdown(int from = 3, float pace = 1)
    {
        for (var number = from; number > 0; number--)
        {
            Zell.AudioManager.PlaySoundOneShotByName("Count_Beep");
            ShowText($"{number}", StepSeconds / pace);
            yield return Wait.Seconds(StepSeconds / pace);
        }
        HideText();
    }

    /// <summary>Lets a word come towards its place.</summary>
    public void ShowText(string text, float seconds)
    {
        this.StopTweens();
        Text = text;
        Opacity = 0;
        Scale = new Vector2(2);
        this.ScaleTo(1, seconds).Ease(Ease.OutCubic);
        this.FadeTo(1, seconds).Ease(Ease.OutCubic);
    }

    public void HideText()
    {
        this.ScaleTo(0.2f, LeaveSeconds).Ease(Ease.InCubic);
        this.FadeTo(0, LeaveSeconds).Ease(Ease.InCubic);
    }
}
