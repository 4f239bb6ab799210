using Marivel.Game.Items;

namespace Marivel.Game.People;

/// <summary>Clothes that are to be had for a while each year.</summary>
public sealed class EventClothesData
{
    /// <summary>By the names of their files.</summary>
    public static IReadOnlyList<EventClothesData> All => Assets.LoadAll<EventClothesData>("Data/IAPEventClothes");

    public string EventNameKey { get; init; } = "";

    public string EventDescriptionKey { get; init; } = "";

    /// <summary>What they are carried home in.</summary>
    public SKColor ShoppingBagColor { get; init; }

    /// <summary>By name.</summary>
    public IReadOnlyList<string> Clothes { get; init; } = [];

    public bool ShouldAppearInIAPStore { get; init; }

    public NDateModifierReference DateModifier { get; init; } = new();

    /// <summary>Whether it is still to be had this year, now or later.</summary>
    internal bool IsRunningOrComing => IsAvailable() || FirstStartDate() >= NTimeManager.Today;

    /// <summary>The collection of today to which all of these belong.</summary>
    internal static EventClothesData? Running(IReadOnlyList<ProductObject> clothes) =>
        All.FirstOrDefault(collection => collection.IsAvailable() && clothes.All(cloth => collection.Clothes.Contains(cloth.Name)));

    public bool IsAvailable() => DateModifier.TimeInRange(NTimeManager.CurrentTime);

    /// <summary>This year's begin, past or not.</summary>
    public DateTime FirstStartDate() => DateModifier.FindStartDate();

    /// <summary>The window's end, not what is left until then.</summary>
    public DateTime GetTimeRemaining() => DateModifier.FindLatestEndDate();

    /// <summary>When the collection is to be had next.</summary>
    public DateTime NearestDate(DateTime time) => DateModifier.TimeRemaining(time);
}
