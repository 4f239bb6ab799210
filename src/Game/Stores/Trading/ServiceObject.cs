namespace Marivel.Game.Stores;

/// <summary>Something that costs currency and gives no item.</summary>
public sealed class ServiceObject : GenericObject
{
    public string Name { get; init; } = "";
}
