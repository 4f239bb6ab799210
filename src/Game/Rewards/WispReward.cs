using System.Text.Json.Serialization;
using Marivel.Game.Items;

namespace Marivel.Game.Rewards;

public enum WispRewardType
{
    RaraCoins = 0,
    Zirivova = 10,

    /// <summary>A surprise, as it comes in the partner's gift box.</summary>
    Lootbox = 20,

    /// <summary>One certain piece of furniture.</summary>
    Gacha = 30,

    /// <summary>Nothing hands these two out.</summary>
    Furniture = 40,
    Clothes = 50,
}

/// <summary>A reward that was planned ahead.</summary>
/// <param name="Icon">The name of the icon that stands for it.</param>
/// <param name="RewardId">The number of the piece for <see cref="WispRewardType.Gacha"/>.</param>
public sealed record WispReward(
    [property: JsonPropertyName("rewardType")] WispRewardType RewardType,
    int Amount,
    [property: JsonPropertyName("icon")] string Icon = "",
    int RewardId = 0)
{
    [JsonPropertyName("amount")]
    public int Amount { get; set; } = Amount;

    [JsonPropertyName("rewardId")]
    public int RewardId { get; set; } = RewardId;

    [JsonIgnore]
    public Prize Prize => RewardType switch
    {
        WispRewardType.RaraCoins => new MoneyPrize(WispCurrencies.RaraCoins, Amount),
        WispRewardType.Zirivova => new MoneyPrize(WispCurrencies.Vudevad, Amount),
        WispRewardType.Gacha when WispItemsDatabase.GetItemByID(RewardId) is { } item => new PiecePrize(item),
        WispRewardType.Gacha or WispRewardType.Lootbox => new SurprisePrize(),
        _ => new Prize(),
    };
}

/// <summary>Rewards in the order in which they are given.</summary>
public sealed record WispRewardList(params IReadOnlyList<WispReward> Rewards);
