namespace Marivel.Host;

/// <summary>A rectangle of the interface, placed by its parent. Its space is in reference units, x right and y down from its top left.</summary>
public abstract class Control(string? name = null) : Visual(name)
{
}
