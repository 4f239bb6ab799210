using System.Diagnostics;

namespace Marivel.Host;

/// <summary>The folder for everything the game writes, held by one program at a time.</summary>
public sealed class DataFolder : IDisposable
{
    /// <summary>What the system answers for a file that another program has locked.</summary>
    private const int HeldByAnother = 11;

    private readonly FileStream hold;

    private DataFolder(string path, FileStream hold)
    {
        Path = path;
        this.hold = hold;
        Id = ReadId(System.IO.Path.Combine(path, "device-id"));
    }

    public string Path { get; }

    /// <summary>Names this folder's player to the game's services. In a file of its own, so that it outlives wiped preferences.</summary>
    public string Id { get; }

    /// <summary>Opens the folder that was chosen, or the one the platform has for a program's data.</summary>
    /// <param name="patience">Seconds to wait for a program that holds it: one that was closed just now may still be bringing its save to the cloud.</param>
    /// <exception cref="IOException">It can't be used; the message is meant for the player.</exception>
    public static DataFolder Open(string? chosen = null, double patience = 4)
    {
        var path = System.IO.Path.GetFullPath(chosen ?? Usual());
        FileStream? hold = null;
        try
        {
            Make(path);
            hold = Hold(path, patience);
            // A folder can be closed although the files in it are open.
            File.Create(System.IO.Path.Combine(path, "probe"), 1, FileOptions.DeleteOnClose).Dispose();
            return new DataFolder(path, hold);
        }
        catch (Exception failure) when (failure is UnauthorizedAccessException or IOException)
        {
            hold?.Dispose();
            throw new IOException(failure.HResult == HeldByAnother
                ? $"Marivel is already running with the data folder '{path}'."
                : $"The data folder '{path}' can't be used: {failure.Message}");
        }
    }

    public Preferences OpenPreferences(LogBook log, SaveCheck save) => new(System.IO.Path.Combine(Path, "preferences.json"), log, save);

    public void Dispose() => hold.Dispose();

    private static string Usual()
    {
        var root = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return root != "" ? System.IO.Path.Combine(root, "Marivel") : throw new IOException("There is no home folder; name one with --data-dir.");
    }

    /// <summary>What lies in a new one is nobody else's business; who has one already may share it.</summary>
    private static void Make(string path)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(path);
        else
            Directory.CreateDirectory(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    private static FileStream Hold(string path, double patience)
    {
        for (var began = Stopwatch.GetTimestamp(); ; Thread.Sleep(50))
        {
            try
            {
                return new(System.IO.Path.Combine(path, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1);
            }
            catch (IOException failure) when (failure.HResult == HeldByAnother && Stopwatch.GetElapsedTime(began).TotalSeconds < patience)
            {
                // It may be let go any moment.
            }
        }
    }

    private static string ReadId(string file)
    {
        if (File.Exists(file) && Guid.TryParse(File.ReadAllText(file), out var known))
            return known.ToString();
        var made = Guid.NewGuid().ToString();
        SafeFile.Write(file, made);
        return made;
    }
}
