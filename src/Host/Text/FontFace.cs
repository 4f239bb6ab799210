using System.Collections.Concurrent;

namespace Marivel.Host;

/// <summary>A font among the authored data, with others that lend the letters it lacks, such as those of another script.</summary>
/// <param name="file">Its name below "fonts", without extension.</param>
public sealed class FontFace(string file, params string[] companions)
{
    private static readonly ConcurrentDictionary<string, ShapedFont> loaded = new();
    private static readonly ConcurrentDictionary<string, ShapedFont?> ofDesktop = new();
    private static readonly ConcurrentDictionary<int, ShapedFont?> borrowed = new();
    private readonly string[] files = [file, .. companions];
    private Family? family;

    /// <summary>How large the companions are drawn, so that they look as large as the main font.</summary>
    public float CompanionScale { get; init; } = 1;

    internal ShapedFont Main => Fonts[0];

    private Family Fonts
    {
        get
        {
            var folder = Device.Current.AssetFolder;
            return family is { } known && known.Folder == folder ? known : family = new Family(folder, files);
        }
    }

    /// <summary>The first font that has a character, or one of the desktop's, as players may type anything.</summary>
    internal ShapedFont For(int character)
    {
        var fonts = Fonts;
        for (var i = 0; i < files.Length; i++)
        {
            if (fonts[i].Has(character))
                return fonts[i];
        }
        return borrowed.GetOrAdd(character, Borrow) ?? fonts[0];
    }

    private static ShapedFont? Borrow(int character)
    {
        var fonts = SKFontManager.Default;
        // A desktop without fonts still names a family, with nothing in it.
        return fonts.FontFamilies
            .Select(family => ofDesktop.GetOrAdd(family, name => fonts.MatchFamily(name) is { GlyphCount: > 0 } font ? new ShapedFont(font) { IsLent = true } : null))
            .FirstOrDefault(font => font?.Has(character) == true);
    }

    private static ShapedFont Load(string path)
    {
        var found = new[] { ".ttf", ".otf" }.Select(extension => path + extension).FirstOrDefault(File.Exists);
        if (found is null)
            Log.Error($"There is no font '{Path.GetFileName(path)}'.");
        return new ShapedFont(found is null ? SKTypeface.Default : SKTypeface.FromFile(found));
    }

    /// <summary>The fonts as they lie in one data folder, each loaded when first asked for.</summary>
    private sealed class Family(string folder, string[] files)
    {
        private readonly ShapedFont?[] fonts = new ShapedFont?[files.Length];

        public string Folder => folder;

        public ShapedFont this[int index] => fonts[index] ??= loaded.GetOrAdd(Path.Combine(folder, "fonts", files[index]), Load);
    }
}
