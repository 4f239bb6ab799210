using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>The first day ends, and the game opens up: garden, street and neighbours.</summary>
public sealed class TutorialEndedBlock() : FirstDayStep(TutorialKeys.TutorialEnded, "Tutorial_End")
{
    private const int SecondsToMemory = 3600;
    private const float Near = 0.6f, ViewSeconds = 2;
    private const string Present = "honey-round-rug";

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
        MVAnalytics.SendFunnelEvent("TG_Tutorial_End");
        Log.Info("<color=red>Tutorial End!</color>");
        FirstDay.Piece(Present).GetInventoryItem().AddPersistent(1);
        WispCameraController.AllowZoom = WispCameraController.AllowSwipe = true;
        PopupNavigationController.AllowBackButton = true;
        Hand.IsTutorialStepRunning = false;
        GoOn();
        if (MarivelGameManager.Curtain is not { } curtain)
            return;
        curtain.Owner.Active = true;
        curtain.TransitionCurtain(ShowNeighbourhood, DrawBack);
    }

    /// <summary>Everybody may be anywhere now.</summary>
    private static void ShowNeighbourhood()
    {
        House.LoadFloorRooms(forceNewSeed: true);
        House.LoadHouseActivities(-1);
        House.FocusOnCurrentRoom();
        Camera.Main.Size *= Near;
        OpenedButtons.Set();
    }

    /// <summary>Garden, street and neighbours come into view.</summary>
    private void DrawBack() => Owner.Count(Camera.Main.Size, Camera.Main.Size / Near, ViewSeconds, static size => Camera.Main.Size = size).Ease(Ease.InOutSine);
}
