using Marivel.Game.House;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>The first day ends, and the game opens up: garden, street and neighbours.</summary>
public sealed class TutorialEndedBlock() : FirstDayStep(TutorialKeys.TutorialEnded, "Tutorial_End"), IInTheWay
{
    private const int SecondsToMemory = 3600;
    private const float Near = 0.6f, ViewSeconds = 2, ToBars = 1.4f, ToLookAround = 0.6f;
    private const string Present = "honey-round-rug";

    private bool isOpening;

    /// <summary>Nothing disturbs the first look around.</summary>
    bool IInTheWay.IsInTheWay => isOpening;

    protected override IEnumerator<Wait> Play()
    {
        if (!House.SelectedRoom.Activities.Controllers.Any())
            Gather();
        MarivelGameManager.Moments.SetTimeBeforeTutorial(SecondsToMemory);
        Attribution.Track(AttributionKeys.Tutorial_Completed_Android);
        yield return UntilSeen();
        Say("Init");
    }

    public void OnDialogEnded()
    {
        if (MarivelGameManager.Curtain is not { } curtain)
            return;
        curtain.Owner.Active = true;
        curtain.TransitionCurtain(EndDay, () => Start(DrawBack()));
    }

    /// <summary>Behind the curtain everybody finds their place, wherever that is from now on.</summary>
    private void EndDay()
    {
        isOpening = true;
        FirstDay.CountEnd();
        Log.Info("<color=red>Tutorial End!</color>");
        FirstDay.Piece(Present).GetInventoryItem().AddPersistent(1);
        GoOn();
        House.OverrideActivities([.. FirstVisitor()], room: -1);
        House.FocusOnCurrentRoom();
        Camera.Main.Size *= Near;
    }

    /// <summary>Whoever is about at this hour waits before the house; at night nobody is.</summary>
    private static IEnumerable<NActivityData> FirstVisitor() => NActivityDatabase.OfHouse.OfType<StreetCharacterActivity>()
        .Where(static activity => activity.HasCharacters && activity.ExclusionDependencies.IsUnlocked())
        .OrderBy(static activity => Vector2.Distance(activity.Place, FrontDoor.Doorstep)).Take(1);

    /// <summary>Garden, street and neighbours come into view, then the bars.</summary>
    private IEnumerator<Wait> DrawBack()
    {
        Owner.Count(Camera.Main.Size, Camera.Main.Size / Near, ViewSeconds, static size => Camera.Main.Size = size).Ease(Ease.InOutSine);
        yield return Wait.Seconds(ToBars);
        OpenedButtons.OpenAll();
        yield return Wait.Seconds(ViewSeconds - ToBars);
        WispCameraController.AllowZoom = WispCameraController.AllowSwipe = true;
        PopupNavigationController.AllowBackButton = true;
        Hand.IsTutorialStepRunning = false;
        yield return Wait.Seconds(ToLookAround);
        isOpening = false;
    }
}
