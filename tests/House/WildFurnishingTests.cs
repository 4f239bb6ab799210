using Marivel.Game.Core;
using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Shell;

namespace Marivel.Tests.House;

/// <summary>Furnishes like somebody who throws things about and leaves whenever they like.</summary>
public sealed class WildFurnishingTests
{
    private const int Visits = 40;

    [Fact]
    public void No_piece_is_ever_lost_or_doubled()
    {
        var random = new Random(1);
        var game = Home.Of(1);
        game.Pass(2);
        game.Do(() =>
        {
            MarivelGameManager.CreateNewRoom(resetActivities: true);
            foreach (var item in WispItemsDatabase.GetAllItems().Where(static item => item.ID % 4 == 0))
                item.GetInventoryItem().AddPersistent(2);
        });
        for (var visit = 0; visit < Visits; visit++)
        {
            game.Do(static () => MarivelGameManager.BottomController.OpenEditMode());
            game.Pass(1);
            for (var deed = random.Next(10); deed > 0; deed--)
                Throw();
            var way = new[] { "Close", "Edit_Done", "Escape", "quit" }[random.Next(4)];
            if (way == "quit")
            {
                var save = game.Save();
                game.Dispose();
                game = Play.From(save, at: $"2024-03-{6 + visit / 24:00} {visit % 24:00}:10");
            }
            else if (way == "Escape" || game.Ask(static () => Scenes.Find<ZellSayDialog>() is not null))
                game.Do(static () => Zell.PopUp.CloseAll());
            else
                game.Click(way);
            game.Pass(2);
            Assert.Equal("", game.Ask(Miscounted));
        }
        Assert.DoesNotContain(game.Log, static line => line.Text.Contains("Exception"));
        game.Dispose();

        void Throw()
        {
            var things = game.Ask(static () => MarivelGameManager.House!.SelectedRoom.Pieces.Select(static piece => Camera.Main.ScreenPoint(piece.Owner.WorldPosition + piece.Middle))
                .Concat(Scenes.FindAll<Button>().Where(static button => button.IsActive && button.Name is "Item" or "back" or "next").Select(static button => new Vector2(button.OnScreen.MidX, button.OnScreen.MidY))).ToArray());
            var from = things[random.Next(things.Length)];
            var to = random.Next(3) == 0 ? from : new Vector2(random.Next(1920), random.Next(1080));
            game.Do(() => Pointer.Move(from));
            game.Frame();
            game.Do(() => Pointer.Press(from));
            game.Pass(random.NextDouble() / 2);
            game.Do(() => Pointer.Move(to));
            game.Pass(random.NextDouble() / 4);
            if (random.Next(10) > 0)
                game.Do(() => Pointer.Release(to));
            game.Pass(random.NextDouble() / 2);
        }
    }

    /// <summary>Pieces of which the stock counts more or fewer in the rooms than there are.</summary>
    private static string Miscounted()
    {
        var standing = MarivelGameManager.RoomSavedData!.Layouts
            .SelectMany(static room => room.Placeables.Select(static piece => (WispItemData?)piece.Item()).Append(room.Wallpaper()).Append(room.Floor())).OfType<WispItemData>()
            .CountBy(static item => item).ToDictionary();
        return string.Join(", ", WispItemsDatabase.GetAllItems().Where(item => Placed(item) != standing.GetValueOrDefault(item)).Select(item => $"{item}: {Placed(item)}, not {standing.GetValueOrDefault(item)}"));

        static int Placed(WispItemData item) => UserInventoryController.GetItem(item.Guid) is { } owned ? owned.Total - owned.Left : 0;
    }
}
