namespace Marivel.Game.Items;

/// <summary>Furniture that is sold, won and shown together.</summary>
public sealed partial class WispSetData
{
    private const int MostOfAPiece = 99;

    internal WispSetData(FurnitureSetRow row)
    {
        ID = row.Id;
        UniqueID = row.Guid;
        DataName = row.DataName;
        SetType = row.SetType;
        ReadyForBuild = row.ReadyForBuild;
        PlayerLevelRequired = row.PlayerLevelRequired;
        DateModifier = row.DateModifier ?? new NDateModifier();
        look = row.Look;
        Items = [.. row.Items.Select(Piece)];
        Inventory = new InventoryRecordBase
        {
            InventoryType = row.Inventory,
            InventoryObjects = [.. Items.Select(item => new UserInventoryController.CountedPiece
            {
                Type = row.Inventory,
                Id = item.ID,
                ObjectName = item.DataName,
                SaveManagerId = item.Guid,
                TopAmmountLimit = MostOfAPiece,
            })],
        };
    }

    public int ID { get; }

    public string UniqueID { get; }

    /// <summary>Also the key of its name in the texts.</summary>
    public string DataName { get; }

    public WispSetType SetType { get; }

    /// <summary>Whether the set is out.</summary>
    public bool ReadyForBuild { get; }

    public int PlayerLevelRequired { get; }

    /// <summary>When a set is to be had that comes and goes.</summary>
    public NDateModifier DateModifier { get; }

    /// <summary>The pieces as counted items, with the same numbers.</summary>
    public InventoryRecordBase Inventory { get; }

    /// <summary>The store that sells this set's pieces.</summary>
    public NStoreObject? Store => TradingManager.GetStore(DataName);

    public IReadOnlyList<WispItemData> Items { get; }

    public int ItemCount => Items.Count;

    internal bool IsBuildableNormalSet => SetType == WispSetType.Normal && ReadyForBuild;

    public List<WispItemData> FindItemsByTag(ItemTag tag) => [.. Items.Where(item => item.Tags.Contains(tag))];

    /// <summary>Each piece once: all with the first tag, then those that the next one adds.</summary>
    public List<WispItemData> FindItemsByTags(IEnumerable<ItemTag> tags) => [.. tags.SelectMany(FindItemsByTag).Distinct()];

    public int ItemsUnlockedByPlayer() => Items.Count(item => item.GetUserInventoryTotal() > 0);

    public override string ToString() => DataName;

    private WispItemData Piece(FurnitureRow row) => row.Layer switch
    {
        FurnitureLayer.Wallpaper or FurnitureLayer.FloorTile => new MaterialItemData(this, row),
        _ => new PlaceableItemData(this, row),
    };
}
