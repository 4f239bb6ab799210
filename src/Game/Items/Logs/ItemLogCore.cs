namespace Marivel.Game.Items;

/// <summary>One place on a page of things.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public abstract class ItemLogCore : Component
{
    /// <summary>Shows the thing at a position of the window's list.</summary>
    /// <param name="i">The place on the page.</param>
    /// <param name="startIndex">The position of the page's first thing.</param>
    public abstract void Configure(int i, int startIndex);

    /// <summary>Shows nothing.</summary>
    public abstract void DisableSlot();
}

/// <summary>Shows a long list of things, page by page.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public abstract class ItemLogWindowCore : Component
{
    /// <summary>The page that is in the middle now.</summary>
    public int MainPage { get; set; } = -1;

    public abstract int TotalOrderedItems();
}
