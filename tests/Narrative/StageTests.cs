using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Tests.Dialogue;
using Marivel.Tests.House;

namespace Marivel.Tests.Narrative;

public class StageTests
{
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Over_three_hundred_hours_everybody_has_their_turn_and_every_part_is_played_once(int scene)
    {
        using var game = new Play(Play.FinishFirstDay);
        game.Do(() =>
        {
            var data = NActivityDatabase.GetSceneById(scene)!;
            var seen = new HashSet<int>();
            var strolls = 0;
            for (var hour = 0; hour < 300; hour++)
            {
                var cast = new NActivitiesFilter(data, []).AutomaticFilter(new Random(hour));
                var roles = cast.Select(static each => each.Role).OfType<string>().ToList();
                Assert.Equal(4, roles.Distinct().Count());
                Assert.Equal(4, roles.Count);
                Assert.Contains(cast, each => each.Id == scene * 1000 + 1);
                Assert.Single(cast.OfType<NBackgroundActivityData>());
                seen.UnionWith(cast.Select(static each => each.Id));
                strolls += cast.Exists(static each => each is PetActivityData) ? 1 : 0;
            }
            Assert.Equal(6, data.Activities.Count(each => each.Costume is not null && seen.Contains(each.Id)));
            Assert.InRange(strolls, 70, 130);
        });
    }

    [Fact]
    public void In_December_the_sock_is_a_stocking()
    {
        using var game = new Play(Play.FinishFirstDay, "2024-12-10 19:00");
        var socks = game.Ask(static () => Enumerable.Range(0, 40)
            .SelectMany(static hour => new NActivitiesFilter(NActivityDatabase.GetSceneById(4)!, []).AutomaticFilter(new Random(hour)))
            .Where(static each => each.Role == "Sock")
            .Select(static each => each.Costume)
            .Distinct()
            .ToList());
        Assert.Equal(["Stocking"], socks);
    }

    [Fact]
    public void Whoever_leaves_in_the_second_act_finds_the_same_cast_at_the_beginning_until_the_hour_is_over()
    {
        var played = PlayOnStage.Of(2, "2024-03-05 19:10");
        var cast = played.Cast();
        played.Do(static () => NSceneManager.CurrentScene!.LoadActivitiesWithoutReload([2902]));
        played.WaitFor(() => played.Cast().Contains(2902));
        Assert.DoesNotContain(2901, played.Cast());
        var save = played.Save();
        played.Dispose();

        using var game = Play.From(save, "2024-03-05 19:50");
        game.Pass(2);
        game.GoToPlay(2);
        Assert.Equal(cast, game.Cast());
        game.LeavePlay();
        game.GoToPlay(3);
        game.GoToPlay(2);
        Assert.Equal(cast, game.Cast());

        var seed = game.Ask(static () => NSceneController.RuntimeData.Chance.Seed);
        game.LeavePlay();
        game.Clock.Pass(11 * 60);
        game.GoToPlay(2);
        Assert.NotEqual(seed, game.Ask(static () => NSceneController.RuntimeData.Chance.Seed));
    }

    [Fact]
    public void Midnight_passes_unnoticed_in_the_theatre_and_comes_once_at_home()
    {
        using var game = PlayOnStage.Of(2, "2024-03-05 23:58");
        var (quests, gifts) = (0, 0);
        game.Do(() => QuestRenewal.Renewed.Add(() => quests++));
        game.Clock.Pass(10 * 60);
        game.Pass(5);
        Assert.True(game.Ask(static () => NSceneManager.CurrentScene is not null && !Zell.PopUp.IsAnyPopupOpen()));
        Assert.Equal(0, quests);

        game.LeavePlay();
        for (var visit = 0; visit < 3; visit++)
        {
            game.Pass(30);
            if (!game.Ask(static () => Zell.PopUp.IsPopupEnabled(DailyRewardPopup.Name + "(Clone)")))
                continue;
            gifts++;
            game.Click("Take");
        }
        Assert.Equal((1, 1), (quests, gifts));
        Assert.False(game.Ask(WispActivitiesLoader.HasTimePassedForNewSeed));
    }

    [Fact]
    public void While_somebody_is_waited_for_every_way_leads_to_them()
    {
        using var game = PlayOnStage.Of(3);
        game.Do(static () => Assert.True(
            OverwrittenWaitActivity.Overwrite(NActivityDatabase.GetActivityById(2003)!, NTimeManager.CurrentTime, NTimeManager.CurrentTime.AddHours(1))));
        game.Do(static () => NSceneManager.ChangeToScene(4));
        game.WaitFor(static () => NSceneManager.IsReady && NSceneManager.CurrentScene?.SceneData.Id == 2);
        Assert.Equal([2003, 2902], game.Cast());
    }

    [Fact]
    public void Two_who_are_brought_to_a_stage_of_their_own_stand_where_they_are_wanted()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () =>
        {
            var manager = new WispActorManager { MainCharacterActivityId = 2012, PartnerActivityId = 2022 };
            Scenes.Add(new SceneObject("Manager") { Position = new Vector2(0.4f, 0) }.With(manager));
            manager.LoadActivities();
        });
        game.Pass(1);
        Assert.All([2012, 2022], id => Assert.Equal(0.4f, game.Ask(() => NSceneManager.CurrentScene!.GetGeneratedActivityControllerById(id)!.Owner.WorldPosition.X), 0.01f));
    }

    [Fact]
    public void Whoever_leaves_behind_a_falling_curtain_finds_the_house_free()
    {
        using var game = PlayOnStage.Of(2);
        game.Do(static () => PlayOnStage.Theatre!.Start(PlayOnStage.Theatre.ShowCurtain(1.5f)));
        game.Pass(0.3);
        game.LeavePlay();
        Assert.False(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
    }

    [Fact]
    public void The_house_is_cast_as_if_there_were_no_theatre()
    {
        var alone = Directory.CreateTempSubdirectory("marivel-");
        foreach (var entry in Directory.EnumerateFileSystemEntries(Play.AuthoredData).Where(static entry => Path.GetFileName(entry) != "ActivityDatabase"))
            Directory.CreateSymbolicLink(Path.Combine(alone.FullName, Path.GetFileName(entry)), entry);
        var all = File.ReadAllText(Path.Combine(Play.AuthoredData, "ActivityDatabase", "ActivityDatabase.json"));
        File.WriteAllText(
            Path.Combine(alone.CreateSubdirectory("ActivityDatabase").FullName, "ActivityDatabase.json"),
            all[..all.IndexOf("  {\n    \"id\": 2,", StringComparison.Ordinal)] + "]");

        var (with, without) = (HouseCasts(null), HouseCasts(alone.FullName));
        alone.Delete(recursive: true);
        Assert.Equal(1000, with.Count);
        Assert.True(with.Distinct().Count() > 100);
        Assert.Equal(without, with);
    }

    private static List<string> HouseCasts(string? data)
    {
        using var game = new Play(Play.FinishFirstDay, data: data);
        return game.Ask(static () => Enumerable.Range(0, 1000).Select(static _ =>
        {
            var items = WispItemsDatabase.GetAllItems()
                .OfType<PlaceableItemData>()
                .Where(static item => item.ActivityPivots.Count > 0)
                .Take(12)
                .Select(static item => new LoadedItem(item))
                .ToList();
            var room = new LoadedRoom(0, items);
            HouseCast.Fill([new LoadedFloor([room])]);
            var inRoom = room.FilteredItemActivities.Select(static each => each.Activity).Concat(room.FilteredFloorActivities);
            var outside = HouseCast.FilterNonCharacterActivities().Select(static each => each.Activity);
            return string.Join(' ', inRoom.Concat(outside).Select(static each => each.Id));
        }).ToList());
    }
}
