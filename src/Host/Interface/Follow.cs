namespace Marivel.Host;

/// <summary>Keeps a control in step with a saved value, or with anything else that changes, while it can be seen.</summary>
/// <param name="value">Asked in every frame, so it must be quick: a number or a date, not a record that is read anew.</param>
/// <param name="show">Called when the control comes into view, and whenever the value has become another.</param>
public sealed class Follow<T>(Func<T> value, Action<T> show) : Component
{
    private T shown = default!;

    /// <summary>Called instead when the control comes into view; for those that else run to a new value.</summary>
    public Action<T>? Appear { get; init; }

    protected override void OnEnable() => (Appear ?? show)(shown = value());

    protected override void OnFrame()
    {
        var now = value();
        if (!EqualityComparer<T>.Default.Equals(now, shown))
            show(shown = now);
    }
}
