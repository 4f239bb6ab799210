using Marivel.Game.Dialogue;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.Stores;

/// <summary>A visitor with a stall. Whoever has sold something waves, goes home and stays there for a while.</summary>
public sealed class EventCharacterInteractionController : WispCharacterInteractionController
{
    internal const string StoreCommand = "ShowEventCharacterStoreCommand";

    /// <summary>Until those at home wave back, and how long they all do so.</summary>
    private const float Answer = 0.5f, WaveSeconds = 2;

    private bool isLeaving;

    public ZellCharacter? Seller => (ActivityController?.Data as NCharacterActivityData)?.Characters.FirstOrDefault();

    /// <summary>That they have gone is saved at once; the player sees it as soon as the house is back.</summary>
    public void PurchasedComplete()
    {
        StayAway();
        SetInteractionState(false);
        isLeaving = true;
    }

    /// <summary>One kind of their things is sold out: they only go if there is nothing else.</summary>
    public void OnSoldOut()
    {
        var kinds = Flowchart?.SettingsOf(StoreCommand).Select(static settings => Enum.Parse<EventCharacterStoreType>(settings[0])) ?? [];
        if (kinds.All(static kind => new VisitorOffer(kind).Current().Count == 0))
            PurchasedComplete();
    }

    protected override void OnFrame()
    {
        if (!isLeaving || Zell.PopUp.IsInTheWay)
            return;
        isLeaving = false;
        Start(SayGoodbye());
    }

    private IEnumerator<Wait> SayGoodbye()
    {
        var hosts = Scenes.FindAll<NWispActorActivityController>().Where(static actor => actor.CharacterName != "")
            .Select(static actor => actor.Owner)
            .OfType<Figure>()
            .Where(static host => host.Pose.On is Rest.Floor or Rest.Seat)
            .Select(static host => (Figure: host, host.Pose))
            .ToArray();
        try
        {
            var visitor = (Figure)Owner;
            visitor.Pose = Poses.Wave;
            var whereTo = hosts.Select(static host => host.Figure.WorldPosition.X).DefaultIfEmpty(visitor.WorldPosition.X).Average();
            visitor.Facing = whereTo < visitor.WorldPosition.X ? Facing.FrontLeft : Facing.FrontRight;
            yield return Wait.Seconds(Answer);
            foreach (var (host, pose) in hosts)
                host.Pose = pose.Waving();
            yield return Wait.Seconds(WaveSeconds);
        }
        finally
        {
            foreach (var (host, pose) in hosts)
                host.Pose = pose;
            ExitAnimation();
        }
    }
}

internal sealed class TapOnStallholder() : TapAnswer<EventCharacterInteractionController>;

internal sealed class StallCommands() : GameCommands(new()
{
    [EventCharacterInteractionController.StoreCommand] = AtOnce("HairStyle|HairColor|Clothing|Hat|Item|FaceDeco|Furniture", static call =>
    {
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        Zell.PopUp.Open<EventCharacterPopup>(EventCharacterPopup.Name, prepare: stall =>
            stall.Setup(Enum.Parse<EventCharacterStoreType>(call.Settings[0]), call.Owner<EventCharacterInteractionController>()));
    }),
});
