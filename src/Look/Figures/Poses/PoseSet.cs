using Marivel.Look.Rig;

namespace Marivel.Look.People;

/// <summary>Where a pose has its origin: on the floor between the feet, on the seat, on the mattress, or on the water.</summary>
public enum Rest { Floor, Seat, Mattress, Tub }

/// <summary>A pose for both sets, with the hand shapes, the face and the thing that go with it.</summary>
public sealed record PoseSet(string Name, Pose Front, Pose Back)
{
    public const int Always = int.MaxValue;

    public Rest On { get; init; }
    public Expression Expression { get; init; } = Expression.Normal;
    public Grip LeftHand { get; init; }
    public Grip RightHand { get; init; }
    public ItemRecipe? Prop { get; init; }

    /// <summary>Seconds from the first picture to the second and back.</summary>
    public float Tempo { get; init; } = 1.2f;

    /// <summary>What moves in a second picture; the game swings between the two every few seconds.</summary>
    public (Pose Front, Pose Back)? Beat { get; init; }

    /// <summary>How many ways it swings before it rests, and <see cref="Always"/> without rest. After an odd number it rests in the other picture.</summary>
    public int Swings { get; init; } = 4;

    /// <summary>Seconds that it stays in each picture on the way.</summary>
    public float Linger { get; init; }

    /// <summary>The pose of this name among the recipes, such as "HandOnHip"; null if there is none.</summary>
    public static PoseSet? Find(string name) => (typeof(Poses).GetField(name) ?? typeof(RestPoses).GetField(name))?.GetValue(null) as PoseSet;

    public Pose At(Side side, bool second = false)
    {
        var pose = side == Side.Front ? Front : Back;
        return second && Beat is { } beat ? pose.With(side == Side.Front ? beat.Front : beat.Back) : pose;
    }

    /// <summary>As somebody takes it: with what they carry where the hands are free, and with steps that their skirt allows.</summary>
    public PoseSet Of(Person person)
    {
        var pose = Holding(Prop is null ? person.On(On).Item : null);
        if (On != Rest.Floor || person.Skirt is not { } skirt)
            return pose;
        var widest = skirt.Stride(person.Build);
        return pose.Changed((each, _) => each.Striding(widest, skirt.Length));
    }

    /// <summary>The near arm as it carries a thing, without swinging it; for poses that leave it free, such as walking and cheering.</summary>
    public PoseSet Holding(ItemRecipe? item)
    {
        return item is not { IsRaised: true } ? this : Changed(Held);

        static Pose Held(Pose free, Side side)
        {
            // The far arm waves instead.
            if (free[Joint.RArm].Angle < -90 && free[Joint.LArm].Angle < 90)
                free = free.With(new() { [Joint.LArm] = -free[Joint.RArm].Angle, [Joint.LForearm] = -free[Joint.RForearm].Angle });
            var held = free.With(Poses.Carry.At(side), Joint.RArm, Joint.RForearm, Joint.RHand);
            return side == Side.Front ? held.HandInFront() : held;
        }
    }

    /// <summary>The same with an arm that waves, for those who sit; all others stand up straight for it.</summary>
    public PoseSet Waving() => On != Rest.Seat ? Poses.Wave : this with
    {
        Name = $"{Name}, waving",
        Front = Front.With(Poses.Wave.Front, Joint.RArm, Joint.RForearm, Joint.RHand),
        Back = Back.With(Poses.Wave.Back, Joint.LArm, Joint.LForearm, Joint.LHand),
        Expression = Poses.Wave.Expression,
        LeftHand = Poses.Wave.LeftHand,
        RightHand = Poses.Wave.RightHand,
        Prop = null,
        Beat = Poses.Wave.Beat,
        Tempo = Poses.Wave.Tempo,
        Swings = Poses.Wave.Swings,
        Linger = 0,
    };

    /// <summary>Puts a person into clothes and grip for this pose. A hand that carries something doesn't open for a wave or a dance.</summary>
    public Doll Dress(Person person, Side side)
    {
        var carries = Prop is null && person.Item is { Right.Length: > 0 };
        return (Prop is null ? person : person with { Item = Prop }).Dress(side, Expression, LeftHand, carries ? Grip.Holding : RightHand);
    }

    /// <summary>The same change made to all its pictures.</summary>
    private PoseSet Changed(Func<Pose, Side, Pose> change)
    {
        return this with
        {
            Front = Each(Side.Front),
            Back = Each(Side.Back),
            Beat = Beat is null ? null : (Each(Side.Front, second: true), Each(Side.Back, second: true)),
        };

        Pose Each(Side side, bool second = false) => change(At(side, second), side);
    }
}
