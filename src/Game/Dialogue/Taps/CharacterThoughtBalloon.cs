using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.Dialogue;

/// <summary>Floats over somebody who has something on their mind, and invites a tap.</summary>
public sealed class CharacterThoughtBalloon : Component
{
    /// <summary>What is shown or hidden.</summary>
    public required Balloon Balloon { get; init; }

    /// <summary>The minigame that it invites to; any if null.</summary>
    public string? SelectedMiniGame { get; private set; }

    public bool IsInteractable { get; set; } = true;

    public EThoughtBalloon ThoughtBalloonType { get; private set; }

    /// <summary>The saved activity that it belongs to, if it takes place on the floor.</summary>
    public SavedFloorActivity? FloorActivity { get; init; }

    /// <summary>The saved activity that it belongs to, if it takes place on furniture.</summary>
    public PlaceableActivity? PlaceableActivity { get; init; }

    /// <summary>Gives a balloon to somebody in the house. Until the tutorial is over nobody thinks of anything.</summary>
    public static void GiveTo(NActivityController controller, SavedFloorActivity? floor = null, PlaceableActivity? seated = null)
    {
        if (controller is not NWispActorActivityController
            || !controller.IsAlive
            || controller.Owner.FindAbove<NRoomController>() is null
            || !TutorialManager.Finished(TutorialKeys.TutorialEnded))
            return;
        var balloon = new Balloon { Position = ((Puppet)controller.Owner).Crown, Order = int.MaxValue, Active = false };
        var thought = new CharacterThoughtBalloon { Balloon = balloon, FloorActivity = floor, PlaceableActivity = seated };
        if (WispActivitiesLoader.HaveActivitiesReloaded)
        {
            floor?.HasBeenInteractedWith = 0;
            seated?.HasBeenInteractedWith = 0;
        }
        thought.IsInteractable = (floor?.HasBeenInteractedWith ?? seated?.HasBeenInteractedWith ?? 0) == 0;
        controller.Owner.Add(new SceneObject(nameof(CharacterThoughtBalloon)) { Children = { balloon } }.With(thought));
        // Who sleeps dreams of other things first.
        if (controller.Data?.DataName.Contains("Partner") == true
            && controller.Owner is not Figure { Pose.Expression: Expression.Sleep }
            && EventRoomManager.Instance is { EventState: EventStates.Idle } dates
            && dates.WantsToInvite())
            thought.SetupThoughtBalloon(EThoughtBalloon.Date, null);
    }

    public void SetupThoughtBalloon(EThoughtBalloon thoughtType, string? miniGame)
    {
        ThoughtBalloonType = thoughtType;
        if (thoughtType == EThoughtBalloon.MiniGame && miniGame is not null)
            SelectedMiniGame = miniGame;
    }

    public void TriggerThoughtBalloon()
    {
        Balloon.Icon = Invitation.To(ThoughtBalloonType)?.Icon(SelectedMiniGame) ?? (ThoughtBalloonType == EThoughtBalloon.Date ? "heart" : "talk");
        Balloon.Active = true;
    }

    public void HideThoughtBalloon() => Balloon.Active = false;

    /// <summary>Somebody was tapped.</summary>
    public void Interact()
    {
        if (!Balloon.IsActive)
            return;
        var state = EventRoomManager.State;
        switch (ThoughtBalloonType)
        {
            case EThoughtBalloon.Date when state != EventStates.Idle:
            case EThoughtBalloon.Dialog when state == EventStates.Idle:
                HideThoughtBalloon();
                break;
            case EThoughtBalloon.Dialog when state == EventStates.Finished:
                HideThoughtBalloon();
                IsInteractable = false;
                break;
            default:
                Invitation.To(ThoughtBalloonType)?.Accept(SelectedMiniGame);
                break;
        }
    }

    /// <summary>Remembers that it was used, so that it does not come back for this activity.</summary>
    public void UpdateInteractionInSaveManager()
    {
        IsInteractable = false;
        FloorActivity?.HasBeenInteractedWith += 1;
        PlaceableActivity?.HasBeenInteractedWith += 1;
        if (Owner.FindAbove<NRoomController>() is { } room)
            SavedRooms.SavePeople([room]);
    }
}
