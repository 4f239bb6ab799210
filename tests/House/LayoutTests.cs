using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Progression;

namespace Marivel.Tests.House;

public sealed class LayoutTests
{
    private const string Chair = "d1e5c9abd3ba941d2ad3a499f89a7c0c";

    [Fact]
    public void The_first_room_of_a_save_is_empty()
    {
        using var play = new Play();
        Assert.Equal(1, play.Ask(() => MarivelGameManager.TotalRooms));
        Assert.Equal(
            """{"layouts":[{"placeables":[],"wallpaperId":0,"floorId":0,"wallpaperGUID":"d6da4cc119c4d4a8c836c005f7de53ed","floorGUID":"850f8514294c54e248a8ca94d227db50","gridSize":{"x":6,"y":6},"floorActivities":[]}],"nonCharacterOverwrittenActivities":[]}""",
            play.Ask(() => SaveManager.GetPersistentVariableBase("Rooms:LayoutsData")!.Value));
        Assert.Contains(play.Log, line => line.Text == "<color=lime>no room data!</color>");
    }

    [Fact]
    public void Whoever_skips_the_first_day_has_a_furnished_room_and_owns_what_stands_in_it()
    {
        using var play = new Play();
        play.Do(FirstDay.WriteEnd);
        play.Do(FirstDay.WriteEnd);
        play.Leave("restart");
        play.Do(() =>
        {
            var room = SavedRooms.Load(0);
            Assert.Equal((1, 8), (MarivelGameManager.TotalRooms, room.Placeables.Count));
            foreach (var id in room.Placeables.Select(piece => piece.PlaceableGUID).Append(room.WallpaperGUID).Append(room.FloorGUID))
                Assert.Equal((1, 0), (Stock(id).Total, Stock(id).Left));
            Assert.Equal(room.Placeables.Count + 2, UserInventoryController.GetInventoryCount());
            Assert.DoesNotContain(play.Log, line => line.Level == LogLevel.Error);
        });
    }

    [Fact]
    public void A_piece_that_no_longer_fits_goes_back_into_the_stock_once()
    {
        using var play = new Play();
        play.Do(() =>
        {
            WispItemsDatabase.GetItemByUniqueID(Chair)!.GetInventoryItem().AddPersistent(3);
            UserInventoryController.ModifyItem(Guid.Parse(Chair), 3, 1);
            UserInventoryController.BeginEditInventory();
            SavedRooms.Save(0, new NRoomLayout { Placeables = [At(2, 2), At(2, 2), At(9, 9), new SavedPlaceableData()] });
            Assert.Single(SavedRooms.Load(0).Placeables);
            Assert.Single(SavedRooms.Load(0).Placeables);
            Assert.Equal((3, 3), (Stock(Chair).Left, UserInventoryController.GetEditItem(Guid.Parse(Chair))!.Left));
            Assert.Single(MarivelGameManager.RoomSavedData!.Layouts[0].Placeables);
        });
        Assert.All(play.Errors, static text => Assert.Contains("could not fit on grid", text));

        static SavedPlaceableData At(int x, int y) => new() { PlaceableGUID = Chair, GridPosition = new Cell(x, y) };
    }

    [Fact]
    public void Rooms_beyond_the_last_show_one_piece_and_are_saved_behind_it()
    {
        using var play = new Play();
        play.Do(() =>
        {
            _ = MarivelGameManager.TotalRooms;
            var room = SavedRooms.Load(6);
            Assert.Equal((Chair, new Cell(2, 6), 1), (room.Placeables[0].PlaceableGUID, room.Placeables[0].GridPosition, room.Placeables[0].View));
            SavedRooms.Save(6, room);
            Assert.Equal(2, MarivelGameManager.TotalRooms);
        });
    }

    [Fact]
    public void New_rooms_bring_a_gift_and_can_be_taken_away_again()
    {
        using var play = new Play();
        play.Do(() =>
        {
            for (var room = 0; room < 5; room++)
                MarivelGameManager.CreateNewRoom(resetActivities: false);
            Assert.Equal(
                (5, 5, 5, 0),
                (MarivelGameManager.TotalRooms, Stock("42f12d524e5cd4073a1fc9f0070ad0fe").Left, Stock(NRoomLayout.DefaultFloor).Total, Stock(NRoomLayout.DefaultFloor).Left));
            SavedRooms.Save(4, new NRoomLayout { Placeables = [new SavedPlaceableData { PlaceableGUID = Chair }] });
            WispItemsDatabase.GetItemByUniqueID(Chair)!.GetInventoryItem().AddPersistent(1);
            UserInventoryController.SetItemOnRoom(Guid.Parse(Chair));
            MarivelGameManager.ResetHouseToFourRooms();
            Assert.Equal((4, 1, 1), (MarivelGameManager.TotalRooms, Stock(Chair).Left, Stock(NRoomLayout.DefaultFloor).Left));
        });
    }

    [Fact]
    public void Earlier_saves_name_materials_by_number_and_pets_by_record()
    {
        using var play = new Play();
        var number = play.Ask(() => WispItemsDatabase.GetItemByName("sorbet-wallpaper")!.ID);
        var layout = Json.Read<NRoomLayout>(
            $$$"""{"wallpaperId":{{{number}}},"wallpaperGUID":"","floorId":12345,"floorGUID":"","floorActivities":[{"activityId":1,"petConfig":{"petId":"P"}}]}""")!;
        Assert.Equal(("sorbet-wallpaper", "honey-floor"), play.Ask(() => (layout.Wallpaper()!.DataName, layout.Floor()!.DataName)));
        Assert.Equal("P", layout.FloorActivities[0].PetID);
    }

    [Theory]
    [InlineData("[1")]
    [InlineData("null")]
    [InlineData("""{"layouts":null}""")]
    public void Where_the_save_lost_its_rooms_there_are_as_many_and_nothing_in_them_is_gone(string saved)
    {
        using var game = Damaged(saved);
        game.Do(() =>
        {
            Assert.Equal((3, 3), (MarivelGameManager.TotalRooms, MarivelGameManager.House!.FloorRoomsUnlocked));
            Assert.Equal((1, 1), (Stock(Chair).Total, Stock(Chair).Left));
            Assert.Equal((3, 0), (Stock(NRoomLayout.DefaultFloor).Total, Stock(NRoomLayout.DefaultFloor).Left));
            Assert.NotEmpty(MarivelGameManager.House!.SelectedRoom.Activities.Controllers);
            Assert.Equal(saved == "[1" ? saved : "", Device.Current.Preferences.GetText("Unreadable_Rooms_LayoutsData"));
        });
        Assert.Equal(saved == "[1" ? 1 : 0, game.Errors.Count);
    }

    [Theory]
    [InlineData("""{"placeables":null,"wallpaperGUID":null,"floorGUID":"gone","floorActivities":null}""", 0, 0)]
    [InlineData("""{"placeables":[null,{"placeableGUID":null},{"placeableGUID":"d1e5c9abd3ba941d2ad3a499f89a7c0c","view":9,"activities":[null,{"activityId":99999},{"activityId":1110,"pivotId":null,"petConfig":null}]}]}""", 1, 1)]
    [InlineData("""{"floorActivities":[{"activityId":1050,"coordinates":{"x":90,"y":2},"view":77,"petConfig":null,"petID":null},{"activityId":1050},{"activityId":5}]}""", 0, 1)]
    public void Of_a_damaged_room_all_that_makes_sense_is_shown(string room, int pieces, int people)
    {
        using var game = Damaged($$"""{"layouts":[null,{{room}}],"nonCharacterOverwrittenActivities":null}""");
        game.Do(() =>
        {
            var shown = MarivelGameManager.House!.SelectedRoom;
            Assert.Equal((pieces, people), (shown.Pieces.Count, shown.Activities.Controllers.Count()));
            Assert.Equal(("honey-wallpaper", "honey-floor"), (shown.Wallpaper!.DataName, shown.Floor!.DataName));
            Assert.All(shown.FloorActivities, each => Assert.True(shown.Grid.IsInside(each.Coordinates)));
        });
        Assert.All(game.Errors, static text => Assert.Matches("could not fit on grid|^Duplicate activity", text));
    }

    /// <summary>A house of three rooms, the first of them furnished, whose save was damaged since.</summary>
    private static Play Damaged(string rooms)
    {
        using var before = Home.Of(1);
        before.Pass(1);
        before.Do(() =>
        {
            MarivelGameManager.CreateNewRoom(resetActivities: false);
            MarivelGameManager.CreateNewRoom(resetActivities: false);
            Assert.Equal(3, MarivelGameManager.TotalRooms);
            SaveManager.GetPersistentVariableBase("Rooms:LayoutsData")!.Value = rooms;
        });
        var game = Play.From(before.Save(), at: "2024-03-05 09:10");
        game.Pass(2);
        return game;
    }

    private static UserInventoryItem Stock(string id) => UserInventoryController.GetItem(Guid.Parse(id))!;
}
