using Marivel.Host;
using Marivel.Look.People;
using Marivel.Look.Rig;

namespace Marivel.Look;

/// <summary>A dressed person. Change <see cref="Person"/>, pose, mood or facing at any time; the old look stays until the new one is painted.</summary>
public sealed class Figure : Puppet
{
    private const float BreathSeconds = 3.8f, BlinkSeconds = 0.13f, ShadowRadius = 46;

    private readonly Wearer front, back;
    private readonly Joints joints = new();
    private readonly Random random;
    private Picture? open, shut;
    private bool isDressed, wasSeen;
    private double clock;
    private float untilBlink, untilShift, lean, leanGoal;

    public Figure(Person person, string? name = null)
        : base(name)
    {
        random = new Random(Id);
        (front, back) = (new Wearer("FrontSet", ""), new Wearer("BackSet", "_rear"));
        Add(front.Set);
        Add(back.Set);
        ShadeBelow(ShadowRadius);
        clock = Phase * BreathSeconds;
        (untilBlink, untilShift) = (1 + 3 * Phase, 2 + 4 * Phase);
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
            field = value;
            Change();
        }
    }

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
        var (person, side, mood) = (Pose.On == Rest.Tub ? Person.Undressed() : Person, Facing.Side(), Expression ?? Pose.Expression);
        var pose = Pose.Holding(Pose.On == Rest.Floor && Pose.Prop is null ? person.Item : null) with { Expression = mood };
        var retouch = Retouch;
        Paint(() => Layers(person, pose, side, retouch), side, pictures => PutOn(pose, side, person.Build.Frame, pictures));
    }

    protected override void Move(float seconds)
    {
        clock += seconds;
        wasSeen |= isDressed;
        Blink(seconds);
        Shift(seconds);
        Place(seconds);
    }

    /// <summary>All that is worn, and last the face with its eyes shut.</summary>
    private static IEnumerable<Cutout> Layers(Person person, PoseSet pose, Side side, Func<IEnumerable<Cutout>, IEnumerable<Cutout>>? retouch)
    {
        var worn = pose.Dress(person, side).Cutouts;
        var layers = retouch?.Invoke(worn) ?? worn;
        return side == Side.Front ? [.. layers, person.Blink(pose.Expression) with { Layer = "Blink" }] : layers;
    }

    private void PutOn(PoseSet pose, Side side, Frame frame, IReadOnlyList<(Cutout Layer, Picture? Picture)> pictures)
    {
        var (seen, hidden) = side == Side.Front ? (front, back) : (back, front);
        foreach (var (layer, sprite) in seen.Sprites)
            sprite.Picture = null;
        foreach (var (layer, picture) in pictures)
        {
            if (layer.Layer == "Blink")
                shut = picture;
            else if (seen.Sprites.TryGetValue(layer.Layer, out var sprite))
                sprite.Picture = picture;
        }
        open = seen.Sprites[LayerTable.Face].Picture;
        seen.Sort(pose.At(side), OverCover);
        (seen.Set.Active, hidden.Set.Active) = (true, false);
        seen.Set.Scale = new Vector2(Facing.IsMirrored() ? -frame.Height : frame.Height, frame.Height);
        joints.Take(pose, side, frame, atOnce: !wasSeen);
        isDressed = true;
        Place(0);
    }

    private void Place(float seconds)
    {
        if (!isDressed)
            return;
        var set = front.Set.Active ? front : back;
        joints.Move(seconds, Wave(Pose.Tempo), Wave(BreathSeconds), Pose.On == Rest.Floor ? lean : 0);
        foreach (var (sprite, joint, upright) in set.Hung)
        {
            if (sprite.Active)
                joints.Put(sprite, joint, upright);
        }
    }

    private float Wave(float length) => 0.5f - 0.5f * MathF.Cos((float)(clock % length) / length * MathF.Tau);

    private void Blink(float seconds)
    {
        untilBlink -= seconds;
        if (untilBlink < -BlinkSeconds)
            untilBlink = 2 + 4 * random.NextSingle();
        front.Sprites[LayerTable.Face].Picture = untilBlink < 0 && shut is not null ? shut : open;
    }

    private void Shift(float seconds)
    {
        untilShift -= seconds;
        if (untilShift < 0)
        {
            untilShift = 4 + 6 * random.NextSingle();
            leanGoal = leanGoal > 0 ? -random.NextSingle() : random.NextSingle();
        }
        lean += (leanGoal - lean) * (1 - MathF.Exp(-2.2f * seconds));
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
                var sprite = new Sprite(name: names[^1] + ending);
                var parent = names.Length > 1 ? new SceneObject(names[0]) : Set;
                if (parent != Set)
                    Set.Add(parent);
                parent.Add(sprite);
                Sprites[layer] = sprite;
                Hung.Add((sprite, joint, layer.StartsWith("Item_", StringComparison.Ordinal)));
            }
        }

        public SceneObject Set { get; }

        public Dictionary<string, Sprite> Sprites { get; } = [];

        public List<(Sprite Sprite, Joint Joint, bool Upright)> Hung { get; } = [];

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
