namespace Marivel.Game.Items;

/// <summary>A piece of the furniture catalogue.</summary>
public abstract class WispItemData
{
    private protected WispItemData(WispSetData set, FurnitureRow row)
    {
        ParentSet = set;
        Row = row;
        Guid = Guid.Parse(row.Guid);
        Tags = row.Tag == ItemTag.None ? [] : [row.Tag];
    }

    public int ID => Row.Number;

    /// <summary>Its number within the set.</summary>
    public int LocalID => ID % 1000;

    /// <summary>32 digits; stock and rooms know the piece by it.</summary>
    public string UniqueID => Row.Guid;

    public Guid Guid { get; }

    /// <summary>Also the name of its recipe and pictures.</summary>
    public string DataName => Row.Id;

    public WispSetData ParentSet { get; }

    public abstract WispItemType ItemType { get; }

    /// <summary>How stores and shelves show it.</summary>
    public abstract Picture? Icon { get; }

    /// <summary>The free border of that picture, in pixels.</summary>
    public abstract float IconBorder { get; }

    public IReadOnlyList<ItemTag> Tags { get; }

    public WispItemRarity Rarity => Row.Rarity;

    /// <summary>The key of its name in the texts.</summary>
    public string NameKey => $"{ID:D4}_{DataName}_name";

    /// <summary>The key of a sentence about it, which only special pieces have.</summary>
    public string StoryKey => $"{ID:D4}_{DataName}";

    /// <summary>Received but not used yet.</summary>
    public bool IsNew
    {
        get => Device.Current.Preferences.Has(NewKey);
        set
        {
            if (value)
            {
                Device.Current.Preferences.Set(NewKey, 1);
                LastCame = Device.Current.Clock.Seconds;
            }
            else
                Device.Current.Preferences.Delete(NewKey);
        }
    }

    /// <summary>When one was last received, in seconds of this run; 0 if that was before.</summary>
    public double LastCame { get; private set; }

    internal FurnitureRow Row { get; }

    private string NewKey => $"NewItem_{ID}";

    /// <summary>What the player gets when the piece is bought or given.</summary>
    public InventoryItemBase GetInventoryItem() => ParentSet.Inventory.GetItemById(ID)!;

    public ProductObject? GetProduct() => TradingManager.TradingObject.GetProductByInventoryID(ParentSet.Inventory.InventoryType, ID, out _);

    /// <summary>How many the player owns, in rooms or not.</summary>
    public int GetUserInventoryTotal() => UserInventoryController.GetItem(Guid)?.Total ?? 0;

    public override string ToString() => DataName;
}
