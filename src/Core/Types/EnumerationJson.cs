/*
 * Converts subclasses of Enumeration to and from JSON. The factory builds a converter for the
 * class asked for, which writes an object with the id and reads either such an object or a name.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marivel.Core;

/// <summary>Writes a member as an object with its id alone; authored data may also name it.</summary>
public sealed class EnumerationJson : JsonConverterFactory
{
    public override bool CanConvert(Type type) => type.IsSubclassOf(typeof(Enumeration));

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Converter<>).MakeGenericType(type))!;

    private sealed record Saved(int Id);

    private sealed class Converter<T> : JsonConverter<T>
        where T : Enumeration
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.String)
            {
                var name = reader.GetString()!;
                // An unknown name stops the reading, whereas an unknown id, further down, becomes
                // a member without a name.
                return Enumeration.GetMemberByName<T>(name) ?? throw new JsonException($"There is no {typeof(T).Name} '{name}'.");
            }
            return Enumeration.Restore<T>(JsonSerializer.Deserialize<Saved>(ref reader, options)!.Id);
        }

        /// <summary>
        /// Saved is no Enumeration, so passing the same options on doesn't lead back into this
        /// converter.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, new Saved(value.ID), options);
    }
}
