namespace Marivel.Host;

/// <summary>Distances to the four sides of a rectangle. <c>16</c>, <c>(16, 8)</c> and <c>(left, top, right, bottom)</c> convert to it.</summary>
/// <remarks>Left and right mean where a line begins and ends: they trade places in a right-to-left screen.</remarks>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public float Width => Left + Right;

    public float Height => Top + Bottom;

    public static implicit operator Edges(float all) => new(all, all, all, all);

    public static implicit operator Edges((float Sides, float Ends) both) => new(both.Sides, both.Ends, both.Sides, both.Ends);

    public static implicit operator Edges((float Left, float Top, float Right, float Bottom) each) => new(each.Left, each.Top, each.Right, each.Bottom);
}
