using System.Diagnostics;

namespace Marivel.Tests.Host;

/// <summary>What a frame of a full house costs: four furnished rooms, eight people who move, and the bars with counters and buttons.</summary>
public static class HouseBench
{
    /// <summary>Name, value and unit of each figure. The GPU's own work is no part of it.</summary>
    public static IEnumerable<(string Name, double Value, string Unit)> Measure(int frames = 300)
    {
        using var game = new Play(Build);
        using var recorder = new SKPictureRecorder();
        for (var warm = 0; warm < frames; warm++)
            Draw(game, recorder);
        var update = Median(frames, () => game.Frame(1 / 60.0));
        var both = Median(frames, () => Draw(game, recorder));
        yield return ("frame-update", update, "ms");
        yield return ("frame-draw", both - update, "ms");

        game.Do(() => Scenes.FindAll<Walk>().ForEach(static walk => walk.Enabled = false));
        using var surface = SKSurface.CreateNull(1920, 1080);
        game.Frame(1 / 60.0, surface.Canvas);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < 20; frame++)
            game.Frame(1 / 60.0, surface.Canvas);
        yield return ("frame-allocated", (GC.GetAllocatedBytesForCurrentThread() - before) / 20, "bytes");
    }

    public static void Build()
    {
        for (var room = 0; room < 4; room++)
            Scenes.Add(Room(room));
        Scenes.Add(Bars());
    }

    private static void Draw(Play game, SKPictureRecorder recorder)
    {
        var canvas = recorder.BeginRecording(SKRect.Create(1920, 1080));
        game.Frame(1 / 60.0, canvas);
        recorder.EndRecording().Dispose();
    }

    private static double Median(int frames, Action frame)
    {
        var times = new double[frames];
        for (var i = 0; i < frames; i++)
        {
            var began = Stopwatch.GetTimestamp();
            frame();
            times[i] = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[frames / 2];
    }

    private static Group Room(int index)
    {
        var corner = new Vector2(index % 3 == 0 ? 0 : index == 1 ? 3.5f : -3.5f, index switch { 0 => -4, 3 => -0.5f, _ => -2.25f });
        var room = new Group($"Room {index}") { Order = -index, Position = corner };
        for (var piece = 0; piece < 25; piece++)
        {
            var (x, y) = (piece % 5, piece / 5);
            var furniture = new SceneObject($"Piece {piece}") { Position = new Vector2((x - y) * 0.7f, (x + y) * 0.35f) };
            for (var strip = 0; strip < 3; strip++)
                furniture.Add(new Sprite(Paint(72, 240, piece * 9 + strip * 3)) { Position = new Vector2((strip - 1) / 3f, 0), Order = 100 - (x + y) * 10 + strip });
            room.Add(furniture);
        }
        room.Add(Person(index * 2));
        room.Add(Person(index * 2 + 1));
        return room;
    }

    /// <summary>Limbs of three parts each around a body.</summary>
    private static Group Person(int index)
    {
        var body = new Sprite(Paint(90, 160, index)) { Position = new Vector2(0, 1) };
        for (var limb = 0; limb < 8; limb++)
        {
            SceneObject on = body;
            for (var part = 0; part < 3; part++)
            {
                var next = new Sprite(Paint(40, 70, limb * 30)) { Position = new Vector2(0, 0.2f), Angle = limb * 45, Order = limb };
                on.Add(next);
                on = next;
            }
        }
        return new Group($"Person {index}") { Children = { body }, Position = new Vector2(index % 2 * 2 - 1, 1), Order = 80 }.With(new Walk());
    }

    private static Canvas Bars()
    {
        var top = new Row { Place = Place.Top(16), Spacing = 24 };
        var bottom = new Row { Place = Place.Bottom(16), Spacing = 24 };
        for (var i = 0; i < 6; i++)
        {
            top.Add(new Panel { Children = { new Row { new Image(Paint(64, 64, i * 40)), new Label { Text = $"{i * 1234}" } } } });
            bottom.Add(new Button { Width = 120, Height = 120, Children = { new Image(Paint(88, 88, i * 50)) } });
        }
        return new Canvas { Children = { top, bottom } };
    }

    private static Picture Paint(int width, int height, int hue) => new("bench", new SKSizeI(width, height), () =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        using var paint = new SKPaint { Color = SKColor.FromHsl(hue % 360, 60, 60), IsAntialias = true };
        surface.Canvas.DrawRoundRect(SKRect.Create(width, height), 16, 16, paint);
        return surface.Snapshot();
    }, new SKPoint(width / 2f, height));

    private sealed class Walk : Component
    {
        private readonly List<SceneObject> parts = [];
        private float home;

        protected override void OnCreate()
        {
            home = Owner.Position.X;
            parts.AddRange(Owner.FindAll<Sprite>());
        }

        protected override void OnFrame()
        {
            var beat = (float)Time.Game * 4;
            Owner.Position = Owner.Position with { X = home + MathF.Sin(beat / 4) / 2 };
            for (var i = 1; i < parts.Count; i++)
                parts[i].Angle = i / 3 * 45 + 20 * MathF.Sin(beat + i);
        }
    }
}

public sealed class HouseBenchTests
{
    /// <summary>Far above what it takes, so that only a change of kind fails here, however busy the machine is; the bench shows the figures.</summary>
    [Fact]
    public void A_full_house_is_drawn_in_time()
    {
        var figures = HouseBench.Measure(frames: 60).ToDictionary(static each => each.Name, static each => each.Value);
        Assert.True(figures["frame-update"] + figures["frame-draw"] < 100, string.Join(", ", figures));
        Assert.InRange(figures["frame-allocated"], 0, 2000);
        TestContext.Current.SendDiagnosticMessage(string.Join(", ", figures));
        using var game = new Play(HouseBench.Build);
        game.Pass(1);
        game.Picture("house-bench");
    }
}
