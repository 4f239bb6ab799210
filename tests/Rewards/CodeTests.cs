using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Game.Rewards;
using Marivel.Look;
using Marivel.Tests.Online;
using Marivel.Tests.Server;

namespace Marivel.Tests.Rewards;

public sealed class CodeTests(FileServer shared)
{
    private const string Unknown = """{ "success": 0, "game": "Marivel" }""";
    private const string Wrong = "WRONG CODE!", Used = "You have had this one. u.u";

    [Fact]
    public void Every_code_is_answered_and_only_unknown_ones_are_sent()
    {
        var asked = new List<string>();
        using var service = new WebSite(request =>
        {
            asked.Add(request);
            return request.Contains("reward=hello")
                ? "<html>"
                : request.Contains("claim-reward") && request.Contains("meow") ? """{ "game": "Moon Cats", "reply": "" }""" : Unknown;
        });
        using var game = Open(service.Address);
        foreach (var (typed, answer) in new[]
        {
            ("cookiejar", "Empty. The crumbs lead to four small paws."),
            ("freecoins", "Cheater cheater!"),
            ("FreeCoins", Wrong),
            (" meow ", "That one is for Moon Cats."),
            ("hello", "The post office is closed. Try again later."),
            ("DrainAllPurses", Wrong),
            ("Abc 1, 2", Wrong),
        })
        {
            Assert.Equal(answer, Send(game, typed));
            Assert.Equal(typed, game.Ask(static () => Scenes.Find<ZellNetInputField>()!.InputField.Text));
        }
        Assert.Equal("POST /api/claimV2/ uuid=test-device&reward=freecoins", asked[0]);
        Assert.Equal(["POST /api/claimV2/ uuid=test-device&reward=abc", "POST /api/claim-reward uuid=test-device&reward=Abc&gameName=Marivel"], asked[^2..]);
        Assert.EndsWith("<html>", Assert.Single(game.Errors));
    }

    [Fact]
    public void A_gift_is_in_the_save_once_whatever_happens_to_the_field_meanwhile()
    {
        using var game = Open(shared.Server.Address.AbsoluteUri, usedCodes: "xhomesweethome,");
        Type(game, "HomeSweetHome");
        game.Click("Code_Send");
        game.Do(static () => Scenes.Find<ZellNetInputField>()!.CallPromoCode());
        game.Do(static () => Scenes.Find<ZellNetInputField>()!.InputField.Text = "");
        game.WaitForOthers(static () => Answer != "");
        Assert.Equal((445, "xhomesweethome,homesweethome,"), (game.Ask(static () => UICurrencyController.RaraCoins), game.Device.Preferences.GetText("CodesUsed")));
        Assert.Contains("445", game.Device.Preferences.GetText("CollectionN"));
        Assert.Equal(Used, Send(game, "homesweethome"));

        Assert.Equal("Emil said nothing. Of course not.", Send(game, "postcard"));
        Assert.Equal((445, 10), game.Ask(static () => (UICurrencyController.RaraCoins, UICurrencyController.Dollars)));
        game.WaitFor(static () => Zell.PopUp.GetPopupIfIsOnTop(ItemBFD.Name) is not null);
    }

    [Fact]
    public void A_pet_needs_room_and_its_code_waits_until_there_is_some()
    {
        using var game = Open(shared.Server.Address.AbsoluteUri);
        var free = game.Ask(static () => PetStoreHelper.Places - PetStoreHelper.GetPets().Count);
        game.Do(() => Enumerable.Range(0, free).ToList().ForEach(static _ => PetStoreHelper.AddPet("Cat000", "Mimi", PetType.Cat)));
        Assert.StartsWith("Two pets fit into each room.", Send(game, "MARZIPAN"));
        game.Do(static () => MarivelGameManager.CreateNewRoom(resetActivities: false));
        Send(game, "MARZIPAN");
        Assert.Equal("Cat006", game.Ask(static () => PetStoreHelper.GetPets()[^1].PetConfigName));
        game.WaitFor(static () => Scenes.Find<NewPetBFD>() is not null);
        Assert.DoesNotContain("Cat006", game.Ask(static () => ActorConfigurationHelper.Strays(PetType.Cat).Select(static each => each.ConfigurationName)));
    }

    /// <summary>A pet scratches at the door for a while, and a parcel is stamped first.</summary>
    [Theory]
    [InlineData("RIBBIT", ItemBFD.Name)]
    [InlineData("MARZIPAN", "NewPetBFD")]
    public void What_a_code_has_brought_waits_for_those_who_furnish_already(string code, string window)
    {
        using var game = Open(shared.Server.Address.AbsoluteUri);
        Send(game, code);
        game.Do(static () =>
        {
            Zell.PopUp.CloseAll();
            EditModePopup.OpenWith(null);
        });
        for (var second = 0; second < 5; second++)
        {
            game.Pass(1);
            Assert.True(game.Ask(static () => Zell.PopUp.Top is EditModePopup));
        }
        game.Click("Edit_Done");
        game.WaitFor(() => Zell.PopUp.Top?.ScreenName == window, 10);
    }

    [Fact]
    public void What_is_said_to_a_code_can_still_be_read_once_its_present_was_seen()
    {
        using var game = Open(shared.Server.Address.AbsoluteUri);
        Assert.Equal("Ribbit.", Send(game, "ribbit"));
        game.WaitFor(static () => Zell.PopUp.GetPopupIfIsOnTop(ItemBFD.Name) is not null);
        game.WaitUntilQuiet();
        game.Click("Later");
        game.WaitUntilQuiet();
        Assert.Equal(("Ribbit.", true, ""), game.Ask(static () => (Answer, Scenes.Find<ZellNetInputField>()!.Answer.IsActive, Scenes.Find<ZellNetInputField>()!.InputField.Text)));
    }

    /// <summary>A garment is no use twice. A code that brings nothing else stays good for another home.</summary>
    [Fact]
    public void Nobody_uses_a_code_up_for_what_they_wear_already()
    {
        using var game = Open(shared.Server.Address.AbsoluteUri);
        game.Do(static () => InventoriesRecord.GetItemFromInventoryTypeAndId(eInventoryType.CharacterCloth, 322)!.AddPersistent(1));
        game.Do(static () => InventoriesRecord.GetItemFromInventoryTypeAndId(eInventoryType.CharacterCloth, 325)!.AddPersistent(1));
        Assert.Equal(Used, Send(game, "ribbit"));
        Assert.Equal("", game.Device.Preferences.GetText("CodesUsed"));
        var zirivova = game.Ask(static () => UICurrencyController.Dollars);
        Assert.Equal("Emil said nothing. Of course not.", Send(game, "postcard"));
        Assert.Equal((zirivova + 5, 1), game.Ask(static () => (
            UICurrencyController.Dollars,
            InventoriesRecord.GetItemFromInventoryTypeAndId(eInventoryType.CharacterCloth, 325)!.GetUnitsFromSaveManager())));
    }

    [Fact]
    public void A_pet_that_nobody_has_named_is_called_something_in_every_language()
    {
        using var game = Open(shared.Server.Address.AbsoluteUri);
        Send(game, "MARZIPAN");
        var pet = game.Ask(static () => PetStoreHelper.GetPets()[^1].PetName);
        Assert.Equal("Mango", game.Ask(() => GivenNames.OfPet(pet)));
        game.Do(static () => Localization.SelectLanguage("ar"));
        Assert.Equal("مانجو", game.Ask(() => GivenNames.OfPet(pet)));
    }

    [Fact]
    public void A_whole_pack_comes_in_one_reveal_and_stays_on_offer()
    {
        using var service = new WebSite(static _ => """{ "game": "Marivel", "reply": "Brr!", "bundles": [{ "reward_type": "IAPBUNDLE", "quantity": 5 }] }""");
        using var game = Open(service.Address);
        Send(game, "snowedin");
        Assert.Equal((445, 1), game.Ask(static () => (
            UICurrencyController.RaraCoins,
            WispItemsDatabase.GetAllItems().First(static item => item.DataName == "cabin-rocking-chair").GetInventoryItem().GetUnitsFromSaveManager())));
        game.WaitFor(static () => Zell.PopUp.GetPopupIfIsOnTop(ItemBFD.Name) is not null);
        Assert.Equal(0, game.Ask(static () => MarivelGameManager.TotalSpecialDealsPurchases));
    }

    [Theory]
    [InlineData("""{ "reward_type": "LVLUP", "quantity": 5 }""", 5)]
    [InlineData("""{ "reward_type": "LVLUP", "quantity": 1 }""", 3)]
    [InlineData("""{ "reward_type": "LVLUP", "quantity": 5 }, { "reward_type": "UNHEARD_OF", "quantity": 5 }""", 3)]
    [InlineData("""{ "reward_type": "IAPBUNDLE", "quantity": 0 }""", 3)]
    public void All_of_a_code_is_given_or_nothing(string bundles, int level)
    {
        using var service = new WebSite(_ => $$"""{ "game": "Marivel", "reply": "Here!", "bundles": [{{bundles}}] }""");
        using var game = Open(service.Address);
        game.Do(static () => LevelProgression.Reach(3));
        var isGiven = Send(game, "abc") == "Here!";
        Assert.Equal((level, isGiven ? "abc," : ""), (game.Ask(static () => LevelProgression.PlayerLevel), game.Device.Preferences.GetText("CodesUsed")));
        Assert.All(game.Errors, static text => Assert.StartsWith("The code abc brings something", text));
    }

    [Fact]
    public void After_a_code_the_next_is_typed_at_once_with_any_address_behind_it()
    {
        using var service = new WebSite(static _ => """{ "game": "Marivel", "reply": "Here!", "bundles": [{ "reward_type": "COINS", "quantity": 3 }] }""");
        using var game = Open(service.Address);
        Assert.Equal("Here!", Send(game, "abc"));
        game.Pass(1);
        var next = $"ñEnrollPhone {new string('a', 242)}@example.com";
        game.Type(next);
        Assert.Equal(next, game.Ask(static () => Scenes.Find<ZellNetInputField>()!.InputField.Text));
    }

    [Fact]
    public void Whoever_is_further_than_a_code_leads_keeps_it()
    {
        using var game = Open(shared.Server.Address.AbsoluteUri);
        game.Do(static () => LevelProgression.Reach(6));
        Assert.Equal("You have come further than that already.", Send(game, "headstart"));
        Assert.Equal((6, ""), (game.Ask(static () => LevelProgression.PlayerLevel), game.Device.Preferences.GetText("CodesUsed")));
    }

    [Fact]
    public void Whoever_is_stuck_gets_all_furniture_back()
    {
        using var game = Open("");
        game.Do(static () => MarivelGameManager.CreateNewRoom(resetActivities: false));
        Assert.Equal("Done!", Send(game, "RefurbishAllGear"));
        Assert.Equal([2, 2], game.Ask(static () => MarivelGameManager.RoomSavedData!.Layouts.Select(static room => room.Items().Count()).ToArray()));
    }

    [Fact]
    public void The_word_that_the_field_tells_is_sent_as_it_is_and_an_empty_field_wants_one()
    {
        using var game = Open(shared.Server.Address.AbsoluteUri);
        var coins = game.Ask(static () => UICurrencyController.RaraCoins);
        game.Click("Code_Send");
        game.WaitForOthers(static () => Answer != "");
        Assert.Equal((coins + 200, "homesweethome,"), (game.Ask(static () => UICurrencyController.RaraCoins), game.Device.Preferences.GetText("CodesUsed")));
        game.Click("Close");
        game.WaitUntilQuiet();
        game.Do(static () => Zell.PopUp.Open("SafeCodePopup"));
        game.WaitUntilQuiet();
        game.Click("Code_Send");
        game.Type("meow");
        Assert.Equal("meow", game.Ask(static () => Scenes.Find<ZellNetInputField>()!.InputField.Text), ignoreCase: true);
    }

    [Fact]
    public void Whoever_has_a_word_types_it_at_once()
    {
        using var game = Open("");
        game.Type("home");
        Assert.Equal("home", game.Ask(static () => Scenes.Find<ZellNetInputField>()!.InputField.Text), ignoreCase: true);
    }

    [Theory]
    [InlineData("en")]
    [InlineData("ar")]
    public void The_clerk_looks_at_the_parcel_on_whichever_side_of_it(string language)
    {
        using var game = Open("");
        game.Click("Close");
        game.WaitUntilQuiet();
        game.Do(() => Localization.SelectLanguage(language));
        game.Do(static () => Zell.PopUp.Open("SafeCodePopup"));
        game.WaitUntilQuiet();
        game.Picture($"post-office-{language}");
        var (emil, isBefore) = game.Ask(static () =>
        {
            var clerk = Zell.PopUp.Top!.Owner.Find<Figure>()!;
            return (clerk, Camera.Main.ScreenPoint(clerk.WorldPosition).X < ((Control)Scenes.FindByName("Parcel")!).OnScreen.MidX);
        });
        Assert.Equal(isBefore ? Facing.FrontRight : Facing.FrontLeft, emil.Facing);
    }

    /// <summary>It has led there.</summary>
    [Fact]
    public void An_Enter_that_is_still_down_in_the_post_office_sends_nothing()
    {
        using var game = Open("");
        game.Click("Close");
        game.WaitUntilQuiet();
        game.Do(static () => Pointer.Key(Key.Enter));
        game.Do(static () => Zell.PopUp.Open("SafeCodePopup"));
        game.WaitUntilQuiet();
        game.Do(static () => Pointer.Key(Key.Enter));
        game.Type("home");
        Assert.Equal("home", game.Ask(static () => Scenes.Find<ZellNetInputField>()!.InputField.Text), ignoreCase: true);
    }

    private static string Answer => Scenes.Find<ZellNetInputField>()!.Answer.Text;

    private static Play Open(string service, string usedCodes = "")
    {
        var game = new Play(MarivelProgram.Start, webService: service);
        game.Device.Preferences.Set("CodesUsed", usedCodes);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(static () => Zell.PopUp.Open("SafeCodePopup"));
        game.WaitUntilQuiet();
        return game;
    }

    private static void Type(Play game, string code) => game.Do(() => Scenes.Find<ZellNetInputField>()!.InputField.Text = code);

    /// <summary>What the post office says.</summary>
    private static string Send(Play game, string code)
    {
        Type(game, code);
        game.Do(static () => Scenes.Find<ZellNetInputField>()!.CallPromoCode());
        game.WaitForOthers(static () => Answer != "");
        return game.Ask(static () => Answer);
    }
}
