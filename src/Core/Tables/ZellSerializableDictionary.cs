namespace Marivel.Core;

/// <summary>An authored table of rows by key; a key that it lacks is an error.</summary>
public class ZellSerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue>
    where TKey : notnull;
