namespace Marivel.Core;

/// <summary>A window of the game and the name by which it is opened. Deriving one beside the window's screen is all it takes.</summary>
public abstract class NamedPopup(string name, Func<SceneObject> make)
{
    public string Name => name;

    public SceneObject Make() => make();

    /// <summary>Lets all windows be opened by their names.</summary>
    public static void RegisterAll()
    {
        foreach (var popup in Found.Each<NamedPopup>().Where(static popup => popup is not TestersPopup || Device.Current.Debug))
            Templates.Add(PopupNavigationController.PopupPath + popup.Name, popup.Make);
    }
}

/// <summary>A window that players never see.</summary>
public abstract class TestersPopup(string name, Func<SceneObject> make) : NamedPopup(name, make);

/// <summary>A window that is made with the scene and keeps what was chosen in it.</summary>
public abstract class KeptPopup(string name, Func<SceneObject> make) : NamedPopup(name, make)
{
    public static IEnumerable<SceneObject> MakeAll() => Found.Each<KeptPopup>().Select(static popup =>
    {
        var screen = popup.Make();
        screen.Name = popup.Name;
        screen.Active = false;
        return screen;
    });
}
