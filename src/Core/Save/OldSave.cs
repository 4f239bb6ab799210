using System.Text.Json.Serialization;

namespace Marivel.Core;

/// <summary>A save from before variables had ids; the same shape, as an asset, says which variable each value has become.</summary>
public sealed class OldSave
{
    public Table<Entry> DataBase { get; init; } = new();

    /// <summary>Two lists of equal length: names, and what belongs to them. A null has its place in them, too.</summary>
    public sealed class Table<T>
    {
        [JsonPropertyName("m_keys")]
        public string?[] Keys { get; init; } = [];

        [JsonPropertyName("m_values")]
        public T?[] Values { get; init; } = [];

        public T? Find(string key) => Array.IndexOf(Keys, key) is var index && index >= 0 && index < Values.Length ? Values[index] : default;
    }

    public sealed class Entry
    {
        public Table<OldValue> Collection { get; init; } = new();
    }

    /// <param name="DefaultData">In a save: the value.</param>
    /// <param name="IdData">In the asset: the id of the variable that it has become.</param>
    public sealed record OldValue(int Type, string? DefaultData, string? IdData);
}
