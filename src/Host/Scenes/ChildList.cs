using System.Collections;

namespace Marivel.Host;

/// <summary>The living children of an object, in order. They may be destroyed, removed or added while one walks through them.</summary>
public sealed class ChildList(SceneObject owner) : IReadOnlyList<SceneObject>
{
    public int Count => owner.HasDoomed ? owner.Line.Count(static each => each.IsAlive) : owner.Line.Count;

    public SceneObject this[int index] => owner.HasDoomed ? owner.Line.Where(static each => each.IsAlive).ElementAt(index) : owner.Line[index];

    public void Add(SceneObject child) => owner.Add(child);

    public Walk GetEnumerator() => new(owner.Line);

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Walk(List<SceneObject> line) : IEnumerator<SceneObject>
    {
        private int index;
        private SceneObject? current;

        public readonly SceneObject Current => current!;

        readonly object IEnumerator.Current => current!;

        public bool MoveNext()
        {
            // If the current one is gone from its place, the next has taken it.
            if (current is not null && index < line.Count && line[index] == current)
                index++;
            while (index < line.Count && !line[index].IsAlive)
                index++;
            current = index < line.Count ? line[index] : null;
            return current is not null;
        }

        public void Reset() => (index, current) = (0, null);

        public readonly void Dispose()
        {
        }
    }
}
