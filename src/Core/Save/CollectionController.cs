namespace Marivel.Core;

/// <summary>All collections of save variables, by name and in order.</summary>
public sealed class CollectionController
{
    private readonly Dictionary<string, Collection> byName = [];
    private readonly List<Collection> collections = [];

    public IReadOnlyList<Collection> Collections => collections;

    public Collection? GetCollection(string name) => byName.GetValueOrDefault(name);

    /// <summary>The collection's place among all, or -1.</summary>
    public int GetCollectionListID(string name) => collections.FindIndex(each => each.NameCollection == name);

    public bool CollectionExist(string name) => byName.ContainsKey(name);

    internal Collection Open(string name)
    {
        if (byName.TryGetValue(name, out var found))
            return found;
        var opened = new Collection(name);
        byName.Add(name, opened);
        collections.Add(opened);
        return opened;
    }
}
