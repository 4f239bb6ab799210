using Marivel.Host;

namespace Marivel.Look;

/// <summary>Takes up cells of a room and hides what is behind it.</summary>
internal interface IStanding
{
    /// <summary>The cells, from the room's front corner; empty for what lies flat.</summary>
    SKRect Ground { get; }

    /// <summary>How far in front it is drawn. The orders up to the next thing's are free for what belongs to it.</summary>
    int Order { set; }
}

/// <summary>What stands on a room's floor. However large things are, the nearer one hides the other. Things are put in their places before they are added.</summary>
public sealed class RoomFloor() : SceneObject("Floor")
{
    private const int Between = 10;

    /// <summary>The cells that each took when it was added: whoever hops there, or is still on the way, belongs there all the same.</summary>
    private Dictionary<IStanding, SKRect> taken = [];

    protected override void OnChildrenChanged()
    {
        taken = Children.OfType<IStanding>().ToDictionary(static thing => thing, thing => taken.GetValueOrDefault(thing, thing.Ground));
        var things = Children.OfType<IStanding>().Select(thing => (Thing: thing, Ground: taken[thing])).Where(static each => !each.Ground.IsEmpty)
            .OrderByDescending(static each => each.Ground.MidX + each.Ground.MidY).ToList();
        var sorted = 0;
        while (things.Count > 0)
            Draw(0);

        // All that lies behind a thing comes before it. Upright boxes never hide each other in a circle.
        void Draw(int index)
        {
            var (thing, ground) = things[index];
            things.RemoveAt(index);
            for (var behind = things.FindIndex(IsBehind); behind >= 0; behind = things.FindIndex(IsBehind))
                Draw(behind);
            thing.Order = ++sorted * Between;

            bool IsBehind((IStanding, SKRect Ground) other) => Hides(ground, other.Ground);
        }
    }

    private static bool Hides(SKRect near, SKRect far) =>
        (near.Right <= far.Left && far.Bottom > near.Top) || (near.Bottom <= far.Top && far.Right > near.Left);
}
