using System.Net;

namespace Marivel.Server.Homes;

/// <summary>A few turns for everybody. A household takes all that nobody else waits for; households that wait at once take them by turns.</summary>
internal sealed class Turns(int atOnce)
{
    private readonly Lock gate = new();
    private readonly Queue<IPAddress> households = [];
    private readonly Dictionary<IPAddress, Queue<TaskCompletionSource>> waiting = [];
    private int free = atOnce;

    /// <summary>The turn ends when it is disposed.</summary>
    public async Task<IDisposable> Take(IPAddress household, CancellationToken stop)
    {
        var called = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        lock (gate)
        {
            if (free == 0)
                Join(household, called);
            else if (called.TrySetResult())
                free--;
        }
        await using var leaving = stop.Register(() => called.TrySetCanceled(stop));
        await called.Task;
        return new Turn(this);
    }

    private void Join(IPAddress household, TaskCompletionSource called)
    {
        if (!waiting.TryGetValue(household, out var own))
        {
            waiting[household] = own = [];
            households.Enqueue(household);
        }
        own.Enqueue(called);
    }

    private void CallNext()
    {
        lock (gate)
        {
            while (households.TryDequeue(out var household))
            {
                var own = waiting[household];
                var called = own.Dequeue();
                if (own.Count > 0)
                    households.Enqueue(household);
                else
                    waiting.Remove(household);
                // Some have left by now.
                if (called.TrySetResult())
                    return;
            }
            free++;
        }
    }

    private sealed class Turn(Turns turns) : IDisposable
    {
        public void Dispose() => turns.CallNext();
    }
}
