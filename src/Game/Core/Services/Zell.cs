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

    public static ToolAudioManager AudioManager => Service<ToolAudioManager>();

    public static CheatsManager CheatsManager => Service<CheatsManager>();

    public static ToolAdsManager Ads => Service<ToolAdsManager>();

    public static ToolIAPManager IAP => Service<ToolIAPManager>();

    public static NTimeManager TimeManager => Service<NTimeManager>();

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

    /// <summary>Screens that close while the scene is taken down may still ask; they get one that belongs to nothing and does nothing.</summary>
    private static T Service<T>()
        where T : Component, new() => Instance?.Held<T>() ?? cache.Value.Spare<T>();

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
        private readonly Dictionary<Type, Component> spares = [];

        public Zell? Root { get; set; }

        public T Spare<T>()
            where T : Component, new()
        {
            if (!spares.TryGetValue(typeof(T), out var spare))
                spares[typeof(T)] = spare = new T();
            return (T)spare;
        }
    }
}
