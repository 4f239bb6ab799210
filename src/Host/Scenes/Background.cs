namespace Marivel.Host;

/// <summary>Work that must not hold up a frame.</summary>
public static class Background
{
    /// <summary>
    /// Works on another thread and hands the result back within the frame loop, or while the game quits.
    /// In tests, which wait for pictures, and for what begins only then, both happen at once.
    /// </summary>
    /// <param name="done">Always called, since others may wait for it: with nothing if the work failed.</param>
    public static void Run<T>(Func<T> work, Action<T?> done)
    {
        if (Device.Current.Atlas.LoadsAtOnce)
        {
            done(Try(work));
            return;
        }
        var frames = Host.Run.Current.Stage.MainThread;
        frames.OperationStarted();
        Task.Run(() =>
        {
            var result = Try(work);
            frames.Post(
                _ =>
                {
                    frames.OperationCompleted();
                    done(result);
                },
                null);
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
