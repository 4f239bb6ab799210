using Marivel.Game.House;

namespace Marivel.Game.Dates;

/// <summary>The ducks form a line. They have done this before.</summary>
internal sealed class DucksLineUp() : StageEffect("DucksLineUp")
{
    private const float Apart = 0.56f, Seconds = 1.1f, Hop = 0.09f;
    private const int BeforeTheBlanket = 900;

    private static readonly Vector2 middle = new(0, 1.62f);

    public override void Play(EventRoomDisplay stage)
    {
        var ducks = stage.Pieces.Where(static piece => piece.ItemData.DataName.StartsWith("date-duck", StringComparison.Ordinal))
            .OrderBy(static piece => piece.Owner.Position.X)
            .ToList();
        foreach (var (i, duck) in ducks.Index())
        {
            // Some may still be on their way here.
            duck.Owner.StopTweens();
            var (piece, from) = ((Furnishing)duck.Owner, duck.Owner.Position);
            var to = middle + new Vector2((i - (ducks.Count - 1) / 2f) * Apart, 0);
            piece.View = from.X < to.X ? PieceView.OnLeftWall : PieceView.OnRightWall;
            piece.Order = BeforeTheBlanket + i;
            piece.Count(0, 1, Seconds, part => piece.Position = Vector2.Lerp(from, to, part) + new Vector2(0, Hop * MathF.Abs(MathF.Sin(part * 4 * MathF.PI))))
                .Ease(Ease.Linear).After(i * 0.05f).Then(() => piece.View = PieceView.OnLeftWall);
        }
    }
}

/// <summary>It drifts on the pond, wants nothing and never blinks.</summary>
internal sealed class RubberDuck() : StageEffect("RubberDuck")
{
    private const float Size = 0.75f, Seconds = 40;

    private static readonly SKColor yellow = new(0xFF, 0xDC, 0x4A);
    private static readonly Vector2 from = new(-3.2f, 3.5f), to = new(1.8f, 3.6f);

    public override void Play(EventRoomDisplay stage)
    {
        var duck = new Sprite(Pictures.Find("date-duck-3"), "RubberDuck") { Touchable = false, Position = from, Scale = new Vector2(Size), Color = yellow };
        stage.Backdrop.Add(duck);
        duck.MoveTo(to, Seconds).Ease(Ease.Linear);
    }
}

/// <summary>The little ducks swim away in a row. The orange is the best of them.</summary>
internal sealed class FamilySwims() : StageEffect("FamilySwims")
{
    private const float Seconds = 2.6f, Apart = 0.15f;

    /// <summary>Where the duck has gone before them.</summary>
    private static readonly Vector2 pond = new(-6.5f, 1);

    public override void Play(EventRoomDisplay stage)
    {
        foreach (var (i, little) in stage.Extras.Children.OfType<Group>().Reverse().Index())
        {
            little.FinishTweens();
            little.Find<Sprite>()?.Flipped = true;
            little.MoveTo(little.Position + pond, Seconds).Ease(Ease.Linear).After(i * Apart);
        }
    }
}
