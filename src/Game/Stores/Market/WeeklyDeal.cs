using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>Of the market's deals one is to be had at a time. Another one comes each Sunday at ten.</summary>
internal static class WeeklyDeal
{
    private const string DealTime = "VURIRE_DealTime", Shown = "VurIreSpecialDeal";
    private const int Hour = 10, DaysOfWeek = 7;

    public static DateTime NextDealTime => DatesManager.GetDate(DealTime);

    /// <summary>Whether it is time for another one, which is drawn when the player comes to see it.</summary>
    public static bool IsOver => NTimeManager.IsDue(NextDealTime, TimeSpan.FromDays(DaysOfWeek + 1));

    /// <summary>The position of the deal among the services of its store. Another one takes the place of one that is no longer there.</summary>
    public static int Current(NStoreObject store)
    {
        var preferences = Device.Current.Preferences;
        if (IsOver || store.GetService(preferences.GetInt(Shown)) is null)
        {
            // Never the same one twice in a row; the first one is the first.
            var next = NextDealTime == default ? 0 : Math.Max(0, preferences.GetInt(Shown)) + Device.Current.Random.Next(1, store.ServicesIds.Count);
            preferences.Set(Shown, next % store.ServicesIds.Count);
            var morning = NTimeManager.CurrentTime.AddHours(-Hour).Date;
            DatesManager.UpdateDate(DealTime, morning.AddDays(DaysOfWeek - (int)morning.DayOfWeek).AddHours(Hour));
        }
        return preferences.GetInt(Shown);
    }
}
