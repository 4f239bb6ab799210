using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A piece of an opened set. What the player lacks is a pale shape.</summary>
internal sealed class FurnitureAlbumItemButton : Toggle
{
    private const float Picture = 194;

    private readonly SimpleItemDisplay itemDisplay = new(Picture) { Width = 222, Place = Host.Place.Middle() };

    /// <param name="hasArrived">It hasn't been seen here before, and comes into colour now.</param>
    public FurnitureAlbumItemButton(WispItemData item, bool hasArrived, Action<WispItemData> choose)
        : base(item.DataName)
    {
        Item = item;
        (Skin, Padding) = (Plates.Card, (10, 10, 10, 18));
        Add(itemDisplay);
        itemDisplay.SetupAsWispItem(item);
        if (item.GetUserInventoryTotal() <= 0 || hasArrived)
            itemDisplay.SetAsLocked();
        if (hasArrived)
            Unveil();
        Clicked.Add(() => choose(item));
    }

    public WispItemData Item { get; }

    private void Unveil() => itemDisplay.ScaleTo(0.7f, 0.25f).Ease(Ease.InQuad).After(0.45f).Then(() =>
    {
        Zell.AudioManager.PlaySoundOneShotByName("Puff");
        itemDisplay.SetupAsWispItem(Item);
        itemDisplay.ScaleTo(1, 0.4f).Ease(Ease.OutBack);
    });
}
