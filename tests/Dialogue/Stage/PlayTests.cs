using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look;
using Marivel.Look.Kit;
using Marivel.Look.People;
using Marivel.Tests.Dates;
using Marivel.Tests.House;

namespace Marivel.Tests.Dialogue;

public class PlayTests
{
    [Fact]
    public void A_tap_on_the_board_leads_to_the_theatre_and_the_house_button_home_again()
    {
        using var game = Home.Of(1, "2024-03-05 19:00");
        game.Pass(2);
        game.Do(static () => LevelProgression.PlayerLevel = 3);
        game.WaitUntilQuiet();
        game.Picture("board");
        game.Tap("1740_Theatre_Board");
        // Nobody leaves what the curtain still hides.
        game.WaitFor(static () => NSceneManager.CurrentScene is not null);
        game.Strike(Key.Escape);
        game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is { IsWriting: true }, seconds: 2);
        Assert.Equal((Bars.None, false, true), game.Ask(static () => (Zell.PopUp.Around.Bars, MarivelGameManager.House!.Rooms[0].Owner.IsActive, Zell.PopUp.IsInTheWay)));

        game.Strike(Key.Escape);
        game.Click("StayHere");
        game.Strike(Key.Escape);
        game.Click("LeaveNow");
        game.WaitFor(static () => NSceneManager.CurrentScene is null);
        game.WaitUntilQuiet();
        Assert.Equal((Bars.All, true, false), game.Ask(static () => (Zell.PopUp.Around.Bars, MarivelGameManager.House!.Rooms[0].Owner.IsActive, Zell.PopUp.IsInTheWay)));
        Assert.Null(game.Ask(static () => Scenes.Find<ZellSayDialog>() ?? (object?)Scenes.FindByName("FrontRow") ?? Scenes.FindByName("GoingHome")));
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.3)]
    public void Whoever_clicks_the_welcome_away_twice_can_still_read_who_plays_whom(double between)
    {
        using var game = PlayOnStage.Of(2);
        game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is { IsWaiting: true });
        game.Click(960, 900);
        game.Pass(between);
        game.Click(960, 900);
        game.Pass(4.5);
        Assert.True(IsProgrammeSeen());
        game.Click(960, 900);
        game.Pass(0.5);
        Assert.False(IsProgrammeSeen());

        bool IsProgrammeSeen() => game.Ask(static () => Zell.PopUp.Top is NotificationPopup);
    }

    [Fact]
    public void Those_who_have_bowed_have_met_the_player_and_gladly_play_again()
    {
        using var game = PlayOnStage.Of(2, "2024-03-05 19:30");
        var players = game.Ask(static () => NSceneManager.CurrentScene!.GeneratedActivityControllers.Select(static each => each.Data)
            .OfType<NCharacterActivityData>()
            .Where(static each => each.Role is not null)
            .ToList());
        var friendships = players.ToDictionary(static each => each.Characters[0].Speaker, each => game.Ask(() => Friendship(each)));
        game.HearOut();
        Assert.All(players, each => Assert.Equal(friendships[each.Characters[0].Speaker] + 1, game.Ask(() => Friendship(each))));

        var star = players.Find(static each => each.Role == "Snail")!;
        game.WaitUntilQuiet();
        game.Tap(star.DataName);
        game.HearOut(until: "Play_Snail.45");
        game.Click("Play_Snail.45");
        game.HearOut();
        game.Frame();
        Assert.Equal(Poses.Stand, game.Ask(() => ((Figure)NSceneManager.CurrentScene!.GetGeneratedActivityControllerById(star.Id)!.Owner).Pose));
        game.LeavePlay();
        Assert.Contains(star.Id, Cast(game, "19:50"));
        Assert.Contains(star.Id, Cast(game, "20:05"));
        Assert.Contains(star.Id, Cast(game, "20:40"));
        Assert.False(game.Ask(() => star.ExclusionDependencies.AppearDateRecentlyChanged));

    }

    [Theory]
    [InlineData(0.8)]
    [InlineData(3.5)]
    public void Whoever_goes_home_when_the_curtain_falls_is_not_told_that_the_play_goes_on(double after)
    {
        using var game = PlayOnStage.Of(2);
        var reader = game.Ask(static () => (NCharacterActivityData)NActivityDatabase.GetActivityById(2001)!);
        var before = game.Ask(() => Friendship(reader));
        game.HearOut(until: Template.CopyOf(StageCurtain.Name));
        game.Pass(after);
        game.Click("GoHome");
        game.WaitFor(static () => NSceneManager.CurrentScene is null, seconds: 3);
        game.WaitUntilQuiet();
        Assert.Equal((before + 1, false), game.Ask(() => (Friendship(reader), Zell.PopUp.IsInTheWay)));
    }

    [Fact]
    public void A_game_that_is_killed_remembers_a_bow_and_nothing_before_it()
    {
        using var game = PlayOnStage.Of(2);
        var reader = game.Ask(static () => (NCharacterActivityData)NActivityDatabase.GetActivityById(2001)!);
        game.Pass(5);
        var before = game.Written();
        game.HearOut();
        var after = game.Written();

        Assert.Equal(Friendship(before) + 1, Friendship(after));

        int Friendship(Save save)
        {
            using var next = Play.From(save, "2024-03-05 19:30");
            next.Pass(2);
            Assert.Null(next.Ask(static () => NSceneManager.CurrentScene));
            return next.Ask(() => PlayTests.Friendship(reader));
        }
    }

    [Fact]
    public void Whoever_speaks_at_the_left_stays_there_as_they_are_and_so_do_their_name_and_the_tail_in_Arabic()
    {
        using var game = PlayOnStage.Of(2);
        game.Do(static () => Localization.SelectLanguage("ar"));
        Say(game, "1 Samira (left): One\n2 Samira (left): Two\n3 Samira (left): Three");
        var seen = new List<(Vector2, Vector2)>();
        for (var line = 0; line < 3; line++)
        {
            game.Pass(0.2);
            // Whoever is there already takes no step.
            Assert.Equal(line == 0, game.Ask(static () => Samira.Pose == Poses.Walk));
            game.Pass(2);
            var (samira, name, tail, middle) = game.Ask(static () =>
            (
                Samira,
                Scenes.Find<ZellSayDialog>()!.NamePlate.OnScreen,
                Scenes.Find<SpeechTip>()!.OnScreen,
                Screen.Size.X / 2));
            seen.Add((samira.Position, samira.Scale));
            Assert.True(name.Right < middle && tail.Right < middle);
            game.Strike(Key.Space);
        }
        Assert.Single(seen.Distinct());
        Assert.True(seen[0].Item1.X < 0);
    }

    [Fact]
    public void Whoever_takes_a_place_gets_there_on_foot_and_not_with_the_first_step()
    {
        using var game = PlayOnStage.Of(2);
        Say(game, "1 Samira (left): One");
        game.WaitFor(static () => Samira.Pose == Poses.Walk);
        var (way, legs) = (new List<float>(), new List<int>());
        for (; game.Ask(static () => Samira.Pose == Poses.Walk); game.Frame())
        {
            way.Add(game.Ask(static () => Samira.Position.X));
            legs.Add(game.Ask(static () => (int)Samira.FindAll<Sprite>().First(static each => each.Active && each.Name.EndsWith("_l_foot", StringComparison.Ordinal)).Angle));
        }
        Assert.Equal((way[0] + way[^1]) / 2, way[way.Count / 2], 0.1);
        var turns = legs.Zip(legs.Skip(1), static (last, next) => Math.Sign(next - last)).Where(static each => each != 0).ToList();
        Assert.InRange(turns.Zip(turns.Skip(1)).Count(static each => each.First != each.Second), 3, 5);
    }

    [Fact]
    public void Nobody_dances_alone_who_was_asked_to_dance()
    {
        using var game = PlayOnStage.Of(2);
        Say(game, "1 Samira (Dance): One\n2 Caspar (Dance): Two");
        game.Pass(2);
        game.Strike(Key.Space);
        game.Pass(2);
        Assert.Equal((Poses.Dance, Poses.Dance), game.Ask(static () => (Samira.Pose, Actor("Caspar").Pose)));
    }

    [Fact]
    public void The_pet_that_comes_by_is_seen_before_those_whose_shoes_it_passes()
    {
        using var game = PlayOnStage.Of(2);
        game.Do(static () =>
        {
            PetStoreHelper.AddPet("Dog001", "Rex", PetType.Dog);
            NSceneManager.ChangeToScene(2, [2030]);
        });
        game.WaitFor(static () => Scenes.Find<PetFigure>() is not null);
        game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is { IsWriting: true });
        Say(game, "do StrollPet\n1 Samira: One");
        game.WaitFor(static () => Math.Abs(Scenes.Find<PetFigure>()!.Position.X - Samira.Position.X) < 0.05f);
        game.Picture("play-pet");
        Assert.IsType<PetFigure>(game.Ask(static () => Pointer.Under(Camera.Main.ScreenPoint(Scenes.Find<PetFigure>()!.WorldPosition + new Vector2(0, 0.2f)))
            .Select(static each => each.FindAbove<NActivityController>()?.Owner)
            .First(static who => who is not null)));
    }

    [Theory]
    [InlineData(1600, 900)]
    [InlineData(640, 1400)]
    public void Those_who_clap_rise_before_the_stage(int width, int height)
    {
        using var game = PlayOnStage.Of(2, desktop: new() { Pixels = new(width, height) });
        Say(game, "do TakeBow");
        game.WaitFor(static () => Scenes.Find<Audience>() is not null);
        var below = Height();
        game.Pass(0.6);
        Assert.InRange(Height() - below, 0.5f, 1);

        float Height() => game.Ask(static () => Scenes.Find<Audience>()!.Position.Y);
    }

    private static Figure Samira => Actor("Samira");

    private static Figure Actor(string name) => (Figure)NSceneManager.CurrentScene!.GetGeneratedActivityControllerByCharacterName(name)!.Owner;

    private static void Say(Play game, string lines) => game.Do(() =>
    {
        var talk = new ZellFlowchart(new FlowchartScript("Play_Snail", $"== Talk\n{lines}"));
        Scenes.Add(new SceneObject("Test").With(talk));
        NarrativeAssets.StartDialogue(talk, "Talk");
    });

    private static int Friendship(NCharacterActivityData who) => SaveManager.GetPersistentVariable("Friendship", who.Characters[0].Speaker, 0);

    private static int[] Cast(Play game, string time)
    {
        game.Clock.Pass((DateTime.Parse($"2024-03-05 {time}") - game.Clock.Now).TotalSeconds);
        game.GoToPlay(2);
        var cast = game.Cast();
        game.LeavePlay();
        return cast;
    }
}
