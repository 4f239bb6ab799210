using Marivel.Look.Kit;

namespace Marivel.Core;

/// <summary>A way in from the menus of the house view. Deriving one beside the window that it opens is all it takes.</summary>
/// <param name="words">The key of its text, which is the button's name, too.</param>
/// <param name="popup">The name of the window.</param>
/// <param name="inBar">Its place in the menu that folds out of the top bar, the lowest first. Without one it isn't there.</param>
/// <param name="atHome">Its place among everything one can do at home.</param>
/// <param name="open">For those that do more than to open a window.</param>
/// <param name="hasNews">Whether a dot asks for attention.</param>
public abstract class MenuEntry(string icon, string words, string popup = "", int? inBar = null, int? atHome = null, Action? open = null, Func<bool>? hasNews = null)
{
    public int? InBar => inBar;

    public int? AtHome => atHome;

    /// <summary>Whether its button wears a dot.</summary>
    public bool HasNews => hasNews?.Invoke() == true;

    /// <summary>The buttons of a menu.</summary>
    /// <param name="make">Makes one from its icon, its words and what it does.</param>
    /// <param name="openWindow">Opens a window by its name.</param>
    public static IEnumerable<Button> MakeAll(Func<MenuEntry, int?> place, Func<string, string, Action, Button> make, Action<string> openWindow) =>
        Found.Each<MenuEntry>().Where(entry => place(entry) is not null).OrderBy(place).Select(entry => entry.Make(make, openWindow));

    private Button Make(Func<string, string, Action, Button> make, Action<string> openWindow)
    {
        var button = make(icon, words, open ?? (() => openWindow(popup)));
        if (hasNews is null)
            return button;
        var alert = new Badge { Active = false };
        button.Add(alert);
        button.Add(new Follow<bool>(hasNews, isNew => alert.Active = isNew));
        return button;
    }
}
