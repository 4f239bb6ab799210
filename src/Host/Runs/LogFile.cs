using System.Text.RegularExpressions;

namespace Marivel.Host;

/// <summary>Keeps the log of this start and the one before in the data folder. One that grows long makes way for another.</summary>
public sealed partial class LogFile : IDisposable
{
    /// <summary>A file of notes that is longer than this is put aside.</summary>
    public const long MostBytes = 4_000_000;

    private readonly Lock gate = new();
    private readonly string path;
    private readonly string before;
    private readonly bool echo;
    private StreamWriter file;

    public LogFile(string folder, bool echo)
    {
        path = Path.Combine(folder, "log.txt");
        before = Path.Combine(folder, "log-before.txt");
        this.echo = echo;
        file = Begin();
        Book.Written += Write;
    }

    public LogBook Book { get; } = new();

    public void Dispose()
    {
        Book.Written -= Write;
        lock (gate)
            Close();
    }

    private StreamWriter Begin()
    {
        if (File.Exists(path))
            File.Move(path, before, overwrite: true);
        return new StreamWriter(path) { AutoFlush = true };
    }

    private void Close()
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

    private void Write(LogLine line)
    {
        var text = ColourTag.Replace(line.Text, "");
        lock (gate)
        {
            try
            {
                if (file.BaseStream.Position > MostBytes)
                    BeginAnew();
                file.WriteLine($"{DateTime.Now:HH:mm:ss.fff} {line.Level} {text}");
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ObjectDisposedException)
            {
                // A full disk must not stop the game, nor a thread that outlives it.
            }
        }
        if (!echo)
            return;
        try
        {
            Console.Error.WriteLine($"{line.Level}: {text}");
        }
        catch (IOException)
        {
            // The terminal was closed.
        }
    }

    private void BeginAnew()
    {
        var next = Begin();
        Close();
        file = next;
    }

    /// <summary>Only the testers' window shows the colours that some lines carry.</summary>
    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex ColourTag { get; }
}
