using Marivel.Game.House;

namespace Marivel.Game.Rewards;

/// <summary>What happens after the last waypoint.</summary>
public enum MovePattern
{
    OneWayTeleport = 0,
    BackAndForth = 1,
    End = 2,
}

/// <summary>Moves along a chain of waypoints, again and again, with a rest between two passes.</summary>
public sealed class RunnerController : Component
{
    private const float CloseEnough = 0.8f;

    private List<WaypointController> waypoints = [];
    private bool isGoing = true;
    private int next;

    /// <summary>Units a second.</summary>
    public float SmoothTime { get; init; } = 0.3f;

    public MovePattern MovePattern { get; init; }

    /// <summary>Of these only one is seen at a time, by the way on which it is.</summary>
    public IReadOnlyList<SceneObject> DirectionObjects { get; init; } = [];

    public int CoolDownInMinutes { get; init; } = 1;

    /// <summary>Its waypoints are those that stand beside it. It is at the first of them before anything of it is seen.</summary>
    protected override void OnCreate()
    {
        waypoints = Owner.Parent?.FindAll<WaypointController>().OrderBy(static each => each.Stop).ToList() ?? [];
        if (waypoints.Count == 0)
        {
            Log.Error($"{Owner.Name} ({nameof(RunnerController)})missing waypoints, did you add the WaypointController?");
            return;
        }
        Begin();
    }

    /// <summary>While the house was hidden it stood still, and now goes on from there.</summary>
    protected override void OnEnable()
    {
        if (waypoints.Count > 0)
            Start(SmoothDampMove());
    }

    private void Begin()
    {
        next = 0;
        Owner.Position = waypoints[0].Owner.Position;
        Turn(waypoints[0]);
    }

    private IEnumerator<Wait> SmoothDampMove()
    {
        while (true)
        {
            for (; next < waypoints.Count; next++)
            {
                var goal = waypoints[next].Owner.Position;
                while (Vector2.Distance(Owner.Position, goal) > CloseEnough)
                {
                    Owner.Position += Vector2.Normalize(goal - Owner.Position) * SmoothTime * Time.Delta;
                    yield return Wait.NextFrame;
                }
                Turn(waypoints[next]);
            }
            yield return Wait.Seconds(CoolDownInMinutes * 60);
            if (MovePattern == MovePattern.End)
                yield break;
            if (MovePattern == MovePattern.BackAndForth)
            {
                isGoing = !isGoing;
                waypoints.Reverse();
            }
            Begin();
            yield return Wait.NextFrame;
        }
    }

    private void Turn(WaypointController at)
    {
        foreach (var each in DirectionObjects)
            each.Active = false;
        (isGoing ? at.GoingObjectToTurnOn : at.ComingBackObjectToTurnOn)?.Active = true;
    }
}
