using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Tests.House;

public sealed class ShowroomTests
{
    [Fact]
    public void What_is_tapped_in_a_showroom_is_chosen()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var chosen = new List<string?>();
        game.Do(() =>
        {
            MarivelGameManager.House!.ToggleRooms(false);
            NShowroomDisplay.OnItemSelected.Add(item => chosen.Add(item?.DataName));
            var display = MarivelGameManager.ShowroomDisplay!;
            display.Owner.Active = true;
            display.LoadLayout(WispItemsDatabase.GetSetByName("Sorbet")!.ShowRoomList[0]);
        });
        game.Pass(1);

        foreach (var place in new Vector2[] { new(0, 0.1f), new(-3.3f, 3.6f), new(0, -0.6f) })
        {
            var at = game.Ask(() => Camera.Main.ScreenPoint(place));
            game.Click(at.X, at.Y);
        }
        var bed = game.Ask(() => MarivelGameManager.ShowroomDisplay!.Pieces.First(piece => piece.ItemData.DataName == "sorbet-bed"));
        var middle = game.Ask(() => Camera.Main.ScreenPoint(bed.Owner.WorldPosition + bed.Middle));
        game.Click(middle.X, middle.Y);
        game.Do(() => MarivelGameManager.ShowroomDisplay!.HighlightPlaceable(bed.ItemData));

        Assert.Equal(["sorbet-floor", "sorbet-wallpaper", null, "sorbet-bed"], chosen);
        Assert.True(bed.IsSelected);
        game.Pass(1);
        game.Picture("showroom");
    }
}
