using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A piece of an opened set. What the player lacks is a pale shape.</summary>
internal sealed class FurnitureAlbumItemButton : Toggle
{
    private const float Picture = 194, FirstSeconds = 0.45f, BetweenSeconds = 0.06f;

    private readonly SimpleItemDisplay itemDisplay = new(Picture) { Width = 222, Place = Place.Middle() };

    /// <param name="arrival">The how manieth it is of those that haven't been seen here before and come into colour now, one after the other; null for all others.</param>
    public FurnitureAlbumItemButton(WispItemData item, int? arrival, Action<WispItemData> choose)
        : base(item.DataName)
    {
        Item = item;
        Skin = Plates.Card;
        Padding = (10, 10, 10, 18);
        Add(itemDisplay);
        itemDisplay.SetupAsWispItem(item);
        if (item.GetUserInventoryTotal() <= 0 || arrival is not null)
            itemDisplay.SetAsLocked();
        if (arrival is { } turn)
            Unveil(FirstSeconds + turn * BetweenSeconds);
        Clicked.Add(() => choose(item));
    }

    public WispItemData Item { get; }

    private void Unveil(float delay) => itemDisplay.ScaleTo(0.7f, 0.25f).Ease(Ease.InQuad).After(delay).Then(() =>
    {
        // Whoever has turned the page hears no more of it.
        if (IsActive)
            Zell.AudioManager.PlaySoundOneShotByName("Puff");
        itemDisplay.SetupAsWispItem(Item);
        itemDisplay.ScaleTo(1, 0.4f).Ease(Ease.OutBack);
    });
}
