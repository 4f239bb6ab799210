using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Memories;
using Marivel.Game.People;
using Marivel.Game.Rewards;
using Marivel.Look;
using Marivel.Look.People;
using Marivel.Tests.Dialogue;
using Marivel.Tests.House;

namespace Marivel.Tests.Dates;

public class EveningTests
{
    [Fact]
    public void Whoever_leaves_in_the_middle_of_a_sentence_is_home_at_once_and_keeps_the_invitation()
    {
        using var game = Evening.At("CornerCafe");
        game.Strike(Key.Space);
        game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is { IsWriting: true });
        game.Strike(Key.Escape);
        game.Click("LeaveNow");
        game.Pass(0.5);
        Assert.Equal(
            (EventStates.Idle, true, false),
            game.Ask(static () => (EventRoomManager.State, MarivelGameManager.House!.Rooms[0].Owner.IsActive, Zell.PopUp.IsAnyPopupOpen())));
        Assert.True(game.Ask(static () => Scenes.FindAll<CharacterThoughtBalloon>()
            .Exists(static thought => thought is { ThoughtBalloonType: EThoughtBalloon.Date, Balloon.IsActive: true })));
        game.Pass(2);
        Assert.Null(game.Ask(static () => Scenes.Find<ZellSayDialog>()));
        Assert.DoesNotContain(game.Reports(), static line => line.Contains("Event_Finished"));
        game.Do(static () => MarivelGameManager.IdleLoopManager.SkipPartnerLootboxTimer());
        var box = game.Ask(static () => Camera.Main.ScreenPoint(WispIdleLoopManager.Box!.Owner.WorldPosition + GiftFigure.Middle));
        game.Click(box.X, box.Y);
        game.WaitFor(ItemBFD.Name);
    }

    [Theory]
    [InlineData("CornerCafe", "Photo", "Bruno")]
    [InlineData("HarvestTable", "FirstTime", "Anselm")]
    [InlineData("WinterMarket", "Globe", "Rosa", "Anselm")]
    public void Neighbours_who_were_met_on_a_date_are_no_strangers_at_home(string place, string from, params string[] met)
    {
        using var game = Evening.At(place);
        game.Do(() => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart($"Date_{place}")!, from));
        game.FinishDate();
        Assert.Equal(
            met.Order(),
            game.Ask(static () => CharacterInfoData.All.Where(static each => each.HasMetMainCharacter()).Select(static each => each.Character.Speaker).Order().ToList()));
    }

    [Fact]
    public void Keys_turn_no_page_behind_the_question_whether_to_leave()
    {
        using var game = Evening.At("CornerCafe");
        game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is { IsWaiting: true });
        game.Strike(Key.Escape);
        game.Strike(Key.Space);
        game.Strike(Key.Enter);
        game.Pass(0.5);
        Assert.True(game.Ask(static () => Scenes.Find<ZellSayDialog>() is { IsWaiting: true }));
        // Nor with the stroke that answers it.
        while (game.Ask(static () => Screen.Focus?.Name) != "StayHere")
            game.Strike(Key.Tab);
        game.Strike(Key.Space);
        game.Pass(0.6);
        Assert.True(game.Ask(static () => Scenes.Find<ZellSayDialog>() is { IsWaiting: true }));
        game.Strike(Key.Space);
        game.Frame();
        Assert.False(game.Ask(static () => Scenes.Find<ZellSayDialog>() is { IsWaiting: true }));
    }

    /// <summary>A click anywhere turns the page of a talk, also there.</summary>
    [Fact]
    public void Whoever_clicks_on_before_they_have_read_whether_to_leave_stays()
    {
        using var game = Evening.At("CornerCafe");
        game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is { IsWaiting: true });
        game.Strike(Key.Escape);
        var leave = game.Ask(static () => ((Control)Scenes.FindByName("LeaveNow")!).OnScreen);
        game.Strike(Key.Escape);
        game.Click(leave.MidX, leave.MidY);
        game.Pass(0.5);
        game.Strike(Key.Escape);
        game.Pass(0.35);
        game.Click(leave.MidX, leave.MidY);
        game.Pass(1);
        Assert.NotEqual(EventStates.Idle, game.Ask(static () => EventRoomManager.State));
    }

    /// <summary>Who sets off in the first seconds of a day still has that day's memory before them.</summary>
    [Fact]
    public void A_memory_that_waits_at_home_keeps_nobody_on_a_date()
    {
        using var game = Home.Of(1, "2024-03-05 19:00");
        game.Pass(2);
        game.Do(static () => MarivelGameManager.Moments.SetVarsForNormalMoment());
        game.GoToDate("CornerCafe");
        game.Strike(Key.Escape);
        game.Click("LeaveNow");
        game.Pass(0.5);
        Assert.Equal(EventStates.Idle, game.Ask(static () => EventRoomManager.State));
    }

    [Theory]
    [InlineData("CornerCafe")]
    [InlineData("NewYearRoof")]
    public void At_home_everything_is_as_it_was(string place)
    {
        using var game = Home.Of(4, "2024-03-05 19:00");
        game.Pass(3);
        var before = Seen();
        game.GoToDate(place);
        Assert.NotEqual(before, Seen());
        game.Do(static () => Evening.Dates.GoHome());
        game.Pass(2);
        Assert.Equal(before, Seen());

        (Surroundings, string, bool, bool) Seen() => game.Ask(static () => (
            Zell.PopUp.Around,
            $"{Camera.Main.Position:0.00} {Camera.Main.Size:0.00}",
            Scenes.FindByName("DateStage") is { IsActive: true },
            MarivelGameManager.House!.Rooms[0].Owner.IsActive));
    }

    [Fact]
    public void Whoever_comes_home_from_outdoors_sees_their_garden_at_once()
    {
        using var game = Evening.At("KiteHill", "2024-06-05 11:00");
        game.Do(static () => Evening.Dates.GoHome());
        game.WaitFor(static () => Evening.Dates.CurrentLoadedRoom is null, seconds: 1);
        Assert.False(game.Ask(static () => One.Of<BackgroundLayoutController>()!.Container.IsActive));
    }

    [Theory]
    [InlineData("2024-03-05 21:00", true)]
    [InlineData("2024-03-05 23:30", false)]
    public void Only_who_is_still_up_at_home_tells_a_last_joke(string at, bool isTold)
    {
        using var game = Evening.At("CornerCafe", at);
        game.FinishDate();
        game.Do(static () => Evening.Dates.GoHome());
        game.Pass(3);
        Assert.Equal((!isTold, isTold), game.Ask(static () => (Couple.IsPartnerAsleep, ZellSayDialog.IsTalkOpen)));
        Assert.Equal(EventStates.Idle, game.Ask(static () => EventRoomManager.State));
    }

    /// <summary>The party on the roof begins as soon as it is dark.</summary>
    [Theory]
    [InlineData("2026-12-31 18:00", true)]
    [InlineData("2027-01-01 18:00", false)]
    public void Whoever_is_home_from_the_party_before_midnight_has_only_rehearsed(string at, bool isRehearsal)
    {
        using var game = Evening.At("NewYearRoof", at);
        game.FinishDate();
        game.Do(static () => Evening.Dates.GoHome());
        game.WaitFor(static () => ZellSayDialog.IsTalkOpen);
        Assert.Equal(isRehearsal, game.Ask(static () => ZellSayDialog.LastLine!.Text() == Localization.Get("Date_NewYearRoof.132", [])));
    }

    [Fact]
    public void Once_the_evening_is_over_the_couple_has_time_for_a_chat()
    {
        using var game = Evening.At("LostDice");
        game.Do(static () => Scenes.Find<ZellSayDialog>()!.Owner.Active = false);
        game.Do(static () => Scenes.FindByName("1402_DatePartner_Sit")!.Get<WispCharacterInteractionController>()!.OnPointerClick(null!));
        Assert.Equal("Date_LostDice", game.Ask(static () => NarrativeAssets.LastFlowchart!.Name));
        game.FinishDate();
        game.Tap("1402_DatePartner_Sit");
        game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is { IsWriting: true });
        Assert.Equal("Date_Chat", game.Ask(static () => NarrativeAssets.LastFlowchart!.Name));
        Assert.Equal(2, game.Reports().Count(static line => line.Contains("Event_Character_Tapped")));
    }

    [Fact]
    public void A_talk_can_lead_home_and_goes_no_further()
    {
        using var game = Evening.At("CornerCafe");
        var talk = new ZellFlowchart(new FlowchartScript("Test", "var Steps 0\n== Talk\nset Steps + 1\ndo Wait 0.1\ndo ExitEventRoomPlotCommand\nset Steps + 1"));
        game.Do(() =>
        {
            Scenes.Add(new SceneObject().With(talk));
            NarrativeAssets.StartDialogue(talk, "Talk");
        });
        game.Pass(1);
        Assert.Equal(("1", null, false), game.Ask(() => (talk.GetOwnVariable("Steps"), EventRoomManager.Instance!.LoadedRoomName, Zell.PopUp.IsAnyPopupOpen())));
    }

    [Fact]
    public void Whoever_leaves_before_a_present_is_handed_over_is_given_it_another_evening()
    {
        using var game = Evening.At("WinterMarket", "2024-12-05 19:00");
        game.Do(static () => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Date_WinterMarket")!, "Globe"));
        game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is { IsWaiting: true });
        while (!game.Ask(static () => Scenes.Find<ZellSayDialog>()!.StoryText.Text.Contains("Take it!")))
        {
            game.Strike(Key.Space);
            game.Pass(0.5);
        }
        game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is { IsWaiting: true });
        game.Pass(1);
        game.Click("GoHome");
        game.Click("LeaveNow");
        game.WaitFor(static () => EventRoomManager.State == EventStates.Idle);
        Assert.Equal(0, game.Ask(static () => SaveManager.GetPersistentVariable("Story", "WinterMarket", 0)));
    }

    [Fact]
    public void What_was_put_on_for_a_date_is_worn_there()
    {
        using var game = Evening.At("WinterMarket", "2024-12-05 19:00");
        game.HearOut(until: "Date_WinterMarket.11");
        game.Click("Date_WinterMarket.11");
        game.WaitFor(CharacterCustomizationPopup.Name);
        game.WaitUntilQuiet();
        Assert.False(game.Ask(static () => Scenes.FindByName("DateStage") is { IsActive: true }));
        var dressed = game.Ask(static () =>
        {
            var closet = Scenes.Find<CharacterCustomizationPopup>()!;
            closet.SwitchTabByEnum(ClothSelectionType.Shirt);
            return new[] { TryAnother(closet.MainCharacter), TryAnother(closet.PartnerCharacter) };
        });
        game.Do(static () => Scenes.Find<CharacterCustomizationPopup>()!.OnSaveChanges());
        game.WaitUntilQuiet();
        game.Pass(1);
        Assert.Equal((true, Bars.None, "Date"), game.Ask(static () => (Scenes.FindByName("DateStage") is { IsActive: true }, Zell.PopUp.Around.Bars, Zell.PopUp.Around.Music)));
        Assert.Equal(dressed, game.Ask(static () => new[] { "Main", "Partner" }.Select(static who => Evening.Dates.Stage.Display.Find(who)!.Person).ToArray()));

        static Person TryAnother(NWispActorActivityController actor)
        {
            var worn = actor.GetEquipedConfiguration(ClothSelectionType.Shirt)!.ConfigurationName;
            var other = actor.VisualConfiguration!.ConfigurationsData.First(
                each => OutfitSlot.Of(ClothSelectionType.Shirt).Holds(each.ConfigurationName) && each.ConfigurationName != worn);
            actor.LoadConfigurationByName(other.ConfigurationName, ClothSelectionType.Shirt);
            return ((Figure)actor.Owner).Person;
        }
    }

    [Fact]
    public void The_photo_of_an_evening_is_titled_in_any_language()
    {
        using var game = Evening.At("CornerCafe");
        game.FinishDate();
        var photo = game.Ask(static () => PhotoMemory.All.Last());
        Assert.Equal("Corner Café, 5 March", game.Ask(() => photo.Caption));
        // Whoever only looks at what could be written there writes nothing.
        game.Do(() => photo.Caption = "Corner Café, 5 March");
        // Nor does whoever refuses what they have typed.
        game.Do(() => photo.Caption = "Ours");
        game.Do(() => photo.Caption = "Corner Café, 5 March");
        game.Do(static () => Localization.SelectLanguage("es"));
        Assert.EndsWith("5 de marzo", game.Ask(() => photo.Caption));
    }

    [Fact]
    public void Whoever_has_no_room_on_the_disk_for_the_photo_of_an_evening_hears_so()
    {
        using var game = Evening.At("CornerCafe");
        // No folder can be made where a file lies.
        File.WriteAllText(game.Ask(SystemPicture.GetTextureFileDirectory), "");
        game.WaitFor(static () => NarrativeAssets.LastFlowchart is { IsTalking: true });
        game.HearOut();
        game.WaitFor("Disk_Title");
        Assert.Contains("was not written", Assert.Single(game.Errors), StringComparison.Ordinal);
        game.WaitUntilQuiet();
        game.Picture("photo without room");
        game.Click("Soon_Button");
        game.Click("OpenKeepsakes");
    }

    [Fact]
    public void Whoever_was_given_a_paper_hat_wears_it_on_the_photo_of_the_evening()
    {
        using var game = Evening.At("CornerCafe");
        Photograph();
        var bareheaded = Photograph();
        Assert.Equal(bareheaded, Photograph());
        game.HearOut(until: "Date_CornerCafe.13");
        game.Click("Date_CornerCafe.13");
        game.Pass(3);
        Assert.NotEqual(bareheaded, Photograph());

        byte[] Photograph() => game.Ask(static () =>
        {
            var creator = One.Of<MomentsCreator>()!;
            creator.LoadMoment(Assets.Load<CustomizedMomentData>(CustomizedMomentData.Folder + "Date_CornerCafe")!);
            using var picture = creator.Photograph();
            using var pixels = SKBitmap.FromImage(picture);
            return pixels.Bytes;
        });
    }

    [Fact]
    public void Nothing_interrupts_an_evening_that_lasts_past_midnight()
    {
        using var game = Evening.At("CornerCafe", "2024-03-05 23:40");
        game.Rest(40 * 60);
        game.Pass(5);
        game.FinishDate();
        game.Pass(5);
        Assert.Equal("EventRoomPopup(Clone)", game.Ask(static () => Zell.PopUp.Top!.Owner.Name));
        game.Do(static () => Evening.Dates.GoHome());
        game.Pass(0.5);
        Assert.True(game.Ask(static () => Zell.PopUp.IsInTheWay));
        game.WaitFor("DailyRewardPopup");
        Assert.False(game.Ask(Game.Narrative.WispActivitiesLoader.HasTimePassedForNewSeed));
    }
}
