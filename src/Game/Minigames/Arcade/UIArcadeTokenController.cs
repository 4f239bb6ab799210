using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>Shows the tokens in their slots, and when the next one comes back.</summary>
internal sealed class UIArcadeTokenController : Row
{
    public const float FlightSeconds = 0.35f;

    private const float SlotSize = 96;

    private readonly Icon[] tokens = [.. Enumerable.Range(0, ArcadeTokens.Most).Select(static _ => new Icon("token", SlotSize) { Floats = true, Place = Place.Middle() })];
    private readonly Tag clock = new("clock") { Name = "NextToken" };
    private int shown;

    /// <summary>How many have left for a match, which is paid for when it begins.</summary>
    private int inserted;

    public UIArcadeTokenController()
    {
        Spacing = 20;
        Items = Align.Middle;
        foreach (var token in tokens)
            Add(new Panel
            {
                Skin = Plates.Plain(Palette.Blush.Mix(Palette.Cream, 0.6f), SlotSize / 2),
                Width = SlotSize,
                Height = SlotSize,
                BlocksTouches = false,
                Children = { token },
            });
        Add(clock);
        var countdown = new Countdown(left => clock.Label.Source = () => L("Arcade_Next", MarivelGameManager.GetRemainingTimeForSpan(left)), static () => { });
        clock.With(countdown, new Follow<DateTime>(static () => ArcadeTokens.Next, countdown.Restart));
        this.With(new Follow<int>(() => ArcadeTokens.Held - inserted, Change) { Appear = Show });
    }

    /// <summary>A token leaves its slot for another one.</summary>
    public void FlyTo(Vector2 place)
    {
        Show(ArcadeTokens.Held - ++inserted);
        Zell.AudioManager.PlaySoundOneShotByName("Token_In");
        var flying = new Icon("token", SlotSize) { Floats = true, Place = Place.Middle() };
        tokens[shown].Parent!.Add(flying);
        flying.ScaleTo(0.5f, FlightSeconds);
        flying.FlyTo(place, FlightSeconds).Ease(Ease.InOutSine).Then(flying.Destroy);
    }

    /// <summary>One that came back springs into its slot.</summary>
    private void Change(int held)
    {
        if (held > shown)
        {
            Zell.AudioManager.PlaySoundOneShotByName("Token_Back");
            foreach (var token in tokens[shown..held])
                token.Punch(0.4f);
        }
        Show(held);
    }

    private void Show(int held)
    {
        shown = held;
        foreach (var (place, token) in tokens.Index())
            token.Active = place < held;
        clock.Active = ArcadeTokens.Held < ArcadeTokens.Most;
    }
}
