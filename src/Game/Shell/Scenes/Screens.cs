using Marivel.Game.Dialogue;

namespace Marivel.Game.Shell;

/// <summary>Lets windows and speech boxes be made by their names.</summary>
public static class Screens
{
    public static void Register()
    {
        TalkScreens.Register();
        NamedPopup.RegisterAll();
    }
}
