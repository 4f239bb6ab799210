using static Marivel.Game.Stores.IAP_Product;

namespace Marivel.Game.Stores;

/// <summary>Packs cost nothing but patience: after one of them all rest until midnight, and those of Zirivova for longer.</summary>
internal static class PackRest
{
    private static readonly PersistentVariable<DateTime> any = PersistentVariable.Of("IAPData", "NextPack", default(DateTime));

    /// <summary>How many days they rest, the first time from the first start on. The smallest one is there on the second day, while it holds twice as much.</summary>
    private static readonly IReadOnlyList<(int First, int Days, PersistentVariable<DateTime> Next)> zirivova =
    [
        (1, 7, PersistentVariable.Of("IAPData", "NextPack1", default(DateTime))),
        (30, 30, PersistentVariable.Of("IAPData", "NextPack2", default(DateTime))),
        (90, 90, PersistentVariable.Of("IAPData", "NextPack3", default(DateTime))),
        (365, 365, PersistentVariable.Of("IAPData", "NextPack4", default(DateTime))),
    ];

    /// <summary>When the pack is to be had again, or null if it is now. Testers never wait.</summary>
    public static DateTime? Until(IAP_Product product)
    {
        if (Device.Current.Debug)
            return null;
        var day = Still(any.Value, 1);
        if (PlaceOf(product) is not { } place)
            return day;
        var (first, days, next) = zirivova[place];
        var own = next.Value == default ? Still(MarivelGameManager.GameStartDate.Date.AddDays(first), first) : Still(next.Value, days);
        return own > day || day is null ? own : day;
    }

    public static void Begin(IAP_Product product)
    {
        var today = NTimeManager.CurrentTime.Date;
        any.Value = today.AddDays(1);
        if (PlaceOf(product) is { } place)
            zirivova[place].Next.Value = today.AddDays(zirivova[place].Days);
    }

    private static DateTime? Still(DateTime moment, int days) => NTimeManager.IsDue(moment, TimeSpan.FromDays(days)) ? null : moment;

    /// <summary>Among the packs of Zirivova. Those with twice as much share the rest of the others.</summary>
    private static int? PlaceOf(IAP_Product product) => product switch
    {
        >= pack1 and <= pack4 => product - pack1,
        >= pack1promo and <= pack4promo => product - pack1promo,
        _ => null,
    };
}
