using System.Collections;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Marivel.Core;

/// <summary>Records as compact JSON text, the way saves and preferences keep them.</summary>
public static class Json
{
    /// <summary>Fields and writable properties in camel case, enumerations as numbers, dates as <see cref="DateText"/>.</summary>
    public static JsonSerializerOptions Options { get; } = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        PropertyNameCaseInsensitive = true,
        AllowTrailingCommas = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new Dates(), new ColorConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { OverlookNulls } },
    };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// <summary>False for a text that is empty or no such record.</summary>
    public static bool TryRead<T>(string? text, out T? value)
    {
        value = default;
        if (string.IsNullOrWhiteSpace(text))
            return false;
        try
        {
            value = JsonSerializer.Deserialize<T>(text, Options);
            return true;
        }
        catch (Exception failure) when (failure is JsonException or NotSupportedException or ArgumentException or InvalidOperationException)
        {
            return false;
        }
    }

    /// <summary>The record, or null for an empty text; an unreadable one is also logged.</summary>
    public static T? Read<T>(string? text)
        where T : class
    {
        if (!TryRead<T>(text, out var value) && !string.IsNullOrWhiteSpace(text))
            Log.Error($"This is no {typeof(T).Name}: {text[..Math.Min(200, text.Length)]}");
        return value;
    }

    /// <summary>
    /// Where a damaged text says null, properties that can't be null keep their default, and lists go without.
    /// What a record is made of has no default, and is empty.
    /// </summary>
    private static void OverlookNulls(JsonTypeInfo type)
    {
        if (type is { Kind: JsonTypeInfoKind.Enumerable, ElementType.IsValueType: false })
            type.OnDeserialized = RemoveNulls;
        foreach (var property in type.Properties)
        {
            if (property is { IsSetNullable: false, PropertyType.IsValueType: false, Set: { } set })
                property.Set = (record, value) => SetUnlessNull(set, record, value);
        }
        var parts = type.Properties
            .Where(static property => property is { IsSetNullable: false, AssociatedParameter: not null, Get: not null, Set: not null }
                && EmptyOf(property.PropertyType) is not null)
            .ToArray();
        if (parts.Length > 0)
            type.OnDeserialized = record => FillIn(record, parts);
    }

    private static void FillIn(object record, JsonPropertyInfo[] parts)
    {
        foreach (var part in parts)
        {
            if (part.Get!(record) is null)
                part.Set!(record, EmptyOf(part.PropertyType));
        }
    }

    /// <summary>An empty text or list; null for other types.</summary>
    private static object? EmptyOf(Type type) =>
        type == typeof(string) ? ""
        : type.IsArray ? Array.CreateInstance(type.GetElementType()!, 0)
        : type is not { IsGenericType: true, GenericTypeArguments: [var member] } ? null
        : type.IsAssignableFrom(typeof(List<>).MakeGenericType(member)) ? Activator.CreateInstance(typeof(List<>).MakeGenericType(member))
        : null;

    private static void SetUnlessNull(Action<object, object?> set, object record, object? value)
    {
        if (value is not null)
            set(record, value);
    }

    private static void RemoveNulls(object members)
    {
        if (members is not IList { IsFixedSize: false } list)
            return;
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (list[i] is null)
                list.RemoveAt(i);
        }
    }

    private sealed class Dates : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            DateText.TryRead(reader.GetString(), out var date) ? date : throw new JsonException("This is no date.");

        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) => writer.WriteStringValue(DateText.Of(value));
    }
}
