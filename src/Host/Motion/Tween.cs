namespace Marivel.Host;

/// <summary>A value on its way. Settings are chained onto the call that made it; it ends silently with its target.</summary>
public sealed class Tween
{
    private readonly SceneObject target;
    private readonly TweenedProperty property;
    private readonly Action begin;
    private readonly Action<float> apply;
    private readonly float seconds;
    private Easing ease = Host.Ease.OutExpo;
    private Action? then;
    private float delay;
    private float rounds = 1;
    private bool swings;
    private bool unscaled;
    private bool calm;
    private bool begun;
    private bool overruled;
    private double elapsed = -1;

    internal Tween(SceneObject target, TweenedProperty property, float seconds, Action begin, Action<float> apply)
    {
        this.target = target;
        this.property = property;
        this.seconds = seconds;
        this.begin = begin;
        this.apply = apply;
        Run.Current.Stage.Systems.Motion.Add(this);
    }

    public bool IsOver { get; private set; }

    /// <summary>Whether it is on its way and will get there.</summary>
    internal bool IsUnderWay => begun && !IsOver && !overruled && !calm && float.IsFinite(rounds);

    /// <summary>How it speeds up and slows down; <see cref="Host.Ease.OutExpo"/> unless said otherwise.</summary>
    public Tween Ease(Easing easing)
    {
        ease = easing;
        return this;
    }

    /// <summary>Waits first; where it starts from is read after that.</summary>
    public Tween After(float delay)
    {
        this.delay = delay;
        return this;
    }

    /// <summary>Starts over, for ever unless a number of rounds is given.</summary>
    public Tween Loop(float rounds = float.PositiveInfinity)
    {
        this.rounds = rounds;
        return this;
    }

    /// <summary>Goes there and back again, each way counting as a round.</summary>
    public Tween Swing(float rounds = float.PositiveInfinity)
    {
        swings = true;
        return Loop(rounds);
    }

    /// <summary>Goes on while <see cref="Time.Scale"/> holds the game.</summary>
    public Tween Unscaled()
    {
        unscaled = true;
        return this;
    }

    /// <summary>For what stirs again and again: it is worth no more frames than usual.</summary>
    public Tween Calm()
    {
        calm = true;
        return this;
    }

    /// <summary>Called once when the end is reached, not when the tween is stopped.</summary>
    public Tween Then(Action call)
    {
        then += call;
        return this;
    }

    /// <summary>Ends it where it is.</summary>
    public void Stop() => IsOver = true;

    /// <summary>Jumps to the end.</summary>
    public void Finish()
    {
        if (IsOver)
            return;
        Begin();
        IsOver = true;
        Show(float.IsFinite(rounds) ? rounds : 1);
        if (then is not null)
            Guard.Call(then);
    }

    internal bool IsOn(SceneObject other) => target == other;

    internal void Step()
    {
        if (!target.IsAlive)
            IsOver = true;
        if (IsOver)
            return;
        if (elapsed < 0)
            elapsed = 0; // The first frame shows the start.
        else
            elapsed += unscaled ? Time.UnscaledDelta : Time.Delta;
        if (elapsed < delay)
            return;
        Begin();
        if (elapsed - delay >= seconds * rounds && elapsed > 0)
            Finish();
        else
            Show(seconds > 0 ? (float)((elapsed - delay) / seconds) : 0);
    }

    /// <summary>Leaves the property to a newer tween, at rest if this one only shakes it.</summary>
    private void Yield()
    {
        if (property.Shakes)
            apply(1);
        overruled = true;
    }

    private void Begin()
    {
        if (begun)
            return;
        begun = true;
        foreach (var other in Run.Current.Stage.Systems.Motion.On(target))
        {
            if (other != this && other.begun && !other.IsOver && !other.overruled && other.property.Name == property.Name && property.Name != "")
                other.Yield();
        }
        begin();
    }

    private void Show(float gone)
    {
        if (overruled)
            return;
        var round = Math.Max(0, MathF.Ceiling(gone) - 1);
        var t = gone - round;
        if (swings && round % 2 == 1)
            t = 1 - t;
        apply(t is 0 or 1 ? t : ease(t));
    }
}

/// <summary>What a tween changes; the newest one on a property has the say.</summary>
internal readonly record struct TweenedProperty(string Name, bool Shakes = false);
