namespace Marivel.Host;

/// <summary>Something that can be read and changed, wherever it is kept.</summary>
public interface IValue<T>
{
    T Value { get; set; }
}

/// <summary>A typed handle on one preference, usually a static field beside the code that uses it. Those that are on or off are kept as 1 and 0.</summary>
public sealed class Preference<T>(string key, T fallback) : IValue<T>
    where T : notnull
{
    public T Value
    {
        get => fallback is bool isOn ? (T)(object)(Preferences.Get(key, isOn ? 1 : 0) == 1) : Preferences.Get(key, fallback);
        set => Preferences.Put(key, value is bool isOn ? isOn ? 1 : 0 : value);
    }

    public bool IsKept => Preferences.Has(key);

    private static Preferences Preferences => Device.Current.Preferences;
}
