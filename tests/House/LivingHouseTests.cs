using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Progression;
using Marivel.Game.Shell;
using Marivel.Look;
using Marivel.Look.People;
using Marivel.Tests.Dialogue;

namespace Marivel.Tests.House;

public sealed class LivingHouseTests
{
    [Fact]
    public void Everybody_stays_where_they_are_until_the_hour_is_over_also_across_a_relaunch()
    {
        using var game = Home.Of(4);
        game.Pass(3);
        var before = game.Ask(Everybody);
        Assert.True(before.Length > 4);

        using var later = Play.From(game.Save(), at: "2024-03-05 09:59:50");
        later.Pass(3);
        Assert.Equal(before, later.Ask(Everybody));

        later.Pass(12);
        Assert.NotEqual(before, later.Ask(Everybody));
        Assert.Equal("10:00", later.Ask(static () => $"{NTimeManager.CurrentTime:HH:mm}"));
    }

    [Fact]
    public void Ten_idle_seconds_change_every_person_and_pet_but_few_at_a_time()
    {
        using var game = Home.Of(4, at: "2024-03-05 10:10");
        game.Do(static () => PetStoreHelper.AddPet("Cat000", "Mimi", PetType.Cat));
        game.Do(static () => PetStoreHelper.AddPet("Dog000", "Rex", PetType.Dog));
        game.Pass(1);
        game.Do(static () => MarivelGameManager.House!.ShowAnew(forceNewSeed: true));
        game.Pass(6);
        var all = game.Ask(static () => Scenes.FindAll<Puppet>());
        using var before = game.See();
        Assert.True(all.Count > 5);

        var (sum, together) = (0, 0);
        for (var frame = 0; frame < 300; frame++)
        {
            var held = game.Ask(() => all.ConvertAll(Bearing));
            game.Frame();
            var moved = game.Ask(() => all.Zip(held).Count(each => !Bearing(each.First).SequenceEqual(each.Second)));
            (sum, together) = (sum + moved, together + (moved == all.Count ? 1 : 0));
        }
        using var after = game.See();

        Assert.All(all, who => Assert.True(game.Ask(() => Around(who)) is var area && (area.IsEmpty || Changed(area) > 8), $"{who} stood still"));
        // Who sings, plays or waves does so all the time, and how many of them are there is drawn.
        Assert.InRange(sum / 300f, 0.5f, all.Count / 2f);
        // By chance all of them move at once, but not again and again.
        Assert.InRange(together, 0, 10);

        int Changed(SKRectI area) =>
            Enumerable.Range(area.Top, area.Height)
                .Sum(y => Enumerable.Range(area.Left, area.Width).Count(x => Math.Abs(before.GetPixel(x, y).Green - after.GetPixel(x, y).Green) > 10));

        static List<(Matrix3x2, Picture?)> Bearing(Puppet who) => who.FindAll<Sprite>().ConvertAll(static sprite => (sprite.World, sprite.Picture));

        static SKRectI Around(Puppet who)
        {
            var (head, feet) = (Camera.Main.ScreenPoint(who.WorldPosition + who.Crown), Camera.Main.ScreenPoint(who.WorldPosition));
            return SKRectI.Intersect(SKRectI.Create(1920, 1080), SKRectI.Create((int)head.X - 30, (int)head.Y, 60, (int)(feet.Y - head.Y)));
        }
    }

    /// <summary>Those who have just moved in are too excited to sleep. Whoever lies down lies there until morning.</summary>
    [Fact]
    public void The_first_night_begins_with_the_second_visit_and_nobody_changes_beds()
    {
        using var first = Home.Of(1, at: "2024-03-05 23:30");
        first.Pass(1);
        first.Do(static () => FirstDay.Skip());
        first.Do(static () => MarivelGameManager.House!.ShowAnew(forceNewSeed: true));
        first.Pass(3);
        first.Picture("first-night");
        Assert.All(first.Ask(Couple), static pose => Assert.DoesNotContain("Sleep", pose));
        first.Clock.Pass(3600);
        first.Pass(4);
        Assert.All(first.Ask(Couple), static pose => Assert.DoesNotContain("Sleep", pose));

        using var game = Play.From(first.Save(), at: "2024-03-06 01:10");
        game.Pass(3);
        var asleep = game.Ask(Couple);
        Assert.All(asleep, static pose => Assert.Matches("Sleep|Doze", pose));
        for (var hour = 2; hour < 6; hour++)
        {
            game.Clock.Pass(3600);
            game.Pass(4);
            Assert.Equal(asleep, game.Ask(Couple));
        }

        static List<string> Couple() =>
        [
            .. from room in MarivelGameManager.RoomSavedData!.Layouts
               from each in room.Placeables
                   .SelectMany(static piece => piece.Activities.Select(activity => (activity.ActivityId, Place: $"{piece.GridPosition} {activity.PivotId}")))
                   .Concat(room.FloorActivities.Select(static activity => (activity.ActivityId, Place: "floor")))
               let activity = NActivityDatabase.GetActivityById(each.ActivityId)
               where activity is NCharacterActivityData
               orderby activity.Id
               select $"{activity.DataName} {activity.Pose} {each.Place}",
        ];
    }

    [Fact]
    public void An_open_window_is_not_closed_by_the_hour()
    {
        using var game = Home.Of(1, at: "2024-03-05 09:59:50");
        game.Pass(3);
        var before = game.Ask(Everybody);
        game.Click("Hud_Quests");
        game.Pass(20);
        Assert.True(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
        Assert.Equal(before, game.Ask(Everybody));

        game.Do(static () => Zell.PopUp.CloseAll());
        game.Pass(4);
        Assert.NotEqual(before, game.Ask(Everybody));
    }

    [Fact]
    public void Nobody_leaves_in_the_middle_of_a_talk()
    {
        using var game = Home.Of(1, at: "2024-03-05 09:59:30");
        game.Pass(3);
        game.Do(static () => MarivelGameManager.House!.OverrideActivities([NActivityDatabase.GetActivityById(1050)!], 0, [new Cell(1, 1)]));
        game.Pass(2);
        game.Tap("1050_MainCharacter_Stand");
        var before = game.Ask(Everybody);
        game.Pass(40);
        Assert.Equal(before, game.Ask(Everybody));

        game.WaitFor(() =>
        {
            game.Click(960, 900);
            return game.Ask(static () => Scenes.Find<ZellSayDialog>() is null);
        });
        game.Pass(4);
        Assert.NotEqual(before, game.Ask(Everybody));
    }

    [Fact]
    public void A_talk_that_began_just_before_the_curtain_is_finished_first()
    {
        using var game = Home.Of(4);
        game.Pass(3);
        var before = game.Ask(Everybody);
        game.Do(static () =>
        {
            MarivelGameManager.ReloadScene();
            NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Otto")!, "1504_Otto_Visit");
        });
        game.Pass(5);
        Assert.Equal(before, game.Ask(Everybody));

        game.Do(NarrativeAssets.StopAllBlocksInLastFlowcharts);
        game.Do(NarrativeAssets.ResetAllActiveSayDialogs);
        game.Pass(5);
        Assert.NotEqual(before, game.Ask(Everybody));
    }

    [Fact]
    public void What_must_be_seen_in_a_room_is_seen_there()
    {
        using var game = Home.Of(4);
        game.Do(static () => PetStoreHelper.AddPet("Cat000", "Mimi", PetType.Cat));
        game.Pass(3);
        game.Do(static () =>
        {
            var (partner, cat) = (NActivityDatabase.GetActivityById(1132)!, NActivityDatabase.GetActivityById(1052)!);
            for (var i = 0; i < 30; i++)
            {
                MarivelGameManager.House!.OverrideActivities([partner, cat], 0, [new Cell(0, 0)]);
                var room = MarivelGameManager.RoomSavedData!.Layouts[0];

                Assert.Contains(room.Placeables.Single(static piece => piece.Item()!.DataName == "honey-bed").Activities, static each => each.ActivityId == 1132);
                Assert.Contains(room.FloorActivities, static each => each is { ActivityId: 1052, PetID.Length: > 0 });
                Assert.Contains(SavedActivities.Of(room), static each => each.DataName.Contains("MainCharacter"));
            }
        });
    }

    [Fact]
    public void People_keep_their_distance_and_mostly_show_their_faces()
    {
        using var game = Home.Of(4, at: "2024-03-05 15:00");
        game.Pass(3);
        game.Do(static () =>
        {
            TutorialManager.ForceFinishFirstLaunch();
            var (all, backs) = (0, 0);
            for (var i = 0; i < 60; i++)
            {
                MarivelGameManager.House!.LoadFloorRooms(true);
                MarivelGameManager.House!.LoadHouseActivities(-1);
                var people = MarivelGameManager.House!.Rooms.SelectMany(static room => room.Activities.Controllers).Select(static who => who.Owner).OfType<Figure>().ToList();

                Assert.Equal(people.Count, people.DistinctBy(static who => who.WorldPosition).Count());
                var standing = people.FindAll(static who => who.Pose.On == Rest.Floor);
                all += standing.Count;
                backs += standing.Count(static who => who.Facing is Facing.BackLeft or Facing.BackRight);
            }
            Assert.InRange(backs, 1, all / 3);
        });
    }

    [Fact]
    public void Nobody_stands_right_behind_a_guest_in_the_next_room_while_there_is_place_elsewhere()
    {
        using var game = Home.Of(2);
        game.Pass(3);
        game.Do(static () =>
        {
            var rooms = MarivelGameManager.House!.Rooms;
            for (var i = 0; i < 60; i++)
            {
                rooms[0].LoadLayout(new NRoomLayout { FloorActivities = [new SavedFloorActivity { ActivityId = 1051, Coordinates = new Cell(6, 3) }] });
                rooms[1].LoadLayout(new NRoomLayout { FloorActivities = [new SavedFloorActivity { ActivityId = 1050 }] });
                rooms[0].Activities.AttachSavedActivities();
                rooms[1].Activities.AttachSavedActivities();
                var apart = rooms[1].Activities.MainCharacter!.WorldPosition - rooms[0].Activities.Controllers.Single().Owner.WorldPosition;
                Assert.False(Math.Abs(apart.X) < 0.5f && Math.Abs(apart.Y) < 1, $"{apart}");
            }
        });
    }

    [Fact]
    public void Nobody_is_seen_twice_in_a_room_whatever_the_save_says()
    {
        using var game = Home.Of(1);
        game.Pass(3);
        game.Do(static () =>
        {
            var room = MarivelGameManager.House!.SelectedRoom;
            room.LoadLayout(new NRoomLayout { FloorActivities = [.. new[] { 1050, 1050, 1051, 1100 }.Select(static id => new SavedFloorActivity { ActivityId = id })] });
            room.Activities.AttachSavedActivities();
            Assert.Equal([1050, 1051], room.Activities.Controllers.Select(static who => who.Id));

            room.SaveLayout();
            Assert.Equal([1050, 1051, 1100], MarivelGameManager.RoomSavedData!.Layouts[0].FloorActivities.Select(static each => each.ActivityId));
        });
        Assert.Equal(["Duplicate activity 1050 removed before save"], game.Errors);
    }

    [Theory]
    [InlineData("honey-sofa", "1130 on seat2, 1050")]
    [InlineData("honey-plant", "1050, 1051")]
    public void Whoever_loses_their_place_takes_another_like_it_or_stands_about(string newPiece, string expected)
    {
        using var game = Home.Of(1);
        game.Pass(3);
        game.Do(() =>
        {
            var (room, sofa, piece) = (MarivelGameManager.House!.SelectedRoom, Item("honey-sofa"), Item(newPiece));
            piece.GetInventoryItem().AddPersistent(1);
            UserInventoryController.BeginEditInventory();
            var partner = new PlaceableActivity { ActivityId = 1130, PivotId = "seat2" };
            room.LoadLayout(new NRoomLayout
            {
                Placeables = [new SavedPlaceableData { PlaceableGUID = sofa.UniqueID, GridPosition = new Cell(0, 0), Activities = [partner] }],
                FloorActivities = [new SavedFloorActivity { ActivityId = 1050, Coordinates = new Cell(3, 3) }],
            });
            room.EnableEditMode(true);
            room.RemoveAllPlaceables();
            var added = room.SpawnPlaceableOnGrid(piece)!;
            Assert.Equal(new Cell(3, 3), added.GridCoordinates);
            room.ReassignRoomActivities();

            var seated = added.AttachedActivities.Select(static each => $"{each.ActivityId} on {each.PivotId}");
            Assert.Equal(expected, string.Join(", ", seated.Concat(room.FloorActivities.Select(static each => $"{each.ActivityId}"))));
            Assert.All(room.FloorActivities, each => Assert.True(room.Grid.IsFree(PlaceableType.Floor, each.Coordinates)));
            Assert.Equal(room.FloorActivities.Count, room.FloorActivities.DistinctBy(static each => each.Coordinates).Count());
        });

        static PlaceableItemData Item(string name) => (PlaceableItemData)WispItemsDatabase.GetItemByName(name)!;
    }

    [Theory]
    [InlineData(false, "1110, 1111")]
    [InlineData(true, "1110+1111+1112, ")]
    public void Copies_of_a_piece_are_for_one_each_unless_the_couple_shares_it(bool isShared, string expected)
    {
        using var play = new Play();
        play.Do(() =>
        {
            var chair = (PlaceableItemData)WispItemsDatabase.GetItemByName("honey-chair")!;
            var layout = new NRoomLayout { Placeables = [new() { PlaceableGUID = chair.UniqueID }, new() { PlaceableGUID = chair.UniqueID }] };
            var seated = new[] { 1110, 1111, 1112 }.Select(id => new FilteredItemActivity(new LoadedItem(chair), chair.ActivityPivots[0], Activity(id), isShared));
            SavedActivities.Write(new LoadedRoom(0, [])
            {
                FilteredItemActivities = [.. seated],
                FilteredFloorActivities = [Activity(1120)],
            }, layout);

            Assert.Equal(expected, string.Join(", ", layout.Placeables.Select(static piece => string.Join('+', piece.Activities.Select(static each => each.ActivityId)))));
            Assert.Equal((new Cell(-1, -1), -1), (layout.FloorActivities.Single().Coordinates, layout.FloorActivities[0].View));
        });

        static NActivityData Activity(int id) => NActivityDatabase.GetActivityById(id)!;
    }

    [Theory]
    [InlineData(0, null, "sorbet-chair: , honey-chair: 1111")]
    [InlineData(0, 1130, "sorbet-chair: 1130, honey-chair: 1111")]
    [InlineData(0, 1131, "sorbet-chair: 1111, honey-chair: 1131")]
    [InlineData(3, null, "sorbet-chair: 1111, honey-chair: ")]
    public void Whoever_watches_television_has_it_before_their_eyes_if_a_seat_allows_that(int view, int? other, string expected)
    {
        using var play = new Play();
        play.Do(() =>
        {
            var (television, away, seat) = (Item("honey-tv"), Item("sorbet-chair"), Item("honey-chair"));
            var layout = new NRoomLayout
            {
                Placeables =
                [
                    new() { PlaceableGUID = television.UniqueID, GridPosition = new Cell(0, 3), View = 2 },
                    new() { PlaceableGUID = away.UniqueID, GridPosition = new Cell(3, 3), View = 2 },
                    new() { PlaceableGUID = seat.UniqueID, GridPosition = new Cell(5, 3), View = view },
                ],
            };
            var seated = new List<FilteredItemActivity> { On(away, 1111) };
            if (other is { } id)
                seated.Add(On(seat, id));
            SavedActivities.Write(new LoadedRoom(0, []) { FilteredItemActivities = seated }, layout);

            Assert.Equal(expected, string.Join(", ", layout.Placeables.Skip(1).Select(static piece => $"{piece}: {string.Join('+', piece.Activities.Select(static each => each.ActivityId))}")));
        });

        static PlaceableItemData Item(string name) => (PlaceableItemData)WispItemsDatabase.GetItemByName(name)!;

        static FilteredItemActivity On(PlaceableItemData chair, int id) =>
            new(new LoadedItem(chair), chair.ActivityPivots[0], NActivityDatabase.GetActivityById(id)!, BelongsToCoupleItem: false);
    }

    [Fact]
    public void Nobody_stands_behind_a_tall_piece_while_there_is_a_place_where_they_are_seen()
    {
        using var game = Home.Of(1);
        game.Pass(3);
        game.Do(static () =>
        {
            var (room, behind, beside) = (MarivelGameManager.House!.SelectedRoom, new Cell(5, 5), new Cell(1, 6));
            var tall = WispItemsDatabase.GetItemByName("honey-house-bed")!;
            room.LoadLayout(new NRoomLayout
            {
                Placeables = [new SavedPlaceableData { PlaceableGUID = tall.UniqueID, GridPosition = new Cell(2, 2) }],
                FloorActivities = [new SavedFloorActivity { ActivityId = 1050 }],
            });
            foreach (var cell in room.Grid.GetRandomEmptyTiles(Device.Current.Random).Where(cell => cell != behind && cell != beside))
                room.Grid.Take(new Footprint(PlaceableType.Floor, cell, new Cell(1, 1), 0));
            room.Activities.AttachSavedActivities();

            Assert.Equal(beside, room.FloorActivities.Single().Coordinates);
        });
    }

    /// <summary>Three of them come on Mondays.</summary>
    [Fact]
    public void Guests_take_no_place_from_the_couple_where_there_is_hardly_any_floor_left()
    {
        using var game = Home.Of(1, at: "2024-03-04 16:30");
        game.Pass(3);
        game.Do(static () =>
        {
            var (house, piece) = (MarivelGameManager.House!, WispItemsDatabase.GetItemByName("garden-mailbox")!);
            var cells = from x in Enumerable.Range(0, 7) from y in Enumerable.Range(0, 7) where (x, y) is not ((3, 3) or (3, 4)) select new Cell(x, y);
            LevelProgression.PlayerLevel = 3;
            SavedRooms.Save(0, new NRoomLayout { Placeables = [.. cells.Select(cell => new SavedPlaceableData { PlaceableGUID = piece.UniqueID, GridPosition = cell })] });
            for (var hour = 0; hour < 5; hour++)
            {
                house.ShowAnew(forceNewSeed: true);
                Assert.Equal(
                    ["MainCharacter", "MainPartner"],
                    house.SelectedRoom.Activities.Controllers.Select(static who => ((NCharacterActivityData)who.Data!).Characters[0].Name).Order());
            }
        });
        Assert.All(game.Errors, static error => Assert.Contains("No available space", error));
    }

    [Theory]
    [InlineData(1060)]
    [InlineData(1074)]
    public void A_pet_in_the_bathtub_sits_on_the_foam(int activity)
    {
        using var game = Home.Of(1);
        game.Pass(3);
        game.Do(() =>
        {
            var (room, tub) = (MarivelGameManager.House!.SelectedRoom, WispItemsDatabase.GetItemByName("honey-bathtub")!);
            var bathing = new PlaceableActivity { ActivityId = activity, PivotId = ((PlaceableItemData)tub).ActivityPivots[0].ControllerName };
            room.LoadLayout(new NRoomLayout { Placeables = [new SavedPlaceableData { PlaceableGUID = tub.UniqueID, GridPosition = new Cell(2, 2), Activities = [bathing] }] });
            room.Activities.AttachSavedActivities();

            Assert.Null(room.Activities.Controllers.Single().Owner.Find("Cover")!.Get<Sprite>()!.Picture);
        });
        game.Pass(1);
        game.Picture($"bathing-{activity}");
    }

    [Theory]
    [InlineData("honey-bathtub", 1114, false)]
    [InlineData("honey-sofa", 1110, true)]
    public void Whoever_is_tapped_in_the_bath_is_not_dressed_beside_their_words_either(string piece, int activity, bool isDressed)
    {
        using var game = Home.Of(1);
        game.Pass(3);
        game.Do(() =>
        {
            var (room, item) = (MarivelGameManager.House!.SelectedRoom, (PlaceableItemData)WispItemsDatabase.GetItemByName(piece)!);
            var resting = new PlaceableActivity { ActivityId = activity, PivotId = item.ActivityPivots[0].ControllerName };
            room.LoadLayout(new NRoomLayout { Placeables = [new SavedPlaceableData { PlaceableGUID = item.UniqueID, GridPosition = new Cell(2, 2), Activities = [resting] }] });
            room.Activities.AttachSavedActivities();
        });
        game.Pass(1);
        game.Do(static () => MarivelGameManager.House!.SelectedRoom.Activities.MainCharacter!.Get<WispCharacterInteractionController>()!.CallFlowChart());
        game.Pass(1);
        game.Picture($"speaking-on-{piece}");
        Assert.Equal(isDressed, game.Ask(static () => Scenes.Find<ZellSayDialog>()!.Owner.FindAll<Sprite>().Exists(static sprite => sprite is { Name: "Cloth_c_torso", Picture: not null })));
    }

    [Theory]
    [InlineData(3, 1, Facing.BackLeft)]
    [InlineData(2, 0, Facing.FrontLeft)]
    public void Pets_eat_where_there_is_floor_for_their_bowl(int x, int y, Facing expected)
    {
        using var game = Home.Of(1);
        game.Pass(3);
        game.Do(() =>
        {
            var room = MarivelGameManager.House!.SelectedRoom;
            room.LoadLayout(new NRoomLayout { FloorActivities = [new SavedFloorActivity { ActivityId = 1061, Coordinates = new Cell(3, 0) }] });
            room.Grid.Take(new Footprint(PlaceableType.Floor, default, new Cell(7, 7), 0));
            foreach (var free in new[] { new Cell(3, 0), new Cell(x, y) })
                room.Grid.Free(new Footprint(PlaceableType.Floor, free, new Cell(1, 1), 0));
            room.Activities.AttachSavedActivities();

            Assert.Equal(expected, ((PetFigure)room.Activities.Controllers.Single().Owner).Facing);
        });
    }

    [Theory]
    [InlineData("sorbet-chair", 2, 2, true)]
    [InlineData("sorbet-chair", 2, 0, false)]
    [InlineData("honey-sofa", 1, 2, false)]
    public void Whoever_works_at_a_desk_takes_the_chair_that_faces_it(string chair, int y, int view, bool isTaken)
    {
        using var game = Home.Of(1);
        game.Pass(3);
        game.Do(() =>
        {
            var room = MarivelGameManager.House!.SelectedRoom;
            var typing = new PlaceableActivity { ActivityId = 1116, PivotId = "front", PivotType = PlaceableItemPivotType.Multidirectional };
            room.LoadLayout(new NRoomLayout
            {
                Placeables =
                [
                    new() { PlaceableGUID = WispItemsDatabase.GetItemByName("honey-desk")!.UniqueID, GridPosition = new Cell(3, 2), Activities = [typing] },
                    new() { PlaceableGUID = WispItemsDatabase.GetItemByName(chair)!.UniqueID, GridPosition = new Cell(2, y), View = view },
                ],
            });
            room.Activities.AttachSavedActivities();

            Assert.Equal(isTaken ? chair : null, room.Activities.MainCharacter!.FindAbove<PlaceableItemController>()?.ItemData.DataName);
        });
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(3)]
    public void Whoever_has_no_place_to_stand_is_not_shown(int before)
    {
        using var game = Home.Of(1);
        game.Pass(3);
        game.Do(() =>
        {
            var room = MarivelGameManager.House!.SelectedRoom;
            room.LoadLayout(new NRoomLayout
            {
                FloorActivities = [new SavedFloorActivity { ActivityId = 1050 }, new SavedFloorActivity { ActivityId = 1051, Coordinates = new Cell(before, before) }],
            });
            room.Grid.Take(new Footprint(PlaceableType.Floor, default, new Cell(7, 7), 0));
            room.Grid.Free(new Footprint(PlaceableType.Floor, new Cell(4, 2), new Cell(1, 1), 0));
            room.Activities.AttachSavedActivities();

            Assert.Equal([1050], room.Activities.Controllers.Select(static who => who.Id));
            Assert.Equal([new Cell(4, 2), new Cell(before, before)], room.FloorActivities.Select(static each => each.Coordinates));
        });
        Assert.Contains("No available space for activity 1051", Assert.Single(game.Errors));
    }

    [Fact]
    public void Who_finds_no_floor_to_stand_on_takes_a_free_seat()
    {
        using var game = Home.Of(1);
        game.Pass(3);
        game.Do(static () =>
        {
            var room = MarivelGameManager.House!.SelectedRoom;
            room.LoadLayout(new NRoomLayout
            {
                Placeables =
                [
                    Piece("honey-plant", new Cell(6, 6), new PlaceableActivity { ActivityId = 1125, PivotId = "around", PivotType = PlaceableItemPivotType.Multidirectional }),
                    Piece("honey-sofa", new Cell(2, 2), new PlaceableActivity { ActivityId = 1110, PivotId = "seat" }),
                    Piece("honey-sofa", new Cell(2, 5)),
                ],
                FloorActivities = [new SavedFloorActivity { ActivityId = 1509 }, new SavedFloorActivity { ActivityId = 1061 }],
            });
            room.Grid.Take(new Footprint(PlaceableType.Floor, default, new Cell(7, 7), 0));
            room.Activities.AttachSavedActivities();

            Assert.Equal([1125, 1110, 1509, 1061], room.Activities.Controllers.Select(static who => who.Id));
            Assert.Equal(["Seat1", "Seat0", "Seat0", "Seat1"], room.Activities.Controllers.Select(static who => who.Owner.Parent!.Name));
            Assert.All(room.Activities.Controllers, static who => Assert.True(who.Owner is Figure { Pose.On: Rest.Seat } or PetFigure { Posture: "Sit" }));
        });
        game.Picture("seated-guests");

        static SavedPlaceableData Piece(string name, Cell at, params List<PlaceableActivity> activities) =>
            new() { PlaceableGUID = WispItemsDatabase.GetItemByName(name)!.UniqueID, GridPosition = at, Activities = activities };
    }

    [Fact]
    public void When_the_hour_ends_over_the_map_people_are_home_after_it()
    {
        using var game = Home.Of(1, at: "2024-03-05 09:59:50");
        game.Pass(2);
        game.Do(static () => MarivelGameManager.TopController.OpenMap());
        game.Pass(20);
        game.Click("Room0");
        game.Pass(5);

        Assert.DoesNotContain(game.Log, static line => line.Text.Contains("Regenerating Activities"));
        Assert.NotEmpty(game.Ask(Everybody));
        Assert.NotEmpty(game.Ask(static () => SavedActivities.Of(MarivelGameManager.RoomSavedData!.Layouts[0])));
    }

    [Fact]
    public void A_thought_that_was_told_is_noted_in_its_own_room()
    {
        using var game = Home.Of(6);
        game.Pass(2);
        game.Do(static () => MarivelGameManager.House!.ShowFloor(1));
        game.Pass(2);
        game.Do(static () =>
        {
            var thoughts = MarivelGameManager.House!.Rooms
                .Select(static room => room.Owner.FindAll<CharacterThoughtBalloon>(inactiveToo: true).Take(room.Slot + 1).ToList())
                .ToArray();
            foreach (var thought in thoughts.SelectMany(static each => each))
                thought.UpdateInteractionInSaveManager();

            Assert.True(thoughts[0].Count > 0 && thoughts[1].Count > 0);
            Assert.Equal([0, 0, 0, 0, thoughts[0].Count, thoughts[1].Count], MarivelGameManager.RoomSavedData!.Layouts.Select(Heard));
        });

        static int Heard(NRoomLayout room) =>
            room.FloorActivities.Count(static each => each.HasBeenInteractedWith == 1)
            + room.Placeables.SelectMany(static piece => piece.Activities).Count(static each => each.HasBeenInteractedWith == 1);
    }

    [Theory]
    [InlineData("1054_Cat_Nap")]
    [InlineData("1509_Basil_Visit")]
    [InlineData("1737_Anselm_Street")]
    public void Pets_visitors_and_those_in_the_street_answer_to_a_tap_whichever_room_is_selected(string name)
    {
        using var game = Home.Of(4, at: "2024-03-05 11:00");
        game.Do(static () => PetStoreHelper.AddPet("Cat000", "Mimi", PetType.Cat));
        game.Pass(3);
        game.Do(() =>
        {
            var activity = NActivityDatabase.GetActivityByName(name)!;
            for (var i = 0; i < 50 && Scenes.FindByName(name) is null; i++)
                MarivelGameManager.House!.OverrideActivities([activity], 0, [new Cell(1, 1)]);
        });
        game.Pass(2);
        game.Tap(name);
        game.Pass(0.5);
        Assert.NotNull(game.Ask(static () => Scenes.Find<ZellSayDialog>()));
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);
    }

    private static string[] Everybody() =>
    [
        .. from room in MarivelGameManager.House!.Rooms
           from who in room.Activities.Controllers
           select $"{who.Data} in {room.RoomId} at {who.Owner.WorldPosition}",
    ];
}
