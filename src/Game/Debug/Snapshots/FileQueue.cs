namespace Marivel.Game.Debug;

/// <summary>Works on files one after the other, beside the frames. The next start of the game finds all of it done.</summary>
internal sealed class FileQueue
{
    private Task last = Task.CompletedTask;

    public FileQueue() => Run.Current.Ending.Add(Finish);

    public void Add(Action work) => last = last.ContinueWith(_ => Guard.Call(work), TaskScheduler.Default);

    /// <summary>Waits until all is done.</summary>
    public void Finish() => last.Wait();
}
