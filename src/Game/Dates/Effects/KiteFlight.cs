namespace Marivel.Game.Dates;

/// <summary>Running, cheering, a short and glorious flight. A tree.</summary>
internal sealed class KiteClimbs() : StageEffect("KiteClimbs")
{
    internal const string Kite = "flying-kite";

    private const float Seconds = 2.6f, Size = 0.8f;

    private static readonly Vector2 ground = new(0, 2.9f), top = new(2.6f, 7.6f), tree = new(-2.9f, 4.7f);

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

/// <summary>The wind has thought about it.</summary>
internal sealed class KiteReturns() : StageEffect("KiteReturns")
{
    private const float Seconds = 1.8f;

    private static readonly Vector2 arms = new(0, 2.95f);

    public override void Play(EventRoomDisplay stage)
    {
        if (stage.Extras.Find(KiteClimbs.Kite) is not { } kite)
            return;
        kite.FinishTweens();
        kite.FlyTo(arms, Seconds);
        kite.TurnTo(0, Seconds);
    }
}
