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
    TapRow? Tap) : ActivityRulesRow;

/// <summary>How an activity answers taps, where it does so in another way than most.</summary>
/// <param name="Minigame">What it invites to.</param>
/// <param name="CooldownInMinutes">How long it stays away once it has done what it came for.</param>
internal sealed record TapRow(string Controller, string? Minigame = null, int CooldownInMinutes = 1440);
