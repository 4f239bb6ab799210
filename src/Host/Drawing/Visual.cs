namespace Marivel.Host;

/// <summary>A scene object that can be seen and hit.</summary>
public abstract class Visual(string? name = null) : SceneObject(name)
{
    /// <summary>What is drawn before what: by layer, then by order, then as the tree goes. Controls on a canvas always go as the tree does.</summary>
    public SortingLayer Layer { get; set => Sort(ref field, value); } = SortingLayer.Default;

    /// <summary>Higher ones are drawn later within their layer.</summary>
    public int Order { get; set => Sort(ref field, value); }

    /// <summary>Whether the pointer can hit it; false lets it through to what lies behind.</summary>
    public bool Touchable { get; set; } = true;

    /// <summary>Where it stood in the last picture of the window.</summary>
    internal int Trace { get; set; }

    /// <summary>
    /// Whether it consists of points that move all over the window in each frame, like rain.
    /// They are painted over the last picture instead of painting that anew.
    /// </summary>
    protected internal virtual bool IsEverywhere => false;

    /// <summary>Draws in the object's own space.</summary>
    protected internal abstract void Draw(Pen pen);

    /// <summary>Whether a point of the object's own space lies on what is drawn.</summary>
    protected internal virtual bool Covers(Vector2 point) => false;

    private void Sort<T>(ref T field, T value)
        where T : struct
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsActive)
            Stage!.Systems.Renderer.Resort(this);
    }
}
