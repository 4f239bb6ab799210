namespace Marivel.Game.Items;

/// <summary>What a quest pays.</summary>
public enum QuestReward
{
    /// <summary>Coins.</summary>
    SoftCurrency = 0,

    /// <summary>Zirivova.</summary>
    HardCurrency = 1,

    /// <summary>A surprise piece of furniture.</summary>
    Other = 2,
}

/// <summary>The kinds of prizes, as the table of the wheel names them.</summary>
public enum WispRewards
{
    Coins = 0,

    /// <summary>Zirivova.</summary>
    Dollars = 1,
    BaseLootbox = 2,
    ClothesLootbox = 3,
}
