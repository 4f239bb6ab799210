using System.Collections;

namespace Marivel.Host;

/// <summary>A node of the scene's tree: a place, an order among its siblings, components and children.</summary>
/// <remarks>
/// A tree may be built detached; its hooks begin when it is added to something in a scene, the whole tree being in place by then.
/// Positions are x to the right and y up, in units of the house; controls place themselves (see <see cref="Control"/>).
/// </remarks>
public class SceneObject : IEnumerable<SceneObject>
{
    private static int lastId;
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];
    private bool active = true;
    private Vector2 position;
    private Vector2 scale = Vector2.One;
    private float angle;

    public SceneObject(string? name = null) => Name = name ?? GetType().Name;

    /// <summary>Set for the run of the program; never given twice.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>False from the moment the object is destroyed; its plain methods and fields still work.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>Whether the object itself is switched on, whatever its parents are.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            Refresh();
        }
    }

    /// <summary>Whether the object is in a scene and it and all its parents are switched on.</summary>
    public bool IsActive { get; private set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>The children; in an initialiser, <c>Children = { a, b }</c> adds to them.</summary>
    public ChildList Children => field ??= new(this);

    public IReadOnlyList<Component> Components => components;

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null)
                return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.OnChildrenChanged();
            Stage?.TreeChanged();
        }
    }

    /// <summary>Place relative to the parent.</summary>
    public Vector2 Position
    {
        get => position;
        set
        {
            position = value;
            OnMoved();
        }
    }

    public Vector2 Scale
    {
        get => scale;
        set
        {
            scale = value;
            OnMoved();
        }
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Angle
    {
        get => angle;
        set
        {
            angle = value;
            OnMoved();
        }
    }

    /// <summary>Place in the house's space, which interface controls share.</summary>
    public virtual Vector2 WorldPosition
    {
        get => Vector2.Transform(Vector2.Zero, World);
        set => Position = Parent is not null && Matrix3x2.Invert(Parent.World, out var inverse) ? Vector2.Transform(value, inverse) : value;
    }

    /// <summary>From the object's own space to the house's.</summary>
    public virtual Matrix3x2 World => Parent is null ? Local : Local * Parent.World;

    /// <summary>From the object's own space to its parent's.</summary>
    public virtual Matrix3x2 Local =>
        Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(angle * MathF.PI / 180) * Matrix3x2.CreateTranslation(position);

    internal Stage? Stage { get; private set; }

    /// <summary>Adds a child as the last one, taking it from where it was. With <paramref name="keepPlace"/> it stays where it is in the world.</summary>
    public void Add(SceneObject child, bool keepPlace = false) => Insert(children.Count, child, keepPlace);

    public void Add(SceneObject child) => Insert(children.Count, child, false);

    public void Insert(int index, SceneObject child, bool keepPlace = false)
    {
        if (!child.IsAlive || child == this || IsBelow(child))
            throw new InvalidOperationException($"'{child.Name}' cannot become a child of '{Name}'.");
        var place = keepPlace ? child.WorldPosition : default;
        if (child.Parent is { } old)
        {
            var before = old.children.IndexOf(child);
            old.children.RemoveAt(before);
            if (old == this && before < index)
                index--;
            old.OnChildrenChanged();
        }
        child.Parent = this;
        children.Insert(Math.Min(index, children.Count), child);
        if (keepPlace)
            child.WorldPosition = place;
        OnChildrenChanged();
        child.Join(Stage);
    }

    /// <summary>Adds a component; if the object is active, its create and enable hooks have run when this returns.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        component.Join(this);
        components.Add(component);
        if (IsActive)
        {
            component.Wake();
            Stage!.TreeChanged();
        }
        return component;
    }

    internal void Remove(Component component)
    {
        components.Remove(component);
        Stage?.TreeChanged();
    }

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

    /// <summary>Gone from every search at once; its disable and destroy hooks run at the end of the frame.</summary>
    public void Destroy()
    {
        if (!IsAlive)
            return;
        if (Stage is { } stage)
            stage.DestroyLater(this);
        MarkDestroyed();
        Parent?.OnChildrenChanged();
    }

    /// <summary>Runs the disable and destroy hooks before it returns.</summary>
    public void DestroyNow()
    {
        if (IsAlive)
            MarkDestroyed();
        TakeDown();
    }

    public IEnumerator<SceneObject> GetEnumerator() => children.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => Name;

    /// <summary>The object was moved, turned or scaled.</summary>
    protected virtual void OnMoved()
    {
    }

    protected virtual void OnChildrenChanged()
    {
    }

    /// <summary>The object came into or went out of the active scene; its components' hooks run after this.</summary>
    protected virtual void OnActiveChanged()
    {
    }

    internal List<SceneObject> Line => children;

    /// <summary>Takes part in a stage from here on, or in none.</summary>
    internal void Join(Stage? stage)
    {
        SetStage(stage);
        Refresh();
        stage?.TreeChanged();
    }

    /// <summary>Removes the object from its parent and runs what hooks are still due.</summary>
    internal void TakeDown()
    {
        var gone = new List<SceneObject>();
        List(gone);
        foreach (var each in gone)
            each.IsActive = false;
        foreach (var each in gone)
        {
            foreach (var component in each.components.ToArray())
                component.Sleep();
        }
        foreach (var each in gone)
        {
            foreach (var component in each.components.ToArray())
                component.End();
        }
        if (Parent is { } parent)
        {
            parent.children.Remove(this);
            parent.OnChildrenChanged();
            Parent = null;
        }
        Stage?.TreeChanged();
    }

    internal void List(List<SceneObject> into)
    {
        into.Add(this);
        foreach (var child in children)
            child.List(into);
    }

    private void MarkDestroyed()
    {
        IsAlive = false;
        foreach (var child in children)
            child.MarkDestroyed();
    }

    private void SetStage(Stage? stage)
    {
        Stage = stage;
        foreach (var child in children)
            child.SetStage(stage);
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

    /// <summary>Works out who is active now, then runs the hooks of those for whom that changed.</summary>
    private void Refresh()
    {
        var changed = new List<SceneObject>();
        Spread(changed);
        if (changed.Count == 0)
            return;
        Stage?.TreeChanged();
        if (!IsActive)
        {
            foreach (var each in changed)
            {
                for (var i = 0; i < each.components.Count; i++)
                    each.components[i].Sleep();
            }
            return;
        }
        var woken = new List<Component>();
        foreach (var each in changed)
            woken.AddRange(each.components);
        foreach (var component in Stage.InOrder(woken))
            component.Wake();
    }

    private void Spread(List<SceneObject> changed)
    {
        var now = Stage is not null && IsAlive && active && (Parent?.IsActive ?? true);
        if (now == IsActive)
            return;
        IsActive = now;
        OnActiveChanged();
        changed.Add(this);
        foreach (var child in children)
            child.Spread(changed);
    }
}

/// <summary>The children of an object, in order.</summary>
public sealed class ChildList(SceneObject owner) : IReadOnlyList<SceneObject>
{
    public int Count => owner.Line.Count;

    public SceneObject this[int index] => owner.Line[index];

    public void Add(SceneObject child) => owner.Add(child);

    public List<SceneObject>.Enumerator GetEnumerator() => owner.Line.GetEnumerator();

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

public static class SceneObjectExtensions
{
    /// <summary>Adds components and gives the object back, for trees written as one expression.</summary>
    public static T With<T>(this T owner, params ReadOnlySpan<Component> components)
        where T : SceneObject
    {
        foreach (var component in components)
            owner.Add(component);
        return owner;
    }
}
