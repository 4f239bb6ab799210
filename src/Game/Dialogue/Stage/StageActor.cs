using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.Dialogue;

/// <summary>Somebody who plays a part: waits in the wings, walks in with great zeal, speaks, and listens to the others.</summary>
internal sealed class StageActor : Component
{
    private const float WalkSeconds = 0.7f, StepSeconds = 0.175f, InTheWings = 0.8f, HopSeconds = 0.35f, RowBegins = 0.12f;

    private static readonly Vector2 hop = new(-0.03f, 0.06f);

    /// <summary>A part of the stage's width and how far behind the others, for those who stand between the usual places.</summary>
    private Vector2? part;

    /// <summary>Where they were sent last. Others may have moved them since.</summary>
    private Vector2 stood;

    private Tween? walk;
    private float walked;
    private PoseSet pose = Poses.Stand;
    private bool isAway, comesFromRight;

    public NActorActivityController Actor => Get<NActorActivityController>()!;

    /// <summary>Where they stand; none in the wings.</summary>
    public ScreenAlign Place { get; private set; } = ScreenAlign.None;

    /// <summary>Of the stage, as the first row sees it.</summary>
    public ScreenAlign Side => part?.X switch
    {
        null => Place,
        < 0.4f => ScreenAlign.Left,
        > 0.6f => ScreenAlign.Right,
        _ => ScreenAlign.Center,
    };

    /// <summary>Whether they go once their line was read.</summary>
    public bool IsLeaving { get; private set; }

    public bool IsOnStage => Place != ScreenAlign.None || part is not null;

    private Figure Body => (Figure)Owner;

    private bool IsWalking => walk is { IsOver: false };

    /// <summary>The pose that goes with the part, such as that of somebody who reads.</summary>
    private PoseSet Usual => PoseSet.Find(Actor.Data!.Pose) ?? Poses.Stand;

    /// <summary>Where they stand or are going.</summary>
    public Vector2 Goal
    {
        get
        {
            var frame = NGameManager.Frame;
            if (part is { } there)
                return new Vector2(frame.Left + there.X * frame.Width, there.Y);
            return Place == ScreenAlign.None
                ? new Vector2(comesFromRight ? frame.Right + InTheWings : frame.Left - InTheWings, 0)
                : NGameManager.Instance!.StageController.GetStagePosition(Place);
        }
    }

    /// <summary>Takes a place, on foot or as if they had always been there.</summary>
    public void Take(ScreenAlign place, bool walks)
    {
        if (place == Place)
            return;
        var isNew = Place == ScreenAlign.None;
        if (isNew && walks)
        {
            comesFromRight = place == ScreenAlign.Right;
            Stand();
        }
        Place = place;
        if (walks || !isNew)
            Walk();
        else
            Stand();
    }

    public void Leave()
    {
        if (Place == ScreenAlign.None)
            return;
        comesFromRight = Place == ScreenAlign.Right;
        Place = ScreenAlign.None;
        IsLeaving = false;
        Walk();
    }

    /// <summary>Whoever speaks turns to the middle, and does what the line asks for.</summary>
    public void Speak(StageDirection how, WispCharacterFaceExpression face)
    {
        isAway = how.IsAway;
        IsLeaving = how.Leaves;
        pose = how.Pose ?? Usual;
        Body.Expression = face;
        if (IsWalking)
            return;
        Arrive();
        Body.Punch(hop, HopSeconds);
    }

    /// <summary>Whoever walks or dances goes on, so that another one can join in; all else ends with the words that it went with.</summary>
    public void ListenTo(float x)
    {
        if (pose != Poses.Walk && pose != Poses.Dance)
            pose = Usual;
        Body.Expression = pose == Usual ? WispCharacterFaceExpression.Normal : null;
        if (IsWalking)
            return;
        Body.Pose = pose;
        Face(x);
    }

    /// <summary>Stands where they belong, also when the window has changed.</summary>
    public void Stand()
    {
        walk?.Stop();
        Owner.Position = stood = Goal;
        var far = 1 - (part?.Y ?? 0);
        Body.Order = (int)(far * 100);
        var usual = NGameManager.Instance!.StageController.GetStagePositionScale(ScreenAlign.Center);
        var belowCurtain = (NGameManager.Frame.Bottom - PlayStage.Border) / Body.Height;
        Owner.Scale = Vector2.Min(usual, new Vector2(belowCurtain)) * far;
    }

    /// <summary>Stands in the row of those who bow.</summary>
    public void LineUp(float part)
    {
        this.part = new Vector2(RowBegins + (1 - 2 * RowBegins) * part, 0);
        Stand();
        Rest();
    }

    /// <summary>All in a row bow at once and to the same side, or one would stand in the other's head.</summary>
    /// <param name="depth">0 to 1.</param>
    public void Bow(float depth)
    {
        if (Body.Pose != Poses.Bow)
        {
            Body.Pose = Poses.Bow;
            Body.Facing = Facing.FrontRight;
        }
        Body.Swing = depth;
    }

    public void Rest()
    {
        Body.Pose = pose = Poses.Stand;
        Body.Expression = null;
        Body.Facing = Owner.Position.X < 0 ? Facing.FrontRight : Facing.FrontLeft;
        Body.Swing = null;
    }

    protected override void OnCreate()
    {
        part = ((NCharacterActivityData)Actor.Data!).OnStage;
        Stand();
        Body.Pose = Usual;
    }

    protected override void OnFrame()
    {
        // By themselves the legs would begin when the way is over.
        if (IsWalking)
            Body.Swing = (1 - MathF.Cos((walked += Time.Delta) / StepSeconds * MathF.PI)) / 2;
        else if (stood != Goal)
            Stand();
    }

    private void Arrive()
    {
        Body.Pose = pose;
        Body.Swing = null;
        Face(0);
    }

    private void Face(float x) => Body.Facing = Owner.Position.X <= x != isAway ? Facing.FrontRight : Facing.FrontLeft;

    private void Walk()
    {
        walk?.Stop();
        isAway = false;
        pose = Usual;
        var goal = Goal;
        Body.Pose = Poses.Walk;
        Body.Facing = goal.X > Owner.Position.X ? Facing.FrontRight : Facing.FrontLeft;
        stood = goal;
        walked = 0;
        walk = Owner.MoveTo(goal, WalkSeconds).Ease(Ease.Linear).Then(Arrive);
        for (var step = 0; step < 4; step++)
        {
            var sound = $"Step_{1 + step % 2}";
            After(step * StepSeconds, () => Zell.AudioManager.PlaySoundOneShotByName(sound));
        }
    }
}
