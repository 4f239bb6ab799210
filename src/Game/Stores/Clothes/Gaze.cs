namespace Marivel.Game.Stores;

/// <summary>What the player looks at among some buttons: the one to which the pointer or the keys came last.</summary>
internal sealed class Gaze<T>
    where T : Button
{
    private T? pointed, focused;

    /// <summary>Null while it rests where it was, or elsewhere.</summary>
    public T? Next()
    {
        var (hit, keys) = (Pointer.Hit?.FindAbove<T>(), Screen.Focus as T);
        var next = hit != pointed ? hit : keys != focused ? keys : null;
        (pointed, focused) = (hit, keys);
        return next;
    }
}
