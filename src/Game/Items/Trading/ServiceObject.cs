namespace Marivel.Game.Items;

/// <summary>Something that costs currency and is no counted item itself.</summary>
public sealed class ServiceObject : GenericObject
{
    public string Name { get; init; } = "";

    /// <summary>The furniture that whoever sells it hands over, by name.</summary>
    public IReadOnlyList<string> Pieces { get; init; } = [];
}
