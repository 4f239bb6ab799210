namespace Marivel.Core;

/// <summary>Hands its elements out one by one, in a new random order each time all were out.</summary>
/// <param name="elements">Shared with the caller: what is added takes part from the next round on.</param>
/// <param name="preventShuffleStartsWithLastElement">Keeps a round from beginning with the element that ended the one before.</param>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class ShuffledCollection<T>(List<T> elements, bool preventShuffleStartsWithLastElement)
{
    private int next;
    private (bool Exists, T Element) last;

    public ShuffledCollection(T[] elements, bool preventShuffleStartsWithLastElement)
        : this(elements.ToList(), preventShuffleStartsWithLastElement)
    {
    }

    /// <summary>The order of the round under way.</summary>
    public List<T> List { get; set; } = Shuffled(elements);

    public int LeftElements => elements.Count - next;

    public void Shuffle()
    {
        List = Shuffled(elements);
        if (preventShuffleStartsWithLastElement && last.Exists && List.Count > 1 && Equals(List[0], last.Element))
            List.Swap(0, Device.Current.Random.Next(1, List.Count));
    }

    public T GetNextElement()
    {
        if (next >= Math.Min(elements.Count, List.Count))
        {
            Shuffle();
            next = 0;
        }
        last = (true, List[next++]);
        return last.Element;
    }

    private static List<T> Shuffled(List<T> elements)
    {
        List<T> order = [.. elements];
        order.Shuffle();
        return order;
    }
}
