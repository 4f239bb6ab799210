using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Game.Narrative;

/// <summary>What somebody can do in the house, on furniture that is good for it or on the floor.</summary>
public class CharacterActorActivityData : NCharacterActivityData
{
    private readonly ActivityRow row;
    private IReadOnlyList<PlaceableItemData>? requiredSpawnedItems;

    internal CharacterActorActivityData(ActivityRow row)
        : base(row) => this.row = row;

    public override NActivityType Type => NActivityType.CharacterActor;

    public IReadOnlyList<ActivityTag> Tags => row.Tags ?? [];

    public CharacterActorSpawnMode SpawnMode => row.SpawnMode;

    /// <summary>Furniture that must stand in the room.</summary>
    public IReadOnlyList<PlaceableItemData> RequiredSpawnedItems => requiredSpawnedItems ??=
        [.. WispItemsDatabase.GetAllItems().OfType<PlaceableItemData>().Where(item => row.RequiredFurniture?.Contains(item.DataName) ?? false)];

    /// <summary>What it asks for by a name that no furniture has.</summary>
    internal string? UnknownFurniture => row.RequiredFurniture?.Except(RequiredSpawnedItems.Select(static item => item.DataName)).FirstOrDefault();

    public bool HasRequiredSpawnedItems => RequiredSpawnedItems.Count > 0;
}

/// <summary>What a pet can do in the house.</summary>
public sealed class PetActivityData : CharacterActorActivityData
{
    internal PetActivityData(ActivityRow row)
        : base(row) => PetType = row.PetType;

    public override NActivityType Type => NActivityType.Pet;

    public PetType PetType { get; }
}

/// <summary>What can be seen in the street or garden.</summary>
public sealed class StreetCharacterActivity : NCharacterActivityData
{
    internal StreetCharacterActivity(ActivityRow row)
        : base(row) => Place = row.At is [var x, var y] ? Outside.OnLawn(x, y) : default;

    /// <summary>From the front corner of the house.</summary>
    public Vector2 Place { get; }

    public override NActivityType Type => NActivityType.StreetCharacter;
}
