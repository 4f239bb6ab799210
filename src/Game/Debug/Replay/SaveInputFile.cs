using System.Globalization;
using System.Runtime.InteropServices;

namespace Marivel.Game.Debug;

/// <summary>The file of the last recording: a line for each gesture, in words that can be read and changed.</summary>
public sealed class SaveInputFile
{
    private static readonly string model = RuntimeInformation.RuntimeIdentifier;
    private string? filePath;

    private static string Folder => Device.Current.DataFolder;

    /// <summary>The one before the game was started is found again.</summary>
    private string FilePath => filePath ??= Directory.EnumerateFiles(Folder, $"{model}_*.txt").MaxBy(File.GetLastWriteTimeUtc) ?? NewPath();

    /// <summary>When the recording ended.</summary>
    public DateTime Written => File.GetLastWriteTime(FilePath);

    /// <summary>What follows goes into another file, which is made with its first line.</summary>
    public void WriteInNewFile() => filePath = NewPath();

    public bool IsFileExist() => File.Exists(FilePath);

    /// <exception cref="IOException">The disk is full, or the like.</exception>
    public void WriteTxt(string line) => File.AppendAllText(FilePath, line + "\n");

    /// <summary>All that was recorded; empty if that can't be read.</summary>
    public string GetCurrentMacro()
    {
        try
        {
            return File.ReadAllText(FilePath);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("FILE DOESN'T EXIST");
            return "";
        }
    }

    private static string NewPath() => Path.Combine(
        Folder,
        string.Create(CultureInfo.InvariantCulture, $"{model}_{PointerInput.DisplayMode.Replace(" ", "")}_{Device.Current.Clock.Now:yyyy-MM-dd-HH-mm-ss}.txt"));
}
