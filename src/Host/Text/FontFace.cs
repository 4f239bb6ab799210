using System.Collections.Concurrent;

namespace Marivel.Host;

/// <summary>A font among the authored data, with others that lend the letters it lacks.</summary>
/// <param name="File">Its name below "fonts", without extension.</param>
public sealed record FontFace(string File, params string[] Companions)
{
    private static readonly ConcurrentDictionary<string, ShapedFont> loaded = new();

    /// <summary>The first font that has a character, or the main one if none has.</summary>
    internal ShapedFont For(int character)
    {
        var main = Load(File);
        if (main.Has(character))
            return main;
        foreach (var companion in Companions)
        {
            if (Load(companion) is var font && font.Has(character))
                return font;
        }
        return main;
    }

    internal ShapedFont Main => Load(File);

    private static ShapedFont Load(string file)
    {
        var folder = Path.Combine(Device.Current.AssetFolder, "fonts");
        return loaded.GetOrAdd(Path.Combine(folder, file), static path =>
        {
            var found = new[] { ".ttf", ".otf" }.Select(extension => path + extension).FirstOrDefault(System.IO.File.Exists);
            if (found is null)
                Log.Error($"There is no font '{Path.GetFileName(path)}'.");
            return new ShapedFont(found is null ? SKTypeface.Default : SKTypeface.FromFile(found));
        });
    }
}
