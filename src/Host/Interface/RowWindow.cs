namespace Marivel.Host;

/// <summary>The rows of a list that are in view, out of any number of items.</summary>
internal sealed class RowWindow(int count, Func<int, Control> make)
{
    private readonly SortedList<int, Control> shown = [];
    private Control? spare, ruler;
    private (Vector2 Room, Vector2 Size) measured = (new(float.NaN), default);

    public int Count => count;

    public int First { get; private set; }

    public int Last { get; private set; } = -1;

    public Control? this[int index] => shown.GetValueOrDefault(index);

    public IEnumerable<KeyValuePair<int, Control>> Shown => shown;

    /// <summary>The size of a row, which is that of the first one.</summary>
    public Vector2 SizeIn(Vector2 room)
    {
        if (measured.Room != room)
            measured = (room, (this[0] ?? ruler ?? (spare ??= Make(0))).SizeIn(room));
        return measured.Size;
    }

    /// <summary>Makes the rows that came into view and destroys those that left it, except one that is being dragged.</summary>
    public void Show(ScrollList list, int first, int last)
    {
        First = first;
        Last = last;
        for (var i = shown.Count - 1; i >= 0; i--)
        {
            var (index, row) = (shown.Keys[i], shown.Values[i]);
            if ((index >= first && index <= last) || Run.Current.Stage.Systems.Pointer.IsDragged(row))
                continue;
            shown.RemoveAt(i);
            row.Destroy();
        }
        for (var index = first; index <= last; index++)
        {
            if (shown.ContainsKey(index))
                continue;
            var row = index == 0 && spare is not null ? spare : Make(index);
            shown.Add(index, row);
            var place = shown.IndexOfKey(index) + 1;
            list.Insert(place < shown.Count ? shown.Values[place].SiblingIndex : list.Children.Count, row);
        }
        // By the time the first row comes into view it may have to show something else: until then this one is only measured.
        (ruler, spare) = (this[0] is null ? ruler ?? spare : null, null);
    }

    public void Clear()
    {
        foreach (var row in shown.Values)
            row.Destroy();
        shown.Clear();
    }

    /// <summary>One item that cannot be shown leaves a gap in the list.</summary>
    private Control Make(int index)
    {
        try
        {
            return make(index);
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            return new Stack();
        }
    }
}
