using Marivel.Game.Shell;
using Marivel.Look.Kit;

namespace Marivel.Game;

/// <summary>Where a run of the game begins.</summary>
public static class MarivelProgram
{
    public static void Start()
    {
        Skins.Current = Plates.Usual;
        Wording.Of = static key => L(key);
        TextIcons.Find = static name => Pictures.Icon(name);
        Localization.OnLanguageChanged.Add(Speak);
        Speak();
        Screens.Register();
        Scenes.Define(new SceneDefinition(SplashScene.Name, SplashScene.Build), new SceneDefinition(MainScene.Name, MainScene.Build));
        Scenes.Load(SplashScene.Name);
    }

    private static void Speak()
    {
        Screen.RightToLeft = Localization.Selected.IsRightToLeft;
        Wording.Renew();
    }
}
