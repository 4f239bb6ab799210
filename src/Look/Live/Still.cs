using Marivel.Host;
using Marivel.Look.People;
using Marivel.Look.Pets;
using Marivel.Look.Rig;

namespace Marivel.Look;

/// <summary>Somebody who holds still for a picture and is painted as a whole. Two who touch are one.</summary>
public sealed class Still : Group, IStanding
{
    /// <summary>How far a picture reaches to the sides, up and down from where somebody stands.</summary>
    private const int Aside = 330, Above = 470, Below = 160;

    private const float ShadowRadius = 46;

    private readonly Sprite shadow = new(name: "Shadow") { Order = -1 }, cover = new(name: "Cover") { Order = 1 };

    private Still(string name, float scale, Action<SKCanvas> body, Action<SKCanvas>? over, float shade, float apart = 0)
        : base(name)
    {
        shadow.Picture = Paint("shadow", scale, canvas =>
        {
            for (var side = apart > 0 ? -1 : 1; side <= 1; side += 2)
                Figures.Shade(canvas, side * apart / 2, 0, shade, 1.4f);
        });
        Add(shadow);
        Add(new Sprite(Paint(name, scale, body), "Body"));
        Add(cover);
        if (over is not null)
            Add(new Sprite(Paint(name, scale, over), "Over") { Order = 2 });
    }

    SKRect IStanding.Ground
    {
        get
        {
            var middle = RoomOrder.CellAt(Position);
            return SKRect.Create(middle.X - 0.5f, middle.Y - 0.5f, 1, 1);
        }
    }

    /// <param name="scale">Pixels of the photograph for one of the pictures.</param>
    /// <param name="second">Whether in the other half of what the pose is about.</param>
    public static Still Of(float scale, Sitter sitter, PoseSet pose, Facing facing, bool second = false)
    {
        var (side, held) = (facing.Side(), sitter.Take(pose));
        var stance = held.At(side, second);
        return new Still(pose.Name, scale, Draw(null), stance.Over == "" ? null : Draw(stance.Over), ShadowRadius);

        Action<SKCanvas> Draw(string? only) => canvas =>
        {
            using var turned = canvas.At(0, 0, 0, facing.IsMirrored() ? -1 : 1, 1);
            sitter.Dress(held, side).Draw(canvas, stance, only);
        };
    }

    /// <summary>Two people who touch.</summary>
    public static Still Of(float scale, Sitter left, Sitter right, Pair pair) => new(
        pair.Name,
        scale,
        canvas => Duo.Draw(
            canvas, (left.Dress(left.Feel(pair.Left), Side.Front), pair.Left.Front), (right.Dress(right.Feel(pair.Right), Side.Front), pair.Right.Front), pair.Apart),
        null,
        ShadowRadius,
        pair.Apart);

    public static Still Of(float scale, Species kind, Coat coat, string posture, Facing facing) => new(
        posture,
        scale,
        canvas =>
        {
            using var turned = canvas.At(0, 0, 0, facing.IsMirrored() ? -1 : 1, 1);
            new PetPainter(kind, coat).Paint(canvas, posture, facing.Side());
        },
        null,
        ShadowRadius * kind.Scale);

    /// <summary>Sits on a piece, and lets it cover what it should.</summary>
    public void Sit(Seat seat)
    {
        seat.Add(this);
        Order = seat.Order;
        cover.Picture = seat.Cover;
        cover.Position = -seat.Position;
        shadow.Active = false;
    }

    private static Picture Paint(string name, float scale, Action<SKCanvas> paint)
    {
        var size = new SKSizeI((int)MathF.Ceiling(2 * Aside * scale), (int)MathF.Ceiling((Above + Below) * scale));
        return new Picture(name, size, () => Paper.Draw(size.Width, size.Height, canvas =>
        {
            canvas.Scale(scale);
            canvas.Translate(Aside, Above);
            paint(canvas);
        }), new SKPoint(Aside * scale, Above * scale), Drawing.Iso.PixelsPerUnit * scale);
    }
}

/// <summary>Where somebody looks without turning.</summary>
public enum Gaze
{
    AtCamera,

    /// <summary>To the side that they face.</summary>
    Ahead,

    /// <summary>To the other one.</summary>
    Aside,
}

/// <summary>Who holds still, and in what mood.</summary>
/// <param name="Retouch">Has the last word on what is worn.</param>
/// <param name="Mood">That of the pose if null.</param>
public sealed record Sitter(Person Person, Func<IEnumerable<Cutout>, IEnumerable<Cutout>>? Retouch = null, Expression? Mood = null, Gaze Gaze = Gaze.AtCamera)
{
    /// <summary>The pose in this mood, as this person takes it.</summary>
    internal PoseSet Take(PoseSet pose) => Feel(pose.Of(Person));

    internal PoseSet Feel(PoseSet pose) => pose with { Expression = Mood ?? pose.Expression };

    internal Doll Dress(PoseSet pose, Side side)
    {
        var doll = pose.Dress(Person.On(pose.On), side);
        var gaze = Gaze switch { Gaze.Ahead => Person.Ahead, Gaze.Aside => Person.Aside, _ => "" };
        doll.Wear(Person.Glances(pose.Expression, side).Where(face => face.Layer == gaze).Select(static face => face with { Layer = LayerTable.Face }));
        return Retouch is null ? doll : new Doll(side, Person.Build.Frame).Wear(Retouch(doll.Cutouts));
    }
}
