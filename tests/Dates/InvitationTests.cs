using Marivel.Game;
using Marivel.Game.Dates;
using Marivel.Game.Dialogue;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Look;
using Marivel.Look.Kit;
using Marivel.Tests.Dialogue;
using Marivel.Tests.House;
using Sky = Marivel.Game.Narrative.Weather;

namespace Marivel.Tests.Dates;

public class InvitationTests
{
    private static bool HasHeart =>
        Scenes.FindAll<CharacterThoughtBalloon>().Exists(static thought => thought is { ThoughtBalloonType: EThoughtBalloon.Date, Balloon.IsActive: true });

    [Fact]
    public void An_invitation_holds_until_the_date_is_over_and_the_next_comes_two_evenings_later()
    {
        using var first = Home.Of(1, "2024-03-05 19:00");
        first.Pass(2);
        Assert.True(first.Ask(static () => HasHeart));
        var place = Invited(first);
        first.Click("Hud_Date");
        first.WaitFor(() => NarrativeAssets.LastFlowchart?.Name == $"Date_{place}");
        Assert.Equal(1, Chats(first));
        using var game = Play.From(first.Save(), "2024-03-05 20:30");
        game.Pass(2);
        Assert.Equal(place, Invited(game));
        game.Tap(game.Ask(static () => Scenes.FindAll<CharacterThoughtBalloon>().Find(static thought => thought.ThoughtBalloonType == EThoughtBalloon.Date)!.Owner.Parent!.Name));
        game.WaitFor(static () => NarrativeAssets.LastFlowchart is { IsTalking: true });
        Assert.Equal(2, Chats(game));
        game.HearOut();
        game.FinishDate();
        game.Do(static () => Evening.Dates.GoHome());
        game.Frame();
        Assert.False(game.Ask(static () => Scenes.FindByName("Hud_Date") is { IsActive: true }));
        game.Pass(3);
        game.HearOut();
        using var tooSoon = Play.From(game.Save(), "2024-03-07 14:59");
        tooSoon.Pass(2);
        Assert.Null(Invited(tooSoon));
        Assert.False(tooSoon.Ask(static () => HasHeart || Scenes.FindByName("Hud_Date") is { IsActive: true }));
        using var later = Play.From(tooSoon.Save(), "2024-03-07 15:01");
        later.Pass(2);
        Assert.NotEqual(place, Invited(later) ?? place);
        Assert.True(later.Ask(static () => HasHeart));
    }

    [Fact]
    public void The_question_stands_in_the_middle_above_its_answers()
    {
        using var game = Home.Of(1, "2024-03-05 19:00");
        game.Pass(2);
        game.Click("Hud_Date");
        while (game.Ask(static () => Scenes.Find<ZellMenuDialog>() is not { IsOpen: true }))
        {
            game.Do(static () => Scenes.Find<ZellSayDialog>()?.OnNext());
            game.Frame();
        }
        game.Pass(1);
        var (question, answers) = game.Ask(static () => Scenes.Find<ZellMenuDialog>() is { } menu ? (menu.Title.OnScreen.MidX, menu.Options.OnScreen.MidX) : default);
        Assert.Equal(answers, question, 1f);
    }

    [Fact]
    public void Whoever_puts_a_date_off_can_talk_with_the_partner_until_the_next_invitation()
    {
        using var game = Home.Of(1, "2024-03-05 19:00");
        game.Pass(2);
        var place = Invited(game);
        Assert.Equal($"Date_{place}", Tapped(game));
        PutOff(game);
        Assert.Equal("Partner", Tapped(game));
        game.HearOut();
        using var nextDay = Play.From(game.Save(), "2024-03-06 19:00");
        nextDay.Pass(2);
        Assert.Equal("Partner", Tapped(nextDay));
        nextDay.HearOut();
        nextDay.Click("Hud_Date");
        nextDay.WaitFor(() => NarrativeAssets.LastFlowchart?.Name == $"Date_{place}");
        PutOff(nextDay);
        using var later = Play.From(nextDay.Save(), "2024-03-07 19:00");
        later.Pass(2);
        Assert.NotEqual(place, Invited(later));
        Assert.Equal($"Date_{Invited(later)}", Tapped(later));

        static string Tapped(Play game)
        {
            game.Pass(1);
            game.Tap(game.Ask(static () => Scenes.FindAll<CharacterThoughtBalloon>().Find(static thought => thought.Owner.Parent!.Name.Contains("Partner"))!.Owner.Parent!.Name));
            game.Pass(1);
            return game.Ask(static () => NarrativeAssets.LastFlowchart!.Name);
        }
    }

    [Fact]
    public void Whoever_had_no_time_for_the_pumpkins_is_asked_again_after_an_evening_elsewhere()
    {
        const string barn = "PumpkinBarn";
        using var game = Home.Of(1, "2024-10-16 19:00");
        game.Pass(2);
        Assert.Equal(barn, Invited(game));
        game.Click("Hud_Date");
        game.WaitFor(static () => NarrativeAssets.LastFlowchart is { IsTalking: true });
        PutOff(game);
        using var elsewhere = Play.From(game.Save(), "2024-10-18 19:00");
        elsewhere.Pass(2);
        Assert.NotEqual(barn, Invited(elsewhere) ?? barn);
        elsewhere.Click("Hud_Date");
        elsewhere.WaitFor(static () => NarrativeAssets.LastFlowchart is { IsTalking: true });
        elsewhere.HearOut();
        elsewhere.FinishDate();
        using var later = Play.From(elsewhere.Save(), "2024-10-20 19:00");
        later.Pass(2);
        Assert.Equal(barn, Invited(later));
    }

    /// <summary>They are about to ask when the heart in the bar makes them.</summary>
    [Fact]
    public void Whoever_clicks_the_partner_and_the_heart_in_a_hurry_is_invited_once()
    {
        using var game = Home.Of(1, "2024-03-05 19:00");
        game.Pass(2);
        var heart = game.Ask(static () => ((Control)Scenes.FindByName("Hud_Date")!).OnScreen);
        game.Tap(game.Ask(static () => Scenes.FindAll<CharacterThoughtBalloon>().Find(static thought => thought.ThoughtBalloonType == EThoughtBalloon.Date)!.Owner.Parent!.Name));
        game.Click(heart.MidX, heart.MidY);
        game.Pass(1);
        Assert.Equal(1, Chats(game));
    }

    [Fact]
    public void Who_invites_with_flowers_has_put_them_away_by_the_last_joke_at_home()
    {
        using var game = Home.Of(1, "2024-03-05 19:00");
        game.Pass(2);
        game.Do(static () => Evening.Dates.PreLoadAndCallSpecificRoom(EventRoomDataDatabase.FindRoomByName("CornerCafe")!));
        game.Pass(1);
        Assert.True(HoldsFlowers());
        game.HearOut();
        game.Pass(3);
        game.FinishDate();
        game.Do(static () => Evening.Dates.GoHome());
        game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is { IsWaiting: true });
        Assert.False(HoldsFlowers());

        bool HoldsFlowers() => game.Ask(static () => Scenes.Find<ZellSayDialog>()!.Owner.Find<Bust>()!.Shown is Figure { Pose.Prop: not null });
    }

    [Fact]
    public void A_memory_that_is_photographed_meanwhile_is_not_on_the_photo_of_the_invitation()
    {
        using var game = Home.Of(1, "2024-03-05 19:00");
        game.Pass(2);
        game.Do(static () =>
        {
            Evening.Dates.PreLoadAndCallSpecificRoom(EventRoomDataDatabase.FindRoomByName("CornerCafe")!);
            // The first photo of a place differs a little from all that follow.
            Photograph().Dispose();
            using var alone = Photograph();
            One.Of<MomentsCreator>()!.LoadMoment(Assets.Load<CustomizedMomentData>(CustomizedMomentData.Folder + "HoneyHug")!);
            using var meanwhile = Photograph();
            Assert.Equal(alone.Bytes, meanwhile.Bytes);
        });

        static SKBitmap Photograph()
        {
            using var picture = ((Camera)Scenes.FindByName("InvitationCamera")!).Photograph(new SKSizeI(160, 100));
            return SKBitmap.FromImage(picture);
        }
    }

    /// <summary>However much the couple has seen, and whatever the season was.</summary>
    [Theory]
    [InlineData("2024-03-05", null)]
    [InlineData("2024-11-02", "PumpkinBarn")]
    public void There_is_always_somewhere_to_go(string day, string? lapsed)
    {
        using var game = Home.Of(1, $"{day} 19:00");
        game.Pass(2);
        game.Do(() =>
        {
            var (data, open) = (DateChoice.Data, DateChoice.GetUnlockedRooms());
            data.LastVisitedEventRoomIdentities = open.ConvertAll(StoredEventRoomsData.IdentityOf);
            data.LastEventIdentityPulled = lapsed is null ? null : StoredEventRoomsData.IdentityOf(EventRoomDataDatabase.FindRoomByName(lapsed)!);
            data.LastRandomPullDate = DateText.Of(NTimeManager.CurrentTime.AddHours(lapsed is null ? -50 : -1));
        });
        Assert.NotEqual(lapsed, Invited(game) ?? lapsed);
    }

    [Fact]
    public void Whoever_has_left_in_the_middle_is_asked_to_the_same_place_the_next_day()
    {
        using var game = Home.Of(1, "2024-03-05 19:00");
        game.Pass(2);
        game.Do(static () =>
        {
            DateChoice.Data.LastEventIdentityPulled = StoredEventRoomsData.IdentityOf(EventRoomDataDatabase.FindRoomByName("CornerCafe")!);
            DateChoice.Data.LastRandomPullDate = DateText.Of(NTimeManager.CurrentTime.AddHours(-43));
        });
        Assert.Equal("CornerCafe", Invited(game));
        game.GoToDate("CornerCafe");
        game.Do(static () => Evening.Dates.GoHome());
        game.Pass(1);
        game.Clock.Pass(20 * 3600);
        Assert.Equal("CornerCafe", Invited(game));
    }

    /// <summary>By day the partner has another idea. The roof is there for a week, and then not for a year.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_has_left_new_year_in_the_middle_is_asked_up_again_the_next_evening(bool closesGame)
    {
        const string roof = "NewYearRoof";
        using var game = Home.Of(1, "2024-12-31 21:00");
        game.Do(static () =>
        {
            for (var day = 0; day < 2; day++)
                WeatherManager.OverrideWeatherOnDate(NTimeManager.Today.AddDays(day), Sky.Cloudy);
        });
        game.Pass(2);
        Assert.Equal(roof, Invited(game));
        game.GoToDate(roof);
        if (!closesGame)
            game.Do(static () => Evening.Dates.GoHome());
        game.Pass(1);
        using var later = Play.From(game.Save(), "2025-01-01 12:00");
        later.Pass(2);
        Assert.NotEqual(roof, Invited(later) ?? roof);
        later.Clock.Pass(8 * 3600);
        Assert.Equal(roof, Invited(later));
    }

    /// <summary>The open-air cinema wants a dry night, and the winter's places are asked to before all others as soon as they shine.</summary>
    [Theory]
    [InlineData("2024-06-05 15:00", Sky.Sunny, "StarCinema", false)]
    [InlineData("2024-06-05 22:30", Sky.Sunny, "StarCinema", true)]
    [InlineData("2024-06-05 22:30", Sky.Rainy, "StarCinema", false)]
    [InlineData("2024-10-20 06:30", Sky.Sunny, "StarCinema", false)]
    [InlineData("2024-01-20 14:00", Sky.Snowy, "DuckPond", false)]
    [InlineData("2024-01-20 14:00", Sky.Cloudy, "DuckPond", false)]
    [InlineData("2024-12-10 14:00", Sky.Snowy, "WinterMarket", false)]
    [InlineData("2024-12-31 14:00", Sky.Cloudy, "NewYearRoof", false)]
    [InlineData("2028-02-29 19:00", Sky.Snowy, "WinterMarket", true)]
    public void Nobody_is_asked_to_where_it_is_not_lovely_now(string at, Sky weather, string place, bool holds)
    {
        using var game = Home.Of(1, at);
        game.Do(() => WeatherManager.OverrideWeatherOnDate(NTimeManager.Today, weather));
        game.Do(() =>
        {
            DateChoice.Data.LastEventIdentityPulled = StoredEventRoomsData.IdentityOf(EventRoomDataDatabase.FindRoomByName(place)!);
            DateChoice.Data.LastRandomPullDate = DateText.Of(NTimeManager.CurrentTime);
        });
        game.Pass(1);
        game.Clock.Pass(60);
        Assert.Equal(holds, Invited(game) == place);
        Assert.True(game.Ask(() => Evening.Dates.PreLoadedRoom!.IsLovely(NTimeManager.CurrentTime)));
        if (place is not ("WinterMarket" or "NewYearRoof"))
            return;
        game.Clock.Pass(4 * 3600);
        Assert.Equal(place, Invited(game));
    }

    [Fact]
    public void While_snow_lies_nobody_picnics_and_no_two_evenings_lead_to_the_same_place()
    {
        using var game = Home.Of(1, "2024-01-20 19:00");
        var places = new List<EventRoomData>();
        game.Do(() =>
        {
            WeatherManager.OverrideWeatherOnDate(NTimeManager.Today, Sky.Cloudy);
            for (var evening = 0; evening < 9; evening++)
            {
                var choice = new DateChoice { IsForcedToShowNextDate = true };
                places.Add(choice.GetRandomEventRoomToPreLoad()!);
                choice.AddVisitedEventRoom(places[^1]);
                DateChoice.SetRoomAsFinished(places[^1]);
            }
        });
        Assert.All(places, static place => Assert.True(place.Outdoors is null or "winter-market", place.RoomName));
        Assert.All(places.Zip(places.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void The_photo_shows_the_evening_of_the_place_also_by_day()
    {
        using var game = Home.Of(1, "2024-06-05 10:00");
        game.Pass(2);
        game.Do(static () => Evening.Dates.PreLoadAndCallSpecificRoom(EventRoomDataDatabase.FindRoomByName("CornerCafe")!));
        game.Pass(5);
        game.Picture("invitation");
        var window = game.PixelAt(1382, 215);
        Assert.True(window is { Red: < 90, Green: < 110 }, $"the window is {window}");
    }

    /// <summary>Else the place, which is only just coming, lies over the house behind whoever has invited.</summary>
    [Fact]
    public void Home_is_seen_behind_the_invitation_until_that_is_over()
    {
        using var game = Home.Of(1, "2024-03-05 19:00");
        game.Pass(2);
        game.Do(static () => Evening.Dates.PreLoadAndCallSpecificRoom(EventRoomDataDatabase.FindRoomByName("DuckPond")!));
        game.Pass(1);
        var before = game.PixelAt(900, 420);
        game.Do(static () => Evening.Dates.LoadPreloadedRoom());
        game.Pass(0.1);
        Assert.Equal(before, game.PixelAt(900, 420));
    }

    [Fact]
    public void Testers_go_where_they_chose_to()
    {
        using var game = Home.Of(1, "2024-12-05 19:00");
        game.Pass(2);
        var chosen = game.Ask(static () => EventRoomDataDatabase.Rooms.First(static room => room != Evening.Dates.PreLoadedRoom));
        game.Do(() => Evening.Dates.PreLoadAndCallSpecificRoom(chosen));
        game.HearOut();
        Assert.Equal(chosen.RoomName, game.Ask(static () => Evening.Dates.LoadedRoomName));
    }

    [Fact]
    public void A_record_that_cannot_be_read_begins_anew()
    {
        using var game = new Play(MarivelProgram.Start);
        game.Do(static () => SaveManager.SetPersistentVariable("User", "storedEventRoomsData", "{nonsense"));
        using var later = Play.From(game.Save(), "2024-03-06 09:00");
        later.Pass(2);
        Assert.NotNull(Invited(later));
        Assert.Contains("storedEventRoomsData", Assert.Single(later.Errors));
    }

    private static string? Invited(Play game) => game.Ask(static () => Evening.Dates.HavePreLoadedEventRoom() ? Evening.Dates.PreLoadedRoom!.RoomName : null);

    /// <summary>Takes the last answer each time.</summary>
    private static void PutOff(Play game)
    {
        while (game.Ask(static () => NarrativeAssets.LastFlowchart is { IsTalking: true }))
        {
            game.Do(static () =>
            {
                if (Scenes.Find<ZellMenuDialog>() is { IsOpen: true } menu)
                    menu.Options.Children.OfType<Button>().Last().Clicked.Raise();
                else
                    Scenes.Find<ZellSayDialog>()?.OnNext();
            });
            game.Frame();
        }
        game.Pass(1);
    }

    /// <summary>How often the player has chatted with the partner, as the quest for it knows.</summary>
    private static int Chats(Play game) => game.Ask(static () => QuestManager.GetTrackedQuest(Quest.TalkToPartner).AllTimeProgress);
}
