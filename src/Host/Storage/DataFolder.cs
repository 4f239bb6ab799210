using System.Diagnostics;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Marivel.Host;

/// <summary>The folder for everything the game writes, held by one program at a time.</summary>
public sealed class DataFolder : IDisposable
{
    /// <summary>What the system answers for a file that another program has locked.</summary>
    private const int HeldByAnother = 11;

    private readonly IDisposable hold;

    private DataFolder(string path, IDisposable hold)
    {
        Path = path;
        this.hold = hold;
        Id = ReadId(System.IO.Path.Combine(path, "device-id"));
    }

    public string Path { get; }

    /// <summary>Names this folder's player to the game's services. In a file of its own, so that it outlives wiped preferences.</summary>
    public string Id { get; }

    /// <summary>Whether the drive keeps other machines out, too.</summary>
    public bool IsLocked => hold is FileStream;

    /// <summary>Opens the folder that was chosen, or the one the platform has for a program's data.</summary>
    /// <param name="patience">Seconds to wait for a program that holds it: one that was closed just now may still be bringing its save to the cloud.</param>
    /// <exception cref="IOException">It can't be used; the message is meant for the player.</exception>
    public static DataFolder Open(string? chosen = null, double patience = 4)
    {
        var path = System.IO.Path.GetFullPath(chosen ?? Usual());
        IDisposable? hold = null;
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

    private static IDisposable Hold(string path, double patience)
    {
        for (var began = Stopwatch.GetTimestamp(); ; Thread.Sleep(50))
        {
            try
            {
                return Lock(path);
            }
            catch (IOException failure) when (failure.HResult == HeldByAnother && Stopwatch.GetElapsedTime(began).TotalSeconds < patience)
            {
                // It may be let go any moment.
            }
        }
    }

    private static IDisposable Lock(string path)
    {
        var file = System.IO.Path.Combine(path, "in-use");
        var hold = OpenAlone(file);
        try
        {
            OpenAlone(file).Dispose();
        }
        catch (IOException)
        {
            return hold;
        }
        // Some network drives lock nothing. Then at least the games of this machine know of each other.
        hold.Dispose();
        return TakeName(path);
    }

    private static FileStream OpenAlone(string file) => new(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1);

    /// <summary>Takes a name that the system gives to one program at a time, and back when that ends.</summary>
    internal static IDisposable TakeName(string path)
    {
        var name = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        try
        {
            name.Bind(new UnixDomainSocketEndPoint($"\0marivel-{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(path)))}"));
            return name;
        }
        catch (SocketException)
        {
            name.Dispose();
            throw new IOException("Another program has taken the name.", HeldByAnother);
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
