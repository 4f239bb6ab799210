using Marivel.Host;
using Marivel.Look.Rig;

namespace Marivel.Look;

/// <summary>A person or pet made of sprites, one a layer, that stands on its place or rests on furniture. It sorts as one thing.</summary>
public abstract class Puppet : Group, IStanding
{
    private const int CoverOrder = 1000;
    private const float Breadth = 0.6f;
    private readonly Sprite shadow = new(name: "Shadow") { Order = -1, Opacity = 0, Touchable = false };
    private readonly Sprite cover = new(name: "Cover") { Order = CoverOrder, Touchable = false };
    private readonly Dictionary<string, Picture?> looks = [];
    private int outfits;

    protected Puppet(string? name)
        : base(name)
    {
        Add(shadow);
        Add(cover);
        // Whoever aims at somebody and hits the gap beside their arm means them all the same.
        Add(HitArea.Where(point => Math.Abs(point.X) <= Breadth / 2 && point.Y >= 0 && point.Y <= Crown.Y, "Body"));
        Add(new Life(this));
        Rhythm = new Rhythm(SeenScale);
    }

    public Facing Facing
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Change();
        }
    } = Facing.FrontRight;

    /// <summary>Whether it breathes, blinks and moves.</summary>
    public bool IsLively { get; set; } = true;

    /// <summary>Right above the head, from the puppet's place.</summary>
    public abstract Vector2 Crown { get; }

    private protected Rhythm Rhythm { get; }

    /// <summary>Whether what <see cref="Stir"/> began is still under way.</summary>
    protected abstract bool IsStirring { get; }

    SKRect IStanding.Ground
    {
        get
        {
            var middle = RoomOrder.CellAt(Position);
            return SKRect.Create(middle.X - 0.5f, middle.Y - 0.5f, 1, 1);
        }
    }

    /// <summary>Layers with at least this order lie over the furniture that covers the body.</summary>
    protected static int OverCover => CoverOrder + 1;

    /// <param name="head">The middle of the head, in pixels of the pictures.</param>
    /// <param name="height">From there to its top.</param>
    protected Vector2 Above(SKPoint head, float height, float scale) =>
        new Vector2(Facing.IsMirrored() ? -head.X : head.X, height - head.Y) * scale / Drawing.Iso.PixelsPerUnit;

    /// <summary>Sits down: turns as the piece does, and lets it cover what it should.</summary>
    public void Sit(Seat seat)
    {
        seat.Add(this);
        Position = default;
        Order = seat.Order;
        cover.Picture = seat.Cover;
        cover.Position = -seat.Position;
        shadow.Active = false;
        Facing = seat.Facing;
    }

    /// <summary>Sits down on top of everything, such as of a quilt or foam. What is nearer from behind, such as a headboard, hides it all the same.</summary>
    public void LieOn(Seat seat)
    {
        Sit(seat);
        if (seat.Facing.Side() == Side.Front)
            cover.Picture = null;
    }

    /// <summary>Stands on the floor again, wherever it is put.</summary>
    public void Rise()
    {
        cover.Picture = null;
        shadow.Active = true;
    }

    /// <summary>Looks at once if it only blinks, so that no photo shows it with its eyes shut.</summary>
    public void OpenEyes()
    {
        if (!IsLively || !Rhythm.IsBlinking)
            return;
        Rhythm.OpenEyes();
        Move(0);
    }

    /// <summary>Its looks were changed. Those who are not in the scene dress when they come into it.</summary>
    protected void Change()
    {
        if (IsActive)
            Dress();
    }

    /// <summary>Paints what is worn on another thread, then puts it on all at once.</summary>
    protected abstract void Dress();

    /// <summary>Begins one of the things that somebody does of themselves every few seconds.</summary>
    protected abstract void Stir();

    /// <summary>One frame of life.</summary>
    protected abstract void Move(float seconds);

    protected void ShadeBelow(float radius) => shadow.Picture = LayerPictures.Shadow(radius);

    /// <summary>Finds or paints the pictures of some layers and hands them over, unless others were asked for meanwhile.</summary>
    protected void Paint(Func<IEnumerable<Cutout>> layers, object kind, Action<IReadOnlyList<(Cutout Layer, Picture? Picture)>> done)
    {
        var (ticket, scale) = (++outfits, SeenScale());
        Background.Run(
            () => layers().Select(layer => (layer, LayerPictures.Get(layer, kind, scale))).ToList(),
            pictures =>
            {
                if (pictures is null || ticket != outfits || !IsAlive)
                    return;
                looks.Clear();
                foreach (var (layer, picture) in pictures)
                    looks[layer.Layer] = picture;
                done(pictures);
                shadow.Opacity = 1;
            });
    }

    /// <summary>The picture that was painted for a layer, or for the one whose place it takes if there is none.</summary>
    protected Picture? Look(string layer, string otherwise) => looks.GetValueOrDefault(layer) ?? looks.GetValueOrDefault(otherwise);

    /// <summary>Pixels of the window for one of the pictures.</summary>
    private float SeenScale()
    {
        var world = World;
        return MathF.Sqrt(world.M11 * world.M11 + world.M12 * world.M12) * Camera.Main.Zoom * Screen.PixelsPerUnit / Drawing.Iso.PixelsPerUnit;
    }

    private sealed class Life(Puppet puppet) : Component
    {
        protected override void OnEnable() => puppet.Dress();

        protected override void OnFrame()
        {
            if (!puppet.IsLively)
                return;
            if (puppet.Rhythm.Pass(Time.Delta, puppet.IsStirring))
                puppet.Stir();
            puppet.Move(Time.Delta);
        }

        protected override void OnDisable() => puppet.Rhythm.Leave();
    }
}
