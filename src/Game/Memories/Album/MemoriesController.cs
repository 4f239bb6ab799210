using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Memories;

/// <summary>The album: every picture of the player's couple and pets, the newest first.</summary>
public sealed class MemoriesController : ModalWithClosePopup
{
    public const string Name = "MemoriesPopup";

    private const float RowHeight = 368, RowWidth = 1464, LeastGap = 16, MostGap = 76;
    private IReadOnlyList<Memory> memories = [];

    internal MemoriesController()
    {
        var first = new Photo(4 / 3f, 400) { Place = Place.Middle(-56, -8) }.Taped(3);
        first.Caption.Key = "Memories_First";
        Empty = first;
        var bar = new ScrollBar(Scroller) { Place = Place.AlongRight(32), Margin = (0, 24, 0, 152) };
        var camera = new IconButton("camera", Style.Main, 112) { Name = "Camera", Place = Place.BottomRight(0, 8), OnClick = PictureCameraController.ShowCamera };
        var window = new Window("Memories_Title", Palette.Pink, 1680)
        {
            Content = new Stack { Place = Place.Fill, Children = { Empty, Scroller, bar, camera } },
        };
        CloseButton = window.CloseButton;
        Title = window.Title;
        new Stack { Place = Place.Fill, Children = { window } }.With(this, PopupMotion.For(window));
    }

    public ScrollList Scroller { get; } = new("Memories")
    {
        ItemLength = RowHeight,
        LinesAhead = 1,
        Spacing = 16,
        Padding = (8, 24),
        Margin = (0, 0, 136, 0),
        Place = Place.Fill,
    };

    /// <summary>Seen while there are no memories yet.</summary>
    public Control Empty { get; }

    public override Surroundings? Surroundings { get; init; } = new() { House = false, Bars = Bars.None, Backdrop = "BG_Memories" };

    public override void Open()
    {
        Configure();
        base.Open();
    }

    /// <summary>A memory may have been deleted meanwhile.</summary>
    public override void ReOpen()
    {
        base.ReOpen();
        if (Gather().Count != memories.Count)
            Configure();
    }

    /// <summary>Reads the records only; pictures come into view with their rows.</summary>
    private void Configure()
    {
        memories = Gather();
        Empty.Active = memories.Count == 0;
        Scroller.Show(Rows(memories), RowOf);
    }

    private Row RowOf(IReadOnlyList<Memory> row)
    {
        var cells = new Row { Height = RowHeight };
        var gap = Math.Min(MostGap, (RowWidth - row.Sum(MemoriesRowCellView.WidthOf)) / row.Count);
        foreach (var memory in row)
        {
            var cell = new MemoriesRowCellView(memory, cell => MemoriesCloseUpPopup.Show(memories, cell), Configure);
            cells.Add(new Stack { Width = MemoriesRowCellView.WidthOf(memory) + gap, Children = { cell } });
        }
        return cells;
    }

    /// <summary>As many beside each other as there is room for: the player's own photos are narrower than others.</summary>
    private static List<List<Memory>> Rows(IReadOnlyList<Memory> memories)
    {
        var rows = new List<List<Memory>>();
        var left = 0f;
        foreach (var memory in memories)
        {
            var width = MemoriesRowCellView.WidthOf(memory) + LeastGap;
            if (width > left)
            {
                rows.Add([]);
                left = RowWidth;
            }
            rows[^1].Add(memory);
            left -= width;
        }
        return rows;
    }

    private static List<Memory> Gather() => [.. MomentMemory.All.Concat<Memory>(PhotoMemory.All).OrderByDescending(static memory => memory.Date)];
}

internal sealed class MemoriesWindow() : NamedPopup(MemoriesController.Name, static () => new MemoriesController().Owner);

internal sealed class MemoriesEntry() : MenuEntry("memories", "Menu_Memories", MemoriesController.Name, inBar: 50, atHome: 40);
