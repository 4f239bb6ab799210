using Marivel.Game.Debug;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Game.Online;
using Marivel.Game.Progression;
using Marivel.Game.Shell;
using Marivel.Look.Kit;

namespace Marivel.Game;

/// <summary>Where a run of the game begins.</summary>
public static class MarivelProgram
{
    public static void Start()
    {
        Dress();
        // Another home may have come while the couple was being chosen.
        if (Run.Carried<SkipsFirstDay>() is not null && TutorialManager.Finished(TutorialKeys.CharacterSelection) && !TutorialManager.Finished(TutorialKeys.TutorialEnded))
            FirstDay.Skip();
        Screens.Register();
        Scenes.Define(
            new SceneDefinition(SplashScene.Name, SplashScene.Build),
            new SceneDefinition(MainScene.Name, MainScene.Build),
            new SceneDefinition(MatchScene.Name, MatchScene.Build));
        Scenes.Load(SplashScene.Name);
    }

    /// <summary>Begins in a home that had given way to another.</summary>
    public static void StartInHome(string home)
    {
        Start();
        if (Device.Current.IsFirst(nameof(StartInHome)))
            FormerHome.ComeBack(home);
    }

    /// <summary>Begins with all that there is to see, over the game.</summary>
    public static void StartWithGallery()
    {
        Start();
        Scenes.Keep(Gallery.Open());
    }

    /// <summary>Begins a new game where the first questions are answered, and the couple and their cat have moved in. A game that was begun goes on.</summary>
    public static void StartMovedIn()
    {
        if (!TutorialManager.Finished(TutorialKeys.CharacterSelection))
            ReadyMadeFamily.MoveIn();
        Start();
    }

    /// <summary>Begins with one minigame in place of the house.</summary>
    public static void StartWithMinigame(string name)
    {
        if (!TutorialManager.Finished(TutorialKeys.CharacterSelection))
            ReadyMadeFamily.MoveIn();
        Dress();
        Screens.Register();
        Scenes.Define(new SceneDefinition(SimpleMinigameInitializer.SceneName, () => SimpleMinigameInitializer.Build(name)));
        Scenes.Load(SimpleMinigameInitializer.SceneName);
    }

    /// <summary>Begins on the stage where testers try the host by hand.</summary>
    public static void StartOnTestStage()
    {
        Dress();
        TestStage.Build();
    }

    /// <summary>Begins with the designers' tool, on a save that nobody has played.</summary>
    public static void StartWithRooms()
    {
        Localization.SelectLanguage("en");
        ReadyMadeFamily.MoveIn();
        Dress();
        Scenes.Define(new SceneDefinition(RoomsScene.Name, RoomsScene.Build));
        Scenes.Load(RoomsScene.Name);
    }

    /// <summary>Gives the host's controls the looks and words of the game.</summary>
    private static void Dress()
    {
        Skins.Current = Plates.Usual;
        Wording.Of = static key => L(key);
        TextIcons.Find = static name => Pictures.Icon(name);
        Screen.Tapped.Add(Sound);
        Localization.OnLanguageChanged.Add(Speak);
        Speak();
    }

    private static void Sound(Control tapped)
    {
        if (tapped is Button { Sound: { } sound })
            Zell.AudioManager.PlaySoundOneShotByName(sound);
    }

    private static void Speak()
    {
        Screen.RightToLeft = Localization.Selected.IsRightToLeft;
        Wording.Numbers = Localization.Selected.Numbers;
        Wording.Renew();
    }
}
