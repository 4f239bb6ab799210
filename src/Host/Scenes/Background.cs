namespace Marivel.Host;

/// <summary>Work that must not hold up a frame.</summary>
public static class Background
{
    /// <summary>Works on another thread and hands the result back within the frame loop. In tests, which wait for pictures, both happen at once.</summary>
    public static void Run<T>(Func<T> work, Action<T> done)
    {
        if (Device.Current.Atlas.LoadsAtOnce)
        {
            done(work());
            return;
        }
        var run = Host.Run.Current;
        Task.Run(() =>
        {
            try
            {
                var result = work();
                run.Stage.MainThread.Post(_ => done(result), null);
            }
            catch (Exception failure)
            {
                Log.Error(failure);
            }
        });
    }
}
