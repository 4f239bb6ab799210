using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Progression;

/// <summary>A step of the first day. It sets its own stage before its first word, so that it can begin at any time and after anything.</summary>
/// <param name="talk">Its dialogue, which calls the step's public functions.</param>
public abstract class FirstDayStep(TutorialKeys key, string talk) : TutorialBlockBase(key), ITutorialFunctions
{
    protected const string Decorate = "Hud_Decorate", Store = "Hud_Store", Closet = "Hud_Closet", Purse = "Currencies";

    private const int You = 1050, Partner = 1051;
    private const float FirstLook = 0.8f;

    private static readonly Cell petsPlace = new(2, 2);

    /// <summary>Where the two stand: together, or where they leave the view of the pet's basket free.</summary>
    private static readonly Cell[][] couplesPlaces = [[new(3, 4), new(4, 3)], [new(2, 5), new(5, 2)], [new(1, 5), new(2, 4)], [new(5, 1), new(4, 2)]];

    protected static HouseController House => MarivelGameManager.House!;

    protected static MarivelTutorialController Hand => One.Of<MarivelTutorialController>()!;

    protected static PetStoredData Pet => PetStoreHelper.GetPets()[0];

    protected ZellFlowchart Talk => NarrativeAssets.GetActiveFlowchart(talk)!;

    /// <summary>Breaks off whatever was under way and starts again.</summary>
    public void BeginAnew()
    {
        StopRoutines();
        Hand.Hide();
        NarrativeAssets.StopAllBlocksInLastFlowcharts();
        NarrativeAssets.ResetAllActiveSayDialogs();
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        OnTrigger();
    }

    protected sealed override void OnTrigger()
    {
        WispCameraController.AllowZoom = WispCameraController.AllowSwipe = false;
        PopupNavigationController.AllowBackButton = false;
        Hand.IsTutorialStepRunning = true;
        OpenedButtons.Set();
        House.SelectRoomById(0);
        FirstDay.Prepare(Key);
        Start(Play());
    }

    protected sealed override void OnFinish()
    {
        StopRoutines();
        Hand.Hide();
    }

    /// <summary>From the stage to the first word; the dialogue leads on.</summary>
    protected abstract IEnumerator<Wait> Play();

    /// <summary>Shows the couple in the room the player looks at, with their pet doing something or simply there.</summary>
    protected static void Gather(int? petsActivity = null)
    {
        var activities = new[] { You, Partner, petsActivity ?? FirstPet.Standing(Pet) };
        House.OverrideActivities([.. activities.Select(NActivityDatabase.GetActivityById).OfType<NActivityData>()], House.SelectedRoom.RoomId, [.. CouplesPlace(), petsPlace]);
        House.FocusOnCurrentRoom();
    }

    private static Cell[] CouplesPlace()
    {
        // Of several, the pet lies in the last.
        var basket = House.SelectedRoom.FloorPlaceables.LastOrDefault(static piece => FirstPet.Beds.Contains(piece.ItemData));
        return couplesPlaces.FirstOrDefault(pair => basket is null || !pair.Any(place => Hides(place, basket.Footprint))) ?? couplesPlaces[0];
    }

    /// <summary>Whether somebody on a cell stands before a piece, as the player sees it.</summary>
    private static bool Hides(Cell place, Footprint piece)
    {
        const float shoulders = 2;
        var aside = place.X - place.Y - (piece.At.X + piece.Size.X / 2f - piece.At.Y - piece.Size.Y / 2f);
        return Math.Abs(aside) < shoulders && place.X + place.Y < piece.At.X + piece.At.Y + piece.Size.X;
    }

    /// <summary>Whether they are together already, as whoever is fetched once more disappears for a moment.</summary>
    protected static bool IsHere(int petsActivity) =>
        new[] { You, Partner, petsActivity }.All(static id => House.SelectedRoom.Activities.Controllers.Any(each => each.Data?.Id == id));

    /// <summary>Waits until the player had a look at the room: whoever speaks takes it out of focus.</summary>
    protected static Wait UntilSeen()
    {
        var seen = 0f;
        return Wait.Until(() => (seen = MarivelGameManager.Curtain is { Owner.IsActive: true } ? 0 : seen + Time.Delta) > FirstLook);
    }

    /// <summary>Begins a block of the dialogue once the one that leads there has ended.</summary>
    protected void Say(string block) => After(0, () => NarrativeAssets.StartDialogue(Talk, block));

    /// <summary>Shows buttons of the bars that the player knows now, and points at the last.</summary>
    protected void Open(params string[] buttons)
    {
        OpenedButtons.Set(buttons);
        Hand.ShowHand(Scenes.FindAll<Control>().First(each => each.Name == buttons[^1]));
        var shown = Hand.Shown;
        Start(LeaveButton());

        IEnumerator<Wait> LeaveButton()
        {
            yield return Wait.Until(static () => Zell.PopUp.IsAnyPopupOpen());
            if (Hand.Shown == shown)
                Hand.Hide();
        }
    }

    /// <summary>Waits for a window to be there and at rest.</summary>
    protected static Wait UntilOpen<T>()
        where T : NavigationItem => Wait.Until(static () => Zell.PopUp.Top is T { Animating: false });

    protected static Wait UntilHome() => Wait.Until(static () => !Zell.PopUp.IsAnyPopupOpen());

    /// <summary>This step is done, and the next begins.</summary>
    protected void GoOn()
    {
        TutorialManager.Finish(Key);
        if (FirstDay.After(Key) is not TutorialKeys.None and var next)
            TutorialManager.Trigger(next);
    }
}

/// <summary>All steps of the first day, each on an object of its own, which goes when the step is done.</summary>
internal sealed class FirstDayPart() : ScenePart(static () =>
{
    FirstDayStep[] steps =
    [
        new BoxOpeningTutorialBlock(),
        new MoveItemsTutorialBlock(),
        new BedOrderTutorialBLock(),
        new BedPlacementTutorialBlock(),
        new FirstPartnerLootBoxTutorialBlock(),
        new MomentTutorialBlock(),
        new BuyClothTutorialBlock(),
        new TutorialEndedBlock(),
    ];
    var day = new SceneObject("FirstDay").With(new StepWatch());
    foreach (var step in steps)
        day.Add(new SceneObject(step.GetType().Name).With(step));
    return day;
});
