using Marivel.Game.Items;
using Marivel.Look.Interface;
using Marivel.Look.Kit;
using static Marivel.Core.ParticleController;

namespace Marivel.Game.Rewards;

/// <summary>What the player's things come in.</summary>
/// <param name="Picture">What its pictures' names begin with.</param>
/// <param name="Colour">Instead of its coral.</param>
/// <param name="From">Where it hops over from, in the house's space; it falls from above if null.</param>
public sealed record Wrapping(string Picture, SKColor? Colour = null, Vector2? From = null)
{
    public static Wrapping Box { get; } = new("honey-gift");

    public static Wrapping Bag { get; } = new("honey-bag");

    internal Picture? Ready => Look("ready");

    internal Picture? Open => Look("open");

    private Picture? Look(string state) => Colour is { } colour ? Gifts.Dyed($"{Picture}-{state}-0", colour) : Pictures.Find($"{Picture}-{state}-0");
}

/// <summary>The plate on which things are revealed: the box drops, shakes and bursts, and out springs what is new.</summary>
public sealed class RevealStage : Stack
{
    // Seconds since the box began to fall.
    private const float Landed = 0.35f, Bursts = 0.8f, PieceSeconds = 0.35f, WordsAfter = 0.2f, WordsSeconds = 0.35f;
    private const float LegendaryBreath = 0.5f, SecondBurstAfter = 0.45f, FallHeight = 900;
    private const float HopHeight = 260, SmallBox = 0.35f;
    private const float MostHigh = 380, MostEnlarged = 2.4f, Ground = 170, Floor = 240;

    private readonly Image rays = new(HousePlates.Rays) { Fit = Fit.Cover, Place = Place.Fill, BlocksTouches = false };
    private readonly Image wrapping = new() { Place = Place.Middle(0, -40), Width = 420, Height = 420, BlocksTouches = false };
    private readonly Image plate = new(HousePlates.ServingPlate) { Place = Place.Middle(0, 90), Width = 800, Height = 440, BlocksTouches = false };
    private readonly NewClothes clothes = new();
    private readonly Thing piece = new() { Place = Place.Fill, MostEnlarged = MostEnlarged, BlocksTouches = false };
    private readonly Stack springing = new() { Width = 640, BlocksTouches = false };
    private readonly Row stars = new() { Place = Place.Top(228), Spacing = 16, Items = Align.End, BlocksTouches = false };
    private readonly Label name = new(style: Letters.Title(64, Palette.Plum))
    {
        Place = Place.Bottom(204),
        TextAlign = Align.Middle,
        MaxWidth = 1400,
        BlocksTouches = false,
    };
    private readonly Banner banner = new("Reveal_Title", Palette.Coral) { Place = Place.Top(64) };
    private readonly ParticleGroup confetti;
    private readonly Row buttons;

    /// <summary>From the middle to where the box sets off.</summary>
    private Vector2 start;

    /// <summary>The moments at which confetti will fly.</summary>
    private Queue<float> bursts = new();

    public RevealStage()
        : base("Reveal")
    {
        Place = Place.Fill;
        Tap = new Button("Beside") { Skin = Plates.Plain(SKColors.Transparent), Sound = null, IsForPointers = true, Place = Place.Fill };
        buttons = new Row { Place = Place.Bottom(56), Spacing = 32, Children = { PutUp, Wear, Next, More, Later } };
        springing.Add(piece);
        springing.Add(clothes);
        var thrown = Thrown();
        confetti = thrown.Get<ParticleGroup>()!;
        var light = new Image(HousePlates.Festivity) { Fit = Fit.Cover, Place = Place.Fill, BlocksTouches = false };
        foreach (var part in new Control[] { rays, light, Tap, thrown, plate, wrapping, springing, banner, stars, name, buttons })
            Add(part);
    }

    public Button Tap { get; }

    /// <summary>Where the thing that is revealed stands, in the house's space.</summary>
    public Vector2 PieceOnPlate => piece.WorldPosition;

    /// <summary>What is revealed.</summary>
    public string Title => name.Text;

    public PushButton PutUp { get; } = new("Reveal_Place", size: 44) { Name = "Place", Height = 112, TakesEnter = true };

    public PushButton Wear { get; } = new("Reveal_Wear", size: 44) { Name = "Wear", Height = 112, TakesEnter = true };

    public PushButton Next { get; } = new("Reveal_Next", size: 44) { Name = "Next", Height = 112, TakesEnter = true };

    public PushButton More { get; } = new("Reveal_More", Style.Fresh, "video") { Name = "More", Height = 112 };

    public PushButton Later { get; } = new("Reveal_Later", Style.Plain) { Name = "Later", Height = 112, TakesEnter = true };

    public Wrapping Wrapping { get; set; } = Wrapping.Box;

    public bool IsUnwrapping { get; private set; }

    /// <summary>Lets the first thing come out of its box.</summary>
    internal void Unwrap(Prize step)
    {
        clothes.TakeOff();
        Dress(step);
        wrapping.Active = true;
        wrapping.Picture = Wrapping.Ready;
        start = Start();
        Play(step, IsLegendary(step) ? Bursts + LegendaryBreath : Bursts);
    }

    /// <summary>Later things come without a box.</summary>
    internal void Follow(Prize step)
    {
        Dress(step);
        wrapping.Active = false;
        Play(step, 0);
    }

    public void Finish() => this.FinishTweens();

    public void ShowButtons(bool next, bool place, bool wear, bool more)
    {
        Next.Active = next;
        PutUp.Active = place;
        Wear.Active = wear;
        More.Active = more;
        Later.Active = !next;
        Later.Label.Key = place || wear ? "Reveal_Later" : "Reveal_Take";
        Later.Skin = place || wear || more ? Plates.Cushion(Style.Plain) : Plates.Cushion(Style.Main, size: 44);
    }

    internal static Diorama Thrown()
    {
        var thrown = new Diorama { Place = Place.Fill, BlocksTouches = false, Look = new(0, 0) };
        foreach (var (icon, ink) in new (string, SKColor?)[] { ("rating", null), ("heart", null), ("sparkle", Palette.Ivory) })
            thrown.Ground.Add(new Burst(Pictures.Icon(icon, ink)) { Count = 14, Speed = 8, Fall = 7, Life = 1.5f, Size = (0.7f, 0.4f) });
        return thrown.With(new ParticleGroup());
    }

    private static bool IsLegendary(Prize step) => step is PiecePrize { Rarity: WispItemRarity.Legendary };

    private Vector2 Start()
    {
        if (Wrapping.From is not { } from)
            return new Vector2(0, -FallHeight);
        wrapping.WorldPosition = from;
        return wrapping.Position;
    }

    private void Dress(Prize step)
    {
        rays.Color = RarityData.Of(step.Rarity).Rays;
        name.Text = step.Words;
        var worn = (step as ClothPrize)?.Cloth;
        piece.Active = worn is null;
        plate.Active = worn is null;
        clothes.Active = worn is not null;
        (piece.Picture, piece.Border) = step switch
        {
            PiecePrize { Item: var item } => (item.Icon, item.IconBorder),
            ClothPrize => (null, 0f),
            _ => (Pictures.Icon(step.Icon), 0),
        };
        if (worn is not null)
        {
            clothes.Wear(worn);
            Stand(NewClothes.High, Floor);
        }
        else if (piece.Picture is { } picture)
        {
            Stand(Math.Min(MostHigh, picture.IsPainted ? MostHigh / 2 : piece.MostEnlarged * (picture.Size.Height - 2 * piece.Border)), Ground);
        }
        stars.Clear();
        var count = step is PiecePrize ? (int)step.Rarity + 1 : 0;
        for (var star = 0; star < count; star++)
            stars.Add(new Icon("rating", count % 2 == 1 && star == count / 2 ? 96 : 76) { Floats = true });
    }

    /// <summary>Small things, too, stand on the middle of the plate.</summary>
    private void Stand(float high, float ground)
    {
        springing.Height = high;
        springing.Place = Place.Middle(0, ground - high / 2);
    }

    /// <param name="opening">Seconds until the box has burst; 0 where there is none.</param>
    private void Play(Prize step, float opening)
    {
        this.StopTweens();
        IsUnwrapping = true;
        bursts = new(IsLegendary(step) ? [opening, opening + SecondBurstAfter] : [opening]);
        var whole = opening + Math.Max(PieceSeconds, WordsAfter + WordsSeconds);
        this.Count(0, whole, whole, seconds => Pose(seconds, opening)).Ease(Ease.Linear).Then(End);
        Pose(0, opening);
        if (clothes.Active)
            clothes.Present(opening + PieceSeconds + WordsAfter);
    }

    /// <summary>Enter does what most players want next.</summary>
    private void End()
    {
        IsUnwrapping = false;
        Screen.Focus = new[] { PutUp, Wear, Next, Later }.First(static button => button.Active);
    }

    private void Pose(float seconds, float opening)
    {
        while (bursts.TryPeek(out var next) && next <= seconds)
        {
            bursts.Dequeue();
            Burst();
        }
        var fall = Part(seconds, 0, Landed);
        var shake = seconds < Landed || seconds > opening ? 0 : MathF.Sin((seconds - Landed) * 42) * (3 + 7 * Part(seconds, Landed, opening - Landed));
        wrapping.Position = Wrapping.From is null ? start * (1 - Ease.OutBounce(fall)) : start * (1 - fall) - new Vector2(0, 4 * HopHeight * fall * (1 - fall));
        wrapping.Angle = shake;
        wrapping.Opacity = 1 - Part(seconds, opening, 0.25f);
        wrapping.Scale = new Vector2((Wrapping.From is null ? 1 : float.Lerp(SmallBox, 1, fall)) + 0.35f * Part(seconds, opening, 0.25f));
        springing.Scale = new Vector2(Ease.OutBack(Part(seconds, opening, PieceSeconds)));
        var words = Ease.OutBack(Part(seconds, opening + WordsAfter, WordsSeconds));
        foreach (var each in new Control[] { stars, name, banner, buttons })
            each.Scale = new Vector2(words);
        var come = seconds > opening + WordsAfter;
        // Whoever has hurried the rest sees them only now.
        if (come && !buttons.Interactable)
            buttons.ComeAnew();
        buttons.Interactable = come;

        static float Part(float now, float from, float length) => length <= 0 ? 1 : Math.Clamp((now - from) / length, 0, 1);
    }

    private void Burst()
    {
        wrapping.Picture = Wrapping.Open;
        Zell.AudioManager.PlaySoundOneShotByName("BFD_ITEM");
        confetti.Play();
    }
}
