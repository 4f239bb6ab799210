using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>What stands in no room and would bring money, in five layers. A sixth tab shows what is on the lorry.</summary>
internal sealed class TruckShelf : Column
{
    private const int OnLorry = 5, RowsInSight = 5;

    private static readonly string[] icons = ["sofa", "carpet", "clock", "wall", "floor", "truck"];

    private readonly Lorry lorry;
    private readonly Tab[] tabs;
    private readonly ScrollList rows = new() { Spacing = 8, ItemLength = 120, Padding = (4, 6, 4, 6), Place = Place.Fill };
    private readonly ScrollBar bar;
    private readonly Label nothing = new(style: Letters.Note(34)) { TextAlign = Align.Middle, MaxWidth = 520, Place = Place.Middle() };
    private readonly WispItemsListDisplay loaded;
    private ILookup<int, WispItemData> layers = Array.Empty<WispItemData>().ToLookup(static _ => 0);
    private List<WispItemData> shown = [];
    private int layer;
    private int chosen;

    public TruckShelf(Lorry lorry)
    {
        this.lorry = lorry;
        loaded = new WispItemsListDisplay(static item => (WispCurrencies.RaraCoins, TruckRoomController.ValueOf(item)), (item, _) => lorry.Bed.FindAndRemove(item))
        {
            HasTotals = false,
            Place = Place.Fill,
        };
        lorry.Bed.OnItemSpawned.Add(loaded.AddItemToList);
        lorry.Bed.OnItemRemoved.Add(loaded.RemoveItemFromList);
        lorry.Bed.OnSelectionUpdated.Add(Find);
        bar = new ScrollBar(rows) { Place = Place.AlongRight(-12) };
        Spacing = 16;
        Grow = 1;
        var row = new Row { Content = Align.Stretch, Height = 88 };
        tabs = [.. icons.Select((icon, i) => new Tab(icon, null) { Name = i == OnLorry ? "OnLorry" : BaseInventoryPopup.Titles[i].Key, Width = 104, OnClick = () => Show(i) })];
        foreach (var tab in tabs)
            row.Add(tab);
        Add(row);
        Add(new Stack { Grow = 1, Children = { rows, bar, loaded, nothing } });
        Add(new Follow<bool>(() => (layer == OnLorry ? loaded.Items : shown).Count == 0, isEmpty => nothing.Active = isEmpty));
    }

    /// <summary>Looks through the edit copy of the stock.</summary>
    public void Fill()
    {
        layers = UserInventoryController.GetEditInventoryItemsIds()
            .Where(static id => UserInventoryController.GetEditItem(id) is { Left: > 0 })
            .Select(WispItemsDatabase.GetItemByGuid).OfType<WispItemData>()
            .Where(static item => TruckRoomController.ValueOf(item) > 0)
            .ToLookup(BaseInventoryPopup.LayerOf);
        Show(layers.Select(static each => each.Key).DefaultIfEmpty().Min());
    }

    /// <summary>Chooses another row, or the next tab.</summary>
    public void Step(int across, int down)
    {
        if (across != 0)
            Show((layer + (IsMirrored ? -across : across) + tabs.Length) % tabs.Length);
        else if (chosen + down >= 0 && chosen + down < shown.Count)
            Choose(chosen + down);
    }

    public void Load() => ChosenRow?.Load();

    public void Unload() => ChosenRow?.Unload();

    /// <summary>It comes back if it was rolled away.</summary>
    private TruckItemButton? ChosenRow
    {
        get
        {
            if (chosen >= shown.Count)
                return null;
            if (rows.RowOf(chosen) is null)
            {
                rows.ScrollTo(chosen, atOnce: true);
                rows.LayoutNow();
            }
            return rows.RowOf(chosen) as TruckItemButton;
        }
    }

    /// <summary>Shows the row of what was touched on the lorry.</summary>
    private void Find(WispItemData item)
    {
        if (layer == OnLorry)
            return;
        if (!shown.Contains(item))
            Show(BaseInventoryPopup.LayerOf(item));
        Choose(shown.IndexOf(item));
    }

    private void Show(int tab)
    {
        layer = tab;
        for (var i = 0; i < tabs.Length; i++)
            tabs[i].SetSilently(i == tab);
        rows.Active = bar.Active = tab != OnLorry;
        loaded.Active = tab == OnLorry;
        nothing.Key = tab == OnLorry ? "FurnitureTruck_Empty" : "FurnitureTruck_Nothing";
        shown = [.. layers[tab]];
        // Only long lists need room for the bar.
        rows.Margin = (0, 0, shown.Count > RowsInSight ? 40 : 0, 0);
        rows.Offset = 0;
        rows.Show(shown, item =>
        {
            var row = new TruckItemButton(item, lorry);
            row.Clicked.Add(() => Choose(shown.IndexOf(item)));
            row.Selected = shown.IndexOf(item) == chosen;
            return row;
        });
        chosen = 0;
    }

    private void Choose(int place)
    {
        chosen = place;
        rows.Reveal(place);
        foreach (var row in rows.Children.OfType<TruckItemButton>())
            row.Selected = row.Item == shown[place];
    }
}
