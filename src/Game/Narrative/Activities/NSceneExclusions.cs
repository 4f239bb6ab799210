using Marivel.Game.People;

namespace Marivel.Game.Narrative;

/// <summary>Says whether a scene can be entered now.</summary>
public sealed class NSceneExclusions
{
    private readonly bool isLocked;
    private readonly IReadOnlyList<Condition> required, optional;

    internal NSceneExclusions(SceneRow row)
    {
        isLocked = row.Locked;
        required = [.. (row.Variables ?? []).Select(static text => new Condition(text))];
        optional = [.. (row.OptionalVariables ?? []).Select(static text => new Condition(text))];
        VipCharacters = [.. (row.VipCharacters ?? []).Select(CharactersAssetRecord.GetCharacter).OfType<ZellCharacter>()];
    }

    /// <summary>Those who must be there.</summary>
    public IReadOnlyList<ZellCharacter> VipCharacters { get; }

    public bool IsUnlocked() => !isLocked && required.All(static condition => condition.Holds()) && IsUnlockedByOptionalVariables();

    public bool IsUnlockedByOptionalVariables() => optional.Count == 0 || optional.Any(static condition => condition.Holds());
}
