namespace Marivel.Core;

/// <summary>The one stack of open popups, the store of those kept for reuse, and the back key.</summary>
public sealed partial class PopupNavigationController : ZellToolManager
{
    public const string PopupPath = "Popups/";
    private const string HouseScreen = "Main";

    private static readonly PerRun<Shared> shared = new(() => new Shared());
    private readonly List<NavigationItem> cachedPopups = [];
    private readonly List<NavigationItem> stack = [];

    /// <summary>How far each piece of music has got.</summary>
    private readonly Dictionary<string, float> heard = [];
    private string? music;

    /// <summary>Where the player is.</summary>
    public static Preference<string> VisitedScreen { get; } = new("Current_Visited_Screen", "");

    /// <summary>Where they came from.</summary>
    public static Preference<string> LastScreen { get; } = new("Last_Visited_Screen", "");

    /// <summary>Whether the back key may close popups and leave the game.</summary>
    public static bool AllowBackButton
    {
        get => shared.Value.AllowBackButton;
        set => shared.Value.AllowBackButton = value;
    }

    /// <summary>Raised when the last popup has gone from the stack, while the preferences still name its screen.</summary>
    public static Signal OnAllPopupsClosed => shared.Value.AllClosed;

    public static Signal OnAnyPopupOpened => shared.Value.AnyOpened;

    /// <summary>Raised with what is to be seen around the uppermost window, whichever way it came or went.</summary>
    public Signal<Surroundings> OnSurroundingsChanged { get; } = new();

    /// <summary>What is to be seen now.</summary>
    public Surroundings Around { get; private set; } = new();

    /// <summary>What is seen instead of the house while the player is elsewhere, such as in a minigame; null at home.</summary>
    public Surroundings? Away
    {
        get;
        set
        {
            field = value;
            Surround();
        }
    }

    /// <summary>What is seen at home when no window is open.</summary>
    public Surroundings Home
    {
        get;
        set
        {
            field = value;
            Surround();
        }
    } = new();

    /// <summary>Whether the music of home plays on in all windows.</summary>
    public bool KeepsMusic
    {
        get;
        set
        {
            field = value;
            Surround();
        }
    }

    public int NavigationStackCount => stack.Count;

    /// <summary>The uppermost window.</summary>
    public NavigationItem? Top => stack.Count > 0 ? stack[^1] : null;

    /// <summary>Whether something has the player's attention, so that nothing should open by itself.</summary>
    public bool IsInTheWay => Away is not null || IsAnyPopupOpen() || IsAnythingElseInTheWay;

    /// <summary>Whether the player has made something in an open window that is in no save until they leave it.</summary>
    public bool HoldsUnsaved => stack.Exists(static item => item.HoldsUnsaved);

    private static bool IsAnythingElseInTheWay => Scenes.FindAll<IInTheWay>().Exists(static each => each.IsInTheWay);

    private static Preferences Preferences => Device.Current.Preferences;

    /// <summary>Takes over the popups that lie ready below its object.</summary>
    public override void Init()
    {
        foreach (var popup in Owner.FindAll<NavigationItem>(inactiveToo: true))
        {
            if (stack.Contains(popup) || popup.Controller is not null)
                continue;
            popup.MemoryType = MemoryPopupType.Cached;
            popup.Controller = this;
            cachedPopups.Add(popup);
        }
    }

    /// <summary>Opens a popup on top; all that is seen below is covered.</summary>
    public void PushNavigationItem(NavigationItem item)
    {
        SeenTogether().ForEach(static seen => seen.Save());
        Show(item, isPresented: false);
        OnAnyPopupOpened.Raise();
        VisitedScreen.Value = item.ScreenName;
    }

    /// <summary>Opens a window that closes with either of its buttons, or leads back to the one that is open. Null if there is no such window.</summary>
    /// <param name="close">What the buttons do, if not just that.</param>
    public ModalWithClosePopup? Open(string popupName, Action? close = null, Action<ModalWithClosePopup>? prepare = null) =>
        Open<ModalWithClosePopup>(popupName, close, prepare);

    /// <inheritdoc cref="Open(string, Action?, Action{ModalWithClosePopup}?)"/>
    public T? Open<T>(string popupName, Action? close = null, Action<T>? prepare = null)
        where T : ModalWithClosePopup
    {
        if (stack.FindLast(item => item.IsOnlyOne && item.ScreenName == popupName) is T open)
        {
            prepare?.Invoke(open);
            ReturnTo(open);
            return open;
        }
        if (GetPopup<T>(popupName) is not { } popup)
            return null;
        popup.SetOnAccept(close ?? PopNavigationItem);
        popup.SetonClose(close ?? PopNavigationItem);
        prepare?.Invoke(popup);
        PushNavigationItem(popup);
        return popup;
    }

    /// <summary>Closes the top popup and uncovers the one below. Ignored while the top one is still moving.</summary>
    public void PopNavigationItem()
    {
        if (TakeTop() is not { } item)
            return;
        LastScreen.Value = item.ScreenName;
        item.CountTimeEnds();
        item.Close();
        Uncover();
    }

    public void PopNavigationItemWithOutWaitingForAnimation()
    {
        if (TakeTop() is not { } item)
            return;
        item.CloseWithoutWaitingForAnimation();
        Uncover();
    }

    /// <summary>Shows a popup above the top one, which stays visible.</summary>
    public void PresentNavigationItem(NavigationItem item) => Show(item, isPresented: true);

    public void PopPresentedNavigationItem()
    {
        if (TakeTop() is not { } item)
            return;
        item.CountTimeEnds();
        item.Close();
        Uncover();
    }

    public void CloseAll()
    {
        Empty(static _ => { });
        ReturnToHouse();
    }

    /// <summary>Empties the stack without telling those who wait for the house.</summary>
    public void CloseAllWithoutTriggeringAllClosedEvent() => Empty(item => LastScreen.Value = item.ScreenName);

    /// <summary>A ready popup of this type and name, kept from before or new; null if there is none.</summary>
    public T? GetPopup<T>(string gameObjectName)
        where T : NavigationItem
    {
        var popup = Take<T>(popup => popup.Owner.Name == gameObjectName) ?? Make<T>(gameObjectName);
        if (popup is null)
            Log.Error($"There's no popup called {gameObjectName} on resources");
        return popup;
    }

    /// <inheritdoc cref="GetPopup{T}(string)"/>
    public T? GetPopup<T>()
        where T : NavigationItem => Take<T>(static _ => true) ?? Make<T>(typeof(T).Name);

    /// <summary>A kept popup as it lies there, neither taken nor activated.</summary>
    public T? GetPopupReference<T>(string gameObjectName)
        where T : NavigationItem => Kept<T>(popup => popup.Owner.Name == gameObjectName);

    public bool IsPopupEnabled(string popupName) => GetPopupIfIsOnTop(popupName) is not null;

    public NavigationItem? GetPopupIfIsOnTop(string popupName) => Top?.Owner.Name == popupName ? Top : null;

    /// <summary>Whether a window is open, also below others.</summary>
    public bool IsOpen(string popupName) => stack.Exists(item => item.ScreenName == popupName);

    public bool IsAnyPopupOpen() => stack.Count > 0;

    /// <summary>Asks whether to leave the game.</summary>
    public void AskToLeave()
    {
        if (GetPopup<ConfirmationPopup>("AppExitPopup") is not { } popup)
            return;
        popup.SetOnAccept(Device.Current.Desktop.Close);
        popup.SetOnCancel(PopNavigationItem);
        PushNavigationItem(popup);
    }

    /// <summary>Looks anew at what the uppermost window declares, for those that change it while they are open.</summary>
    public void Surround()
    {
        var around = stack.FindLast(static item => item.Surroundings is not null)?.Surroundings ?? Away ?? Home;
        if (around != Around)
            OnSurroundingsChanged.Raise(Around = around);
        var loudest = KeepsMusic ? Home : stack.FindLast(static item => item.Surroundings?.Music is not null)?.Surroundings ?? Away ?? Home;
        if (loudest.Music is not { } chosen || chosen == music)
            return;
        // Music goes on where it was left: else whoever comes and goes always hears its beginning. Matches, plays and dates begin with theirs.
        if (!string.IsNullOrEmpty(music))
            heard[music] = Zell.AudioManager.GetCurrentTimeForMusic(music);
        music = chosen;
        if (chosen == "")
            Zell.AudioManager.StopMusic();
        else
            Zell.AudioManager.PlaySoundWithLoopByName(chosen, startTime: chosen != Away?.Music && heard.TryGetValue(chosen, out var seconds) ? seconds : null);
    }

    /// <summary>Whether another window stays to be seen below one that is presented above it.</summary>
    internal bool IsAnySeenBelow(NavigationItem item) => stack.IndexOf(item) is > 0 and var place && !stack[place - 1].IsCovered;

    protected override void OnCreate() => Pointer.Back.Add(OnBackKey);

    protected override void OnQuit()
    {
        DropDestroyed();
        foreach (var hidden in stack.Where(static item => !item.IsRunning))
            Guard.Call(hidden.QuitUnseen);
    }

    private void OnBackKey()
    {
        DropDestroyed();
        if (Top is not { IsQuestion: true } && (!AllowBackButton || IsAnythingElseInTheWay))
            return;
        if (Top is { } top)
            top.OnBackKey();
        else
            AskToLeave();
    }

    /// <summary>The top popup and those that stay visible below it, from the lowest on.</summary>
    private List<NavigationItem> SeenTogether() => stack[Math.Max(0, stack.FindLastIndex(static item => !item.IsPresented))..];

    private void Show(NavigationItem item, bool isPresented)
    {
        stack.Add(item);
        item.IsPresented = isPresented;
        item.Controller = this;
        item.Owner.Active = true;
        Surround();
        item.Open();
        item.CountTimeStarts();
    }

    /// <summary>Takes the top popup off the stack unless it is moving. A question can be refused at once, or the next key would say yes to it.</summary>
    private NavigationItem? TakeTop()
    {
        DropDestroyed();
        if (Top is not { } item || item is { Animating: true, IsQuestion: false })
            return null;
        stack.RemoveAt(stack.Count - 1);
        Keep(item);
        return item;
    }

    /// <summary>If another window has followed the one that closed, nothing is seen in between.</summary>
    private void Uncover()
    {
        DropDestroyed();
        Surround();
        if (Top is null)
            ReturnToHouse();
        else if (Top.IsCovered)
            SeenTogether().ForEach(static item => item.ReOpen());
    }

    /// <summary>Closes all that lies over a window.</summary>
    private void ReturnTo(NavigationItem window)
    {
        if (Top == window)
            return;
        Empty(item => LastScreen.Value = item.ScreenName, downTo: window);
        Uncover();
        VisitedScreen.Value = window.ScreenName;
    }

    private static void ReturnToHouse()
    {
        OnAllPopupsClosed.Raise();
        VisitedScreen.Value = HouseScreen;
    }

    /// <summary>All are told that they close, since they may have more to put back; only the top one is seen doing so.</summary>
    private void Empty(Action<NavigationItem> leave, NavigationItem? downTo = null)
    {
        DropDestroyed();
        var unseen = new List<NavigationItem>();
        for (var isTop = true; Top is { } item && item != downTo; isTop = false)
        {
            stack.RemoveAt(stack.Count - 1);
            leave(item);
            item.Close();
            Keep(item);
            if (!isTop || item.MemoryType == MemoryPopupType.Disposable)
                unseen.Add(item);
        }
        unseen.ForEach(static item => item.Vanish());
        Surround();
    }

    private void Keep(NavigationItem item)
    {
        if (item.MemoryType == MemoryPopupType.Cached && !cachedPopups.Contains(item))
            cachedPopups.Add(item);
    }

    private void DropDestroyed() => stack.RemoveAll(static item => !item.IsAlive || !item.Owner.IsAlive);

    /// <summary>Only of exactly this type: a subclass holds another screen.</summary>
    private T? Kept<T>(Predicate<T> fits)
        where T : NavigationItem =>
        cachedPopups.Find(popup => popup.GetType() == typeof(T) && popup.Owner.IsAlive && fits((T)popup)) as T;

    private T? Take<T>(Predicate<T> fits)
        where T : NavigationItem
    {
        if (Kept(fits) is not { } popup)
            return null;
        cachedPopups.Remove(popup);
        popup.Owner.Active = true;
        return popup;
    }

    private T? Make<T>(string name)
        where T : NavigationItem
    {
        if (!Templates.Has(PopupPath + name) || Templates.Make(PopupPath + name) is not { } made)
            return null;
        if (made.Get<T>() is not { } popup)
            return null;
        popup.MemoryType = MemoryPopupType.Disposable;
        popup.Controller = this;
        made.Active = true;
        Owner.Add(made);
        return popup;
    }

    private sealed class Shared
    {
        public bool AllowBackButton { get; set; } = true;

        public Signal AllClosed { get; } = new();

        public Signal AnyOpened { get; } = new();
    }
}
