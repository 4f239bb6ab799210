using Marivel.Game.House;
using Marivel.Game.Minigames;
using Marivel.Game.Shell;

namespace Marivel.Game.Dialogue;

/// <summary>Floats over somebody who has something on their mind, and invites a tap.</summary>
public sealed class CharacterThoughtBalloon : Component
{
    /// <summary>What is shown or hidden.</summary>
    public required SceneObject Balloon { get; init; }

    public required SceneObject DialogObject { get; init; }

    public required SceneObject DateObject { get; init; }

    public required SceneObject MiniGameObject { get; init; }

    /// <summary>The minigame that it invites to; any if null.</summary>
    public string? SelectedMiniGame { get; private set; }

    public bool IsInteractable { get; set; } = true;

    public EThoughtBalloon ThoughtBalloonType { get; private set; }

    /// <summary>The saved activity that it belongs to, if it takes place on the floor.</summary>
    public SavedFloorActivity? FloorActivity { get; set; }

    /// <summary>The saved activity that it belongs to, if it takes place on furniture.</summary>
    public PlaceableActivity? PlaceableActivity { get; set; }

    public void SetupThoughtBalloon(EThoughtBalloon thoughtType, string? miniGame)
    {
        ThoughtBalloonType = thoughtType;
        if (thoughtType == EThoughtBalloon.MiniGame && miniGame is not null)
            SelectedMiniGame = miniGame;
    }

    public void TriggerThoughtBalloon()
    {
        Balloon.Active = true;
        DialogObject.Active = ThoughtBalloonType == EThoughtBalloon.Dialog;
        DateObject.Active = ThoughtBalloonType == EThoughtBalloon.Date;
        MiniGameObject.Active = ThoughtBalloonType == EThoughtBalloon.MiniGame;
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
            case EThoughtBalloon.MiniGame when SelectedMiniGame is { } game:
                MinigamesManager.CallMiniGameFlowChart(game);
                break;
            case EThoughtBalloon.MiniGame:
                MinigamesManager.CallRandomMiniGame();
                break;
            case EThoughtBalloon.Date when state != EventStates.Idle:
            case EThoughtBalloon.Dialog when state == EventStates.Idle:
                HideThoughtBalloon();
                break;
            case EThoughtBalloon.Dialog when state == EventStates.Finished:
                HideThoughtBalloon();
                IsInteractable = false;
                break;
        }
    }

    /// <summary>Remembers that it was used, so that it does not come back for this activity.</summary>
    public void UpdateInteractionInSaveManager()
    {
        IsInteractable = false;
        if (MarivelGameManager.House is not { } house || MarivelGameManager.RoomSavedData is not { } rooms
            || rooms.Layouts.ElementAtOrDefault(house.CurrentFloor * HousePlan.RoomsOfFloor + house.CurrentRoom) is not { } layout)
            return;
        if (FloorActivity is { } standing && layout.FloorActivities.Find(each => each.ActivityId == standing.ActivityId) is { } saved)
            saved.HasBeenInteractedWith++;
        if (PlaceableActivity is { } seated && layout.Placeables.SelectMany(static piece => piece.Activities)
            .FirstOrDefault(each => each.ActivityId == seated.ActivityId && each.PivotId == seated.PivotId) is { } used)
            used.HasBeenInteractedWith++;
        MarivelGameManager.RoomSavedData = rooms;
    }
}
