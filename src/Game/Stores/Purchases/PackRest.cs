using static Marivel.Game.Stores.IAP_Product;

namespace Marivel.Game.Stores;

/// <summary>Packs cost nothing but patience: after one of them all rest until midnight, and those of Zirivova for longer.</summary>
internal static class PackRest
{
    private static readonly DayWait any = new(PersistentVariable.Of("IAPData", "NextPack", default(DateTime)));

    /// <summary>The smallest one is there on the second day, while it holds twice as much.</summary>
    private static readonly IReadOnlyList<DayWait> zirivova =
    [
        Rest("NextPack1", 7, first: 1),
        Rest("NextPack2", 30, first: 30),
        Rest("NextPack3", 90, first: 90),
        Rest("NextPack4", 365, first: 365),
    ];

    /// <summary>When the pack is to be had again, or null if it is now. Testers never wait.</summary>
    public static DateTime? Until(IAP_Product product)
    {
        if (Device.Current.Debug)
            return null;
        var until = PlaceOf(product) is { } place && zirivova[place].Next > any.Next ? zirivova[place].Next : any.Next;
        return until > NTimeManager.CurrentTime ? until : null;
    }

    public static void Begin(IAP_Product product, DateTime offeredOn)
    {
        any.Begin(offeredOn);
        if (PlaceOf(product) is { } place)
            zirivova[place].Begin(offeredOn);
    }

    /// <param name="first">How many days it rests the first time, from the first start on.</param>
    private static DayWait Rest(string name, int days, int first)
    {
        var next = PersistentVariable.Of("IAPData", name, default(DateTime));
        return new(() => next.Value == default ? MarivelGameManager.GameStartDate.Date.AddDays(first) : next.Value, midnight => next.Value = midnight, days);
    }

    /// <summary>Among the packs of Zirivova. Those with twice as much share the rest of the others.</summary>
    private static int? PlaceOf(IAP_Product product) => product switch
    {
        >= pack1 and <= pack4 => product - pack1,
        >= pack1promo and <= pack4promo => product - pack1promo,
        _ => null,
    };
}
