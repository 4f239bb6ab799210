namespace Marivel.Host;

/// <summary>Replaces files so that whoever reads one finds the old text or the new one, never half of either.</summary>
public static class SafeFile
{
    public static void Write(string file, string text) => Write(file, System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>Only the file's owner can read it.</summary>
    public static void WriteSecret(string file, string text) => Write(file, System.Text.Encoding.UTF8.GetBytes(text), UnixFileMode.UserRead | UnixFileMode.UserWrite);

    /// <summary>On disk when this returns. One writer a file at a time.</summary>
    /// <param name="mode">Who may do what with it, if not as usual.</param>
    public static void Write(string file, ReadOnlySpan<byte> content, UnixFileMode? mode = null)
    {
        // Who keeps it elsewhere, as in a folder that is synchronised, has put a link here.
        if (new FileInfo(file) is { LinkTarget: not null } link)
            file = link.ResolveLinkTarget(returnFinalTarget: true)!.FullName;
        var beside = file + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = mode;
        try
        {
            using var stream = new FileStream(beside, options);
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        catch (IOException)
        {
            // Half a photo would take the last room on the disk, in which the save still fits.
            File.Delete(beside);
            throw;
        }
        File.Move(beside, file, overwrite: true);
    }

    /// <summary>Keeps what can't be read, before something else is written in its place. Returns the copy's path.</summary>
    public static string KeepAside(string file, ReadOnlySpan<byte> content)
    {
        var number = 1;
        while (File.Exists($"{file}.damaged-{number}"))
            number++;
        var aside = $"{file}.damaged-{number}";
        Write(aside, content);
        return aside;
    }
}
