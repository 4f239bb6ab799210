using Marivel.Game.House;

namespace Marivel.Game.Dialogue;

/// <summary>Somebody who sells rooms: a hurried tap goes straight to the offer.</summary>
public sealed class BuyRoomInteractionController : NInteractionController
{
    public override void OnPointerClick(PointerEvent touch)
    {
        Report();
        if (Flowchart is null || !IsQuiet)
        {
            MarivelGameManager.House?.BuyRoom();
            return;
        }
        CheckForPriorityRemove();
        CallFlowChartWithInitBlock();
    }
}
