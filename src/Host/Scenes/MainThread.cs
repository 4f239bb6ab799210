using System.Collections.Concurrent;
using System.Diagnostics;

namespace Marivel.Host;

/// <summary>Brings what finishes elsewhere back into the frame loop, in the order of completion.</summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> waiting = new();
    private int underWay;

    /// <summary>Work that quitting waits for, up to a limit.</summary>
    public bool IsBusy => !waiting.IsEmpty || Volatile.Read(ref underWay) > 0;

    public static void Post(Action call) => Run.Current.Stage.MainThread.Post(static state => ((Action)state!)(), call);

    public override void Post(SendOrPostCallback call, object? state) => waiting.Enqueue((call, state));

    public override void OperationStarted() => Interlocked.Increment(ref underWay);

    public override void OperationCompleted() => Interlocked.Decrement(ref underWay);

    internal void Pump()
    {
        for (var count = waiting.Count; count > 0 && waiting.TryDequeue(out var next); count--)
        {
            try
            {
                next.Call(next.State);
            }
            catch (Exception failure)
            {
                Log.Error(failure);
            }
        }
    }

    /// <summary>Waits for what is still under way, so that it can end as it should.</summary>
    internal void Finish(TimeSpan most)
    {
        for (var began = Stopwatch.GetTimestamp(); IsBusy && Stopwatch.GetElapsedTime(began) < most; Pump())
            Thread.Sleep(1);
    }

    internal Visit Enter()
    {
        var before = Current;
        SetSynchronizationContext(this);
        return new Visit(before);
    }

    internal readonly struct Visit(SynchronizationContext? before) : IDisposable
    {
        public void Dispose() => SetSynchronizationContext(before);
    }
}
