using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Tests.House;

/// <summary>Furnishes like somebody who can't decide, and leaves in any way.</summary>
public sealed class WildFurnishingTests
{
    private const int Visits = 6, Deeds = 25;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void No_piece_is_lost_or_doubled(int seed)
    {
        var random = new Random(seed);
        using var game = Home.Of(6);
        game.Pass(2);
        game.Do(() =>
        {
            foreach (var item in WispItemsDatabase.Sets.SelectMany(set => set.Items))
                item.GetInventoryItem().AddPersistent(2);
            foreach (var item in Books.InRooms())
                UserInventoryController.SetItemOnRoom(item);
        });
        for (var visit = 0; visit < Visits; visit++)
        {
            game.Click("Hud_Decorate");
            game.Pass(1);
            for (var deed = 0; deed < Deeds; deed++)
                Act();
            Leave(random.Next(2) == 0);
            Assert.Equal("", game.Faults());
        }
        Assert.DoesNotContain(game.Log, static line => line.Text.Contains("Exception"));

        void Act()
        {
            var buttons = game.Ask(static () => Scenes.FindAll<Button>().FindAll(static button => button.Interactable && button.Name is not ("Close" or "Edit_Done"))
                .ConvertAll(static button => new Vector2(button.OnScreen.MidX, button.OnScreen.MidY)));
            var place = random.Next(3) > 0 ? buttons[random.Next(buttons.Count)] : Somewhere();
            if (random.Next(3) == 0)
                game.Drag(place, Somewhere());
            else
                game.Click(place.X, place.Y);
            game.Pass(random.NextDouble() * 0.8);
        }

        void Leave(bool keepsChanges)
        {
            for (var tries = 0; tries < 20 && game.Ask(() => MarivelGameManager.House!.InEditMode || ZellSayDialog.IsBeingRead); tries++)
            {
                if (game.Ask(() => ZellSayDialog.IsBeingRead))
                    game.Click(1200, 400);
                else if (keepsChanges)
                    game.Click(1830, 88);
                else if (game.Ask(static () => Scenes.Find<EditModePopup>() is { Question.Active: true }))
                    game.Click("Drop");
                else
                    game.Strike(Key.Escape);
                game.Pass(1);
            }
        }

        Vector2 Somewhere() => new(random.Next(640, 1780), random.Next(160, 920));
    }
}
