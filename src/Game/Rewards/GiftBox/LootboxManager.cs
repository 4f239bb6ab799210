using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Game.Rewards;

/// <summary>Hands boxes over: what they hold is owned at once, and revealed then.</summary>
public sealed class LootboxManager : Component
{
    private static readonly float[] dollarsProbabilities = [0.75f, 0.2f, 0.05f];
    private static readonly int[] dollarRewards = [1, 0, 2];

    /// <summary>A draw of the little Zirivova that lie in a box.</summary>
    public static int DollarReward => dollarRewards[Odds.Find(dollarsProbabilities, Device.Current.Random.NextSingle()) is var drawn and >= 0 ? drawn : 1];

    /// <summary>Garments that the player could still get from a box.</summary>
    public int SpecialClothingLeft => Wardrobe.ForDraws().Count;

    /// <summary>Furniture for the player's level.</summary>
    /// <param name="prizes">How many pieces.</param>
    /// <param name="offerAd">Whether a short break may bring one more.</param>
    public void OpenRandomLootbox(int prizes, int coins, int dollars, bool offerAd)
    {
        var items = Give(prizes, MarivelGameManager.IdleLoopManager.GetLootboxItem);
        MarivelGameManager.House?.FocusOnCurrentRoom();
        ItemBFD.Reveal(reveal =>
        {
            reveal.SetupItems(items, offerAd: offerAd);
            reveal.WithMoney(coins, dollars);
        });
    }

    /// <summary>Furniture of one surprise set.</summary>
    /// <inheritdoc cref="OpenRandomLootbox"/>
    /// <param name="from">Where the box stood until now, in the house's space.</param>
    /// <param name="seen">Runs once the reveal was left.</param>
    public void OpenLootbox(WispSetData itemSet, int prizes, int coins, bool offerAd, Vector2? from = null, Action? seen = null)
    {
        var items = Give(prizes, () => MarivelGameManager.IdleLoopManager.GetGachaItem(itemSet));
        ItemBFD.Reveal(reveal =>
        {
            reveal.SetupItems(items, coins, 0, offerAd, itemSet);
            reveal.WithMoney(coins, 0);
            if (from is { } place)
                reveal.BringBoxFrom(place);
        }, seen);
    }

    /// <summary>Clothes; furniture where too few are left.</summary>
    public void OpenRandomClothing(int prizes)
    {
        if (GiveClothes(prizes) is not { } clothes)
        {
            OpenRandomLootbox(prizes, 0, 0, offerAd: false);
            return;
        }
        ItemBFD.Reveal(reveal =>
        {
            reveal.SetupCharacterItems(clothes);
            reveal.OpenIAP = true;
        });
    }

    /// <summary>What <see cref="OpenRandomClothing"/> gives, without a show.</summary>
    public void GiveRandomCloth()
    {
        if (GiveClothes(1) is null)
            new SurprisePrize().Give(from: null);
    }

    /// <summary>Null where too few are left.</summary>
    private static ProductObject[]? GiveClothes(int prizes)
    {
        var clothes = Wardrobe.ForDraws().ToArray();
        if (clothes.Length < prizes)
        {
            Log.Info("No clothing items left in special store, gifting normal lootbox");
            return null;
        }
        Device.Current.Random.Shuffle(clothes);
        var chosen = clothes[..prizes];
        foreach (var cloth in chosen)
            cloth.GetInventoryItem()!.AddPersistent(1);
        return chosen;
    }

    private static List<WispItemData> Give(int prizes, Func<WispItemData> draw)
    {
        List<WispItemData> items = [.. Enumerable.Range(0, prizes).Select(_ => draw())];
        foreach (var item in items)
            item.GetInventoryItem().AddPersistent(1);
        return items;
    }
}
