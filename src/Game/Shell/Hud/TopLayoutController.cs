using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>The bar at the top of the house view, with the menu that folds out of it.</summary>
public sealed class TopLayoutController : HudBar, IInTheWay
{
    private const int AbovePopups = 20;

    private static readonly Place onAwning = new(new(0.5f, 0), new(0.5f, 0), Vector2.Zero, new(-784, 66));

    private static readonly PerRun<Signal> menuOpened = new(static () => new Signal());

    /// <summary>Raised when the fold-out menu opens.</summary>
    public static Signal OnMenuOpened => menuOpened.Value;

    public required Control AtStart { get; init; }

    public required Control AtEnd { get; init; }

    public required Control SettingsButton { get; init; }

    public required Control MenuAlert { get; init; }

    /// <summary>Coins and Zirivova, which open the store.</summary>
    public required Control CurrencyButton { get; init; }

    public required Control CurrencyButtonAlert { get; init; }

    public required Control MemoriesButton { get; init; }

    public required Control MemoriesButtonAlert { get; init; }

    public required Control WeatherPin { get; init; }

    public required TaskListPin LevelPin { get; init; }

    public required Control CalendarButton { get; init; }

    public required Control MinigamesButton { get; init; }

    public required Control MinigamesAlert { get; init; }

    /// <summary>The menu that folds out; takes the triggers "open" and "close".</summary>
    public required Animator FoldableMenuAnimator { get; init; }

    public required Control AdsRewardButton { get; init; }

    public bool BarStatus { get; private set; } = true;

    public bool CurrenciesStatus { get; private set; } = true;

    public bool MenuStatus { get; private set; }

    /// <summary>The back key folds the menu first.</summary>
    bool IInTheWay.IsInTheWay => MenuStatus;

    /// <summary>Lets the store open at the tab shown last.</summary>
    public bool ReturnToPrevious { get; set; }

    public void ShowTopBar(bool show, bool keepCurrenciesVisible)
    {
        BarStatus = show;
        CurrenciesStatus = keepCurrenciesVisible;
        Settle(show || keepCurrenciesVisible);
        Offer(WeatherPin, show);
        Offer((Control)LevelPin.Owner, show);
        Offer(SettingsButton, show);
        // Alone they leave the corner to the window's close button.
        (show ? AtEnd : AtStart).Insert(0, CurrencyButton);
        Offer(CurrencyButton, show || keepCurrenciesVisible);
        AdsRewardButton.Active = show && GachaStorePopup.GachaVisited && AdsRewardsPopup.CanShowPopupButton();
        FoldMenu();
    }

    public void CheckButtonStatus()
    {
        MemoriesButton.Active = TutorialFinished;
        LevelPin.Owner.Active = TutorialFinished;
        CalendarButton.Active = TutorialFinished && Friendships.HasMetAnyone;
        ToggleMinigamesButton();
    }

    /// <summary>Asks for attention until it was used once.</summary>
    public void ToggleMinigamesButton()
    {
        MinigamesButton.Active = TutorialManager.Finished(TutorialKeys.ExtendedTutorial_Minigames);
        if (MinigamesButton.Active && !MinigamesManager.HasSeenMenuButton)
            ToggleMinigamesAlert(true);
    }

    public void ToggleMinigamesAlert(bool toggle) => MinigamesAlert.Active = toggle;

    /// <summary>Whether anything in the menu wears a dot, or the player hasn't opened any window from the bars.</summary>
    private bool HasNews => TutorialFinished && (!HasOpenedWindow || WheelSpins.IsFree || MemoriesButtonAlert.Active || (MinigamesButton.Active && !MinigamesManager.HasSeenMenuButton));

    public void TurnOffAllAlerts()
    {
        CurrencyButtonAlert.Active = false;
        MemoriesButtonAlert.Active = false;
        ToggleMinigamesAlert(false);
    }

    public void EnableInteraction(bool status) => Bar.Interactable = status;

    public void ToggleButtonInteracion(bool isInteractable)
    {
        CurrencyButton.Interactable = isInteractable;
        WeatherPin.Interactable = isInteractable;
        ((Control)LevelPin.Owner).Interactable = isInteractable;
    }

    public void ToggleMenu()
    {
        Fold(!MenuStatus);
        CheckButtonStatus();
        if (MenuStatus)
            OnMenuOpened.Raise();
    }

    public void OpenPopupWithName(string popupName)
    {
        if (!Accepts())
            return;
        Popups.Open(popupName, prepare: static _ => PopupNavigationController.AllowBackButton = true);
        MarivelGameManager.TurnOffAllAlerts();
    }

    public void OpenDailyPopup()
    {
        NoteWindow();
        MarivelGameManager.DailyRewardsManager.ShowDailyReward();
    }

    public void OpenAdsPopup()
    {
        NoteWindow();
        Popups.CloseAll();
        Popups.Open<AdsRewardsPopup>(AdsRewardsPopup.Name);
    }

    public void OpenMomentList() => OpenFilled("MemoriesPopup");

    public void OpenCalendar() => OpenFilled("CalendarPopup");

    public void TapOnMinigamesButton()
    {
        NoteWindow();
        MinigamesManager.HasSeenMenuButton = true;
        ToggleMinigamesAlert(false);
        Popups.Open("MinigamesLauncherPopup");
    }

    public void OpenMainMenu()
    {
        NoteWindow();
        Popups.Open("MainMenuPopup");
    }

    public void OpenMap()
    {
        NoteWindow();
        if (!Popups.IsPopupEnabled(MapPopup.Name))
            Popups.Open<MapPopup>(MapPopup.Name);
        MarivelGameManager.TurnOffAllAlerts();
    }

    public void OpenIAPPopup()
    {
        if (MinigamesManager.IsPlaying || !Accepts())
            return;
        OpenStore(ReturnToPrevious ? -1 : 0);
        ReturnToPrevious = false;
        MarivelGameManager.TurnOffAllAlerts();
    }

    /// <summary>Opens the store over another window.</summary>
    public void OpenIAPPopipFromAmazingStore()
    {
        if (TutorialFinished)
            OpenStore(0);
    }

    /// <summary>Opens the store on a date, to which it leads back.</summary>
    public void OpenIAPPopupFromEventRoom() => (OpenStore(0) as ILeadsBackToDate)?.SetFromEventRoom();

    protected override void OnEnable()
    {
        Popups.OnSurroundingsChanged.Add(Fit);
        OpenedButtons.Changed.Add(ShowKnown);
        TutorialManager.Blocks[TutorialKeys.ExtendedTutorial_Minigames].OnFinish.Add(ToggleMinigamesButton);
        PopupNavigationController.OnAnyPopupOpened.Add(FoldMenu);
        Pointer.Back.Add(FoldMenu);
        UICurrencyController.OnPurseTooSmall.Add(OpenIAPPopipFromAmazingStore);
        PopupNavigationController.OnAllPopupsClosed.Add(CheckAdsRewardButtonState);
        CheckAdsRewardButtonState();
    }

    protected override void OnCreate() => SettingsButton.Add(new Follow<bool>(() => HasNews, hasNews => MenuAlert.Active = hasNews));

    protected override void OnFirstFrame() => CheckButtonStatus();

    protected override void OnDisable()
    {
        Popups.OnSurroundingsChanged.Remove(Fit);
        OpenedButtons.Changed.Remove(ShowKnown);
        TutorialManager.Blocks[TutorialKeys.ExtendedTutorial_Minigames].OnFinish.Remove(ToggleMinigamesButton);
        PopupNavigationController.OnAnyPopupOpened.Remove(FoldMenu);
        Pointer.Back.Remove(FoldMenu);
        UICurrencyController.OnPurseTooSmall.Remove(OpenIAPPopipFromAmazingStore);
        PopupNavigationController.OnAllPopupsClosed.Remove(CheckAdsRewardButtonState);
    }

    private void ShowKnown() => ShowTopBar(BarStatus, CurrenciesStatus);

    /// <summary>What the player owns lies on the window that shows it, so that money can fly there.</summary>
    private void Fit(Surroundings around)
    {
        var aloneOnWindow = around.Bars is Bars.Currencies or Bars.Awning;
        ShowTopBar(around.Bars == Bars.All, aloneOnWindow);
        Bar.Canvas?.Order = aloneOnWindow ? AbovePopups : 0;
        AtStart.Place = around.Bars == Bars.Awning ? onAwning : TopBar.Start;
        // Whoever goes shopping in the middle of a match might not find back to it.
        foreach (var more in CurrencyButton.FindAll<IconButton>(inactiveToo: true))
            more.Active = !MinigamesManager.IsPlaying;
    }

    /// <summary>Opens a window whose content is gathered first.</summary>
    private static void OpenFilled(string popupName)
    {
        if (!Accepts())
            return;
        if (Popups.Open(popupName, prepare: static popup => popup.Get<IHasContent>()?.Configure()) is not null)
            MarivelGameManager.TurnOffAllAlerts();
    }

    private void FoldMenu()
    {
        if (MenuStatus)
            Fold(false);
    }

    private void Fold(bool open)
    {
        MenuStatus = open;
        FoldableMenuAnimator.SetTrigger(open ? "open" : "close");
    }

    private void CheckAdsRewardButtonState()
    {
        MainSceneController.LoadToFromEvent();
        AdsRewardButton.Active = false;
        if (!TutorialFinished || !GachaStorePopup.GachaVisited)
            return;
        AdsRewardsPopup.CheckStatus();
        AdsRewardButton.Active = AdsRewardsPopup.CanShowPopupButton() && Popups.Around.Bars == Bars.All;
    }
}
