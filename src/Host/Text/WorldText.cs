namespace Marivel.Host;

/// <summary>A text in the house, its middle on the object's place; at the camera's usual distance as large as in a screen.</summary>
public sealed class WorldText(Label label, string? name = null) : Visual(name), IFades
{
    private const float ScreenUnits = 108;

    /// <summary>What it says and how. It lies in no screen.</summary>
    public Label Label { get; } = label;

    public float Opacity { get; set; } = 1;

    protected override void OnActiveChanged()
    {
        if (IsActive)
            Label.Renew();
    }

    protected internal override void Draw(Pen pen)
    {
        Label.RightToLeft = Screen.RightToLeft;
        Label.LayoutNow();
        var before = pen.Opacity;
        pen.Opacity *= Opacity * Label.Opacity;
        pen.Canvas.Scale(1 / ScreenUnits, -1 / ScreenUnits);
        pen.Canvas.Translate(-Label.Size.X / 2, -Label.Size.Y / 2);
        Label.Draw(pen);
        pen.Opacity = before;
    }
}
