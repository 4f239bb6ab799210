using Marivel.Game.House;
using Marivel.Game.People;
using Marivel.Look;
using Marivel.Tests.House;

namespace Marivel.Tests.People;

public sealed class PetPopupTests : IDisposable
{
    private readonly Play game = Home.Of(1);

    public PetPopupTests()
    {
        game.WaitFor("Hud_Closet");
        game.WaitUntilQuiet();
    }

    [Fact]
    public void A_new_pet_is_met_named_and_then_at_home()
    {
        game.Do(static () => PetPopups.ShowNew(new PetSelectionData(PetType.Dog, "Dog001", "")));
        game.Click("NewPet_Accept");
        game.WaitFor("PetSelectNamePopup");
        game.Click("Accept");
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.True(game.Ask(static () => Zell.PopUp.IsPopupEnabled("PetSelectNamePopup(Clone)")));
        game.Click("Name");
        game.Type("<b>Rex");
        game.Click("Accept");
        game.WaitFor(static () => MarivelGameManager.House!.SelectedRoom.Activities.Controllers.OfType<NWispActorPetActivityController>()
            .Any(static pet => pet.PetData?.PetName == "<b>Rex"));
        Assert.True(game.Ask(static () => PopupNavigationController.AllowBackButton));
    }

    [Fact]
    public void A_pet_that_has_moved_in_is_at_home_also_if_the_game_ended_before_it_was_named()
    {
        game.Do(static () => PetPopups.ShowNew(new PetSelectionData(PetType.Dog, "Dog001", "Rex"), PetStoreHelper.AddPet("Dog001", "Rex", PetType.Dog)!));
        game.WaitUntilQuiet();
        using var next = Play.From(game.Save(), "2024-03-05 09:02");
        next.WaitFor(static () => Scenes.FindAll<NWispActorPetActivityController>().Exists(static pet => pet.PetData?.PetName == "Rex"), 10);
    }

    [Fact]
    public void Everybody_changes_places_once_for_a_new_pet_though_an_hour_strikes_before_it_has_its_name()
    {
        game.Do(static () => PetPopups.AskName(new PetSelectionData(PetType.Dog, "Dog001", "")));
        game.WaitUntilQuiet();
        game.Clock.Pass(3600);
        game.Pass(1);
        game.Type("Rex");
        game.Strike(Key.Enter);
        game.Pass(8);
        Assert.Single(game.Log, static line => line.Text.Contains("Regenerating Activities"));
    }

    [Fact]
    public void Enter_takes_a_name_but_not_an_empty_one()
    {
        game.Do(static () => PetPopups.ShowNew(new PetSelectionData(PetType.Dog, "Dog001", "")));
        game.Click("NewPet_Accept");
        game.WaitUntilQuiet();
        game.Strike(Key.Enter);
        game.Type("Rex");
        game.Strike(Key.Enter);
        game.WaitUntilQuiet();
        Assert.Equal(("Rex", false), game.Ask(static () => (PetStoreHelper.GetPets()[^1].PetName, Zell.PopUp.IsAnyPopupOpen())));
    }

    [Fact]
    public void A_pet_that_finds_no_room_is_not_named_first()
    {
        game.Do(static () =>
        {
            PetStoreHelper.AddPet("Cat000", "One", PetType.Cat);
            PetStoreHelper.AddPet("Cat001", "Two", PetType.Cat);
            PetPopups.AskName(new PetSelectionData(PetType.Cat, "Cat002", ""));
        });
        game.WaitUntilQuiet();
        game.Picture("pet-limit");
        game.Click("Yes");
        game.WaitUntilQuiet();
        Assert.Equal((2, false), game.Ask(static () => (PetStoreHelper.GetPets().Count, Zell.PopUp.IsAnyPopupOpen())));
    }

    [Fact]
    public void Pets_are_renamed_from_the_closet()
    {
        game.Do(static () => PetStoreHelper.AddPet("Cat000", "Mimi", PetType.Cat));
        game.Click("Hud_Closet");
        game.Click("Pets");
        Rename(game, "Momo");
        Rename(game, "Mumu");
        Assert.Equal("Mumu", game.Ask(static () => PetStoreHelper.GetPets().Single().PetName));
    }

    [Fact]
    public void A_dog_whose_ears_stand_up_is_seen_whole_in_the_list()
    {
        game.Do(static () => PetStoreHelper.AddPet("Dog004", "Rex", PetType.Dog));
        game.Click("Hud_Closet");
        game.Click("Pets");
        game.WaitUntilQuiet();
        var (ears, card) = game.Ask(static () =>
        {
            var row = Scenes.Find<PetListRow>()!;
            var pet = row.Find<PetFigure>()!;
            return (Camera.Main.ScreenPoint(Vector2.Transform(pet.Crown, pet.World)), row.OnScreen);
        });
        Assert.InRange(ears.Y, card.Top, card.Bottom);
    }

    [Fact]
    public void A_new_name_stays_when_the_list_is_rolled_to_its_end_and_back()
    {
        using var house = Home.Of(3);
        house.Do(static () => PetStoreHelper.AddPet("Cat000", "Mimi", PetType.Cat));
        house.Click("Hud_Closet");
        house.Click("Pets");
        Rename(house, "Momo");
        house.Wheel("PetList", -20);
        house.WaitUntilQuiet();
        house.Wheel("PetList", 20);
        house.WaitUntilQuiet();
        house.Picture("pets-renamed");
        Rename(house, "Mumu");
        Assert.Equal("Mumu", house.Ask(static () => PetStoreHelper.GetPets().Single().PetName));
    }

    public void Dispose() => game.Dispose();

    private static void Rename(Play game, string name)
    {
        game.Click("RenamePet");
        game.Click("Name");
        game.Strike(Key.Control, Key.A);
        game.Type(name);
        game.Click("Accept");
        game.WaitFor(name);
    }
}
