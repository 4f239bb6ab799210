using System.Diagnostics;
using Marivel.Host;
using Marivel.Look.Interface;
using SDL;
using static SDL.SDL3;

namespace Marivel.Desktop;

/// <summary>Turns events into frames, as often as there is something to see.</summary>
internal sealed unsafe class Loop(Window window, Device device, Loudspeaker loudspeaker, DesktopEntry? entry, Driver? driver)
{
    private const double LongestFrame = 0.25;
    private const double LivelyAfterInput = 0.5;
    private static readonly TimeSpan shortestSleep = TimeSpan.FromMinutes(1);
    private readonly PartialShow picture = new(window);
    private readonly WindowInput input = new(window);
    private readonly DesktopWatch watch = new();
    private bool hasFocus = true;
    private bool isPaused;
    private double lastInput;
    private double lastFrame;

    /// <summary>By the date, which runs on while the machine sleeps; the seconds since then do not.</summary>
    private DateTime launch = DateTime.UtcNow;

    public void Play(Action start)
    {
        var run = new Run(device, start);
        run.Start();
        try
        {
            Draw(ref run);
            window.Unfold();
            device.Log.Write(LogLevel.Info, $"First picture after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00} s.");
            using (var icon = Logo.Emblem(128))
            {
                window.SetIcon(icon);
                entry?.Write(icon);
            }
            loudspeaker.Open();
            LostScreen.Before(() => run.Abandon());
            watch.Start(() =>
            {
                using var visit = run.Enter();
                Guard.Call(run.Abandon);
                Log.Warning("The desktop is gone. All is saved, and the game ends without it.");
            });
            ScreenErrors.Outlive(device.Log);
            while (!window.IsClosing)
            {
                Wait(run);
                if (!isPaused && !window.IsClosing)
                    Draw(ref run);
            }
            // Whoever has closed the window hears no more of it, however long the last changes take to send.
            device.Mixer.IsPaused = true;
            window.KeepSize(device.Preferences);
            watch.Leave();
            window.Hide();
            watch.Return();
        }
        finally
        {
            // Whatever has ended it.
            run.Quit();
        }
        watch.Leave();
    }

    private void Draw(ref Run run)
    {
        var now = device.Clock.Seconds;
        var seconds = Math.Min(now - lastFrame, LongestFrame);
        lastFrame = now;
        var surface = picture.Surface;
        // A tester looks at the canvas, not at the window.
        if (driver is not null && !picture.Shown.IsHeld)
            picture.Shown.Forget();
        run = run.Frame(seconds, surface.Canvas, picture.Shown);
        using (run.Enter())
        {
            window.Show(Pointer.Shape);
            driver?.Step(window, surface, now);
        }
        watch.Leave();
        picture.Show();
        watch.Return();
    }

    /// <summary>Takes events until the next frame is due. What the player does brings it forward.</summary>
    private void Wait(Run run)
    {
        using var visit = run.Enter();
        loudspeaker.Tend();
        ComeBackFromSleep(run);
        while (!window.IsClosing)
        {
            var left = isPaused ? 1 : lastFrame + 1 / Rate(run) - device.Clock.Seconds;
            SDL_Event happened;
            // Whole milliseconds, rounded down: the display's own rhythm makes up the rest where it has one.
            if (!Next(&happened, Math.Max(0, (int)(left * 1000))))
            {
                if (!isPaused && !window.WaitsForDisplay)
                    SDL_DelayNS((ulong)(Math.Clamp(left * 1000 % 1, 0, 1) * 1_000_000));
                if (!isPaused)
                    return;
                run.Rest();
                continue;
            }
            do
                Take(run, happened);
            while (Next(&happened, 0));
        }
    }

    private bool Next(SDL_Event* happened, int milliseconds)
    {
        watch.Leave();
        var came = SDL_WaitEventTimeout(happened, milliseconds);
        watch.Return();
        return came;
    }

    private float Rate(Run run)
    {
        var display = window.DisplayRate;
        return device.Clock.Seconds - lastInput < LivelyAfterInput ? display : run.FrameRate(display);
    }

    private void Take(Run run, in SDL_Event happened)
    {
        if (input.Take(happened))
        {
            lastInput = device.Clock.Seconds;
            return;
        }
        switch ((SDL_EventType)happened.type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                window.IsClosing = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                window.IsClosing |= run.Close();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED
                or SDL_EventType.SDL_EVENT_WINDOW_RESTORED
                or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED
                or SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN
                or SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN
                or SDL_EventType.SDL_EVENT_WINDOW_SHOWN
                or SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED or SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                picture.Renew();
                Pause(run, window.IsMinimised);
                window.KeepFilling(device.Preferences);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Focus(run, false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                Focus(run, true);
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED:
                loudspeaker.DeviceAdded();
                break;
        }
    }

    private void Pause(Run run, bool paused)
    {
        if (isPaused == paused)
            return;
        isPaused = paused;
        if (paused)
            input.LetGo();
        run.Pause(paused);
    }

    /// <summary>Whoever wakes the machine comes back to the window, which keeps its focus where nothing asks for a password.</summary>
    private void ComeBackFromSleep(Run run)
    {
        var before = launch;
        launch = DateTime.UtcNow.AddSeconds(-device.Clock.Seconds);
        if (!hasFocus || launch - before < shortestSleep)
            return;
        Focus(run, false);
        Focus(run, true);
    }

    private void Focus(Run run, bool focused)
    {
        if (hasFocus == focused)
            return;
        hasFocus = focused;
        // Somebody may have travelled, or set the clock.
        if (focused)
            TimeZoneInfo.ClearCachedData();
        else
            input.LetGo();
        run.Focus(focused);
    }
}
