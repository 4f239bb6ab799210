namespace Marivel.Core;

/// <summary>Puts the elements of a list elsewhere.</summary>
public static class ListExtensionMethods
{
    /// <summary>Puts the elements in a random order, all but the first <paramref name="keep"/>.</summary>
    public static void Shuffle<T>(this IList<T> list, int keep = 0)
    {
        for (var last = list.Count - 1; last > keep; last--)
            list.Swap(Device.Current.Random.Next(keep, last + 1), last);
    }

    public static void Swap<T>(this IList<T> list, int itemA, int itemB) => (list[itemA], list[itemB]) = (list[itemB], list[itemA]);
}
