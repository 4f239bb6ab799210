namespace Marivel.Game.Items;

/// <summary>The furniture catalogue. Of equals the first in the catalogue's order is found.</summary>
public static partial class WispItemsDatabase
{
    public const string Asset = "WispItems/WispItemsDatabase";

    private static readonly PerRun<Catalogue> catalogue = new(() => new Catalogue());

    /// <summary>All sets in authored order.</summary>
    public static IReadOnlyList<WispSetData> Sets => catalogue.Value.Sets;

    public static List<WispItemData> GetAllItems() => [.. catalogue.Value.Items];

    public static List<T> GetAllItemsOfType<T>()
        where T : WispItemData => [.. catalogue.Value.Items.OfType<T>()];

    public static WispSetData? GetSetByID(int id) => Sets.FirstOrDefault(set => set.ID == id);

    public static WispSetData? GetSetByUniqueID(string id) => Sets.FirstOrDefault(set => set.UniqueID == id);

    public static WispSetData? GetSetByName(string name) => Sets.FirstOrDefault(set => set.DataName == name);

    public static WispItemData? GetItemByID(int id) => catalogue.Value.ByNumber.GetValueOrDefault(id);

    /// <param name="id">32 digits without hyphens.</param>
    public static WispItemData? GetItemByUniqueID(string? id) => catalogue.Value.ById.GetValueOrDefault(id ?? "");

    /// <summary>Nothing ever leaves the catalogue, so what is missing has yet to come: another machine of the player's has a newer game.</summary>
    public static bool IsOfLaterVersion(string id) => Guid.TryParse(id, out _) && GetItemByUniqueID(id) is null;

    public static WispItemData? GetItemByGuid(Guid id) => GetItemByUniqueID(id.ToString("N"));

    /// <summary>The first piece with this in its name, even if a later one has the very name.</summary>
    public static WispItemData? GetItemByName(string name) =>
        catalogue.Value.Items.FirstOrDefault(item => item.DataName.Contains(name, StringComparison.Ordinal));

    public static List<WispItemData> FindItemsByTag(ItemTag tag) => [.. catalogue.Value.Items.Where(item => item.Tags.Contains(tag))];

    /// <summary>The normal sets that are out and ask for just this level.</summary>
    public static List<WispSetData> GetLevelSets(int level) => NormalSets(set => set.PlayerLevelRequired == level);

    /// <summary>The normal sets that are out and ask for no more than this level.</summary>
    public static List<WispSetData> GetUnlockedSets(int level) => NormalSets(set => set.PlayerLevelRequired <= level);

    public static List<WispItemData> GetLevelItems(int level) => [.. GetLevelSets(level).SelectMany(set => set.Items)];

    public static List<WispSetData> GetAllGachaSets() => [.. Sets.Where(set => set.SetType == WispSetType.Gacha && set.ReadyForBuild)];

    /// <summary>The gacha sets whose time of the year it is.</summary>
    public static List<WispSetData> GetDateReadyGachaSets()
    {
        var now = NTimeManager.CurrentTime;
        return [.. GetAllGachaSets().Where(set => set.DateModifier.TimeInRange(now))];
    }

    /// <summary>The gacha sets whose time of the year it is or has just been; all if there is none.</summary>
    public static List<WispSetData> GetTimelyGachaSets()
    {
        const int monthsAfterBegin = 2;
        var now = NTimeManager.CurrentTime;
        var all = GetAllGachaSets();
        var timely = all.FindAll(set => set.DateModifier.TimeInRange(now)
            || (set.DateModifier.GetStartDate() is var start && start >= now.AddMonths(-monthsAfterBegin) && start < now.Date));
        return timely.Count > 0 ? timely : all;
    }

    private static List<WispSetData> NormalSets(Func<WispSetData, bool> holds) => [.. Sets.Where(set => set.IsBuildableNormalSet && holds(set))];

    private sealed record SetList(IReadOnlyList<string> Sets);

    private sealed class Catalogue
    {
        public Catalogue()
        {
            if (Assets.Load<SetList>(Asset) is not { } list)
                Log.Error($"WispItemsDatabase doesn't exist in Assets/Resources/{Asset}.asset");
            else
                Sets = [.. list.Sets.Select(Assets.Load<FurnitureSetRow>).OfType<FurnitureSetRow>().Select(row => new WispSetData(row))];
            Items = [.. Sets.SelectMany(set => set.Items)];
            foreach (var item in Items)
            {
                ByNumber.TryAdd(item.ID, item);
                ById.TryAdd(item.UniqueID, item);
            }
        }

        public IReadOnlyList<WispSetData> Sets { get; } = [];

        public IReadOnlyList<WispItemData> Items { get; }

        public Dictionary<int, WispItemData> ByNumber { get; } = [];

        public Dictionary<string, WispItemData> ById { get; } = [];
    }
}
