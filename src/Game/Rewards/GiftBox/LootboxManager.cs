using Marivel.Game.Items;

namespace Marivel.Game.Rewards;

/// <summary>Hands boxes over: what they hold is owned at once, and revealed then.</summary>
public sealed class LootboxManager : Component
{
    /// <summary>Garments that the player could still get from a box.</summary>
    public int SpecialClothingLeft => 0;

    /// <summary>Furniture for the player's level.</summary>
    /// <param name="prizes">How many pieces.</param>
    /// <param name="offerAd">Whether a short break may bring one more.</param>
    public void OpenRandomLootbox(int prizes, int coins, int dollars, bool offerAd)
    {
    }

    /// <summary>Furniture of one surprise set.</summary>
    /// <inheritdoc cref="OpenRandomLootbox"/>
    public void OpenLootbox(WispSetData itemSet, int prizes, int coins, bool offerAd)
    {
    }

    /// <summary>Clothes that the player doesn't own yet; furniture where too few are left.</summary>
    public void OpenRandomClothing(int prizes)
    {
    }
}
