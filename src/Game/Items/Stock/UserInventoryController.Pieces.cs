namespace Marivel.Game.Items;

public static partial class UserInventoryController
{
    /// <summary>A piece of furniture as a counted item. Bought or given, it is in the stock at once and can be put into a room.</summary>
    internal sealed class CountedPiece : InventoryItemBase
    {
        /// <summary>What stands in a room stays there.</summary>
        public override int Spare => GetItem(SaveManagerId)?.Left ?? 0;

        protected override void Add(int adition)
        {
            if (adition > 0)
                AddToItem(SaveManagerId, adition, adition);
            else
                RemoveFromItem(SaveManagerId, -adition, -adition);
        }
    }
}
