using Marivel.Look.Scenery;

namespace Marivel.Game.Minigames;

/// <summary>The player's own character with a tower of parcels. Walks in fixed steps and is drawn between them.</summary>
internal sealed class DeliveryGuy : Component
{
    private const float Stride = 1.3f, Bob = 0.08f, FullStride = 1.5f, FootfallSpeed = 1, LeanForSpeed = 0.8f;

    private float before;
    private int footfalls;

    public required Figure Figure { get; init; }

    public required DeliveryTower Tower { get; init; }

    public required WarningSign Sign { get; init; }

    public AmazingBoxMinigame Minigame { get; private set; } = null!;

    public DeliveryPace Pace { get; private set; } = null!;

    public StateMachine StateMachine { get; private set; } = new();

    /// <summary>Units from where he set out.</summary>
    public float X { get; private set; }

    private float Seen => float.Lerp(before, X, Time.StepPart);

    public void Setup(AmazingBoxMinigame minigame, AmazingBoxData data)
    {
        Minigame = minigame;
        Pace = new DeliveryPace(data);
        StateMachine = new StateMachine(new DeliveryGuyIdleState(this));
    }

    /// <summary>Sets out.</summary>
    public void Play() => StateMachine.ChangeState(new DeliveryGuyMovingState(this));

    public void OnTimeOver()
    {
        StateMachine.ChangeState(new DeliveryGuyIdleState(this));
        Figure.Expression = Look.People.Expression.Disappointed;
        Tower.Show(ParcelFace.Dead);
    }

    public void Move(float seconds)
    {
        X += Pace.Speed * seconds;
        if (X > 0)
            return;
        // The street begins here.
        X = 0;
        Pace.Stop();
    }

    /// <summary>Moves legs and body with the way that was walked.</summary>
    public void Walk()
    {
        var (steps, effort) = (Seen / Stride, Math.Min(1, Math.Abs(Pace.Speed) / FullStride));
        Figure.Swing = 0.5f - 0.5f * effort * MathF.Cos(MathF.PI * steps);
        Figure.Position = new Vector2(0, Bob * effort * MathF.Abs(MathF.Sin(MathF.PI * steps)));
        Figure.Angle = -LeanForSpeed * Pace.Speed;
        if ((int)steps == footfalls)
            return;
        footfalls = (int)steps;
        if (Math.Abs(Pace.Speed) > FootfallSpeed)
            Zell.AudioManager.PlaySoundOneShotByName(footfalls % 2 == 0 ? "Step_1" : "Step_2");
    }

    /// <summary>Raises a little dust on the street.</summary>
    public void Dust(Vector2 place)
    {
        var dust = new Burst(Puff.Picture, "Dust") { Order = 6, Position = place, Count = 12, Life = 0.7f, Speed = 3.2f, Spread = 150, Fall = 2, Size = (1.1f, 0.5f) };
        Owner.Parent!.Add(dust);
        dust.Play();
    }

    protected override void OnFixedStep()
    {
        before = X;
        StateMachine.PhysicsUpdate();
    }

    protected override void OnFrame()
    {
        StateMachine.InputAndLogicUpdate();
        Owner.Position = new Vector2(Seen, 0);
    }
}
