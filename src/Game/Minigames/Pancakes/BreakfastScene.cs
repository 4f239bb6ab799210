using Marivel.Game.People;
using Marivel.Look.Art;
using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Minigames;

/// <summary>What becomes of the pancakes: one eats them all, they are shared, coughed over, or drip from the fork.</summary>
internal sealed class BreakfastScene : Component
{
    public const float Seconds = 3.2f;

    private const float Zoom = 150, Apart = 470, FirstBite = 0.5f, BiteEvery = 0.45f, BiteSeconds = 0.35f;
    private static readonly Vector2 mouth = new(2.7f, 2.1f);

    public required PancakeStack Pancakes { get; init; }

    /// <summary>Who gets the next one, -1 for the player and 1 for the partner; nobody wants spoiled ones.</summary>
    public required IReadOnlyList<int> Guests { get; init; }

    public static Control Make(PancakeRound round, bool isPerfect, bool isBurnt)
    {
        var pancakes = new PancakeStack();
        foreach (var status in round.Done)
            pancakes.Add(status);
        var table = new Diorama(new Sprite(Breakfast.Plate), pancakes) { Place = Place.Middle(0, 230), Zoom = Zoom };
        if (round.IsLost)
            table.Ground.Add(isBurnt ? Smoke() : Drips());
        var (player, partner) = (Poses.Eat, isPerfect ? Poses.Eat : Poses.Cheer);
        if (round.IsLost)
            (player, partner) = isBurnt ? (Poses.Fan, Poses.Think) : (Poses.Think, Poses.HandOnHip);
        Expression? mood = !round.IsLost ? null : isBurnt ? Expression.Argument : Expression.Disappointed;
        return new Stack("Breakfast")
        {
            Place = Place.Fill,
            RightToLeft = false,
            Children =
            {
                Person(Couple.MainCharacter(), player, mood, -Apart, Facing.FrontRight),
                Person(Couple.Partner(), partner, mood, Apart, Facing.FrontLeft),
                // Its edge keeps its place below them, however high the window is.
                new Panel { Skin = Plates.Plain(Palette.Wood.Pale(0.25f), 48), Place = Place.Between(0, 0.5f, 1, 1), Margin = (0, 200, 0, -60) },
                table,
            },
        }.With(new BreakfastScene { Pancakes = pancakes, Guests = round.IsLost ? [] : isPerfect ? [-1, 1] : [-1] });
    }

    protected override void OnFirstFrame()
    {
        if (Guests.Count > 0)
            Start(Eat());
    }

    private IEnumerator<Wait> Eat()
    {
        yield return Wait.Seconds(FirstBite);
        foreach (var (bite, pancake) in Pancakes.Children.Reverse().ToArray().Index())
        {
            pancake.MoveTo(mouth * new Vector2(Guests[bite % Guests.Count], 1), BiteSeconds).Ease(Ease.InOutSine);
            pancake.ScaleTo(0.1f, BiteSeconds).Ease(Ease.InCubic).Then(pancake.Destroy);
            yield return Wait.Seconds(BiteEvery);
        }
    }

    private static Diorama Person(NWispActorActivityController person, PoseSet pose, Expression? mood, float x, Facing facing)
    {
        person.LoadVisualData();
        var figure = (Figure)person.Owner;
        figure.Pose = pose;
        figure.Expression = mood;
        figure.Facing = facing;
        return new Diorama(figure) { Place = Place.Middle(x, 20), Width = 460, Height = 860, Zoom = 420, Look = new Vector2(0, 0.9f) };
    }

    private static Burst Smoke() => new(Puff.Picture)
    {
        Loops = true,
        PlaysWhenShown = true,
        Position = new Vector2(0, 1),
        Color = Palette.Plum.Pale(0.2f),
        Count = 16,
        Life = 1.8f,
        Speed = 1.6f,
        Spread = 80,
        Fall = -0.4f,
        Width = 1,
        Size = (2, 5),
    };

    /// <summary>A pancake that hangs over the others and loses itself drop by drop.</summary>
    private static SceneObject Drips() => new("Fork")
    {
        Position = new Vector2(0, 2.2f),
        Children =
        {
            new Burst(Puff.Picture)
            {
                Loops = true,
                PlaysWhenShown = true,
                Color = Palette.Butter.Rich(0.15f),
                Count = 14,
                Life = 0.7f,
                Speed = 0.1f,
                Fall = 7,
                Width = 0.9f,
                Size = (1.3f, 1),
            },
            new Pancake(Look.Scenery.Crust.Pale) { Scale = new Vector2(0.4f, 0.75f), Angle = 12 },
            new Sprite(Breakfast.Fork, "Prongs") { Order = 10, Angle = -24 },
        },
    };
}
