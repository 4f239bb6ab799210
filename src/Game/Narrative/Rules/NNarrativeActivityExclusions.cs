using Marivel.Game.Items;

namespace Marivel.Game.Narrative;

/// <summary>Says whether an activity may be seen now. What can't be found out counts as not met.</summary>
public sealed partial class NNarrativeActivityExclusions
{
    private readonly NActivityData activity;
    private readonly ActivityRulesRow row;
    private readonly NTimeInterval hours;
    private readonly IReadOnlyList<Condition> required, optional;

    internal NNarrativeActivityExclusions(NActivityData activity, ActivityRulesRow row)
    {
        this.activity = activity;
        this.row = row;
        hours = new NTimeInterval { Intervals = [.. row.Hours.Select(static block => new NTimeIntervalElement(new IntRange(block[0], block[^1])))] };
        required = [.. row.Variables.Select(Read)];
        optional = [.. row.OptionalVariables.Select(Read)];

        Condition Read(string text) => new(text, fault => Log.Error($"The activity {activity.FullDataName}: {fault}"));
    }

    public bool AlwaysShow => ShowProbability >= 100 || IsUnlockedByForce() || (row.SurelyFor is { } quest && Wishes.IsAnyOpen(quest));

    /// <summary>Percent.</summary>
    public int ShowProbability => row.ShowProbability;

    /// <summary>All hours of a day in which it may be seen, block by block.</summary>
    public IEnumerable<int> Hours => row.Hours.SelectMany(static block => Enumerable.Range(block[0], Math.Max(0, block[^1] - block[0] + 1)));

    /// <summary>Without any it is never seen.</summary>
    internal bool HasHours => row.Hours.Count > 0;

    public bool IsRest => row.IsRest;

    public bool ComesFirst => row.ComesFirst;

    public bool PrioritizeWhenDateModifierIsInRange => row.PrioritizeWhenDateModifierIsInRange;

    public bool PrioritizeWhenAppearDateChange => row.PrioritizeWhenAppearDateChange;

    public ActivityPriorityRemoveTrigger PriorityRemoveTriggerType => row.PriorityRemoveTrigger;

    public ActivityAppearMode AppearModeType => row.AppearMode;

    /// <summary>How it comes by itself; null if it doesn't.</summary>
    public AutomaticActivityConfig? AutomaticActivityConfig => row.AutomaticActivityConfig;

    public bool AppearDateSet => NActivitiesAppearDates.IsDateSet(activity.Id);

    /// <summary>From when until when it may be seen, as decided while playing. Who went away while the clock was wrong is back; who never comes again is not.</summary>
    public NDateRange AppearDateRange
    {
        get
        {
            var range = NActivitiesAppearDates.GetDate(activity.Id);
            return NActivitiesAppearDates.CanBeTrue(activity) ? range : range with { StartDate = DateTime.MinValue };
        }
        set => NActivitiesAppearDates.AddDate(activity.Id, value);
    }

    /// <summary>Nobody has met it since its date was decided.</summary>
    public bool AppearDateRecentlyChanged
    {
        get => NActivitiesAppearDates.GetRecentlyChangedState(activity.Id);
        set => NActivitiesAppearDates.SetRecentlyChangedState(activity.Id, value);
    }

    public bool IsUnlocked() =>
        IsUnlockedByForce() || (IsItsTime(NTimeManager.CurrentTime) && ComesIn(WeatherManager.GetTodayWeather()) && IsUnlockedBasedOnSaveManagerVariables());

    public bool IsUnlockedByForce() => NActivityExclusionsManager.ForcedToUnlockActivities.Contains(activity);

    /// <summary>Whether the player has what it asks for, whatever else may be missing.</summary>
    public bool IsUnlockedBasedOnItems() => required.Where(static condition => condition.AsksForItems).All(static condition => condition.Holds());

    /// <summary>Whether it takes place only where the player has certain things.</summary>
    internal bool AsksForItems => required.Concat(optional).Any(static condition => condition.AsksForItems);

    /// <summary>Whether it comes with one of the player's levels.</summary>
    internal bool WaitsForLevel => required.Any(static condition => condition.VariableNames.Contains("User:PlayerLevel"));

    public bool IsUnlockedBasedOnSaveManagerVariables() =>
        required.All(static condition => condition.Holds()) && (optional.Count == 0 || optional.Any(static condition => condition.Holds()));

    public bool ComesOn(DayOfWeek day) => row.Weekdays?.Contains(day) ?? true;

    public bool ComesIn(WeatherData? weather) => row.Weather is not { } possible || (weather is not null && possible.Contains(weather.Type));

    /// <summary>Takes the items that the activity uses up, once until its scene starts afresh. Who has none owes none.</summary>
    /// <param name="items">All that could be used up; null where there is none.</param>
    public void ConsumeItems(InventoryRecordBase? items)
    {
        if (row.ConsumableItems.Count == 0 || NActivitiesAppearDates.SceneOf(activity.Id)?.RuntimeData is not { } scene)
            return;
        foreach (var item in items?.GetItemsByIds(row.ConsumableItems) ?? [])
        {
            if (item.GetUnitsFromSaveManager() <= 0 || scene.UsedItems.Contains(item.Id))
                continue;
            item.AddPersistent(-1);
            scene.AddUsedItem(item.Id);
        }
    }

    private bool IsItsTime(DateTime now)
    {
        var range = AppearDateRange;
        return hours.TimeInRange(now)
            && ComesOn(now.DayOfWeek)
            && (row.Months is not [var from, var to] || (from <= to ? now.Month >= from && now.Month <= to : now.Month >= from || now.Month <= to))
            && (row.DatePreset is not { } preset || IsOpen(preset, now))
            && (!row.OnFirstVisit || TutorialManager.IsFirstVisit)
            && (!row.WaitsForDate || AppearDateSet)
            && now >= range.StartDate && now <= range.EndDate;
    }

    private bool IsOpen(string preset, DateTime now)
    {
        if (Assets.Load<NDateModifierPreset>($"{NDateModifierPreset.DataFolderName}/{preset}") is { } window)
            return window.TimeInRange(now);
        Log.Error($"The activity {activity.FullDataName} asks for the calendar window '{preset}', which does not exist.");
        return false;
    }
}
