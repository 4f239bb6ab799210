using Marivel.Game.House;
using Marivel.Look.Art;
using Marivel.Look.Drawing;
using Marivel.Look.People;

namespace Marivel.Game.Dates;

/// <summary>Something that changes at a place when a talk says so: one of a piece, a person, a picture, the light or a sound.</summary>
public sealed record StageChange
{
    /// <summary>A hop as high as this leaves the piece's shadow behind.</summary>
    private const float Flight = 0.5f;

    /// <summary>A piece of furniture, which comes if there is none yet.</summary>
    public string? Piece { get; init; }

    /// <summary>Which of all such pieces.</summary>
    public int Number { get; init; }

    /// <summary>Somebody who is there.</summary>
    public string? Who { get; init; }

    /// <summary>What they do from now on.</summary>
    public string? Pose { get; init; }

    /// <summary>Theirs until somebody speaks.</summary>
    public Expression? Face { get; init; }

    /// <summary>What they put on, by its name in the wardrobe.</summary>
    public string? Wears { get; init; }

    /// <summary>An icon or a baked picture that flies through the place.</summary>
    public string? Picture { get; init; }

    /// <summary>Of the picture, in its own sizes.</summary>
    public float Size { get; init; } = 1;

    public SKColor? Light { get; init; }

    public string? Sound { get; init; }

    /// <summary>Cells, and how high above the floor; null to stay.</summary>
    public float[]? At { get; init; }

    /// <summary>Where a picture or a new piece sets off.</summary>
    public float[]? From { get; init; }

    public int View { get; init; } = PieceView.OnLeftWall;

    public float Seconds { get; init; } = 0.6f;

    /// <summary>So many seconds after the others.</summary>
    public float Late { get; init; }

    /// <summary>How often it hops on its way, or where it is.</summary>
    public int Hops { get; init; }

    /// <summary>Of a hop, in units of the house.</summary>
    public float High { get; init; } = 0.12f;

    /// <summary>How far it turns, in degrees to the left.</summary>
    public float? Turns { get; init; }

    /// <summary>Whether a picture is gone as soon as it has arrived.</summary>
    public bool Passes { get; init; }

    public void Play(EventRoomDisplay stage)
    {
        if (Sound is not null)
            Zell.AudioManager.PlaySoundOneShotByName(Sound);
        if (Light is { } light)
            Shine(stage.Room, light);
        if (Piece is not null)
            Move(stage);
        if (Who is not null && stage.Find(Who) is { } figure)
            Play(stage, figure);
        if (Picture is not null)
            Fly(stage);
    }

    private static Vector2 Place(float[] at) => RoomOrder.Place(at[0], at[1]) + new Vector2(0, at.ElementAtOrDefault(2) * Iso.Rise);

    private void Shine(Group room, SKColor goal)
    {
        var before = room.Light;
        room.Count(0, 1, Seconds, part => room.Light = before.Mix(goal, part));
    }

    private void Move(EventRoomDisplay stage)
    {
        var piece = stage.Pieces.Where(each => each.ItemData.DataName == Piece).ElementAtOrDefault(Number);
        piece?.Owner.FinishTweens();
        if (At is null)
        {
            if (piece is not null)
                Go(piece.Owner, piece.Owner.Position);
            return;
        }
        var before = piece?.Owner.WorldPosition ?? stage.Room.WorldPosition + Place(From ?? At);
        piece ??= stage.Bring(Piece!);
        // Its cell decides what it hides; it may stand anywhere between cells.
        piece.Place(stage, Footprint.Of(piece.ItemData, new Cell((int)MathF.Round(At[0]), (int)MathF.Round(At[1])), View));
        piece.Owner.WorldPosition = before;
        var way = Go(piece.Owner, Place(At));
        if (Hops == 0 || High < Flight || piece.Owner is not Furnishing flying)
            return;
        flying.IsLifted = true;
        way.Then(() => flying.IsLifted = false);
    }

    private void Play(EventRoomDisplay stage, Figure figure)
    {
        figure.FinishTweens();
        if (Pose is not null && PoseSet.Find(Pose) is { } pose)
            figure.Pose = pose;
        if (Face is not null)
            figure.Expression = Face;
        if (Wears is not null)
            figure.Person = figure.Person.WearOver(Wears);
        if (At is null)
        {
            Go(figure, figure.Position);
            return;
        }
        var before = figure.WorldPosition;
        figure.Rise();
        figure.Position = RoomOrder.Place(At[0] + 0.5f, At[1] + 0.5f);
        figure.Facing = Facings.Of(View);
        stage.Stand(figure);
        var place = figure.Position;
        figure.WorldPosition = before;
        Go(figure, place);
    }

    private void Fly(EventRoomDisplay stage)
    {
        // Baked pictures stand on their place; icons have theirs in the middle, round which they turn.
        var isIcon = !Pictures.Has(Picture!);
        var sprite = new Sprite(isIcon ? Pictures.Icon(Picture!) : Pictures.Find(Picture!), Picture)
        {
            Touchable = false,
            Scale = new Vector2(Size),
            Position = isIcon ? new Vector2(-Size / 2, Size / 2) : default,
        };
        var flying = new Group(Picture!) { Order = RoomOrder.AboveAll, Position = Place(From ?? At ?? [3, 3]) };
        flying.Add(sprite);
        stage.Extras.Add(flying);
        if (At is null)
            return;
        var way = Go(flying, Place(At));
        if (Passes)
            way.Then(flying.Destroy);
    }

    private Tween Go(SceneObject what, Vector2 goal)
    {
        if (Turns is { } angle)
            what.TurnTo(angle, Seconds).Ease(Ease.Linear);
        if (Hops == 0)
            return what.MoveTo(goal, Seconds).Ease(Ease.OutSine);
        var from = what.Position;
        return what.Count(0, 1, Seconds, part => what.Position = Vector2.Lerp(from, goal, part) + new Vector2(0, High * MathF.Abs(MathF.Sin(part * Hops * MathF.PI))))
            .Ease(Ease.Linear);
    }
}
