using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;

namespace Marivel.Tests.Items;

/// <summary>
/// Plays months of twenty minutes a day by the balance tables: what a day brings without short breaks,
/// and what players take from the shop at noon and in the evening.
/// </summary>
public sealed class PurseTests
{
    private const int Players = 30, Days = 30, LastLevel = 9;
    private const int GiftBoxes = 4, Quests = 3, Games = 6, CoinsOfGame = 50, CoinsInDailyBox = 50;

    [Fact]
    public void A_month_of_play_has_always_something_to_wish_for()
    {
        using var play = new Play();
        play.Do(() =>
        {
            TutorialManager.ForceFinish(TutorialKeys.TutorialEnded);
            var months = Enumerable.Range(0, Players).Select(_ => new Player().Play()).ToArray();
            Assert.InRange(months.Average(static month => month.DayOfLastLevel), 21, 26);
            // Later most pieces are owned.
            for (var day = 0; day < 20; day++)
                Assert.InRange(months.Average(month => month.Evenings[day]), 0, 1000);
        });
    }

    private sealed class Player
    {
        private readonly List<WispItemData> owned = [.. Assets.Load<NShowroomData>("Rooms/Starter")!.Layout.Items()];
        private int coins = UICurrencyController.RaraCoins, zirivova = UICurrencyController.Dollars, rooms = 1, daysOfQuests;

        /// <summary>From one visit to the next.</summary>
        private static readonly TimeSpan[] visits = [TimeSpan.FromHours(17), TimeSpan.FromHours(7)];

        private static WispBalanceManager Balance => MarivelGameManager.BalanceManager;

        private static LevelInfoDefinition Level => Balance.LevelInfo[LevelProgression.PlayerLevel];

        private static Random Random => Device.Current.Random;

        public (int DayOfLastLevel, int[] Evenings) Play()
        {
            (LevelProgression.PlayerLevel, LevelProgression.PlayerExperience) = (1, 0);
            var (reached, evenings) = (Days + 1, new int[Days]);
            for (var day = 0; day < Days; day++)
            {
                Earn(day);
                foreach (var visit in visits)
                {
                    NTimeManager.OverwrittenTime += visit;
                    // The showpiece of each offer is only a short break away.
                    Own(new FurnitureOffer().Current()[^1]);
                    Spend();
                }
                evenings[day] = coins;
                if (LevelProgression.PlayerLevel == LastLevel)
                    reached = Math.Min(reached, day + 1);
            }
            return (reached, evenings);
        }

        private void Earn(int day)
        {
            for (var box = day == 0 ? -Balance.IdleBoxTimersTutorial.Length : 0; box < GiftBoxes; box++)
                OpenBox(Random.Next(Level.MinGachaCoins, Level.MaxGachaCoins));
            foreach (var quest in QuestDatabase.GetRandomQuests(Quests))
                Receive(
                    $"{quest.Reward}",
                    quest.Reward == QuestReward.SoftCurrency ? (int)(quest.RewardAmount * Level.QuestsRewardModifier) : quest.RewardAmount,
                    quest.ExperienceGained);
            var bonus = Balance.SpecialQuestRewards[1 + daysOfQuests++ % Balance.SpecialQuestRewards.Count];
            Receive($"{bonus.RewardType}", bonus.RewardAmount, bonus.Experience);
            var gift = DailyRewardsManager.Rewards[day % DailyRewardsManager.Rewards.Count];
            Receive($"{gift.RewardType}", gift.Amount);
            var slices = Balance.SpinningWheelRewards.Values.ToArray();
            var slice = slices[Math.Max(0, Odds.Find(slices.Select(static each => each.Probability), Random.NextSingle()))];
            Receive($"{slice.RewardType}", slice.RewardAmount);
            coins += Games * CoinsOfGame;
            LevelProgression.AddExperience(Balance.XPData["NewMemory"].Experience);
        }

        private void Receive(string what, int amount, int experience = 0)
        {
            LevelProgression.AddExperience(experience);
            if (what is "SoftCurrency" or "RaraCoins" or "Coins")
                coins += amount;
            else if (what is "HardCurrency" or "Zirivova" or "Dollars")
                zirivova += amount;
            else if (what is "Lootbox")
                OpenBox(CoinsInDailyBox);
            else if (what is "Other" or "BaseLootbox")
                Own(WispItemsDatabase.GetRandomUnlockedItem([])!);
        }

        private void OpenBox(int money)
        {
            coins += money;
            zirivova += LootboxManager.DollarReward;
            Own(WispItemsDatabase.GetRandomUnlockedItem([])!);
        }

        /// <summary>Now and then buys a room, and then furniture as long as any can be paid that not every room has.</summary>
        private void Spend()
        {
            if (Balance.RoomPrices[rooms + 1] is { } price && price <= zirivova && Random.Next(2) == 0)
            {
                zirivova -= price;
                rooms++;
                LevelProgression.AddExperience(Balance.XPData["NewRoom"].Experience);
            }
            while (Affordable() is { Length: > 0 } wishes)
            {
                var wish = wishes[Random.Next(wishes.Length)];
                (coins, zirivova) = (coins - wish.Row.Coins, zirivova - wish.Row.Gems);
                Own(wish);
            }
        }

        private WispItemData[] Affordable() =>
            [.. new FurnitureOffer().Current()[..^1].Where(item => item.Row.Coins <= coins && item.Row.Gems <= zirivova && owned.Count(each => each == item) < rooms)];

        private void Own(WispItemData item)
        {
            owned.Add(item);
            LevelProgression.AddExperience(item.Row.Experience);
        }
    }
}
