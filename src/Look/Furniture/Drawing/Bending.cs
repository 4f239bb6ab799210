namespace Marivel.Look.Drawing;

/// <summary>Recipe words for things that are not straight: ropes, stems, sagging cloth.</summary>
public sealed partial class Model
{
    /// <summary>Moves every point of the solid just added; points are measured from where the solid was set.</summary>
    public Model Bend(Func<Vector3, Vector3> shape)
    {
        const float e = 0.004f;
        var part = parts[^1];
        var vertices = part.Mesh.Vertices;
        for (var i = 0; i < vertices.Count; i++)
        {
            var (at, n) = (vertices[i].At, vertices[i].Normal);
            var (x, y, z) = (Slope(Vector3.UnitX), Slope(Vector3.UnitY), Slope(Vector3.UnitZ));
            var normal = n.X * Vector3.Cross(y, z) + n.Y * Vector3.Cross(z, x) + n.Z * Vector3.Cross(x, y);
            vertices[i] = vertices[i] with { At = shape(at), Normal = Vector3.Normalize(normal) };

            Vector3 Slope(Vector3 way) => (shape(at + way * e) - shape(at - way * e)) / (2 * e);
        }
        if (part.Body is { } body)
        {
            var box = Drawing.Box.Around(vertices.Select(v => v.At));
            var half = Vector3.Min(body.Half, box.Size / 2);
            var whole = new Body(box.Middle, half, Math.Min(body.Corner, Math.Min(half.X, half.Y)));
            parts[^1] = new(part.Mesh, part.Stuff, part.Place, whole) { Sheet = part.Sheet, Over = part.Over, Filling = part.Filling };
        }
        return this;
    }

    /// <summary>A rope, stem or hoop along a path given for 0 to 1; end is its last radius if that differs. It casts no shade.</summary>
    public Model Strand(Func<float, Vector3> path, float radius, Stuff material, float? end = null)
    {
        var line = Enumerable.Range(0, 41).Select(i => path(i / 40f)).ToList();
        var length = line.Zip(line.Skip(1), Vector3.Distance).Sum();
        var size = Drawing.Box.Around(line).Size;
        var flat = size.X <= size.Y && size.X <= size.Z ? Vector3.UnitX : size.Y <= size.Z ? Vector3.UnitY : Vector3.UnitZ;
        var hoop = Vector3.Distance(line[0], line[^1]) < 0.01f;
        Tube(0, 0, 0, radius, length, material, end, hoop ? 0 : 0.03f).WithoutShade();
        if (hoop) // its ends meet and need no caps
        {
            var mesh = parts[^1].Mesh;
            mesh.Triangles.RemoveAll(t => MathF.Abs(mesh.Vertices[t.A].Normal.Z + mesh.Vertices[t.B].Normal.Z + mesh.Vertices[t.C].Normal.Z) > 2.9f);
        }
        return Bend(p =>
        {
            var t = p.Z / length;
            var ahead = Vector3.Normalize(path(t + 0.01f) - path(t - 0.01f));
            var side = Vector3.Normalize(Vector3.Cross(flat, ahead));
            return path(t) + side * p.X + Vector3.Cross(ahead, side) * p.Y;
        });
    }

    /// <summary>A strand from one point to another that is drawn towards a third on its way.</summary>
    public Model Bow(Vector3 from, Vector3 by, Vector3 to, float radius, Stuff material, float? end = null) =>
        Strand(t => Vector3.Lerp(Vector3.Lerp(from, by, t), Vector3.Lerp(by, to, t), t), radius, material, end);

    /// <summary>A straight rod between two points.</summary>
    public Model Rod(Vector3 from, Vector3 to, float radius, Stuff material, float? end = null) =>
        Tube(from.X, from.Y, from.Z, radius, Vector3.Distance(from, to), material, end).Face(to - from);

    /// <summary>Tips the solid just added so that its top looks in the given direction.</summary>
    public Model Face(Vector3 way)
    {
        const float degree = MathF.PI / 180;
        return Lean(MathF.Asin(way.Y / way.Length()) / degree, MathF.Atan2(way.X, way.Z) / degree);
    }
}
