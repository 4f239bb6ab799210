namespace Marivel.Game.Narrative;

/// <summary>When an activity may be seen, as it is authored. What is left out rules nothing out, but hours are always needed.</summary>
internal record ActivityRulesRow
{
    /// <summary>Blocks of hours, both ends included.</summary>
    public IReadOnlyList<int[]> Hours { get; init; } = [];

    public IReadOnlyList<DayOfWeek>? Weekdays { get; init; }

    /// <summary>From the first to the second, which may lie in the next year.</summary>
    public int[]? Months { get; init; }

    public IReadOnlyList<Weather>? Weather { get; init; }

    /// <summary>The name of a calendar window that many records share.</summary>
    public string? DatePreset { get; init; }

    /// <summary>Only until those who have just moved in leave the game for the first time, or half a day has passed.</summary>
    public bool OnFirstVisit { get; init; }

    /// <summary>It only comes once a date was set for it.</summary>
    public bool WaitsForDate { get; init; }

    /// <summary>Conditions in the language of the dialogues, all of which must hold.</summary>
    public IReadOnlyList<string> Variables { get; init; } = [];

    /// <summary>Conditions of which one must hold.</summary>
    public IReadOnlyList<string> OptionalVariables { get; init; } = [];

    /// <summary>Numbers of the counted items of which it uses up one each when it takes place.</summary>
    public IReadOnlyList<int> ConsumableItems { get; init; } = [];

    /// <summary>Percent.</summary>
    public int ShowProbability { get; init; } = 100;

    /// <summary>While the player is asked for this, it comes in any case, so that nobody gets a wish that can't be fulfilled.</summary>
    public Quest? SurelyFor { get; init; }

    /// <summary>Others may do the same at the same time. All else the couple does only once a floor.</summary>
    public bool IsRest { get; init; }

    /// <summary>Whoever finds a place for it does nothing else.</summary>
    public bool ComesFirst { get; init; }

    /// <summary>In scenes it comes before whatever else the same people could do.</summary>
    public bool PrioritizeWhenDateModifierIsInRange { get; init; }

    /// <summary>Once its date was decided, it comes before others.</summary>
    public bool PrioritizeWhenAppearDateChange { get; init; }

    public ActivityPriorityRemoveTrigger PriorityRemoveTrigger { get; init; }

    public ActivityAppearMode AppearMode { get; init; }

    public IReadOnlyList<TutorialMemberRow> TutorialMembers { get; init; } = [];

    /// <summary>Shown together with this one.</summary>
    public IReadOnlyList<int> OverwrittenActivities { get; init; } = [];

    public IReadOnlyList<int> ExcludedActivities { get; init; } = [];

    public IReadOnlyList<int> RequiredActivities { get; init; } = [];

    /// <summary>At least one of them must be shown.</summary>
    public IReadOnlyList<int> OptionalRequiredActivities { get; init; } = [];

    public AutomaticActivityConfig? AutomaticActivityConfig { get; init; }
}

/// <summary>Activities that a step of the tutorial asks for.</summary>
internal sealed record TutorialMemberRow(TutorialKeys TutorialKey, IReadOnlyList<int> Activities, TutorialBlockStateType ExecutionType = TutorialBlockStateType.Finished);

/// <summary>Whether a scene can be made to show nothing but this activity.</summary>
public enum ActivityAppearMode
{
    Default = 0,
    OnlyShowThis = 1,
}

/// <summary>When an activity whose date was changed no longer comes before others. The numbers are part of what is authored.</summary>
public enum ActivityPriorityRemoveTrigger
{
    Appearing = 0,
    Interaction = 1,
    DoNotRemove = 10,
}
