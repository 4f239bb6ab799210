namespace Marivel.Host;

/// <summary>Lets its content appear once all of it is sharp, instead of blurred or piece by piece.</summary>
public sealed class Veil : Control
{
    /// <summary>Just enough to be drawn, so that the pictures are painted.</summary>
    private const float Unseen = 0.004f;

    private const float MostSeconds = 0.5f, FadeSeconds = 0.1f;

    private int drawn, blurred;
    private float waited;
    private bool isSharp;

    public Veil(Control content)
    {
        Add(content);
        Add(new End(this));
        this.With(new Lifting(this));
    }

    /// <summary>Something else is shown from now on.</summary>
    public void Fall() => (Opacity, waited, isSharp) = (Unseen, 0, false);

    protected internal override void Draw(Pen pen) => (drawn, blurred) = (pen.Drawn, pen.Blurred);

    /// <summary>Drawn after the content.</summary>
    private sealed class End(Veil veil) : Control
    {
        protected internal override void Draw(Pen pen) => veil.isSharp |= pen.Drawn > veil.drawn && pen.Blurred == veil.blurred;
    }

    private sealed class Lifting(Veil veil) : Component
    {
        protected override void OnEnable() => veil.Fall();

        protected override void OnFrame()
        {
            veil.waited += Time.UnscaledDelta;
            if (veil.Opacity < 1 && (veil.isSharp || veil.waited > MostSeconds))
                veil.Opacity = Math.Min(1, veil.Opacity + Time.UnscaledDelta / FadeSeconds);
        }
    }
}
