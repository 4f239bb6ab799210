using Marivel.Game.House;
using Marivel.Look.Art;
using Marivel.Look.Drawing;
using Marivel.Look.People;

namespace Marivel.Game.Dates;

/// <summary>Something that changes at a place when a talk says so: one of a piece, a person, a picture, the light or a sound.</summary>
public sealed record StageChange
{
    /// <summary>A piece of furniture, which comes if there is none yet.</summary>
    public string? Piece { get; init; }

    /// <summary>Which of all such pieces.</summary>
    public int Number { get; init; }

    /// <summary>Somebody who is there.</summary>
    public string? Who { get; init; }

    /// <summary>What they do from now on.</summary>
    public string? Pose { get; init; }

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

    public void Play(EventRoomDisplay stage)
    {
        if (Sound is not null)
            Zell.AudioManager.PlaySoundOneShotByName(Sound);
        if (Light is { } light)
            Shine(stage.Room, light);
        if (Piece is not null && At is not null)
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
        var before = piece?.Owner.WorldPosition ?? stage.Room.WorldPosition + Place(From ?? At!);
        piece ??= stage.Bring(Piece!);
        // Its cell decides what it hides; it may stand anywhere between cells.
        piece.Place(stage, Footprint.Of(piece.ItemData, new Cell((int)MathF.Round(At![0]), (int)MathF.Round(At[1])), View));
        piece.Owner.WorldPosition = before;
        piece.Owner.MoveTo(Place(At), Seconds);
    }

    private void Play(EventRoomDisplay stage, Figure figure)
    {
        if (Pose is not null && PoseSet.Find(Pose) is { } pose)
            figure.Pose = pose;
        if (Wears is not null)
            figure.Wear(Wears);
        if (At is null)
            return;
        var before = figure.WorldPosition;
        figure.Rise();
        (figure.Position, figure.Facing) = (RoomOrder.Place(At[0] + 0.5f, At[1] + 0.5f), Facings.Of(View));
        stage.Stand(figure);
        var place = figure.Position;
        figure.WorldPosition = before;
        figure.MoveTo(place, Seconds);
    }

    private void Fly(EventRoomDisplay stage)
    {
        var picture = Pictures.Has(Picture!) ? Pictures.Find(Picture!) : Pictures.Icon(Picture!);
        var sprite = new Sprite(picture, Picture) { Order = RoomOrder.AboveAll, Touchable = false, Scale = new Vector2(Size), Position = Place(From ?? At ?? [3, 3]) };
        stage.Extras.Add(sprite);
        if (At is not null)
            sprite.MoveTo(Place(At), Seconds);
    }
}
