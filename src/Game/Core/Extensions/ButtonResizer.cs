namespace Marivel.Game.Core;

/// <summary>Lets a button be hit beside its edge: at 2, within twice its width and height.</summary>
public sealed class ButtonResizer(float scaleMutiplier) : Component
{
    protected override void OnFirstFrame()
    {
        if (Owner is not Control button)
            return;
        button.LayoutNow();
        var beside = -button.Size * scaleMutiplier / 4;
        button.Add(new Image(name: "ResizedButton") { Place = Place.Fill, Margin = (beside.X, beside.Y) });
    }
}
