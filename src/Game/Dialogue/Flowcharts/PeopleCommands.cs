using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Dialogue;

/// <summary>Commands about people, pets and when they can be met.</summary>
internal sealed class PeopleCommands() : GameCommands(new()
{
    ["FeedStreetPetCommand"] = AtOnce("true|false", FeedStray) with { IsForGood = true },
    ["ShowEventPetLadyCommand"] = AtOnce("Cat|Dog", GivePet) with { IsForGood = true },
    ["TriggerAdActivityAdCommand"] = AtOnce("", OfferBreak) with { IsForGood = true },
    ["TriggerAdActivityExitAnimationCommand"] = AtOnce("", static call => call.Ask<IAdInteraction>(static ad => ad.ExitAnimation())),
    ["TiggerAdActivityRewardCommand"] = AtOnce("", static call => call.Ask<IAdInteraction>(static ad => ad.GiveReward())),
    ["SetActivityStartAppearDate"] = AtOnce(@"\d+ [\w:]+", static call =>
    {
        if (!Date(call, DateTime.MinValue, static (range, date) => range with { StartDate = date }))
            return;
        Device.Current.Preferences.Set($"DialogAlert-{call.Settings[0]}", 1);
        Device.Current.Preferences.Set($"DialogAlertDate-{call.Settings[0]}", DateText.Of(DateTime.MinValue));
    }),
    ["SetActivityEndAppearDate"] = AtOnce(@"\d+ (?!NeverAgain)[\w:]+", static call => Date(call, DateTime.MaxValue, static (range, date) => range with { EndDate = date })),
    ["GetActivityStartAppearDate"] = AtOnce(@"\d+ [\w:]+", static call => Tell(call, static range => range.StartDate)),
    ["GetActivityEndAppearDate"] = AtOnce(@"\d+ [\w:]+", static call => Tell(call, static range => range.EndDate)),
    ["ResetAppearDate"] = AtOnce(@"\d+( \d+)*", static call =>
    {
        foreach (var id in call.Settings)
            NActivitiesAppearDates.RemoveSetDate(int.Parse(id));
    }),
    ["CheckIfExistActivity"] = AtOnce(@"\d+ [\w:]+", static call => call.Flowchart.SetVariable(
        call.Settings[1], '=', $"{NSceneController.Current?.GetGeneratedActivityControllerById(int.Parse(call.Settings[0])) is { Owner.IsActive: true }}")),
    ["ResetOverwrittenWaitActivity"] = AtOnce("", static _ => OverwrittenWaitActivity.ResetData()),
})
{
    private static void FeedStray(Call call)
    {
        if (call.Settings[0] == "true")
            call.Ask<RandomStreetPetInteractionController>(static pet => pet.OnUserResponse(true));
    }

    private static void OfferBreak(Call call)
    {
        if (call.Owner<IAdInteraction>() is not { } ad)
        {
            Open("NoAvailableAdsPopup");
            return;
        }
        MarivelGameManager.AllowActivityReloadOnTimePassed = false;
        ad.TriggerAd();
    }

    private static void GivePet(Call call)
    {
        if (GivePet(Enum.Parse<PetType>(call.Settings[0])))
            call.Owner<IAdInteraction>()?.ExitAnimation();
    }

    /// <summary>A pet that the player has none of yet moves in, if there is room.</summary>
    private static bool GivePet(PetType kind)
    {
        var chosen = PetStoreHelper.Newcomers(kind)[0].ConfigurationName;
        if (PetStoreHelper.AddPet(chosen, GivenNames.Pet, kind) is not { } newPet)
            return false;
        MVAnalytics.Send("PetLady_NewPet", new() { ["Player_Level"] = LevelProgression.PlayerLevel, ["Pet_Selected"] = $"{kind}" });
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        PetPopups.ShowNew(new PetSelectionData(kind, chosen, GivenNames.Pet), newPet);
        return true;
    }

    /// <summary>Whether the date could be set.</summary>
    /// <param name="always">What leaves this end open.</param>
    private static bool Date(Call call, DateTime always, Func<NDateRange, DateTime, NDateRange> change)
    {
        var id = int.Parse(call.Settings[0]);
        DateTime? date = call.Settings[1] switch
        {
            "Always" => always,
            "NeverAgain" => DateTime.MaxValue,
            "Now" => Device.Current.Clock.Now,
            var variable => DateText.TryRead(call.Flowchart.GetVariable(variable), out var own) ? own : null,
        };
        if (date is not { } known || NActivityDatabase.GetActivityById(id) is null)
        {
            Log.Error($"{call.Flowchart.Name}: activity {id} can't appear by '{call.Settings[1]}'.");
            return false;
        }
        NActivitiesAppearDates.AddDate(id, change(NActivitiesAppearDates.GetDate(id), known));
        if (call.Settings[1] == "NeverAgain")
            NActivitiesAppearDates.SceneOf(id)?.RuntimeData.RemovePriorityActivities([id]);
        return true;
    }

    private static void Tell(Call call, Func<NDateRange, DateTime> date) =>
        call.Flowchart.SetVariable(call.Settings[1], '=', DateText.Of(date(NActivitiesAppearDates.GetDate(int.Parse(call.Settings[0])))));
}
