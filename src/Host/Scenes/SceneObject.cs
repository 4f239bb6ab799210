using System.Collections;

namespace Marivel.Host;

/// <summary>A node of the scene's tree: a place, an order among its siblings, components and children.</summary>
/// <remarks>
/// A tree may be built detached; its hooks begin when it is added to something in a scene, the whole tree being in place by then.
/// Positions are x to the right and y up, in units of the house; controls place themselves (see <see cref="Control"/>).
/// </remarks>
public partial class SceneObject : IEnumerable<SceneObject>
{
    private static int lastId;
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];
    private bool active = true;
    private Vector2 position;
    private Vector2 scale = Vector2.One;
    private float angle;
    private Matrix3x2? local;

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
        get => Parent is null ? 0 : Parent.children.Take(Parent.children.IndexOf(this)).Count(static each => each.IsAlive);
        set
        {
            if (Parent is null)
                return;
            Parent.children.Remove(this);
            Parent.children.Insert(Parent.LineIndex(value), this);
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
            local = null;
            OnMoved();
        }
    }

    public Vector2 Scale
    {
        get => scale;
        set
        {
            scale = value;
            local = null;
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
            local = null;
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
    public virtual Matrix3x2 Local
    {
        get
        {
            if (local is { } known)
                return known;
            // Exact at right angles.
            var (sin, cos) = float.SinCosPi(angle / 180);
            local = known = new Matrix3x2(scale.X * cos, scale.X * sin, -scale.Y * sin, scale.Y * cos, position.X, position.Y);
            return known;
        }
    }

    internal Stage? Stage { get; private set; }

    /// <summary>What the renderer last found below this object, for those that sort their content.</summary>
    internal DrawOrder? Below { get; set; }

    /// <summary>Adds a child as the last one, taking it from where it was. With <paramref name="keepPlace"/> it stays where it is in the world.</summary>
    public void Add(SceneObject child, bool keepPlace = false) => Insert(int.MaxValue, child, keepPlace);

    public void Add(SceneObject child) => Insert(int.MaxValue, child, false);

    public void Insert(int index, SceneObject child, bool keepPlace = false)
    {
        if (!child.IsAlive || child == this || IsBelow(child))
            throw new InvalidOperationException($"'{child.Name}' cannot become a child of '{Name}'.");
        var place = keepPlace ? child.WorldPosition : default;
        if (child.Parent is { } old)
        {
            if (old == this && child.SiblingIndex < index)
                index--;
            old.children.Remove(child);
            old.OnChildrenChanged();
        }
        child.Parent = this;
        children.Insert(LineIndex(index), child);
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

    /// <summary>Gone from every search at once; its disable and destroy hooks run at the end of the frame.</summary>
    public void Destroy()
    {
        if (!IsAlive)
            return;
        if (Stage is { } stage)
            stage.DestroyLater(this);
        MarkDestroyed();
        if (Parent is not { } parent)
            return;
        parent.HasDoomed = true;
        parent.OnChildrenChanged();
    }

    /// <summary>Runs the disable and destroy hooks before it returns.</summary>
    public void DestroyNow()
    {
        if (IsAlive)
            MarkDestroyed();
        TakeDown();
    }

    /// <summary>Destroys all that hangs on the object, at once.</summary>
    public void Clear()
    {
        foreach (var child in children.ToArray())
            child.DestroyNow();
    }

    public IEnumerator<SceneObject> GetEnumerator() => Children.GetEnumerator();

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

    /// <summary>All children, with those that are destroyed at the end of this frame.</summary>
    internal List<SceneObject> Line => children;

    /// <summary>Whether some of them are.</summary>
    internal bool HasDoomed { get; private set; }

    /// <summary>Takes part in a stage from here on, or in none.</summary>
    internal void Join(Stage? stage)
    {
        var before = Stage;
        SetStage(stage);
        Refresh();
        stage?.TreeChanged();
        if (before != stage)
            before?.TreeChanged();
    }

    /// <summary>Removes the object from its parent and runs what hooks are still due.</summary>
    internal void TakeDown()
    {
        MarkDestroyed();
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
            parent.HasDoomed = parent.children.Exists(static each => !each.IsAlive);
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
        foreach (var component in components)
            component.StopRoutines();
        foreach (var child in children)
            child.MarkDestroyed();
    }

    /// <summary>Where a child of this index belongs in the line.</summary>
    private int LineIndex(int index)
    {
        var place = 0;
        for (var living = 0; place < children.Count && (living < index || !children[place].IsAlive); place++)
            living += children[place].IsAlive ? 1 : 0;
        return place;
    }

    private void SetStage(Stage? stage)
    {
        Stage = stage;
        foreach (var child in children)
            child.SetStage(stage);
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
