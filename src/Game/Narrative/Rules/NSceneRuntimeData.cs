using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.Narrative;

/// <summary>What a scene remembers: who was asked to come, who comes first, and what was used up.</summary>
public sealed class NSceneRuntimeData
{
    private const string Collection = "Scenes";
    private readonly string scene;

    internal NSceneRuntimeData(string scene) => this.scene = scene;

    /// <summary>Activities that are shown whatever else is drawn.</summary>
    public IReadOnlyList<int> OverwrittenActivities { get => Data.OverwrittenActivities ?? []; set => Data = Data with { OverwrittenActivities = value }; }

    /// <summary>Activities that joined without a new draw.</summary>
    public IReadOnlyList<int> OverwrittenActivitiesWithoutRandom
    {
        get => Data.OverwrittenActivitiesWithoutRandom ?? [];
        set => Data = Data with { OverwrittenActivitiesWithoutRandom = value };
    }

    /// <summary>Activities whose date was decided while playing; they come before others.</summary>
    public IReadOnlyList<int> PriorityActivities { get => Data.PriorityActivities ?? []; set => Data = Data with { PriorityActivities = value }; }

    /// <summary>How far the draw had come when the scene was shown last.</summary>
    public int SeedStepSinceLastLoad { get => Data.SeedStepSinceLastLoad; set => Data = Data with { SeedStepSinceLastLoad = value }; }

    /// <summary>Items that activities of the scene have already taken.</summary>
    public IReadOnlyList<int> UsedItems { get => Data.UsedItems ?? []; set => Data = Data with { UsedItems = value }; }

    private SavedData Data
    {
        get => SavedRecord.Read<SavedData>(Collection, scene) ?? new SavedData();
        set => SaveManager.SetPersistentVariable(Collection, scene, value with { Guid = SaveManager.GetPersistentVariableBase(Collection, scene)?.StringIdVariable });
    }

    /// <summary>Whether somebody was chosen for the present hour, so that a second visit meets them again.</summary>
    public bool IsCast { get => Data.IsCast; set => Data = Data with { IsCast = value }; }

    public void InsertPriorityActivities(IReadOnlyList<int> ids) => PriorityActivities = [.. ids, .. PriorityActivities];

    public void RemovePriorityActivities(IReadOnlyList<int> ids) => PriorityActivities = Without(PriorityActivities, ids);

    public void AddUsedItem(int itemId) => UsedItems = [.. UsedItems, itemId];

    /// <summary>These are asked to come, and nobody who was called in before.</summary>
    public void CallIn(IReadOnlyList<int> ids) => Data = Data with { OverwrittenActivities = ids, OverwrittenActivitiesWithoutRandom = null };

    /// <summary>A new hour has begun. Only those whom nobody has met yet still come first.</summary>
    public void ResetData() => Data = new SavedData { PriorityActivities = [.. PriorityActivities.Where(NActivitiesAppearDates.GetRecentlyChangedState)] };

    /// <summary>Takes out each number once.</summary>
    private static List<int> Without(IReadOnlyList<int> all, IReadOnlyList<int> ids)
    {
        var left = all.ToList();
        foreach (var id in ids)
            left.Remove(id);
        return left;
    }

    internal sealed class Variables() : SaveFamily(static () => NActivityDatabase.Scenes.Select(static scene => new VariableBase(Collection, scene.DataName, TypeData.Null)));

    private sealed record SavedData
    {
        public string? Guid { get; init; }

        public IReadOnlyList<int>? OverwrittenActivities { get; init; }

        public IReadOnlyList<int>? OverwrittenActivitiesWithoutRandom { get; init; }

        public IReadOnlyList<int>? PriorityActivities { get; init; }

        public int SeedStepSinceLastLoad { get; init; }

        public bool IsCast { get; init; }

        public IReadOnlyList<int>? UsedItems { get; init; }
    }
}
