using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>Shows a thing as large as fits without turning soft; only its soft shadow may reach beyond the room it has.</summary>
public sealed class Thing(Picture? picture = null) : Image(picture)
{
    /// <summary>How many units a pixel may fill.</summary>
    public float MostEnlarged { get; set => Change(ref field, value); } = 1.3f;

    /// <summary>The free border around the thing, in pixels of the picture.</summary>
    public float Border { get; set => Change(ref field, value); } = Board.Border;

    protected override void Arrange()
    {
        base.Arrange();
        if (Picture is not { } shown || Size.X <= 0 || Size.Y <= 0)
            return;
        var whole = new Vector2(shown.Size.Width, shown.Size.Height);
        var thing = Vector2.Max(whole - new Vector2(2 * Border), whole / 4);
        var most = shown.IsPainted ? float.PositiveInfinity : MostEnlarged;
        Scale = new Vector2(Math.Min(Fitting(thing), most) / Fitting(whole));
    }

    private float Fitting(Vector2 part) => Math.Min(Size.X / part.X, Size.Y / part.Y);
}
