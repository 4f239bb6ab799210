using Marivel.Look.Art;

namespace Marivel.Game.Items;

/// <summary>The colours that tell how rare a piece is.</summary>
/// <param name="Main">Of frames and sparkles.</param>
/// <param name="Rays">Of the light behind what is revealed.</param>
/// <param name="Edge">Of what lies under it.</param>
public sealed record RarityData(WispItemRarity Rarity, SKColor Main, SKColor Rays, SKColor Edge)
{
    private static readonly RarityData[] all =
    [
        new(WispItemRarity.Common, Palette.Sky, Palette.Azure.Pale(0.3f), Palette.Azure),
        new(WispItemRarity.Rare, Palette.Mint, Palette.Teal.Pale(0.3f), Palette.Teal),
        new(WispItemRarity.Epic, Palette.Lilac, Palette.Violet.Pale(0.2f), Palette.Violet),
        new(WispItemRarity.Legendary, Palette.Butter, Palette.Sunny.Pale(0.45f), Palette.Coral),
    ];

    public static RarityData Of(WispItemRarity rarity) => Array.Find(all, each => each.Rarity == rarity) ?? all[0];
}
