using Marivel.Look.Kit;

namespace Marivel.Core;

/// <summary>The styles that a text can have by number. Their fonts bring the letters of every language.</summary>
public sealed class FontMaterialPack(params IReadOnlyList<(string Name, TextStyle Style)> materials)
{
    public static FontMaterialPack Usual { get; } =
        new(("Plain", Letters.Body()), ("Heading", Letters.Heading()), ("Outline", Letters.Title()), ("Note", Letters.Note()));

    public int Count => materials.Count;

    /// <summary>The first style if there is none of that number.</summary>
    public TextStyle GetMaterial(int index) => materials[index >= 0 && index < materials.Count ? index : 0].Style;

    /// <summary>The number of the first style with this in its name, or 0.</summary>
    public int GetMaterialIndex(string name) => Math.Max(0, materials.ToList().FindIndex(each => each.Name.Contains(name)));
}
