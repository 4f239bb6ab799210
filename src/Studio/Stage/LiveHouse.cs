using Marivel.Host;
using Marivel.Look;
using Marivel.Look.Drawing;
using Marivel.Look.People;
using Marivel.Look.Pets;
using Marivel.Look.Scenery;
using Marivel.Studio.Samples;

namespace Marivel.Studio.Stage;

/// <summary>A furnished floor with its people, made of the game's own scene objects and drawn by its host.</summary>
public static class LiveHouse
{
    private static readonly (string Name, Action<Outside> Set)[] weathers =
    [
        ("day", _ => { }),
        ("close", _ => (Camera.Main.Size, Camera.Main.Position) = (2.5f, new Vector2(-2.4f, 3.4f))),
        ("closer", _ => (Camera.Main.Size, Camera.Main.Position) = (2.5f, new Vector2(2.2f, 4.2f))),
        ("closest", _ => (Camera.Main.Size, Camera.Main.Position) = (1, new Vector2(0.7f, 2.1f))),
        ("far", _ => Camera.Main.Size = 7),
        ("winter", outside => (outside.Season, outside.Clouds, outside.Falling) = (SeasonLook.Winter, 0.6f, Falling.Snow)),
        ("night", outside => (outside.Season, outside.Hour) = (SeasonLook.Summer, 22)),
        ("autumn", outside => (outside.Season, outside.Hour, outside.Falling) = (SeasonLook.Autumn, 18.6f, Falling.Leaves)),
        ("rain", outside => (outside.Clouds, outside.Falling) = (1, Falling.Rain)),
    ];

    public static void Paint(IReadOnlyList<string> words)
    {
        foreach (var (name, set) in weathers.Where(each => words.Count == 0 || words.Contains(each.Name)))
        {
            var run = new Run(Device(), () => Build(set));
            var start = System.Diagnostics.Stopwatch.GetTimestamp();
            run.Start();
            Console.WriteLine($"Built in {System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms.");
            Output.Save($"live-{name}", Draw(run));
            run.Quit();
        }
    }

    private static Device Device() => new()
    {
        Clock = new StudioClock(),
        Preferences = new Preferences(),
        DataFolder = Path.GetTempPath(),
        AssetFolder = Data.Folder,
        Desktop = new Desktop(),
        Id = "studio",
    };

    /// <summary>Goes on until all that is seen has been loaded.</summary>
    private static SKImage Draw(Run run)
    {
        using var surface = SKSurface.Create(new SKImageInfo(1920, 1080));
        for (var frame = 0; frame < 12; frame++)
        {
            run.Frame(0.1, surface.Canvas);
            Thread.Sleep(200);
        }
        Measure(run, surface.Canvas);
        return surface.Snapshot();
    }

    private static void Measure(Run run, SKCanvas canvas)
    {
        const int frames = 300;
        var (start, before) = (System.Diagnostics.Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        for (var frame = 0; frame < frames; frame++)
            run.Frame(1 / 60.0);
        var (milliseconds, bytes) = (System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames, (GC.GetAllocatedBytesForCurrentThread() - before) / frames);
        Console.WriteLine($"A frame without drawing: {milliseconds:0.000} ms, {bytes} bytes.");
        run.Frame(0, canvas);
    }

    private static void Build(Action<Outside> weather)
    {
        Camera.Main.Size = 5.4f;
        Camera.Main.Position = new Vector2(0, 4.45f);
        var start = System.Diagnostics.Stopwatch.GetTimestamp();
        Pictures.Has("");
        Console.WriteLine($"Index in {System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms.");
        var outside = new Outside();
        Console.WriteLine($"Outside in {System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms.");
        weather(outside);
        Scenes.Add(outside);
        var front = Furnish(0, 0, 0, 3, "planks", "meadow", Rooms.Parlour());
        var right = Furnish(1, 7, 0, 1, "petals", "tiled", Rooms.Bathroom());
        var left = Furnish(2, 0, 7, 1, "checks", "orchard", Rooms.Kitchen());
        var back = Furnish(3, 7, 7, 0, "carpet", "candy", Rooms.Bedroom());

        Stand(front, new Figure(Models.Mila) { Pose = Poses.Wave }, 4, 2);
        Stand(right, new Figure(Models.Theo) { Facing = Facing.FrontLeft }, 2, 3);
        Stand(left, new PetFigure(Dog.Kind, Dog.Kind.Coats[0]), 6, 1);
        Stand(back, new PetFigure(Cat.Kind, Cat.Kind.Coats[0]) { Facing = Facing.FrontLeft }, 3, 2);
        Sit(front, "honey-sofa", new Figure(Models.Lena) { Pose = RestPoses.Sit });
        Sit(right, "honey-bathtub", new Figure(Models.Otis) { Pose = RestPoses.Bathe });
        Sit(back, "sorbet-bed", new Figure(Models.Yuna) { Pose = RestPoses.Sleep });
        Sit(left, "honey-chair", new Figure(Models.Finn) { Pose = RestPoses.Dine });
    }

    private static Group Furnish(int slot, int x, int y, int order, string floor, string wallpaper, Room room)
    {
        var group = new Group($"Room{slot}") { Position = RoomOrder.Place(x, y), Order = order };
        group.Add(new RoomShell { Floor = floor, Wallpaper = wallpaper, LeftWall = room.LeftWall, RightWall = room.RightWall });
        group.Add(new RoomFloor());
        Scenes.Add(group);
        foreach (var (model, atX, atY, view) in room.Furniture)
            Put(group, model, view, atX, atY);
        foreach (var hanging in room.Walls)
            Put(group, hanging.Model, hanging.View, hanging.Left ? hanging.Along : 6, hanging.Left ? 6 : hanging.Along).Height = hanging.Height;
        return group;
    }

    private static Furnishing Put(Group room, Model model, View view, float x, float y)
    {
        var piece = new Furnishing(model.Name, Enumerable.Range(0, Cells.Views).First(each => Cells.ViewOf(each) == view));
        piece.Put(Math.Clamp((int)MathF.Round(x), 0, RoomOrder.Side - piece.Cells.X), Math.Clamp((int)MathF.Round(y), 0, RoomOrder.Side - piece.Cells.Y));
        room.Find<RoomFloor>()!.Add(piece);
        return piece;
    }

    private static void Stand(Group room, Puppet who, int x, int y)
    {
        who.Position = RoomOrder.Place(x + 0.5f, y + 0.5f);
        room.Find<RoomFloor>()!.Add(who);
    }

    private static void Sit(Group room, string piece, Puppet who) => who.Sit(((Furnishing)room.Find(piece)!).Seats[0]);

    private sealed class StudioClock : DeviceClock
    {
        private readonly long start = System.Diagnostics.Stopwatch.GetTimestamp();

        public override DateTime Now => DateTime.Now;

        public override TimeSpan UtcOffset => TimeSpan.Zero;

        public override double Seconds => System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
