namespace Marivel.Game.Minigames;

/// <summary>Plays one minigame with nothing around it: no house, no token and no result, for those who work on it. Escape begins anew.</summary>
internal sealed class SimpleMinigameInitializer(BaseMinigameData data) : Component
{
    public const string SceneName = "Minigame";

    public static IEnumerable<SceneObject> Build(string name)
    {
        var audio = new AudioManager { Mixer = Device.Current.Mixer };
        yield return new SceneObject("Save").With(new SaveManagerInitializator());
        yield return new SceneObject("Zell").With(new Zell(), audio, new ToolAudioManager { Engine = audio }, new NTimeManager());
        yield return new Canvas("Popups") { Order = 10 }.With(new PopupNavigationController());
        if (MinigamesManager.Find(name) is { } data)
            yield return new Canvas(SceneName).With(new SimpleMinigameInitializer(data));
        else
            Log.Error($"There is no minigame '{name}', only {string.Join(", ", MinigamesManager.Minigames.Select(static game => game.Name))}.");
    }

    protected override void OnFirstFrame()
    {
        var (field, controls) = (data.MakeGame(), data.MakeInterface());
        Scenes.Add(field);
        Owner.Add(controls);
        if (data.MusicId != "")
            Zell.AudioManager.PlaySoundWithLoopByName(data.MusicId);
        data.Connect(field, controls).StartGameLoop(showTutorial: true);
    }

    protected override void OnEnable() => Pointer.Back.Add(ReloadScene);

    protected override void OnDisable() => Pointer.Back.Remove(ReloadScene);

    private static void ReloadScene() => Scenes.Load(SceneName);
}
