using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.House;

/// <summary>An activity that takes place on a piece of furniture.</summary>
public sealed class PlaceableActivity
{
    public int ActivityId { get; set; }

    /// <summary>The spot's <see cref="PlaceableItemPivotData.ControllerName"/>.</summary>
    public string PivotId { get; set; } = "";

    public PlaceableItemPivotType PivotType { get; set; }

    /// <summary>The pet that is shown; without an id there is none.</summary>
    public PetStoredData PetConfig { get; set; } = new();

    /// <summary>−1 until its thought balloon was set up, then how often that was used.</summary>
    public int HasBeenInteractedWith { get; set; } = -1;

    public NActivityData? GetActivityData() => NActivityDatabase.GetActivityById(ActivityId);

    public PlaceableItemPivotData? GetPivotData(PlaceableItemData item) =>
        item.ActivityPivots.FirstOrDefault(pivot => pivot.ControllerName == PivotId);
}
