namespace Marivel.Host;

internal sealed partial class PointerPipeline
{
    /// <summary>Lists who handles a kind of event among those under the pointer. A control hides what is behind it, even if it does nothing itself.</summary>
    private void Handlers<T>(List<SceneObject> into)
        where T : class
    {
        into.Clear();
        foreach (var hit in under)
        {
            SceneObject? target = hit;
            while (target is not null && !Handles<T>(target))
                target = target.Parent;
            if (target is Control { IsInteractable: false } || (target is null && hit is Control))
                return;
            if (target is not null && !into.Contains(target))
                into.Add(target);
        }
    }

    /// <summary>What a click here is for, whether it can be used now or not; the whole screen where nothing takes clicks.</summary>
    private SceneObject? AimAt(Vector2 screen)
    {
        Pointer.Under(screen, under);
        foreach (var hit in under)
        {
            SceneObject? target = hit;
            while (target is not null && !Handles<IClickHandler>(target))
                target = target.Parent;
            target ??= (hit as Control)?.Canvas;
            if (target is not null)
                return target;
        }
        return null;
    }

    private static bool Invites(SceneObject each)
    {
        if (each is IClickHandler { Invites: true })
            return true;
        foreach (var component in each.Components)
        {
            if (component is IClickHandler { Invites: true })
                return true;
        }
        return false;
    }

    private static bool Handles<T>(SceneObject each)
        where T : class
    {
        if (each is T)
            return true;
        foreach (var component in each.Components)
        {
            if (component is T && component.IsRunning)
                return true;
        }
        return false;
    }

    /// <summary>Calls the object and its components that handle a kind of event. True if they pass it on to what lies behind.</summary>
    private static bool Tell<T>(SceneObject target, PointerEvent touch, Action<T, PointerEvent> call)
        where T : class
    {
        if (!target.IsAlive)
            return false;
        touch.Target = target;
        if (target is T self)
            Try(self);
        for (var i = 0; i < target.Components.Count; i++)
        {
            if (target.Components[i] is T handler && target.Components[i].IsAlive)
                Try(handler);
        }
        return touch.TakePassedOn();

        void Try(T handler)
        {
            try
            {
                call(handler, touch);
            }
            catch (Exception failure)
            {
                Log.Error(failure);
            }
        }
    }
}
