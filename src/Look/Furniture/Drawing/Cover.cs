namespace Marivel.Look.Drawing;

/// <summary>The visible surface of one part: colour gradients by light, an edge gleam and a thin deeper rim.</summary>
internal sealed class Cover
{
    private const float RimWidth = 0.0075f;
    private static readonly Vector3 Lighter = Vector3.Normalize(new(-0.6f, 0.5f, 0.9f));

    private readonly Part part;
    private readonly Surroundings around;
    private readonly bool onFloor;
    private readonly Vector3[] places;
    private readonly Vector3[] normals;
    private readonly Vector3 middle;
    private readonly float reach;

    public Cover(Part part, Matrix4x4 turn, Surroundings around, bool onFloor)
    {
        this.part = part;
        this.around = around;
        this.onFloor = onFloor;
        var place = part.Place * turn;
        places = part.Mesh.Vertices.Select(v => Vector3.Transform(v.At, place)).ToArray();
        normals = part.Mesh.Vertices.Select(v => Vector3.Normalize(Vector3.TransformNormal(v.Normal, place))).ToArray();
        if (part.Sheet)
        {
            normals = normals.Select(n => n.Z < 0 ? -n : n).ToArray();
        }
        var box = Box.Around(places);
        middle = box.Middle;
        reach = Math.Max(0.2f, box.Size.Length() / 2);
    }

    public void Draw(SKCanvas canvas)
    {
        var mesh = part.Mesh;
        if (mesh.Hollow)
        {
            using var builder = new SKPathBuilder();
            builder.AddPoly(places[mesh.Mouth].Select(Iso.Project).ToArray(), true);
            using var mouth = builder.Detach();
            canvas.Save();
            canvas.ClipPath(mouth, antialias: true);
            DrawFaces(canvas, part.Filling ?? part.Stuff, mesh.Triangles.Take(mesh.Floor), withRim: false);
            DrawFaces(canvas, part.Stuff, mesh.Triangles.Skip(mesh.Floor).Where(Inside), withRim: false);
            canvas.Restore();
        }
        DrawFaces(canvas, part.Stuff, mesh.Triangles.Where(t => !Inside(t)), withRim: !part.Sheet);
    }

    /// <summary>The outside of a hollow on the viewer's side, to go over whoever sits in it.</summary>
    public void DrawNearSide(SKCanvas canvas) =>
        DrawFaces(canvas, part.Stuff, part.Mesh.Triangles.Where(t => !Inside(t) && places[t.A].X + places[t.A].Y < middle.X + middle.Y), withRim: false);

    private void DrawFaces(SKCanvas canvas, Stuff material, IEnumerable<(int A, int B, int C)> faces, bool withRim)
    {
        var seen = part.Sheet
            ? faces.Chunk(Mesh.LeafTriangles).OrderBy(leaf => leaf.Average(Nearness)).SelectMany(leaf => leaf.OrderBy(Nearness)).ToList()
            : part.Mesh.Hollow ? faces.Where(Facing).ToList()
            : faces.Where(Facing).OrderBy(Nearness).ToList();

        var count = places.Length;
        var used = new bool[count];
        foreach (var (a, b, c) in seen)
        {
            used[a] = used[b] = used[c] = true;
        }
        var (points, texels, colours, gleam) = (new SKPoint[count], new SKPoint[count], new SKColor[count], new SKColor[count]);
        var body = Tone.ToVector(material.Body);
        for (var i = 0; i < count; i++)
        {
            if (used[i])
            {
                points[i] = Iso.Project(places[i]);
                texels[i] = material.Pattern?.Texel(part.Mesh.Vertices[i].Cloth) ?? default;
                (colours[i], gleam[i]) = Light(i, material, body);
            }
        }

        using var paint = new SKPaint { IsDither = true, Color = SKColors.White, Shader = material.Pattern?.Shader };
        Fill(canvas, seen, points, texels, colours, paint);
        if (material.Gloss > 0 && !part.Sheet)
        {
            using var white = new SKPaint { Color = SKColors.White };
            Fill(canvas, seen.Where(t => gleam[t.A].Alpha + gleam[t.B].Alpha + gleam[t.C].Alpha > 3).ToList(), points, texels, gleam, white);
        }
        if (withRim && material.Rim > 0)
        {
            DrawRim(canvas, seen, points, material);
        }
    }

    private (SKColor Colour, SKColor Gleam) Light(int i, Stuff material, Vector3 body)
    {
        var (at, normal, hollow) = (places[i], normals[i], part.Mesh.Vertices[i].Open);
        var sunk = part.Mesh.Hollow && hollow < 1;
        var open = sunk ? hollow : hollow * around.Open(at, normal, part, onFloor);
        var lit = sunk || Vector3.Dot(normal, Iso.ToLight) <= 0 ? 1 : around.Lit(at, normal, part, Iso.ToLight);
        var slant = 0.98f + 0.055f * Vector3.Dot(at - middle, Lighter) / reach;
        var light = Tone.Enrich(Daylight.On(normal, open, lit) * slant, body) / (material.Pattern is null ? 1 : Daylight.Brightest);
        light = Vector3.Lerp(light, Vector3.One, material.Glow);
        var gleam = material.Gloss * lit * open * Daylight.Shine(normal, material.Sharpness);
        light *= part.Sheet ? 0.9f + gleam : 1;
        return (Tone.ToColor(material.Pattern is null ? body * light : light), SKColors.White.WithAlpha((byte)(255 * gleam)));
    }

    private static void Fill(SKCanvas canvas, List<(int A, int B, int C)> triangles, SKPoint[] points, SKPoint[] texels, SKColor[] colours, SKPaint paint)
    {
        if (triangles.Count == 0)
        {
            return;
        }
        var corners = triangles.SelectMany(t => new[] { t.A, t.B, t.C }).ToArray();
        using var vertices = SKVertices.CreateCopy(
            SKVertexMode.Triangles,
            corners.Select(i => points[i]).ToArray(),
            paint.Shader is null ? null : corners.Select(i => texels[i]).ToArray(),
            corners.Select(i => colours[i]).ToArray());
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
    }

    /// <summary>A line along every edge where the solid turns away from the viewer.</summary>
    private void DrawRim(SKCanvas canvas, List<(int A, int B, int C)> seen, SKPoint[] points, Stuff material)
    {
        var edges = new Dictionary<(Vector3, Vector3), (int, int)?>();
        foreach (var (a, b, c) in seen)
        {
            Count(a, b);
            Count(b, c);
            Count(c, a);
        }

        using var builder = new SKPathBuilder();
        foreach (var edge in edges.Values)
        {
            if (edge is var (from, to))
            {
                builder.MoveTo(points[from]);
                builder.LineTo(points[to]);
            }
        }
        using var path = builder.Detach();
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = RimWidth,
            StrokeCap = SKStrokeCap.Round,
            Color = material.Colour.Deep(1).WithAlpha((byte)(120 * material.Rim)),
        };
        canvas.DrawPath(path, paint);

        void Count(int from, int to)
        {
            var (f, t) = (Snap(places[from]), Snap(places[to]));
            if (f != t)
            {
                var key = f.GetHashCode() < t.GetHashCode() ? (f, t) : (t, f);
                edges[key] = edges.ContainsKey(key) ? null : (from, to);
            }
        }
    }

    private static Vector3 Snap(Vector3 at) =>
        new(MathF.Round(at.X * 2000), MathF.Round(at.Y * 2000), MathF.Round(at.Z * 2000));

    private bool Inside((int A, int B, int C) t)
    {
        var vertices = part.Mesh.Vertices;
        return part.Mesh.Hollow && Math.Min(vertices[t.A].Open, Math.Min(vertices[t.B].Open, vertices[t.C].Open)) < 1;
    }

    private bool Facing((int A, int B, int C) t)
    {
        var face = Vector3.Cross(places[t.B] - places[t.A], places[t.C] - places[t.A]);
        var side = Vector3.Dot(face, normals[t.A] + normals[t.B] + normals[t.C]) < 0 ? -1 : 1;
        return side * Vector3.Dot(face, Iso.ToViewer) > 1e-9f;
    }

    private float Nearness((int A, int B, int C) t) =>
        Vector3.Dot(places[t.A] + places[t.B] + places[t.C], Iso.ToViewer);
}
