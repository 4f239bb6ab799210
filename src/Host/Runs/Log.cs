/*
 * Sends static log calls to the book of the current run's device, which keeps the newest lines and
 * passes each on to its listeners.
 */
namespace Marivel.Host;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

public readonly record struct LogLine(LogLevel Level, string Text);

/// <summary>Keeps the last lines for tests and the testers' window, and hands each one on.</summary>
public sealed class LogBook
{
    private const int Kept = 2000;
    private readonly Queue<LogLine> lines = new();

    /// <summary>Called for each line, from whichever thread wrote it.</summary>
    public event Action<LogLine>? Written;

    public IReadOnlyList<LogLine> Lines
    {
        get
        {
            // A copy, so the caller can walk it while other threads write.
            lock (lines)
                return [.. lines];
        }
    }

    public void Write(LogLevel level, string text)
    {
        var line = new LogLine(level, text);
        lock (lines)
        {
            lines.Enqueue(line);
            // Each call adds one line, so dropping one is enough: the 2001st pushes out the first.
            if (lines.Count > Kept)
                lines.Dequeue();
        }
        // Outside the lock, so a slow listener holds up no other writer; lines from two threads
        // may arrive in another order than kept.
        Written?.Invoke(line);
    }
}

public static class Log
{
    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    public static void Error(Exception failure) => Write(LogLevel.Error, failure.ToString());

    /// <summary>
    /// Throws on a thread without a run, as Run.Current does.
    /// </summary>
    private static void Write(LogLevel level, string text) => Run.Current.Device.Log.Write(level, text);
}
