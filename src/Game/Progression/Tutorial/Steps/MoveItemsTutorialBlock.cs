using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Progression;

/// <summary>The first coins arrive, and the furniture finds its place.</summary>
public sealed class MoveItemsTutorialBlock() : PlacementStep(TutorialKeys.ItemsPlacement, "Tutorial_ItemsPlacement")
{
    protected override SaidLine? Advice => ZellSayDialog.LastLine is { } last ? last with { Text = static () => L("Tutorial_Drag") } : null;

    protected override IEnumerator<Wait> Play()
    {
        Gather();
        yield return UntilSeen();
        Say("Init");
    }

    public void GiveMoney()
    {
        OpenedButtons.Set(Purse);
        var partner = House.SelectedRoom.Activities.Controllers.OfType<NWispActorActivityController>().FirstOrDefault(static actor => actor.CharacterName == GivenNames.Partner);
        UICurrencyController.Grant(WispCurrencies.RaraCoins, FirstDay.Gift - UICurrencyController.RaraCoins, partner?.Owner.WorldPosition ?? House.SelectedRoom.Owner.WorldPosition);
    }

    public void OnDialogEnded()
    {
        Open(Purse, Decorate);
        Start(Furnish());
    }

    private IEnumerator<Wait> Furnish()
    {
        for (var steps = PlaceAll(static index => MVAnalytics.SendFunnelEvent($"TG_Place_Object_{index + 1}")); steps.MoveNext();)
            yield return steps.Current;
        (Zell.PopUp.Top as EditModePopup)?.Accept();
        yield return UntilHome();
        GoOn();
    }
}
