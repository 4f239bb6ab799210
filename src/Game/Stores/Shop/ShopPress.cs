namespace Marivel.Game.Stores;

/// <summary>Whatever sells shares one guard, so that a double click is one wish.</summary>
internal static class ShopPress
{
    private static readonly PerRun<TapGuard> guard = new(static () => new TapGuard());

    public static bool Accepts() => guard.Value.Accepts();
}
