using Marivel.Host;
using Marivel.Look.People;
using Marivel.Look.Rig;

namespace Marivel.Look;

/// <summary>Where the joints of a body are from moment to moment. Goes smoothly from pose to pose and allocates nothing.</summary>
internal sealed class Joints
{
    private const float ChangeSeconds = 0.3f;
    private const float LegLength = 119;

    /// <summary>How far eyes and mouth move over the head as it turns.</summary>
    private const float FaceReach = 3;

    private static readonly int count = Enum.GetValues<Joint>().Length;

    private readonly Turn[] before = new Turn[count], pose = new Turn[count], beat = new Turn[count], now = new Turn[count];
    private readonly (Vector2 At, float Degrees)[] places = new (Vector2, float)[count];
    private Side side;
    private Frame frame = new();
    private Rest rest;
    private bool isNew;
    private float turned, changed = ChangeSeconds;

    /// <summary>Whether the last pose has not been reached yet.</summary>
    public bool IsChanging => isNew || changed < ChangeSeconds;

    /// <summary>Changes to a pose, at once when the body turns round.</summary>
    public void Take(PoseSet set, Side side, Frame frame, bool atOnce)
    {
        now.CopyTo(before, 0);
        changed = atOnce || side != this.side ? ChangeSeconds : 0;
        this.side = side;
        this.frame = frame;
        rest = set.On;
        isNew = true;
        var (first, second) = (set.At(side), set.At(side, second: true));
        for (var i = 0; i < count; i++)
            (pose[i], beat[i]) = (first[(Joint)i], second[(Joint)i]);
    }

    /// <param name="seconds">Since the last time.</param>
    public void Move(float seconds, Bearing bearing)
    {
        isNew = false;
        turned = bearing.Turn;
        changed = Math.Min(ChangeSeconds, changed + seconds);
        var part = changed / ChangeSeconds;
        part = part * part * (3 - 2 * part);
        for (var i = 0; i < count; i++)
        {
            var turn = Between(pose[i], beat[i], bearing.Swing);
            now[i] = part < 1 ? Between(before[i], turn, part) : turn;
        }
        for (var i = 0; i < count; i++)
            places[i] = PlaceOf((Joint)i, Alive((Joint)i, now[i], bearing));
    }

    /// <summary>Puts a sprite that hangs on a joint in its place.</summary>
    public void Put(Sprite sprite, Joint joint, Hold hold)
    {
        var (at, degrees) = places[(int)joint];
        if (hold == Hold.Face)
            at += Turned(new Vector2(FaceReach * turned, 0), degrees);
        if (hold == Hold.Upright)
            (at, degrees) = (at + Turned(new Vector2(0, Skeleton.Palm), degrees), 0);
        sprite.Position = new Vector2(at.X, -at.Y) / Drawing.Iso.PixelsPerUnit;
        sprite.Angle = -degrees;
        sprite.Scale = hold == Hold.Upright ? Vector2.One : joint == Joint.Neck ? new Vector2(Skeleton.HeadScale) : new Vector2(1, now[(int)joint].Stretch);
    }

    private static Turn Between(Turn a, Turn b, float part) => new(
        float.Lerp(a.Angle, b.Angle, part), float.Lerp(a.X, b.X, part), float.Lerp(a.Y, b.Y, part), float.Lerp(a.Stretch, b.Stretch, part));

    private static Vector2 Turned(Vector2 way, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector2(way.X * cos - way.Y * sin, way.X * sin + way.Y * cos);
    }

    /// <summary>Breathing lifts chest and head; weight moves the hips while the feet stay where they are, or only the back of those who sit.</summary>
    private Turn Alive(Joint joint, Turn turn, Bearing bearing)
    {
        const float sway = 2.4f;
        var (breath, lean) = (bearing.Breath, rest == Rest.Mattress ? 0 : bearing.Lean);
        return joint switch
        {
            Joint.Hips when rest == Rest.Floor => turn with { X = turn.X + sway * lean },
            Joint.LThigh or Joint.RThigh when rest == Rest.Floor => turn with { Angle = turn.Angle - sway * lean / LegLength * 180 / MathF.PI },
            Joint.Torso => turn with { Angle = turn.Angle - 1.1f * lean, Stretch = turn.Stretch * (1 + 0.018f * breath) },
            Joint.Neck => turn with { Angle = turn.Angle + 1.9f * lean + 2.8f * bearing.Tilt },
            Joint.LArm or Joint.RArm => turn with { Angle = turn.Angle + 0.8f * lean, Y = turn.Y - 0.7f * breath },
            _ => turn,
        };
    }

    private (Vector2 At, float Degrees) PlaceOf(Joint joint, Turn turn)
    {
        var own = -turn.Angle - frame.Bend(joint);
        if (joint == Joint.Hips)
            return (new Vector2(Skeleton.Hips.X + turn.X, Skeleton.Hips.Y + turn.Y), own);
        var (parent, bone) = Skeleton.Bone(joint, side);
        var (at, degrees) = places[(int)parent];
        var way = new Vector2(bone.X + turn.X + frame.Shift(joint, bone.X), bone.Y * now[(int)parent].Stretch + turn.Y);
        return (at + Turned(way, degrees), degrees + own);
    }
}

/// <summary>How somebody holds themselves within their pose.</summary>
/// <param name="Swing">How far into the second half of the pose, 0 to 1.</param>
/// <param name="Breath">How full the chest is, 0 to 1.</param>
/// <param name="Lean">To which leg the weight lies, -1 to 1.</param>
/// <param name="Tilt">To which shoulder the head leans, -1 to 1.</param>
/// <param name="Turn">To which side the face turns, -1 to 1.</param>
internal readonly record struct Bearing(float Swing, float Breath, float Lean, float Tilt, float Turn);

/// <summary>How a sprite hangs on its joint: fast, as a thing that stays upright, or as a face that turns upon the head.</summary>
internal enum Hold { Fast, Upright, Face }
