namespace Marivel.Desktop;

/// <summary>Takes the place of the data folder for a start that leaves nothing behind.</summary>
internal sealed class PassingFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("marivel-").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
