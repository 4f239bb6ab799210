namespace Marivel.Host;

/// <summary>What is drawn below one object, from back to front. Groups and canvases count as one thing.</summary>
internal sealed class DrawOrder
{
    private Visual[] items = new Visual[16];
    private long[] keys = new long[16];

    public int Count { get; private set; }

    /// <summary>The state of the tree that it was made for; 0 when it has to be made anew.</summary>
    public int Version { get; set; }

    public bool HasMasks { get; private set; }

    public Visual this[int index] => items[index];

    public void Clear()
    {
        Array.Clear(items, 0, Count);
        Count = 0;
        HasMasks = false;
    }

    public void Collect(SceneObject from)
    {
        foreach (var child in from.Children)
            Add(child);
    }

    public void Add(SceneObject each)
    {
        if (!each.IsActive)
            return;
        if (each is Visual visual)
        {
            if (Count == items.Length)
            {
                Array.Resize(ref items, Count * 2);
                Array.Resize(ref keys, Count * 2);
            }
            // Layer, order and place in the tree in one number.
            keys[Count] = ((long)visual.Layer << 56) + (((long)visual.Order - int.MinValue) << 24) + Count;
            items[Count++] = visual;
            HasMasks |= each is Mask;
            if (each is Group or Control)
                return;
        }
        Collect(each);
    }

    public void Sort() => Array.Sort(keys, items, 0, Count);
}
