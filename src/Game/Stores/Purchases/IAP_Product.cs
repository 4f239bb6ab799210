namespace Marivel.Game.Stores;

/// <summary>The packs. Their names stand in statistics.</summary>
public enum IAP_Product
{
    none = 0,
    pack1 = 1,
    pack2 = 2,
    pack3 = 3,
    pack4 = 4,
    specialdeal1 = 5,
    specialdeal2 = 6,
    specialdeal3 = 7,

    /// <summary>The same as the first pack with twice the Zirivova, and so on.</summary>
    pack1promo = 8,
    pack2promo = 9,
    pack3promo = 10,
    pack4promo = 11,
    specialdeal4 = 12,
    specialdeal5 = 13,
    specialdeal6 = 14,
}
