using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>Something that the player is given: it knows its icon, its words, and how it is handed over. By itself it is a surprise box with nothing in it.</summary>
public record Prize
{
    private const string Box = "gift";

    /// <summary>The name of the icon that stands for it.</summary>
    public virtual string Icon => Box;

    /// <summary>What players call it.</summary>
    public virtual string Words => L("Reward_Box");

    /// <summary>Gives the colours in which it is revealed.</summary>
    public virtual WispItemRarity Rarity => WispItemRarity.Common;

    /// <summary>What is seen of it where it can be won: boxes stay closed.</summary>
    /// <param name="size">Of its icon; boxes and furniture take more room.</param>
    public virtual Control Picture(float size) => Icon == Box
        ? new Thing(Pictures.Find("honey-gift-closed")) { Width = 1.25f * size, Height = 1.1f * size, BlocksTouches = false }
        : new Icon(Icon, size) { Floats = true };

    /// <summary>It is the player's when this returns.</summary>
    /// <param name="from">Where money sets off, in the house's space. Without it nothing flies, and nothing opens.</param>
    public virtual void Give(Vector2? from)
    {
    }
}

public sealed record MoneyPrize(WispCurrencies Currency, int Amount) : Prize
{
    public override string Icon => Currency.Icon;

    public override string Words => L(
        Currency != WispCurrencies.RaraCoins ? "ItemBFD_Vudevad_Reward" : IsFew ? "Reward_FewCoins" : "ItemBFD_Coins_Reward", Wording.Amount(Amount));

    public override WispItemRarity Rarity => Currency == WispCurrencies.RaraCoins ? WispItemRarity.Legendary : WispItemRarity.Epic;

    /// <summary>Arabic has a plural of its own for what ends in 3 to 10, also after hundreds.</summary>
    private bool IsFew => Amount % 100 is >= 3 and <= 10;

    public override void Give(Vector2? from)
    {
        if (from is { } place)
            UICurrencyController.Grant(Currency, Amount, place);
        else
            UICurrencyController.Grant(Currency, Amount);
    }
}

/// <summary>Furniture, a wallpaper or a floor.</summary>
public sealed record PiecePrize(WispItemData Item) : Prize
{
    public override string Words => L(Item.NameKey);

    public override WispItemRarity Rarity => Item.Rarity;

    public override Control Picture(float size) =>
        new Thing(Item.Icon) { Border = Item.IconBorder, Width = 1.8f * size, Height = 1.18f * size, BlocksTouches = false };

    public override void Give(Vector2? from)
    {
        Item.GetInventoryItem().AddPersistent(1);
        if (from is null)
            Item.CountAsNew();
        else
            ItemBFD.Reveal(reveal => reveal.SetupItems([Item]));
    }
}

/// <summary>Something to wear.</summary>
public sealed record ClothPrize(ProductObject Cloth) : Prize
{
    public override string Icon => "shirt";

    public override string Words => L(Cloth.NameKey == "" ? Cloth.Name : Cloth.NameKey);

    public override void Give(Vector2? from)
    {
        Cloth.GetInventoryItem()!.AddPersistent(1);
        if (from is not null)
            ItemBFD.Reveal(reveal => reveal.SetupCharacterItems([Cloth]));
    }
}

/// <summary>A piece as it comes in the partner's gift box.</summary>
public sealed record SurprisePrize : Prize
{
    public override void Give(Vector2? from) => new PiecePrize(MarivelGameManager.IdleLoopManager.GetLootboxItem()).Give(from);
}
