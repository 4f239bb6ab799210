using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Memories;

/// <summary>Shows the memories of the album from near, one after the other.</summary>
public sealed class MemoriesCloseUpPopup : ModalWithClosePopup
{
    internal const string Name = "MemoriesCloseUpPopup";
    private const float LeafSeconds = 0.35f, LeafWay = 480;

    private List<Memory> memories = [];
    private int current;

    internal MemoriesCloseUpPopup()
    {
        CloseButton = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        Back = new IconButton("back", Style.Calm) { Place = Place.Left(40), OnClick = () => Leaf(-1) };
        Next = new IconButton("next", Style.Calm) { Place = Place.Right(40), OnClick = () => Leaf(1) };
        Delete = new IconButton("delete") { Name = "Delete", OnClick = () => MemoriesDeletePopup.Ask((PhotoMemory)memories[current], OnDeleted) };
        Stage.Actions.Insert(0, Delete);
        Stage.Add(CloseButton);
        Stage.Add(Back);
        Stage.Add(Next);
        new Stack { Place = Place.Fill, Children = { Stage } }.With(this, PopupMotion.Fading(Stage));
    }

    public MemoryStage Stage { get; } = new(static () => "Memories popup closeUp");

    public Button Back { get; }

    public Button Next { get; }

    public Button Delete { get; }

    public override Surroundings? Surroundings { get; init; } = new() { House = false, Bars = Bars.None, Backdrop = "BG_Memory" };

    /// <summary>Lets a photo of the album grow from its place.</summary>
    internal static MemoriesCloseUpPopup? Show(IReadOnlyList<Memory> memories, MemoriesRowCellView cell) => Zell.PopUp.Open<MemoriesCloseUpPopup>(Name, prepare: popup =>
    {
        popup.memories = [.. memories];
        popup.Turn(popup.memories.IndexOf(cell.Memory));
        popup.Stage.GrowFrom(cell.Photo);
    });

    /// <summary>Escape first leaves the caption alone.</summary>
    public override void OnBackKey()
    {
        if (Stage.IsWriting)
            Stage.StopWriting();
        else
            base.OnBackKey();
    }

    protected override void OnFrame()
    {
        if (Stage.IsWriting || Controller?.Top != this)
            return;
        var (back, next) = Screen.RightToLeft ? (Key.Right, Key.Left) : (Key.Left, Key.Right);
        if (Pointer.WasHit(next))
            Leaf(1);
        else if (Pointer.WasHit(back))
            Leaf(-1);
    }

    /// <summary>The next one takes its place.</summary>
    private void OnDeleted()
    {
        memories.RemoveAt(current);
        if (memories.Count == 0)
            Controller?.PopNavigationItem();
        else
            Turn(Math.Min(current, memories.Count - 1));
    }

    private void Leaf(int by)
    {
        if (current + by < 0 || current + by >= memories.Count)
            return;
        Turn(current + by);
        Stage.Frame.Position = new Vector2(LeafWay * by, 0);
        Stage.Frame.MoveTo(Vector2.Zero, LeafSeconds);
    }

    private void Turn(int index)
    {
        current = index;
        Stage.Show(memories[index]);
        Back.Interactable = index > 0;
        Next.Interactable = index < memories.Count - 1;
        Delete.Active = memories[index] is PhotoMemory;
    }
}

internal sealed class CloseUpWindow() : NamedPopup(MemoriesCloseUpPopup.Name, static () => new MemoriesCloseUpPopup().Owner);
