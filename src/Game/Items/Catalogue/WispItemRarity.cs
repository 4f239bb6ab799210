namespace Marivel.Game.Items;

/// <summary>How seldom a piece is drawn.</summary>
public enum WispItemRarity
{
    Common = 0,
    Rare = 1,
    Epic = 2,
    Legendary = 3,
}
