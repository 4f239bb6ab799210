namespace Marivel.Host;

/// <summary>Work that must not hold up a frame.</summary>
public static class Background
{
    /// <summary>Works on another thread and hands the result back within the frame loop. In tests, which wait for pictures, both happen at once.</summary>
    /// <param name="done">Always called, since others may wait for it: with nothing if the work failed.</param>
    public static void Run<T>(Func<T> work, Action<T?> done)
    {
        if (Device.Current.Atlas.LoadsAtOnce)
        {
            done(Try(work));
            return;
        }
        var run = Host.Run.Current;
        Task.Run(() =>
        {
            var result = Try(work);
            run.Stage.MainThread.Post(_ => done(result), null);
        });
    }

    private static T? Try<T>(Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            return default;
        }
    }
}
