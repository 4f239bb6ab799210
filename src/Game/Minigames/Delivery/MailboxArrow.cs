using Marivel.Look.Art;
using Marivel.Look.Kit;
using Marivel.Look.Scenery;

namespace Marivel.Game.Minigames;

/// <summary>Points to the mailbox while it is out of sight, and tells how far it is.</summary>
internal sealed class MailboxArrow : Control
{
    private const float Radius = 92, Nudge = 14, BlinkTime = 0.8f;

    private static readonly SKPath tip = Shapes.Poly(8, new SKPoint(118, 8), new SKPoint(118, 180), new SKPoint(232, 94));

    private readonly Label text = new(style: Letters.Title(44)) { OneLine = true, TextAlign = Align.Middle, Place = Place.Bottom(), Width = 200 };

    public MailboxArrow()
        : base("MailboxArrow")
    {
        Width = 236;
        Height = 270;
        BlocksTouches = false;
        Add(new Image(Parcels.Mailbox) { Place = Place.TopLeft(36, 26), Width = 120, Height = 138 });
        Add(text);
    }

    public int Metres
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            text.Text = L("Parcels_Metres", $"{value}");
        }
    }

    protected override void Draw(Pen pen)
    {
        pen.ShowsMotion = true;
        var reach = Nudge * MathF.Abs(MathF.Sin((float)(Time.Game / BlinkTime % 1) * MathF.PI));
        pen.Canvas.DrawCircle(98, 104, Radius, pen.Brush(Palette.Plum.Fade(0.25f)));
        pen.Canvas.Save();
        pen.Canvas.Translate(reach - Nudge, 0);
        pen.Canvas.DrawPath(tip, pen.Brush(Palette.Ivory));
        pen.Canvas.Restore();
        pen.Canvas.DrawCircle(98, 94, Radius, pen.Brush(Palette.Ivory));
    }
}
