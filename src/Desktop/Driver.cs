using System.Collections.Concurrent;
using System.Globalization;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Marivel.Desktop;

/// <summary>Plays for a tester: takes commands, one a line, and makes them events of the window. Points are in its pixels.</summary>
internal sealed unsafe class Driver
{
    private readonly ConcurrentQueue<string> lines = new();
    private double resume;

    public Driver(TextReader commands) => new Thread(() => Read(commands)) { IsBackground = true }.Start();

    /// <summary>Called once a frame, between drawing and showing it: each command sees what the one before has done.</summary>
    public void Step(Window window, SKSurface surface, double now)
    {
        if (now < resume || !lines.TryDequeue(out var line))
            return;
        // Two frames each: one takes the event, the next shows what came of it.
        resume = now + 0.05;
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        switch (words)
        {
            case ["move", var x, var y]:
                Mouse(window, SDL_EventType.SDL_EVENT_MOUSE_MOTION, Number(x), Number(y));
                break;
            case ["press", var x, var y]:
                Mouse(window, SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, Number(x), Number(y));
                break;
            case ["release", var x, var y]:
                Mouse(window, SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, Number(x), Number(y));
                break;
            case ["click", var x, var y]:
                Mouse(window, SDL_EventType.SDL_EVENT_MOUSE_MOTION, Number(x), Number(y));
                Mouse(window, SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, Number(x), Number(y));
                Mouse(window, SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, Number(x), Number(y));
                break;
            case ["wheel", var x, var y, var turns]:
                Wheel(window, Number(x), Number(y), Number(turns));
                break;
            case ["key", var name]:
                Key(name);
                break;
            case ["type", ..]:
                Host.Pointer.Type(line[5..]);
                break;
            case ["open", var name]:
                Host.MainThread.Post(() => _ = Core.Zell.PopUp.Open(name) ?? throw new ArgumentException($"There is no window '{name}'."));
                break;
            case ["wait", var seconds]:
                resume = now + Number(seconds);
                break;
            case ["shot", ..]:
                Save(surface, line[5..]);
                break;
            case ["collect"]:
                GC.Collect();
                GC.WaitForPendingFinalizers();
                break;
            case ["quit"]:
                window.IsClosing = true;
                break;
            default:
                Console.Error.WriteLine($"Unknown command: {line}");
                break;
        }
    }

    private static float Number(string word) => float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : 0;

    private static void Mouse(Window window, SDL_EventType kind, float x, float y)
    {
        var (left, top) = (x / window.Density, y / window.Density);
        var made = kind == SDL_EventType.SDL_EVENT_MOUSE_MOTION
            ? new SDL_Event { motion = { type = kind, x = left, y = top } }
            : new SDL_Event { button = { type = kind, x = left, y = top, button = 1 } };
        SDL_PushEvent(&made);
    }

    private static void Wheel(Window window, float x, float y, float turns)
    {
        var made = new SDL_Event { wheel = { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, mouse_x = x / window.Density, mouse_y = y / window.Density, y = turns } };
        SDL_PushEvent(&made);
    }

    private static void Key(string name)
    {
        var key = SDL_GetKeyFromName(name);
        var made = new SDL_Event { key = { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = key, down = true } };
        SDL_PushEvent(&made);
        made = new SDL_Event { key = { type = SDL_EventType.SDL_EVENT_KEY_UP, key = key } };
        SDL_PushEvent(&made);
    }

    private static void Save(SKSurface surface, string file)
    {
        surface.Flush();
        using var image = surface.Snapshot();
        using var pixels = image.ToRasterImage(ensurePixelData: true);
        using var stream = File.Create(file);
        pixels.Encode(SKEncodedImageFormat.Png, 100).SaveTo(stream);
    }

    private void Read(TextReader commands)
    {
        while (commands.ReadLine() is { } line)
        {
            if (line.Trim() is not "" and var trimmed)
                lines.Enqueue(trimmed);
        }
    }
}
