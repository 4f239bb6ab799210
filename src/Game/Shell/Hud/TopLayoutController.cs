using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>The bar at the top of the house view, with the menu that folds out of it.</summary>
public sealed class TopLayoutController : HudBar, IInTheWay
{
    private const int AbovePopups = 20;

    private static readonly Place corner = Place.TopLeft(40, 48), onAwning = new(new(0.5f), new(0.5f), Vector2.Zero, new(-784, -474));

    private static readonly PerRun<Signal> menuOpened = new(static () => new Signal());

    private readonly List<MenuEntry> entries = [.. Found.Each<MenuEntry>().Where(static entry => entry.InBar is not null)];

    private readonly Row atStart, atEnd;

    private TopLayoutController()
    {
        var (coins, gems) = (new Purse("coin", 136, OpenIAPPopup), new Purse("gem", 88, OpenIAPPopup));
        var level = new LevelPin { OnClick = () => OpenPopupWithName("LevelInfoPopup") };
        var presents = new Badge();
        var levelRewards = new IconButton("star")
        {
            Name = "LevelRewards",
            Active = false,
            Children = { presents },
            OnClick = static () => MarivelGameManager.LevelUpRewards?.LaunchPopup(),
        };
        var menu = new FoldOutMenu(OpenPopupWithName);
        LevelPin = level.Pin;
        CurrencyButton = new Row("Currencies") { Spacing = 32, Children = { coins, gems } };
        AdsRewardButton = new IconButton("ladder") { Name = "AdsReward", Active = false, OnClick = OpenAdsPopup };
        SettingsButton = new IconButton("menu", Style.Calm) { Name = "Menu", Children = { MenuAlert }, OnClick = ToggleMenu };
        CalendarButton = menu.Entry("Menu_Calendar");
        MemoriesButton = menu.Entry("Menu_Memories");
        MinigamesButton = menu.Entry("Menu_Games");
        MinigamesButton.Add(MinigamesAlert);
        FoldableMenuAnimator = menu.Folding();
        atStart = new Row { Place = corner, Spacing = 32, Items = Align.Middle, Children = { level, WeatherPin } };
        atEnd = new Row { Place = Place.TopRight(40, 40), Spacing = 24, Items = Align.Middle, Children = { CurrencyButton, AdsRewardButton, levelRewards, SettingsButton } };
        new Stack("TopBar") { Place = Place.Fill, Children = { atStart, atEnd, menu } }.With(
            this,
            FoldableMenuAnimator,
            new LevelUpRewardsManager { ButtonObject = levelRewards, RemainingRewardsTxt = presents.Label },
            new UICurrencyController { MainCurrencyText = coins.Counter, TicketCurrencyText = gems.Counter, Purse = CurrencyButton });
    }

    /// <summary>Raised when the fold-out menu opens.</summary>
    public static Signal OnMenuOpened => menuOpened.Value;

    /// <summary>Opens the menu.</summary>
    public Control SettingsButton { get; }

    public Control MenuAlert { get; } = Alert();

    /// <summary>Coins and Zirivova, which open the store.</summary>
    public Control CurrencyButton { get; }

    public Control MemoriesButton { get; }

    public Control WeatherPin { get; } = WeatherInfoPin.Make();

    public TaskListPin LevelPin { get; }

    public Control CalendarButton { get; }

    public Control MinigamesButton { get; }

    public Control MinigamesAlert { get; } = Alert();

    /// <summary>The menu that folds out; takes the triggers "open" and "close".</summary>
    public Animator FoldableMenuAnimator { get; }

    public Control AdsRewardButton { get; }

    public bool BarStatus { get; private set; } = true;

    public bool CurrenciesStatus { get; private set; } = true;

    public bool MenuStatus { get; private set; }

    /// <summary>The back key folds the menu first.</summary>
    bool IInTheWay.IsInTheWay => MenuStatus;

    /// <summary>Lets the store open at the tab shown last.</summary>
    public bool ReturnToPrevious { get; set; }

    public static Control Make() => new TopLayoutController().Bar;

    public void ShowTopBar(bool show, bool keepCurrenciesVisible)
    {
        BarStatus = show;
        CurrenciesStatus = keepCurrenciesVisible;
        Bar.Interactable = show || keepCurrenciesVisible;
        Offer(WeatherPin, show);
        Offer((Control)LevelPin.Owner, show);
        Offer(SettingsButton, show);
        // Alone they leave the corner to the window's close button.
        (show ? atEnd : atStart).Insert(0, CurrencyButton);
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
    private bool HasNews => TutorialFinished
        && (!HasOpenedWindow || entries.Exists(static entry => entry.HasNews) || (MinigamesButton.Active && !MinigamesManager.HasSeenMenuButton));

    public void TurnOffAllAlerts() => ToggleMinigamesAlert(false);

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
        Pointer.EndDoubleClick();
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

    public void OpenMomentList() => OpenPopupWithName("MemoriesPopup");

    public void OpenCalendar() => OpenPopupWithName("CalendarPopup");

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

    /// <summary>Whoever turns to the house is done with the menu, and while it is open the gift box wouldn't hear them.</summary>
    protected override void OnFrame()
    {
        if (Pointer.WentDown && !Pointer.BeganOnControl)
            FoldMenu();
    }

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
        ShowTopBar(around.Bars >= Bars.Top, aloneOnWindow);
        Bar.Canvas?.Order = aloneOnWindow ? AbovePopups : 0;
        atStart.Place = around.Bars == Bars.Awning ? onAwning : corner;
        // Whoever goes shopping in the middle of a match might not find back to it.
        foreach (var more in CurrencyButton.FindAll<IconButton>(inactiveToo: true))
            more.Active = !MinigamesManager.IsPlaying;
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
