using Marivel.Host;

namespace Marivel.Desktop;

/// <summary>Keeps the log of this start and the one before in the data folder.</summary>
internal sealed class LogFile : IDisposable
{
    private readonly StreamWriter file;
    private readonly bool echo;

    public LogFile(string folder, bool echo)
    {
        this.echo = echo;
        var path = Path.Combine(folder, "log.txt");
        if (File.Exists(path))
            File.Move(path, Path.Combine(folder, "log-before.txt"), overwrite: true);
        file = new StreamWriter(path) { AutoFlush = true };
        Book.Written += Write;
    }

    public LogBook Book { get; } = new();

    public void Dispose()
    {
        Book.Written -= Write;
        lock (file)
        {
            try
            {
                file.Dispose();
            }
            catch (IOException)
            {
                // It wants to write what a full disk has refused before.
            }
        }
    }

    private void Write(LogLine line)
    {
        lock (file)
        {
            try
            {
                file.WriteLine($"{DateTime.Now:HH:mm:ss.fff} {line.Level} {line.Text}");
            }
            catch (Exception failure) when (failure is IOException or ObjectDisposedException)
            {
                // A full disk must not stop the game, nor a thread that outlives it.
            }
        }
        if (echo)
            Console.Error.WriteLine($"{line.Level}: {line.Text}");
    }
}
