namespace Marivel.Core;

/// <summary>Lets a button be hit beside its edge: at 2, within twice its width and height.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class ButtonResizer(float scaleMutiplier) : Component
{
    protected override void OnCreate() => Owner.Add(new Area(scaleMutiplier));

    /// <summary>Seen by nobody; what hits it is the button's.</summary>
    private sealed class Area(float scale) : Control("ResizedButton")
    {
        protected override bool Covers(Vector2 point)
        {
            if (Parent is not Control button)
                return false;
            var fromMiddle = Vector2.Abs(Vector2.Transform(point, Local) - button.Size / 2);
            var reach = button.Size * (0.5f + scale / 4);
            return fromMiddle.X < reach.X && fromMiddle.Y < reach.Y;
        }
    }
}
