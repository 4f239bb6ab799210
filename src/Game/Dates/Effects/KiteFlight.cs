namespace Marivel.Game.Dates;

/// <summary>Running, cheering, a short and glorious flight. A tree.</summary>
internal sealed class KiteClimbs() : StageEffect("KiteClimbs")
{
    internal const string Kite = "flying-kite";

    internal const float Size = 0.8f;

    private const float Seconds = 2.6f;

    internal static readonly Vector2 tree = new(-2.9f, 4.7f);

    private static readonly Vector2 ground = new(0, 2.9f), top = new(2.6f, 7.6f);

    public override void Play(EventRoomDisplay stage)
    {
        stage.Pieces.FirstOrDefault(static piece => piece.ItemData.DataName == "date-kite")?.Owner.Active = false;
        var kite = new Sprite(Pictures.Find(Kite), Kite) { Touchable = false, Position = ground, Scale = new Vector2(Size) };
        stage.Extras.Add(kite);
        kite.Count(0, 1, Seconds, part =>
        {
            kite.Position = Vector2.Lerp(Vector2.Lerp(ground, top, part), Vector2.Lerp(top, tree, part), part);
            kite.Angle = 12 * MathF.Sin(part * 14) - 40 * part * part;
        }).Ease(Ease.InOutSine).Then(() =>
        {
            Zell.AudioManager.PlaySoundOneShotByName("Rustle");
            kite.Punch();
        });
    }
}

/// <summary>Another kite hangs in the tree, as if it had been stood up.</summary>
internal sealed class KiteWaits() : StageEffect("KiteWaits")
{
    private static readonly SKColor blue = new(0x8F, 0xC4, 0xFF);
    private static readonly Vector2 aside = new(-0.65f, -0.75f);

    public override void Play(EventRoomDisplay stage) => stage.Extras.Add(new Sprite(Pictures.Find(KiteClimbs.Kite), KiteClimbs.Kite)
    {
        Touchable = false,
        Position = KiteClimbs.tree + aside,
        Scale = new Vector2(KiteClimbs.Size),
        Angle = 25,
        Flipped = true,
        Color = blue,
    });
}

/// <summary>The wind has thought about it. Whoever met up there comes down together.</summary>
internal sealed class KiteReturns() : StageEffect("KiteReturns")
{
    private const float Seconds = 1.8f, Apart = 0.5f;

    private static readonly Vector2 arms = new(0, 2.95f);

    public override void Play(EventRoomDisplay stage)
    {
        var kites = stage.Extras.Children.Where(static each => each.Name == KiteClimbs.Kite).ToList();
        foreach (var (i, kite) in kites.Index())
        {
            kite.FinishTweens();
            kite.FlyTo(arms + new Vector2(((kites.Count - 1) / 2f - i) * Apart, 0), Seconds);
            kite.TurnTo(0, Seconds);
        }
    }
}
