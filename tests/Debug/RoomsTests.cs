using Marivel.Game;
using Marivel.Game.Debug;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Look;
using Marivel.Tests.Dates;

namespace Marivel.Tests.Debug;

public sealed class RoomsTests : IDisposable
{
    private static readonly string[] written = ["Showrooms", "Rooms", "EventRooms"];

    private readonly string data = Directory.CreateTempSubdirectory("marivel-data-").FullName;

    /// <summary>Begins with the authored data, in which rooms can be written.</summary>
    public RoomsTests()
    {
        foreach (var entry in Directory.EnumerateFileSystemEntries(Play.AuthoredData))
        {
            var (name, copy) = (Path.GetFileName(entry), Path.Combine(data, Path.GetFileName(entry)));
            if (!written.Contains(name))
            {
                File.CreateSymbolicLink(copy, entry);
                continue;
            }
            Directory.CreateDirectory(copy);
            foreach (var file in Directory.EnumerateFiles(entry))
                File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        }
    }

    public void Dispose() => Directory.Delete(data, recursive: true);

    [Fact]
    public void Saving_a_room_that_nobody_touched_leaves_its_file_the_same_to_the_byte()
    {
        using var game = Begin();
        var rooms = game.Ask(static () => Scenes.Find<EventRoomCreatorRoomsDropdown>()!.Options);
        foreach (var room in rooms)
        {
            Choose(game, room);
            Save(game);
            Assert.Equal($"{room} is saved.", Result(game));
        }
        foreach (var folder in written)
        {
            foreach (var file in Directory.EnumerateFiles(Path.Combine(Play.AuthoredData, folder)))
                Assert.Equal(File.ReadAllBytes(file), File.ReadAllBytes(Path.Combine(data, folder, Path.GetFileName(file))));
        }
        Assert.True(rooms.Count > written.Sum(folder => Directory.GetFiles(Path.Combine(data, folder)).Length));
    }

    [Fact]
    public void A_piece_that_was_moved_changes_one_line()
    {
        using var game = Begin();
        var before = Lines("Showrooms/Harbour");
        Choose(game, "Showrooms/Harbour");

        game.DragBy("harbour-bottle", 75, -38);
        game.Pass(0.5);
        Save(game);

        var after = Lines("Showrooms/Harbour");
        var changed = Assert.Single(before.Zip(after), static line => line.First != line.Second);
        Assert.Contains("harbour-bottle", changed.First);
        Assert.Equal(before.Length, after.Length);
    }

    [Fact]
    public void Unsaved_changes_are_asked_for_before_another_room_opens()
    {
        using var game = Begin();
        Choose(game, "Showrooms/Harbour");
        game.Click("harbour-deckchair");
        game.Strike(Key.Delete);

        Choose(game, "Showrooms/Diner");
        game.Strike(Key.Escape);
        Assert.Equal(("Showrooms/Harbour", true), Shown(game));
        Choose(game, "Showrooms/Diner");
        game.Click("Go on without them");

        Assert.Equal(("Showrooms/Diner", false), Shown(game));

        static (string Chosen, bool IsHarbour) Shown(Play game) => game.Ask(static () =>
            (Scenes.Find<EventRoomCreatorRoomsDropdown>()!.Text, Room.Pieces.Any(static piece => piece.ItemData.DataName.StartsWith("harbour", StringComparison.Ordinal))));
    }

    [Theory]
    [InlineData("{ \"pieces\": [")]
    [InlineData("{ \"pieces\": [{ \"id\": \"no-such-chair\", \"at\": [0, 0], \"view\": 3 }] }")]
    [InlineData("{ \"pieces\": [], \"people\": [{ \"who\": \"Partner\" }] }")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("{}")]
    public void A_broken_file_is_named_and_the_room_before_it_stays_open(string content)
    {
        File.WriteAllText(Path.Combine(data, "Showrooms", "Bakery.json"), content);
        using var game = Begin();
        Choose(game, "EventRooms/CornerCafe");
        var before = Contents();

        Choose(game, "Showrooms/Bakery");
        Assert.Contains("Showrooms/Bakery can't be opened", Result(game));
        Save(game);

        Assert.Equal("EventRooms/CornerCafe is saved.", Result(game));
        Assert.Equal(before, Contents());
    }

    [Fact]
    public void A_copy_of_a_date_waits_for_its_talk()
    {
        using var game = Begin();
        Choose(game, "EventRooms/CornerCafe");
        game.Click("Save as");
        game.Strike(Key.Delete);
        game.Type("OtherCafe");
        game.Click("Save it");
        Assert.Contains(Lines("EventRooms/OtherCafe"), static line => line.Contains("\"isReadyToAppear\": false", StringComparison.Ordinal));
        Save(game);
        Assert.Equal("EventRooms/OtherCafe is saved.", Result(game));
    }

    [Fact]
    public void Closing_the_window_asks_for_unsaved_changes()
    {
        var desktop = new Closed();
        using var game = Begin(desktop);
        Choose(game, "Showrooms/Harbour");
        Assert.True(game.Ask(static () => Run.Current.Close()));
        game.Click("harbour-deckchair");
        game.Strike(Key.Delete);
        Assert.False(game.Ask(static () => Run.Current.Close()));
        game.Picture("rooms-closing");
        game.Strike(Key.Escape);
        Assert.False(game.Ask(static () => Run.Current.Close()));
        Assert.False(desktop.IsClosed);
        game.Click("Close without them");
        Assert.True(desktop.IsClosed);
    }

    [Theory]
    [InlineData("../Harbour", "letters, digits, hyphens")]
    [InlineData("", "letters, digits, hyphens")]
    [InlineData("Diner", "already")]
    [InlineData("Blocked", "Not saved")]
    public void What_prevents_saving_is_said_and_all_files_stay_whole(string name, string complaint)
    {
        using var game = Begin();
        var before = Contents();
        Directory.CreateDirectory(Path.Combine(data, "Showrooms", "Blocked.json.new"));

        game.Click("Save as");
        game.Strike(Key.Delete);
        game.Type(name);
        game.Click("Save it");

        Assert.Contains(complaint, Result(game));
        Assert.Equal(before, Contents());
    }

    [Fact]
    public void Nobody_is_saved_in_two_places()
    {
        using var game = Begin();
        var before = Contents();
        Choose(game, "EventRooms/CornerCafe");
        game.Click("diner-stool");
        game.Click("Pick seat");
        game.Type("part");
        Assert.Single(game.Ask(static () => Scenes.FindAll<WispActivitiesPopupMember>()));
        game.Click("Partner");
        game.Picture("rooms-pivots");

        Save(game);

        Assert.Contains("Partner", Result(game));
        Assert.Equal(before, Contents());
    }

    [Fact]
    public void People_sit_and_stand_at_a_new_place_as_they_were_put()
    {
        string[] people;
        using (var game = Begin())
        {
            game.Click("New date");
            game.Do(static () => Room.SpawnPlaceableOnGrid(WispItemsDatabase.GetItemByName("honey-sofa")!));
            game.Pass(1);
            game.Click("Pick seat2");
            game.Click("Main");
            game.Click("Pick seat");
            game.Click("Partner");
            RightClick(game, new Cell(1, 1));
            game.Click("Bruno");
            game.Click("anywhere");
            game.Click("rotate");
            game.Picture("rooms-new-date");
            people = game.Ask(static () => Places(Room));
            Save(game);
            game.Type("Sofa");
            game.Click("Save it");
            Assert.Equal("EventRooms/Sofa is saved.", Result(game));
        }
        using var evening = new Play(MarivelProgram.Start, data: data);
        evening.WaitFor("TopBar");
        evening.WaitUntilQuiet();
        evening.GoToDate("Sofa");
        Assert.Equal(3, people.Length);
        Assert.Equal(people, evening.Ask(static () => Places(Evening.Dates.Stage.Display)));
        Assert.Equal(["Sofa Event Room -> Flowchart NULL"], evening.Errors);
    }

    [Fact]
    public void Furnishing_by_hand_leaves_stock_purse_and_house_alone()
    {
        using var game = Begin();
        var before = Owned(game);
        game.Click("Item");
        game.Click("Placeables_Wallpapers");
        game.Click("Item");
        game.Click("Clear");
        game.Click("Clear it");
        Assert.Equal(before, Owned(game));

        static string Owned(Play game) => game.Device.Preferences.GetText("CollectionN");
    }

    private static EventRoomCreatorController Room => One.Of<EventRoomCreatorController>()!;

    private Play Begin(Desktop? desktop = null)
    {
        var game = new Play(MarivelProgram.StartWithRooms, data: data, desktop: desktop, preferences: new Preferences());
        game.Pass(1);
        return game;
    }

    private static void Choose(Play game, string room)
    {
        game.Do(() =>
        {
            var rooms = Scenes.Find<EventRoomCreatorRoomsDropdown>()!;
            rooms.Index = rooms.Options.ToList().IndexOf(room);
        });
        game.Frame();
    }

    private static string Result(Play game) => game.Ask(static () => Scenes.Find<EventRoomCreatorUIController>()!.Result.Text);

    private string[] Lines(string room) => File.ReadAllLines(Path.Combine(data, room + ".json"));

    private string Contents() =>
        string.Concat(written.SelectMany(folder => Directory.EnumerateFiles(Path.Combine(data, folder)).Order()).Select(static file => file + File.ReadAllText(file)));

    private static void Save(Play game)
    {
        foreach (var (key, down) in new[] { (Key.Control, true), (Key.S, true), (Key.S, false), (Key.Control, false) })
        {
            game.Do(() => Pointer.Key(key, down));
            game.Frame();
        }
    }

    private static void RightClick(Play game, Cell cell)
    {
        game.Do(() =>
        {
            var place = Camera.Main.ScreenPoint(Room.Owner.WorldPosition + RoomOrder.Place(cell.X + 0.5f, cell.Y + 0.5f));
            Pointer.Move(place);
            Pointer.Press(place, button: PointerButton.Secondary);
            Pointer.Release(place, button: PointerButton.Secondary);
        });
        game.Frame();
    }

    /// <summary>How everybody is seen: how far to the side, which way they look and what they do.</summary>
    private static string[] Places(NRoomBase room) =>
    [
        .. room.Activities.Controllers.Select(static each => each.Owner).OfType<Figure>()
            .Select(figure => $"{figure.Name} {figure.WorldPosition.X - room.Owner.WorldPosition.X:0.0} {figure.Facing} {figure.Pose.Name}").Order(StringComparer.Ordinal),
    ];

    private sealed class Closed : Desktop
    {
        public bool IsClosed { get; private set; }

        public override void Close() => IsClosed = true;
    }
}
