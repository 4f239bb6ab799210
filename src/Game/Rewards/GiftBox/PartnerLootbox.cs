namespace Marivel.Game.Rewards;

/// <summary>The partner's gift box on the doorstep: it naps, wakes up and wants to be opened.</summary>
public sealed class PartnerLootbox : Component
{
    private static readonly PersistentVariable<string> overwrittenItem = PersistentVariable.Of("User", "PartnerLootboxOverwrittenItem", "");
    private static readonly PersistentVariable<bool> isCatalogBox = PersistentVariable.Of("User", "PartnerLootboxCatalogBox", false);
    private static readonly PerRun<bool> preventTap = new(static () => false);

    /// <summary>Whether it takes no taps.</summary>
    public static bool PreventTap
    {
        get => preventTap.Value;
        set => preventTap.Value = value;
    }

    /// <summary>The unique id of the piece that was ordered for the next box; empty for a surprise.</summary>
    public static string OverwrittenItem
    {
        get => overwrittenItem.Value;
        set => overwrittenItem.Value = value;
    }

    /// <summary>Whether the next box comes from the album's catalogue.</summary>
    public static bool IsCatalogBox
    {
        get => isCatalogBox.Value;
        set => isCatalogBox.Value = value;
    }

    /// <summary>Shows that a piece was ordered.</summary>
    public void SetupCatalogBox()
    {
    }

    /// <summary>Begins the wait for the next box.</summary>
    public void SetNextTimer()
    {
    }
}
