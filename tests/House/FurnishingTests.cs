using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.Kit;

namespace Marivel.Tests.House;

public sealed class FurnishingTests
{
    private const string Chair = "honey-first-chair";
    private const string Bed = "honey-bed";
    private const int SleepsInBed = 1112;

    [Theory]
    [InlineData("Close", true)]
    [InlineData("Edit_Done", true)]
    [InlineData("Keep", true)]
    [InlineData("Enter", true)]
    [InlineData("Drop", false)]
    [InlineData("quit", false)]
    public void What_was_changed_is_kept_unless_the_player_wants_it_as_it_was(string way, bool isKept)
    {
        using var game = Begin();
        var (before, stock) = (Saved(game), Stock(game));
        game.Click("Item");
        game.Pass(way == "quit" ? 1 : 12);

        Leave(game, way);

        var (piece, left) = game.Ask(() =>
        {
            var added = MarivelGameManager.RoomSavedData!.Layouts[0].Placeables
                .ExceptBy(before.Placeables.Select(each => each.PlaceableGUID), each => each.PlaceableGUID)
                .SingleOrDefault()?.Item();
            return (added, added is null ? -1 : UserInventoryController.GetItem(added.Guid)!.Left);
        });
        Assert.Equal(isKept, piece is not null);
        Assert.Equal(isKept ? 0 : -1, left);
        Assert.Equal(isKept, stock != Stock(game));
        Assert.Equal("", game.Ask(static () => SaveManager.GetPersistentVariable("Rooms", "Draft", "")));
        Assert.Equal("", string.Join("\n", game.Log.Where(line => line.Level == LogLevel.Error && !line.Text.Contains("new track")).Select(line => line.Text)));
    }

    /// <summary>It came with their other machine, which has been updated already.</summary>
    [Fact]
    public void What_only_a_newer_game_can_show_stays_in_its_room_until_that_is_furnished_and_is_on_the_shelf_then()
    {
        Guid[] newer = [Guid.NewGuid(), Guid.NewGuid(), Guid.NewGuid()];
        using var game = Home.Of(1);
        game.Do(() =>
        {
            var stock = UserInventoryController.GetInventoryItemsIds().Select(static id => UserInventoryController.GetItem(id)!);
            SaveManager.SetPersistentVariable("User", "UserInventory", Json.Write(new UserInventoryData { Items = [.. stock, .. newer.Select(static id => new UserInventoryItem(id, 1, 0))] }));
            var rooms = MarivelGameManager.RoomSavedData!;
            rooms.Layouts[0].Placeables[^1].PlaceableGUID = $"{newer[0]:N}";
            rooms.Layouts[0].WallpaperGUID = $"{newer[1]:N}";
            rooms.Layouts[0].FloorGUID = $"{newer[2]:N}";
            MarivelGameManager.RoomSavedData = rooms;
        });
        game.Leave("restart");
        game.Pass(2);
        Assert.Equal(newer, InRoom());
        Assert.Equal([0, 0, 0], Left());
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        game.Click("Item");
        Leave(game, "Edit_Done");
        Assert.Empty(InRoom());
        Assert.Equal([1, 1, 1], Left());

        Guid[] InRoom() => game.Ask(static () => MarivelGameManager.RoomSavedData!.Layouts[0].OfLaterVersions().ToArray());

        IEnumerable<int> Left() => newer.Select(id => game.Ask(() => UserInventoryController.GetItem(id)!.Left));
    }

    [Fact]
    public void Escape_puts_down_what_is_carried_before_it_asks()
    {
        using var game = Begin();
        var (bed, from) = Find(game, Bed);
        var before = bed.GridCoordinates;
        Hold(game, from, new(-160, 80));
        game.Strike(Key.Escape);
        game.Pass(1);
        game.Picture("furnishing-question");
        Assert.False(game.Ask(static () => MarivelGameManager.House!.SelectedRoom.PlaceableGrabbed));
        game.Do(() => Pointer.Release(from));
        game.Click("Keep");
        game.Pass(1);
        Assert.NotEqual(before, game.Ask(static () => MarivelGameManager.RoomSavedData!.Layouts[0].Placeables.Single(static piece => piece.Item()!.DataName == Bed).GridPosition));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.35)]
    public void Who_clicks_on_before_they_have_read_the_question_drops_nothing(double seconds)
    {
        using var game = Begin();
        game.Click("Item");
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        var drop = game.Ask(static () => ((Control)Scenes.FindByName("Drop")!).OnScreen);
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.Pass(seconds);
        game.Click(drop.MidX, drop.MidY);
        game.Pass(1);
        Assert.True(game.Ask(static () => Zell.PopUp.HoldsUnsaved));
    }

    [Fact]
    public void A_quick_hand_puts_one_piece_after_the_other_away()
    {
        using var game = Begin();
        foreach (var name in new[] { Chair, Bed })
        {
            var (piece, at) = Find(game, name);
            game.Click(at.X, at.Y);
            game.Pass(0.3);
            var button = game.Ask(static () => ((Control)Scenes.FindByName("PutAway")!).OnScreen);
            game.Click(button.MidX, button.MidY);
            Assert.False(piece.IsPlaced);
            game.Pass(0.3);
        }
    }

    /// <summary>The whole way may lie before or after the picture in which the press is seen.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void On_a_slow_machine_a_quick_hand_carries_what_it_pressed(bool isSeenLate)
    {
        using var game = Begin();
        var (chair, from) = Find(game, Chair);
        var (before, to) = (chair.GridCoordinates, from + new Vector2(170, 90));
        game.FrameSeconds = 0.25;
        game.Do(() => Pointer.Press(from));
        if (!isSeenLate)
            game.Frame();
        game.Do(() => Pointer.Move(to));
        if (isSeenLate)
            game.Frame();
        game.Do(() => Pointer.Release(to));
        game.Pass(1);
        Assert.Equal(before + new Cell(0, -2), chair.GridCoordinates);
    }

    [Fact]
    public void A_double_click_puts_up_one_piece_also_where_the_first_of_them_takes_the_machine_long()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () => WispItemsDatabase.Sets[0].Items.ToList().ForEach(static item => item.GetInventoryItem().AddPersistent(3)));
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        game.Click("Item");
        var (place, before) = game.Ask(static () => (Pointer.Position, MarivelGameManager.House!.SelectedRoom.Pieces.Count()));
        game.Do(() => Pointer.Press(place));
        game.Do(() => Pointer.Release(place));
        game.Frame(0.6);
        game.Pass(1);
        Assert.Equal(before, game.Ask(static () => MarivelGameManager.House!.SelectedRoom.Pieces.Count()));
    }

    [Theory]
    [InlineData("honey-coffee-table")]
    [InlineData("honey-bed")]
    public void Each_quick_click_on_its_button_turns_a_piece(string name)
    {
        using var game = Begin();
        var (piece, place) = Find(game, name);
        game.Click(place.X, place.Y);
        game.Pass(1);
        var (x, y) = game.Ask(static () => Scenes.Find<EditModePopup>()!.PlaceableEditButtons.Rotate.OnScreen is var button ? (button.MidX, button.MidY) : default);
        for (var clicks = 0; clicks < 4; clicks++)
        {
            var view = piece.View;
            game.Click(x, y);
            game.Pass(0.1);
            Assert.NotEqual(view, piece.View);
        }
    }

    [Theory]
    [InlineData("en", 0)]
    [InlineData("ar", 0)]
    [InlineData("en", 2)]
    public void The_buttons_of_a_piece_cover_no_others_wherever_it_stands(string language, float nearer)
    {
        using var game = Home.Of(4);
        game.Do(() => Localization.SelectLanguage(language));
        game.Pass(2);
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        game.Do(() => Pointer.Wheel(new(960, 540), new(0, nearer)));
        game.Pass(1.5);
        var (bed, place) = Find(game, "diner-bed");
        game.Click(place.X, place.Y);
        foreach (var cell in game.Ask(() => bed.CurrentRoom!.Grid.GetRandomEmptyTiles(new Random(1))))
        {
            game.Do(() => MarivelGameManager.House!.SelectedRoom.Send(bed, cell));
            game.Pass(0.3);
            Assert.Empty(game.Ask(static () =>
            {
                var all = Scenes.FindAll<Button>();
                return Scenes.Find<EditModePopup>()!.PlaceableEditButtons.FindAll<Button>()
                    .SelectMany(own => all.FindAll(other => other != own && other.OnScreen.IntersectsWith(own.OnScreen)))
                    .Select(static covered => covered.Name).ToArray();
            }));
        }
    }

    [Theory]
    [InlineData("quit", false)]
    [InlineData("quit", true)]
    [InlineData("log out", true)]
    [InlineData("power cut", false)]
    [InlineData("power cut", true)]
    public void However_the_game_ends_the_room_is_as_it_was_being_furnished(string how, bool isCarrying)
    {
        using var game = Begin();
        var (bed, from) = Find(game, Bed);
        Carry(game, from, new(-160, 80));
        game.Click("Item");
        game.Pass(1);
        var pieces = game.Ask(static () => MarivelGameManager.House!.SelectedRoom.Pieces.Select(static piece => (piece.ItemData.UniqueID, piece.GridCoordinates)).ToArray());
        if (how == "power cut")
            game.Pass(15);
        if (isCarrying)
        {
            (_, from) = Find(game, Bed);
            Hold(game, from, new(0, -900));
        }
        if (how == "power cut")
            game.Pass(15);
        else
            game.Leave(how);
        using var later = Play.From(game.Written(), "2024-03-05 09:10");
        later.WaitFor("TopBar");
        later.WaitUntilQuiet();
        later.Picture($"furnished-{how}-{isCarrying}");
        Assert.Equal(Told(pieces), Told(Saved(later).Placeables.Select(static piece => (piece.PlaceableGUID, piece.GridPosition))));
        Assert.All(
            later.Ask(static () => MarivelGameManager.RoomSavedData!.Layouts.SelectMany(static room => room.Items()).CountBy(static piece => piece.Guid).ToArray()),
            placed => Assert.Equal(placed.Value, later.Ask(() => UserInventoryController.GetItem(placed.Key) is { } owned ? owned.Total - owned.Left : -1)));

        // What was in the hand stands where it fitted last.
        IEnumerable<string> Told(IEnumerable<(string Id, Cell At)> pieces) => pieces.Select(piece => isCarrying ? piece.Id : $"{piece.Id} {piece.At}").Order();
    }

    [Fact]
    public void A_room_is_furnished_as_it_is_saved_whatever_was_shown()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var first = Saved(game).Placeables.Count;
        game.Do(static () =>
        {
            LevelProgression.XPMultiplier = 0;
            MarivelGameManager.CreateNewRoom(resetActivities: false);
        });
        Put(room: 1);
        Assert.Equal([first, 1], Count());

        // Support puts everything back into the stock, and somebody says what they were thinking of before the house is shown anew.
        game.Do(static () =>
        {
            MarivelGameManager.ClearRooms();
            SavedRooms.SavePeople(MarivelGameManager.House!.Rooms);
        });
        Assert.Equal([0, 0], Count());
        Put(room: 0);
        Assert.Equal([1, 0], Count());

        int[] Count() => game.Ask(static () => MarivelGameManager.RoomSavedData!.Layouts.Select(static room => room.Placeables.Count).ToArray());

        void Put(int room)
        {
            game.Click("Hud_Decorate");
            game.Pass(1);
            game.Do(() => Scenes.Find<EditModePopup>()!.SwitchRoom(room));
            game.Click("Item");
            game.Pass(1);
            game.Click("Edit_Done");
            game.Pass(1);
        }
    }

    [Fact]
    public void Nobody_passes_by_while_a_room_is_furnished()
    {
        using var game = Begin(rooms: 5);
        Assert.False(game.Ask(static () => WispActivitiesLoader.ActivitiesRoot!.IsActive));
        game.Click("up");
        game.Pass(1);
        Assert.False(game.Ask(static () => WispActivitiesLoader.ActivitiesRoot!.IsActive));
        Leave(game, "Edit_Done");
        Assert.True(game.Ask(static () => WispActivitiesLoader.ActivitiesRoot!.IsActive));
    }

    [Fact]
    public void A_second_tap_turns_a_piece_and_a_drag_moves_it()
    {
        using var game = Begin();
        var (bed, from) = Find(game, Bed);
        var (at, view) = (bed.GridCoordinates, bed.View);

        game.Click(from.X, from.Y);
        Assert.Equal((at, view), (bed.GridCoordinates, bed.View));
        game.Click(from.X, from.Y);
        Assert.NotEqual(view, bed.View);

        (_, from) = Find(game, Bed);
        Hold(game, from, default);
        game.Pass(0.5);
        game.Do(() => Pointer.Release(from));
        game.Frame();
        Assert.True(bed.IsPlaced);

        (_, from) = Find(game, Bed);
        Carry(game, from, new(-160, 80));
        game.Pass(1);
        Assert.NotEqual(at, bed.GridCoordinates);
        Assert.True(bed.IsPlaced);
    }

    [Fact]
    public void A_piece_that_was_just_put_in_turns_with_the_first_tap()
    {
        using var game = Begin();
        game.Click("Item");
        game.Pass(1);
        var piece = game.Ask(() => MarivelGameManager.House!.SelectedRoom.CurrentPlaceable!);
        var (_, at) = Find(game, piece.ItemData.DataName);
        var view = piece.View;

        game.Click(at.X, at.Y);

        Assert.NotEqual(view, piece.View);
    }

    [Fact]
    public void The_shelf_has_pages_and_can_be_narrowed_down()
    {
        using var game = Begin();
        var (all, beds) = game.Ask(() =>
        {
            var owned = UserInventoryController.GetEditInventoryItemsIds()
                .Select(WispItemsDatabase.GetItemByGuid)
                .OfType<PlaceableItemData>()
                .Where(item => item.Type == PlaceableType.Floor)
                .ToArray();
            return (owned.Length, owned.Count(item => item.Tags.Contains(ItemTag.Entertainment)));
        });
        var pages = (all + 11) / 12;

        game.Click("PreviousPage");
        Assert.Equal(($"{pages} / {pages}", (all - 1) % 12 + 1), Shelf());
        game.Click("NextPage");
        Assert.Equal(($"1 / {pages}", 12), Shelf());
        // A notch, a swipe on a touchpad, and back to the first page, but not beyond.
        foreach (var (turns, page) in new[] { (-1f, 2), (-0.4f, 2), (-0.4f, 2), (-0.4f, 3), (1f, 2), (1f, 1), (1f, 1) })
        {
            game.Wheel("Item", turns);
            game.Pass(0.2);
            Assert.Equal($"{page} / {pages}", Shelf().Page);
        }
        // Whoever rolls on through the filters turns none.
        var filters = game.Ask(static () => Scenes.Find<EditModePopup>()!.Shelf.FurnitureFilterSection.OnScreen);
        for (var notch = 0; notch < 6; notch++)
        {
            game.Do(() => Pointer.Wheel(new(filters.MidX, filters.MidY), new(0, -1)));
            game.Pass(0.3);
        }
        Assert.Equal($"1 / {pages}", Shelf().Page);
        game.Click("Filter_Beds");
        Assert.Equal(("1 / 1", beds), Shelf());
        Assert.False(game.Ask(() => Scenes.Find<EditModePopup>()!.Shelf.NextPageButton.Interactable));

        game.Click("Placeables_WallObjects");
        var onWalls = Shelf();
        game.Click("Filter_Windows");
        Assert.True(Shelf().Items < onWalls.Items);
        game.Click("Filter_All");
        Assert.Equal(onWalls, Shelf());

        (string Page, int Items) Shelf() => game.Ask(() => (Scenes.Find<EditModePopup>()!.Shelf.PageDisplay.Text, Scenes.FindAll<ItemButton>().Count(item => item.IsActive)));
    }

    [Theory]
    [InlineData("en")]
    [InlineData("es")]
    [InlineData("ar")]
    public void Each_filter_can_be_read_whole_before_or_behind_the_arrow(string language)
    {
        using var game = Home.Of(1);
        game.Do(() => Localization.SelectLanguage(language));
        game.Pass(2);
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        var before = game.Ask(Hidden);
        game.Click("Filter_next");
        game.Pass(1.5);
        Assert.Empty(before.Intersect(game.Ask(Hidden)));

        static List<string> Hidden()
        {
            var filters = Scenes.Find<FurnitureFilterController>()!;
            var arrows = filters.Children.OfType<Button>().Where(static arrow => arrow.BlocksTouches).Select(static arrow => arrow.Find<Icon>()!.OnScreen).ToList();
            return [.. filters.FindAll<Chip>().Select(static chip => chip.Label)
                .Where(text => !filters.OnScreen.Contains(text.OnScreen) || arrows.Exists(arrow => arrow.IntersectsWith(text.OnScreen)))
                .Select(static text => text.Text)];
        }
    }

    [Fact]
    public void Each_piece_has_its_page_on_the_shelf_also_once_a_new_one_stands_in_the_room()
    {
        using var game = Home.Of(1);
        game.Do(static () => WispItemsDatabase.GetItemByName("sorbet-vanity")!.CountAsNew());
        game.Pass(2);
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        var shelf = game.Ask(static () => Scenes.Find<EditModePopup>()!.Shelf);
        Assert.Equal("sorbet-vanity", Seen()[0]);
        game.Click("NextPage");
        var next = Seen();
        game.Click("PreviousPage");

        game.Click("Item");
        game.Pass(1);
        game.Click("NextPage");

        Assert.Equal(next, Seen());

        string[] Seen() => [.. shelf.ItemButtons.Select(static button => button.Item).OfType<WispItemData>().Select(static item => item.DataName)];
    }

    [Fact]
    public void What_came_last_lies_in_front_on_the_shelf_however_much_was_never_put_up()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var presents = game.Ask(static () => WispItemsDatabase.GetAllItems().OfType<PlaceableItemData>()
            .Where(static piece => piece.Type == PlaceableType.Floor && !UserInventoryController.InventoryContainsId(piece.Guid)).Take(30).ToArray());
        game.Do(() => Array.ForEach(presents, static piece =>
        {
            piece.GetInventoryItem().AddPersistent(1);
            piece.IsNew = true;
        }));
        game.Pass(1);
        // Of the bed there is one in the room since the first day.
        var bed = game.Ask(static () => WispItemsDatabase.GetItemByName(Bed)!);
        game.Do(() =>
        {
            bed.GetInventoryItem().AddPersistent(1);
            bed.IsNew = true;
        });
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        Assert.Equal(presents.Append(bed).Reverse().Take(12), game.Ask(static () => Scenes.FindAll<ItemButton>().Select(static button => button.Item)));
    }

    [Fact]
    public void A_second_chair_lies_in_front_until_it_is_put_up_too_whatever_was_shown_meanwhile()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var chair = game.Ask(static () => WispItemsDatabase.GetItemByName(Chair)!);
        game.Do(() =>
        {
            chair.GetInventoryItem().AddPersistent(1);
            chair.IsNew = true;
            MarivelGameManager.House!.ShowAnew();
        });
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        Assert.Equal((Chair, true), game.Ask(() => (Scenes.FindAll<ItemButton>()[0].Item!.DataName, chair.IsNew)));
        game.Click("Item");
        Leave(game, "Edit_Done");
        Assert.False(game.Ask(() => chair.IsNew));
    }

    [Fact]
    public void What_was_put_up_on_one_floor_is_no_news_on_the_next()
    {
        using var game = Home.Of(5);
        game.Pass(2);
        var chair = game.Ask(static () => WispItemsDatabase.GetItemByName(Chair)!);
        game.Do(() =>
        {
            chair.GetInventoryItem().AddPersistent(1);
            chair.IsNew = true;
            WispItemsDatabase.GetItemByName(Bed)!.GetInventoryItem().AddPersistent(1);
        });
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        game.Click("Item");
        game.Pass(1);
        game.Click("up");
        game.Pass(1);
        Assert.Equal(Bed, game.Ask(static () => Scenes.FindAll<ItemButton>()[0].Item!.DataName));
    }

    [Fact]
    public void What_is_used_up_lies_last_on_the_shelf()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () => WispItemsDatabase.GetItemByName(Chair)!.GetInventoryItem().AddPersistent(1));
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        var left = new List<int>();
        do
        {
            left.AddRange(game.Ask(static () => Scenes.FindAll<ItemButton>().ConvertAll(static button => UserInventoryController.GetEditItem(button.Item!.Guid)!.Left)));
            game.Click("NextPage");
        }
        while (game.Ask(static () => !Scenes.Find<EditModePopup>()!.Shelf.PageDisplay.Text.StartsWith("1 ")));
        Assert.Contains(0, left);
        Assert.All(left.SkipWhile(static number => number > 0), static number => Assert.Equal(0, number));
    }

    [Fact]
    public void A_piece_that_does_not_fit_goes_back_and_one_outside_goes_on_the_shelf()
    {
        using var game = Begin();
        var (chair, from) = Find(game, Chair);
        var at = chair.GridCoordinates;
        var (_, bed) = Find(game, Bed);

        Hold(game, from, bed - from);
        Assert.True(game.Ask(() => MarivelGameManager.House!.SelectedRoom.PlaceableGrabbed));
        game.Do(() => Pointer.Release(bed));
        game.Pass(1);
        Assert.Equal(at, chair.GridCoordinates);
        Assert.Single(game.Ask(() => MarivelGameManager.House!.SelectedRoom.FloorPlaceables.Where(piece => piece.Footprint.Cells.Contains(at)).ToList()));

        (_, from) = Find(game, Chair);
        Carry(game, from, new(-900, 0));
        game.Pass(1);
        Assert.False(chair.IsAlive);
        Assert.Equal(1, game.Ask(() => UserInventoryController.GetEditItem(chair.ItemData.Guid)!.Left));
    }

    [Fact]
    public void A_piece_that_was_carried_when_the_window_lost_the_mouse_stays_in_the_room()
    {
        using var game = Begin();
        var (chair, from) = Find(game, Chair);
        var standing = chair.Footprint;

        Hold(game, from, new(-900, 0));
        game.Do(Pointer.LetGo);
        game.Do(() => Pointer.Move(from));
        game.Pass(1);

        Assert.True(chair.IsAlive);
        Assert.Equal((false, standing.Layer), game.Ask(() => (MarivelGameManager.House!.SelectedRoom.PlaceableGrabbed, chair.Footprint.Layer)));
        Assert.Contains(chair, game.Ask(() => MarivelGameManager.House!.SelectedRoom.Pieces.ToArray()));
    }

    [Theory]
    [InlineData(5.6f, true)]
    [InlineData(5.9f, false)]
    public void Only_pieces_that_are_let_go_outside_the_room_are_put_away(float height, bool stays)
    {
        using var game = Begin();
        var (chair, from) = Find(game, Chair);
        var way = game.Ask(() => Camera.Main.ScreenPoint(chair.CurrentRoom!.Owner.WorldPosition + new Vector2(0, height)) - Camera.Main.ScreenPoint(chair.Owner.WorldPosition));

        Carry(game, from, way);
        game.Pass(1);

        Assert.Equal(stays, chair.IsAlive);
    }

    [Fact]
    public void The_whole_shelf_takes_pieces_also_when_the_room_has_come_nearer()
    {
        using var game = Begin();
        game.Do(() => Pointer.Wheel(new(1200, 500), new(0, 1)));
        game.Pass(1.5);
        var (chair, from) = Find(game, Chair);
        var shelf = game.Ask(static () => ((Control)Scenes.FindByName("Shelf")!).OnScreen);

        Carry(game, from, new Vector2(shelf.Right - 20, shelf.MidY) - from);
        game.Pass(1);

        Assert.False(chair.IsAlive);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_notice_over_the_room_takes_no_pieces(bool isSpoken)
    {
        using var game = Begin();
        game.Do(() => Pointer.Wheel(new(960, 300), new(0, 1)));
        game.Pass(1.5);
        game.Do(() =>
        {
            if (isSpoken)
                NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Extended_Gacha")!, "OnBFDOver");
            else
                Toasts.Say("Your chair stands here", seconds: 20);
        });
        game.Pass(1);
        var (chair, from) = Find(game, Chair);
        var sign = game.Ask(() => (isSpoken ? (Control)Scenes.FindByName("ReadOn")! : Scenes.Find<Toast>()!.Find<Icon>()!).OnScreen);

        Carry(game, from, new Vector2(sign.MidX, sign.MidY) - from);
        game.Pass(1);

        Assert.True(chair.IsAlive);
    }

    [Fact]
    public void The_wheel_looks_nearer_and_back_at_the_whole_room()
    {
        using var game = Begin();
        var whole = game.Ask(() => (Camera.Main.Size, Camera.Main.Position));
        game.Do(() => Pointer.Wheel(new(1200, 500), new(0, 3)));
        game.Pass(1.5);
        Assert.True(game.Ask(() => Camera.Main.Size) < whole.Size);
        game.Do(() => Pointer.Wheel(new(1200, 500), new(0, -9)));
        game.Pass(1.5);
        Assert.Equal(whole, game.Ask(() => (Camera.Main.Size, Camera.Main.Position)));
    }

    [Fact]
    public void Two_cats_whose_beds_are_put_away_stand_about()
    {
        const int InBed = 1062, InBasket = 1229;
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () =>
        {
            PetStoreHelper.AddPet("Cat000", "Mimi", PetType.Cat);
            PetStoreHelper.AddPet("Cat001", "Momo", PetType.Cat);
            MarivelGameManager.House!.OverrideActivities([NActivityDatabase.GetActivityById(InBed)!, NActivityDatabase.GetActivityById(InBasket)!], 0);
        });
        Assert.Equal(["Mimi", "Momo"], Cats());
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        game.Click("EmptyRoom");
        game.Pass(1);
        game.Click("Yes");
        game.Pass(1);
        game.Click("Edit_Done");
        game.Pass(2);
        Assert.Equal(["Mimi", "Momo"], Cats());

        IEnumerable<string?> Cats() => game.Ask(static () =>
            MarivelGameManager.House!.SelectedRoom.Activities.Controllers.OfType<NWispActorPetActivityController>().Select(static cat => cat.PetData?.PetName).Order().ToArray());
    }

    [Fact]
    public void A_room_can_be_emptied_once_and_tells_how_to_furnish_it_if_one_can()
    {
        using var game = Begin();
        game.Click("EmptyRoom");
        game.Pass(1);
        game.Click("Yes");
        game.Pass(1);

        var (isEmpty, reset) = game.Ask(() => (MarivelGameManager.House!.SelectedRoom.IsRoomEmpty, Scenes.Find<EditModePopup>()!.ResetRoomButton.Interactable));
        Assert.Equal((true, false), (isEmpty, reset));
        Assert.True(IsToldToTap());
        game.Click("Edit_Done");
        game.WaitUntilQuiet();
        game.Do(static () =>
        {
            foreach (var piece in WispItemsDatabase.Sets.SelectMany(static set => set.Items))
                piece.GetInventoryItem().AddPersistent(-piece.GetUserInventoryTotal());
        });
        game.Click("Hud_Decorate");
        game.WaitUntilQuiet();
        game.Picture("decorate-nothing");
        Assert.False(IsToldToTap());

        bool IsToldToTap() => game.Ask(static () => Scenes.Find<EditModePopup>()!.Hint.IsActive);
    }

    [Fact]
    public void A_new_room_is_as_it_was_furnished_when_the_game_begins_again()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(() =>
        {
            LevelProgression.XPMultiplier = 0;
            MarivelGameManager.CreateNewRoom(resetActivities: true);
            MarivelGameManager.House!.ShowFloor(0);
        });
        game.Pass(2);
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        foreach (var tab in new[] { "Placeables_Furniture", "Placeables_Carpets", "Placeables_WallObjects", "Placeables_Wallpapers", "Placeables_FloorTiles" })
        {
            game.Click(tab);
            game.Pass(0.5);
            game.Click("Item");
            game.Pass(0.5);
        }
        game.Click("Edit_Done");
        game.Pass(1);
        var (before, stock) = (Shown(game), Stock(game));

        Leave(game, "quit");

        Assert.Equal(3, before.Count(' '));
        Assert.Equal(before, Shown(game));
        Assert.Equal(stock, Stock(game));
    }

    [Theory]
    [InlineData("Escape")]
    [InlineData("quit")]
    public void Leaving_in_the_middle_of_a_drag_leaves_all_as_it_was(string way)
    {
        using var game = Begin();
        var (before, stock) = (Saved(game), Stock(game));
        var (_, from) = Find(game, Chair);
        Hold(game, from, new(120, 120));

        Leave(game, way);

        Assert.Equal(Json.Write(before), Json.Write(Saved(game)));
        Assert.Equal(stock, Stock(game));
    }

    [Fact]
    public void A_piece_dragged_from_the_shelf_stands_where_it_is_dropped()
    {
        using var game = Begin();
        var item = game.Ask(() => Scenes.FindAll<ItemButton>()[3]);
        var (from, to) = game.Ask(() => (
            new Vector2(item.OnScreen.MidX, item.OnScreen.MidY),
            Camera.Main.ScreenPoint(MarivelGameManager.House!.SelectedRoom.Owner.WorldPosition + new Vector2(0, 0.6f))));

        Carry(game, from, to - from);
        game.Pass(1);

        var piece = game.Ask(() => MarivelGameManager.House!.SelectedRoom.CurrentPlaceable!);
        Assert.Equal(item.Item, piece.ItemData);
        Assert.True(piece.GridCoordinates is { X: <= 1, Y: <= 1 }, $"{piece.GridCoordinates}");
    }

    [Fact]
    public void A_ring_on_the_wall_can_be_taken_by_its_middle()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () => WispItemsDatabase.GetItemByName("harbour-life-ring")!.GetInventoryItem().AddPersistent(1));
        game.Do(static () => EditModePopup.OpenWith(WispItemsDatabase.GetItemByName("harbour-life-ring")));
        game.Pass(2);
        var (ring, middle) = Find(game, "harbour-life-ring");
        var before = ring.GridCoordinates;
        middle.Y -= 12;
        Assert.Null(game.Ask(() => Pointer.Under(middle)[0].FindAbove<PlaceableItemController>()));
        Carry(game, middle, new(400, -200));
        game.Pass(0.5);
        game.Picture("furnishing-ring");
        Assert.NotEqual(before, ring.GridCoordinates);
    }

    [Theory]
    [InlineData("en")]
    [InlineData("ar")]
    public void What_is_told_in_passing_covers_no_button(string language)
    {
        using var game = Begin(6);
        game.Do(() => Localization.SelectLanguage(language));
        game.Do(static () => Toasts.Tell("Cloud_SignedOut"));
        game.Pass(0.6);
        game.Picture($"decorate-told-{language}");
        Assert.Equal(["Toast"], game.Ask(static () =>
        {
            var told = Scenes.Find<Toasts>()!.Strip.OnScreen;
            return Scenes.FindAll<Button>().FindAll(button => button.OnScreen.IntersectsWith(told)).ConvertAll(static button => button.Name);
        }));
    }

    [Theory]
    [InlineData(-1, false, "Right here")]
    [InlineData(2, false, "On the left, floor 1")]
    [InlineData(5, true, "On the right, floor 2")]
    public void Whoever_taps_or_drags_something_that_is_used_up_hears_in_which_room_it_stands(int room, bool isDragged, string expected)
    {
        using var game = Begin(6);
        game.Do(() =>
        {
            var rooms = MarivelGameManager.RoomSavedData!.Layouts;
            var thing = rooms[room < 0 ? MarivelGameManager.House!.SelectedRoom.RoomId : room].Items()
                .First(item => item is PlaceableItemData && rooms.Count(each => each.Items().Contains(item)) == 1);
            Scenes.FindAll<ItemButton>(inactiveToo: true)[0].Item = thing;
        });
        game.Pass(0.1);
        if (isDragged)
            game.DragBy("Item", 600, 0);
        else
            game.Click("Item");
        game.Pass(0.5);
        game.Picture($"decorate-where-{room}");
        Assert.Equal(expected, game.Ask(static () => Scenes.Find<Toasts>()!.Strip.Find<Label>()!.Text));
        game.Click("Toast");
        game.Pass(0.5);
        Assert.False(game.Ask(static () => Scenes.Find<Toasts>()!.Strip.IsActive));
    }

    [Fact]
    public void A_new_wallpaper_sends_the_old_one_back_to_the_shelf()
    {
        using var game = Begin();
        game.Click("Placeables_Wallpapers");
        game.Click("Item");
        game.Pass(1);

        var (now, before) = game.Ask(() => (MarivelGameManager.House!.SelectedRoom.Wallpaper!, WispItemsDatabase.GetItemByUniqueID(NRoomLayout.DefaultWallpaper)!));
        Assert.NotEqual(before, now);
        Assert.Equal(now, game.Ask(() => Scenes.FindAll<ItemButton>().Single(item => item.Selected).Item));
        Assert.Equal((0, 1), game.Ask(() => (UserInventoryController.GetEditItem(now.Guid)!.Left, UserInventoryController.GetEditItem(before.Guid)!.Left)));
    }

    [Fact]
    public void A_full_room_is_talked_about_and_a_click_leads_back_to_furnishing()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var chair = game.Ask(() => (PlaceableItemData)WispItemsDatabase.GetItemByName(Chair)!);
        game.Do(() => chair.GetInventoryItem().AddPersistent(99));
        game.Click("Hud_Decorate");
        game.Pass(1.5);

        game.Do(() =>
        {
            while (MarivelGameManager.House!.SelectedRoom.SpawnPlaceableOnGrid(chair) is not null)
                Assert.False(ZellSayDialog.IsBeingRead);
        });
        game.Pass(2);
        Assert.True(game.Ask(() => ZellSayDialog.IsBeingRead));

        game.Click(1200, 400);
        game.Pass(1);
        Assert.False(game.Ask(() => ZellSayDialog.IsBeingRead));
        Assert.True(game.Ask(() => MarivelGameManager.House!.InEditMode));
    }

    [Fact]
    public void A_list_of_pieces_and_materials_furnishes_the_selected_room()
    {
        using var game = Begin();
        var (before, paper) = game.Ask(() => (
            MarivelGameManager.House!.SelectedRoom.Pieces.Count,
            WispItemsDatabase.GetAllItemsOfType<MaterialItemData>().Last(item => item.Type == MaterialType.Wallpaper)));
        game.Do(() =>
        {
            new PlaceableButton(new ScrollList()) { Item = Scenes.FindAll<ItemButton>()[0].Item }.Clicked.Raise();
            MarivelGameManager.House!.SelectedRoom.CreateLayoutFromSet(WispItemsDatabase.Sets.First(set => set.Items.Contains(paper)));
            Assert.Contains(paper, WispItemsDatabase.Sets.First(set => set.Items.Contains(MarivelGameManager.House!.SelectedRoom.Floor!)).Items);
            new RoomMaterialButton(paper).Clicked.Raise();
        });

        Assert.Equal((before + 1, paper), game.Ask(() => (MarivelGameManager.House!.SelectedRoom.Pieces.Count, MarivelGameManager.House!.SelectedRoom.Wallpaper!)));
    }

    [Fact]
    public void Going_to_the_next_room_saves_the_one_before()
    {
        using var game = Begin(4);
        game.Do(() => WispItemsDatabase.GetItemByName(Chair)!.GetInventoryItem().AddPersistent(1));
        Leave(game, "Escape");
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        var before = game.Ask(() => MarivelGameManager.RoomSavedData!.Layouts[3].Placeables.Count);
        game.Click("Item");
        game.Pass(1);

        game.Click("back");
        game.Pass(1);

        Assert.Equal(before + 1, game.Ask(() => MarivelGameManager.RoomSavedData!.Layouts[3].Placeables.Count));
        Assert.Equal(2, game.Ask(() => MarivelGameManager.House!.CurrentRoom));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_lies_in_bed_stays_there_or_gets_up_when_it_goes(bool isStored)
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(() =>
        {
            var rooms = MarivelGameManager.RoomSavedData!;
            rooms.ClearActivities();
            rooms.Layouts[0].Placeables.Single(piece => piece.Item()!.DataName == Bed).Activities.Add(new PlaceableActivity { ActivityId = SleepsInBed });
            MarivelGameManager.RoomSavedData = rooms;
            MarivelGameManager.House!.LoadFloorRooms(false);
        });
        var people = People(Saved(game));
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        var (_, from) = Find(game, Bed);
        Carry(game, from, isStored ? new(-900, 0) : new(-160, 80));
        game.Pass(1);
        game.Click("Edit_Done");
        game.Pass(1);

        var room = Saved(game);
        Assert.Equal(people, People(room));
        Assert.Equal(isStored, !room.Placeables.SelectMany(piece => piece.Activities).Any(activity => activity.ActivityId == SleepsInBed));
    }

    [Theory]
    [InlineData(-900, 0, "1051 on the floor")]
    [InlineData(-320, 160, "1131 on honey-armchair")]
    public void Whoever_watches_television_follows_it_to_another_seat_or_stands_up_when_it_goes(float x, float y, string expected)
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () =>
        {
            var rooms = MarivelGameManager.RoomSavedData!;
            rooms.Layouts[0] = new NRoomLayout { Placeables = [Piece("honey-tv", 5, 3), Piece("honey-first-chair", 5, 1, 1), Piece("honey-armchair", 1, 1, 1)] };
            rooms.Layouts[0].Placeables[1].Activities.Add(new PlaceableActivity { ActivityId = 1131, PivotId = "seat" });
            MarivelGameManager.RoomSavedData = rooms;
            MarivelGameManager.House!.LoadFloorRooms(false);
        });
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        var (_, from) = Find(game, "honey-tv");
        Carry(game, from, new(x, y));
        game.Pass(1);
        game.Picture($"television-{x}");
        game.Click("Edit_Done");
        game.Pass(1);

        var room = Saved(game);
        Assert.Equal(expected, game.Ask(() => string.Join(", ", room.Placeables.SelectMany(static piece => piece.Activities.Select(each => $"{each.ActivityId} on {piece}"))
            .Concat(room.FloorActivities.Select(static each => $"{each.ActivityId} on the floor")))));

        static SavedPlaceableData Piece(string name, int x, int y, int view = 3) =>
            new() { PlaceableGUID = WispItemsDatabase.GetItemByName(name)!.UniqueID, GridPosition = new Cell(x, y), View = view };
    }

    private static int People(NRoomLayout room) => room.FloorActivities.Count + room.Placeables.Sum(piece => piece.Activities.Count);

    private static Play Begin(int rooms = 1)
    {
        var game = Home.Of(rooms);
        game.Pass(2);
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        return game;
    }

    private static void Leave(Play game, string way)
    {
        if (way == "quit")
            game.Leave("restart");
        if (way is "Escape" or "Keep" or "Enter" or "Drop")
            game.Strike(Key.Escape);
        if (way == "Enter")
        {
            game.WaitUntilQuiet();
            game.Strike(Key.Enter);
        }
        else if (way is not ("quit" or "Escape"))
        {
            game.Click(way);
        }
        game.Pass(2);
    }

    /// <summary>What stands in the last room and what is on its walls and floor.</summary>
    private static string Shown(Play game) => game.Ask(() =>
    {
        var room = MarivelGameManager.House!.Rooms[1];
        return $"{room.Wallpaper}+{room.Floor}{string.Concat(room.Pieces.Select(piece => $" {piece.ItemData}@{piece.Footprint.At}/{piece.View}"))}".Replace(", ", ",");
    });

    private static NRoomLayout Saved(Play game) => game.Ask(() => MarivelGameManager.RoomSavedData!.Layouts[0]);

    private static string Stock(Play game) => game.Ask(() => SaveManager.GetPersistentVariable("User", "UserInventory", ""));

    private static (PlaceableItemController Piece, Vector2 OnScreen) Find(Play game, string name) => game.Ask(() =>
    {
        var piece = MarivelGameManager.House!.SelectedRoom.Pieces.First(piece => piece.ItemData.DataName == name);
        return (piece, Camera.Main.ScreenPoint(piece.Owner.WorldPosition + piece.Middle) + new Vector2(0, 12));
    });

    private static void Hold(Play game, Vector2 from, Vector2 way)
    {
        game.Do(() => Pointer.Move(from));
        game.Frame();
        game.Do(() => Pointer.Press(from));
        for (var step = 1; step <= 5; step++)
        {
            game.Frame();
            game.Do(() => Pointer.Move(from + way * (step / 5f)));
        }
        game.Pass(0.2);
    }

    private static void Carry(Play game, Vector2 from, Vector2 way)
    {
        Hold(game, from, way);
        game.Do(() => Pointer.Release(from + way));
        game.Frame();
    }
}
