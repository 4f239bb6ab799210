namespace Marivel.Game.Items;

/// <summary>A page that shows one part of the list after the other. After the last comes the first.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public abstract class ItemLogPageBase : Component
{
    /// <summary>Raised with the page that has come into the middle.</summary>
    public Signal<int> OnPageChanged { get; } = new();

    public int CurrentPage
    {
        get;
        set => field = value > PageLimit() ? 0 : value < 0 ? PageLimit() : value;
    }

    /// <summary>The last page, counted from 0.</summary>
    public abstract int PageLimit();

    public abstract int TotalSlots();

    public abstract int TotalItems();
}

/// <summary>One of two pages that leap over each other while they are dragged, so that any number can be shown with them.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public abstract class ItemLogPageCore<TWindow, TSlot> : ItemLogPageBase
    where TWindow : ItemLogWindowCore
    where TSlot : ItemLogCore
{
    private TSlot[]? slots;

    public ItemLogPageBase? LinkedPage { get; set; }

    public required SceneObject SlotsParent { get; init; }

    /// <summary>How far it may be from the middle before it leaps.</summary>
    public float HorizontalOffset { get; init; } = 3;

    /// <summary>How far from the other page it lands.</summary>
    public float PositionXOffset { get; init; } = 1000;

    public TWindow? ParentWindow { get; set; }

    public IReadOnlyList<TSlot> Slots => slots ??= [.. SlotsParent.FindAll<TSlot>()];

    private SceneObject? Frame => Owner.Parent?.Parent;

    /// <summary>Turns the page by so many.</summary>
    public void ForceToPage(int direction)
    {
        CurrentPage += direction;
        if (ParentWindow is { } window)
            OnPageHasChenged(window.MainPage);
    }

    /// <summary>Shows what comes before or after the other page.</summary>
    public virtual void MoveToPage(int direction)
    {
        if (LinkedPage is { } linked)
            CurrentPage = linked.CurrentPage + direction;
        DrawItems();
    }

    public virtual void OnPageHasChenged(int page)
    {
    }

    public virtual void DrawItems()
    {
        var start = CurrentPage * Slots.Count;
        for (var i = 0; i < Slots.Count; i++)
        {
            if (start + i < ParentWindow?.TotalOrderedItems())
                Slots[i].Configure(i, start);
            else
                Slots[i].DisableSlot();
        }
    }

    protected override void OnFixedStep()
    {
        if (Frame is not { } frame)
            return;
        var away = Owner.WorldPosition - frame.WorldPosition;
        if (MathF.Abs(away.X) > HorizontalOffset && LinkedPage is { } linked)
        {
            var direction = -MathF.Sign(away.X);
            Owner.Position = Owner.Position with { X = linked.Owner.Position.X + direction * PositionXOffset };
            MoveToPage(direction);
        }
        if (ParentWindow is not { } window || window.MainPage == CurrentPage || Vector2.Distance(Owner.WorldPosition, frame.WorldPosition) >= 1)
            return;
        window.MainPage = CurrentPage;
        OnPageChanged.Raise(CurrentPage);
        OnPageHasChenged(CurrentPage);
    }
}
