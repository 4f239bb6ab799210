namespace Marivel.Core;

/// <summary>An icon that flies to a counter on a curve of its own.</summary>
public sealed class CurvedAnimation : Component
{
    private const float Swing = 1000;

    /// <summary>The part of the way for each fixed step's time.</summary>
    public float Speed { get; init; } = 0.04f;

    /// <summary>The icon can be used again.</summary>
    public Signal<CurvedAnimation> AnimationEnd { get; } = new();

    /// <summary>Takes on a picture, or keeps the last one.</summary>
    public void Show(Picture? sprite)
    {
        if (sprite is not null && Owner is Image image)
            image.Picture = sprite;
    }

    /// <summary>Flies from a place of the house's space for as long as its target is seen. An icon under way lands first.</summary>
    /// <param name="endCall">Called exactly once: on landing, or at once when the flight is cut short. Rewards are paid here.</param>
    public void Play(Vector2 startPosition, SceneObject target, Action? endCall)
    {
        Interrupt();
        Owner.Active = true;
        (Owner as Control)?.LayoutNow();
        if (Owner.IsActive)
            Start(Fly(startPosition, target, endCall));
        else
            Land(endCall);
    }

    public void Interrupt() => StopRoutines();

    private IEnumerator<Wait> Fly(Vector2 startPosition, SceneObject target, Action? endCall)
    {
        try
        {
            var end = PlaceOf(target.WorldPosition);
            var start = PlaceOf(startPosition);
            var bend = start with { X = start.X - (Device.Current.Random.NextSingle() * 2 - 1) * Swing };
            for (var began = Time.Game; target.IsActive && WayAt(Time.Game - began) is var t and < 1;)
            {
                Owner.Position = (1 - t) * (1 - t) * start + 2 * t * (1 - t) * bend + t * t * end;
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            Land(endCall);
        }
    }

    private void Land(Action? endCall)
    {
        if (endCall is not null)
            Guard.Call(endCall);
        Owner.Active = false;
        AnimationEnd.Raise(this);
    }

    private float WayAt(double seconds) => (float)(seconds / Time.FixedStep) * Speed;

    /// <summary>Where the icon stands among its siblings when it is at a place of the house.</summary>
    private Vector2 PlaceOf(Vector2 worldPosition)
    {
        Owner.WorldPosition = worldPosition;
        return Owner.Position;
    }
}
