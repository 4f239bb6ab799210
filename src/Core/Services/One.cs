namespace Marivel.Core;

/// <summary>Finds the one component of its type that the loaded scenes hold, and remembers it while it lives.</summary>
public static class One
{
    private static readonly PerRun<Dictionary<Type, Component>> known = new(() => []);

    /// <summary>Active or not; null when there is none.</summary>
    public static T? Of<T>()
        where T : Component
    {
        if (known.Value.TryGetValue(typeof(T), out var found) && found is { IsAlive: true, Owner.IsAlive: true })
            return (T)found;
        var living = Scenes.Find<T>(inactiveToo: true);
        if (living is not null)
            known.Value[typeof(T)] = living;
        return living;
    }
}
