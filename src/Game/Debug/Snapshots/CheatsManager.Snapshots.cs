namespace Marivel.Game.Debug;

/// <summary>Takes copies of the whole save and lets the game go on from any of them, as if no time had passed.</summary>
public sealed partial class CheatsManager
{
    /// <summary>Whoever has used this code has snapshots.</summary>
    public const string SnapshotCode = "ñshowqatool";

    private const string NoSnapshots = "Usa ñEnrollPhone y ñShowQaTool para acceder a las snapshots";
    private const string MaxKey = "MasSnapShots";
    private const string IntervalKey = "timeToSnapshot";
    private const string LastBranchKey = "branchId";
    private const string BranchKey = "currBranchId";
    private const string LastNumberKey = "lastSnapshotID";
    private const string OriginalKey = "SnapShotOriginal";
    private const string RestoredKey = "SnapShotRestores";
    private const int MaxDefault = 100;
    private const float IdleSeconds = 30;

    private static readonly PerRun<SnapShotDB> shdb = new(SnapShotDB.Open);
    private static readonly PerRun<Signal> snapshotCreated = new(static () => new Signal());

    private Routine? saveSnapRoutine;

    public static Signal OnSnapshotCreated => snapshotCreated.Value;

    /// <summary>Null while snapshots are switched off.</summary>
    public static SnapShotDB? SHDB => GetCheatUses(SnapshotCode) > 0 ? shdb.Value : null;

    /// <summary>How many are kept, not counting important ones.</summary>
    public static int MaxSnapShots
    {
        get => Preferences.GetInt(MaxKey, MaxDefault);
        set => Preferences.Set(MaxKey, value);
    }

    /// <summary>So many seconds lie between two that are taken by themselves; 0 if none are.</summary>
    public static int TimeToSnapshot
    {
        get => Preferences.GetInt(IntervalKey);
        set => Preferences.Set(IntervalKey, Math.Max(0, value));
    }

    /// <summary>Holds up those that are taken by themselves.</summary>
    public bool DisableSnapShotsTimer { get; set; }

    /// <summary>The one that leads back to where the player was before the first was restored; empty if none is being played.</summary>
    public static string SnapShotOriginal => Preferences.GetText(OriginalKey);

    public static string SnapShotRestores => Preferences.GetText(RestoredKey);

    /// <summary>What a tester has set up, which outlives a game that begins anew.</summary>
    public static IReadOnlyCollection<string> LastingPreferences { get; } =
        [MenuKey, OfferedKey, UsesKey, .. TestersService.LastingPreferences, MaxKey, IntervalKey, LastBranchKey, BranchKey, LastNumberKey];

    public static SnapShot MakeSnapshot(TypeSH type) => MakeSnapshot(SHDB!, type, name: null);

    /// <summary>The game begins anew in a snapshot, and its clock goes on from there.</summary>
    /// <returns>What is wrong with it, or null.</returns>
    public static string? RestoreSnapshot(SnapShot snapShot)
    {
        if (SHDB is not { } all)
            return NoSnapshots;
        if (all.GetJSON(snapShot) is not { } json)
        {
            RemoveSnapshot(snapShot);
            return $"The file of {snapShot.Name} is gone";
        }
        if (UserValuesText.Count(json) is null)
            return $"{snapShot.Name} can't be read";
        var isWayBack = snapShot.File == SnapShotOriginal;
        var original = SnapShotOriginal == "" ? MakeSnapshot(all, TypeSH.Trigger, "Present", snapShot.File).File : SnapShotOriginal;
        SaveManager.TakeOver(json, also: () =>
        {
            var isLast = snapShot is { NextFile: "", Type: not (TypeSH.Online or TypeSH.Backup) };
            var branch = isLast ? snapShot.Branch : Preferences.GetInt(LastBranchKey) + 1;
            Preferences.Set(BranchKey, branch);
            Preferences.Set(LastBranchKey, Math.Max(branch, Preferences.GetInt(LastBranchKey)));
            if (isWayBack)
            {
                RemoveSnapshot(snapShot);
                all.Finish();
                return;
            }
            Preferences.Set(OriginalKey, original);
            Preferences.Set(RestoredKey, snapShot.File);
            NTimeManager.GoOnFrom(snapShot.Time);
        });
        return null;
    }

    /// <summary>Without the way back, what is being played becomes the present.</summary>
    public static void RemoveSnapshot(SnapShot snapShot)
    {
        if (snapShot.File == SnapShotOriginal)
            StayHere();
        SHDB?.Remove(snapShot);
    }

    /// <summary>What is being played becomes the present.</summary>
    public static void StayHere()
    {
        Preferences.Delete(OriginalKey);
        Preferences.Delete(RestoredKey);
        NTimeManager.GoOnFrom(null);
    }

    private static string FileOf(DateTime made) => $"Snapshot_{DateText.Of(made).Replace(' ', 'T').Replace(':', '-')}";

    private static SnapShot MakeSnapshot(SnapShotDB all, TypeSH type, string? name, string kept = "")
    {
        Log.Info($"Snapshot {type}");
        if (all.CountOrdinary() >= MaxSnapShots)
            all.RemoveOldSnapshot(MaxSnapShots, [SnapShotOriginal, SnapShotRestores, kept]);
        var (branch, number, now) = (Preferences.GetInt(BranchKey), Preferences.GetInt(LastNumberKey), NTimeManager.CurrentTime);
        var last = all.All.LastOrDefault(each => each.Branch == branch && each.Type is not (TypeSH.Online or TypeSH.Backup));
        var made = new SnapShot
        {
            Branch = branch,
            Timestamp = now.Ticks,
            File = FileOf(now),
            Type = type,
            PrevFile = last?.File ?? (branch > 0 ? SnapShotRestores : ""),
            Name = name ?? $"Snapshot-{branch}-{number}",
        };
        all.Add(made, SaveManager.MakeBackup());
        last?.NextFile = made.File;
        all.Save();
        Preferences.Set(LastNumberKey, number + 1);
        OnSnapshotCreated.Raise();
        return made;
    }

    /// <summary>Without them, whatever is left of earlier ones is deleted. Nobody knows whether that is so while the uses can't be read.</summary>
    private void InitSnapshots()
    {
        if (SHDB is not null)
            saveSnapRoutine ??= Start(SaveSnapshot());
        else if (Json.TryRead<Dictionary<string, int>>(Preferences.GetText(UsesKey, "{}"), out _))
            SnapShotDB.Clear();
    }

    private IEnumerator<Wait> SaveSnapshot()
    {
        while (true)
        {
            if (TimeToSnapshot > 0 && !DisableSnapShotsTimer)
                MakeSnapshot(TypeSH.Time);
            yield return Wait.Seconds(TimeToSnapshot > 0 ? TimeToSnapshot : IdleSeconds);
        }
    }
}
