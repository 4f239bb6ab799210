using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>The gift box as it stands before the door: it breathes in its sleep, stirs before it wakes, and then hops until it is opened.</summary>
public sealed class GiftFigure : Group
{
    private const float BreathSeconds = 3.2f, Breath = 0.025f;
    private const float SecondsBetweenHops = 4.5f, HopSeconds = 0.5f, HopHeight = 0.22f;
    private const float OpeningSeconds = 0.5f, SwellSeconds = 0.42f, LandingSeconds = 0.35f, RockSeconds = 0.45f;
    private const int StirringSeconds = 10;
    private const float AboveDoorstep = 0.115f;

    /// <summary>From the box's place to the middle of what is seen of it.</summary>
    internal static readonly Vector2 Middle = new(0, 0.42f), Crown = new(0, 1.02f);

    private static readonly Vector2 doorstep = FrontDoor.Doorstep + new Vector2(0, AboveDoorstep);

    private readonly Sprite shadow = new(name: "Shadow") { Order = 1, Touchable = false };
    private readonly Sprite body = new(name: "Gift") { Order = 2 };
    private readonly Sprite balcony = new(Pictures.Find("house-balcony"), "Balcony") { Touchable = false, Active = false };
    private readonly Burst sparkles = new(Pictures.Icon("sparkle", Palette.Sunny), "Sparkles") { Position = Middle, Order = 3, Count = 16, Speed = 2.4f, Size = (0.25f, 0.05f) };
    private readonly Tag clock = new("clock") { Name = "GiftClock", Place = Place.TopLeft(), BlocksTouches = false, Active = false };
    private State state;
    private double since;

    public GiftFigure()
        : base("GiftBox")
    {
        Position = doorstep;
        Order = 1;
        // It can be seen at night, too.
        Shines = true;
        foreach (var part in new Visual[] { balcony, shadow, body, sparkles })
            Add(part);
        // Whoever aims at it while it hops means it, wherever it has got to since, and whoever aims at its clock as well.
        Add(HitArea.Where(point => body.Bounds.Contains(point.X, point.Y) || IsOnClock(point), "Reach"));
        Show(State.Asleep);
    }

    private enum State
    {
        Asleep,
        Awake,
        Open,
    }

    /// <summary>What shows the time that is left; it lies on the screen, since letters don't grow with the house.</summary>
    public Tag Clock => clock;

    /// <summary>It comes and goes with the bars: no photo has it, so the camera's finder must not show it.</summary>
    private bool IsClockSeen => IsActive && state == State.Asleep && Zell.PopUp.Around.Bars != Bars.None;

    /// <summary>Whether it is the look of a piece that was ordered.</summary>
    public bool IsOrder
    {
        get;
        set
        {
            field = value;
            Show(state);
        }
    }

    public void Sleep() => Show(State.Asleep);

    public void Wake()
    {
        Show(State.Awake);
        Hop(1.6f);
    }

    public void Open()
    {
        body.StopTweens();
        body.Scale = Vector2.One;
        Show(State.Open);
        body.Punch(new Vector2(-0.12f, 0.25f), OpeningSeconds);
        sparkles.Play();
    }

    /// <summary>Gives way under the pointer, in the very frame of the tap.</summary>
    public void Squash()
    {
        // A hop that begins now would leave it in the air.
        since = 0;
        body.StopTweens();
        body.Position = Vector2.Zero;
        body.Scale = new Vector2(1.12f, 0.8f);
        body.ScaleTo(new Vector2(0.92f, 1.12f), SwellSeconds).Ease(Ease.InOutSine);
    }

    /// <summary>Shakes its lid: not now.</summary>
    public void Refuse()
    {
        Zell.AudioManager.PlaySoundOneShotByName("Fail");
        Rock(5);
    }

    /// <summary>Called with each second of the wait.</summary>
    public void Tell(TimeSpan left)
    {
        clock.Label.Text = PartnerLootbox.Tell(left);
        if (left.TotalSeconds < StirringSeconds && (int)left.TotalSeconds % 2 == 0)
            Rock(3);
    }

    /// <summary>Stands at the same place of each floor, on a balcony above the lowest.</summary>
    internal void Live(int floor)
    {
        balcony.Active = floor > 0;
        Position = doorstep + new Vector2(0, floor > 0 ? Storey.Height : 0);
        clock.WorldPosition = WorldPosition + Crown;
        clock.Active = IsClockSeen;
        since += Time.Delta;
        if (state == State.Asleep)
        {
            body.Scale = Vector2.One + new Vector2(-0.5f, 1) * Breath * MathF.Sin((float)(since % BreathSeconds / BreathSeconds) * MathF.Tau);
        }
        else if (state == State.Awake && since >= SecondsBetweenHops)
        {
            Hop(1);
        }
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        clock.Active = IsClockSeen;
    }

    private bool IsOnClock(Vector2 point)
    {
        var onScreen = Camera.Main.ScreenPoint(WorldPosition + point);
        return clock.IsActive && clock.OnScreen.Contains(onScreen.X, onScreen.Y);
    }

    private void Hop(float height)
    {
        since = 0;
        body.Count(0, 1, HopSeconds, t =>
        {
            var flight = 4 * t * (1 - t);
            body.Position = new Vector2(0, HopHeight * height * flight);
            body.Scale = new Vector2(1 - 0.08f * flight, 1 + 0.1f * flight);
        }).Ease(Ease.Linear).Calm().Then(() => body.Punch(new Vector2(0.1f, -0.12f), LandingSeconds).Calm());
    }

    private void Rock(float degrees) =>
        body.Count(0, 1, RockSeconds, t => body.Angle = degrees * (1 - t) * MathF.Sin(t * 3 * MathF.Tau)).Ease(Ease.Linear).Calm();

    private void Show(State shown)
    {
        state = shown;
        since = 0;
        clock.Active = IsClockSeen;
        var look = $"honey-{(IsOrder ? "order" : "gift")}-{(shown == State.Asleep ? "closed" : shown == State.Awake ? "ready" : "open")}-0";
        body.Picture = Pictures.Find(look);
        shadow.Picture = Pictures.Find(look + "-shadow");
    }
}
