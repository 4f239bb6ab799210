namespace Marivel.Game.Shell;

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
    }

    /// <summary>Holds the icons.</summary>
    public required SceneObject CanvasRect { get; init; }

    /// <summary>Makes one icon.</summary>
    public required Func<CurvedAnimation> Template { get; init; }

    /// <summary>By <see cref="EParticleTarget"/>.</summary>
    public IReadOnlyList<SceneObject> ParticleTargets { get; init; } = [];

    /// <summary>Coin, Zirivova, experience, arcade token, then candies.</summary>
    public IReadOnlyList<Picture> ParticleSprites { get; init; } = [];

    public void SpawnBunch(
        int steps, Vector2 imagePosition, Picture? sprite, EParticleTarget target, float delay,
        Action? endCallback = null, Action? intervalCallback = null, Action? spawnCallback = null) =>
        SpawnBunch(steps, imagePosition, sprite, ParticleTargets[(int)target], delay, endCallback, intervalCallback, spawnCallback);

    /// <param name="delay">Seconds between two icons.</param>
    /// <param name="endCallback">Called when the last icon lands.</param>
    /// <param name="intervalCallback">Called when any other icon lands.</param>
    /// <param name="spawnCallback">Called when an icon sets off.</param>
    public void SpawnBunch(
        int steps, Vector2 imagePosition, Picture? sprite, SceneObject target, float delay,
        Action? endCallback = null, Action? intervalCallback = null, Action? spawnCallback = null)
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
                    SpawnParticle(imagePosition, sprite, target, left == 0 ? endCallback : intervalCallback);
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

    public void SpawnParticle(Vector2 origin, Picture? sprite, EParticleTarget target, Action? endCallBack) =>
        SpawnParticle(origin, sprite, ParticleTargets[(int)target], endCallBack);

    public void SpawnParticle(Vector2 origin, Picture? sprite, SceneObject target, Action? endCallBack)
    {
        if (!currencyPool.TryDequeue(out var icon))
            icon = CreateNewObject();
        icon.Play(origin, target.WorldPosition, endCallBack);
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            Settle();
    }

    protected override void OnQuit() => Settle();

    protected override void OnDisable() => Settle();

    private CurvedAnimation CreateNewObject()
    {
        var icon = Template();
        icon.Owner.Active = false;
        icon.AnimationEnd.Add(currencyPool.Enqueue);
        CanvasRect.Add(icon.Owner);
        all.Add(icon);
        return icon;
    }

    /// <summary>Lands everything now, so that the rewards are in the save before it is written.</summary>
    private void Settle()
    {
        StopRoutines();
        foreach (var icon in all)
            icon.Interrupt();
    }
}
