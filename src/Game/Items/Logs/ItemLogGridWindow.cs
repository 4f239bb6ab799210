namespace Marivel.Game.Items;

/// <summary>Turns its pages with arrows and marks the page shown on a row of circles.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public abstract class ItemLogGridWindow<TPage, TSlot, TWindow> : ItemLogWindowCore
    where TPage : ItemLogPageCore<TWindow, TSlot>
    where TSlot : ItemLogCore
    where TWindow : ItemLogGridWindow<TPage, TSlot, TWindow>
{
    private bool isInitialized;

    public IReadOnlyList<TPage> Pages { get; init; } = [];

    /// <summary>One for each page.</summary>
    public IReadOnlyList<SceneObject> PageCircles { get; init; } = [];

    /// <summary>Lies on the circle of the page shown.</summary>
    public SceneObject? PageIndexToken { get; init; }

    public Button? LeftArrow { get; init; }

    public Button? RightArrow { get; init; }

    public virtual void Configure()
    {
        if (isInitialized)
            return;
        isInitialized = true;
        foreach (var page in Pages)
        {
            page.OnPageChanged.Add(UpdatePageCounter);
            page.ParentWindow = (TWindow)this;
        }
    }

    public virtual void UpdatePageCounter(int page)
    {
        if (PageCircles.Count == 0 || PageIndexToken is not { } token)
            return;
        token.Active = page < PageCircles.Count;
        if (!token.Active)
            return;
        PageCircles[page].Add(token);
        token.Position = default;
    }

    public void OnLeftArrow() => Turn(-1);

    public void OnRightArrow() => Turn(1);

    protected override void OnCreate() => Configure();

    protected override void OnFirstFrame()
    {
        LeftArrow?.Clicked.Add(OnLeftArrow);
        RightArrow?.Clicked.Add(OnRightArrow);
    }

    private void Turn(int direction)
    {
        foreach (var page in Pages)
        {
            page.ForceToPage(direction);
            page.DrawItems();
        }
    }
}
