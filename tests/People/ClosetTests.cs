using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Look;
using Marivel.Look.Kit;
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
    [InlineData(true, "Escape", "Enter")]
    [InlineData(true, "Escape", "Escape", "Closet_Accept")]
    [InlineData(true, "quit")]
    [InlineData(true, "Pets", "quit")]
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
            if (button == "quit")
            {
                using var later = Play.From(game.Save(), "2024-03-05 09:10");
                later.WaitFor("TopBar");
                later.WaitUntilQuiet();
                Assert.True(AtHome("Shirt_001", later) && AtHome("Pants_002", later));
                return;
            }
            if (Enum.TryParse(button, out Key key))
                game.Strike(key);
            else
                game.Click(button);
            game.WaitUntilQuiet();
            game.Picture("closet-" + button);
        }
        Assert.Equal((false, isKept), (before, AtHome("Shirt_001")));
        Assert.Equal(isKept, AtHome("Pants_002"));
    }

    [Theory]
    [InlineData("Shirt_266", "Tab_Pants", "Card0", false)]
    [InlineData("Shirt_001", "Tab_Pants", "Card0", true)]
    [InlineData("hat_316", "Tab_HairStyle", "Card1", false)]
    [InlineData("hat_316", "Tab_HairStyle", "HairColor_Black", false)]
    [InlineData("hat_001", "Tab_HairStyle", "Card1", true)]
    public void What_is_tried_on_is_seen_though_a_dress_or_a_scarf_was_worn(string worn, string tab, string card, bool staysOn)
    {
        Open();
        game.Do(() => Scenes.Find<CharacterCustomizationPopup>()!.MainCharacter.TryOn(worn));
        game.Click(tab);
        game.Click(card);
        var person = game.Ask(static () => ((Figure)Scenes.Find<CharacterCustomizationPopup>()!.MainCharacter.Owner).Person);
        Assert.Equal(staysOn, worn == person.Shirt!.Name || worn == person.Hat?.Name);
    }

    [Fact]
    public void New_hair_colours_lie_behind_the_tab_of_hair()
    {
        game.Pass(1);
        game.Do(static () => CharacterCustomizationPopup.OpenAt(ClothSelectionType.HairColor, null));
        game.WaitUntilQuiet();
        Assert.Equal(
            [ClothSelectionType.HairStyle],
            game.Ask(static () => Scenes.Find<CharacterCustomizationPopup>()!.ClothTabButtons.Where(static tab => tab.Value.IsOn).Select(static tab => tab.Key).ToArray()));
    }

    [Fact]
    public void Colours_lie_beside_faces_only_while_there_is_something_to_dye()
    {
        Open();
        foreach (var (click, isDyed) in new[] { ("Tab_HairStyle", true), ("Tab_FaceDeco", false), ("Card1", true), ("Card0", false), ("Tab_HairStyle", true), ("Tab_Shirt", false) })
        {
            game.Click(click);
            Assert.Equal(isDyed, game.Ask(static () => Scenes.Find<CharacterCustomizationPopup>()!.Colours.IsActive));
        }
    }

    [Theory]
    [InlineData("Tab_HairStyle", 2, false)]
    [InlineData("Tab_HairStyle", 3, true)]
    [InlineData("Tab_FaceDeco", 1, false)]
    [InlineData("Tab_FaceDeco", 2, true)]
    public void Where_not_all_colours_fit_a_part_of_one_shows_that_there_are_more(string tab, int bought, bool areMore)
    {
        game.Do(() =>
        {
            foreach (var colour in new[] { "HairColor_Snow", "HairColor_Candy", "HairColor_Lavender" }.Take(bought))
                InventoriesRecord.GetInventoryDictionary(eInventoryType.CharacterCloth)!.GetItemByName(colour)!.AddPersistent(1);
        });
        Open();
        game.Click(tab);
        game.Click("Card1");
        game.WaitUntilQuiet();
        game.Picture($"closet-colours-{tab}-{bought}");
        Assert.Equal(areMore, game.Ask(static () =>
        {
            var colours = Scenes.Find<CharacterCustomizationPopup>()!.Colours;
            return colours.Children.OfType<Dye>().Any(dye => dye.IsActive && dye.OnScreen.Top + 40 < colours.OnScreen.Bottom && dye.OnScreen.Bottom - 20 > colours.OnScreen.Bottom);
        }));
    }

    [Fact]
    public void Who_wears_the_same_as_before_leaves_without_a_question()
    {
        Open();
        game.Click("Tab_Shirt");
        game.Click("Card1");
        game.Click("Card0");
        game.Click("Tab_FaceDeco");
        game.Click("Card1");
        game.Click("HairColor_Black");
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
    [InlineData("Close")]
    [InlineData("CloseAll")]
    [InlineData("quit")]
    [InlineData("log out")]
    public void A_new_name_is_kept_whichever_way_the_player_leaves_it_but_not_an_empty_one(string way)
    {
        foreach (var name in new[] { "Ana", "" })
        {
            Open();
            game.Click("PersonName");
            game.Strike(Key.Backspace);
            game.Type(name);
            if (way == "Enter")
                game.Strike(Key.Enter);
            else if (way == "CloseAll")
                game.Do(static () => Zell.PopUp.CloseAll());
            else if (way is "quit" or "log out")
            {
                game.Leave(way);
                using var later = Play.From(game.Written(), at: "2024-03-06 09:00");
                Assert.Equal("Ana", later.Ask(static () => GivenNames.Read(GivenNames.MainCharacter)));
                return;
            }
            else
                game.Click(way);
            game.WaitUntilQuiet();
            Assert.Equal("Ana", game.Ask(static () => GivenNames.Read(GivenNames.MainCharacter)));
            game.Do(static () => Zell.PopUp.CloseAll());
            game.WaitUntilQuiet();
        }
    }

    [Fact]
    public void In_a_narrow_window_a_name_that_is_being_typed_covers_nothing()
    {
        game.Device.Desktop.Pixels = new(1024, 768);
        Open();
        game.Click("PersonName");
        game.Type("Wilhelmina W.W");
        game.WaitFor("Rename");
        game.WaitUntilQuiet();
        game.Picture("closet-long-name");
        var places = game.Ask(static () => new[] { "PersonName", "Rename", "FreePiece", "Pets", "Sheet" }.Select(static name => ((Control)Scenes.FindByName(name)!).OnScreen).ToArray());
        Assert.DoesNotContain(places.Index(), one => places.Skip(one.Index + 1).Any(one.Item.IntersectsWith));
    }

    public void Dispose() => game.Dispose();

    private bool AtHome(string garment, Play? later = null) => (later ?? game).Ask(() => MarivelGameManager.House!.SelectedRoom.Activities.Controllers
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
