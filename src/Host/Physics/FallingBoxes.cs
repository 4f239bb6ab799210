namespace Marivel.Host;

/// <summary>A box in the air or on the floor.</summary>
public sealed class FallingBox(Vector2 size)
{
    /// <summary>Its middle.</summary>
    public Vector2 Position { get; set; }

    public Vector2 Velocity { get; set; }

    /// <summary>In degrees, counter-clockwise.</summary>
    public float Angle { get; set; }

    /// <summary>Degrees a second.</summary>
    public float Spin { get; set; }

    /// <summary>Whether it has met the floor.</summary>
    public bool HasLanded { get; internal set; }

    internal Vector2 Half => size / 2;

    /// <summary>How hard it is to turn, for a mass of 1.</summary>
    internal float Inertia => size.LengthSquared() / 12;
}

/// <summary>Lets boxes fall, tumble and come to lie beside each other.</summary>
/// <param name="gravity">Units a second that they gain in each second.</param>
/// <param name="floor">Its height.</param>
public sealed class FallingBoxes(float gravity, float floor)
{
    private const float Bounce = 0.15f, StillestBounce = 1.2f, Friction = 0.5f, Roll = 1, Degrees = 180 / MathF.PI;

    public void Step(IReadOnlyList<FallingBox> boxes, float seconds)
    {
        foreach (var box in boxes)
        {
            box.Velocity -= new Vector2(0, gravity * seconds);
            box.Position += box.Velocity * seconds;
            box.Angle += box.Spin * seconds;
        }
        for (var i = 0; i < boxes.Count; i++)
        {
            for (var j = 0; j < i; j++)
                Part(boxes[i], boxes[j]);
        }
        foreach (var box in boxes)
            Land(box, seconds);
    }

    /// <summary>Discs around them keep them apart, so none comes to lie on another.</summary>
    private static void Part(FallingBox a, FallingBox b)
    {
        var (way, reach) = (b.Position - a.Position, Math.Max(a.Half.X, a.Half.Y) + Math.Max(b.Half.X, b.Half.Y));
        var distance = way.Length();
        if (distance >= reach)
            return;
        way = distance > 0 ? way / distance : Vector2.UnitX;
        var push = way * (reach - distance) / 2;
        (a.Position, b.Position) = (a.Position - push, b.Position + push);
        var closing = Vector2.Dot(b.Velocity - a.Velocity, way);
        if (closing < 0)
            (a.Velocity, b.Velocity) = (a.Velocity + way * closing / 2, b.Velocity - way * closing / 2);
    }

    private void Land(FallingBox box, float seconds)
    {
        var (sin, cos) = MathF.SinCos(box.Angle / Degrees);
        var deepest = 0f;
        for (var corner = 0; corner < 4; corner++)
        {
            var (x, y) = (corner % 2 == 0 ? box.Half.X : -box.Half.X, corner < 2 ? box.Half.Y : -box.Half.Y);
            var arm = new Vector2(x * cos - y * sin, x * sin + y * cos);
            var depth = floor - box.Position.Y - arm.Y;
            if (depth < 0)
                continue;
            deepest = Math.Max(deepest, depth);
            Hit(box, arm);
        }
        if (deepest == 0)
            return;
        box.HasLanded = true;
        box.Position += new Vector2(0, deepest);
        box.Spin *= Math.Max(0, 1 - Roll * seconds);
    }

    /// <summary>A corner meets the floor, which throws it back and holds it.</summary>
    private static void Hit(FallingBox box, Vector2 arm)
    {
        var spin = box.Spin / Degrees;
        var (along, down) = (box.Velocity.X - spin * arm.Y, box.Velocity.Y + spin * arm.X);
        if (down >= 0)
            return;
        var lift = -down * (down < -StillestBounce ? 1 + Bounce : 1) / (1 + arm.X * arm.X / box.Inertia);
        var drag = Math.Clamp(-along / (1 + arm.Y * arm.Y / box.Inertia), -Friction * lift, Friction * lift);
        box.Velocity += new Vector2(drag, lift);
        box.Spin += (arm.X * lift - arm.Y * drag) / box.Inertia * Degrees;
    }
}
