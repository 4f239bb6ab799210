using Marivel.Game.Narrative;

namespace Marivel.Game.House;

/// <summary>What people and pets do when the piece that they used is gone: they stand about.</summary>
public static class FallbackActivities
{
    private static readonly Dictionary<string, int[]> byName =
        new() { ["MainCharacter"] = [1050], ["MainPartner"] = [1051], ["Cat"] = [1052, 1053, 1054], ["Dog"] = [1068, 1069, 1070] };

    /// <summary>The activities' numbers, since several pets can't do the same; none for those who leave instead.</summary>
    public static IReadOnlyList<int> Of(NActivityData? activity) => activity switch
    {
        PetActivityData pet => byName[pet.PetType.ToString()],
        NCharacterActivityData { Characters: [{ } first, ..] } => byName.GetValueOrDefault(first.NameText, []),
        _ => [],
    };
}
