using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Rewards;

/// <summary>Gives clothes to players of the sibling games.</summary>
public sealed class SiblingGifts : Component, IAnnouncement
{
    /// <summary>What was granted at this start and is to be told.</summary>
    public IReadOnlyList<CrossPromoRedeemData> Granted { get; private set; } = [];

    string IAnnouncement.Window => "DetectAppPromoPopup";

    StartState IAnnouncement.Step => StartState.CrossPromoCheck;

    bool IAnnouncement.IsDue() => Granted.Count > 0;

    protected override void OnFirstFrame()
    {
        if (CCPA.IsOfAge && Assets.Load<List<CrossPromoRedeemData>>("Data/SiblingGifts") is { } gifts)
            Granted = [.. gifts.Where(static gift => GetAppInfo.CheckInstalledApp(gift.App)).Where(Grant)];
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

internal sealed class SiblingPart() : ScenePart(static () => new SceneObject("Siblings").With(new SiblingGifts()));

public static class SiblingAccess
{
    extension(MarivelGameManager)
    {
        /// <summary>What was granted at this start and is to be told.</summary>
        public static IReadOnlyList<CrossPromoRedeemData> ValidCrossPromoDatas => One.Of<SiblingGifts>()?.Granted ?? [];
    }
}
