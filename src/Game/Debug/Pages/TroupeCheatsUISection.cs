using Marivel.Game.Narrative;

namespace Marivel.Game.Debug;

/// <summary>Opens any play with any cast, and tells why the others stayed at home.</summary>
public sealed class TroupeCheatsUISection() : GroupsCheatsUISection("Troupe")
{
    private readonly List<int> wanted = [];

    private static IReadOnlyList<NSceneData> Plays => [.. NActivityDatabase.Scenes.Where(static scene => scene.Id != NSceneData.House)];

    private static NSceneData Here => NSceneManager.CurrentScene?.SceneData ?? NActivityDatabase.GetSceneById(NSceneData.House)!;

    protected override string NameOf(int group) => group < Plays.Count ? Plays[group].DataName : "How the last cast was chosen";

    protected override void ShowGroups() => Show(
    [
        .. Enumerable.Range(0, Plays.Count + 1).Select(group => new Line(NameOf(group), () => OpenGroup(group))),
        new("Draw everybody anew", () => Do(NSceneController.RuntimeData.RegenerateSeed)),
        new("Wait for nobody any more", () => Do(OverwrittenWaitActivity.ResetData)),
        new($"Go to the next scene of {NRegionDatabase.Instance?.RegionNames[(int)Here.OwnerRegion]}", GoOn),
        new("Go home", static () => Go(NSceneData.House)),
    ]);

    protected override void ShowGroup(int group) => ShowMatches("");

    protected override void ShowMatches(string filter) =>
        Show([.. (OnGroup < 0 ? [] : OnGroup < Plays.Count ? CastOf(Plays[OnGroup]) : Steps()).Where(line => line.Text.Contains(filter, StringComparison.OrdinalIgnoreCase))]);

    private static IEnumerable<Line> Steps() => LastChoice().Prepend(
        new(
            $"Drawn anew in {NSceneManager.LeftTimeForSceneShuffle:mm} minutes; memories {(NSceneManager.SceneObjectLockingAutomaticDiaries ? "wait" : "may open")} meanwhile",
            static () => { }));

    private static IEnumerable<Line> LastChoice() =>
        from step in NSceneController.RuntimeData.FilterResults.OrderBy(static step => step.Key)
        from text in step.Value.Removed.Select(static each => $"left out {each.DataName}").DefaultIfEmpty("left out nobody")
        select new Line($"{step.Key}: {text}", static () => { });

    private static void Go(int scene, params int[] cast)
    {
        Zell.PopUp.CloseAll();
        NSceneManager.ChangeToScene(scene, cast);
    }

    /// <summary>Walks through all that lie in the same region.</summary>
    private static void GoOn()
    {
        var scenes = NSceneManager.GetSameRegionScenes(Here.OwnerRegion);
        Go(scenes.FirstOrDefault(static scene => scene.Id > Here.Id, scenes[0]).Id);
    }

    private IEnumerable<Line> CastOf(NSceneData play) =>
    [
        new("Play with those who are marked", () => Go(play.Id, [.. wanted.Where(id => play.Activities.Any(each => each.Id == id))])),
        new("Wait an hour with the one that is marked", () => Wait(play)),
        .. play.Activities.Select(each => new Line(each.DataName, () => Mark(each.Id), wanted.Contains(each.Id))),
    ];

    private void Show(IReadOnlyList<Line> lines) => Content.Show(lines, static line => Tool.Entry(line.Text, line.OnClick, line.IsMarked));

    private void Mark(int id)
    {
        if (!wanted.Remove(id))
            wanted.Add(id);
        Renew();
    }

    /// <summary>Only for those who want to be alone.</summary>
    private void Wait(NSceneData play)
    {
        var now = NTimeManager.CurrentTime;
        var isWaiting = play.Activities.FirstOrDefault(each => wanted.Contains(each.Id)) is { } awaited && OverwrittenWaitActivity.Overwrite(awaited, now, now.AddHours(1));
        NotifyResult(isWaiting ? "Done" : "This one can't be alone");
    }

    private void Do(Action act)
    {
        act();
        NotifyResult("Done");
    }

    private sealed record Line(string Text, Action OnClick, bool IsMarked = false);
}
