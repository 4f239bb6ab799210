using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.Stores;

/// <summary>What a visiting character sells.</summary>
public enum EventCharacterStoreType
{
    HairStyle = 0,
    HairColor = 1,
    Clothing = 2,
    Hat = 3,
    Item = 4,
    FaceDeco = 5,
    Furniture = 6,
}

internal sealed class EventCharacterVariables() : SaveFamily(() => Enum.GetNames<EventCharacterStoreType>().SelectMany(store => new VariableBase[]
{
    new("EventCharacters", store + "ReloadTime", TypeData.DateTime),
    new("EventCharacters", store + "ItemsData", TypeData.String),
    new("EventCharacters", store + "Purchased", TypeData.Bool),
    new("EventCharacters", store + "AdPlacement", TypeData.String, "EventCharacter_" + store),
}));
