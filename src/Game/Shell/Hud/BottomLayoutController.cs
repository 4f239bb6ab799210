using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Progression;
using Marivel.Game.Stores;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>The bar at the bottom of the house view.</summary>
public sealed class BottomLayoutController : HudBar
{
    private const float ComingSeconds = 0.75f;
    private const float GoingSeconds = 0.25f;
    private const float SecondsBetweenLooks = 1;

    private BottomLayoutController()
    {
        var questAlert = Alert();
        var floor = new FloorSign { Place = Place.On(0.5f, 0.5f, 0, -14) };
        AmazingButton = new DockButton("store", "Hud_Store", Style.Main) { Children = { AmazingButtonAlert }, OnClick = OpenAmazingIAP };
        EditButton = new DockButton("edit", "Hud_Decorate") { OnClick = OpenEditMode };
        CharacterButton = new DockButton("closet", "Hud_Closet") { OnClick = CharacterConfigPopup };
        QuestButton = new DockButton("quests", "Hud_Quests") { Children = { questAlert }, OnClick = OpenQuestPopup };
        EventRoomButton = new DockButton("heart", "Hud_Date") { OnClick = AcceptDate };
        GachaButton = new DockButton("gacha", "Hud_Surprise") { Children = { GachaButtonAlert }, OnClick = OpenGachaStore };
        ElevatorButton = new DockButton("elevator", "Hud_Floor") { Children = { floor }, OnClick = OpenElevator };
        ElevatorTxt = floor.Number;
        TaskListPin = new TaskListPin { NotificationIcon = questAlert };
        QuestButton.Add(TaskListPin);
        new Stack("BottomBar")
        {
            Place = Place.AlongBottom(40),
            Margin = (40, 0),
            Pivot = new Vector2(0.5f, 1),
            Children =
            {
                new Row { Place = Place.BottomLeft(), Spacing = 16, Children = { AmazingButton, EditButton, CharacterButton } },
                new Row { Place = Place.BottomRight(), Spacing = 16, Children = { QuestButton, EventRoomButton, GachaButton, ElevatorButton } },
            },
        }.Add(this);
    }

    public Control AmazingButton { get; }

    /// <summary>Shows that a deal waits.</summary>
    public Control AmazingButtonAlert { get; } = Alert();

    public Control EditButton { get; }

    public Control ElevatorButton { get; }

    public Control CharacterButton { get; }

    public Control GachaButton { get; }

    /// <summary>Shows that a free box waits.</summary>
    public Control GachaButtonAlert { get; } = Alert();

    public Control QuestButton { get; }

    public Control EventRoomButton { get; }

    /// <summary>Its alert marks a quest that was completed.</summary>
    public TaskListPin TaskListPin { get; }

    /// <summary>The number of the floor in view.</summary>
    public Label ElevatorTxt { get; }

    /// <summary>Where tutorials point.</summary>
    public SceneObject EditModeTransform => EditButton;

    public SceneObject OpenStoreButton => AmazingButton;

    public bool MenuStatus { get; private set; } = true;

    /// <summary>Lets the store open at the tab shown last.</summary>
    public bool ReturnToPrevious { get; set; }

    public static Control Make() => new BottomLayoutController().Bar;

    public void ShowBottomBar(bool show)
    {
        MenuStatus = show;
        Bar.Interactable = show;
        Owner.StopTweens();
        // It rises from below: quick players click where a button will be, and mustn't find its neighbour on the way.
        if (show)
            Owner.Scale = Owner.Scale with { X = 1 };
        Owner.ScaleTo(show ? 1 : 0, show ? ComingSeconds : GoingSeconds);
        if (show)
            CheckButtonsStatus();
    }

    public void ShowAllElements(bool status)
    {
        AmazingButton.Active = status;
        EditButton.Active = status;
        CharacterButton.Active = status;
        TaskListPin.Owner.Active = status;
    }

    public void CheckButtonsStatus()
    {
        foreach (var button in (ReadOnlySpan<Control>)[AmazingButton, EditButton, CharacterButton, QuestButton, GachaButton])
            Offer(button);
        Offer(EventRoomButton, IsInvited);
    }

    public void ShowAlert(bool show) => TaskListPin.ShowAlert(false);

    public void ToggleButtonInteracion(bool isInteractable)
    {
        foreach (var button in new[] { AmazingButton, EditButton, GachaButton, ElevatorButton, CharacterButton, QuestButton, EventRoomButton })
            button.Interactable = isInteractable;
    }

    public void OpenPopupWithName(string popupName)
    {
        if (Accepts())
            Popups.Open(popupName);
    }

    /// <summary>Opens the closet.</summary>
    public void CharacterConfigPopup()
    {
        if (Accepts())
            CharacterCustomizationPopup.OpenAt(ClothSelectionType.HairStyle, null);
    }

    /// <summary>Lets the partner say where they would like to go, wherever they are.</summary>
    public void AcceptDate()
    {
        if (Accepts() && IsInvited)
            EventRoomManager.Instance!.CallPreLoadedRoom();
    }

    public void OpenQuestPopup() => OpenPopupWithName("QuestsPopup");

    public void OpenElevator()
    {
        if (Accepts() && !Popups.IsPopupEnabled(ElevatorPopup.Name))
            Popups.Open<ElevatorPopup>(ElevatorPopup.Name);
    }

    public void OpenAmazingIAP()
    {
        if (!Accepts())
            return;
        OpenStore(ReturnToPrevious ? -1 : 3);
        ReturnToPrevious = false;
        MarivelGameManager.TurnOffAllAlerts();
    }

    public void OpenGachaStore()
    {
        if (!Accepts())
            return;
        GachaStorePopup.OpenAt(null);
        MarivelGameManager.TurnOffAllAlerts();
    }

    public void OpenEditMode() => OpenEditMode(null);

    /// <summary>Opens the selected room to be furnished, at once with this piece if there is one.</summary>
    public void OpenEditMode(PlaceableItemData? placeableToSpawn)
    {
        if (!Accepts())
            return;
        EditModePopup.OpenWith(placeableToSpawn);
        MarivelGameManager.TurnOffAllAlerts();
    }

    public void OpenMomentList() => Popups.Open("MemoriesPopup");

    private static bool IsInvited => TutorialFinished && EventRoomManager.Instance?.HavePreLoadedEventRoom() == true;

    protected override void OnCreate()
    {
        Owner.Add(new Follow<bool>(static () => IsInvited, isInvited => Offer(EventRoomButton, isInvited)));
        Owner.Add(new Follow<bool>(static () => MarivelGameManager.House is { HouseFloorsUnlocked: > 1 }, hasFloors => ElevatorButton.Active = hasFloors));
        GachaButton.Add(new Follow<bool>(static () => GachaBoxes.IsAnyFree, isFree => GachaButtonAlert.Active = isFree));
        ElevatorTxt.Add(new Follow<int>(static () => MarivelGameManager.House?.CurrentFloor ?? 0, floor => ElevatorTxt.Source = () => FloorLabel.Of(floor)));
    }

    protected override void OnEnable()
    {
        Popups.OnSurroundingsChanged.Add(Fit);
        OpenedButtons.Changed.Add(CheckButtonsStatus);
        QuestManager.OnQuestComplete.Add(EnableAlert);
        QuestRenewal.Renewed.Add(ForgetQuests);
        QuestClaims.Claimed.Add(ForgetQuest);
        QuestLook.HintAsked.Add(MarivelGameManager.ShowQuestHint);
    }

    protected override void OnFirstFrame()
    {
        CheckButtonsStatus();
        LookForDeals();
        Every(SecondsBetweenLooks, LookForDeals);
    }

    protected override void OnDisable()
    {
        Popups.OnSurroundingsChanged.Remove(Fit);
        OpenedButtons.Changed.Remove(CheckButtonsStatus);
        QuestManager.OnQuestComplete.Remove(EnableAlert);
        QuestRenewal.Renewed.Remove(ForgetQuests);
        QuestClaims.Claimed.Remove(ForgetQuest);
        QuestLook.HintAsked.Remove(MarivelGameManager.ShowQuestHint);
    }

    private void LookForDeals() => AmazingButtonAlert.Active = StarterPackData.IsAnyWaiting || ZirivovaPacks.IsAnyWaiting;

    private void Fit(Surroundings around)
    {
        ShowBottomBar(around.Bars == Bars.All);
        // Another window hid it until now, and nobody should see it go over the next one.
        if (!MenuStatus && (Popups.NavigationStackCount > 1 || Popups.Top is { IsCovered: true }))
            Owner.FinishTweens();
    }

    private void ForgetQuests() => ShowAlert(false);

    private void ForgetQuest(Quest questClaimed)
    {
        if (!QuestManager.IsAnyWaiting)
            ShowAlert(false);
    }

    private void EnableAlert(Quest questCompleted) => TaskListPin.ShowAlert(true);
}
