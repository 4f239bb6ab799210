namespace Marivel.Host;

/// <summary>Sorts everything below it among itself; towards the outside it is one thing with one order.</summary>
public class Group(string? name = null) : Visual(name), IFades
{
    /// <summary>For everything in it.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>What falls on everything in it, on top of the light around.</summary>
    public SKColor Light { get; set; } = SKColors.White;

    /// <summary>Whether it is as bright in the dark.</summary>
    public bool Shines { get; init; }

    protected internal override void Draw(Pen pen)
    {
    }
}
