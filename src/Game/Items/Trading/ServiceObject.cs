namespace Marivel.Game.Items;

/// <summary>Something that costs currency and gives no item.</summary>
public sealed class ServiceObject : GenericObject
{
    public string Name { get; init; } = "";
}
