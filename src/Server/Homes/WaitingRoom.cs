namespace Marivel.Server.Homes;

/// <summary>Where long homes wait on the disk: not among everybody's temporary files, and not for ever if the server is killed.</summary>
internal sealed class WaitingRoom
{
    private static readonly TimeSpan longest = TimeSpan.FromHours(1);

    private readonly DirectoryInfo folder;
    private readonly TimeProvider time;

    public WaitingRoom(ServerSettings settings, TimeProvider time)
    {
        this.time = time;
        folder = Directory.CreateDirectory(Path.Combine(settings.Folder, "waiting"));
        // Whatever buffers requests and answers looks here.
        Environment.SetEnvironmentVariable("ASPNETCORE_TEMP", folder.FullName);
    }

    public void DeleteLeft()
    {
        foreach (var left in folder.EnumerateFiles().Where(file => (time.GetUtcNow() - file.LastWriteTimeUtc).Duration() > longest))
            left.Delete();
    }
}
