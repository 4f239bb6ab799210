using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>The shelf from which a room is furnished: what the player owns in five layers, page by page.</summary>
public abstract class BaseInventoryPopup : ModalWithClosePopup
{
    private const int FurnitureLayer = 0;
    private const int WallLayer = 2;

    /// <summary>The layers' signs and the keys of their names.</summary>
    protected internal static readonly (string Icon, string Key)[] Titles =
    [
        ("sofa", "Placeables_Furniture"),
        ("carpet", "Placeables_Carpets"),
        ("clock", "Placeables_WallObjects"),
        ("wall", "Placeables_Wallpapers"),
        ("floor", "Placeables_FloorTiles"),
    ];

    private readonly List<WispItemData>[] layers = [[], [], [], [], []];

    /// <summary>What was new when the shelf was filled, the latest last. It stays in front, so that nothing changes its page while the player furnishes.</summary>
    private List<WispItemData> arrivals = [];

    private int selectedMode;
    private int currentPage;

    /// <param name="makeButton">Makes a button for one piece.</param>
    protected BaseInventoryPopup(Func<ItemButton>? makeButton = null) => Shelf = new InventoryShelf(makeButton);

    /// <summary>The room that is being furnished.</summary>
    public NRoomEditable? RoomEditable { get; set; }

    /// <summary>What there is to furnish with.</summary>
    public InventoryShelf Shelf { get; }

    /// <summary>What can be done with the selected piece.</summary>
    public PieceButtons PlaceableEditButtons { get; } = new();

    private int MaxPage => Math.Max(0, (Shown().Count - 1) / Shelf.ItemButtons.Count);

    public override void Open()
    {
        base.Open();
        Init();
        UpdateCurrentSelection(null);
        MoveCameraToEdit();
        SwitchLayerMode(FurnitureLayer);
    }

    public override void Close()
    {
        base.Close();
        Shelf.FurnitureFilterSection.TurnOffFilters();
        Shelf.WallFurnitureFilterSection.TurnOffFilters();
    }

    /// <summary>Shows or hides the button to finish; it may draw attention to itself.</summary>
    public void SetAcceptButtonState(bool state)
    {
        if (AcceptButton is not { } button)
            return;
        button.Active = state;
        if (state)
            button.Get<PlopButtonEffect>()?.SetActiveState(button);
    }

    public void RotatePlaceable() => RoomEditable?.RotateSelected();

    public virtual void DeletePlaceable() => RoomEditable?.RemoveSelected();

    /// <summary>Shows the layer of the piece that was selected, and what can be done with it.</summary>
    public virtual void UpdateCurrentSelection(PlaceableItemController? item)
    {
        PlaceableEditButtons.Active = item is not null;
        if (item is not null && selectedMode != (int)item.ItemData.Type)
            SwitchLayerMode((int)item.ItemData.Type);
    }

    /// <summary>Keeps what was changed in the stock. The popup stays.</summary>
    public virtual void SaveAndClose()
    {
        EndInput();
        UserInventoryController.SaveFromEdit();
        UpdateCurrentSelection(null);
    }

    public void CloseWithoutSaving()
    {
        EndInput();
        Controller?.PopNavigationItem();
    }

    public void SwitchLayerMode(int layer)
    {
        selectedMode = layer;
        for (var i = 0; i < Shelf.TabOptions.Count; i++)
            Shelf.TabOptions[i].SetSilently(i == layer);
        Shelf.FurnitureFilterSection.Active = layer == FurnitureLayer;
        Shelf.WallFurnitureFilterSection.Active = layer == WallLayer;
        Shelf.TitleText.Active = layer is not (FurnitureLayer or WallLayer);
        Shelf.TitleText.Key = Titles[layer].Key;
        Show(page: 0);
    }

    public void NextPage() => Show(currentPage < MaxPage ? currentPage + 1 : 0);

    public void PreviousPage() => Show(currentPage > 0 ? currentPage - 1 : MaxPage);

    public void LoadPageItems()
    {
        Shelf.PageDisplay.Text = $"{currentPage + 1} / {MaxPage + 1}";
        Shelf.PreviousPageButton.Interactable = Shelf.NextPageButton.Interactable = MaxPage > 0;
        var items = Shown().OrderByDescending(arrivals.IndexOf).Skip(currentPage * Shelf.ItemButtons.Count).ToList();
        Shelf.Empty.Active = items.Count == 0;
        for (var i = 0; i < Shelf.ItemButtons.Count; i++)
            Shelf.ItemButtons[i].Item = i < items.Count ? items[i] : null;
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        for (var i = 0; i < Shelf.TabOptions.Count; i++)
        {
            var layer = i;
            Shelf.TabOptions[i].Clicked.Add(() =>
            {
                RoomEditable?.DeselectPlaceable();
                SwitchLayerMode(layer);
            });
        }
        Shelf.PreviousPageButton.Clicked.Add(PreviousPage);
        Shelf.NextPageButton.Clicked.Add(NextPage);
        Shelf.With(new PageWheel(by => Show(Math.Clamp(currentPage + by, 0, MaxPage))));
        PlaceableEditButtons.Rotate.Clicked.Add(RotatePlaceable);
        PlaceableEditButtons.Delete.Clicked.Add(DeletePlaceable);
        Shelf.FurnitureFilterSection.Changed.Add(() => Show(page: 0));
        Shelf.WallFurnitureFilterSection.Changed.Add(() => Show(page: 0));
    }

    protected override void OnLateFrame()
    {
        if (RoomEditable is not null)
            PlaceableEditButtons.Follow(RoomEditable);
    }

    /// <summary>Begins anew with what the player owns; what stands in no room comes first, and what is used up last.</summary>
    protected virtual void Init()
    {
        foreach (var layer in layers)
            layer.Clear();
        var owned = GetUserItems();
        foreach (var item in owned
            .OrderBy(static item => UserInventoryController.GetEditItem(item.Guid) is { } stock && stock.Total != stock.Left)
            .ThenBy(static item => UserInventoryController.GetEditItem(item.Guid) is { Left: 0 }))
            layers[LayerOf(item)].Add(item);
        arrivals = [.. owned.Where(static item => item.IsNew).OrderBy(static item => item.LastCame)];
    }

    /// <summary>Starts the copy of the stock that changes from here on, and names the pieces of the shelf.</summary>
    protected virtual List<WispItemData> GetUserItems()
    {
        UserInventoryController.BeginEditInventory();
        return
        [
            .. UserInventoryController.GetEditInventoryItemsIds()
                .Where(static id => UserInventoryController.GetEditItem(id) is { Total: > 0 })
                .Select(WispItemsDatabase.GetItemByGuid).OfType<WispItemData>()
                .Where(static item => item.ID != PlaceableItemData.AnywhereOnTheFloor),
        ];
    }

    protected abstract void MoveCameraToEdit();

    protected void SetButtonsRoom(NRoomEditable room)
    {
        foreach (var button in Shelf.ItemButtons)
            button.CurrentRoom = room;
    }

    protected internal static int LayerOf(WispItemData item) => item switch
    {
        PlaceableItemData piece => (int)piece.Type,
        MaterialItemData { Type: MaterialType.Wallpaper } => 3,
        _ => 4,
    };

    private void EndInput()
    {
        if (Group is not null)
            Group.Interactable = false;
    }

    private void Show(int page)
    {
        currentPage = page;
        LoadPageItems();
    }

    /// <summary>The layer's pieces, filtered. On walls a filter that nothing passes is ignored.</summary>
    private List<WispItemData> Shown()
    {
        var tags = selectedMode switch
        {
            FurnitureLayer => Shelf.FurnitureFilterSection.GetFilter(),
            WallLayer => Shelf.WallFurnitureFilterSection.GetFilter(),
            _ => [],
        };
        List<WispItemData> found = [.. tags.SelectMany(tag => layers[selectedMode].Where(item => item.Tags.Contains(tag)))];
        return tags.Count == 0 || (found.Count == 0 && selectedMode == WallLayer) ? layers[selectedMode] : found;
    }
}
