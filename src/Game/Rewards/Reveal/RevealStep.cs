using Marivel.Game.Items;

namespace Marivel.Game.Rewards;

/// <summary>One of the things that are revealed in turn.</summary>
internal abstract record RevealStep
{
    public abstract string Name { get; }

    public abstract RarityData Colours { get; }

    /// <summary>How many stars it has; none where rarity means nothing.</summary>
    public virtual int Stars => 0;

    public virtual bool IsLegendary => false;
}

internal sealed record MoneyStep(WispCurrencies Currency, int Amount) : RevealStep
{
    public override string Name => L(Currency == WispCurrencies.RaraCoins ? "ItemBFD_Coins_Reward" : "ItemBFD_Vudevad_Reward", $"{Amount}");

    public override RarityData Colours => RarityData.Of(Currency == WispCurrencies.RaraCoins ? WispItemRarity.Legendary : WispItemRarity.Epic);
}

internal sealed record PieceStep(WispItemData Item) : RevealStep
{
    public override string Name => L(Item.NameKey);

    public override RarityData Colours => RarityData.Of(Item.Rarity);

    public override int Stars => (int)Item.Rarity + 1;

    public override bool IsLegendary => Item.Rarity == WispItemRarity.Legendary;
}

internal sealed record ClothStep(ProductObject Cloth) : RevealStep
{
    public override string Name => L(Cloth.NameKey == "" ? Cloth.Name : Cloth.NameKey);

    public override RarityData Colours => RarityData.Of(WispItemRarity.Common);
}
