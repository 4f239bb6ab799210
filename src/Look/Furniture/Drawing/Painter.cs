namespace Marivel.Look.Drawing;

/// <summary>Over a piece in use and whoever uses it, some of its parts are drawn once more.</summary>
public enum Portion { Whole, Over }

/// <summary>Paints the parts of a piece, far ones first, in units round the front corner of its footprint.</summary>
public static class Painter
{
    /// <summary>How much of a bed's length lies behind the pillows.</summary>
    private const float Headboard = 0.55f;

    /// <summary>How much of it lies before the quilt, and how high that begins.</summary>
    private const float Footboard = 0.21f, QuiltLow = 0.35f;

    private static readonly SKColor[] Halo = [new(0xFF, 0xE4, 0x9C, 150), new(0xFF, 0xDC, 0x90, 62), new(0xFF, 0xD9, 0x8A, 0)];

    /// <summary>From the hips of those who lie in a bed.</summary>
    private static readonly Vector3 Head = new(0, 0.9f, 0.1f);

    /// <summary>With "only" some parts are painted, but all of them give shade.</summary>
    public static void Draw(SKCanvas canvas, Model piece, View view, Portion portion = Portion.Whole, IReadOnlySet<Part>? only = null)
    {
        var turn = Iso.Turn(view, piece.Width, piece.Depth);
        var around = new Surroundings(piece.Parts, turn);
        var covering = new List<Part>();
        var tubs = piece.Parts.Where(part => part.Mesh.Hollow && IsAround(piece, part)).ToList();
        foreach (var part in Order.FarToNear(piece.Parts, turn).Where(part => only?.Contains(part) ?? true))
        {
            // Whatever lies on a part that covers people does so, too: a duck on the foam, buttons on a backrest.
            var covers = portion != Portion.Whole && !part.Under
                && (Covers(piece, part, view, turn)
                    || (!piece.IsBed && !IsSatOn(piece, part) && covering.Exists(under => Order.LiesOn(part, under, turn)))
                    || (!piece.IsBed && tubs.Exists(tub => tub != part && IsOnNearSide(piece, tub, part, turn))));
            if (covers)
                covering.Add(part);
            var skin = new Cover(part, turn, around, piece.Stand == Stand.Floor);
            if (portion == Portion.Over && tubs.Contains(part))
            {
                skin.DrawNearSide(canvas);
            }
            else if (portion == Portion.Whole || covers)
            {
                skin.Draw(canvas);
            }
        }
        foreach (var (at, radius) in Lamps(piece, view))
        {
            // Over people it falls on what covers them, and not on their faces.
            DrawGlow(canvas, at, radius, portion == Portion.Over ? SKBlendMode.SrcATop : SKBlendMode.SrcOver);
        }
    }

    /// <summary>Whether a part lies over those who use the piece.</summary>
    /// <remarks>A bed's quilt does, and the footboard lies over that. From behind only heads are seen, on their pillows, before the quilt and behind the headboard.</remarks>
    private static bool Covers(Model piece, Part part, View view, Matrix4x4 turn)
    {
        var box = Order.BoxOf(part, Matrix4x4.Identity);
        if (!piece.IsBed || view is View.Front or View.FrontMirrored)
            return part.Over || (piece.IsBed && box.Middle.Y < Footboard && box.High.Z > QuiltLow) || piece.Spots.Any(hips => Order.Covers(part, turn, hips));
        var heads = piece.Spots.Select(static hips => hips + Head).ToList();
        var isUnderHead = heads.Exists(head => box.Low.Z < head.Z && Surrounds(box, head));
        return box.Middle.Y > piece.Depth - Headboard || (!isUnderHead && heads.Exists(head => Order.Covers(part, turn, head)));
    }

    /// <summary>Whether something is on the side of a tub that is drawn over whoever sits in it, such as a face, but not below it, as its feet are.</summary>
    private static bool IsOnNearSide(Model piece, Part tub, Part part, Matrix4x4 turn)
    {
        var (box, around) = (Order.BoxOf(part, turn), Order.BoxOf(tub, turn));
        return box.Low.Z >= around.Low.Z && box.High.Z < around.High.Z
            && piece.Spots.All(spot => Vector3.Transform(spot, turn) is var hips && box.Middle.X + box.Middle.Y < hips.X + hips.Y);
    }

    private static bool IsSatOn(Model piece, Part part)
    {
        var box = Order.BoxOf(part, Matrix4x4.Identity);
        return piece.Spots.Any(hips => Surrounds(box, hips) && MathF.Abs(hips.Z - box.High.Z) < 0.2f);
    }

    /// <summary>Whether somebody sits in it, such as in a tub, and not before or behind it.</summary>
    private static bool IsAround(Model piece, Part part)
    {
        var box = Order.BoxOf(part, Matrix4x4.Identity);
        return piece.Spots.Any(hips => Surrounds(box, hips));
    }

    private static bool Surrounds(Box box, Vector3 hips) => hips.X > box.Low.X && hips.X < box.High.X && hips.Y > box.Low.Y && hips.Y < box.High.Y;

    /// <summary>Where the lamps of a piece that can be seen shine, in units round the front corner of its footprint.</summary>
    public static IEnumerable<(SKPoint At, float Radius)> Lamps(Model piece, View view)
    {
        var turn = Iso.Turn(view, piece.Width, piece.Depth);
        var around = new Surroundings(piece.Parts, turn);
        return piece.Lamps.Select(lamp => (At: Vector3.Transform(lamp.At, turn), lamp.Radius))
            .Where(lamp => around.InSight(lamp.At))
            .Select(static lamp => (Iso.Project(lamp.At), lamp.Radius));
    }

    public static SKRect Bounds(Model piece, View view, bool withGlow = true)
    {
        var turn = Iso.Turn(view, piece.Width, piece.Depth);
        var points = piece.Parts.SelectMany(part => part.Mesh.Vertices.Select(v => Iso.Project(Vector3.Transform(v.At, part.Place * turn))));
        var (left, top, right, bottom) = (float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
        foreach (var p in points)
        {
            (left, top, right, bottom) = (Math.Min(left, p.X), Math.Min(top, p.Y), Math.Max(right, p.X), Math.Max(bottom, p.Y));
        }
        var bounds = new SKRect(left, top, right, bottom);
        foreach (var lamp in withGlow ? piece.Lamps : [])
        {
            var p = Iso.Project(Vector3.Transform(lamp.At, turn));
            bounds.Union(new SKRect(p.X - lamp.Radius, p.Y - lamp.Radius, p.X + lamp.Radius, p.Y + lamp.Radius));
        }
        bounds.Inflate(0.02f, 0.02f);
        return bounds;
    }

    private static void DrawGlow(SKCanvas canvas, SKPoint centre, float radius, SKBlendMode blend)
    {
        using var paint = new SKPaint { Shader = SKShader.CreateRadialGradient(centre, radius, Halo, [0, 0.45f, 1], SKShaderTileMode.Clamp), BlendMode = blend };
        canvas.DrawCircle(centre, radius, paint);
    }
}
