namespace Marivel.Host;

/// <summary>A value that lives as long as one run of the game; made when first asked for.</summary>
public sealed class PerRun<T>(Func<T> make)
    where T : notnull
{
    private readonly int slot = Slots.Next();

    public T Value
    {
        get => Run.Current.Get(slot, make);
        set => Run.Current.Set(slot, value);
    }
}

/// <summary>A value read from the save; dropped whenever the save is replaced and read afresh on next use.</summary>
public sealed class PerSave<T>(Func<T> read)
    where T : notnull
{
    private readonly int slot = PerSave.Next();

    public T Value
    {
        get => Run.Current.Get(slot, read);
        set => Run.Current.Set(slot, value);
    }

    /// <summary>Reads afresh on next use.</summary>
    public void Drop() => Run.Current.Set(slot, null);
}

internal static class PerSave
{
    private static readonly Lock gate = new();
    private static int[] slots = [];

    public static int[] Slots => slots;

    public static int Next()
    {
        var slot = Host.Slots.Next();
        lock (gate)
            slots = [.. slots, slot];
        return slot;
    }
}

internal static class Slots
{
    private static int last = -1;

    public static int Next() => Interlocked.Increment(ref last);
}
