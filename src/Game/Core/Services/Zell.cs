using Marivel.Game.Debug;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;

namespace Marivel.Game.Core;

/// <summary>
/// The root of the main scene's services, through which everyone reaches them. They are components on its object or below it;
/// a new one takes one line here.
/// </summary>
public sealed class Zell : Component
{
    private static readonly PerRun<Cache> cache = new(() => new Cache());
    private static readonly PerRun<ToolAudioManager> silence = new(() => new ToolAudioManager());
    private readonly Dictionary<Type, Component> services = [];

    /// <summary>The root of the loaded scenes, or null when there is none.</summary>
    public static Zell? Instance
    {
        get
        {
            if (cache.Value.Root is not { IsAlive: true, Owner.IsAlive: true })
                cache.Value.Root = Scenes.Find<Zell>();
            return cache.Value.Root;
        }
    }

    /// <summary>Screens that close while the scene is taken down may still ask for it; it is silent then.</summary>
    public static ToolAudioManager AudioManager => Service<ToolAudioManager>() ?? silence.Value;

    public static CheatsManager CheatsManager => Service<CheatsManager>()!;

    public static ToolAdsManager Ads => Service<ToolAdsManager>()!;

    public static ToolIAPManager IAP => Service<ToolIAPManager>()!;

    public static NTimeManager TimeManager => Service<NTimeManager>()!;

    /// <summary>Before the hub, which plays music on its first frame.</summary>
    protected override int Order => -100;

    protected override void OnFirstFrame()
    {
        AudioManager.Init();
        Log.Info($"DUI: {Device.Current.Id}");
        CheatsManager.Init();
        Ads.Init();
        IAP.Init();
    }

    private static T? Service<T>()
        where T : Component => Instance?.Held<T>();

    private T? Held<T>()
        where T : Component
    {
        if (services.TryGetValue(typeof(T), out var known) && known.IsAlive)
            return (T)known;
        var found = Owner.Find<T>(inactiveToo: true);
        if (found is not null)
            services[typeof(T)] = found;
        return found;
    }

    private sealed class Cache
    {
        public Zell? Root { get; set; }
    }
}
