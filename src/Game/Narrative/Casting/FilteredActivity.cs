using Marivel.Game.Items;

namespace Marivel.Game.Narrative;

/// <summary>An activity that may be shown in a room.</summary>
/// <param name="Place">On furniture or on the floor; null for what has a place of its own.</param>
internal sealed record FilteredActivity(NActivityData Activity, ActivityPlace? Place = null)
{
    public FilteredItemActivity? OnItem => Place as FilteredItemActivity;
}

/// <summary>Where an activity takes place.</summary>
public abstract record ActivityPlace;

/// <summary>On any free cell of the floor.</summary>
public sealed record FilteredFloorActivity : ActivityPlace;

/// <summary>On or beside a piece of furniture.</summary>
/// <param name="BelongsToCoupleItem">The couple shares the piece.</param>
public sealed record FilteredItemActivity(LoadedItem Item, PlaceableItemPivotData Pivot, NActivityData Activity, bool BelongsToCoupleItem) : ActivityPlace;
