using Marivel.Game.People;

namespace Marivel.Game.House;

/// <summary>An activity that takes place on a free cell.</summary>
public sealed class SavedFloorActivity
{
    private string petID = "";

    public int ActivityId { get; set; }

    /// <summary>Negative until it was first placed.</summary>
    public Cell Coordinates { get; set; } = new(-1, -1);

    /// <summary>−1 for another one each time.</summary>
    public int View { get; set; } = -1;

    /// <inheritdoc cref="PlaceableActivity.HasBeenInteractedWith"/>
    public int HasBeenInteractedWith { get; set; } = -1;

    /// <summary>The pet in earlier saves.</summary>
    public PetStoredData PetConfig { get; set; } = new();

    /// <summary>The pet that is shown, or empty.</summary>
    public string PetID
    {
        get => petID = petID == "" ? PetConfig.PetId : petID;
        set => petID = value;
    }
}
