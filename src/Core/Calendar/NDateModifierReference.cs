namespace Marivel.Core;

/// <summary>Whose window a record goes by.</summary>
public enum NDateModifierReferenceMode
{
    Instance = 0,
    Preset = 1,
}

/// <summary>A calendar window of a record's own, or one that many records share.</summary>
public sealed class NDateModifierReference
{
    public NDateModifierReferenceMode Mode { get; init; }

    public NDateModifier ModifierInstance { get; init; } = new();

    /// <summary>The shared window's name.</summary>
    public string ModifierPreset { get; init; } = "";

    public NDateConditions Conditions { get; init; } = new();

    private NDateModifier Modifier => Mode == NDateModifierReferenceMode.Instance ? ModifierInstance : NDateModifierPreset.Load(ModifierPreset).DateModifier;

    public bool TimeInRange(DateTime date) => Modifier.TimeInRange(date);

    public DateTime TimeRemaining(DateTime date) => Modifier.TimeRemaining(date);

    public DateTime FindNearestEndDate() => Modifier.FindNearestEndDate();

    public DateTime FindLatestEndDate() => Modifier.FindLatestEndDate();

    public DateTime FindStartDate() => Modifier.GetStartDate();

    public bool CompareCondition(string condition, object value) => Conditions.CompareValue(condition, value);

    public IReadOnlyList<ObjectCondition>? GetConditions() => Conditions.GetConditions();
}

/// <summary>A calendar window that many records share, such as a yearly holiday.</summary>
public sealed class NDateModifierPreset
{
    public const string DataFolderName = "DateModifierPresets";

    public NDateModifier DateModifier { get; init; } = new();

    /// <exception cref="InvalidDataException">There is none: as an open window it would hand out offers for ever.</exception>
    public static NDateModifierPreset Load(string name) =>
        Assets.Load<NDateModifierPreset>($"{DataFolderName}/{name}") ?? throw new InvalidDataException($"There is no calendar window '{name}'.");

    public bool TimeInRange(DateTime date) => DateModifier.TimeInRange(date);

    public DateTime TimeRemaining(DateTime date) => DateModifier.TimeRemaining(date);
}
