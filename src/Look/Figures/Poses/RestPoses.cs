using Marivel.Look.Rig;
using static Marivel.Look.Rig.Joint;

namespace Marivel.Look.People;

/// <summary>Poses on furniture: seats are 0.44 unit high, tables 0.72, mattresses 0.49.</summary>
public static class RestPoses
{
    private const string Seated = "back l_arm seat torso l_leg r_leg lap r_arm head";
    private const string ArmsOnLap = "back seat torso l_leg r_leg lap l_arm r_arm head";
    private const string ArmOverFace = "back seat torso l_leg r_leg lap r_arm l_upper head l_lower";
    private const string MugOverFace = "back seat torso l_leg r_leg lap l_arm r_upper head r_lower";
    private const string SeatedBack = "back l_leg r_leg l_arm seat torso r_arm head";
    private const string ArmsBehind = "back l_leg r_leg l_arm r_arm seat torso head";

    /// <summary>Hips on a seat, feet on the floor in front of it.</summary>
    private static readonly Pose Front = new() { [Hips] = (0, 2, 129), [RThigh] = (46, 1.06f), [RShin] = (-46, 1.18f), [LThigh] = (47, 1.04f), [LShin] = (-47, 1.1f), Order = Seated };
    private static readonly Pose Back = new() { [Hips] = (0, 2, 129), [RThigh] = (92, 0.77f), [RShin] = (-92, 1.18f), [LThigh] = (92, 0.77f), [LShin] = (-92, 1.14f), Order = SeatedBack };

    public static readonly PoseSet Sit = new("Sit",
        Front.With(new() { [Torso] = -2, [Neck] = 2, [RArm] = -2, [RForearm] = 48, [LArm] = 20, [LForearm] = 22 }),
        Back.With(new() { [RArm] = 14, [RForearm] = 30, [LArm] = -10, [LForearm] = 30 }))
    { On = Rest.Seat, Expression = Expression.Relaxed };

    public static readonly PoseSet Rejoice = new("Cheer on a seat",
        Front.With(new() { [Torso] = 2, [Neck] = 4, [RArm] = -142, [RForearm] = -18, [LArm] = 142, [LForearm] = 18, Order = ArmsOnLap }),
        Back.With(new() { [Neck] = -4, [RArm] = 142, [RForearm] = 18, [LArm] = -142, [LForearm] = -18, Order = ArmsBehind }))
    {
        On = Rest.Seat,
        Expression = Expression.Excited,
        LeftHand = Grip.Open,
        RightHand = Grip.Open,
        Tempo = 0.5f,
        Swings = PoseSet.Always,
        Beat = (new() { [RArm] = -112, [RForearm] = -52, [LArm] = 112, [LForearm] = 52 }, new() { [RArm] = 112, [RForearm] = 52, [LArm] = -112, [LForearm] = -52 }),
    };

    public static readonly PoseSet Doze = Sit with
    {
        Name = "Doze",
        Front = Sit.Front.With(new() { [Torso] = 3, [Neck] = 13 }),
        Back = Sit.Back.With(new() { [Neck] = 10 }),
        Expression = Expression.Sleep,
        Tempo = 3.6f,
        Swings = 1,
        Beat = (new() { [Neck] = 10 }, new() { [Neck] = 7 }),
    };

    public static readonly PoseSet Dine = new("Eat at a table",
        Front.With(new() { [Torso] = -4, [Neck] = -2, [RArm] = 22, [RForearm] = 34, [LArm] = (40, 0.84f), [LForearm] = 150, [LHand] = -30, Order = ArmOverFace }),
        Back.With(new() { [Torso] = -4, [Neck] = 2, [RArm] = 40, [RForearm] = 46, [LArm] = 10, [LForearm] = 120, Order = ArmsBehind }))
    { On = Rest.Seat, Expression = Expression.Eat, LeftHand = Grip.Holding, Prop = Props.Fork, Swings = 3, Linger = 0.5f, Beat = (new() { [LArm] = (36, 0.9f), [LForearm] = 76 }, new() { [Neck] = -3, [RForearm] = 40 }) };

    public static readonly PoseSet Type = new("Work at a desk",
        Front.With(new() { [Torso] = -5, [Neck] = -2, [RArm] = 24, [RForearm] = 44, [LArm] = 34, [LForearm] = 34, Order = ArmsOnLap }),
        Back.With(new() { [Torso] = -5, [Neck] = -2, [RArm] = 40, [RForearm] = 44, [LArm] = 12, [LForearm] = 60, Order = ArmsBehind }))
    { On = Rest.Seat, Prop = Items.None, Tempo = 0.36f, Swings = 12, Beat = (new() { [RForearm] = 54, [LForearm] = 25 }, new() { [RForearm] = 53 }) };

    public static readonly PoseSet Piano = new("Play the piano",
        Front.With(new() { [Torso] = -4, [Neck] = 3, [RArm] = 26, [RForearm] = 42, [LArm] = 40, [LForearm] = 34, Order = ArmsOnLap }),
        Back.With(new() { [Torso] = -4, [Neck] = 4, [RArm] = 48, [RForearm] = 36, [LArm] = -34, [LForearm] = 96, Order = ArmsBehind }))
    { On = Rest.Seat, Prop = Items.None, Expression = Expression.Sing, Swings = 7, Beat = (new() { [Torso] = 0, [Neck] = -4, [RArm] = 18, [RForearm] = 60, [LArm] = 46, [LForearm] = 22 }, new() { [Torso] = 0, [Neck] = -4, [RArm] = 38, [RForearm] = 56 }) };

    public static readonly PoseSet WatchTv = new("Watch TV",
        Front.With(new() { [Torso] = 5, [Neck] = -4, [RArm] = -4, [RForearm] = 98, [RHand] = 8, [LArm] = 6, [LForearm] = -102, Order = ArmsOnLap }),
        Back.With(new() { [Torso] = 4, [Neck] = -4, [RArm] = 16, [RForearm] = -104, [LArm] = -14, [LForearm] = 104, Order = ArmsBehind }))
    { On = Rest.Seat, Tempo = 2.2f, Swings = 1, Beat = (new() { [Neck] = -1 }, new() { [Neck] = -1 }) };

    public static readonly PoseSet Browse = new("Read on a seat",
        Front.With(new() { [Torso] = 2, [Neck] = -7, [RArm] = 4, [RForearm] = 92, [RHand] = 10, [LArm] = 70, [LForearm] = -106, Order = "back seat torso l_leg r_leg lap l_upper r_upper head l_lower r_lower" }),
        Back.With(new() { [Neck] = -6, [RArm] = (-36, 0.8f), [RForearm] = (110, 0.5f), [LArm] = 10, [LForearm] = 90, Order = ArmsBehind }))
    { On = Rest.Seat, LeftHand = Grip.Holding, RightHand = Grip.Holding, Prop = Items.Book, Swings = 1, Beat = (new() { [Neck] = -4, [LForearm] = -100 }, new() { [Neck] = -4 }), Expression = Expression.Relaxed };

    public static readonly PoseSet Sip = new("Drink something hot",
        Front.With(new() { [Torso] = 2, [Neck] = -3, [RArm] = -2, [RForearm] = 104, [LArm] = 20, [LForearm] = 22, Order = MugOverFace }),
        Back.With(new() { [Neck] = -3, [RArm] = 4, [RForearm] = (100, 0.55f), [LArm] = -10, [LForearm] = 30 }))
    { On = Rest.Seat, RightHand = Grip.Holding, Prop = Items.Mug, Expression = Expression.Relaxed, Tempo = 1.8f, Swings = 2, Linger = 1.3f, Beat = (new() { [Neck] = 3, [RArm] = 46, [RForearm] = 138 }, new() { [Neck] = 4, [RForearm] = (132, 0.8f) }) };

    /// <summary>Draw the tub, the person, the foam, then the groups in Over.</summary>
    public static readonly PoseSet Bathe = new("Bathe",
        new() { [Hips] = (4, 0, 152), [Torso] = (0, 0.75f), [Neck] = 3, [RArm] = -62, [RForearm] = 76, [LArm] = 66, [LForearm] = -22, Order = "hair l_arm torso r_arm head", Over = "r_arm head" },
        new() { [Hips] = (-4, 0, 152), [Torso] = (0, 0.75f), [Neck] = -3, [RArm] = 62, [RForearm] = -120, [LArm] = (-78, 0.9f), [LForearm] = (14, 0.8f), Order = "hair l_arm torso r_arm head" })
    { On = Rest.Tub, Tempo = 2.6f, Swings = 1, Expression = Expression.Relaxed, Beat = (new() { [Neck] = -2 }, new() { [Neck] = 2 }) };

    /// <summary>The quilt covers everything below the chest, so the rest is left out, and what hangs from the shoulders, too; seen from behind all but the head. That lies before whatever lies on the bed.</summary>
    public static readonly PoseSet Sleep = new("Sleep",
        new() { [Hips] = (63, 35, 150.5f), [Neck] = 6, [RArm] = -6, [RForearm] = 62, Order = "hair torso r_arm", Over = "face" },
        new() { [Hips] = (117, 42, 128), [Neck] = -4, Order = "face" })
    { On = Rest.Mattress, Tempo = 3.6f, Swings = 1, Expression = Expression.Sleep, Beat = (new() { [Torso] = (0, 1.03f), [Neck] = 4 }, new() { [Torso] = (0, 1.03f), [Neck] = -2 }) };

    public static readonly PoseSet LieIn = Sleep with { Name = "Lie in", Expression = Expression.Relaxed };

    public static readonly PoseSet[] All = [Sit, Rejoice, Doze, Dine, Type, Piano, WatchTv, Browse, Sip, Bathe, Sleep, LieIn];
}
