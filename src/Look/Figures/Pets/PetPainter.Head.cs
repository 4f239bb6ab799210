using Marivel.Look.Rig;
using static System.FormattableString;

namespace Marivel.Look.Pets;

/// <summary>The head with its ears and face.</summary>
public sealed partial class PetPainter
{
    private void PaintHead(SKCanvas canvas, Posture pose, Side side, float ear)
    {
        var front = side == Side.Front;
        if (coat.Collar is { } collar && !coat.Fluffy)
        {
            PaintCollar(canvas, collar, front);
        }
        if (!head.EarsHang)
        {
            PaintEars(canvas, front, ear);
        }
        if (coat.Fluffy && front)
        {
            canvas.Shape(Curve.Closed("-30,2! -52,4! -44,12 -50,20! -38,22 -36,30! -20,26! 20,28! 36,28! 38,20 50,18! 44,10 52,4! 34,0!"), Fur(coat.Chest ?? coat.Base), 4, 1);
        }
        var skull = Curve.Closed(front ? head.Skull : head.RearSkull);
        canvas.Shape(skull, fur, 8, 1.1f, coat.Print);
        if (coat.Dirt)
        {
            PaintTuft(canvas);
        }
        if (front)
        {
            using (canvas.Inside(skull))
            {
                PaintFace(canvas, pose);
            }
        }
        if (head.EarsHang)
        {
            PaintEars(canvas, front, ear);
        }
        if (!front)
        {
            return;
        }
        canvas.Fill(Curve.Closed(head.Nose), SKColor.Parse(coat.Nose));
        var nose = Curve.Closed(head.Nose).Bounds;
        canvas.Soft(Shapes.Oval(nose.MidX - nose.Width * 0.14f, nose.Top + nose.Height * 0.28f, nose.Width * 0.2f, nose.Height * 0.13f), SKColors.White.WithAlpha(190), 0.5f);
        foreach (var whisker in head.Whiskers)
        {
            canvas.Fill(Curve.Stroke(whisker, 1.5f, 0.1f, 0.9f), Tone.Mix(fur.Dark(0.5f), SKColors.White, 0.25f).WithAlpha(170));
        }
    }

    /// <summary>Tousled fur on top of an unkempt head.</summary>
    private void PaintTuft(SKCanvas canvas) =>
        canvas.Shape(Curve.Closed("-14,-24! -16,-40! -4,-32 -2,-46! 6,-33 16,-41! 16,-24! 2,-20"), fur, 3, 1, seam: new Seam(Bottom: -22, Length: 8));

    private static void PaintCollar(SKCanvas canvas, string colour, bool front)
    {
        var ink = Ink.Cloth(colour);
        if (!front)
        {
            canvas.Shape(Curve.Closed("-24,20 0,26 24,20 28,28 20,37 0,40 -20,37 -28,28"), ink, 3, 0.9f);
            return;
        }
        canvas.Shape(Curve.Closed("-20,20 0,30 22,26 28,18 30,28 18,38 -2,40 -20,32"), ink, 3, 0.9f);
        canvas.Shape(Shapes.Oval(8, 42, 5, 5), Ink.Cloth("#FFC845"), 2, 0.9f);
    }

    /// <param name="turned">By how many degrees the tip of the first ear moves away from the head.</param>
    private void PaintEars(SKCanvas canvas, bool front, float turned)
    {
        var ink = Fur(coat.Ears ?? coat.Base);
        var pink = SKColor.Parse("#F7B0AE");
        foreach (var (outer, inner) in front ? head.Ears : [.. head.RearEars.Select(static ear => (ear, (string?)null))])
        {
            var ear = Curve.Closed(outer);
            // It turns where it grows from the skull.
            var root = new SKPoint(ear.Bounds.MidX, head.EarsHang ? ear.Bounds.Top : ear.Bounds.Bottom);
            using var place = canvas.At(root.X, root.Y, head.EarsHang ? turned : -turned);
            canvas.Translate(-root.X, -root.Y);
            canvas.Shape(ear, ink, 4, 1.1f);
            if (inner is not null)
            {
                canvas.Soft(Curve.Closed(inner), pink, 0.9f);
            }
            turned = 0;
        }
    }

    private void PaintFace(SKCanvas canvas, Posture pose)
    {
        if (coat.Mask is { } mask)
        {
            canvas.Soft(Curve.Closed(head.Mask), SKColor.Parse(mask), 3.5f);
        }
        if (coat.Chest is { } chest)
        {
            canvas.Soft(Curve.Closed(head.Muzzle), SKColor.Parse(chest), 1);
        }
        if (coat.Stripes is { } stripes)
        {
            foreach (var stripe in head.Stripes)
            {
                canvas.Fill(Curve.Stroke(stripe, 4.4f, 0.1f, 0.9f), SKColor.Parse(stripes).WithAlpha(200));
            }
        }
        if (coat.Dirt)
        {
            PaintDirt(canvas, new SKRect(-44, -30, 44, 30));
        }
        canvas.Soft(Shapes.Oval(head.Eyes[0].X - 8, head.Eyes[0].Y + 16, 6.5f, 4), new SKColor(0xFF, 0x7A, 0x7A, 80), 2.4f);
        canvas.Soft(Shapes.Oval(head.Eyes[1].X + 7, head.Eyes[1].Y + 16, 5, 4), new SKColor(0xFF, 0x7A, 0x7A, 80), 2.4f);
        foreach (var line in head.Mouth)
        {
            canvas.Fill(Curve.Stroke(line, 1.9f, 0.2f, 0.4f), Dark.WithAlpha(210));
        }
        foreach (var (x, y, rx, ry) in head.Eyes)
        {
            if (pose.EyesClosed)
            {
                canvas.Fill(Curve.Stroke(Invariant($"{x - rx},{y + 2} {x - rx * 0.4f},{y + 6} {x + rx * 0.4f},{y + 6} {x + rx},{y + 2}"), 3, 0.3f, 0.3f), Dark);
            }
            else
            {
                PaintEye(canvas, x, y, rx, ry);
            }
        }
    }

    private void PaintEye(SKCanvas canvas, float x, float y, float rx, float ry)
    {
        var eye = Shapes.Oval(x, y, rx, ry);
        var iris = SKColor.Parse(coat.Eyes);
        canvas.Fill(eye, Tone.Mix(iris, Dark, 0.35f), Tone.Mix(iris, SKColors.White, 0.3f));
        canvas.Fill(Shapes.Oval(x, y - ry * 0.06f, rx * 0.6f, ry * 0.72f), SKColor.Parse("#2E1626"));
        canvas.Line(eye, Dark, 1.7f);
        canvas.Fill(Curve.Stroke(Invariant($"{x - rx},{y - ry * 0.35f} {x - rx * 0.5f},{y - ry * 0.95f} {x + rx * 0.5f},{y - ry * 0.95f} {x + rx},{y - ry * 0.35f}"), 3, 0.4f, 0.4f), Dark);
        canvas.Fill(Shapes.Oval(x - rx * 0.3f, y - ry * 0.4f, rx * 0.32f, ry * 0.28f), SKColors.White);
        canvas.Fill(Shapes.Oval(x + rx * 0.35f, y + ry * 0.4f, rx * 0.16f, ry * 0.14f), SKColors.White.WithAlpha(210));
    }
}
