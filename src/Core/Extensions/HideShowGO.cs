namespace Marivel.Core;

/// <summary>Switches scene objects on and off for buttons; Escape switches off the one it is given.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class HideShowGO(SceneObject? goToHideOnEscape = null) : Component
{
    public static void HideSceneObject(SceneObject go) => go.Active = false;

    public static void ShowSceneObject(SceneObject go) => go.Active = true;

    public void ShowGO() => goToHideOnEscape?.Active = true;

    public void HideGo() => goToHideOnEscape?.Active = false;

    protected override void OnFrame()
    {
        if (Pointer.WasHit(Key.Escape))
            HideGo();
    }
}
