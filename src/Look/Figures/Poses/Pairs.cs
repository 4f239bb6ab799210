using Marivel.Look.Rig;
using static Marivel.Look.Rig.Joint;

namespace Marivel.Look.People;

/// <summary>Two who touch, each in a pose of their own. Both are written as if they looked to the right; the one on the right is mirrored.</summary>
/// <param name="Apart">Between their feet, in pixels of the pictures.</param>
public sealed record Pair(string Name, PoseSet Left, PoseSet Right, float Apart);

public static class Pairs
{
    /// <summary>One holds the other round the waist, who holds on to the neck. Their heads only just touch, so that both faces are seen.</summary>
    public static readonly Pair Hug = new("Hug",
        Poses.Hug with { Front = new() { [Torso] = 4, [Neck] = (-7, -8, 0), [RArm] = 60, [RForearm] = 16, [RHand] = 10, [LArm] = 76, [LForearm] = 16, [RThigh] = -3, [LThigh] = 1 } },
        Poses.Hug with { Front = new() { [Torso] = 3, [Neck] = (-8, -8, -1), [RArm] = 84, [RForearm] = 26, [LArm] = 70, [LForearm] = 30, [RThigh] = -4, [LThigh] = 2 } },
        103);

    public static readonly Pair Together = new("Together", Poses.Together, Poses.Together, 124);

    public static readonly Pair HoldHands = new("HoldHands", Poses.HoldHands, Poses.HoldHands, 166);

    /// <summary>Side by side and quite content.</summary>
    public static readonly Pair Cuddle = Side("Cuddle", new() { [Neck] = -4, [RArm] = -14, [RForearm] = 10, [RHand] = 0 }, 128);

    /// <summary>Chins up, as winners stand.</summary>
    public static readonly Pair Proud = Side("Proud", new() { [Torso] = 4, [Neck] = 9, [RArm] = -52, [RForearm] = 100, [RHand] = 30 }, 120);

    /// <summary>Something rises into the sky, and both point at it.</summary>
    public static readonly Pair LookUp = Side("LookUp", new() { [Torso] = 3, [Neck] = 9, [RArm] = -136, [RForearm] = -4, [RHand] = 0 }, 120);

    public static readonly Pair[] All = [Hug, Together, HoldHands, Cuddle, Proud, LookUp];

    /// <summary>One arm round the partner; the rest is as the pose says.</summary>
    private static Pair Side(string name, Pose pose, float apart)
    {
        var each = Poses.Together with { Front = Poses.Together.Front.With(pose) };
        return new(name, each, each, apart);
    }
}
