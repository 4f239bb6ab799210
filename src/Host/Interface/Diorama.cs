namespace Marivel.Host;

/// <summary>Shows objects of the world inside a screen: figures, pets, furniture. Their space begins in its middle, y up.</summary>
public sealed class Diorama : Control
{
    public Diorama(params ReadOnlySpan<SceneObject> shown)
    {
        Add(Ground);
        foreach (var each in shown)
            Ground.Add(each);
    }

    /// <summary>What is shown lies below this object.</summary>
    public SceneObject Ground { get; } = new("Ground");

    /// <summary>Reference units for one unit of the house.</summary>
    public float Zoom { get; set => Change(ref field, value); } = 108;

    /// <summary>How much of the house is to be seen, however large its place is: in place of a fixed zoom.</summary>
    public Vector2? Shows { get; set => Change(ref field, value); }

    /// <summary>The point of the ground that lies in the middle.</summary>
    public Vector2 Look { get; set => Change(ref field, value); }

    protected override void Arrange()
    {
        var zoom = Shows is { } whole ? Math.Min(Size.X / whole.X, Size.Y / whole.Y) : Zoom;
        Ground.Scale = new Vector2(zoom, -zoom);
        Ground.Position = Size / 2 - Look * Ground.Scale;
        base.Arrange();
    }
}
