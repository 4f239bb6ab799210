namespace Marivel.Host;

/// <summary>Keeps room free in a row or column; all that is left, unless it has a size.</summary>
public sealed class Spacer : Control
{
    public Spacer() => Grow = 1;

    public Spacer(float size) => (Width, Height) = (size, size);
}
