using Marivel.Host;
using Marivel.Look.People;
using Marivel.Look.Rig;

namespace Marivel.Look.Kit;

/// <summary>Head and shoulders of somebody who is alive, cut off at its lower side. Pets are seen whole.</summary>
public sealed class Bust : Control
{
    /// <summary>In pixels of the figures: how far the neck, or a pet's ground or head, lies above the lower side.</summary>
    private const float Neck = 56, Ground = 15, Head = 46;

    private const float PersonZoom = 3.12f, PetZoom = 3.6f;
    private readonly Diorama stage = new() { Place = Place.Fill };
    private readonly Veil veil;

    public Bust()
        : base("Portrait")
    {
        BlocksTouches = false;
        Add(veil = new Veil(stage) { Place = Place.Fill });
    }

    /// <summary>Whoever was shown before is kept for the next time.</summary>
    public Puppet? Shown
    {
        get;
        set
        {
            if (field != value)
            {
                field?.Active = false;
                veil.Fall();
            }
            field = value;
            if (value is null)
                return;
            if (value.Parent != stage.Ground)
                stage.Ground.Add(value);
            value.Active = true;
            InvalidateLayout();
        }
    }

    protected override SKRect? ClipArea => new(-Size.X, -Size.Y, 2 * Size.X, Size.Y);

    protected override void Arrange()
    {
        if (Shown is { } shown)
        {
            stage.Zoom = (shown is Figure figure ? Math.Min(PersonZoom, Size.Y / HeightOf(figure.Person)) : PetZoom) * Drawing.Iso.PixelsPerUnit;
            shown.Facing = IsMirrored ? Facing.FrontLeft : Facing.FrontRight;
            stage.Look = new Vector2(Middle(shown), LowerSide(shown) + Size.Y / 2 / stage.Zoom);
        }
        base.Arrange();
    }

    /// <summary>The tallest hats and buns must fit, too.</summary>
    private static float HeightOf(Person person) => Neck + person.Top * Skeleton.HeadScale * person.Build.Frame.Height;

    private static SKPoint NeckOf(Figure figure)
    {
        var frame = figure.Person.Build.Frame;
        var neck = Skeleton.Place(Joint.Neck, Side.Front, figure.Pose.At(Side.Front), frame).MapPoint(0, 0);
        return new SKPoint(neck.X * frame.Height, -neck.Y * frame.Height);
    }

    private static float LowerSide(Puppet shown) => shown switch
    {
        Figure figure => NeckOf(figure).Y - Neck,
        PetFigure pet => -Math.Max(Ground, pet.Kind.Get(pet.Posture, Side.Front).Head.Y + Head) * pet.Kind.Scale,
        _ => 0,
    } / Drawing.Iso.PixelsPerUnit;

    private static float Middle(Puppet shown) =>
        shown is Figure figure ? (figure.Facing.IsMirrored() ? -1 : 1) * NeckOf(figure).X / Drawing.Iso.PixelsPerUnit : 0;
}
