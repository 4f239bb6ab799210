using Marivel.Game.Narrative;

namespace Marivel.Game.House;

/// <summary>What people and pets do when the piece that they used is gone: they stand about.</summary>
public static class FallbackActivities
{
    private static readonly Dictionary<string, int> byName = new() { ["MainCharacter"] = 1050, ["MainPartner"] = 1051, ["Cat"] = 1052, ["Dog"] = 1068 };

    /// <summary>The activity's number; null for those who leave instead.</summary>
    public static int? Of(NActivityData? activity) => activity switch
    {
        PetActivityData pet => byName[pet.PetType.ToString()],
        NCharacterActivityData { Characters: [{ } first, ..] } => byName.TryGetValue(first.NameText, out var id) ? id : null,
        _ => null,
    };
}
