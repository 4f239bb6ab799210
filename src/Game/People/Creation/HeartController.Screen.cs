/*
 * Creates the controls of the heart page and ties them to the controller. The properties with
 * initializers, among them the title, the particles and the three actors, are filled before the
 * constructor's body runs, which is why the body can use them at once. The body adds the heart and
 * its animator, then gathers all in a Stack that carries the controller and the animator as
 * components. OnTap, OnStateChange and OnConfigurationEnds work on these same instances.
 */
using Marivel.Look.Kit;

namespace Marivel.Game.People;

public sealed partial class HeartController
{
    private const float Size = 440;

    internal HeartController()
    {
        // A control of its own inside the button, since two things change the size: taps swell the
        // picture, while the clips scale the button around it. The beat therefore does not undo
        // what the taps have added.
        Picture = new Icon("heart", Size) { Place = Place.Middle(), Floats = true };
        // The button is silent because OnTap plays "Tap" or "Success" itself.
        Heart = new Button("Heart") { Skin = Plates.Clear, Width = Size, Height = Size, Sound = null, Children = { Picture }, OnClick = OnTap };
        HeartAnimator = Beat();
        // Hands over the name of the clip that ended, by which OnStateEnded knows the closing from
        // a mere bump.
        HeartAnimator.Ended.Add(OnStateEnded);
        // Once dressed as somebody else, they would be seen so until their own looks are painted.
        MainActivity.Owner.Active = PartnerActivity.Owner.Active = PetActivity.Owner.Active = false;
        var sparks = new Diorama(Sparks("heart", 16), Sparks("star", 8)) { Place = Place.Fill, BlocksTouches = false, Look = new(0, -0.2f) };
        new Stack("Heart")
        {
            Place = Place.Fill,
            Children =
            {
                sparks.With(TapParticles),
                new Column { Place = Place.Middle(), Spacing = 40, Items = Align.Middle, Children = { Heart, Title } },
                Family,
            },
        }.With(this, HeartAnimator);
    }

    public Button Heart { get; }

    /// <summary>Swells with each tap.</summary>
    public Control Picture { get; }

    public Label Title { get; } = new(style: Letters.Title(64)) { Key = "heartTapFirst", OneLine = true, TextAlign = Align.Middle };

    /// <summary>Plays "HeartBump", "HeartCloseAnimation" when the heart opens, and "HeartClose" at the end.</summary>
    public Animator HeartAnimator { get; }

    public ParticleGroup TapParticles { get; } = new();

    /// <summary>
    /// OnFirstFrame draws one of these evenly; with three of each kind, cat and dog are equally
    /// likely.
    /// </summary>
    public IReadOnlyList<string> InitialPets { get; } = ["Cat000", "Cat001", "Cat002", "Dog000", "Dog001", "Dog002"];

    public NWispActorActivityController MainActivity { get; } = Couple.MainCharacter();

    public NWispActorActivityController PartnerActivity { get; } = Couple.Partner();

    public NWispActorPetActivityController PetActivity { get; } = NWispActorPetActivityController.Make();

    /// <summary>Shows all three together at the end.</summary>
    public Diorama Family { get; } = new() { Zoom = 400, Look = new(0, 0.86f), Place = Place.Fill, BlocksTouches = false };

    /// <summary>They fly out from behind the heart.</summary>
    private static Burst Sparks(string icon, int count) => new(Icon.Picture(icon)) { Count = count, Speed = 11, Fall = 9, Life = 1.1f, Size = (0.9f, 0.5f) };

    private Animator Beat()
    {
        return new Animator
        {
            Clips =
            [
                new("Beat", 1.1f, t => Swell(1 + 0.05f * MathF.Pow(MathF.Sin(t * MathF.PI), 4))) { Loops = true },
                new("HeartBump", 0.4f, t => Swell(1 + 0.22f * MathF.Sin(t * MathF.PI))) { Next = "Beat" },
                new("HeartCloseAnimation", 0.9f, t =>
                {
                    // Ease.InBack goes below 0 at first, so the heart draws together a little
                    // before it grows to 1.5.
                    Swell(1 + 0.5f * Ease.InBack(t));
                    Heart.Opacity = Title.Opacity = 1 - Ease.InQuad(t);
                }),
            ],
        };

        // Both directions alike, so the heart keeps its shape.
        void Swell(float size) => Heart.Scale = new Vector2(size);
    }
}
