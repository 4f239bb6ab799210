using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marivel.Host;

/// <summary>Colours as "#RRGGBB" or "#AARRGGBB".</summary>
public sealed class ColorConverter : JsonConverter<SKColor>
{
    public override SKColor Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        SKColor.TryParse(reader.GetString(), out var color) ? color : throw new JsonException("No colour.");

    public override void Write(Utf8JsonWriter writer, SKColor color, JsonSerializerOptions options) => writer.WriteStringValue(color.ToString());
}

/// <summary>Pairs of numbers as [x, y].</summary>
internal sealed class VectorConverter : JsonConverter<Vector2>
{
    public override Vector2 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<float[]>(ref reader, options) is [var x, var y] ? new Vector2(x, y) : throw new JsonException("Not two numbers.");

    public override void Write(Utf8JsonWriter writer, Vector2 value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, new[] { value.X, value.Y }, options);
}
