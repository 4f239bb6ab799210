using Marivel.Look.Art;

namespace Marivel.Game.Dates;

/// <summary>The little cinema's light flickers on faces and on the wall behind, as long as the evening lasts.</summary>
internal sealed class CinemaLight() : StageEffect("LittleCinema")
{
    public override void Play(EventRoomDisplay stage)
    {
        var wall = new Group(HandShadow.Wall) { Order = RoomOrder.WallShadows + 1, Position = RoomOrder.Place(3.2f, RoomOrder.Side) + new Vector2(0, 1.3f) };
        var light = new Shining("shadow-light") { Order = -1, Touchable = false };
        wall.Add(light);
        stage.Room.Add(wall);
        stage.Extras.Add(new SceneObject("Projector").With(new Flicker(stage.Room, wall, light), new PlaysAlong("Projector")));
    }

    /// <summary>A hundred years old, and never quite steady.</summary>
    private sealed class Flicker(Group room, Group wall, Sprite light) : Component
    {
        private const float Frame = 0.11f, Strength = 0.3f;

        private readonly SKColor dark = room.Light;

        protected override void OnFrame()
        {
            var picture = (int)(Time.Game / Frame);
            var bright = picture * 0.618034f % 1 * (picture * 0.754878f % 1);
            room.Light = dark.Mix(SKColors.White, Strength * bright);
            light.Opacity = 0.74f + 0.26f * bright;
        }

        protected override void OnDestroy() => wall.Destroy();
    }
}

/// <summary>Something that hands show on the wall. The snail comes to whoever is there already.</summary>
internal abstract class HandShadow(string name, string picture) : StageEffect(name)
{
    internal const string Wall = "CinemaWall";

    private const float Size = 0.86f, FadeSeconds = 0.4f;

    /// <summary>One cell to the right along the wall.</summary>
    internal static readonly Vector2 Along = new(0.5f, 0.25f);

    protected virtual Vector2 Place => Along * 1.1f;

    /// <summary>All that hands have shown so far.</summary>
    public static IEnumerable<Sprite> On(EventRoomDisplay stage) => stage.Room.Find(Wall)?.Children.OfType<Sprite>().Where(static each => each is not Shining) ?? [];

    public override void Play(EventRoomDisplay stage)
    {
        if (stage.Room.Find(Wall) is not { } wall)
            return;
        var shadow = new Sprite(Pictures.Find(picture), picture) { Touchable = false, Position = Place, Scale = new Vector2(Size), Opacity = 0 };
        wall.Add(shadow);
        shadow.FadeTo(1, FadeSeconds);
        Move(shadow);
    }

    protected abstract void Move(Sprite shadow);
}

internal sealed class ShadowRabbit() : HandShadow("ShadowRabbit", "shadow-rabbit")
{
    protected override void Move(Sprite shadow) =>
        shadow.Count(0, 1, 2.4f, part => shadow.Position = Place + Along * (part - 1) + new Vector2(0, 0.22f * MathF.Abs(MathF.Sin(part * 4 * MathF.PI)))).Ease(Ease.Linear);
}

internal sealed class ShadowDragon() : HandShadow("ShadowDragon", "shadow-dragon")
{
    protected override void Move(Sprite shadow) => shadow.Punch(0.16f, 0.5f).After(0.6f).Swing(3);
}

internal sealed class ShadowPotato() : HandShadow("ShadowPotato", "shadow-potato")
{
    protected override void Move(Sprite shadow) => shadow.Count(-1, 1, 1.6f, part => shadow.Angle = 5 * part).Ease(Ease.InOutSine).Swing();
}

/// <summary>It takes a while. Nobody minds.</summary>
internal sealed class ShadowSnail() : HandShadow("ShadowSnail", "shadow-snail")
{
    protected override Vector2 Place => -Along * 1.9f;

    protected override void Move(Sprite shadow) => shadow.MoveTo(-Along * 0.9f, 12).Ease(Ease.Linear);
}

/// <summary>The old film needs its screen again.</summary>
internal sealed class HandsDown() : StageEffect("HandsDown")
{
    public override void Play(EventRoomDisplay stage)
    {
        foreach (var shadow in HandShadow.On(stage))
            shadow.Active = false;
    }
}

/// <summary>Whoever was on the wall comes back to it.</summary>
internal sealed class HandsUp() : StageEffect("HandsUp")
{
    public override void Play(EventRoomDisplay stage)
    {
        foreach (var shadow in HandShadow.On(stage))
            shadow.Active = true;
    }
}

/// <summary>Whoever is on the wall sets off at once, and arrives at once.</summary>
internal sealed class SlowestRace() : StageEffect("SlowestRace")
{
    private const float Seconds = 6, Crawl = 0.04f;

    public override void Play(EventRoomDisplay stage)
    {
        var along = HandShadow.Along;
        foreach (var runner in HandShadow.On(stage))
        {
            // From where it is on its way along the wall: no snail leaps to its end.
            var start = along * (runner.Position.X / along.X);
            runner.FinishTweens();
            runner.Position = start;
            runner.Count(0, 1, Seconds, part => runner.Position = start + along * part + new Vector2(0, Crawl * MathF.Abs(MathF.Sin(part * 12 * MathF.PI)))).Ease(Ease.Linear);
        }
    }
}

/// <summary>How the film in the meadow ends. Nobody will ever know why.</summary>
internal sealed class Loaf() : StageEffect("Loaf")
{
    private static readonly Vector2 screen = new(0, 4.99f);

    public override void Play(EventRoomDisplay stage) => Show(stage, "film-ending");

    internal static void Show(EventRoomDisplay stage, string picture) => stage.Backdrop.Add(new Shining(picture) { Position = screen, Touchable = false });
}

/// <summary>There is no film in the meadow tonight.</summary>
internal sealed class NoFilm() : StageEffect("NoFilm")
{
    public override void Play(EventRoomDisplay stage) => Loaf.Show(stage, "film-holiday");
}

/// <summary>Something that the projector has seen on its holiday.</summary>
internal abstract class HolidayPicture(string name, string picture) : StageEffect(name)
{
    private const float Size = 1.15f;

    private static readonly Vector2 foot = new(0, 4.1f);

    public override void Play(EventRoomDisplay stage)
    {
        Loaf.Show(stage, "film-holiday");
        stage.Backdrop.Add(new Shining(picture) { Position = foot, Scale = new Vector2(Size), Touchable = false });
    }
}

internal sealed class Gull() : HolidayPicture("Gull", "harbour-gull-3");

internal sealed class Lighthouse() : HolidayPicture("Lighthouse", "harbour-lamp-3");

internal sealed class Deckchair() : HolidayPicture("Deckchair", "harbour-deckchair-3");
