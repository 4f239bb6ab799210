using Marivel.Look.Art;
using Marivel.Look.People;
using Marivel.Look.Scenery;

namespace Marivel.Game.Minigames;

/// <summary>Stands and waits.</summary>
internal sealed class DeliveryGuyIdleState(DeliveryGuy guy) : State
{
    public override void Enter() => guy.Pace.Stop();

    public override void LogicUpdate() => guy.Walk();
}

internal sealed class DeliveryGuyMovingState(DeliveryGuy guy) : State
{
    private const float PulsesASecond = 2;

    /// <summary>Parcels feel what comes a little before it is seen.</summary>
    private const float Foresight = 0.4f;

    private static readonly SKColor warning = Palette.Butter, danger = Palette.Coral.Pale(0.15f);

    private float colorTime;

    private DeliveryPace Pace => guy.Pace;

    public override void LogicUpdate()
    {
        guy.Walk();
        guy.Tower.Lean(Pace.Part, Pace.Grace, Time.Delta);
        if (Pace.IsTooMuch)
            guy.StateMachine.ChangeState(new DeliveryGuyFallingState(guy));
        else if (guy.Minigame.IsAtMailbox)
            guy.StateMachine.ChangeState(new DeliveryGuyDeliverState(guy));
    }

    public override void PhysicsUpdate()
    {
        Pace.Step(guy.Minigame.Tilt, Time.FixedStep);
        guy.Move(Time.FixedStep);
        colorTime = Pace.ShowWarning || Pace.ShowDanger ? colorTime + Time.FixedStep : 0;
        var pulse = 0.5f - 0.5f * MathF.Cos(colorTime * PulsesASecond * MathF.Tau);
        guy.Tower.Show(Mood(), SKColors.White.Mix(Pace.ShowDanger ? danger : warning, pulse));
        guy.Figure.Expression = Pace.ShowDanger ? Expression.Amazed : null;
        guy.Sign.Show(Pace.ShowDanger, toTheRight: Pace.Speed > 0);
    }

    public override void Exit() => guy.Sign.Show(false, toTheRight: true);

    private ParcelFace Mood() => Pace.Reaches(Pace.Danger - Foresight) ? ParcelFace.Worried : Pace.Reaches(Pace.Warning - Foresight) ? ParcelFace.Tense : ParcelFace.Happy;
}

/// <summary>Trips, in slow motion at first, and throws the parcels into the air.</summary>
internal sealed class DeliveryGuyFallingState(DeliveryGuy guy) : State
{
    private const float Gravity = 20, Slowest = 0.22f, SlowSeconds = 0.9f, FallSeconds = 0.55f, Lying = 84, Thickness = 0.55f;

    private readonly FallingBoxes air = new(Gravity, 0);
    private readonly List<FallingBox> bodies = [];
    private float passed, fallen, side;

    public override void Enter()
    {
        guy.Minigame.Fail();
        side = guy.Pace.Speed > 0 ? -1 : 1;
        guy.Pace.Stop();
        guy.Figure.Pose = Poses.Cheer;
        guy.Figure.Swing = 0;
        guy.Figure.Expression = Expression.Amazed;
        // It would stand up beside him.
        guy.Figure.Find("Shadow")!.Active = false;
        foreach (var box in guy.Tower.Boxes)
            bodies.Add(box.Drop(guy.Owner.Parent!, AmazingBoxData.Size, Device.Current.Random));
        Zell.AudioManager.PlaySoundOneShotByName("Fall");
    }

    public override void LogicUpdate()
    {
        passed += Time.Delta;
        var seconds = Time.Delta * float.Lerp(Slowest, 1, Ease.InQuad(Math.Min(1, passed / SlowSeconds)));
        Fall(seconds);
        for (var left = seconds; left > 0; left -= Time.FixedStep)
            air.Step(bodies, Math.Min(left, Time.FixedStep));
        foreach (var (box, body) in guy.Tower.Boxes.Zip(bodies))
        {
            box.Follow(body);
            if (!body.HasLanded || box.IsBroken)
                continue;
            box.Break();
            guy.Dust(new Vector2(body.Position.X, 0.2f));
            Zell.AudioManager.PlaySoundOneShotByName("Cardboard_Hit");
        }
    }

    private void Fall(float seconds)
    {
        if (fallen >= FallSeconds)
            return;
        fallen += seconds;
        var part = Ease.InQuad(Math.Min(1, fallen / FallSeconds));
        guy.Figure.Angle = side * Lying * part;
        guy.Figure.Position = new Vector2(0, Thickness * part);
        if (fallen < FallSeconds)
            return;
        guy.Figure.Expression = Expression.Disappointed;
        guy.Dust(guy.Owner.Position + new Vector2(-side * 2.5f, 0.2f));
        Zell.AudioManager.PlaySoundOneShotByName("Cardboard_Hit");
    }
}

/// <summary>Jumps for joy, and the parcels with him.</summary>
internal sealed class DeliveryGuyDeliverState(DeliveryGuy guy) : State
{
    private const float JumpSeconds = 0.42f, JumpHeight = 0.5f;

    private float passed;

    public override void Enter()
    {
        guy.Minigame.Win();
        guy.Pace.Stop();
        guy.Tower.Show(ParcelFace.Happy);
        guy.Figure.Swing = 0.5f;
        guy.Figure.Expression = Expression.Excited;
        Zell.AudioManager.PlaySoundOneShotByName("Success");
    }

    public override void LogicUpdate()
    {
        passed += Time.Delta;
        guy.Tower.Lean(0.5f, 0, Time.Delta);
        guy.Figure.Angle = 0;
        guy.Figure.Position = new Vector2(0, JumpHeight * MathF.Abs(MathF.Sin(passed / JumpSeconds * MathF.PI)));
    }
}
