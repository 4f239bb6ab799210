using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marivel.Look;

/// <summary>A baked picture; its file bears its name. Pivot is the pixel that lies on a thing's place, for furniture the front corner of its cells.</summary>
public sealed record BakedPicture(string Name, int[] Size, float[] Pivot)
{
    public float PixelsPerUnit { get; init; } = Drawing.Iso.PixelsPerUnit;

    /// <summary>Where hips rest, from the pivot to the right and up, in units of the house.</summary>
    public float[][]? Seats { get; init; }

    /// <summary>Where its lamps shine, as far as they can be seen, from the pivot to the right and up, with how far they reach.</summary>
    public float[][]? Lamps { get; init; }
}

/// <summary>All pictures of one thing, with the fingerprint of what they were painted from.</summary>
/// <param name="Cells">How many cells it takes to the upper right and to the upper left in the first view.</param>
public sealed record BakedThing(string Name, string Folder, string Fingerprint, int[]? Cells, IReadOnlyList<BakedPicture> Pictures)
{
    public Drawing.Stand Stand { get; init; }

    /// <summary>Cells from the front corner of the house, for what always stands there.</summary>
    public float[]? At { get; init; }
}

/// <summary>The list that lies beside the baked pictures.</summary>
public static class PictureIndex
{
    private static readonly JsonSerializerOptions options =
        new(JsonSerializerDefaults.Web) { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault, Converters = { new JsonStringEnumConverter() } };

    public static IReadOnlyList<BakedThing> Read(string file) =>
        File.Exists(file) ? JsonSerializer.Deserialize<BakedThing[]>(File.ReadAllBytes(file), options)! : [];

    /// <summary>One thing a line, so that changes are easy to read.</summary>
    public static void Write(string file, IEnumerable<BakedThing> things) =>
        File.WriteAllText(file, "[\n" + string.Join(",\n", things.OrderBy(thing => thing.Name, StringComparer.Ordinal).Select(thing => JsonSerializer.Serialize(thing, options))) + "\n]\n");
}
