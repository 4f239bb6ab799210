using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>One step of the ladder: its rung and the reward that stands on it.</summary>
internal sealed class AdRewardElement : Stack
{
    /// <summary>From rung to rung.</summary>
    public const float High = 172;

    private const float RungHigh = 48, Aside = 56, IconSize = 104;

    /// <summary>Of a rung, what the ladder's sides cover, the tick, and the pet that waits before it.</summary>
    private const float Side = 28, Tick = 96, Pet = 30;

    private readonly float rungLength;
    private readonly Panel rung;
    private readonly Label words;
    private readonly Icon claimedIcon = new("accept", 60) { Floats = true };
    private readonly Control[] special = [Sparkle(52, 84, 96), Sparkle(36, -78, 64)];

    /// <param name="rungLength">Lower rungs are longer.</param>
    public AdRewardElement(WispReward reward, float rungLength)
    {
        this.rungLength = rungLength;
        Height = High;
        BlocksTouches = false;
        words = new Label(style: Letters.Heading(30)) { Source = () => reward.Prize.Words, Height = RungHigh, TextAlign = Align.Middle };
        rung = new Panel { Width = rungLength, Height = RungHigh, Place = Place.Bottom(), BlocksTouches = false, Children = { words, claimedIcon } };
        claimedIcon.Place = Place.Right(26);
        Gift = reward.Prize.Picture(IconSize);
        Gift.Place = Place.On(0.5f, 1, Aside, -RungHigh - Gift.Height!.Value / 2);
        foreach (var part in new[] { rung, Gift, special[0], special[1] })
            Add(part);
    }

    /// <summary>From where its icons fly.</summary>
    public Control Gift { get; }

    public void Setup(bool claimed, bool current)
    {
        rung.Skin = current ? LadderPlates.NextRung : LadderPlates.Rung;
        words.Opacity = claimed ? 0.6f : 1;
        var (from, to) = claimed ? (Side - rungLength / 2, rungLength / 2 - Tick) : (-Pet, rungLength / 2 - Side);
        words.Place = Place.Middle((from + to) / 2);
        words.Width = to - from;
        claimedIcon.Active = claimed;
        Gift.Active = !claimed;
        foreach (var sparkle in special)
            sparkle.Active = current;
    }

    private static Image Sparkle(float size, float x, float y) =>
        new(Pictures.Icon("sparkle", Palette.Ivory)) { Width = size, Height = size, Place = Place.On(0.5f, 1, Aside + x, -RungHigh - y), BlocksTouches = false };
}
