namespace Marivel.Host;

/// <summary>The folder for everything the game writes, held by one program at a time.</summary>
public sealed class DataFolder : IDisposable
{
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
    /// <exception cref="IOException">It can't be used; the message is meant for the player.</exception>
    public static DataFolder Open(string? chosen = null)
    {
        var path = System.IO.Path.GetFullPath(chosen ?? Usual());
        try
        {
            Directory.CreateDirectory(path);
            return new DataFolder(path, Hold(path));
        }
        catch (UnauthorizedAccessException)
        {
            throw new IOException($"The data folder '{path}' can't be written to.");
        }
    }

    public Preferences OpenPreferences(LogBook log) => new(System.IO.Path.Combine(Path, "preferences.json"), log);

    public void Dispose() => hold.Dispose();

    private static string Usual()
    {
        var root = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return root != "" ? System.IO.Path.Combine(root, "Marivel") : throw new IOException("There is no home folder; name one with --data-dir.");
    }

    private static FileStream Hold(string path)
    {
        try
        {
            return new FileStream(System.IO.Path.Combine(path, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1);
        }
        catch (IOException)
        {
            throw new IOException($"Marivel is already running with the data folder '{path}'.");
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
