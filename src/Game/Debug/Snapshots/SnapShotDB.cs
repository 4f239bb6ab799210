namespace Marivel.Game.Debug;

/// <summary>All snapshots of this device. They form chains, one for each branch of what was played.</summary>
public sealed class SnapShotDB
{
    private readonly FileQueue files = new();
    private readonly List<SnapShot> snapShot;

    private SnapShotDB(List<SnapShot> known) => snapShot = known;

    public IReadOnlyList<SnapShot> All => snapShot;

    private static string Folder => Path.Combine(Device.Current.DataFolder, "SnapShots");

    private static string ListFile => Path.Combine(Device.Current.DataFolder, "SHDB.txt");

    private static string ImportFolder => Path.Combine(Device.Current.DataFolder, "SnapShotsToAdd");

    public static SnapShotDB Open()
    {
        Directory.CreateDirectory(Folder);
        Directory.CreateDirectory(ImportFolder);
        if (!File.Exists(ListFile))
            return new([]);
        var text = File.ReadAllText(ListFile);
        if (Json.Read<Stored>(text) is { } stored)
            return new(stored.SnapShot);
        SafeFile.KeepAside(ListFile, File.ReadAllBytes(ListFile));
        return new([]);
    }

    /// <summary>Deletes every snapshot there is.</summary>
    public static void Clear()
    {
        foreach (var folder in new[] { Folder, ImportFolder }.Where(Directory.Exists))
            Directory.Delete(folder, recursive: true);
        File.Delete(ListFile);
    }

    /// <summary>Those that count towards the limit.</summary>
    public int CountOrdinary() => snapShot.Count(static each => !each.Important);

    public SnapShot? Find(string file) => snapShot.Find(each => each.File == file);

    /// <summary>Takes in a snapshot, from wherever it comes.</summary>
    public void Add(SnapShot added, string json)
    {
        for (var (name, number) = (added.File, 2); Find(added.File) is not null; number++)
            added.File = $"{name}-{number}";
        snapShot.Add(added);
        var file = PathOf(added);
        files.Add(() => SafeFile.Write(file, json));
        Save();
    }

    /// <summary>Takes in the saves that testers have put into the folder for them.</summary>
    public void AnalizePublicSnapshotsFolder()
    {
        foreach (var file in Directory.EnumerateFiles(ImportFolder).Order(StringComparer.Ordinal).ToArray())
        {
            var (name, written) = (Path.GetFileName(file), File.GetLastWriteTime(file));
            var imported = new SnapShot { File = name, Name = name, Timestamp = written.Ticks, Type = TypeSH.Backup, Author = "manual backup", Important = true, Os = "???" };
            Add(imported, File.ReadAllText(file));
            files.Add(() => File.Delete(file));
        }
        files.Finish();
    }

    /// <summary>Deletes a snapshot and joins what came before and after it.</summary>
    public void Remove(SnapShot removed)
    {
        if (!snapShot.Remove(removed))
            return;
        foreach (var next in snapShot.FindAll(each => each.PrevFile == removed.File))
        {
            next.PrevFile = removed.PrevFile;
            foreach (var before in snapShot.FindAll(each => each.NextFile == removed.File))
                before.NextFile = removed.NextFile;
        }
        var file = PathOf(removed);
        files.Add(() => File.Delete(file));
        Save();
    }

    /// <summary>Deletes the oldest that nobody needs. Whatever it followed may stay, or an important one would keep all after it for ever.</summary>
    /// <param name="kept">Files of those that stay whatever happens.</param>
    public void RemoveOldSnapshot(int limit, params IReadOnlyCollection<string> kept)
    {
        var head = snapShot.Find(each => !each.Important && !kept.Contains(each.File));
        if (head is null)
            Log.Error($"Nothing to delete!!(SNAPSHOTS exceed the indicated size: {limit})");
        else
            Remove(head);
    }

    /// <summary>The save that a snapshot holds, or null if its file is gone.</summary>
    public string? GetJSON(SnapShot of)
    {
        files.Finish();
        return File.Exists(PathOf(of)) ? File.ReadAllText(PathOf(of)) : null;
    }

    /// <summary>Keeps what was changed about snapshots.</summary>
    public void Save()
    {
        var (file, text) = (ListFile, Json.Write(new Stored { SnapShot = snapShot }));
        files.Add(() => SafeFile.Write(file, text));
    }

    /// <summary>For changes after the run has ended.</summary>
    internal void Finish() => files.Finish();

    private static string PathOf(SnapShot of) => Path.Combine(Folder, of.File + ".txt");

    private sealed class Stored
    {
        public List<SnapShot> SnapShot { get; init; } = [];
    }
}
