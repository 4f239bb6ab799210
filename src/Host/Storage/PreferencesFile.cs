using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marivel.Host;

/// <summary>What a file of preferences holds, and how far it can be trusted.</summary>
internal sealed class PreferencesFile
{
    private static readonly string noSum = new('0', SHA256.HashSizeInBytes * 2);
    private static readonly JsonSerializerOptions format = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        WriteIndented = true,
    };

    private readonly SaveCheck? save;
    private string? sum;

    /// <exception cref="IOException">It is there but can't be opened.</exception>
    public PreferencesFile(string path, SaveCheck? save)
    {
        this.save = save;
        if (!File.Exists(path))
            return;
        Content = Open(path);
        try
        {
            Take(JsonSerializer.Deserialize<Stored>(Content, format) ?? throw new JsonException("They are empty."));
            State = StateOfSave();
        }
        catch (JsonException failure)
        {
            foreach (var (key, value) in DamagedPreferences.Values(Encoding.UTF8.GetString(Content)))
                Values[key] = value;
            Fault = failure.Message;
        }
        if (Fault is null && !IsSumRight())
            Fault = "Their sum is wrong.";
        if (Fault is null)
            return;
        State = FileState.Damaged;
        if (save is not null && Save == "" && DamagedPreferences.Text(Encoding.UTF8.GetString(Content), save.Key) is { } text)
            Values[save.Key] = text;
    }

    public byte[] Content { get; } = [];

    public Dictionary<string, object> Values { get; } = [];

    public FileState State { get; }

    /// <summary>Null if it can be read; there may be no whole save in it all the same.</summary>
    public string? Fault { get; }

    private string Save => save is not null && Values.GetValueOrDefault(save.Key) is string text ? text : "";

    public static byte[] Write(Dictionary<string, object> values)
    {
        var content = JsonSerializer.SerializeToUtf8Bytes(new Stored(Only<string>(), Only<int>(), Only<float>()) { Sum = noSum }, format);
        Replace(content, noSum, SumOf(content));
        return content;

        Dictionary<string, T> Only<T>() => values.Where(static pair => pair.Value is T).ToDictionary(static pair => pair.Key, static pair => (T)pair.Value);
    }

    /// <summary>Everything that is still whole here, and in an older file what is not.</summary>
    public Dictionary<string, object> Join(PreferencesFile older)
    {
        var joined = new Dictionary<string, object>(older.Values);
        foreach (var (key, value) in Values)
            joined[key] = value;
        if (save is not null)
            joined[save.Key] = save.Rescue(Save, older.Save);
        return joined;
    }

    private static byte[] Open(string path)
    {
        try
        {
            return File.ReadAllBytes(path);
        }
        catch (UnauthorizedAccessException)
        {
            throw new IOException($"The file '{path}' can't be read; nothing was changed.");
        }
    }

    private void Take(Stored stored)
    {
        sum = stored.Sum;
        foreach (var (key, value) in stored.Texts)
        {
            // Inside of a dictionary the annotation is not heeded.
            if (value is not null)
                Values[key] = value;
        }
        foreach (var (key, value) in stored.Ints)
            Values[key] = value;
        foreach (var (key, value) in stored.Floats)
            Values[key] = value;
    }

    private FileState StateOfSave()
    {
        if (save is null)
            return FileState.Whole;
        return Save == "" ? FileState.WithoutSave : save.Count(Save) switch
        {
            null => FileState.Damaged,
            0 => FileState.WithoutSave,
            _ => FileState.Whole,
        };
    }

    private bool IsSumRight()
    {
        if (sum is null)
            return true;
        var unsigned = Content.ToArray();
        return sum.Length == noSum.Length && Replace(unsigned, sum, noSum) && SumOf(unsigned) == sum;
    }

    private static string SumOf(byte[] content) => Convert.ToHexStringLower(SHA256.HashData(content));

    private static bool Replace(Span<byte> content, string old, string with)
    {
        var place = content.IndexOf(Encoding.ASCII.GetBytes(old));
        return place >= 0 && Encoding.ASCII.GetBytes(with, content[place..]) > 0;
    }

    private sealed record Stored(Dictionary<string, string> Texts, Dictionary<string, int> Ints, Dictionary<string, float> Floats)
    {
        /// <summary>Tells a flipped bit. Whoever edits the file by hand leaves it out.</summary>
        [JsonPropertyOrder(-1)]
        public string? Sum { get; init; }
    }
}

internal enum FileState
{
    /// <summary>Missing, or written before there was anything to save.</summary>
    WithoutSave,
    Damaged,
    Whole,
}
