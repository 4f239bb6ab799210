using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Progression;

/// <summary>The new bed stands in the way.</summary>
public sealed class BedPlacementTutorialBlock() : PlacementStep(TutorialKeys.BedPlacement, "Tutorial_BedPlacement")
{
    private const int StepPlaced = 8, StepClosed = 9;

    protected override IEnumerator<Wait> Play()
    {
        Gather();
        yield return UntilSeen();
        Say("Init");
    }

    public void OnFirstDialogEnds()
    {
        Open(Purse, Decorate);
        Start(Furnish());
    }

    public void OnEndDialogEnds() => GoOn();

    private IEnumerator<Wait> Furnish()
    {
        for (var steps = PlaceAll(static _ => Funnel.Reach("TG_BedPlaced", StepPlaced)); steps.MoveNext();)
            yield return steps.Current;
        if (Zell.PopUp.Top is EditModePopup editMode)
        {
            editMode.SetAcceptButtonState(true);
            Hand.Show(new Guidance([editMode.AcceptButton!]));
        }
        yield return UntilHome();
        Hand.Hide();
        Funnel.Reach("TG_EditRoom_Close", StepClosed);
        Say("EndDialog");
    }
}
