namespace Marivel.Host;

// Scene objects and components take part in touches by any of these. An event goes to the topmost object that was hit,
// or to the nearest one above it in the tree that handles its kind; never to what lies behind, unless it is passed on.

/// <summary>Wants to know when it is pressed and let go.</summary>
public interface IPressHandler
{
    void OnPress(PointerEvent touch);

    /// <summary>Comes wherever the pointer is by then, also when a drag takes the touch over.</summary>
    void OnRelease(PointerEvent touch);
}

/// <summary>Wants to be clicked: pressed and let go on the same object.</summary>
public interface IClickHandler
{
    /// <summary>Whether the pointer becomes a hand here.</summary>
    bool Invites => true;

    void OnClick(PointerEvent touch);
}

/// <summary>Wants to know when the pointer comes and goes.</summary>
public interface IHoverHandler
{
    void OnEnter(PointerEvent touch);

    void OnLeave(PointerEvent touch);
}

/// <summary>Can be dragged. A drag that begins takes the click from what was pressed.</summary>
public interface IDragHandler
{
    /// <summary>A press that may become a drag.</summary>
    void OnGrab(PointerEvent touch)
    {
    }

    /// <summary>Passing this on leaves the drag to what lies behind.</summary>
    void OnBeginDrag(PointerEvent touch);

    void OnDrag(PointerEvent touch);

    void OnEndDrag(PointerEvent touch);
}

/// <summary>Something dragged can be let go over it.</summary>
public interface IDropHandler
{
    void OnDrop(PointerEvent touch);
}

/// <summary>Turns the wheel into something.</summary>
public interface IWheelHandler
{
    void OnWheel(PointerEvent touch);
}
