namespace Marivel.Core;

/// <summary>How the save is kept in the preferences, backed up and replaced.</summary>
public static partial class SaveManager
{
    /// <summary>The save of somebody who has never played.</summary>
    public const string Empty = "[]";

    private const string StoredKey = "CollectionN";
    private const string DamagedKey = "CollectionN_Damaged";
    private const string OldSaveKey = "Collection";
    private const string OldSaveBackupKey = "OldCollection";
    private const string ReplacedFolder = "Homes";
    private const int MostReplaced = 20;

    private static readonly PerRun<Signal> restored = new(() => new Signal());

    /// <summary>Lets the preferences tell a whole save from a damaged one before anything writes over it.</summary>
    public static SaveCheck Check { get; } = new(StoredKey, UserValuesText.Count, UserValuesText.Join);

    private static Preferences Preferences => Device.Current.Preferences;

    /// <summary>Raised after a backup took the place of the save.</summary>
    public static Signal OnSaveRestoreBackUp => restored.Value;

    /// <summary>The whole save as one text, with what was written a moment ago.</summary>
    public static string MakeBackup() => UserValuesText.Write(SaveScritableFile.UserValuesCollection);

    /// <summary>
    /// The one way to take over another save, be it from the cloud, a snapshot, or <see cref="Empty"/>: the game begins anew in it, since
    /// nothing that was made of the old one may live on. The old one is kept as a file. A text that cannot be read changes nothing and is logged.
    /// </summary>
    /// <param name="carry">What the new run is to find with <see cref="Run.Carried{T}"/>.</param>
    /// <param name="also">Done at the same moment, such as to note where the save came from.</param>
    /// <param name="shelf">Keeps those apart that go all the time, or they would soon push out the one that somebody misses.</param>
    /// <returns>Whether the game begins anew.</returns>
    public static bool TakeOver(string json, object? carry = null, Action? also = null, string shelf = "")
    {
        if (!IsReadable(json))
            return false;
        Run.Restart(carry, between: () =>
        {
            KeepReplaced(Preferences.GetText(StoredKey), shelf);
            Preferences.Set(StoredKey, json);
            also?.Invoke();
            // A home without anything in it looks like one that got lost.
            if (json == Empty)
                Preferences.Wipe();
            Preferences.Flush();
        });
        return true;
    }

    /// <summary>Keeps a save that goes, here or elsewhere, as a file to which its player can come back, whatever was asked or believed about it before.</summary>
    public static void KeepReplaced(string json, string shelf = "") => Guard.Call(() =>
    {
        if (json is "" or Empty)
            return;
        var folder = Directory.CreateDirectory(Path.Combine(Device.Current.DataFolder, ReplacedFolder, shelf));
        // Its player writes the name on a command line, where a space would end it.
        var file = new FileInfo(Path.Combine(folder.FullName, $"{Device.Current.Clock.Now:yyyy-MM-dd_HH.mm.ss.fff}.json"));
        SafeFile.Write(file.FullName, json);
        // The clock may have been set back since the others.
        foreach (var old in folder.EnumerateFiles().OrderBy(each => (each.LastWriteTimeUtc - file.LastWriteTimeUtc).Duration()).Skip(MostReplaced))
            old.Delete();
    });

    /// <summary>Replaces the save while the game goes on, for testers. A text that cannot be read changes nothing and is logged.</summary>
    public static void RestoreBackup(string json)
    {
        Log.Error("Restore");
        if (!IsReadable(json))
            return;
        KeepReplaced(MakeBackup());
        Preferences.Set(StoredKey, json);
        FlushAside();
        Deserialize();
        OnSaveRestoreBackUp.Raise();
    }

    /// <summary>Writes the save to the preferences and starts bringing them to disk.</summary>
    public static void Serialize()
    {
        Write(SaveScritableFile);
        FlushAside();
    }

    /// <summary>What was just gained or paid doesn't wait for a pause: at the end of the frame it is written, with all that belongs to it.</summary>
    public static void WriteThisFrame() => SaveScritableFile.InStep = -1;

    /// <summary>Reads the save from the preferences; what the game made of the old one is forgotten.</summary>
    public static void Deserialize()
    {
        Load(SaveScritableFile);
        Run.SaveReplaced();
    }

    /// <summary>Takes over preferences that were wiped or replaced as a whole.</summary>
    public static void RestartCollection() => Deserialize();

    /// <summary>Whether a save from before variables had ids waits to be taken over.</summary>
    public static bool CheckCollection() => Preferences.Has(OldSaveKey);

    /// <summary>Puts back the save from before variables had ids; the next load takes it over again.</summary>
    public static void RestoreOldSave()
    {
        if (!Preferences.Has(OldSaveBackupKey))
            return;
        Preferences.Set(OldSaveKey, Preferences.GetText(OldSaveBackupKey));
        Preferences.Delete(OldSaveBackupKey);
        FlushAside();
    }

    internal static void WriteChanges()
    {
        if (SaveScritableFile.Dirty)
            Serialize();
    }

    /// <summary>
    /// What is marked in the preferences gets to disk at once, and what it is about mostly lies in the save: both get there together or,
    /// if the game is killed before, neither does.
    /// </summary>
    private static void WriteAlong()
    {
        var save = SaveScritableFile;
        if (save.InStep == Preferences.Changes)
            return;
        if (save.Dirty)
            Write(save);
        save.InStep = Preferences.Changes;
    }

    private static bool IsReadable(string json)
    {
        var isReadable = UserValuesText.TryRead(json, out _);
        if (!isReadable)
            Log.Error("The backup cannot be read; the save stays as it is.");
        return isReadable;
    }

    private static void Load(SaveController into)
    {
        if (Preferences.Has(StoredKey))
            into.Replace(Read(Preferences.GetText(StoredKey)));
        else
        {
            into.Replace([]);
            Write(into);
        }
        into.Dirty = false;
        TakeOverOldSave(into);
    }

    private static void TakeOverOldSave(SaveController into)
    {
        if (!CheckCollection())
            return;
        Log.Info("Exist");
        if (Assets.Reload<OldSave>("SaveManager/Collections") is not { } mapping)
            return;
        Log.Info($"Scriptble: {mapping}");
        var old = Preferences.GetText(OldSaveKey);
        if (!OldSaveParser.OnParse(old, mapping, into))
            return;
        Log.Info("Reading");
        Write(into);
        Preferences.Set(OldSaveBackupKey, old);
        Log.Info("Set : " + old);
        Preferences.Delete(OldSaveKey);
        Log.Info("Delete");
        FlushAside();
    }

    private static List<UserVariableBase> Read(string text)
    {
        if (text.Trim() is "" or "null")
            return [];
        if (UserValuesText.TryRead(text, out var values))
            return values;
        var saved = UserValuesText.Salvage(text);
        Preferences.Set(DamagedKey, text);
        Log.Error($"The save is damaged: {saved.Count} values of it could be read. The whole text is kept as '{DamagedKey}'.");
        return saved;
    }

    private static void Write(SaveController save)
    {
        Preferences.Set(StoredKey, UserValuesText.Write(save.UserValuesCollection));
        save.Dirty = false;
    }

    /// <summary>Disks can take longer than a frame.</summary>
    private static void FlushAside()
    {
        var preferences = Preferences;
        Task.Run(() => Guard.Call(preferences.Flush));
    }
}
