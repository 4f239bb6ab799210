using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Game.Narrative;

/// <summary>An activity as it is authored.</summary>
internal sealed record ActivityRow(
    int Id,
    string DataName,
    string Type,
    string Template,
    string? Pose,
    string Flowchart,
    IReadOnlyList<string> Characters,
    CharacterActorSpawnMode SpawnMode,
    IReadOnlyList<ActivityTag>? Tags,
    PetType PetType,
    IReadOnlyList<string>? RequiredFurniture,
    float[]? At,
    IReadOnlyList<NBackgroundPointData>? Points,
    TapRow? Tap) : ActivityRulesRow
{
    /// <summary>The part that is played on a stage.</summary>
    public string? Role { get; init; }

    /// <summary>Worn over the clothes.</summary>
    public string? Costume { get; init; }
}

/// <summary>How an activity answers taps, where it does so in another way than most.</summary>
/// <param name="Minigame">What it invites to.</param>
/// <param name="CooldownInMinutes">How long it stays away once it has done what it came for.</param>
internal sealed record TapRow(string Controller, string? Minigame = null, int CooldownInMinutes = 1440)
{
    /// <summary>Where those that consist of bits keep what became of them.</summary>
    public string SaveManagerVariableToUse { get; init; } = "";

    /// <summary>Whether something is said about each click.</summary>
    public bool HasFlowchartToOverrideActivity { get; init; }

    public BitsRow? Bits { get; init; }

    /// <summary>Nobody remarks on a treasure.</summary>
    public bool IsLitter => Bits is not null && HasFlowchartToOverrideActivity;

    /// <summary>Names the short break that it offers.</summary>
    public string AdIdentifier { get; init; } = "";

    /// <summary>What it may give for that.</summary>
    public IReadOnlyList<GiftRow> PossibleRewards { get; init; } = [];
}

internal sealed record GiftRow(WispCurrencies Currency, int Amount);

/// <summary>Bits that lie about and are clicked one by one.</summary>
/// <param name="Picture">An icon, a piece of furniture, or "bush" or "mailbox" for what stands there.</param>
/// <param name="Places">On the lawn.</param>
internal sealed record BitsRow(string Picture, IReadOnlyList<float[]> Places)
{
    /// <summary>What lies there in its place while there is snow.</summary>
    public string? InWinter { get; init; }

    /// <summary>How many new ones may come each time.</summary>
    public int MinIndividualToAdd { get; init; }

    public int MaxIndividualToAdd { get; init; } = 1;

    /// <summary>-1 for all.</summary>
    public int MaxIndividualsToShow { get; init; } = -1;

    /// <summary>Clicks until one is gone.</summary>
    public int InteractionsNumber { get; init; } = 1;

    /// <summary>Where all can be seen: how many of them have something in them.</summary>
    public int MaxRewardNumber { get; init; } = 1;

    public int ResetIndividualsAfterHours { get; init; }

    public bool IsTreasure { get; init; }

    /// <summary>Whether it flees to another place before the last click.</summary>
    public bool RunsAway { get; init; }

    public string Sound { get; init; } = "Puff";
}
