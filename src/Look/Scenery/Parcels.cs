using Marivel.Host;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>What a parcel thinks of how it is carried.</summary>
public enum ParcelFace { Happy, Tense, Worried, Dead }

/// <summary>Parcels with opinions, and the mailbox that they are for. Sizes are in pixels of a person's picture.</summary>
public static class Parcels
{
    public const float PixelsPerUnit = 216;

    private const int Border = 8;

    private static readonly SKColor ink = Palette.Plum.Rich(0.3f);

    private static readonly (SKSizeI Size, string Card, Emblem Sign, string SignColour)[] all =
    [
        (new(84, 54), "#E9BE8C", Emblem.Heart, "#F2705F"), (new(70, 46), "#DDA46C", Emblem.Star, "#FFF1D8"),
        (new(78, 50), "#F0CB9B", Emblem.Paw, "#8E7CFF"), (new(58, 42), "#D99C66", Emblem.Flower, "#FFE3E8"),
    ];

    /// <summary>From the lowest of a tower to its top.</summary>
    public static IReadOnlyList<SKSizeI> Sizes { get; } = [.. all.Select(static parcel => parcel.Size)];

    /// <summary>A parcel without its face, around its middle.</summary>
    public static Picture Box(int parcel, bool isBroken = false) =>
        Centred(("parcel", parcel, isBroken), all[parcel].Size, canvas => Paint(canvas, parcel, isBroken));

    public static Picture Face(ParcelFace face) => Centred(face, new SKSizeI(46, 30), canvas => Paint(canvas, face));

    /// <summary>Its pivot is its foot.</summary>
    public static Picture Mailbox => Pictures.Painted("street-mailbox", static _ => new Picture(
        "mailbox", new SKSizeI(120, 190), static scale => Sheet(120, 190, scale, PaintMailbox), new SKPoint(54, 184)))!;

    private static Picture Centred(object key, SKSizeI size, Action<SKCanvas> paint) => Pictures.Painted(key, _ =>
    {
        var (width, height) = (size.Width + 2 * Border, size.Height + 2 * Border);
        return new Picture($"{key}", new SKSizeI(width, height), scale => Sheet(width, height, scale, canvas =>
        {
            canvas.Translate(width / 2f, height / 2f);
            paint(canvas);
        }), new SKPoint(width / 2f, height / 2f));
    })!;

    private static SKImage Sheet(int width, int height, float scale, Action<SKCanvas> paint) =>
        Paper.Draw((int)MathF.Ceiling(width * scale), (int)MathF.Ceiling(height * scale), canvas =>
        {
            canvas.Scale(scale);
            paint(canvas);
        });

    private static void Paint(SKCanvas canvas, int parcel, bool isBroken)
    {
        var (size, card, sign, signColour) = all[parcel];
        var (x, y) = (size.Width / 2f, size.Height / 2f);
        if (isBroken)
        {
            // Its lid stands open, and a corner gave way.
            canvas.Shape(Poly(2, new SKPoint(-x + 2, -y + 8), new SKPoint(-x - 6, -y - 6), new SKPoint(-x + 16, -y - 5), new SKPoint(-x + 24, -y + 8)), Ink.Cloth(card), 2);
            canvas.Shape(Poly(2, new SKPoint(x - 2, -y + 8), new SKPoint(x + 7, -y - 4), new SKPoint(x - 14, -y - 7), new SKPoint(x - 22, -y + 8)), Ink.Cloth(card), 2);
            SKPoint[] body = [new(-x, -y + 7), new(x, -y + 7), new(x - 3, 2), new(x + 1, y - 8), new(x - 11, y), new(-x + 2, y), new(-x + 5, 4)];
            canvas.Shape(Poly(3, body), Ink.Cloth(card), 5);
            canvas.Line(Svg(FormattableString.Invariant($"M{x - 12} {-y + 8} l-6 9 l7 5 l-5 9")), ink.Fade(0.6f), 1.6f);
            return;
        }
        canvas.Shape(Shapes.Box(-x, -y, 2 * x, 2 * y, 3), Ink.Cloth(card), 5);
        canvas.Shape(Shapes.Box(-6, -y, 12, 13, 1), Ink.Cloth("#FFE7C4"), 1, 0.6f);
        canvas.Fill(Emblems.At(sign, x - 11, -y + 11, 12), SKColor.Parse(signColour));
    }

    private static void Paint(SKCanvas canvas, ParcelFace face)
    {
        const float eye = 12;
        foreach (var side in new[] { -1, 1 })
        {
            if (face == ParcelFace.Dead)
            {
                canvas.Line(Svg(FormattableString.Invariant($"M{side * eye - 4} -6 l8 8 m0 -8 l-8 8")), ink, 2.6f);
                continue;
            }
            var open = face == ParcelFace.Happy ? 4.6f : face == ParcelFace.Tense ? 5.2f : 6.4f;
            canvas.Fill(Oval(side * eye, -2, open * 0.86f, open), ink);
            canvas.Fill(Disc(side * eye - 1.4f, -4, 1.6f), Palette.Ivory);
            if (face == ParcelFace.Happy)
                canvas.Fill(Oval(side * 19.5f, 5, 4, 2.6f), Palette.Coral.Fade(0.5f));
            if (face == ParcelFace.Worried)
                canvas.Line(Svg(FormattableString.Invariant($"M{side * 6} -13 L{side * 16} -10")), ink, 2.2f);
        }
        switch (face)
        {
            case ParcelFace.Happy:
                canvas.Line(Svg("M-5 5 Q0 11 5 5"), ink, 2.4f);
                break;
            case ParcelFace.Tense:
                canvas.Line(Svg("M-6 8 L6 8"), ink, 2.4f);
                break;
            case ParcelFace.Worried:
                canvas.Fill(Oval(0, 9, 4.4f, 5), SKColor.Parse("#A8435A"));
                canvas.Fill(Drop(22, -9, 9), Palette.Azure);
                break;
            default:
                canvas.Line(Svg("M-8 9 q4 -5 8 0 q4 5 8 0"), ink, 2.4f);
                break;
        }
    }

    private static void PaintMailbox(SKCanvas canvas)
    {
        canvas.Soft(Oval(56, 182, 30, 5), Palette.Plum.Fade(0.35f), 3);
        canvas.Shape(Shapes.Box(49, 70, 11, 114, 3), Ink.Cloth("#F3E6DA"), 3);
        canvas.Shape(Svg("M14 82 V42 A24 24 0 0 1 38 18 H86 A22 22 0 0 1 108 40 V82 Z"), Ink.Cloth("#F2604F"), 7);
        canvas.Shape(Svg("M14 82 V42 A22 24 0 0 1 58 42 V82 Z"), Ink.Cloth("#FF8272"), 4);
        canvas.Fill(Shapes.Box(24, 48, 24, 6, 3), ink);
        canvas.Shape(Shapes.Box(80, 8, 6, 40, 2), Ink.Cloth("#E0A22E"), 1);
        canvas.Shape(Shapes.Box(82, 6, 24, 15, 3), Ink.Cloth("#FFC845"), 2);
    }
}
