using Marivel.Look.Scenery;

namespace Marivel.Game.Minigames;

/// <summary>A parcel with a face. It rides on the tower until it is dropped.</summary>
internal sealed class DeliveryBox : Group
{
    private const float DropForce = 5, Twirl = 200;

    private readonly Sprite card, face = new(name: "Face") { Order = 1, Position = new Vector2(0, -5 / Parcels.PixelsPerUnit) };
    private readonly int parcel;

    public DeliveryBox(int parcel)
        : base("Box")
    {
        this.parcel = parcel;
        card = new Sprite(Parcels.Box(parcel), "Card");
        Add(card);
        Add(face);
        Face = ParcelFace.Happy;
    }

    public float Height => Parcels.Sizes[parcel].Height / Parcels.PixelsPerUnit;

    public ParcelFace Face
    {
        get;
        set
        {
            field = value;
            face.Picture = Parcels.Face(value);
        }
    }

    public SKColor Color { set => card.Color = value; }

    public bool IsBroken
    {
        get;
        private set
        {
            field = value;
            card.Picture = Parcels.Box(parcel, value);
        }
    }

    /// <summary>Leaves the tower for the street, thrown up and to any side.</summary>
    public FallingBox Drop(SceneObject street, float scale, Random random)
    {
        var (place, sin) = (World, World.M12);
        street.Add(this);
        Scale = new Vector2(scale);
        Face = ParcelFace.Worried;
        Color = SKColors.White;
        var size = Parcels.Sizes[parcel];
        return new FallingBox(new Vector2(size.Width, size.Height) * scale / Parcels.PixelsPerUnit)
        {
            Position = place.Translation,
            Angle = MathF.Atan2(sin, place.M11) * 180 / MathF.PI,
            Velocity = new Vector2((random.NextSingle() - 0.5f) * DropForce, DropForce),
            Spin = (random.NextSingle() - 0.5f) * 2 * Twirl,
        };
    }

    public void Follow(FallingBox body)
    {
        Position = body.Position;
        Angle = body.Angle;
    }

    public void Break()
    {
        IsBroken = true;
        Face = ParcelFace.Dead;
    }
}
