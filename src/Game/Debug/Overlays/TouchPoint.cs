/*
 * Draws one finger's touch as a badge, two crossing lines and its distance from the screen's
 * middle. On builds the group on an overlay; SetPoint then moves it while the finger is down, and
 * Desapair lets it fade. The group stays on the overlay afterwards, so the next SetPoint can show
 * it again.
 */
using System.Globalization;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Marks a touch, with two lines through it across the screen.</summary>
public sealed class TouchPoint : Component
{
    private const float Size = 48;
    private readonly ColorPlane across;
    private readonly ColorPlane down;
    private readonly Panel pointer = new() { Skin = Plates.Badge(Palette.Teal), Width = Size, Height = Size, Opacity = 0.7f, Place = Place.Middle() };
    private readonly Label text = new(style: Letters.Title(28)) { OneLine = true, Place = Place.Middle() };
    private bool visible;
    private Routine? fade;

    private TouchPoint(SKColor color) => (across, down) =
        (new ColorPlane(color) { Height = 2, Place = Place.Between(0, 0.5f, 1, 0.5f) }, new ColorPlane(color) { Width = 2, Place = Place.Between(0.5f, 0, 0.5f, 1) });

    private Control Group => (Control)Owner;

    public static TouchPoint On(Control overlay, SKColor color)
    {
        var point = new TouchPoint(color);
        overlay.Add(new Stack("Touch") { Place = Place.Fill, Children = { point.across, point.down, point.pointer, point.text } }.With(point));
        return point;
    }

    /// <param name="screenW">Half the screen's width.</param>
    /// <param name="screenH">Half its height.</param>
    /// <param name="touchPoint">From the screen's lower left corner.</param>
    public void SetPoint(float screenW, float screenH, Vector2 touchPoint, bool onlyPointers = false)
    {
        if (!visible)
        {
            // A fade still running would go on lowering the opacity that is set to 1 here.
            fade?.Stop();
            visible = true;
            Group.Opacity = 1;
        }
        // Measured from the middle: with halves of 960 and 540, a touch at (1200, 400) gives (240,
        // -140).
        var (x, y) = (touchPoint.X - screenW, touchPoint.Y - screenH);
        across.Active = down.Active = text.Active = !onlyPointers;
        // Touches count y upwards and controls downwards, hence the minus: -140 lies 140 below the
        // middle.
        across.Position = new Vector2(0, -y);
        down.Position = new Vector2(x, 0);
        pointer.Position = new Vector2(x, -y);
        text.Position = new Vector2(x, -y - Size);
        text.Text = string.Create(CultureInfo.InvariantCulture, $"{x:0.#} X {y:0.#}");
    }

    public void Desapair()
    {
        // Without this, a second call would start another fade beside the first.
        if (!visible)
            return;
        visible = false;
        fade = Start(FadeButton());
    }

    private IEnumerator<Wait> FadeButton()
    {
        for (var t = 0f; Group.Opacity > 0;)
        {
            // Opacity falls from 1 to 0 in about a sixth of a second. Max stops it at exactly 0,
            // which ends the loop.
            t += Time.Delta * 6;
            Group.Opacity = Math.Max(0, 1 - t);
            yield return Wait.NextFrame;
        }
    }
}
