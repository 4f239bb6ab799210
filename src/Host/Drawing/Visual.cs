namespace Marivel.Host;

/// <summary>A scene object that can be seen and hit.</summary>
public abstract class Visual(string? name = null) : SceneObject(name)
{
    /// <summary>Whether the pointer can hit it; false lets it through to what lies behind.</summary>
    public bool Touchable { get; set; } = true;

    /// <summary>Draws in the object's own space.</summary>
    protected internal abstract void Draw(Pen pen);

    /// <summary>Whether a point of the object's own space lies on what is drawn.</summary>
    protected internal virtual bool Covers(Vector2 point) => false;
}
