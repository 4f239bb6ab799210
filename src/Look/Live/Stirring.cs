using Marivel.Host;

namespace Marivel.Look;

/// <summary>Lets something move by itself for a moment, again and again in a rhythm of its own. Only a few do so at once.</summary>
/// <param name="every">Seconds between two moves, more or less.</param>
/// <param name="lasts">Seconds that a move takes.</param>
/// <param name="show">Shows a part of the move, from 0 to 1; at both ends the thing is at rest.</param>
internal sealed class Stirring(float every, float lasts, Action<float> show) : Component
{
    private const int AtOnce = 4, Steps = 8;

    private static readonly PerRun<HashSet<Stirring>> moving = new(static () => []);

    private Random rhythm = new(0);
    private double begins;

    /// <summary>A plant nods in a breath of wind. Its steps are half a pixel wide, so that it isn't painted anew for less.</summary>
    public static Stirring Sway(SceneObject plant, float degrees) =>
        new(40, 2.4f, part => plant.Angle = degrees * MathF.Round(Steps * MathF.Sin(part * MathF.PI) * MathF.Sin(part * 2 * MathF.Tau)) / Steps);

    protected override void OnEnable()
    {
        // Its place gives it a rhythm that no neighbour has.
        var place = Owner.WorldPosition;
        rhythm = new Random((int)(place.X * 7919) ^ (int)(place.Y * 104729));
        begins = Time.Game + every * rhythm.NextDouble();
    }

    protected override void OnFrame()
    {
        if (Time.Game < begins)
            return;
        if (!moving.Value.Contains(this) && !Begin())
        {
            Rest();
            return;
        }
        var part = (float)(Time.Game - begins) / lasts;
        if (part < 1)
            show(part);
        else
            Stop();
    }

    protected override void OnDisable() => Stop();

    private bool Begin()
    {
        begins = Time.Game;
        return moving.Value.Count < AtOnce && moving.Value.Add(this);
    }

    private void Stop()
    {
        if (moving.Value.Remove(this))
            show(0);
        Rest();
    }

    private void Rest() => begins = Time.Game + every * (0.5 + rhythm.NextDouble());
}
