using Marivel.Game.People;
using Marivel.Look.Scenery;

namespace Marivel.Game.Minigames;

/// <summary>Carry a tower of parcels to the mailbox in time, but not so fast that it falls.</summary>
internal sealed class AmazingBoxData : BaseMinigameData
{
    /// <summary>How many times their usual size people have on the street.</summary>
    public const float Size = 3.4f;

    private const float StreetLeft = -8, StreetBeyond = 14, EyeHeight = 3.5f, HalfView = 4.91f, MailboxAhead = 3.2f;

    public override string Name => "BoxDelivery";

    /// <summary>Seconds for the whole way.</summary>
    public float GameTime { get; init; }

    /// <summary>Units to the mailbox.</summary>
    public float Way { get; init; }

    /// <summary>Units a second, in both directions.</summary>
    public float MaxSpeed { get; init; }

    /// <summary>For a tilt of 1 g.</summary>
    public float Acceleration { get; init; }

    /// <summary>From this speed on the tower sways, and everything goes twice as quickly.</summary>
    public float WarningSpeedThreshold { get; init; }

    /// <summary>From this speed on it falls after <see cref="FallingGraceTime"/>.</summary>
    public float DangerSpeedThreshold { get; init; }

    public float FallingGraceTime { get; init; }

    /// <summary>How quickly the view catches up.</summary>
    public float CameraSpeed { get; init; }

    public override Control MakeCover()
    {
        var (figure, _) = MakeCarrier();
        return new Diorama(figure) { Place = Place.Fill, Zoom = 208, Look = new Vector2(0.12f, 0.86f), BlocksTouches = false };
    }

    public override SceneObject MakeGame()
    {
        var (figure, tower) = MakeCarrier();
        figure.Scale = new Vector2(Size);
        var sign = new WarningSign();
        var guy = new DeliveryGuy { Figure = figure, Tower = tower, Sign = sign };
        var walker = new Group("DeliveryGuy") { Order = 4, Children = { new SpeedLines(guy), figure, sign } }.With(guy);
        var mailbox = new Sprite(Parcels.Mailbox, "Mailbox") { Order = 2, Scale = new Vector2(Size * 0.8f), Position = new Vector2(Way + MailboxAhead, 0) };
        var right = Way + StreetBeyond;
        var order = StreetView.Shuffle((int)MathF.Ceiling((right - StreetLeft) / StreetView.StretchWidth), Device.Current.Random);
        var eye = new Camera { Position = new Vector2(0, EyeHeight), Size = HalfView };
        return new SceneObject("Delivery") { Children = { eye, new StreetView(StreetLeft, order), mailbox, walker } }
            .With(new AmazingBoxMinigame { MinigameCamera = eye, DeliveryGuy = guy, Mailbox = mailbox, LeftScreenLimit = StreetLeft, RightScreenLimit = right });
    }

    public override Control MakeInterface() => (Control)new AmazingBoxUIController(this).Owner;

    /// <summary>The player's own character, in the cap of those who deliver.</summary>
    public static Figure MakeCourier()
    {
        const string cap = "hat_010";
        var actor = Couple.MainCharacter();
        actor.LoadVisualData();
        var figure = (Figure)actor.Owner;
        var hat = figure.Person.WearOver(cap).Hat;
        actor.LoadConfigurationByName(cap);
        actor.LoadConfigurationByName("No Item");
        figure.Person = figure.Person with { Hat = hat };
        return figure;
    }

    private static (Figure Figure, DeliveryTower Tower) MakeCarrier()
    {
        var (figure, tower) = (MakeCourier(), new DeliveryTower());
        figure.Pose = Look.People.Poses.Loaded;
        figure.Swing = 0;
        figure.Add(tower.With(new InHands(figure, tower)));
        return (figure, tower);
    }

    /// <summary>Keeps the tower behind the near hand.</summary>
    private sealed class InHands(Figure figure, DeliveryTower tower) : Component
    {
        protected override void OnFrame() => tower.Order = figure.HeldOrder;
    }
}
