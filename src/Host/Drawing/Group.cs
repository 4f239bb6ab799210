namespace Marivel.Host;

/// <summary>Sorts everything below it among itself; towards the outside it is one thing with one order.</summary>
public class Group(string? name = null) : Visual(name), IFades
{
    /// <summary>For everything in it.</summary>
    public float Opacity { get; set; } = 1;

    protected internal override void Draw(Pen pen)
    {
    }
}
