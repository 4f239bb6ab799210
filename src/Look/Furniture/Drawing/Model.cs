namespace Marivel.Look.Drawing;

public enum Stand { Floor, Rug, Wall }

/// <summary>
/// A recipe: solids in cells. x runs from left to right as seen from the front, y from the front to the back, z up.
/// </summary>
public sealed partial class Model(string name, float width, float depth, Stand stand = Stand.Floor)
{
    private readonly List<Part> parts = [];
    private readonly List<(Vector3 At, float Radius)> lamps = [];
    private readonly List<Vector3> spots = [];

    public string Name => name;
    public float Width => width;
    public float Depth => depth;
    public Stand Stand => stand;
    public IReadOnlyList<Part> Parts => parts;
    public IReadOnlyList<(Vector3 At, float Radius)> Lamps => lamps;

    /// <summary>Where people sit or lie: the height and middle of their hips.</summary>
    public IReadOnlyList<Vector3> Spots => spots;

    public bool IsBed => name.EndsWith("bed", StringComparison.Ordinal);

    /// <summary>A block with rounded edges.</summary>
    public Model Box(float x, float y, float z, float w, float d, float h, Stuff material, float round = 0.05f, float corner = 0.07f)
    {
        round = Math.Min(round, h / 2.05f);
        return Solid(Outline.Rectangle(w, d, Math.Max(corner, round)), h, round, material, At(x + w / 2, y + d / 2, z));
    }

    /// <summary>A block over any plan shape, set by its middle.</summary>
    public Model Slab(Outline outline, float x, float y, float z, float h, Stuff material, float round = 0.05f) =>
        Solid(outline, h, Math.Min(round, h / 2.05f), material, At(x, y, z));

    /// <summary>A stuffed block: mattress, seat, pillow.</summary>
    public Model Soft(float x, float y, float z, float w, float d, float h, Stuff material, float puff = 0.08f, float corner = 0.2f)
    {
        var outline = Outline.Rectangle(w, d, Math.Max(corner, h * 0.45f));
        return Add(Mesh.Loft(outline, Profile.Solid(h, h * 0.42f, h * 0.45f), puff), outline, h + puff / 2, material, At(x + w / 2, y + d / 2, z));
    }

    /// <summary>A loose cushion lying flat; lean it to stand it up.</summary>
    public Model Pillow(float x, float y, float z, float w, float d, float h, Stuff material)
    {
        var outline = Outline.Cushion(w, d);
        var (edge, puff) = (h * 0.3f, h * 0.4f);
        var rings = Profile.Solid(edge, edge * 0.48f, edge * 0.48f);
        return Add(Mesh.Loft(outline, rings, puff, puff), outline, edge, material, At(x, y, z + puff * 0.6f));
    }

    /// <summary>A round block; top is its upper radius if that differs.</summary>
    public Model Tube(float x, float y, float z, float radius, float h, Stuff material, float? top = null, float round = 0.03f, float puff = 0)
    {
        round = Math.Min(round, h / 2.05f);
        var outline = Outline.Ellipse(radius * 2, radius * 2);
        var rings = Profile.Solid(h, round, round, (top ?? radius) - radius);
        return Add(Mesh.Loft(outline, rings, puff, wrap: true), outline, h, material, At(x, y, z));
    }

    /// <summary>A round cap with a flat underside.</summary>
    public Model Dome(float x, float y, float z, float radius, float h, Stuff material)
    {
        var outline = Outline.Ellipse(radius * 2, radius * 2);
        return Add(Mesh.Loft(outline, Profile.Solid(h, 0.05f, h - 0.06f), radius * 0.12f), outline, h, material, At(x, y, z));
    }

    public Model Ball(float x, float y, float z, float radius, Stuff material, float squash = 1)
    {
        var outline = Outline.Ellipse(radius * 2, radius * 2);
        var rings = new List<Ring>();
        var steps = (int)(MathF.PI / Outline.Bend(radius));
        for (var k = 1; k < steps; k++)
        {
            var t = MathF.PI * ((float)k / steps - 0.5f);
            rings.Add(new((1 + MathF.Sin(t)) * radius * squash, (MathF.Cos(t) - 1) * radius, MathF.Cos(t), MathF.Sin(t) / squash));
        }
        return Add(Mesh.Loft(outline, rings, wrap: true), outline, radius * 2 * squash, material, At(x, y, z));
    }

    /// <summary>A ball of leaves or foam that does not darken its neighbours.</summary>
    public Model Puff(float x, float y, float z, float radius, Stuff material) =>
        Ball(x, y, z, radius, material).WithoutShade();

    /// <summary>A vessel: tub, sink, pot, basket. Its floor, heaped by puff, shows what it holds; it may reach below z.</summary>
    public Model Bowl(Outline outline, float x, float y, float z, float h, float wall, float depth, Stuff material, Stuff? filling = null, float widen = 0, float puff = 0)
    {
        var mesh = Mesh.Loft(outline, Profile.Bowl(h, wall, depth, widen), puffBelow: puff, wrap: outline.Corner >= outline.Half.Y, hollow: true);
        var solid = Math.Max(0.04f, h - depth) / 2;
        parts.Add(new(mesh.Refine(), material, At(x, y, z), new(new(0, 0, solid), new(outline.Half, solid), outline.Corner)) { Filling = filling });
        return this;
    }

    /// <summary>A standing board seen from the front; its outline is drawn in x and z round its middle.</summary>
    public Model Board(Outline outline, float x, float y, float z, float thick, Stuff material, float round = 0.04f) =>
        Solid(outline, thick, Math.Min(round, thick / 2.05f), material, new Matrix4x4(1, 0, 0, 0, 0, 0, 1, 0, 0, -1, 0, 0, x, y + thick, z, 1));

    /// <summary>A standing board seen from the side; its outline is drawn in y and z round its middle.</summary>
    public Model Flank(Outline outline, float x, float y, float z, float thick, Stuff material, float round = 0.04f) =>
        Solid(outline, thick, Math.Min(round, thick / 2.05f), material, new Matrix4x4(0, 1, 0, 0, 0, 0, 1, 0, 1, 0, 0, 0, x, y, z, 1));

    /// <summary>Four legs under a rectangle.</summary>
    public Model Legs(float x, float y, float w, float d, float h, float radius, Stuff material, float foot = 0.7f)
    {
        foreach (var (cx, cy) in new[] { (x, y), (x + w, y), (x, y + d), (x + w, y + d) })
        {
            Tube(cx, cy, 0, radius * foot, h, material, radius, 0.02f);
        }
        return this;
    }

    /// <summary>A flat picture on a front: screen, poster, dial. Clear parts of the picture stay clear.</summary>
    public Model Print(float x, float y, float z, Pattern art, float glow = 0.35f, Outline? outline = null)
    {
        outline ??= Outline.Rectangle(art.Width, art.Height, 0.02f);
        return Board(outline, x, y - 0.012f, z, 0.012f, new(SKColors.White, 0, Pattern: art, Glow: glow, Rim: 0), 0).WithoutShade();
    }

    /// <summary>Leaves out the back of the print just added, which would be seen through what it winds round.</summary>
    public Model WithoutBack()
    {
        var mesh = parts[^1].Mesh;
        mesh.Triangles.RemoveAll(t => mesh.Vertices[t.A].Normal.Z < -0.9f);
        return this;
    }

    /// <summary>A hanging curtain with folds.</summary>
    public Model Drape(float x, float y, float z, float w, float h, int folds, Stuff material)
    {
        var outline = Outline.Drape(w, 0.16f, folds);
        Add(Mesh.Loft(outline, Profile.Solid(h, 0.02f, 0.02f), wrap: true), outline, h, material, At(x, y, z));
        parts[^1].Hangs = true;
        return this;
    }

    /// <summary>Leaves; spread is how much room they take for the shadow.</summary>
    public Model Leaves(Mesh leaves, float x, float y, float z, float spread, float height, Stuff material)
    {
        var body = new Body(new(0, 0, height / 2), new(spread, spread, height / 2), spread);
        parts.Add(new(leaves, material, At(x, y, z), body) { Sheet = true });
        return this;
    }

    /// <summary>A warm halo round a lamp.</summary>
    public Model Glow(float x, float y, float z, float radius)
    {
        lamps.Add((new(x, y, z), radius));
        return this;
    }

    public Model Spot(float x, float y, float z)
    {
        spots.Add(new(x, y, z));
        return this;
    }

    /// <summary>The last solid lies over people.</summary>
    public Model Over()
    {
        parts[^1].Over = true;
        return this;
    }

    /// <summary>The last solid lies under people.</summary>
    public Model Under()
    {
        parts[^1].Under = true;
        return this;
    }

    /// <summary>Tips the last solid about the lower edge of its middle: backwards, then sideways, then round.</summary>
    public Model Lean(float back, float side = 0, float round = 0)
    {
        const float degree = MathF.PI / 180;
        var tip = Matrix4x4.CreateRotationX(-back * degree) * Matrix4x4.CreateRotationY(side * degree) * Matrix4x4.CreateRotationZ(round * degree);
        parts[^1].Place = tip * parts[^1].Place;
        return this;
    }

    /// <summary>Turns the last solid about a line from front to back, as for a roof.</summary>
    public Model Swing(float x, float z, float degrees)
    {
        parts[^1].Place *= Matrix4x4.CreateRotationY(-degrees * MathF.PI / 180) * At(x, 0, z);
        return this;
    }

    private Model WithoutShade()
    {
        parts[^1] = new(parts[^1].Mesh, parts[^1].Stuff, parts[^1].Place);
        return this;
    }

    private Model Solid(Outline outline, float h, float round, Stuff material, Matrix4x4 place) =>
        Add(Mesh.Loft(outline, Profile.Solid(h, round, round)), outline, h, material, place);

    private Model Add(Mesh mesh, Outline outline, float h, Stuff material, Matrix4x4 place)
    {
        var half = new Vector3(outline.Half, h / 2);
        if (material.Lay == Lay.Along)
        {
            mesh.Grain(half);
        }
        else if (material.Lay == Lay.Level)
        {
            mesh.Level();
        }
        parts.Add(new(mesh.Refine(), material, place, new(new(0, 0, h / 2), new(outline.Half * outline.Fullness, h / 2), outline.Corner * outline.Fullness)));
        return this;
    }

    private static Matrix4x4 At(float x, float y, float z) => Matrix4x4.CreateTranslation(x, y, z);
}
