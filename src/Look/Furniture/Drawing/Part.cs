namespace Marivel.Look.Drawing;

/// <summary>One solid of a piece, placed in the piece's own cells.</summary>
public sealed class Part(Mesh mesh, Stuff material, Matrix4x4 place, Body? body = null)
{
    public Mesh Mesh => mesh;
    public Stuff Stuff => material;
    public Matrix4x4 Place { get; set; } = place;
    public Body? Body => body;

    /// <summary>Thin sheets such as leaves show both sides.</summary>
    public bool Sheet { get; init; }

    /// <summary>Lies over people whatever its place: a quilt, foam.</summary>
    public bool Over { get; set; }

    /// <summary>Lies under people whatever its place: a bar over which their legs hang.</summary>
    public bool Under { get; set; }

    /// <summary>Cloth that a breath of air can fill.</summary>
    public bool Hangs { get; set; }

    /// <summary>What lies on the floor of a hollow.</summary>
    public Stuff? Filling { get; init; }
}

/// <summary>The plain shape that a part shades its neighbours with: a block with upright rounded corners.</summary>
public sealed record Body(Vector3 Centre, Vector3 Half, float Corner)
{
    public float Distance(Vector3 at)
    {
        var q = Vector3.Abs(at - Centre) - Half;
        var (x, y) = (q.X + Corner, q.Y + Corner);
        var across = new Vector2(MathF.Max(x, 0), MathF.Max(y, 0)).Length() + MathF.Min(MathF.Max(x, y), 0) - Corner;
        return MathF.Min(MathF.Max(across, q.Z), 0) + new Vector2(MathF.Max(across, 0), MathF.Max(q.Z, 0)).Length();
    }
}
