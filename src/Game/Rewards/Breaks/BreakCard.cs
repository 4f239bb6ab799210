using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>Fills the window for a few seconds, in which the player's pet plays a little scene. It lies above everything and is no popup.</summary>
internal sealed class BreakCard : Component, IInTheWay
{
    private const float Seconds = 5, LeaveSeconds = 0.3f;
    private const float RingSize = 680, Zoom = 550, SparkleHeight = 0.72f;

    /// <summary>With something to play with, all is seen from a little further away, and the pet keeps behind it.</summary>
    private const float ZoomOnBoth = 430, Behind = 0.16f;

    /// <summary>So far away pointed ears don't look out beyond the ring.</summary>
    private const float ZoomOnPointed = 0.8f;

    private readonly BreakScene scene;
    private readonly Action<bool> ended;
    private readonly PetFigure pet;
    private readonly Ring ring = new(Palette.Coral, RingSize);
    private readonly Sprite sparkle;
    private readonly Furnishing? thing;

    private float passed;
    private bool isOver;

    private BreakCard(BreakScene scene, Action<bool> ended)
    {
        this.scene = scene;
        this.ended = ended;
        (pet, var name) = PlayersPet.OfToday();
        sparkle = new Sprite(Pictures.Icon("sparkle", Palette.Ivory)) { Active = scene.Thing is null, Order = -1 };
        thing = scene.Thing is { } piece ? new Furnishing(piece) : null;
        var title = new Label(style: Letters.Title(56, Palette.Teal.Rich(0.7f)))
        {
            Place = Place.Middle(0, 270),
            Source = () => L("Break_Title", Markup.Literal(name)),
            TextAlign = Align.Middle,
        };
        new Canvas("Break")
        {
            Layer = SortingLayer.OverUI,
            Order = 1000,
            Children =
            {
                new Stack
                {
                    Place = Place.Fill,
                    BlocksTouches = true,
                    Children =
                    {
                        UIBackgroundData.Cloth("BG_Break"),
                        new Panel { Skin = HousePlates.Seam, Place = Place.Fill, BlocksTouches = false },
                        new Image(HousePlates.Twinkles) { Place = Place.Fill, Fit = Fit.Cover, BlocksTouches = false },
                        Rug(),
                        title,
                        new Label(style: Letters.Heading(36)) { Place = Place.Middle(0, 338), Key = "Break_Text", TextAlign = Align.Middle },
                        new PushButton("Break_Leave", Style.Plain) { Name = "Leave", Place = Place.Middle(0, 432), Height = 88, MinWidth = 288, OnClick = Leave },
                    },
                },
            },
        }.Add(this);
    }

    public static Canvas Make(BreakScene scene, Action<bool> ended) => (Canvas)new BreakCard(scene, ended).Owner;

    protected override void OnEnable()
    {
        Pointer.Back.Add(Leave);
        Zell.AudioManager.Engine?.IsHushed = true;
    }

    /// <summary>It stands still while the window is minimised.</summary>
    protected override void OnFrame()
    {
        passed += Time.UnscaledDelta;
        var part = Math.Min(1, passed / Seconds);
        ring.Value = part;
        scene.Play(pet, part);
        if (pet.Posture == "Sleep" && thing?.Seats is [var bed, ..] && pet.Parent != bed)
            pet.Sit(bed);
        sparkle.Position = new Vector2(scene.NextPlace(part), SparkleHeight);
        sparkle.Scale = new Vector2(0.28f + 0.05f * MathF.Sin(passed * 9));
        if (passed >= Seconds)
            End(true);
    }

    protected override void OnDisable()
    {
        Pointer.Back.Remove(Leave);
        Zell.AudioManager.Engine?.IsHushed = false;
    }

    /// <summary>Where the pet plays, the time that is left around it.</summary>
    private Stack Rug()
    {
        var stage = new Diorama(pet, sparkle) { Place = Place.Middle(), Width = RingSize, Height = RingSize, Zoom = Zoom, Look = new Vector2(0, 0.3f), BlocksTouches = false };
        if (thing is not null)
        {
            thing.Put(0, 0);
            // A basket hides who walks behind it; out of a bowl one eats from above.
            thing.Order = thing.Seats.Count > 0 ? 1 : -1;
            thing.Position = new Vector2(scene.ThingAt, -0.24f);
            pet.Position = new Vector2(0, Behind);
            stage.Zoom = ZoomOnBoth;
            stage.Ground.Add(thing);
        }
        if (pet.Coat.Pointed)
            stage.Zoom *= ZoomOnPointed;
        var rug = new Image(HousePlates.PlayRug) { Place = Place.Middle(), Width = RingSize - 90, Height = RingSize - 90 };
        var shadow = new Panel { Skin = HousePlates.RoundShadow, Place = Place.Fill, BlocksTouches = false };
        return new Stack { Place = Place.Middle(0, -136), Width = RingSize, Height = RingSize, BlocksTouches = false, Children = { shadow, rug, stage, ring } };
    }

    private void Leave() => End(false);

    private void End(bool completed)
    {
        if (isOver)
            return;
        isOver = true;
        // Whoever clicks as it ends means the break, and nothing that is for sale behind it.
        ((Canvas)Owner).FadeTo(0, LeaveSeconds).Unscaled().Then(Owner.Destroy);
        ended(completed);
    }
}
