using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>The starry sky that lies over a place outdoors at night, if that was painted by day.</summary>
public static class OutingNight
{
    /// <summary>The dark is soft, and needs fewer pixels than what it falls on.</summary>
    private const int Coarse = 2;

    /// <summary>What shines there by itself.</summary>
    private static readonly IReadOnlyDictionary<string, Action<SKCanvas>> lamps = new Dictionary<string, Action<SKCanvas>> { ["harvest-street"] = HarvestStreet.DrawLights };

    public static Picture? Over(Picture view) => Pictures.Painted(("outing-night", view.Name), _ => new Picture(
        "outing-night",
        new SKSizeI(view.Size.Width / Coarse, view.Size.Height / Coarse),
        () => Paint(view),
        new SKPoint(view.Pivot.X / Coarse, view.Pivot.Y / Coarse),
        view.PixelsPerUnit / Coarse));

    /// <summary>What the couple has brought. Its light lies on the ground before them, and not on what is painted behind.</summary>
    public static LampLight MakeLantern() => new(new Vector2(4.2f, 2.2f), 0.5f) { Position = new Vector2(0, 2), Order = -1000 };

    private static SKImage Paint(Picture view) => Paper.Draw(view.Size.Width / Coarse, view.Size.Height / Coarse, canvas =>
    {
        canvas.Scale(view.Size.Width / Coarse / (float)Outing.Size.Width);
        Outing.DrawNight(canvas);
        lamps.GetValueOrDefault(view.Name)?.Invoke(canvas);
    });
}
