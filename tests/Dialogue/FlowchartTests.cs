using Marivel.Game.Dialogue;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;

namespace Marivel.Tests.Dialogue;

public sealed class FlowchartTests : IDisposable
{
    private readonly Play play = new();

    [Fact]
    public void A_version_comes_again_once_all_others_that_fit_had_their_turn()
    {
        var flowchart = Flowchart("var Drawn 0", "== Talk", "set Drawn = 1", "or", "set Drawn = 2", "or if Drawn = 9", "set Drawn = 3", "also More", "== More", "set Drawn = 4");
        var drawn = new List<string>();
        for (var i = 0; i < 9; i++)
            drawn.Add(Run(flowchart, "Talk"));
        Assert.All(drawn.Chunk(3), static round => Assert.Equal(["1", "2", "4"], round.Order()));
        Assert.All(drawn.Zip(drawn.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void What_was_never_heard_comes_before_all_that_was_told_elsewhere()
    {
        var flowchart = Flowchart("var Drawn 0", "== Short", "set Drawn = 1", "or", "set Drawn = 2", "or", "set Drawn = 3", "== Talk", "set Drawn = 4", "also Short");
        for (var i = 0; i < 4; i++)
            Run(flowchart, "Short");
        Assert.Equal("4", Run(flowchart, "Talk"));
    }

    [Fact]
    public void The_first_word_after_a_restart_is_another_one()
    {
        string[] talk = ["var Drawn 0", "== Talk", "set Drawn = 1", "or", "set Drawn = 2", "or", "set Drawn = 3"];
        var said = new List<string>();
        for (var start = 0; start < 12; start++)
        {
            said.Add(Run(Flowchart(talk), "Talk"));
            play.Leave("restart");
        }
        Assert.All(said.Zip(said.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void What_has_just_happened_is_told_before_all_else_and_only_once()
    {
        var flowchart = Flowchart("var Drawn 0", "== Talk", "set Drawn = 1", "or", "set Drawn = 2", "also More", "== More", "or first if Drawn > 0", "set Drawn = 3");
        Assert.NotEqual("3", Run(flowchart, "Talk"));
        Assert.Equal("3", Run(flowchart, "Talk"));
        Assert.NotEqual("3", Run(flowchart, "Talk"));
    }

    [Fact]
    public void On_a_feast_news_and_stories_wait()
    {
        play.Clock.Start = new DateTime(2023, 12, 24, 9, 0, 0);
        var news = Enumerable.Range(1, 9).SelectMany(static number => new[] { "or first if Drawn < 99", $"set Drawn = {number}" });
        var flowchart = Flowchart(["var Drawn 0", "== Talk", .. news, "or first if date 12-23 12-24", "set Drawn = 24"]);
        Assert.Equal("24", Run(flowchart, "Talk"));
        Assert.NotEqual("24", Run(flowchart, "Talk"));
    }

    /// <summary>A condition at 23:30 on 31 December, with 12 coins in a variable, and whether it holds.</summary>
    [Theory]
    [InlineData("Coins > 9", true)]
    [InlineData("Coins = 12 and hour 22-4", true)]
    [InlineData("Coins > Drawn and Coins >= User:TotalSessions", true)]
    [InlineData("Drawn > Coins", false)]
    [InlineData("not hour 22-4", false)]
    [InlineData("not daylight", true)]
    [InlineData("month 11-2", true)]
    [InlineData("date 12-20 01-06", true)]
    [InlineData("date 12-24", false)]
    [InlineData("Coins > Drawn", true)]
    [InlineData("Coins < Gone", false)]
    [InlineData("User:PetLimitReached = not User:PetLimitReached", false)]
    [InlineData("Since < 2024-01-01", true)]
    [InlineData("Coins < Today", true)]
    [InlineData("Since = 2023-05-01", false)]
    [InlineData("not Gone = 1", false)]
    [InlineData("Name > 3", false)]
    [InlineData("not Name > 3", false)]
    [InlineData("Name != Bo", true)]
    [InlineData("owns Items 9999 = 0", false)]
    [InlineData("TryBuy NoStore 0", false)]
    [InlineData("CanBuy StreetKiosk 0", true)]
    [InlineData("CanBuy StreetKiosk 7", false)]
    [InlineData("User:PetLimitReached = false", true)]
    [InlineData("seen Talk", true)]
    [InlineData("not seen Other", true)]
    [InlineData("seen Gone", false)]
    [InlineData("nonsense", false)]
    public void Conditions_hold_or_count_as_not_met(string condition, bool holds)
    {
        play.Clock.Start = new DateTime(2023, 12, 31, 23, 30, 0);
        var flowchart = Flowchart("var Drawn 0", "var Coins 12", "var Name Ann", "var Since 2023-05-01", "== Talk", $"if {condition}", "set Drawn = 1", "end", "== Other");
        Assert.Equal(holds ? "1" : "0", Run(flowchart, "Talk"));
        Assert.Equal(condition is "Since = 2023-05-01" or "seen Gone" ? 1 : 0, play.Errors.Count);
    }

    [Fact]
    public void A_piece_is_only_talked_about_while_it_stands_in_a_room()
    {
        var flowchart = Flowchart("var Drawn 0", "== Talk", "set Drawn = 0", "if stands WispSet_BA_Summer 3009", "set Drawn = 1", "end");
        var gull = play.Ask(static () => WispItemsDatabase.GetItemByName("harbour-gull")!);
        play.Do(() => gull.GetInventoryItem().AddPersistent(1));
        Assert.Equal("0", Run(flowchart, "Talk"));
        play.Do(() => UserInventoryController.SetItemOnRoom(gull.Guid));
        Assert.Equal("1", Run(flowchart, "Talk"));
    }

    /// <summary>What is done to 12 coins or a day in May, and what comes out.</summary>
    [Theory]
    [InlineData("Coins + Coins", "24")]
    [InlineData("Coins * 1.5", "18")]
    [InlineData("Coins / 0", "12")]
    [InlineData("Coins + many", "12")]
    [InlineData("Coins = not Rich", "False")]
    [InlineData("Since + 31", "2023-06-01 00:00:00.0000000")]
    [InlineData("Since + 0001-01-02 06:00", "2023-05-02 06:00:00.0000000")]
    [InlineData("Since * 2", "2023-05-01")]
    [InlineData("Since - 9999999", "0001-01-01 00:00:00.0000000")]
    public void Variables_are_reckoned_with_where_that_makes_sense(string change, string result)
    {
        var flowchart = Flowchart("var Coins 12", "var Rich true", "var Since 2023-05-01", "== Talk", $"set {change}");
        Run(flowchart, "Talk");
        Assert.Equal(result, flowchart.GetVariable(change.Split(' ')[0]));
        Assert.All(play.Errors, static text => Assert.EndsWith("has no result.", text));
    }

    [Fact]
    public void What_writers_get_wrong_is_named_and_never_hangs()
    {
        var script = play.Ask(() => new FlowchartScript(
            "Wrong",
            "1 You: Too early\n== Talk\n2 Nobody: Hm?\ngoto Talk\n2 You (Amazed, 0x, more): Again\ndo Fly\n4 ?Moon Where to?\n3 *wings Fly [Cloud 1] -> Talk needs TryBuy Cloud 1\nif weather Hot"));
        Assert.Equal(
            [
                "Wrong.talk:1: stands before the first block",
                "Wrong.talk:3: nobody is called Nobody",
                "Wrong.talk:5: Wrong.2 is used twice",
                "Wrong.talk:5: nobody can speak like this: 0x",
                "Wrong.talk:6: not understood: do Fly",
                "Wrong.talk:7: no menu is called Moon",
                "Wrong.talk:8: nobody sells Cloud 1",
                "Wrong.talk:8: no icon is called wings",
                "Wrong.talk:8: TryBuy pays as soon as it is asked; CanBuy only looks into the purse",
                "Wrong.talk:9: not a condition: weather Hot",
                "Wrong.talk:9: the last if has no end",
            ],
            script.Faults);

        var circle = Flowchart("var Drawn 0", "== Talk", "set Drawn + 1", "goto Talk");
        Run(circle, "Talk");
        Assert.Contains(play.Errors, static text => text.Contains("goes round in a circle"));
    }

    /// <summary>Writers copy from there.</summary>
    [Fact]
    public void All_that_the_format_describes_is_understood()
    {
        var (example, commands) = File.ReadAllText(Path.Combine(Play.AuthoredData, "PlotFlowcharts/FORMAT.md")).Split("## What `do` can call") is [var before, var after]
            ? (before.Split("```")[1], after) : throw new InvalidDataException();
        var calls = commands.Split('\n')
            .Where(static line => line.StartsWith("| `"))
            .SelectMany(static line => line.Split('|')[1].Split('`').Where(static (_, place) => place % 2 == 1))
            .ToList();
        Assert.True(calls.Count > 25);
        Assert.Empty(play.Ask(() => new FlowchartScript("Caspar", $"{example}\n== All\n{string.Join('\n', calls.Select(static call => "do " + call))}").Faults));
    }

    [Fact]
    public void A_menu_in_which_nothing_can_be_chosen_is_passed_over() =>
        Assert.Equal("1", Run(Flowchart("var Drawn 0", "== Talk", "1 * Yes -> Talk if Drawn = 1", "2 * No -> Talk needs Drawn = 1", "set Drawn = 1"), "Talk"));

    [Fact]
    public void What_a_dialogue_offers_and_asks_about_must_exist()
    {
        var script = "== Talk/do ResetAppearDate 1050 9/do GetActivityEndAppearDate 1050 Gone/1 * <Name> [StreetKiosk 0] -> Talk";
        var faults = play.Ask(() => TalkCheck.FaultsOf(new FlowchartScript("Caspar", script.Replace('/', '\n'))));
        Assert.Equal(
            [
                "Caspar.talk:2: there is no activity 9.",
                "Caspar.talk:4: one choice must always be there.",
                "Caspar.talk:4: what is sold here has no such text.",
                "Caspar.talk: there is no variable Gone.",
            ],
            faults.Where(static fault => fault.StartsWith("Caspar.talk")));
    }

    [Fact]
    public void A_line_that_goes_on_needs_another_one_and_room_behind_it()
    {
        // The texts are those of the same numbers in the dog's dialogue.
        var script = "== Talk/1 Pet (more): a/or/2 Pet: b/5 Pet (more): c/33 Pet (more): d/or/4 Pet (1x): e/6 Pet (more): f/or/10 Narrator: g/7 Pet (more): h";
        var faults = play.Ask(() => TalkCheck.FaultsOf(new FlowchartScript("Dog", script.Replace('/', '\n'))));
        Assert.Equal(
            [
                "Dog.talk:2: goes on where nothing is certain to stand.",
                "Dog.talk:6: the box is too full in en.",
                "Dog.talk:9: goes on where nothing is certain to stand.",
                "Dog.talk:12: goes on where nothing is certain to stand.",
            ],
            faults.Where(static fault => fault.StartsWith("Dog.talk") && !fault.EndsWith("es.") && !fault.EndsWith("ar.")));
    }

    /// <summary>Whoever reads the counts knows these names.</summary>
    [Theory]
    [InlineData("SendSimpleMVAnalyticCommand Danced", "Danced", "")]
    [InlineData("SendFirebaseAnalitics Event Piece=Song Times=2", "Played", ",'Piece':'Waltz','Times':'2'")]
    [InlineData("SendDialogueAnaliticCommand 1739 Street Yes", "Dialogue_Clicked", ",'Character_ID':'1739','Pose_Reference':'Street','Dialogue_ID':'Yes'")]
    [InlineData("SendEventCharacterInteractionAnalyticCommand Fair Rosa", "Event_Character_Tapped", ",'Event_Name':'Fair','Character_Name':'Rosa'")]
    [InlineData("SendEventStatusAnalyticCommand Fair Began", "Event_Status", ",'Event_Name':'Fair','Interaction':'Began'")]
    public void What_a_dialogue_counts_is_noted_word_for_word(string command, string name, string particulars)
    {
        Run(Flowchart("var Event Played", "var Song Waltz", "== Talk", "do " + command), "Talk");
        play.Frame();
        var noted = File.ReadLines(Path.Combine(play.Device.DataFolder, "analytics.log")).Last().Replace('"', '\'');
        Assert.StartsWith($"{{'event':'{name}',", noted);
        Assert.EndsWith($"'userID':'tseietcvde'{particulars}}}", noted);
    }

    [Fact]
    public void Names_and_variables_stand_in_one_line_and_are_shown_as_typed() => play.Do(() =>
    {
        SaveManager.SetPersistentVariable("User", "PartnerName", "{%Partner}<b>");
        var flowchart = Flowchart("var Steps 3", "== Talk", "set Steps + 1");
        Run(flowchart, "Talk");
        Assert.Equal("4 {%Partner}<b> [$Gone]", Markup.Strip(SubstituteText.SubstituteVariables("{$Steps} {%Partner} {$Gone}", flowchart)));
        Assert.Equal("245", SubstituteText.SubstituteVariables("{$Coins-ae82e4e5-897a-4051-94b0-5549c793f627}", flowchart));
        Assert.Equal("{$Gone}", SubstituteText.SubstituteVariables("{$Gone}", flowchart));
    });

    [Fact]
    public void What_is_sold_out_is_no_longer_offered_and_an_empty_purse_buys_nothing() => play.Do(() =>
    {
        var shirt = StoreOffer.Read($"Product {TradingManager.AllClothesStore} 123")!;
        Assert.Equal((true, 100), (shirt.IsAvailable, shirt.Price));
        Assert.Equal("Cosy hoodie for you", shirt.Describe("<Name> for you<Description>"));
        UICurrencyController.RaraCoins = 99;
        Assert.Equal((false, false), (shirt.CanBuy(), shirt.TryBuy()));
        UICurrencyController.RaraCoins = 150;
        Assert.True(shirt.CanBuy());
        Assert.True(shirt.TryBuy());
        Assert.False(shirt.TryBuy());
        Assert.Equal((false, 50), (shirt.IsAvailable, UICurrencyController.RaraCoins));
        var shown = shirt with { IsShownIfOwned = true };
        Assert.Equal((true, 0), (shown.IsAvailable, shown.Price));
        Assert.Null(StoreOffer.Read("StreetKiosk 7")!.TryBuy());
    });

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_talk_begins_and_ends_a_step_that_shows_something_meanwhile()
    {
        var sign = new SceneObject("Sign") { Active = false };
        play.Do(() =>
        {
            TutorialManager.ResetFirstLaunch();
            Scenes.Add(new SceneObject("Step").With(new BasicTutorialBlock(TutorialKeys.CharacterSelection) { ObjectsToShow = [sign] }));
        });
        var flowchart = Flowchart("== Begin", "do SetTutorialBlockState CharacterSelection Trigger", "== End", "do SetTutorialBlockState CharacterSelection Finish");
        Run(flowchart, "Begin");
        Assert.True(sign.Active);
        Run(flowchart, "End");
        Assert.Equal((false, true), (sign.Active, play.Ask(static () => TutorialManager.Finished(TutorialKeys.CharacterSelection))));
    }

    private ZellFlowchart Flowchart(params string[] lines) => play.Ask(() =>
    {
        var flowchart = new ZellFlowchart(new FlowchartScript("Test", string.Join('\n', lines)));
        Scenes.Add(new SceneObject("Test").With(flowchart));
        return flowchart;
    });

    private string Run(ZellFlowchart flowchart, string block) => play.Ask(() =>
    {
        flowchart.ExecuteBlock(block);
        return flowchart.GetVariable("Drawn") ?? "";
    });
}
