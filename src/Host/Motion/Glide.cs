namespace Marivel.Host;

/// <summary>A spring that goes to its goal without swinging past it, for what follows something that moves itself.</summary>
public struct Glide
{
    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>One frame's step from a place towards a goal, which it would reach in about that many seconds.</summary>
    public Vector2 Step(Vector2 from, Vector2 goal, float seconds, float delta)
    {
        if (delta <= 0)
            return from;
        var pull = 2 / Math.Max(0.0001f, seconds);
        var off = from - goal;
        var rest = MathF.Exp(-pull * delta);
        var drift = (Velocity + pull * off) * delta;
        Velocity = (Velocity - pull * drift) * rest;
        return goal + (off + drift) * rest;
    }
}
