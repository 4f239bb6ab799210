using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;

namespace Marivel.Game.Shell;

/// <summary>Clothes for players of the sibling games.</summary>
public sealed partial class MarivelGameManager
{
    private const int OldEnough = 16;

    /// <summary>What was granted at this start and is to be told.</summary>
    public static IReadOnlyList<CrossPromoRedeemData> ValidCrossPromoDatas => Instance?.granted ?? [];

    private List<CrossPromoRedeemData> granted = [];

    public IReadOnlyList<CrossPromoRedeemData> CrossPromoRedeemDataList { get; init; } = [];

    /// <summary>Notes whether the first sibling game is found.</summary>
    public void CheckApp() => After(1, static () => Log.Info($"{default(InstalledAppEnum)}: {GetAppInfo.CheckInstalledApp(default)}"));

    private void CheckAppsForCrossPromo()
    {
        if (Preferences.GetInt("PlayerAge") < OldEnough)
            return;
        granted = [.. CrossPromoRedeemDataList.Where(static gift => GetAppInfo.CheckInstalledApp(gift.App)).Where(Grant)];
    }

    /// <summary>Gives what is missing. True if nothing of it was owned before.</summary>
    private static bool Grant(CrossPromoRedeemData gift)
    {
        var rewards = gift.RewardIds.Select(Cloth).OfType<InventoryItemBase>().ToList();
        var missing = rewards.FindAll(static cloth => cloth.GetUnitsFromSaveManager() <= 0);
        foreach (var cloth in missing)
            cloth.AddPersistent(1);
        return missing.Count == rewards.Count;
    }

    private static InventoryItemBase? Cloth(string name)
    {
        var clothes = InventoriesRecord.GetInventoryDictionary(eInventoryType.CharacterCloth)?.InventoryObjects;
        var found = clothes?.FirstOrDefault(each => each.ObjectName.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (found is null)
            Log.Error($"There is no cloth '{name}' to give away.");
        return found;
    }
}
