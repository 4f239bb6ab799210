using Marivel.Game.Dates;
using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Tests.Dialogue;

/// <summary>Plays twenty minutes an evening for forty days, by the game's own rules, and counts what was never heard before.</summary>
public sealed class NewLinesTests
{
    private const int Days = 40, Week = 7, LeastADay = 8;

    /// <summary>Talks that fit into such an evening beside all else.</summary>
    private const int Talks = 14;

    private const double SecondsOfTalk = 1200.0 / Talks;

    private static readonly DateTime firstDay = new(2024, 3, 5);

    private readonly HashSet<string> heard = [], answered = [];

    /// <summary>Takes minutes, so it only runs when asked: ./test -explicit only -class "*NewLinesTests"</summary>
    [Fact(Explicit = true)]
    public void Every_day_brings_something_new()
    {
        var days = new List<int>();
        Save? save = null;
        for (var day = 0; day < Days; day++)
        {
            var before = heard.Count;
            save = Evening(day, save);
            days.Add(heard.Count - before);
        }
        var weeks = days.Chunk(Week).Select(static week => $"{string.Join(' ', week)} ({week.Average():0.0})");
        TestContext.Current.SendDiagnosticMessage($"New lines each day, and on average: {string.Join(", ", weeks)}");
        Assert.All(days, static lines => Assert.True(lines >= LeastADay, $"only {lines} new lines"));
    }

    private Save Evening(int day, Save? before)
    {
        var at = $"{firstDay.AddDays(day):yyyy-MM-dd} {17 + day % 4}:{day * 23 % 60:00}";
        using var game = before is null ? new Play(Start, at) : Play.From(before, at, Start);
        game.Pass(3);
        if (day is 0 or 9)
            game.Do(() => PetStoreHelper.AddPet(day == 0 ? "Cat000" : "Dog001", "Mimi", day == 0 ? PetType.Cat : PetType.Dog));
        game.Do(() => Furnish(day));
        Spend(game);
        return game.Save();

        // Each evening draws anew, and each week the house has one more room.
        void Start()
        {
            for (var draw = 0; draw < day * 7; draw++)
                _ = Device.Current.Random.Next();
            if (day > 0 && day % Week == 0)
                House.Home.Furnish(1 + day / Week);
            Play.StartAtHome();
        }
    }

    /// <summary>Two more pieces a day, from one set after the other.</summary>
    private static void Furnish(int day)
    {
        foreach (var item in WispItemsDatabase.Sets.SelectMany(static set => set.Items).Skip(60 + day * 2).Take(2))
        {
            item.GetInventoryItem().AddPersistent(1);
            UserInventoryController.SetItemOnRoom(item.Guid);
        }
    }

    private void Spend(Play game)
    {
        for (var talk = 0; talk < Talks; talk++)
        {
            game.Rest(SecondsOfTalk);
            game.Pass(1);
            game.Do(static () => Zell.PopUp.CloseAll());
            game.Pass(1);
            var tapped = game.Ask(() => Scenes.FindAll<NInteractionControllerBase>()
                .Where(static each => each is { IsInteractable: true, Flowchart: not null } && each.Owner.IsActive && each.Flowchart.Name is not ("Theatre" or "Litter")).ToList());
            if (tapped.Count == 0)
                continue;
            game.Do(() => tapped[talk % tapped.Count].OnPointerClick(null!));
            game.Pass(0.6);
            HearOut(game);
            if (!game.Ask(static () => EventRoomManager.Instance!.IsEventRoomLoaded))
                continue;
            game.Pass(4);
            HearOut(game);
            game.Pass(1);
            game.Do(static () => EventRoomManager.Instance!.GoHome());
            game.Pass(2);
            HearOut(game);
        }
    }

    /// <summary>Listens to the end, and gives answers never given before as long as there are any.</summary>
    private void HearOut(Play game)
    {
        for (var frames = 0; frames < 3000 && game.Ask(static () => NarrativeAssets.LastFlowchart is { IsTalking: true }); frames++)
        {
            game.Do(() =>
            {
                if (!EventRoomManager.Instance!.IsEventRoomLoaded)
                    Zell.PopUp.CloseAll();
                Scenes.Find<CharacterCustomizationPopup>()?.OnSaveChanges();
                if (ZellSayDialog.LastLine is { } line)
                    heard.Add(line.Text());
                if (Scenes.Find<ZellMenuDialog>() is not { IsOpen: true } menu)
                {
                    Scenes.Find<ZellSayDialog>()?.OnNext();
                    return;
                }
                var answers = menu.Options.Children.OfType<Button>().Where(answer => !Leads(answer.Name)).ToList();
                var next = answers.Find(answer => !answered.Contains(answer.Name)) ?? answers[0];
                answered.Add(next.Name);
                next.Clicked.Raise();
            });
            game.Frame();
        }
    }

    /// <summary>Whether an answer leads to a game or a play, which would take the rest of the evening.</summary>
    private static bool Leads(string answer)
    {
        var script = FlowchartAssetRecord.GetAssetByKey(answer.Split('.')[0])!;
        var option = new TalkWays(script).All().OfType<ZellMenu>().SelectMany(static menu => menu.Options).First(option => option.Text == answer);
        return script.Blocks[option.Block].Versions[0].Commands is [GameCommand { Name: "LoadMiniGameCommand" or "ChangeToScene" }, ..];
    }
}
