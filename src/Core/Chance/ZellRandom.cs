/*
 * Keeps each stream's seed, step count and seed date as JSON in the preferences behind a cache,
 * which blocks reach through Saved and Save, so that blocks of one key share a record.
 */
namespace Marivel.Core;

/// <summary>Named streams of chance that go on after a relaunch where they stopped.</summary>
public static partial class ZellRandom
{
    private const string PreferenceKey = "RandomBlock_";
    private static readonly PerRun<Dictionary<string, Block>> blocks = new(() => []);
    private static readonly PerSave<Dictionary<string, SavedData>> records = new(() => []);

    public static Block? GetBlock(string key) => blocks.Value.GetValueOrDefault(key);

    public static void SetBlock(Block block) => blocks.Value[block.Key] = block;

    private static SavedData Saved(string key)
    {
        // Without a stored record the date is the default one, which counts as run out, so the
        // block's constructor draws a seed at once.
        if (!records.Value.TryGetValue(key, out var record))
            records.Value[key] = record = Json.Read<SavedData>(Device.Current.Preferences.GetText(PreferenceKey + key)) ?? new SavedData(0, 0, default);
        return record;
    }

    private static void Save(string key, SavedData record)
    {
        // Saved prefers this copy to the preferences, so both must change together.
        records.Value[key] = record;
        Device.Current.Preferences.Set(PreferenceKey + key, Json.Write(record));
    }

    private sealed record SavedData(int Seed, int LastStep, DateTime LastRegenerationDate);
}
