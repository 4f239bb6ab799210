/*
 * Offers the save's lifetime counters as static properties of MarivelGameManager, each backed by a
 * persistent variable declared here. Reads and writes go straight to those variables, and adding
 * up is left to the callers. The start date fills itself in on first reading, and the number of
 * days since then is derived from it.
 */
namespace Marivel.Core;

/// <summary>What is counted over the life of a save.</summary>
public static class Counters
{
    /// <summary>
    /// AdjustSessionTracking keeps its launch number in a Preference that is also named
    /// TotalSessions, and does not touch this counter.
    /// </summary>
    private static readonly PersistentVariable<int> totalSessions = PersistentVariable.Of("User", "TotalSessions", 0);
    private static readonly PersistentVariable<int> totalAdsWatched = PersistentVariable.Of("User", "TotalAdsWatched", 0);
    private static readonly PersistentVariable<int> totalPremiumPurchases = PersistentVariable.Of("User", "TotalPremiumPurchases", 0);
    private static readonly PersistentVariable<int> totalSpecialDealsPurchases = PersistentVariable.Of("User", "TotalSpecialDealsPurchases", 0);
    /// <summary>
    /// Stored under the name UserDailyClaim; looking for TotalDaysPlayed in a save finds nothing.
    /// </summary>
    private static readonly PersistentVariable<int> totalDaysPlayed = PersistentVariable.Of("User", "UserDailyClaim", 0);
    /// <summary>
    /// The default DateTime stands for a start that has not been noted yet.
    /// </summary>
    private static readonly PersistentVariable<DateTime> gameStartDate = PersistentVariable.Of("Dates", "GameStartDate", default(DateTime));

    extension(MarivelGameManager)
    {
        public static int TotalSessions
        {
            get => totalSessions.Value;
            set => totalSessions.Value = value;
        }

        public static int TotalAdsWatched
        {
            get => totalAdsWatched.Value;
            set => totalAdsWatched.Value = value;
        }

        public static int TotalPremiumPurchases
        {
            get => totalPremiumPurchases.Value;
            set => totalPremiumPurchases.Value = value;
        }

        public static int TotalSpecialDealsPurchases
        {
            get => totalSpecialDealsPurchases.Value;
            set => totalSpecialDealsPurchases.Value = value;
        }

        public static int TotalDaysPlayed => totalDaysPlayed.Value;

        /// <summary>Set when it is first asked for.</summary>
        public static DateTime GameStartDate
        {
            get
            {
                // Reading may write: the first call stores the current time, and later calls
                // return that same date. Assigning the default date makes the next read begin
                // anew.
                if (gameStartDate.Value == default)
                    gameStartDate.Value = NTimeManager.CurrentTime;
                return gameStartDate.Value;
            }
            set => gameStartDate.Value = value;
        }

        // Whole spans of 24 hours, not calendar days: 47 hours after the start gives 1. On a save
        // without a start date this sets it and gives 0.
        public static int DaysSinceGameStart => (NTimeManager.CurrentTime - MarivelGameManager.GameStartDate).Days;
    }
}
