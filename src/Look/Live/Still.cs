using Marivel.Host;
using Marivel.Look.People;
using Marivel.Look.Pets;
using Marivel.Look.Rig;

namespace Marivel.Look;

/// <summary>Somebody who holds still for a picture: painted as a whole, and sharp from however near. Two who touch are one.</summary>
public sealed class Still : Group, IStanding
{
    /// <summary>How far a picture reaches to the sides, up and down from where somebody stands.</summary>
    private const int Aside = 330, Above = 470, Below = 90;

    private const float ShadowRadius = 46;

    private readonly Sprite shadow = new(name: "Shadow") { Order = -1 }, cover = new(name: "Cover") { Order = 1 };

    private Still(string name, Action<SKCanvas> body, Action<SKCanvas>? over, float shade, float apart = 0)
        : base(name)
    {
        shadow.Picture = Paint("shadow", canvas =>
        {
            for (var side = apart > 0 ? -1 : 1; side <= 1; side += 2)
                Figures.Shade(canvas, side * apart / 2, 0, shade, 1.4f);
        });
        Add(shadow);
        Add(new Sprite(Paint(name, body), "Body"));
        Add(cover);
        if (over is not null)
            Add(new Sprite(Paint(name, over), "Over") { Order = 2 });
    }

    SKRect IStanding.Ground
    {
        get
        {
            var middle = RoomOrder.CellAt(Position);
            return SKRect.Create(middle.X - 0.5f, middle.Y - 0.5f, 1, 1);
        }
    }

    public static Still Of(Sitter sitter, PoseSet pose, Facing facing, bool second = false)
    {
        var (side, held) = (facing.Side(), sitter.Take(pose));
        var stance = held.At(side, second);
        return new Still(pose.Name, Draw(null), stance.Over == "" ? null : Draw(stance.Over), ShadowRadius);

        Action<SKCanvas> Draw(string? only) => canvas =>
        {
            using var turned = canvas.At(0, 0, 0, facing.IsMirrored() ? -1 : 1, 1);
            sitter.Dress(held, side).Draw(canvas, stance, only);
        };
    }

    /// <summary>Two people who touch.</summary>
    /// <param name="apart">Between them, in pixels of the pictures.</param>
    public static Still Of(Sitter left, Sitter right, PoseSet pose, float apart) => new(
        pose.Name,
        canvas => Duo.Draw(canvas, (left.Dress(left.Take(pose), Side.Front), pose.Front), (right.Dress(right.Take(pose), Side.Front), pose.Front), apart),
        null,
        ShadowRadius,
        apart);

    public static Still Of(Species kind, Coat coat, string posture, Facing facing) => new(
        posture,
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
        (Order, cover.Picture, cover.Position) = (seat.Order, seat.Cover, -seat.Position);
        shadow.Active = false;
    }

    private static Picture Paint(string name, Action<SKCanvas> paint) => new(name, new SKSizeI(2 * Aside, Above + Below), scale => Paper.Draw((int)MathF.Ceiling(2 * Aside * scale), (int)MathF.Ceiling((Above + Below) * scale), canvas =>
    {
        canvas.Scale(scale);
        canvas.Translate(Aside, Above);
        paint(canvas);
    }), new SKPoint(Aside, Above));
}

/// <summary>Who holds still, and in what mood.</summary>
/// <param name="Retouch">Has the last word on what is worn.</param>
/// <param name="Mood">That of the pose if null.</param>
public sealed record Sitter(Person Person, Func<IEnumerable<Cutout>, IEnumerable<Cutout>>? Retouch = null, Expression? Mood = null)
{
    /// <summary>The pose in this mood, with what is usually carried where the hands are free.</summary>
    internal PoseSet Take(PoseSet pose) =>
        pose.Holding(pose.On == Rest.Floor && pose.Prop is null && !Poses.Pairs.Contains(pose) ? Person.Item : null) with { Expression = Mood ?? pose.Expression };

    internal Doll Dress(PoseSet pose, Side side)
    {
        var doll = pose.Dress(pose.On == Rest.Tub ? Person.Undressed() : Person, side);
        return Retouch is null ? doll : new Doll(side, Person.Build.Frame).Wear(Retouch(doll.Cutouts));
    }
}
