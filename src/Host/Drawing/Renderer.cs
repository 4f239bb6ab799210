namespace Marivel.Host;

/// <summary>Puts all that can be seen in its order, draws it, and answers what lies under a point.</summary>
internal sealed class Renderer
{
    public void Draw(SKCanvas? canvas)
    {
    }
}
