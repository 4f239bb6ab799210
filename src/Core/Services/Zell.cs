namespace Marivel.Core;

/// <summary>The root of the main scene's services, through which everyone reaches them. Parts of the game add theirs with <c>extension(Zell)</c>.</summary>
public sealed class Zell : Component
{
    private static readonly PerRun<Dictionary<Type, Component>> spares = new(() => []);

    /// <summary>The root of the loaded scenes, or null when there is none.</summary>
    public static Zell? Instance => One.Of<Zell>();

    public static PopupNavigationController PopUp => Service<PopupNavigationController>();

    public static ToolAudioManager AudioManager => Service<ToolAudioManager>();

    public static NTimeManager TimeManager => Service<NTimeManager>();

    public static ParticleController ParticleController => Service<ParticleController>();

    public static FirebaseManager Firebase => FirebaseManager.Instance;

    public static TransitionController Transitions => Service<TransitionController>();

    /// <summary>Before the hub, which plays music on its first frame.</summary>
    protected override int Order => -100;

    protected override void OnFirstFrame()
    {
        if (One.Of<PopupNavigationController>() is null)
            Log.Warning("<color=red>ZELL: PopupNavigationController not set on Zell prefab.</color>");
        Log.Info($"DUI: {Device.Current.Id}");
        foreach (var manager in Scenes.FindAll<ZellToolManager>(inactiveToo: true))
            Guard.Call(manager.Init);
        _ = Firebase; // Notes that the game has begun.
    }

    /// <summary>Screens that close while the scene is taken down may still ask; they get one that belongs to nothing and does nothing.</summary>
    public static T Service<T>()
        where T : Component, new()
    {
        if (One.Of<T>() is { } living)
            return living;
        if (!spares.Value.TryGetValue(typeof(T), out var spare))
            spares.Value[typeof(T)] = spare = new T();
        return (T)spare;
    }
}
