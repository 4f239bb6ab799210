using Marivel.Game;
using Marivel.Game.Dates;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;

namespace Marivel.Tests.House;

/// <summary>Does everything that changes the house, and always something else before that is over.</summary>
public sealed class WildHouseTests
{
    private const int Deeds = 130, Theatre = 2;

    /// <summary>In seconds: in the middle of any animation, and after it.</summary>
    private static readonly double[] pauses = [0, 0.05, 0.1, 0.2, 0.35, 0.7, 1.5], frames = [1 / 30.0, 1 / 30.0, 0.25, 0.5];

    /// <summary>What leads on, where a hundred other buttons lead astray.</summary>
    private static readonly HashSet<string> ways = ["Buy", "Exit_Stay", "LeaveNow", "Item", "up", "down", "next", "back", "Edit_Done", "Load", "Sell"];

    private static readonly Action[] beginnings =
    [
        static () => MarivelGameManager.House!.BuyRoom(),
        static () => MarivelGameManager.House!.BuyRoom(),
        static () => MarivelGameManager.House!.BuyRoom(),
        static () => EditModePopup.OpenWith(null),
        static () => EditModePopup.OpenWith(null),
        static () => EditModePopup.OpenWith(null),
        static () => EditModePopup.OpenWith(null),
        static () => MarivelGameManager.House!.LoadHouseFloor(1 - MarivelGameManager.House!.CurrentFloor),
        static () => Zell.PopUp.Open(MapPopup.Name),
        static () => Zell.PopUp.Open(FurnitureTruckPopup.Name),
        static () => One.Of<DateManager>()!.Visit(EventRoomDataDatabase.Rooms[0]),
        static () => MinigamesManager.LaunchMinigame("BoxDelivery"),
        static () => NSceneManager.ChangeToScene(Theatre),
        static () => CodeWord.Find(nameof(RerollHouseGuests))!.Act(),
    ];

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 4)]
    [InlineData(3, 6)]
    public void Only_who_furnishes_a_room_changes_it_and_nothing_is_lost(int seed, int rooms)
    {
        var random = new Random(seed);
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(() =>
        {
            LevelProgression.XPMultiplier = 0;
            UICurrencyController.Dollars = 3000;
            for (var more = 1; more < rooms; more++)
                MarivelGameManager.CreateNewRoom(resetActivities: true);
            MarivelGameManager.House!.ShowAnew();
        });
        var before = game.Rooms();
        for (var deed = 0; deed < Deeds; deed++)
        {
            var furnishes = Furnishes();
            var what = Act();
            game.FrameSeconds = Any(frames);
            game.Pass(Any(pauses));
            var now = game.Rooms();
            Assert.Equal((what, ""), (what, game.Faults()));
            if (!furnishes && !Furnishes())
                Assert.Equal(before, now.Take(before.Length));
            else
                Assert.InRange(before.Zip(now).Count(static room => room.First != room.Second), 0, 1);
            before = now;
        }

        bool Furnishes() => game.Ask(static () => Zell.PopUp.IsOpen(EditModePopup.Name));

        string Act()
        {
            if (random.Next(4) > 0 && game.Ask(static () => MarivelGameManager.House!.MayChange && !Zell.PopUp.IsAnyPopupOpen()))
            {
                var beginning = random.Next(beginnings.Length);
                game.Do(beginnings[beginning]);
                return $"beginning {beginning}";
            }
            if (random.Next(3) == 0)
            {
                for (var times = random.Next(3); times > 0; times--)
                {
                    game.Strike(Key.Escape);
                    game.Pass(Any(pauses[1..5]));
                }
                game.Strike(Key.Escape);
                return "Escape";
            }
            if (random.Next(12) == 0)
            {
                game.Clock.Start += game.Clock.Now.Date.AddHours(game.Clock.Now.Hour + 1) - game.Clock.Now;
                return "hour";
            }
            var buttons = game.Ask(Buttons);
            if (buttons.Length == 0)
                return "nothing";
            if (random.Next(4) > 0 && buttons.Where(static button => ways.Contains(button.Name)).DistinctBy(static button => button.Name).ToArray() is { Length: > 0 } leading)
                buttons = leading;
            var (name, place) = Any(buttons);
            game.Click(place.X, place.Y);
            return name;
        }

        T Any<T>(T[] all) => all[random.Next(all.Length)];
    }

    /// <summary>All that can be pressed, but not the way out of the game.</summary>
    private static (string Name, Vector2 Place)[] Buttons() =>
    [
        .. Scenes.FindAll<Button>().Where(static button => button.IsInteractable && button.Name != "Exit_Leave")
            .Select(static button => (button, new Vector2(button.OnScreen.MidX, button.OnScreen.MidY)))
            .Where(static each => Pointer.Under(each.Item2) is [var top, ..] && (top == each.button || top.IsBelow(each.button)))
            .Select(static each => (each.button.Name, each.Item2)),
    ];
}
