namespace Marivel.Host;

/// <summary>A value that outlives restarts of the game, such as pictures that were loaded; made when first asked for, on any thread.</summary>
public sealed class PerDevice<T>(Func<T> make)
    where T : class
{
    public T Value => ((Lazy<T>)Device.Current.Kept.GetOrAdd(this, static (_, make) => new Lazy<T>(make), make)).Value;
}
