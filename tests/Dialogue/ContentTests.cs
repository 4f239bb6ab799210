using System.Text.RegularExpressions;
using Marivel.Game.Dialogue;
using Marivel.Game.People;

namespace Marivel.Tests.Dialogue;

public sealed class ContentTests
{
    /// <param name="part">A quarter of all dialogues, so that they are talked through side by side.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Every_dialogue_comes_to_its_end_whatever_is_answered(int part)
    {
        using var game = Talk.InHouse();
        // Some answers are only for those who have come far.
        game.Do(static () => SaveManager.SetPersistentVariable("User", "PlayerLevel", 10));
        foreach (var file in game.Ask(FlowchartAssetRecord.GetKeys).Where((_, i) => i % 4 == part))
        {
            var flowchart = game.Ask(() => NarrativeAssets.GetActiveFlowchart(file)!);
            var taken = new HashSet<string>();
            foreach (var block in game.Ask(() => FlowchartAssetRecord.GetAssetByKey(file)!.Blocks.Keys))
            {
                while (Say(game, flowchart, block, taken))
                {
                }
            }
            var answers = game
                .Ask(() => new TalkWays(FlowchartAssetRecord.GetAssetByKey(file)!).All().OfType<ZellMenu>().SelectMany(static menu => menu.Options))
                .Select(static option => option.Text);
            Assert.Equal(answers.Order(), taken.Order());
        }
        // Nobody was tapped here.
        Assert.All(game.Errors, static text => Assert.Contains("whoever was tapped", text));
    }

    [Fact]
    public void Every_neighbour_has_a_secret_for_their_friends()
    {
        using var game = Talk.InHouse();
        var unlocked = game.Ask(static () => FlowchartAssetRecord.GetKeys().SelectMany(static key => new TalkWays(FlowchartAssetRecord.GetAssetByKey(key)!).All())
            .OfType<ZellMenu>().SelectMany(static menu => menu.Options).SelectMany(static option => option.Needs?.VariableNames ?? []).ToHashSet());
        Assert.All(game.Ask(static () => CharacterInfoData.All), neighbour => Assert.Contains($"Friendship:{neighbour.Character.Speaker}", unlocked));
    }

    [Fact]
    public void Every_neighbour_says_who_they_are_when_they_are_first_met()
    {
        using var game = Talk.InHouse();
        var talks = Directory.EnumerateFiles(Path.Combine(Play.AuthoredData, "PlotFlowcharts"), "*.talk").Select(File.ReadAllText).ToList();
        Assert.All(game.Ask(static () => CharacterInfoData.All.Select(static each => each.Character.Speaker).ToList()), neighbour =>
            Assert.Contains(talks, talk => talk.Contains($"if Friendship:{neighbour} = 1\n") && talk.Contains($"{{%{neighbour}}}")));
    }

    /// <summary>The couple may be two women or two men, and some Spanish words would tell them apart.</summary>
    [Fact]
    public void Nobody_says_whether_the_couple_are_men_or_women()
    {
        using var game = new Play(static () => { });
        var spanish = Language.All.First(static language => language.Code == "es");
        var knows = new Regex(@"\b(nosotr[oa]s|bienvenid(o|os|as)|preparad[oa]s)\b|\bl[oa]s \w+ a ustedes\b", RegexOptions.IgnoreCase);
        Assert.Empty(game.Ask(() => Localization.Keys.Where(key => knows.IsMatch(Localization.Written(key, spanish) ?? "")).ToList()));
    }

    /// <summary>Plays a block to its end. Whether an answer was taken that had not been taken before.</summary>
    private static bool Say(Play game, ZellFlowchart flowchart, string block, HashSet<string> taken)
    {
        var isNew = false;
        game.Do(() =>
        {
            // The last talk may have led to a date.
            Zell.PopUp.CloseAll();
            // There is always room for another pet.
            PetStoreHelper.SetPets([]);
            PetStoreHelper.UpdatePetLimit();
            NarrativeAssets.StartDialogue(flowchart, block);
        });
        for (var frames = 0; game.Ask(() => flowchart.IsTalking); frames++)
        {
            Assert.True(frames < 2000, $"{flowchart.Name}: {block} does not end.");
            game.Do(() =>
            {
                Zell.PopUp.CloseAll();
                Scenes.Find<ZellSayDialog>()?.OnNext();
                if (Scenes.Find<ZellMenuDialog>() is not { IsOpen: true } menu)
                    return;
                var answers = menu.Options.Children.OfType<Button>().ToList();
                var next = answers.Find(answer => !taken.Contains(answer.Name)) ?? answers[0];
                isNew |= taken.Add(next.Name);
                next.Clicked.Raise();
            });
            game.Frame();
        }
        return isNew;
    }
}
