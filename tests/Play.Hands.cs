using System.Diagnostics;

namespace Marivel.Tests;

/// <summary>What a player does and waits for. Everything takes the way of the real mouse and keyboard.</summary>
public sealed partial class Play
{
    private const float SmallestTarget = 36;
    private const double Patience = 3;

    /// <summary>Whoever finds something new where they have just clicked reads it first.</summary>
    private const double SecondsToRead = 0.5;

    private (Vector2 Point, SceneObject? Target) clicked;

    /// <summary>
    /// Clicks an object by its name, or a button by the text or key on it, as soon as it can be hit.
    /// Fails if it is covered, switched off, too small or not there.
    /// </summary>
    public void Click(string name)
    {
        var (point, target) = (Reach(name), Ask(() => Find(name)));
        if (clicked.Target != target && Vector2.Distance(clicked.Point, point) < SmallestTarget)
            Pass(SecondsToRead);
        clicked = (point, target);
        Point(point);
        Do(() => Pointer.Press(point));
        Frame();
        Do(() => Pointer.Release(point));
        Frame();
    }

    public void Click(float x, float y)
    {
        Point(new(x, y));
        Do(() => Pointer.Press(new(x, y)));
        Frame();
        Do(() => Pointer.Release(new(x, y)));
        Frame();
    }

    /// <summary>Drags one object onto another.</summary>
    public void DragOnto(string name, string onto) => Drag(Reach(name), Reach(onto));

    /// <summary>Drags an object by a way on the screen.</summary>
    public void DragBy(string name, float x, float y)
    {
        var from = Reach(name);
        Drag(from, from + new Vector2(x, y));
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        Point(from);
        Do(() => Pointer.Press(from));
        Frame();
        Point(to);
        Do(() => Pointer.Release(to));
        Frame();
    }

    public void Wheel(string over, float turns)
    {
        var point = Reach(over);
        Point(point);
        Do(() => Pointer.Wheel(point, new(0, turns)));
        Frame();
    }

    /// <summary>Strikes one key after the other; Shift and Control stay down until the last.</summary>
    public void Strike(params Key[] keys)
    {
        foreach (var key in keys)
        {
            Do(() => Pointer.Key(key));
            if (key is not (Key.Control or Key.Shift))
                Do(() => Pointer.Key(key, down: false));
        }
        Do(() => Pointer.Key(Key.Control, down: false));
        Do(() => Pointer.Key(Key.Shift, down: false));
        Frame();
    }

    /// <summary>Types into whatever has the keys.</summary>
    public void Type(string text)
    {
        Do(() => Pointer.Type(text));
        Frame();
    }

    /// <summary>Waits until an object of this name can be seen; "(Clone)" may be left out.</summary>
    public SceneObject WaitFor(string name, double seconds = 60)
    {
        WaitFor(() => Find(name) is not null, seconds, $"There is no '{name}'");
        return Ask(() => Find(name))!;
    }

    public void WaitFor(Func<bool> condition, double seconds = 60, string complaint = "It did not happen")
    {
        for (var left = seconds; !Ask(condition); left -= FrameSeconds)
        {
            if (left <= 0)
                Assert.Fail($"{complaint} after {seconds} s. {Describe()}");
            Frame();
            AwaitOthers();
        }
    }

    /// <summary>Waits for what happens elsewhere in real time, such as an answer from the web.</summary>
    public void WaitForOthers(Func<bool> condition, double seconds = 20)
    {
        for (var end = DateTime.UtcNow.AddSeconds(seconds); !Ask(condition); Thread.Sleep(2))
        {
            Assert.True(DateTime.UtcNow < end, $"It did not happen after {seconds} s. {Describe()}");
            Frame();
        }
    }

    /// <summary>Waits until nothing is loading, opening, closing or flying any more.</summary>
    public void WaitUntilQuiet()
    {
        const int stillFrames = 6;
        const double seconds = 60;
        for (var (still, left) = (0, seconds); still < stillFrames;)
        {
            Frame();
            left -= AwaitOthers();
            still = IsBusy ? 0 : still + 1;
            if (left <= 0)
                Assert.Fail($"It is still not quiet after {seconds} s. {Describe()}");
        }
    }

    /// <summary>What is under way on other threads, or at a server, takes real time.</summary>
    /// <returns>How long one has waited with this frame: in the game, or in real time where others were at work.</returns>
    private double AwaitOthers()
    {
        if (!run.Stage.MainThread.IsBusy)
            return FrameSeconds;
        var began = Stopwatch.GetTimestamp();
        Thread.Sleep(2);
        return Stopwatch.GetElapsedTime(began).TotalSeconds;
    }

    private bool IsBusy => Ask(() =>
    {
        var stage = run.Stage;
        return stage.Scenes.IsLoading || stage.Systems.Motion.IsUnderWay || stage.Systems.Interface.IsMoving || stage.MainThread.IsBusy
            || Scenes.FindAll<Animator>().Exists(static animator => animator.IsUnderWay);
    });

    private static SceneObject? Find(string name) =>
        Scenes.FindAll<SceneObject>().Find(each => each.IsActive && (each.Name == name || each.Name == name + "(Clone)"))
            ?? Scenes.FindAll<Label>().Find(each => each.IsActive && (each.Key == name || each.Text == name));

    private void Point(Vector2 screen)
    {
        Do(() => Pointer.Move(screen));
        Frame();
    }

    /// <summary>Where on the screen to touch the object; waits a little for it to come, or to stop moving.</summary>
    private Vector2 Reach(string name)
    {
        string? obstacle = null;
        Vector2? before = null;
        Point(Ask(() => Pointer.Position) + Vector2.One);
        var still = 0;
        for (var left = Patience; left > 0; left -= run.Stage.Time.Look)
        {
            var (point, fault) = Ask(() => Aim(name));
            still = fault is null && before == point ? still + 1 : 0;
            if (still == 2)
                return point;
            (before, obstacle) = (point, fault ?? "it keeps moving");
            Frame();
        }
        Assert.Fail($"'{name}' can't be touched: {obstacle}. {Describe()}");
        return default;
    }

    private static (Vector2 Point, string? Fault) Aim(string name)
    {
        return Find(name) is { } target ? Aim(target) : (default, "it is not there");
    }

    private static (Vector2 Point, string? Fault) Aim(SceneObject target)
    {
        if (target is Label { Parent: Control around })
            target = around;
        if (target is Control { IsInteractable: false })
            return (default, "it is switched off");
        if (target.FindAbove<Button>() is { IsUnread: true })
            return (default, "nobody can have read yet what it costs");
        var area = Area(target);
        if (area.Width < SmallestTarget || area.Height < SmallestTarget)
            return (default, $"it is only {area.Width:0} × {area.Height:0} large");
        string? cover = null;
        // The middle first; figures and furniture may have a hole there.
        foreach (var (x, y) in new[] { (0.5f, 0.5f), (0.5f, 0.3f), (0.5f, 0.7f), (0.3f, 0.5f), (0.7f, 0.5f), (0.3f, 0.3f), (0.7f, 0.7f), (0.5f, 0.1f), (0.5f, 0.9f) })
        {
            var point = new Vector2(area.Left + x * area.Width, area.Top + y * area.Height);
            var top = Pointer.Under(point) is [var first, ..] ? first : null;
            if (top is not null && (top == target || top.IsBelow(target)))
                return (point, null);
            cover ??= top is null ? "nothing of it can be hit" : $"'{top}' covers it";
            if (target is Control)
                break;
        }
        return (default, cover);
    }

    /// <summary>What an object takes of the screen, cut at the window's edges.</summary>
    private static SKRect Area(SceneObject target)
    {
        var area = target is Control control ? control.OnScreen : SKRect.Empty;
        foreach (var sprite in target is Control ? [] : target.FindAll<Sprite>())
        {
            var toScreen = sprite.World * Camera.Main.ToScreen;
            var bounds = sprite.Bounds;
            var (a, b) = (Vector2.Transform(new(bounds.Left, bounds.Top), toScreen), Vector2.Transform(new(bounds.Right, bounds.Bottom), toScreen));
            var own = new SKRect(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
            area = area.IsEmpty ? own : SKRect.Union(area, own);
        }
        if (area.IsEmpty)
        {
            // An invisible shape doesn't tell its size.
            var place = Camera.Main.ScreenPoint(target.WorldPosition);
            area = new SKRect(place.X, place.Y, place.X, place.Y);
            area.Inflate(SmallestTarget, SmallestTarget);
        }
        return SKRect.Intersect(area, SKRect.Create(Screen.Size.X, Screen.Size.Y));
    }

    /// <summary>For failures: what the player had before them.</summary>
    private string Describe()
    {
        var seen = Ask(() => Scenes.FindAll<Canvas>().Where(static canvas => canvas.IsActive)
            .SelectMany(static canvas => canvas.Children).Where(static child => child.IsActive).Select(static child => child.Name).ToArray());
        var faults = Log.Where(static line => line.Level == LogLevel.Error).TakeLast(3).Select(static line => line.Text);
        return $"On the screen: {string.Join(", ", seen)}. Last errors: {string.Join(" | ", faults)}";
    }
}
