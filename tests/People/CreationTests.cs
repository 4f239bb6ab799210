using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look;
using Marivel.Look.Kit;

namespace Marivel.Tests.People;

public sealed class CreationTests
{
    [Fact]
    public void A_new_player_creates_two_people_and_a_pet_who_are_there_again_next_time()
    {
        using var game = Begin();
        OpenHeart(game);
        game.Click("HairStyle_002");
        game.Click("SkinColor_Brown");
        Name(game, "<b>Mi</b> {$1}");
        game.Click("Continue");
        game.Click("HairColor_Red");
        game.Click("Continue");
        game.Click("Dog001");
        Name(game, "Rex");
        game.Pass(0.5);
        game.Click("Continue");
        game.WaitFor(() => TutorialManager.Finished(TutorialKeys.CharacterSelection));
        game.Frame();
        Assert.Contains(
            "Rex",
            game.Ask(() => MarivelGameManager.House!.SelectedRoom.Activities.Controllers.OfType<NWispActorPetActivityController>().Select(pet => pet.PetData?.PetName)));
        Assert.Equal("<b>Mi</b> {$1}", game.Ask(() => GivenNames.Read(GivenNames.MainCharacter)));
        Assert.Equal(Weather.Sunny, game.Ask(WeatherManager.GetTodayWeather)?.Type);
        var (main, partner) = (game.Ask(() => Worn(Couple.MainCharacter())), game.Ask(() => Worn(Couple.Partner())));
        Assert.Equal(["SkinColor_Brown", "HairStyle_002"], main.Take(2));
        Assert.Contains("HairColor_Red", partner);
        Assert.All(main.Zip(partner).Skip(3), static garment => Assert.NotEqual(garment.First, garment.Second));

        using var later = Play.From(game.Save(), at: "2024-03-06 09:00");
        later.WaitFor("Hud_Closet");
        Assert.Null(later.Ask(() => Scenes.FindByName("Heart")));
        Assert.Equal(main, later.Ask(() => Worn(Couple.MainCharacter())));
        Assert.Equal(("Rex", "Dog001", PetType.Dog), later.Ask(() => PetStoreHelper.GetPets().Select(pet => (pet.PetName, pet.PetConfigName, pet.PetType)).Single()));
    }

    [Fact]
    public void Nobody_is_dressed_as_somebody_else_before_they_are_seen()
    {
        using var game = Begin();
        game.WaitFor("Heart");
        game.WaitUntilQuiet();
        Assert.False(game.Ask(static () => IsDressed(Scenes.Find<TutorialUIPopup>()!.Heart.MainActivity)));
        OpenHeart(game);
        Assert.True(game.Ask(static () => IsDressed(Scenes.Find<TutorialUIPopup>()!.Heart.MainActivity)));

        static bool IsDressed(NWispActorActivityController actor) =>
            actor.Owner.FindAll<Sprite>(inactiveToo: true).Exists(static sprite => sprite is { Name: "Face", Picture: not null });
    }

    [Theory]
    [InlineData("en", Facing.FrontRight)]
    [InlineData("ar", Facing.FrontLeft)]
    public void All_three_look_at_what_is_chosen_for_them(string language, Facing expected)
    {
        using var game = Begin();
        game.Do(() => Localization.SelectLanguage(language));
        OpenHeart(game);
        for (var page = 0; page < 3; page++)
        {
            Assert.Equal(expected, game.Ask(static () => ((Puppet)Scenes.Find<TutorialUIPopup>()!.Heart.CurrentActivity!.Owner).Facing));
            if (page < 2)
                game.Click("Continue");
            game.WaitUntilQuiet();
        }
    }

    [Fact]
    public void Nobody_goes_on_without_a_name_and_going_back_finds_all_as_it_was()
    {
        using var game = Begin();
        OpenHeart(game);
        game.Click("HairStyle_005");
        foreach (var unseen in (string[])["", "  ", "\u200B\u200D\u2060", "\u3164"])
        {
            Name(game, unseen);
            game.Click("Continue");
            Assert.True(IsOn("HairStyle_005"));
        }
        Name(game, "Ada");
        game.Click("Continue");
        game.Click("HairStyle_048");
        game.Click("Back");
        game.WaitUntilQuiet();
        Assert.True(IsOn("HairStyle_005"));
        Assert.Equal("Ada", game.Ask(() => Scenes.Find<TutorialUIPopup>()!.InputName.Text));

        bool IsOn(string name) => game.Ask(() => ((PictureCard)Scenes.FindByName(name)!).IsOn);
    }

    [Fact]
    public void Suggested_names_follow_the_language_and_typed_ones_stay()
    {
        using var game = Begin();
        OpenHeart(game);
        game.Do(static () => Localization.SelectLanguage("ar"));
        game.Frame();
        Assert.Equal(game.Ask(static () => Localization.Get("Name_You")), Shown());
        game.Click("Continue");
        game.WaitUntilQuiet();
        game.Do(static () => Localization.SelectLanguage("es"));
        game.Click("Back");
        game.WaitUntilQuiet();
        game.Click("Continue");
        game.WaitUntilQuiet();
        Assert.Equal(game.Ask(static () => Localization.Get("Name_Partner")), Shown());
        Name(game, "Leo");
        game.Do(static () => Localization.SelectLanguage("en"));
        game.Click("Back");
        game.WaitUntilQuiet();
        game.Click("Continue");
        game.WaitUntilQuiet();
        Assert.Equal("Leo", Shown());

        string Shown() => game.Ask(static () => Scenes.Find<TutorialUIPopup>()!.InputName.Text);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(40)]
    public void A_double_click_skips_nobody(float aside)
    {
        using var game = Begin();
        OpenHeart(game);
        game.Click("Continue");
        var button = game.Ask(static () => Pointer.Position);
        game.Click(button.X + aside, button.Y);
        Assert.Equal(CharacterSelectionState.PartnerCustomization, game.Ask(static () => Scenes.Find<TutorialUIPopup>()!.CurrentSelectionState));
    }

    [Fact]
    public void Whoever_clicks_slowly_twice_still_chooses_their_first_pet()
    {
        using var game = Begin();
        OpenHeart(game);
        game.Click("Continue");
        game.Pass(1);
        game.Click("Continue");
        var button = game.Ask(static () => Pointer.Position);
        game.Pass(0.6);
        game.Click(button.X, button.Y);
        Assert.True(IsChoosing());
        // The button that closes the settings lies there, too.
        game.Click("Settings");
        game.Click("Settings_Done");
        button = game.Ask(static () => Pointer.Position);
        game.Pass(0.6);
        game.Click(button.X, button.Y);
        Assert.True(IsChoosing());
        game.Pass(0.6);
        game.Click(button.X, button.Y);
        Assert.False(IsChoosing());

        bool IsChoosing() => game.Ask(static () => Scenes.Find<TutorialUIPopup>() is { CurrentSelectionState: CharacterSelectionState.PetCustomization, Sheet.Active: true });
    }

    [Fact]
    public void Who_was_given_a_name_that_nobody_sees_has_a_usual_one()
    {
        using var game = new Play();
        game.Do(static () => GivenNames.Write(GivenNames.Partner, " \u200B "));
        Assert.Equal(
            ["Charlie", "Mango", "愛"],
            game.Ask(static () => new[] { GivenNames.Called(GivenNames.Partner, "Name_Partner"), GivenNames.OfPet("\u200E"), GivenNames.OfPet("愛") }));
    }

    [Fact]
    public void Questions_about_privacy_lead_back_to_the_heart()
    {
        using var game = Begin();
        game.WaitFor("Heart");
        game.WaitUntilQuiet();
        game.Click("Settings");
        game.Click("Settings_Privacy");
        game.Click("Consent_No");
        game.WaitUntilQuiet();
        Assert.NotNull(game.Ask(static () => Scenes.FindByName("Heart")));
    }

    /// <summary>What it brought would be gone when the couple moves in.</summary>
    [Fact]
    public void Nobody_is_asked_for_a_code_before_there_is_a_home()
    {
        using var game = Begin();
        game.WaitFor("Heart");
        game.WaitUntilQuiet();
        game.Click("Settings");
        game.Click("SupportTab");
        Assert.Equal((true, false), game.Ask(static () => (Scenes.FindByName("Support") is not null, Scenes.FindByName("Code_Door") is not null)));
    }

    private static Play Begin()
    {
        var preferences = new Preferences();
        preferences.Set("PlayerAge", 30);
        preferences.Set("HasShowngGDPR", 1);
        return new Play(MarivelProgram.Start, preferences: preferences);
    }

    private static void OpenHeart(Play game)
    {
        game.WaitFor("Heart");
        for (var tap = 0; tap < 3; tap++)
            game.Click("Heart");
        game.WaitFor("HairStyle_002");
        game.WaitUntilQuiet();
    }

    private static void Name(Play game, string name)
    {
        game.Click("Name");
        game.Strike(Key.Control, Key.A);
        game.Strike(Key.Backspace);
        game.Type(name);
    }

    private static List<string> Worn(NWispActorActivityController actor)
    {
        Scenes.Add(actor.Owner);
        actor.LoadVisualData();
        var worn = new[] { ClothSelectionType.SkinColor, ClothSelectionType.HairStyle, ClothSelectionType.HairColor, ClothSelectionType.Shirt, ClothSelectionType.Pants }
            .Select(type => actor.GetEquipedConfiguration(type)!.ConfigurationName)
            .ToList();
        actor.Owner.Destroy();
        return worn;
    }
}
