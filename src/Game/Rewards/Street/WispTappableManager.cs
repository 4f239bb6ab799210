using Marivel.Game.Items;

namespace Marivel.Game.Rewards;

/// <summary>Decides what is found on the lawn, and hands it over.</summary>
public sealed class WispTappableManager : Component
{
    private readonly IReadOnlyList<RewardPreset> rewardsOptionList = Assets.Load<List<RewardPreset>>("Data/StreetRewards") ?? [];

    /// <summary>Draws by weight among what may be found today; null where that is nothing.</summary>
    public TappableReward? GenerateReward()
    {
        var offered = rewardsOptionList.Where(static preset => preset.IsInSeason && StoryCollectibles.Allow(preset)).ToList();
        return Draw(offered, static each => each.Weight) is { } preset && Draw(preset.Ammounts, static each => each.Weight) is { } amount
            ? new TappableReward(preset.InvetoryType, preset.ItemId, amount.Ammount, preset.Weight)
            : null;
    }

    /// <summary>It is the player's before anything is seen of it.</summary>
    /// <param name="origin">In the house's space.</param>
    public void GiveRewardAndSpawnParticleWithOrigin(Vector2 origin, TappableReward reward)
    {
        if (reward.InvetoryType == eInventoryType.Currency)
        {
            UICurrencyController.Grant(WispCurrencies.Numbered(reward.ItemId), reward.Ammount, origin);
            return;
        }
        if (InventoriesRecord.GetItemFromInventoryTypeAndId(reward.InvetoryType, reward.ItemId) is not { } item)
            return;
        item.AddPersistent(reward.Ammount);
        Zell.AudioManager.PlaySoundOneShotByName("Glint");
        FoundThing.Show(Treasures.IconOf(item), item.GetUnitsFromSaveManager(), origin);
    }

    /// <summary>Logs what comes up in a thousand draws, for those who weigh the treasures.</summary>
    public void TestingRandom()
    {
        const int draws = 1001;
        var rewards = Enumerable.Range(0, draws).Select(_ => GenerateReward()).OfType<TappableReward>().ToLookup(static each => each.ItemId);
        foreach (var (id, kind) in (ReadOnlySpan<(int, string)>)[
            (0, "SHELLS - normal"), (30, "Trash - normal"), (148, "COOKIES - seasonal"), (136, "CANDIES - seasonal"),
            (230, "NUTS AND BOLTS - collectible"), (237, "YUZU - collectible"), (243, "RED CUP - collectible"), (244, "DEBRIS - collectible")])
        {
            Log.Info($"<color=yellow>:::- {kind} {rewards[id].Count()} :::</color>");
            foreach (var reward in rewards[id])
            {
                Log.Info($"<color=lime>          Weight :::{reward.WeightForTesting}:::</color>");
                Log.Info($"<color=lime>          Ammount :::{reward.Ammount}:::</color>");
            }
        }
    }

    /// <summary>The lightest comes first; a draw that meets a sum exactly still belongs to it.</summary>
    private static T? Draw<T>(IReadOnlyList<T> all, Func<T, int> weigh)
        where T : class
    {
        var draw = Device.Current.Random.Next(Math.Max(1, all.Sum(weigh)));
        var total = 0;
        return all.OrderBy(weigh).FirstOrDefault(each => (total += weigh(each)) >= draw);
    }
}

/// <summary>What was drawn.</summary>
/// <param name="WeightForTesting">How likely that was.</param>
public sealed record TappableReward(eInventoryType InvetoryType, int ItemId, int Ammount, int WeightForTesting);

internal sealed class StreetPart() : ScenePart(static () => new SceneObject("Street").With(new WispTappableManager()));

public static class StreetAccess
{
    extension(MarivelGameManager)
    {
        public static WispTappableManager WispTappableManager => One.Of<WispTappableManager>()!;
    }
}
