using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look;
using Marivel.Look.Kit;
using Marivel.Tests.House;

namespace Marivel.Tests.Dialogue;

public sealed class TapTests
{
    [Fact]
    public void A_tap_counts_again_once_the_last_talk_is_a_moment_past()
    {
        using var game = Talk.InHouse();
        game.Place(1050);
        game.Place(1051, x: 2);
        game.Pass(1);
        game.Do(static () => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Caspar")!, "1739_Caspar_Street"));
        Assert.False(Answers("1050_MainCharacter_Stand"));
        game.Do(static () =>
        {
            NarrativeAssets.StopAllBlocksInLastFlowcharts();
            NarrativeAssets.GetSayDialogue("")!.Owner.Active = false;
            Block.Mark();
        });
        game.Pass(0.2);
        Assert.False(Answers("1051_MainPartner_Stand"));
        game.Pass(0.3);
        // The tap that came to nothing still keeps the next one off.
        Assert.False(Answers("1051_MainPartner_Stand"));
        game.Pass(0.25);
        Assert.True(Answers("1051_MainPartner_Stand"));

        bool Answers(string name) => game.Ask(() =>
        {
            Scenes.FindByName(name)!.Get<WispCharacterInteractionController>()!.OnPointerClick(null!);
            return NarrativeAssets.LastFlowchart is { Name: not "Caspar" };
        });
    }

    [Fact]
    public void Nobody_speaks_when_the_view_is_moved_by_them()
    {
        using var game = Talk.InHouse();
        game.Place(1051);
        game.Pass(1);
        var body = game.Ask(static () =>
        {
            var partner = Scenes.FindByName("1051_MainPartner_Stand")!;
            var points = Enumerable.Range(1, 30).Select(step => Camera.Main.ScreenPoint(partner.WorldPosition + new Vector2(0, step * 0.05f)));
            return points.Where(point => Pointer.Under(point) is [var top, ..] && top.IsBelow(partner)).ToArray();
        });
        game.Drag(body[0], body[^1]);
        game.Pass(0.5);
        Assert.Null(game.Ask(static () => Scenes.Find<ZellSayDialog>()));
    }

    [Fact]
    public void Whoever_was_tapped_is_meant_though_others_say_the_same()
    {
        using var game = Talk.InHouse();
        game.Place(1051);
        game.Place(1124, x: 2);
        game.Pass(1);
        game.Tap("1051_MainPartner_Stand");
        game.Pass(0.2);
        Assert.Equal("1051_MainPartner_Stand", game.Ask(static () => NarrativeAssets.LastFlowchart!.OwnerController!.Owner.Name));
    }

    [Fact]
    public void Of_two_who_are_tapped_in_a_hurry_the_first_replies()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () => MarivelGameManager.House!.OverrideActivities([.. new[] { 1050, 1051 }.Select(NActivityDatabase.GetActivityById).OfType<NActivityData>()], 0));
        game.Pass(1);
        Tap("1051_MainPartner_Stand");
        game.Pass(0.2);
        Tap("1050_MainCharacter_Stand");
        game.Pass(1);
        Assert.StartsWith("Date_", game.Ask(static () => NarrativeAssets.LastFlowchart!.Name));

        void Tap(string name) => game.Do(() => Scenes.FindByName(name)!.Get<WispCharacterInteractionController>()!.OnPointerClick(null!));
    }

    [Theory]
    [InlineData("1070_Dog_Nap", "Sleep")]
    [InlineData("1068_Dog_idleStandUp", "Stand")]
    public void A_pet_is_seen_beside_the_words_in_the_pose_in_which_it_was_tapped(string name, string posture)
    {
        using var game = Talk.InHouse();
        game.Place(game.Ask(() => NActivityDatabase.GetActivityByName(name)!.Id));
        game.Pass(1);
        game.Tap(name);
        game.Pass(0.5);
        Assert.Equal(posture, game.Ask(static () => (Scenes.Find<ZellSayDialog>()!.Owner.FindAll<Bust>()[0].Shown as PetFigure)?.Posture));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hurried_tap_on_the_captain_asks_at_once_whether_to_buy_a_room(bool isHurried)
    {
        using var game = Talk.InHouse();
        game.Place(1737);
        game.Pass(1);
        if (isHurried)
            game.Do(Block.Mark);
        game.Tap("1737_Anselm_Street");
        game.WaitUntilQuiet();
        Assert.Equal(isHurried, game.Ask(static () => Scenes.Find<ConfirmPurchasePopup>() is not null));
        Assert.Equal(!isHurried, game.Ask(static () => Scenes.Find<ZellSayDialog>() is not null));
        Assert.Single(game.Log, static line => line.Text.Contains("ActivityInteraction"));
    }

    [Fact]
    public void A_thought_that_was_answered_does_not_come_back()
    {
        using var game = Home.Of(5);
        game.Do(TutorialManager.ForceFinishFirstLaunch);
        game.WaitFor("Hud_Closet");
        game.WaitUntilQuiet();
        game.Do(static () =>
        {
            MarivelGameManager.House!.ShowFloor(1);
            MarivelGameManager.House!.OverrideActivities([NActivityDatabase.GetActivityById(1051)!], 4);
        });
        game.Pass(2);
        game.Do(static () =>
        {
            var thought = Scenes.FindByName("1051_MainPartner_Stand")!.Find<CharacterThoughtBalloon>(inactiveToo: true)!;
            Assert.True(thought.IsInteractable);
            thought.UpdateInteractionInSaveManager();
            Assert.False(thought.IsInteractable);
            SavedRooms.SavePeople([MarivelGameManager.House!.SelectedRoom]);
            Assert.Equal(1, MarivelGameManager.RoomSavedData!.Layouts[4].FloorActivities.Single(static each => each.ActivityId == 1051).HasBeenInteractedWith);
        });
    }

    [Fact]
    public void Whoever_leaves_is_gone_when_the_last_step_is_over()
    {
        using var game = Talk.InHouse();
        var animator = new Animator { Clips = [new Clip("Idle", 0, static _ => { }), new Clip("Exit", 2, static _ => { })] };
        var tap = new WispCharacterInteractionController { ActivityAnimators = [animator] };
        game.Do(() =>
        {
            Scenes.Add(new Group("Guest").With(animator, tap));
            tap.ExitAnimation();
        });
        game.Pass(1.8);
        Assert.Equal((true, false, "Exit"), game.Ask(() => (tap.Owner.IsActive, tap.IsInteractable, animator.State)));
        game.Pass(0.4);
        Assert.False(game.Ask(() => tap.Owner.IsActive));
    }

    [Fact]
    public void The_pet_lady_keeps_her_pet_when_there_is_no_room_for_it()
    {
        using var game = Talk.InHouse();
        game.Do(static () =>
        {
            PetStoreHelper.AddPet("Cat000", "Mimi", PetType.Cat);
            PetStoreHelper.AddPet("Cat001", "Momo", PetType.Cat);
            var flowchart = new ZellFlowchart(new FlowchartScript("Test", "var Went 0\n== Talk\ndo ShowEventPetLadyCommand Dog\nset Went = on"));
            Scenes.Add(new SceneObject("Test").With(flowchart));
            flowchart.ExecuteBlock("Talk");
            Assert.Equal(("on", 2, false), (flowchart.GetVariable("Went"), PetStoreHelper.GetPets().Count, Zell.PopUp.IsAnyPopupOpen()));
        });
        Assert.DoesNotContain(game.Log, static line => line.Text.Contains("PetLady_NewPet"));
        Assert.Contains("Pet limit reached", Assert.Single(game.Errors));
    }
}
