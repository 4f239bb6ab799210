using Marivel.Game.House;
using Marivel.Look;

namespace Marivel.Tests.House;

public sealed class HouseViewTests
{
    [Theory]
    [InlineData(3, 3, -1, 1, 3, 6)]
    [InlineData(3, -1, 2, 2, 6, 2)]
    [InlineData(3, -1, -1, 0, 6, 6)]
    [InlineData(1, -1, 4, 0, 6, 4)]
    [InlineData(1, 4, -1, 1, 4, -1)]
    [InlineData(0, 2, 2, 0, 2, 2)]
    public void What_lies_before_a_room_belongs_to_the_next(int slot, int x, int y, int owner, int thereX, int thereY) =>
        Assert.Equal((owner, new Cell(thereX, thereY)), HousePlan.CellBefore(slot, new Cell(x, y)));

    [Theory]
    [InlineData(1, 0)]
    [InlineData(4, 3)]
    [InlineData(6, 3)]
    public void All_rooms_of_the_lowest_floor_are_in_view_when_the_game_begins(int rooms, int selected)
    {
        using var game = Home.Of(rooms);
        game.Pass(2);

        game.Do(() =>
        {
            var house = MarivelGameManager.House!;
            Assert.Equal(Math.Min(4, rooms), house.Rooms.Count(room => room.Owner.IsActive));
            Assert.Equal(4 - Math.Min(4, rooms), house.Owner.FindAll<Plot>().Count());
            Assert.Equal(selected, house.CurrentRoom);
            Assert.All(house.Owner.FindAll<Sprite>().Where(sprite => sprite.Name == "Floor"), floor => Assert.True(Camera.Main.Sees(floor)));
        });
        Assert.DoesNotContain(game.Log, line => line.Level == LogLevel.Error);
    }

    /// <summary>The bed of the room at the back stands behind a wardrobe.</summary>
    [Fact]
    public void At_night_the_player_sleeps_where_their_face_is_seen()
    {
        using var game = Home.Of(4, "2024-06-05 23:30");
        game.Pass(2);
        Assert.Equal(2, game.Ask(static () => MarivelGameManager.House!.CurrentRoom));
    }

    [Fact]
    public void A_room_that_the_player_has_chosen_stays_chosen_after_a_look_at_the_map()
    {
        using var game = Home.Of(4, "2024-06-05 23:30");
        game.Pass(2);
        var behindTheWardrobe = game.Ask(static () => Camera.Main.ScreenPoint(new Vector2(-1.75f, 7)));
        game.Click(behindTheWardrobe.X, behindTheWardrobe.Y);
        game.Click("Menu");
        game.Click("Menu_Map");
        game.Pass(2);
        game.Click("Close");
        game.Pass(2);
        game.Click("Hud_Decorate");
        game.Pass(1);
        Assert.Equal(3, game.Ask(static () => MarivelGameManager.House!.SelectedRoom.RoomId));
        game.Click("Edit_Done");
        game.Pass(1);

        // On other floors it is the house that chooses again.
        game.Do(static () => MarivelGameManager.House!.ShowFloor(0));
        Assert.Equal(2, game.Ask(static () => MarivelGameManager.House!.SelectedRoom.RoomId));
    }

    /// <summary>Else an empty plot flashes up behind a window that is only just coming.</summary>
    [Theory]
    [InlineData("MapPopup", 0)]
    [InlineData("SpinningWheelPopup", 0.9f)]
    public void The_house_stays_until_what_takes_its_place_has_come(string window, float opacity)
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(() => Zell.PopUp.Open(window));
        game.Pass(0.1);
        Assert.True(IsSeen());
        game.Pass(1);
        Assert.False(IsSeen());

        bool IsSeen() => game.Ask(() => MarivelGameManager.House!.Rooms[0].Owner is { IsActive: true, Parent: Group rooms } && rooms.Opacity > opacity);
    }

    /// <summary>Else the home flashes up between the two.</summary>
    [Fact]
    public void The_house_stays_away_while_one_window_follows_another()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () => Zell.PopUp.Open("IAP_Container_Popup"));
        game.Pass(1);
        game.Do(static () =>
        {
            Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
            Zell.PopUp.Open("MapPopup");
        });
        Assert.False(game.Ask(static () => MarivelGameManager.House!.Rooms[0].Owner.IsActive));
    }

    /// <summary>Else a bare roof stands before the backdrop for a moment.</summary>
    [Fact]
    public void The_storey_below_leaves_with_the_rooms()
    {
        using var game = Home.Of(5);
        game.Pass(2);
        game.Do(static () => MarivelGameManager.House!.ShowFloor(1));
        game.Pass(1);
        game.Do(static () => Zell.PopUp.Open("MapPopup"));
        game.Pass(0.2);
        Assert.InRange(Opacity(), 0, 0.1f);
        game.Pass(1);
        game.Strike(Key.Escape);
        game.Pass(0.2);
        Assert.Equal(1, Opacity());

        float Opacity() => game.Ask(static () => Scenes.Find<Storey>()!.Opacity);
    }

    [Fact]
    public void A_backdrop_stays_until_the_window_below_has_come_back()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () => Zell.PopUp.Open("SpinningWheelPopup"));
        game.Pass(1);
        game.Do(static () => Zell.PopUp.Open("MapPopup"));
        game.Pass(1);
        game.Strike(Key.Escape);
        game.Pass(0.1);
        Assert.InRange(Backdrop(), 0.9f, 1);
        game.Pass(1);
        Assert.Equal(0, Backdrop());

        float Backdrop() => game.Ask(static () => Scenes.Find<BackgroundLayoutController>()!.Container is { IsActive: true } seen ? seen.Opacity : 0);
    }

    [Fact]
    public void A_click_on_another_room_selects_it_but_moving_the_view_does_not()
    {
        using var game = Home.Of(4);
        game.Pass(2);
        game.Do(static () => MarivelGameManager.House!.DestroyAllActivities()); // Somebody might stand before the wall.
        var front = game.Ask(() => Camera.Main.ScreenPoint(new Vector2(0, 1)));

        game.Drag(front, front + new Vector2(200, 0));
        Assert.Equal(3, game.Ask(() => MarivelGameManager.House!.CurrentRoom));
        front = game.Ask(() => Camera.Main.ScreenPoint(new Vector2(0, 1)));
        game.Click(front.X, front.Y);
        Assert.Equal(0, game.Ask(() => MarivelGameManager.House!.CurrentRoom));
        var wallpaper = game.Ask(() => Camera.Main.ScreenPoint(new Vector2(-1.75f, 7)));
        game.Click(wallpaper.X, wallpaper.Y);
        Assert.Equal(3, game.Ask(() => MarivelGameManager.House!.CurrentRoom));
    }

    /// <summary>The player's own character comes along into the room that they select.</summary>
    [Fact]
    public void At_night_there_is_light_where_somebody_is_up()
    {
        using var game = Home.Of(2, "2024-12-03 19:00");
        game.Pass(3.5);
        var (dark, lit) = game.Ask(static () => (Light(0), Light(1)));
        Assert.True(lit.Red > lit.Blue && dark.Blue > dark.Red && lit.Green > dark.Green);
        game.Do(static () => MarivelGameManager.House!.SelectRoomById(0));
        game.Pass(1.5);
        Assert.Equal(lit, game.Ask(static () => Light(0)));

        static SKColor Light(int room) => ((Group)MarivelGameManager.House!.Rooms[room].Owner).Light;
    }

    /// <summary>Light that no wall catches would lie over everything in the rooms behind, as if that were seen through fog.</summary>
    [Fact]
    public void Lamps_light_only_the_ground_where_the_walls_are_low()
    {
        using var game = Home.Of(4, "2024-06-05 23:30");
        game.Pass(2);
        Assert.Equal([true, true, false, false], game.Ask(AreFlat));
        game.Do(static () => MarivelGameManager.House!.SelectRoomById(0));
        Assert.Equal([false, true, true, false], game.Ask(AreFlat));
        game.Picture("lamps-of-four-rooms");

        static bool[] AreFlat() =>
        [
            .. MarivelGameManager.House!.Rooms.Select(static room => room.FloorPlaceables.SelectMany(static piece => piece.Owner.FindAll<LampLight>())
                .Where(static light => light.Order == RoomOrder.OnSurfaces).All(static light => light.Scale.Y < light.Scale.X)),
        ];
    }

    [Fact]
    public void The_lift_leads_to_floors_that_have_rooms()
    {
        using var game = Home.Of(6);
        game.Pass(2);

        game.Do(() => MarivelGameManager.House!.LoadHouseFloor(2));
        game.Pass(2);
        Assert.Equal(0, game.Ask(() => MarivelGameManager.House!.CurrentFloor));

        game.Do(() => MarivelGameManager.House!.LoadHouseFloor(1));
        game.Pass(3);
        Assert.Equal((1, 2, 1), game.Ask(() => (MarivelGameManager.House!.CurrentFloor, MarivelGameManager.House!.FloorRoomsUnlocked, MarivelGameManager.House!.CurrentRoom)));
        Assert.Equal([4, 5], game.Ask(() => MarivelGameManager.House!.Rooms.Where(room => room.Owner.IsActive).Select(room => room.RoomId).ToArray()));
    }

    [Fact]
    public void The_fifth_room_stands_alone_on_the_second_floor()
    {
        using var game = Home.Of(5);
        game.Pass(2);
        Assert.Equal(["0: Low Low", "1: Low Full", "2: Full Low", "3: Full Full"], game.Ask(Walls));
        game.Do(() => MarivelGameManager.House!.SelectRoomById(0));
        Assert.Equal("0: Full Full", game.Ask(Walls)[0]);
        Assert.Null(game.Ask(() => Scenes.Find<Storey>()));

        game.Do(() => MarivelGameManager.House!.LoadHouseFloor(1));
        game.Pass(3);
        Assert.Equal(["4: Full Full"], game.Ask(Walls));
        Assert.Equal(Storey.Height, game.Ask(() => MarivelGameManager.House!.SelectedRoom.Owner.WorldPosition.Y), 3);
        Assert.NotNull(game.Ask(() => Scenes.Find<Storey>()));

        static string[] Walls() =>
        [
            .. from room in MarivelGameManager.House!.Rooms
               where room.Owner.IsActive
               let shell = room.Owner.FindAll<RoomShell>().Single()
               select $"{room.RoomId}: {shell.LeftWall} {shell.RightWall}",
        ];
    }

    [Theory]
    [InlineData(1, "Both")]
    [InlineData(2, "LeftOnly Both")]
    [InlineData(3, "None Both Both")]
    [InlineData(4, "None RightOnly LeftOnly Both")]
    public void Rooms_show_their_outer_walls(int roomsOnFloor, string walls) =>
        Assert.Equal(walls, string.Join(' ', Enumerable.Range(0, roomsOnFloor).Select(slot => HousePlan.WallsOf(slot, roomsOnFloor))));
}
