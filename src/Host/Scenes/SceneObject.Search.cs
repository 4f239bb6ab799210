namespace Marivel.Host;

public partial class SceneObject
{
    public bool IsBelow(SceneObject other)
    {
        for (var up = Parent; up is not null; up = up.Parent)
        {
            if (up == other)
                return true;
        }
        return false;
    }

    /// <summary>The object itself or its first live component of this type, subclasses included.</summary>
    public T? Get<T>()
        where T : class
    {
        if (this is T self && IsAlive)
            return self;
        foreach (var component in components)
        {
            if (component is T found && component.IsAlive)
                return found;
        }
        return null;
    }

    /// <summary>The first of this type on the object or below it, depth first.</summary>
    public T? Find<T>(bool inactiveToo = false)
        where T : class
    {
        if (!IsAlive || (!active && !inactiveToo))
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in children)
        {
            if (child.Find<T>(inactiveToo) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The first of this type on the object or above it.</summary>
    public T? FindAbove<T>()
        where T : class => Get<T>() ?? Parent?.FindAbove<T>();

    /// <summary>All of this type on the object and below it, depth first.</summary>
    public List<T> FindAll<T>(bool inactiveToo = false)
        where T : class
    {
        var found = new List<T>();
        Collect(found, inactiveToo);
        return found;
    }

    /// <summary>The first object of this name below this one, switched on or not.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var child in children)
        {
            if (child.IsAlive && child.Name == name)
                return child;
            if (child.Find(name) is { } found)
                return found;
        }
        return null;
    }

    private void Collect<T>(List<T> into, bool inactiveToo)
        where T : class
    {
        if (!IsAlive || (!active && !inactiveToo))
            return;
        if (this is T self)
            into.Add(self);
        foreach (var component in components)
        {
            if (component is T found && component.IsAlive)
                into.Add(found);
        }
        foreach (var child in children)
            child.Collect(into, inactiveToo);
    }
}
