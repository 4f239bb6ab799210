using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>What everybody does who was given nothing else: they stand about at home.</summary>
public static class FallbackActivities
{
    private const int MainCharacter = 1050, Partner = 1051, PetsInRoom = 2;

    private static readonly int[] cats = [1052, 1053], dogs = [1068, 1069];

    /// <summary>Gives the couple and their pets a place if nobody on the floor has one.</summary>
    public static void Fill(IReadOnlyList<NRoomController> rooms)
    {
        if (rooms.Any(static room => room.FloorActivities.Count > 0 || room.FloorPlaceables.Any(static piece => piece.AttachedActivities.Count > 0)))
            return;
        foreach (var room in rooms)
            room.FloorActivities.Add(new SavedFloorActivity { ActivityId = MainCharacter });
        rooms[^1].FloorActivities.Add(new SavedFloorActivity { ActivityId = Partner });
        foreach (var (i, pet) in PetStoreHelper.GetPets().Take(PetsInRoom * rooms.Count).Index())
        {
            var own = pet.PetType == PetType.Dog ? dogs : cats;
            rooms[^(1 + i / PetsInRoom)].FloorActivities.Add(new SavedFloorActivity { ActivityId = own[i % PetsInRoom], PetID = pet.PetId });
        }
    }
}
