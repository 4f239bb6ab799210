using Marivel.Game.House;
using Marivel.Game.People;
using Marivel.Look;
using Marivel.Tests.House;

namespace Marivel.Tests.People;

public sealed class ClosetTests : IDisposable
{
    private readonly Play game = Home.Of(1);

    [Theory]
    [InlineData(true, "Closet_Accept")]
    [InlineData(true, "Close", "Keep")]
    [InlineData(false, "Close", "Drop")]
    [InlineData(true, "Escape", "Keep")]
    [InlineData(true, "Escape", "Escape", "Closet_Accept")]
    public void What_is_tried_on_is_worn_at_home_once_accepted(bool isKept, params string[] way)
    {
        Open();
        var before = AtHome("Shirt_001");
        game.Click("Tab_Shirt");
        game.Click("Card1");
        game.Click("Partner");
        game.Click("Tab_Pants");
        game.Click("Card2");
        foreach (var button in way)
        {
            if (button == "Escape")
                game.Strike(Key.Escape);
            else
                game.Click(button);
            game.WaitUntilQuiet();
            game.Picture("closet-" + button);
        }
        Assert.Equal((false, isKept), (before, AtHome("Shirt_001")));
        Assert.Equal(isKept, AtHome("Pants_002"));
    }

    [Fact]
    public void Who_wears_the_same_as_before_leaves_without_a_question()
    {
        Open();
        game.Click("Tab_Shirt");
        game.Click("Card1");
        game.Click("Card0");
        game.Click("Pets");
        game.WaitUntilQuiet();
        game.Click("Close");
        game.WaitUntilQuiet();
        game.Click("Close");
        game.WaitUntilQuiet();
        Assert.False(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
        Assert.DoesNotContain(game.Log, static line => line.Level >= LogLevel.Warning);
    }

    [Theory]
    [InlineData("Enter")]
    [InlineData("Closet_Accept")]
    [InlineData("Partner")]
    public void A_new_name_is_kept_whichever_way_it_is_confirmed(string way)
    {
        Open();
        game.Click("PersonName");
        game.Type("Ana");
        if (way == "Enter")
            game.Strike(Key.Enter);
        else
            game.Click(way);
        Assert.Equal("Ana", game.Ask(static () => GivenNames.Read(GivenNames.MainCharacter)));
    }

    public void Dispose() => game.Dispose();

    private bool AtHome(string garment) => game.Ask(() => MarivelGameManager.House!.SelectedRoom.Activities.Controllers
        .Select(static each => each.Owner).OfType<Figure>().Any(figure => figure.Person.Shirt?.Name == garment || figure.Person.Trousers?.Name == garment));

    private void Open()
    {
        game.WaitFor("Hud_Closet");
        game.WaitUntilQuiet();
        game.Click("Hud_Closet");
        game.WaitFor("Tab_Shirt");
        game.WaitUntilQuiet();
    }
}
