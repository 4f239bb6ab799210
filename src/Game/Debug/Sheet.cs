using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>A question in the middle of the testers' tools.</summary>
internal abstract class Sheet : Panel
{
    protected Sheet(string? name = null)
        : base(name)
    {
        Skin = Workshop.Sheet;
        Padding = 32;
        Place = Place.Middle();
    }
}
