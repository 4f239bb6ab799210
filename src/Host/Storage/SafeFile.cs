namespace Marivel.Host;

/// <summary>Replaces files so that whoever reads one finds the old text or the new one, never half of either.</summary>
public static class SafeFile
{
    public static void Write(string file, string text) => Write(file, System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>On disk when this returns. One writer a file at a time.</summary>
    public static void Write(string file, ReadOnlySpan<byte> content)
    {
        var beside = file + ".new";
        using (var stream = File.Create(beside))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        File.Move(beside, file, overwrite: true);
    }

    /// <summary>Renames a file that can't be read, so that nothing writes over it. Returns its new path.</summary>
    public static string KeepAside(string file)
    {
        for (var number = 1; ; number++)
        {
            var aside = $"{file}.damaged-{number}";
            if (File.Exists(aside))
                continue;
            File.Move(file, aside);
            return aside;
        }
    }
}
