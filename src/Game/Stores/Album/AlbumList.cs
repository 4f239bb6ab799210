using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>All sets of which at least one piece is at home, in two tabs.</summary>
internal sealed class AlbumList : Column
{
    private const int Lanes = 3, SetsInSight = 2 * Lanes;
    private const float TabsHigh = 88, Gap = 24, CoverHigh = 336, AboveSets = 8;

    /// <summary>How far the seal of a complete set looks out over its cover.</summary>
    private const float SealAbove = 24;

    private readonly ScrollList sets = new()
    {
        Lanes = Lanes,
        Spacing = Gap,
        ItemLength = CoverHigh,
        Place = Place.Fill,
        Padding = (0, SealAbove, 0, 0),
        Margin = (0, AboveSets - SealAbove, 0, 0),
    };

    private readonly Label hint = new(style: Letters.Heading(40, Palette.Mauve)) { TextAlign = Align.Middle, MaxWidth = 900, Place = Place.Middle() };
    private readonly Dictionary<WispSetType, (Tab Tab, IReadOnlyList<WispSetData> Sets)> topTabs;

    public AlbumList()
    {
        Spacing = 16;
        Place = Place.Fill;
        var group = new RadioGroup();
        topTabs = new()
        {
            [WispSetType.Normal] = (new Tab("store", "FurnitureAlbum_Normal") { Group = group, MinWidth = 376 }, WispItemsDatabase.GetUnlockedSets(LevelProgression.PlayerLevel)),
            [WispSetType.Gacha] = (new Tab("gacha", "FurnitureAlbum_Gacha") { Group = group, MinWidth = 376 }, WispItemsDatabase.GetAllGachaSets()),
        };
        var row = new Row { Spacing = 16, Height = TabsHigh };
        foreach (var (type, (tab, _)) in topTabs)
        {
            tab.Clicked.Add(() => Chosen.Raise(type));
            row.Add(tab);
        }
        Add(row);
        Add(new Stack { Grow = 1, Children = { sets, new ScrollBar(sets) { Place = Place.AlongRight(-12) }, hint } });
    }

    /// <summary>How high it is with all sets in sight.</summary>
    public float Whole { get; private set; }

    public Signal<WispSetType> Chosen { get; } = new();

    public Signal<WispSetData> Opened { get; } = new();

    public void Show(WispSetType type)
    {
        foreach (var (each, (tab, _)) in topTabs)
            tab.SetSilently(each == type);
        var begun = topTabs[type].Sets.Where(static set => set.ItemsUnlockedByPlayer() > 0).ToList();
        // Only long lists need room for the bar.
        sets.Margin = sets.Margin with { Right = begun.Count > SetsInSight ? 48 : 0 };
        sets.Show(begun, set => new FurnitureAlbumSetButton(set, Opened.Raise));
        var rows = Math.Max(1, (begun.Count + Lanes - 1) / Lanes);
        Whole = TabsHigh + Spacing + AboveSets + rows * (CoverHigh + Gap);
        hint.Active = begun.Count == 0;
        hint.Key = $"FurnitureAlbum_Begin{type}";
    }
}
