using Marivel.Game.Dialogue;

namespace Marivel.Game.Shell;

/// <summary>Windows that other parts of the game will bring; until then they say so.</summary>
public static class Screens
{
    private static readonly string[] toCome =
    [
        "BasicPopup",
    ];

    public static bool IsToCome(string popupName) => toCome.Contains(popupName);

    public static void Register()
    {
        foreach (var name in toCome)
            Templates.Add(PopupNavigationController.PopupPath + name, FamilyScreens.Soon);
        TalkScreens.Register();
        NamedPopup.RegisterAll();
    }
}
