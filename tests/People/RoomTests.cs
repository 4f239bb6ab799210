using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Look;
using Marivel.Tests.House;

namespace Marivel.Tests.People;

public sealed class RoomTests
{
    [Fact]
    public void The_couple_and_their_pets_are_at_home_and_stay_where_they_are()
    {
        using var game = Home.Of(1);
        game.Do(static () =>
        {
            PetStoreHelper.AddPet("Cat001", "Mimi", PetType.Cat);
            PetStoreHelper.AddPet("Dog002", "Rex", PetType.Dog);
        });
        game.WaitFor("Hud_Closet");
        game.Frame();
        var places = game.Ask(Places);
        Assert.InRange(places.Distinct().Count(), 4, places.Length);
        Assert.Equal(["Mimi", "Rex"], game.Ask(static () => Here().OfType<NWispActorPetActivityController>().Select(static pet => pet.PetData!.PetName).Order().ToArray()));

        using var later = Play.From(game.Save(), at: "2024-03-05 09:10");
        later.WaitFor("Hud_Closet");
        later.Frame();
        Assert.Equal(places, later.Ask(Places));
    }

    [Fact]
    public void One_lies_in_a_bed_sits_down_at_the_piano_and_stands_before_the_stove()
    {
        using var game = Home.Of(1);
        game.WaitFor("Hud_Closet");
        game.Do(static () =>
        {
            Assert.Equal(["honey-bed", "honey-chair"], Furnish(Used("honey-bed", 1112, new(4, 4)), Used("honey-piano", 1135, new(3, 1))));
            Assert.Equal(["Floor"], Furnish(Used("honey-stove", 1113, new(1, 4)), Used("honey-stove", 424242, new(1, 1))));
            // The stove looks to the lower left, so one stands there and looks back at it.
            Assert.Equal(Facing.BackRight, ((Figure)Here().Last().Owner).Facing);
        });
    }

    /// <summary>Fills the room, and tells what those are on who are there.</summary>
    private static IEnumerable<string> Furnish(params List<SavedPlaceableData> pieces)
    {
        var room = MarivelGameManager.House!.SelectedRoom;
        room.LoadLayout(new NRoomLayout { Placeables = pieces });
        room.Activities.AttachSavedActivities();
        return Here().Select(static who => who.Owner.Parent is Seat seat ? seat.Parent!.Name : who.Owner.Parent!.Name);
    }

    private static SavedPlaceableData Used(string piece, int activity, Cell at)
    {
        var item = (PlaceableItemData)WispItemsDatabase.GetItemByName(piece)!;
        var pivot = item.ActivityPivots[0];
        return new SavedPlaceableData
        {
            PlaceableGUID = item.UniqueID,
            GridPosition = at,
            Activities = [new PlaceableActivity { ActivityId = activity, PivotId = pivot.ControllerName, PivotType = pivot.Type }],
        };
    }

    private static IEnumerable<Marivel.Game.Narrative.NActivityController> Here() => MarivelGameManager.House!.SelectedRoom.Activities.Controllers;

    private static Vector2[] Places() => [.. Here().Select(static each => each.Owner.WorldPosition)];
}
