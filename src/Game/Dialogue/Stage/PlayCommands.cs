using System.Globalization;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.Dialogue;

/// <summary>Commands that lead to stages and through plays.</summary>
internal sealed class PlayCommands() : GameCommands(new()
{
    ["ChangeToScene"] = AtOnce(@"\d+( \d+)*", static call => NSceneManager.ChangeToScene(Numbers(call)[0], Numbers(call)[1..])),
    ["CallActivity"] = AtOnce(@"\d+( \d+)*( keep)?", CallActivity),
    ["Wear"] = AtOnce($@"\d+ ({string.Join('|', Costumes.All.Select(static costume => costume.Name))})", static call =>
        (NSceneManager.CurrentScene?.GetGeneratedActivityControllerById(Numbers(call)[0]) as NActorActivityController)?.PutOn(call.Settings[1])),
    ["ShowProgramme"] = InTheatre(static theatre => theatre.ShowProgramme()),
    ["StrollPet"] = InTheatre(static theatre => theatre.StrollPet()),
    ["ShowCurtain"] = new(@"\d+(\.\d+)?", static call => One.Of<Theatre>()?.ShowCurtain(float.Parse(call.Settings[0], CultureInfo.InvariantCulture))),
    ["TakeBow"] = InTheatre(static theatre => theatre.TakeBow()),
})
{
    private static Entry InTheatre(Func<Theatre, IEnumerator<Wait>> act) => new("", _ => One.Of<Theatre>() is { } theatre ? act(theatre) : null);

    private static int[] Numbers(Call call) => [.. call.Settings.TakeWhile(static word => char.IsDigit(word[0])).Select(int.Parse)];

    /// <summary>The first one tells to which scene they belong. Those who are kept go on playing while others join them.</summary>
    private static void CallActivity(Call call)
    {
        var ids = Numbers(call);
        if (NSceneManager.CurrentScene is not { } current)
            return;
        if (NActivitiesAppearDates.SceneOf(ids[0]) is { } scene && scene != current.SceneData)
            NSceneManager.ChangeToScene(scene.Id, ids);
        else if (call.Settings[^1] == "keep")
            current.LoadActivitiesWithoutReload(ids);
        else
            NSceneManager.ReloadCurrentScene(ids);
    }
}
