using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Look.Kit;

namespace Marivel.Tests.Dialogue;

public sealed class SpeechTests : IDisposable
{
    private readonly Play game = Talk.InHouse("2024-03-05 16:00");

    [Fact]
    public void A_tap_completes_the_text_and_the_next_one_goes_on()
    {
        game.Place(1124);
        game.Pass(1);
        game.Tap("1124_MainPartner_BrushTeeth");
        game.Pass(0.2);
        Assert.True(Box.IsWriting);
        game.Click(300, 300);
        Assert.Equal((false, true), (Box.IsWriting, Box.IsWaiting));
        game.Picture("talk-partner");
        ReadToTheEnd();
        Assert.Equal(1, game.Ask(() => QuestManager.GetTrackedQuest(Quest.TalkToPartner).AllTimeProgress));
    }

    [Fact]
    public void A_key_completes_the_text_and_never_skips_it_unread()
    {
        game.Do(static () => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Samira")!, "Short"));
        game.Pass(0.3);
        game.Strike(Key.Tab);
        game.Strike(Key.Space);
        Assert.Equal((false, true), (Box.IsWriting, Box.IsWaiting));
    }

    [Fact]
    public void A_box_is_prepared_for_each_line_and_takes_on_the_colour_of_who_speaks()
    {
        var pacing = new Pacing();
        game.Do(() =>
        {
            var box = NarrativeAssets.GetSayDialogue("")!;
            box.Owner.Add(pacing);
            NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Samira")!, "Short");
            Assert.Equal(box.StoryText.Text, pacing.Text);
            var usual = box.NamePlate.Skin;
            box.SetNameBackgroundColor(new NActorActivityController());
            Assert.NotSame(usual, box.NamePlate.Skin);
            box.SetNameBackgroundColor(null);
            Assert.Same(usual, box.NamePlate.Skin);
        });
    }

    [Fact]
    public void A_song_is_paid_for_and_changes_its_language_on_the_way()
    {
        var coins = game.Ask(() => UICurrencyController.RaraCoins);
        game.Place(1739);
        game.Pass(1);
        game.Tap("1739_Caspar_Street");
        var answer = (Control)game.WaitFor("Caspar.5");
        // Nobody has read by now what it costs.
        game.Pass(0.1);
        var place = game.Ask(() => answer.OnScreen);
        game.Click(place.MidX, place.MidY);
        Assert.Equal(coins, game.Ask(() => UICurrencyController.RaraCoins));
        game.Pass(1);
        game.Picture("talk-menu");
        game.Click(300, 300);
        MenuChoice? told = null;
        game.Do(() => MenuDialogButton.OnButtonPress.Add(choice => told = choice));
        game.Click("Caspar.5");
        Assert.Equal(["Normal", "10", "1", "A song for you?", "Yes, please!", "Song"], told!.Parameters.Values);
        Assert.Equal(coins - 10, game.Ask(() => UICurrencyController.RaraCoins));
        game.Pass(2);
        foreach (var language in new[] { "es", "ar" })
        {
            var before = Box.StoryText.Text;
            game.Do(() => Localization.SelectLanguage(language));
            game.Pass(0.2);
            game.Picture("talk-" + language);
            Assert.NotEqual(before, Box.StoryText.Text);
        }
    }

    [Theory]
    [InlineData(1505, "Petra.9", 425)]
    [InlineData(1506, "Imani.6", 425)]
    [InlineData(1508, "Jola.38", 540)]
    [InlineData(1735, "StrayCat.6", 540)]
    public void Whoever_taps_on_to_hear_a_visitor_out_takes_nothing_for_good_before_they_have_seen_the_question(int visitor, string answer, float y)
    {
        game.Place(visitor);
        game.Pass(1);
        game.Tap(game.Ask(() => NActivityDatabase.GetActivityById(visitor)!.DataName));
        game.Pass(0.7);
        game.Click(1500, y);
        var offer = (Control)game.WaitFor(answer);
        game.Pass(0.7);
        Assert.True(game.Ask(() => offer.OnScreen.Contains(1500, y)));
        game.Click(1500, y);
        Assert.True(game.Ask(static () => ZellMenuDialog.IsAnyOpen));
        game.Pass(1);
        game.Click(answer);
        Assert.False(game.Ask(static () => ZellMenuDialog.IsAnyOpen));
    }

    [Fact]
    public void A_choice_that_needs_something_is_shown_but_neither_mouse_nor_keys_can_take_it()
    {
        Ask();
        game.Picture("talk-locked");
        var locked = game.Ask(static () => ((Button)Scenes.FindByName("Samira.13")!).OnScreen);
        game.Click(locked.MidX, locked.MidY);
        var reached = new HashSet<string?>();
        for (var i = 0; i < 5; i++)
        {
            game.Strike(Key.Tab);
            reached.Add(game.Ask(static () => Screen.Focus?.Name));
        }
        Assert.Equal(["Samira.5", "Samira.6"], reached.Order());
        game.Strike(Key.Enter);
        Assert.False(game.Ask(static () => ZellMenuDialog.IsAnyOpen));

        game.Do(static () => SaveManager.SetPersistentVariable("Friendship", "Samira", 5));
        Ask();
        game.Click("Samira.13");
        game.WaitFor(() => Box.StoryText.Text.Contains("friendship", StringComparison.OrdinalIgnoreCase));

        void Ask()
        {
            game.Do(static () => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Samira")!, "Chat"));
            game.WaitFor("Samira.13");
            game.WaitUntilQuiet();
        }
    }

    [Fact]
    public void A_line_goes_on_by_itself_and_the_next_one_behind_it()
    {
        Say("1 Caspar (1s): I know", "2 Caspar (Excited, more): Yesterday");
        game.Pass(0.2);
        game.Click(300, 300);
        var first = Box.StoryText.Text;
        game.Pass(0.9);
        Assert.Equal((true, first), (Box.IsWaiting, Box.StoryText.Text));
        game.Pass(0.2);
        Assert.True(Box.IsWriting);
        Assert.StartsWith(first + " Yesterday", Box.StoryText.Text);
        game.Picture("talk-more");
        game.WaitFor(() => Box.IsWaiting);
        game.Pass(5);
        Assert.True(Box.IsWaiting);
    }

    /// <summary>A line with a sound, what is heard once the player clicked it away at once, and whether the next line has begun.</summary>
    [Theory]
    [InlineData("sound LevelUp", false, true)]
    [InlineData("sound LevelUp lasts", true, true)]
    [InlineData("sound LevelUp first", true, false)]
    public void A_sound_breaks_off_with_its_line_lasts_or_is_waited_for(string manner, bool isHeard, bool goesOn)
    {
        Say($"1 Caspar ({manner}): I know", "2 Caspar: Yesterday");
        game.Pass(0.1);
        Assert.True(IsHeard());
        var first = Box.StoryText.Text;
        game.Click(300, 300);
        game.Click(300, 300);
        game.Pass(0.1);
        Assert.Equal((isHeard, goesOn), (IsHeard(), Box.StoryText.Text != first));
        game.Pass(5);
        game.Click(300, 300);
        game.Pass(0.1);
        Assert.False(IsHeard());
        Assert.NotEqual(first, Box.StoryText.Text);

        bool IsHeard() => game.Ask(static () => Scenes.FindAll<SoundSource>().Exists(static source => source is { IsPlaying: true, Clip.Name: "LevelUp" }));
    }

    [Theory]
    [InlineData("Normal", false)]
    [InlineData("stays", true)]
    public void A_box_makes_way_for_what_the_game_does_unless_it_stays(string manner, bool isOpen)
    {
        Say($"1 Caspar ({manner}, 0s): I know", "do Wait 2");
        game.WaitFor(() => Box.IsWaiting);
        game.Pass(1);
        Assert.Equal(isOpen, game.Ask(() => Box.Owner.IsActive));
        game.Pass(2);
        Assert.False(game.Ask(() => Box.Owner.IsActive));
    }

    [Fact]
    public void What_was_asked_can_be_read_until_it_is_answered()
    {
        Say("1 Caspar: I know", "do SendSimpleMVAnalyticCommand Asked", "5 * Yes -> Talk");
        game.WaitFor(() => Box.IsWaiting);
        game.Click(300, 300);
        game.WaitFor("Caspar.5");
        game.Pass(1);
        var box = game.Ask(static () => Scenes.FindAll<ZellSayDialog>().Single());
        Assert.Equal((true, 1), game.Ask(() => (box.StoryText.Text == Texts.L("Caspar.1"), ((Control)box.NamePlate.Parent!).Opacity)));
    }

    [Fact]
    public void The_sign_to_go_on_bobs_as_softly_after_weeks_in_an_open_window()
    {
        const double month = 30 * 86400;
        game.Clock.Start = game.Clock.Start.AddSeconds(-month);
        game.Frame(month);
        Say("1 Caspar: I know");
        game.WaitFor(() => Box.IsWaiting);
        var seen = new HashSet<float>();
        for (var frame = 0; frame < 10; frame++, game.Frame())
            seen.Add(game.Ask(() => Box.ContinueSign!.Position.Y));
        Assert.True(seen.Count > 7, $"Only {seen.Count} pictures of ten are new.");
    }

    [Fact]
    public void A_line_is_only_said_as_often_as_it_may_be()
    {
        var flowchart = Say("1 Caspar (2x): I know");
        for (var time = 1; time <= 3; time++)
        {
            game.Pass(0.2);
            Assert.Equal(time <= 2, game.Ask(() => Box.IsWriting));
            game.Do(() => NarrativeAssets.StartDialogue(flowchart, "Talk"));
        }
    }

    /// <summary>Speakers change, and with them their boxes, of which only one is ever seen.</summary>
    [Fact]
    public void A_lively_box_takes_the_place_of_the_usual_one()
    {
        Say("1 Caspar: I know", "7 Caspar (box Lively): Oh", "2 Caspar: Yesterday");
        game.Pass(0.3);
        foreach (var box in new[] { "SayDialog", "Lively", "SayDialog" })
        {
            game.Pass(0.1);
            Assert.Equal([box], game.Ask(static () => Scenes.FindAll<ZellSayDialog>().Select(static dialog => dialog.Owner.Name)));
            Assert.Equal((1, 0), game.Ask(static () => (((Control)Scenes.FindAll<ZellSayDialog>()[0].NamePlate.Parent!).Opacity, ((Control)Scenes.FindByName("Hud")!).Opacity)));
            game.Click(300, 300);
            game.Click(300, 300);
        }
        game.Pass(1);
        Assert.Equal(1, game.Ask(static () => ((Control)Scenes.FindByName("Hud")!).Opacity));
    }

    [Fact]
    public void Whoever_speaks_in_a_lively_box_stays_as_near()
    {
        Say("1 Caspar: I know", "7 Caspar (box Lively): Oh");
        game.WaitFor(() => Box.IsWaiting);
        var before = Speaker();
        game.Click(300, 300);
        game.Pass(0.5);
        game.WaitFor(() => Box.IsWaiting);
        game.Pass(0.5);
        game.Picture("talk-lively");
        var now = Speaker();
        Assert.Equal((before.Top, before.Bottom), (now.Top, now.Bottom), static (a, b) => Math.Abs(a.Top - b.Top) < 1 && Math.Abs(a.Bottom - b.Bottom) < 1);

        SKRect Speaker() => game.Ask(static () => Scenes.FindAll<Bust>().Single().OnScreen);
    }

    [Fact]
    public void What_is_said_in_passing_stops_nobody()
    {
        Say("1 You (1s, box Aside): I know");
        game.Pass(0.5);
        game.Picture("talk-aside");
        Assert.Equal((true, false, 1), game.Ask(static () => (ZellSayDialog.IsBeingRead, ZellSayDialog.IsTalkOpen, ((Control)Scenes.FindByName("Hud")!).Opacity)));
        game.Pass(3);
        Assert.Empty(game.Ask(static () => Scenes.FindAll<ZellSayDialog>()));

        // It stays behind when a window opens.
        Say("1 You (5s, box Aside): I know");
        game.Pass(0.5);
        var plate = game.Ask(static () => Scenes.FindAll<ZellSayDialog>().Single().StoryText);
        game.Do(static () => Zell.PopUp.Open("MemoriesPopup"));
        game.Pass(0.5);
        Assert.False(game.Ask(() => plate.IsActive));
        game.Do(static () => Zell.PopUp.CloseAll());
        game.Pass(0.5);
        Assert.True(game.Ask(() => plate.IsActive));
    }

    [Fact]
    public void Whoever_leaves_a_window_while_something_is_said_there_finds_life_at_home_going_on()
    {
        game.Do(static () => Zell.PopUp.Open("MemoriesPopup"));
        game.WaitUntilQuiet();
        Say("1 You (1s, box Aside): I know");
        game.Pass(0.2);
        Assert.True(game.Ask(() => Box.IsWriting));
        game.Do(static () => Zell.PopUp.CloseAll());
        game.Pass(3);
        Assert.Equal((false, true), game.Ask(static () => (ZellSayDialog.IsBeingRead, MarivelGameManager.House!.MayChange)));
    }

    [Fact]
    public void What_was_read_goes_from_where_it_stood_though_a_window_comes()
    {
        Say("1 Caspar (box Small): I know");
        game.WaitFor(() => Box.IsWaiting);
        var plate = game.Ask(() => (Control)Box.NamePlate.Parent!);
        var top = game.Ask(() => plate.OnScreen.Top);
        game.Click(300, 300);
        game.Do(static () => Zell.PopUp.Open("MemoriesPopup"));
        game.Pass(0.1);
        Assert.True(game.Ask(() => plate.IsActive));
        Assert.Equal(top, game.Ask(() => plate.OnScreen.Top), 60f);

        // The next line is said where there is room for it.
        Say("2 Caspar (box Small): Yesterday");
        game.Pass(0.5);
        Assert.True(game.Ask(() => plate.OnScreen.Top) > top + 300);
    }

    [Fact]
    public void The_pet_is_called_by_its_name()
    {
        game.Place(1068);
        game.Pass(1);
        game.Tap("1068_Dog_idleStandUp");
        game.Pass(3);
        game.Picture("talk-pet");
        Assert.Equal("Mochi", Box.NameText.Text);
    }

    [Fact]
    public void The_talk_goes_on_when_the_closet_is_left()
    {
        game.Do(() => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Partner")!, "Clothes"));
        game.WaitFor("Partner.104");
        game.Click("Partner.104");
        game.WaitFor("Tab_Shirt");
        game.WaitUntilQuiet();
        Assert.False(game.Ask(() => Box.Owner.IsActive));
        game.Click("Close");
        game.WaitFor(() => Box.IsWaiting);
        Assert.Equal("Look at us! The mirror is asking for a picture.", Box.StoryText.Text);
        game.Picture("talk-after-closet");
    }

    [Fact]
    public void Whoever_goes_on_from_the_closet_to_furnish_hears_no_more_of_the_talk()
    {
        game.Do(() => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Partner")!, "Closet"));
        game.WaitFor("Tab_Shirt");
        game.WaitUntilQuiet();
        game.Click("Store");
        game.WaitUntilQuiet();
        game.Do(static () => ItemBFD.Reveal(static bought => bought.SetupItems([WispItemsDatabase.GetItemByID(5012)!]), static () => { }));
        game.WaitUntilQuiet();
        game.Click("Place");
        game.Pass(1);
        Assert.Equal((true, false, false), game.Ask(static () => (MarivelGameManager.House!.InEditMode, ZellSayDialog.IsTalkOpen, IStory.IsAnyUnderWay)));
    }

    [Fact]
    public void Nobody_else_can_be_tapped_while_somebody_speaks()
    {
        game.Place(1051);
        game.Pass(1);
        game.Tap("1051_MainPartner_Stand");
        game.Pass(0.2);
        var said = Box.StoryText.Text;
        game.Do(() => Scenes.FindAll<WispCharacterInteractionController>()[^1].OnPointerClick(null!));
        game.Strike(Key.Escape);
        Assert.Equal((said, false), (Box.StoryText.Text, game.Ask(static () => Zell.PopUp.IsAnyPopupOpen())));
    }

    [Theory]
    [InlineData(EThoughtBalloon.Dialog, false, "Partner")]
    [InlineData(EThoughtBalloon.MiniGame, true, "MinigameTrigger_Flowchart")]
    [InlineData(EThoughtBalloon.MiniGame, false, "Partner")]
    public void Somebody_in_the_house_speaks_of_what_is_on_their_mind(EThoughtBalloon mind, bool isShown, string flowchart)
    {
        var partner = game.Ask(() => Scenes.FindAll<CharacterThoughtBalloon>().Find(static thought => thought.Owner.Parent!.Name.Contains("Partner"))!);
        game.Do(() => partner.SetupThoughtBalloon(mind, "FlipPancakes"));
        game.Do(isShown ? partner.TriggerThoughtBalloon : partner.HideThoughtBalloon);
        game.Pass(0.5);
        game.Picture($"talk-thoughts-{mind}-{isShown}");
        game.Tap(partner.Owner.Parent!.Name);
        game.WaitFor(() => Box.IsWriting);
        Assert.Equal(flowchart, game.Ask(() => NarrativeAssets.LastFlowchart!.Name));
    }

    [Fact]
    public void A_stray_that_was_fed_on_two_days_moves_in()
    {
        for (var day = 0; day < 2; day++)
        {
            // A new day brings its gift.
            game.Do(static () => Zell.PopUp.CloseAll());
            game.WaitUntilQuiet();
            game.Place(1735);
            game.Pass(1);
            game.Tap("1735_Event_strayPet");
            game.Pass(1);
            game.Picture($"talk-stray{day}");
            game.WaitFor("StrayCat.6");
            game.Click("StrayCat.6");
            game.WaitFor(() => Box.StoryText.Text.StartsWith("It eats", StringComparison.Ordinal));
            ReadToTheEnd();
            game.WaitUntilQuiet();
            game.Do(() =>
            {
                NTimeManager.OverwrittenTime += TimeSpan.FromDays(1);
                MarivelGameManager.Moments.SetTimeBeforeTutorial(3600);
            });
            // Behind the curtain everybody goes somewhere else.
            game.Pass(6);
        }
        game.WaitFor("Stray1");
        game.WaitUntilQuiet();
        game.Picture("talk-stray-choice");
        game.Click("Stray1");
        game.WaitFor("Accept");
        game.WaitUntilQuiet();
        Assert.Equal(1, MealsOfStray());
        game.Click("Name");
        game.Type("Socks");
        game.Click("Accept");
        game.WaitUntilQuiet();
        Assert.Contains(game.Ask(PetStoreHelper.GetPets), static pet => pet.PetName == "Socks");
        Assert.Equal(0, MealsOfStray());
    }

    [Fact]
    public void Whoever_taps_on_while_the_stray_eats_chooses_none_of_the_beauties_before_they_have_seen_them()
    {
        game.Do(static () => SaveManager.SetPersistentVariable("System", "1735_NewPetStatus", new RandomPetStatusData(default, 2, 1, PetType.Cat)));
        game.Place(1735);
        game.Pass(1);
        game.Tap("1735_Event_strayPet");
        game.WaitFor("StrayCat.6");
        game.Click("StrayCat.6");
        game.WaitFor(() => Box.StoryText.Text.StartsWith("It eats", StringComparison.Ordinal));
        for (var taps = 0; taps < 10 && !game.Ask(static () => Zell.PopUp.IsOpen("StreetPetSelectorPopup")); taps++)
        {
            game.Click(960, 600);
            game.Pass(0.7);
        }
        var card = (Control)game.WaitFor("Stray1");
        Assert.True(game.Ask(() => card.OnScreen.Contains(960, 600)));
        game.Click(960, 600);
        game.WaitUntilQuiet();
        Assert.False(game.Ask(static () => Zell.PopUp.IsOpen("PetSelectNamePopup")));
        game.Click("Stray1");
        game.WaitFor("Accept");
    }

    public void Dispose() => game.Dispose();

    private int? MealsOfStray() => game.Ask(static () => SavedRecord.Read<RandomPetStatusData>("System", "1735_NewPetStatus")?.CurrentInteractions);

    private void ReadToTheEnd()
    {
        for (var lines = 0; lines < 20 && game.Ask(() => Box.Owner.IsActive); lines++)
        {
            game.Strike(Key.Space);
            game.Pass(0.5);
        }
        Assert.False(Box.Owner.IsActive);
    }

    /// <summary>The texts are those of the same numbers in the musician's dialogue.</summary>
    private ZellFlowchart Say(params string[] lines) => game.Ask(() =>
    {
        var flowchart = new ZellFlowchart(new FlowchartScript("Caspar", string.Join('\n', lines.Prepend("== Talk"))));
        Scenes.Add(new SceneObject("Test").With(flowchart));
        NarrativeAssets.StartDialogue(flowchart, "Talk");
        return flowchart;
    });

    private ZellSayDialog Box => game.Ask(static () => Scenes.Find<ZellSayDialog>() ?? NarrativeAssets.GetSayDialogue("")!);

    private sealed class Pacing : DialogPacingConfigurator
    {
        public string Text { get; private set; } = "";

        public override void ConfigurePacing(string text) => Text = text;
    }
}
