using Marivel.Game.Dates;
using Marivel.Game.Dialogue;
using Marivel.Game.Memories;
using Marivel.Game.Rewards;
using Marivel.Look;
using Marivel.Tests.House;

namespace Marivel.Tests.Dates;

public class EveryEveningTests
{
    /// <summary>Half a head, in units of the house.</summary>
    private const float Face = 0.28f;

    /// <summary>Half the breadth of a person with their arms.</summary>
    private const float Arm = 0.3f;

    public static TheoryData<string> Places =>
        [.. Directory.EnumerateFiles(Path.Combine(Play.AuthoredData, EventRoomData.SavePathInResources), "*.json").Select(Path.GetFileNameWithoutExtension).OfType<string>()];

    /// <summary>Evening after evening until every answer was given once. Nothing ever covers the couple or whoever speaks.</summary>
    [Theory]
    [MemberData(nameof(Places))]
    public void An_evening_is_a_good_one_whatever_is_answered(string name)
    {
        using var game = Home.Of(1, "2024-03-05 19:00", new Desktop { Pixels = new(1024, 600) });
        // Answers stand where the third one does.
        game.Do(static () => Localization.SelectLanguage("ar"));
        game.Pass(2);
        var (talk, room) = game.Ask(() => EventRoomDataDatabase.FindRoomByName(name)) is { } place
            ? (game.Ask(() => NarrativeAssets.GetActiveFlowchart(place.Flowchart)!), place)
            : default;
        var answers = game.Ask(() => new TalkWays(FlowchartAssetRecord.GetAssetByKey(room.Flowchart)!).Through(room.TriggerCharacterActivityName[0])
            .SelectMany(static way => way)
            .OfType<ZellMenu>()
            .SelectMany(static menu => menu.Options)).Select(static option => option.Text).ToHashSet();
        var photos = game.Ask(static () => PhotoMemory.All.Count());
        var (evenings, before) = (0, 0);
        for (var left = answers.Count; answers.Count > 0; evenings++)
        {
            // As often as there is something new to answer, they have been here as often as before.
            if (evenings > 0 && answers.Count == left)
                before++;
            Assert.True(before < 9, $"Nobody can answer {string.Join(", ", answers)}.");
            left = answers.Count;
            game.Do(() => SaveManager.SetPersistentVariable("Story", name, before));
            game.Do(() => Evening.Dates.Visit(room));
            game.WaitFor(() => talk.IsTalking);
            while (game.Ask(() => talk.IsTalking))
            {
                game.Pass(0.2);
                Assert.Null(game.Ask(Covered));
                game.Do(() => Answer(answers));
                game.Do(static () => Scenes.Find<Game.People.CharacterCustomizationPopup>()?.OnSaveChanges());
            }
            game.WaitFor(DiaryBFDModalWithClosePopup.Picture);
            game.Do(static () => Evening.Dates.GoHome());
            game.HearOut();
        }
        Assert.Equal(photos + evenings, game.Ask(static () => PhotoMemory.All.Count()));
        Assert.StartsWith(game.Ask(() => Localization.Get(room.NameKey, [])), game.Ask(static () => PhotoMemory.All.Last().Caption));
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error && !line.Text.Contains("same as the one running"));
    }

    /// <summary>From the invitation to the last word at home. Whoever goes out every few days has soon heard the first three.</summary>
    [Theory]
    [MemberData(nameof(Places))]
    public void From_the_fourth_visit_on_six_in_a_row_have_no_line_in_common_and_all_end_with_a_photo_and_a_keepsake(string name)
    {
        using var game = Home.Of(1, "2024-03-05 19:00");
        game.Pass(2);
        game.Do(() => SaveManager.SetPersistentVariable("Story", name, 3));
        // Each line is noted when the next one begins, so the first is from the time before.
        var said = new List<string>();
        game.Do(() => ZellSayDialog.OnCharacterSetup.Add(() => said.Add(ZellSayDialog.LastLine?.Text() ?? "")));
        var heard = new HashSet<string>();
        for (var visit = 4; visit <= 9; visit++)
        {
            var photos = game.Ask(static () => PhotoMemory.All.Count());
            game.Do(() => Evening.Dates.PreLoadAndCallSpecificRoom(EventRoomDataDatabase.FindRoomByName(name)));
            game.HearOut();
            game.FinishDate();
            Assert.Equal(photos + 1, game.Ask(static () => PhotoMemory.All.Count()));
            KeepsakeTests.WinOne(game);
            game.Do(static () => Evening.Dates.GoHome());
            game.WaitFor(static () => NarrativeAssets.LastFlowchart is { IsTalking: true });
            game.HearOut();
            game.Do(() => said.Add(ZellSayDialog.LastLine!.Text()));
            Assert.True(said.Count > 7, $"Hardly anything was said: {string.Join(' ', said)}");
            Assert.Empty(said.Skip(1).Intersect(heard));
            heard.UnionWith(said);
            said.Clear();
        }
    }

    private static void Answer(HashSet<string> left)
    {
        if (Zell.PopUp.Top is ItemBFD present)
        {
            present.BackgroundTap();
            return;
        }
        if (Scenes.Find<ZellMenuDialog>() is not { IsOpen: true } menu)
        {
            Scenes.Find<ZellSayDialog>()?.OnNext();
            return;
        }
        var buttons = menu.Options.Children.OfType<Button>().ToList();
        var next = buttons.Find(button => left.Contains(button.Name)) ?? buttons[0];
        left.Remove(next.Name);
        next.Clicked.Raise();
    }

    /// <summary>Whose face lies behind what is said or can be answered.</summary>
    private static string? Covered()
    {
        if (Scenes.FindByName("DateStage") is not { IsActive: true } || Scenes.Find<ZellSayDialog>() is not { } said)
            return null;
        var answers = Scenes.Find<ZellMenuDialog>()?.Options;
        var covers = new[] { said.Owner.Find("Speech"), answers, Scenes.FindByName("GoHome") }.OfType<Control>().Where(static control => control.IsActive).ToList();
        foreach (var who in new[] { "Main", "Partner", said.ZellCharacter?.Name }.OfType<string>())
        {
            if (Evening.Dates.Stage.Display.Find(who) is not { } figure)
                continue;
            var face = Camera.Main.ScreenPoint(figure.WorldPosition + figure.Crown - new Vector2(0, Face));
            if (covers.Find(control => control.OnScreen.Contains(face.X, face.Y)) is { } cover)
                return $"{cover.Name} covers {who} at {face:0}";
            if (who is "Main" or "Partner" && answers?.OnScreen.IntersectsWith(Body(figure)) == true)
                return $"Answers cut through {who}";
        }
        return null;
    }

    private static SKRect Body(Figure figure)
    {
        var head = Camera.Main.ScreenPoint(figure.WorldPosition + figure.Crown - new Vector2(Arm, 0));
        var feet = Camera.Main.ScreenPoint(figure.WorldPosition + new Vector2(Arm, 0));
        return new SKRect(head.X, head.Y, feet.X, feet.Y);
    }
}
