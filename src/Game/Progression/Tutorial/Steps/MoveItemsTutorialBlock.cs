using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Progression;

/// <summary>The first coins arrive, and the furniture finds its place.</summary>
public sealed class MoveItemsTutorialBlock() : PlacementStep(TutorialKeys.ItemsPlacement, "Tutorial_ItemsPlacement")
{
    /// <summary>To look at what was furnished.</summary>
    private const float Pride = 0.6f;

    private const float EnvelopeSize = 1.5f, EnvelopeStays = 1.2f, Appearing = 0.3f;

    private static readonly Vector2 overhead = new(0, 3.1f);

    protected override SaidLine? Advice => ZellSayDialog.LastLine?.Saying("Tutorial_Drag");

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
        var place = (partner?.Owner ?? House.SelectedRoom.Owner).WorldPosition + overhead;
        ShowEnvelope(place);
        var coins = FirstDay.Gift - UICurrencyController.RaraCoins;
        UICurrencyController.Receive(WispCurrencies.RaraCoins, coins);
        After(Appearing, () => UICurrencyController.Fly(WispCurrencies.RaraCoins, coins, place));
    }

    /// <summary>The coins fly out of it.</summary>
    private void ShowEnvelope(Vector2 place)
    {
        var envelope = new SceneObject("Envelope") { Scale = default };
        envelope.Add(new Sprite(Pictures.Icon("envelope")) { Order = RoomOrder.AboveAll, Touchable = false, Position = new(-0.5f, 0.5f) });
        House.SelectedRoom.ParentOf(default).Add(envelope);
        envelope.WorldPosition = place;
        envelope.ScaleTo(EnvelopeSize, Appearing).Ease(Ease.OutBack);
        After(EnvelopeStays, () => envelope.ScaleTo(0, Appearing).Ease(Ease.InBack).Then(envelope.Destroy));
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
        yield return Wait.Seconds(Pride);
        (Zell.PopUp.Top as EditModePopup)?.Accept();
        yield return UntilHome();
        GoOn();
    }
}
