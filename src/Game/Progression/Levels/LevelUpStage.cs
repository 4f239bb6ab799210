using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>The star spins in with its old number and lands with the new one, the ribbon unrolls, and the presents arrive in a wave.</summary>
public sealed class LevelUpStage : Stack
{
    // Seconds since the window opened.
    private const float StarLands = 0.6f, RibbonFrom = 0.5f, PresentsFrom = 0.75f, FromPresentToPresent = 0.07f, PartSeconds = 0.35f, Whole = 1.5f;
    private const float Turns = 720;

    private readonly Confetti confetti = new();
    private readonly Icon star = new("star", 256) { Floats = true, Place = Place.Middle(0, -392) };
    private readonly Label number = new(style: Letters.Title(96, Palette.Azure.Rich(0.9f))) { OneLine = true, TextAlign = Align.Middle, Place = Place.Middle(0, 8) };
    private readonly Banner banner = new("LevelUp_Title", Palette.Coral, 64) { Place = Place.Middle(0, -232) };
    private readonly Row presents = new() { Place = Place.Middle(0, 92), Spacing = 16 };
    private readonly Stack offers = new() { Place = Place.Fill };
    private readonly Control buy;
    private int level;
    private bool isNews;

    /// <param name="clock">Tells how long the presents stay.</param>
    /// <param name="buy">Takes all that are left.</param>
    public LevelUpStage(Control clock, Control buy)
        : base("LevelUp")
    {
        this.buy = buy;
        Place = Place.Fill;
        star.Add(number);
        clock.Place = Place.BottomLeft(128, 92);
        buy.Place = Place.Middle(0, 404);
        offers.Add(presents);
        offers.Add(buy);
        foreach (var part in new[] { new Image(HousePlates.NewLevel) { Fit = Fit.Cover, Place = Place.Fill }, confetti, star, banner, offers, clock })
            Add(part);
    }

    public void Show(int level, IReadOnlyList<LevelUpReward> rewards, Action<WispItemData> watch)
    {
        this.level = level;
        foreach (var reward in rewards)
        {
            var item = WispItemsDatabase.GetItemByID(reward.ItemId)!;
            presents.Add(new LevelUpBubble(item, () => watch(item)));
        }
    }

    public void Refresh(IReadOnlyList<LevelUpReward> rewards)
    {
        foreach (var (bubble, reward) in presents.Children.OfType<LevelUpBubble>().Zip(rewards))
            bubble.ShowClaimed(reward.Claimed);
    }

    /// <param name="isNews">Whether the level itself is celebrated, too, and not only its presents shown.</param>
    public void Play(bool isNews)
    {
        this.isNews = isNews;
        banner.Label.Key = isNews ? "LevelUp_Title" : "LevelUp_Again";
        var from = isNews ? 0 : PresentsFrom;
        this.Count(from, Whole, Whole - from, Pose).Ease(Ease.Linear).Then(() =>
        {
            offers.BlocksTouches = true;
            // Whoever clicks on while the level is celebrated sees them only now.
            if (isNews)
                offers.ComeAnew();
        });
        offers.BlocksTouches = false;
        Pose(from);
        if (!isNews)
            return;
        confetti.Play();
        Zell.AudioManager.PlaySoundOneShotByName("LevelUp");
    }

    private static float Part(float now, float from, float length = PartSeconds) => Math.Clamp((now - from) / length, 0, 1);

    private void Pose(float seconds)
    {
        var landed = !isNews || seconds >= StarLands;
        var way = isNews ? Part(seconds, 0, StarLands) : 1;
        number.Text = $"{(landed ? level : level - 1)}";
        star.Angle = Turns * (1 - Ease.OutQuad(way));
        star.Scale = new Vector2(way + 0.25f * MathF.Sin(MathF.PI * Part(seconds, StarLands)));
        banner.Scale = new Vector2(isNews ? Ease.OutBack(Part(seconds, RibbonFrom)) : 1, 1);
        foreach (var (i, present) in presents.Children.Index())
            present.Scale = new Vector2(Ease.OutBack(Part(seconds, PresentsFrom + i * FromPresentToPresent)));
        buy.Scale = new Vector2(Ease.OutBack(Part(seconds, Whole - PartSeconds)));
    }
}
