using Marivel.Look.Kit;

namespace Marivel.Core;

/// <summary>Lets bunches of icons fly from where something was earned to the counter that grows.</summary>
/// <remarks>
/// Each callback of a bunch runs exactly once, whatever happens to its icons: callers pay the reward in the last one. Where nothing can
/// be seen, and when the game is left, they run at once.
/// </remarks>
public sealed class ParticleController : Component
{
    private readonly Queue<CurvedAnimation> currencyPool = [];
    private readonly List<CurvedAnimation> all = [];

    /// <summary>The counters that icons fly to.</summary>
    public enum EParticleTarget
    {
        Coins,
        Gems,
        StoreCoins,
        IapStoreCoins,

        /// <summary>Where furniture is kept.</summary>
        Shelf,

        /// <summary>What unfolds the menu.</summary>
        Menu,
    }

    /// <summary>Holds the icons, above everything they fly over.</summary>
    public Canvas? CanvasRect { get; init; }

    /// <summary>By <see cref="EParticleTarget"/>.</summary>
    public IReadOnlyList<SceneObject> ParticleTargets { get; init; } = [];

    /// <summary>Coin, Zirivova, experience, arcade token, then what tapped things throw about.</summary>
    public IReadOnlyList<Picture> ParticleSprites { get; init; } =
        [.. ((string[])["coin", "gem", "star", "token", "heart", "sparkle"]).Select(static icon => Icon.Picture(icon))];

    public void SpawnBunch(
        int steps, Vector2 imagePosition, Picture? sprite, EParticleTarget target, float delay,
        Action? endCallback = null, Action? intervalCallback = null, Action? spawnCallback = null, SortingLayer? layer = null) =>
        SpawnBunch(steps, imagePosition, sprite, PlaceOf(target), delay, endCallback, intervalCallback, spawnCallback, layer);

    /// <param name="delay">Seconds between two icons.</param>
    /// <param name="endCallback">Called when the last icon lands.</param>
    /// <param name="intervalCallback">Called when any other icon lands.</param>
    /// <param name="spawnCallback">Called when an icon sets off.</param>
    /// <param name="layer">Where the icons are drawn, if not with the others.</param>
    public void SpawnBunch(
        int steps, Vector2 imagePosition, Picture? sprite, SceneObject? target, float delay,
        Action? endCallback = null, Action? intervalCallback = null, Action? spawnCallback = null, SortingLayer? layer = null)
    {
        var bunch = Bunch();
        if (IsRunning)
            Start(bunch);
        else
            Finish(steps);

        IEnumerator<Wait> Bunch()
        {
            var (left, began) = (steps, Time.Game);
            try
            {
                while (left > 0)
                {
                    left--;
                    SpawnParticle(imagePosition, sprite, target, left == 0 ? endCallback : intervalCallback, layer);
                    spawnCallback?.Invoke();
                    yield return Wait.Seconds(began + (steps - left) * delay - Time.Game);
                }
            }
            finally
            {
                Finish(left);
            }
        }

        void Finish(int left)
        {
            for (; left > 0; left--)
            {
                if ((left == 1 ? endCallback : intervalCallback) is { } callback)
                    Guard.Call(callback);
            }
        }
    }

    public void SpawnParticle(Vector2 origin, Picture? sprite, EParticleTarget target, Action? endCallBack, SortingLayer? layer = null) =>
        SpawnParticle(origin, sprite, PlaceOf(target), endCallBack, layer);

    public void SpawnParticle(Vector2 origin, Picture? sprite, SceneObject? target, Action? endCallBack, SortingLayer? layer = null)
    {
        if (CanvasRect is not { IsActive: true } || target is not { IsActive: true })
        {
            endCallBack?.Invoke();
            return;
        }
        if (!currencyPool.TryDequeue(out var icon))
            icon = CreateNewObject();
        var canvas = CanvasOn(layer, CanvasRect);
        if (icon.Owner.Parent != canvas)
            canvas.Add(icon.Owner);
        icon.Show(sprite);
        icon.Play(origin, target, endCallBack);
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            Settle();
    }

    protected override void OnQuit() => Settle();

    protected override void OnDisable() => Settle();

    /// <summary>Where things of a kind fly to; null where that is not seen.</summary>
    public SceneObject? PlaceOf(EParticleTarget target) => ParticleTargets.ElementAtOrDefault((int)target);

    private CurvedAnimation CreateNewObject()
    {
        var icon = new CurvedAnimation();
        _ = new Image { Width = 88, Height = 88, Place = Place.TopLeft(), BlocksTouches = false, Active = false }.With(icon);
        icon.AnimationEnd.Add(currencyPool.Enqueue);
        all.Add(icon);
        return icon;
    }

    private static Canvas CanvasOn(SortingLayer? layer, Canvas usual)
    {
        if (layer is not { } wanted || wanted == usual.Layer)
            return usual;
        var name = $"{usual.Name} {wanted}";
        if (usual.Parent!.Find(name) is Canvas known)
            return known;
        var made = new Canvas(name) { Layer = wanted, Order = usual.Order };
        usual.Parent.Add(made);
        return made;
    }

    /// <summary>Lands everything now, so that the rewards are in the save before it is written.</summary>
    private void Settle()
    {
        StopRoutines();
        foreach (var icon in all)
            icon.Interrupt();
    }
}
