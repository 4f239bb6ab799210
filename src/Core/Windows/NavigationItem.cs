namespace Marivel.Core;

/// <summary>A screen on the popup stack: it opens, is covered and uncovered by others, and closes.</summary>
/// <remarks>
/// Its <see cref="Animator"/> has the states "open" and "close"; while one of them plays, the stack does not close the popup.
/// Until it is opened it is invisible and lets touches through.
/// </remarks>
public class NavigationItem : Component
{
    private const string OpenState = "open";
    private const string CloseState = "close";
    private Action? onOpen;
    private Action? onClose;
    private Animator? animator;
    private Phase phase;
    private DateTime startedTime;

    private enum Phase
    {
        Idle,
        Opening,
        Open,
        Covered,
        Closing,
    }

    /// <summary>What stands around it; null leaves everything as it is below.</summary>
    public virtual Surroundings? Surroundings { get; init; }

    /// <summary>Whether the player may leave it before it is done.</summary>
    public virtual bool CanBeLeft => true;

    /// <summary>Whether the player has made something in it that is in no save until they leave.</summary>
    public virtual bool HoldsUnsaved => false;

    /// <summary>Whether Escape says no to it even where nothing else can be left.</summary>
    public virtual bool IsQuestion => false;

    /// <summary>Whether there is only ever one of it: who asks for it while it is open further down is led back to it.</summary>
    public virtual bool IsOnlyOne => false;

    public MemoryPopupType MemoryType { get; set; }

    /// <summary>The stack that made or keeps this popup.</summary>
    public PopupNavigationController? Controller { get; internal set; }

    /// <summary>Whether an open or close animation plays.</summary>
    public bool Animating { get; private set; }

    /// <summary>Whether it has been left, even if it is still seen closing: whatever it was waiting for must not go on.</summary>
    public bool IsClosed => !IsAlive || phase is Phase.Closing or Phase.Idle;

    /// <summary>Whether another window hides it.</summary>
    public bool IsCovered => phase == Phase.Covered;

    /// <summary>Whether it stands above a window that stays visible, such as a question about it.</summary>
    internal bool IsPresented { get; set; }

    /// <summary>The object's name as it stands in preferences and statistics.</summary>
    public string ScreenName => Template.NameOf(Owner.Name);

    protected Control? Group { get; private set; }

    private string TimeKey => "Total_Time_Spent_Looking_" + ScreenName;

    /// <summary>Sets what is called once when the next opening ends, and once when the popup has closed.</summary>
    public void SetOpenCloseCallbacks(Action? onOpen, Action? onClose)
    {
        this.onOpen = onOpen;
        this.onClose = onClose;
    }

    public virtual void Open()
    {
        MoveToFront();
        if (Group is not null)
        {
            Group.Opacity = 1;
            Group.BlocksTouches = true;
        }
        phase = Phase.Opening;
        if (animator is null)
        {
            OnOpenAnimationEnds();
            return;
        }
        Animating = true;
        animator.Play(OpenState);
    }

    /// <summary>What follows at once is opened from here: waits of a window that closes end with it.</summary>
    public virtual void Close()
    {
        // What is typed in it counts as if its field had been left.
        if (Screen.Focus?.IsBelow(Owner) == true)
            Screen.Focus = null;
        if (MemoryType == MemoryPopupType.Cached)
            Owner.SiblingIndex = 0;
        Group?.Interactable = false;
        phase = Phase.Closing;
        if (animator is null)
        {
            Owner.Active = false;
            OnCloseAnimationEnds();
            return;
        }
        Animating = true;
        animator.Play(CloseState);
    }

    public virtual void CloseWithoutWaitingForAnimation()
    {
        Hide();
        Close();
    }

    /// <summary>What Escape does while this is the uppermost window.</summary>
    public virtual void OnBackKey() => Controller?.PopNavigationItem();

    /// <summary>Another popup covers this one, which plays its closing but stays on the stack.</summary>
    public void Save()
    {
        if (phase == Phase.Covered)
            return;
        phase = Phase.Covered;
        Animating = false;
        Group?.Interactable = false;
        if (animator is null)
            Log.Warning("ON CLOSE : No animator attached to Navigation Item");
        else
            animator.Play(CloseState);
    }

    /// <summary>The game ends while another window hides this one, which is told by nobody else.</summary>
    internal void QuitUnseen() => OnQuit();

    /// <summary>Nobody sees it close, but what was to follow comes all the same.</summary>
    internal void Vanish()
    {
        if (MemoryType == MemoryPopupType.Disposable)
            Owner.DestroyNow();
        else
            Owner.Active = false;
        CallOnce(ref onClose);
    }

    /// <summary>What covered this popup has gone.</summary>
    public virtual void ReOpen()
    {
        Owner.Active = true;
        phase = Phase.Opening;
        if (animator is null)
        {
            Log.Warning("ON OPEN : No animator attached to Navigation Item");
            OnOpenAnimationEnds();
        }
        else
        {
            Animating = true;
            animator.Play(OpenState);
        }
        MoveToFront();
        if (Group is not null)
        {
            Group.Opacity = 1;
            Group.BlocksTouches = true;
        }
    }

    public virtual void CountTimeStarts() => startedTime = NTimeManager.CurrentTime;

    /// <summary>Adds the seconds field of the time since the count began to what was counted for this screen before.</summary>
    public virtual int CountTimeEnds()
    {
        var spent = (NTimeManager.CurrentTime - startedTime).Seconds;
        Device.Current.Preferences.Set(TimeKey, GetTotalTimeOpened() + spent);
        return spent;
    }

    public int GetTotalTimeOpened() => Device.Current.Preferences.GetInt(TimeKey);

    protected override void OnCreate()
    {
        Group = Owner as Control;
        animator = Get<Animator>();
        animator?.Ended.Add(OnStateEnded);
        Hide();
    }

    protected override void OnEnable()
    {
        Animating = false;
        phase = Phase.Idle;
    }

    protected virtual void OnOpenAnimationEnds()
    {
        phase = Phase.Open;
        Animating = false;
        CallOnce(ref onOpen);
        if (Group is not null)
        {
            Group.Interactable = true;
            Group.BlocksTouches = true;
        }
    }

    protected virtual void OnCloseAnimationEnds()
    {
        var covered = phase == Phase.Covered;
        Animating = false;
        if (MemoryType == MemoryPopupType.Cached)
            Hide();
        if (covered && MemoryType == MemoryPopupType.Cached)
            return;
        CallOnce(ref onClose);
        Owner.Active = false;
        if (covered)
            return;
        phase = Phase.Idle;
        if (MemoryType == MemoryPopupType.Disposable)
            Owner.Destroy();
    }

    /// <summary>Leaves by itself. After a hang it has only just come into view, and gets its time.</summary>
    protected void LeaveAfter(float seconds) => After(seconds, () => Leave(seconds));

    /// <summary>Leaves unless something else lies above it.</summary>
    /// <param name="patience">Seconds until it tries again if it is still coming into view.</param>
    protected void Leave(float patience)
    {
        if (Controller?.Top != this)
            return;
        if (Animating)
            LeaveAfter(patience);
        else
            Controller.PopNavigationItem();
    }

    private static void CallOnce(ref Action? callback)
    {
        var call = callback;
        callback = null;
        call?.Invoke();
    }

    /// <summary>A state that was cut short by the next one has ended too, but no longer decides what the popup is.</summary>
    private void OnStateEnded(string state)
    {
        if (state == OpenState)
        {
            if (phase == Phase.Opening)
                OnOpenAnimationEnds();
            else
                CallOnce(ref onOpen);
        }
        else if (state == CloseState && phase is Phase.Closing or Phase.Covered)
        {
            OnCloseAnimationEnds();
        }
    }

    private void MoveToFront() => Owner.SiblingIndex = int.MaxValue;

    private void Hide()
    {
        if (Group is null)
            return;
        Group.Opacity = 0;
        Group.Interactable = false;
        Group.BlocksTouches = false;
    }
}
