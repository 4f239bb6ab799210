using Marivel.Host;
using Marivel.Look.People;
using Marivel.Look.Rig;

namespace Marivel.Look;

/// <summary>A dressed person. Change <see cref="Person"/>, pose, mood or facing at any time; the old look stays until the new one is painted.</summary>
public sealed class Figure : Puppet
{
    private const float ShadowRadius = 46, LivesPose = 0.6f, LooksAbout = 0.6f;
    private const float StandingNeck = 236;
    private const float TiltSeconds = 0.9f, TurnSeconds = 0.45f, LeanSeconds = 1.1f;

    /// <summary>How far the head has turned once the eyes look there.</summary>
    private const float EyesAhead = 0.1f;

    /// <summary>How far into a pose's other half a page is in the air.</summary>
    private const float PageUp = 0.2f;

    private readonly Wearer front, back;
    private readonly Joints joints = new();
    private Wearer seen;
    private bool isDressed, wasSeen, isNewPose;
    private string posed = "";
    private Sway swing, lean, tilt, turn;
    private Bearing bearing;

    public Figure(Person person, string? name = null)
        : base(name)
    {
        front = new Wearer("FrontSet", "");
        back = new Wearer("BackSet", "_rear");
        seen = front;
        Add(front.Set);
        Add(back.Set);
        ShadeBelow(ShadowRadius);
        Person = person;
    }

    public Person Person
    {
        get;
        set
        {
            field = value;
            Change();
        }
    }

    public PoseSet Pose
    {
        get;
        set
        {
            field = value;
            Change();
        }
    } = Poses.Stand;

    /// <summary>The face; that of the pose if null.</summary>
    public Expression? Expression
    {
        get;
        set
        {
            // Each change begins the pose anew, and whoever walks would hardly move their legs.
            if (field == value)
                return;
            field = value;
            Change();
        }
    }

    /// <summary>Where the eyes rest; null while they wander.</summary>
    public Gaze? Gaze
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Glance(Rested);
        }
    }

    /// <summary>How far it is in the other half of its pose, 0 to 1, set by a game whose steps or beats it goes with; null while it moves by itself.</summary>
    public float? Swing { get; set; }

    /// <summary>Has the last word on what the layers show. Runs on another thread.</summary>
    public Func<IEnumerable<Cutout>, IEnumerable<Cutout>>? Retouch
    {
        get;
        set
        {
            field = value;
            Change();
        }
    }

    /// <summary>The order among its own sprites of what lies in its hands: before the body, behind the near hand.</summary>
    public int HeldOrder => seen.Sprites[ItemRecipe.Near].Order;

    /// <summary>From the floor to the top of hair and hat, when standing upright.</summary>
    public float Height => (StandingNeck + Person.Top * Skeleton.HeadScale) * Person.Build.Frame.Height / Drawing.Iso.PixelsPerUnit;

    public override Vector2 Crown
    {
        get
        {
            var (side, frame) = (Facing.Side(), Person.Build.Frame);
            return Above(Skeleton.Place(Joint.Neck, side, Pose.At(side), frame).MapPoint(0, -62), 58, frame.Height);
        }
    }

    /// <summary>Puts on garments by configuration name.</summary>
    public void Wear(params string[] names) => Person = Person.Wear(names);

    protected override void Dress()
    {
        var (person, side, mood) = (Person.On(Pose.On), Facing.Side(), Expression ?? Pose.Expression);
        var pose = Pose.Of(person) with { Expression = mood };
        var retouch = Retouch;
        Paint(() => Layers(person, pose, side, retouch), side, pictures => PutOn(pose, side, person.Build.Frame, pictures));
    }

    protected override bool IsStirring => swing.IsMoving || lean.IsMoving || tilt.IsMoving || turn.IsMoving;

    /// <summary>Goes on with what the pose is about, looks about or shifts the weight, and holds the head a little differently after it.</summary>
    protected override void Stir()
    {
        var side = Rested;
        tilt.Go(Rhythm.NextMood(), TiltSeconds);
        if (Pose.Beat is not null && Swing is null && (isNewPose || Rhythm.Happens(LivesPose)))
            swing.Go(1 - MathF.Round(swing.Value), Pose.Tempo / 2, Pose.Swings, Pose.Linger);
        else if (Gaze is null && turn.Value == 0 && Rhythm.Happens(LooksAbout))
            side = Rhythm.Happens(0.5f) ? 1 : -1;
        else
            lean.Go(Rhythm.NextMood(), LeanSeconds);
        isNewPose = false;
        Glance(side);
    }

    protected override void Move(float seconds)
    {
        wasSeen |= isDressed;
        swing.Pass(seconds);
        lean.Pass(seconds);
        tilt.Pass(seconds);
        turn.Pass(seconds);
        var face = Rhythm.IsBlinking ? Person.Shut : turn.Value < -EyesAhead ? Person.Aside : turn.Value > EyesAhead ? Person.Ahead : LayerTable.Face;
        seen.Sprites[LayerTable.Face].Picture = Look(face, LayerTable.Face);
        seen.Sprites[ItemRecipe.Near].Picture = Look(swing.Value is > PageUp and < 1 - PageUp ? ItemRecipe.InUse : ItemRecipe.Near, ItemRecipe.Near);
        Place(seconds);
    }

    private int Rested => Gaze switch { Marivel.Look.Gaze.Ahead => 1, Marivel.Look.Gaze.Aside => -1, _ => 0 };

    private void Glance(int side)
    {
        if (turn.Value == side)
            return;
        turn.Go(side, TurnSeconds);
        // Eyes shut for a moment as they turn.
        Rhythm.Blink();
    }

    /// <summary>All that is worn, and last what takes its place for a moment.</summary>
    private static IEnumerable<Cutout> Layers(Person person, PoseSet pose, Side side, Func<IEnumerable<Cutout>, IEnumerable<Cutout>>? retouch)
    {
        var worn = pose.Dress(person, side).Cutouts;
        var layers = retouch?.Invoke(worn) ?? worn;
        return [.. layers, .. person.Glances(pose.Expression, side), .. (pose.Prop ?? person.Item)?.Glances(side) ?? []];
    }

    private void PutOn(PoseSet pose, Side side, Frame frame, IReadOnlyList<(Cutout Layer, Picture? Picture)> pictures)
    {
        (seen, var hidden) = side == Side.Front ? (front, back) : (back, front);
        foreach (var (layer, sprite) in seen.Sprites)
            sprite.Picture = null;
        foreach (var (layer, picture) in pictures)
        {
            if (seen.Sprites.TryGetValue(layer.Layer, out var sprite))
                sprite.Picture = picture;
        }
        if (posed != pose.Name)
        {
            posed = pose.Name;
            isNewPose = true;
            swing = default;
            Rhythm.Hurry();
        }
        seen.Sort(pose.At(side), OverCover);
        seen.Set.Active = true;
        hidden.Set.Active = false;
        seen.Set.Scale = new Vector2(Facing.IsMirrored() ? -frame.Height : frame.Height, frame.Height);
        joints.Take(pose, side, frame, atOnce: !wasSeen);
        isDressed = true;
        Place(0);
    }

    private void Place(float seconds)
    {
        var next = new Bearing(Swing ?? swing.Value, Rhythm.Breath, lean.Value, tilt.Value, turn.Value);
        if (!isDressed || (next == bearing && !joints.IsChanging))
            return;
        bearing = next;
        joints.Move(seconds, bearing);
        foreach (var (sprite, joint, hold) in seen.Hung)
        {
            if (sprite.Active)
                joints.Put(sprite, joint, hold);
        }
    }

    /// <summary>The sprites of one side of the body, by layer.</summary>
    private sealed class Wearer
    {
        public Wearer(string name, string ending)
        {
            Set = new SceneObject(name) { Active = false };
            foreach (var (layer, joint) in LayerTable.InOrder("back l_arm l_leg r_leg hips seat torso lap r_arm head"))
            {
                var names = layer.Split('/');
                var sprite = new Sprite(name: names[^1] + ending) { Lingers = layer == LayerTable.Face };
                var parent = names.Length > 1 ? new SceneObject(names[0]) : Set;
                if (parent != Set)
                    Set.Add(parent);
                parent.Add(sprite);
                Sprites[layer] = sprite;
                Hung.Add((sprite, joint, HoldOf(layer)));
            }
        }

        public SceneObject Set { get; }

        public Dictionary<string, Sprite> Sprites { get; } = [];

        public List<(Sprite Sprite, Joint Joint, Hold Hold)> Hung { get; } = [];

        private static Hold HoldOf(string layer) => layer switch
        {
            "Item_l_hand" or ItemRecipe.Near => Hold.Upright,
            LayerTable.Face or "FaceDeco_c_front" => Hold.Face,
            _ => Hold.Fast,
        };

        /// <summary>Shows the layers that a pose uses, in its order.</summary>
        public void Sort(Pose pose, int over)
        {
            foreach (var sprite in Sprites.Values)
                sprite.Active = false;
            Show(pose.Order, 0);
            Show(pose.Over, over);
        }

        private void Show(string groups, int order)
        {
            foreach (var (layer, _) in LayerTable.InOrder(groups))
            {
                Sprites[layer].Order = order++;
                Sprites[layer].Active = Sprites[layer].Picture is not null;
            }
        }
    }
}
