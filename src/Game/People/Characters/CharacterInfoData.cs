using Marivel.Game.Narrative;

namespace Marivel.Game.People;

/// <summary>A neighbour whom the player can meet, and when they come by.</summary>
public sealed record CharacterInfoData(ZellCharacter Character)
{
    public static IReadOnlyList<CharacterInfoData> All =>
        [.. CharactersAssetRecord.GetZellAssets().Where(static each => each.Visit > 0).Select(static each => new CharacterInfoData(each))];

    public int ActivityID => Character.Visit;

    /// <summary>The name of the icon of what they bring.</summary>
    public string ActivityIcon => Character.Brings;

    public ActorDressData? DressData => Character.DressData;

    /// <summary>How often they have talked with the player.</summary>
    public int Friendship => SaveManager.GetPersistentVariableBase($"Friendship:{Character.Speaker}")?.GetValue<int>() ?? 0;

    public string GetCharacterName() => L(Character.Name);

    public string GetCharacterDescription() => L($"{Character.Name}_description");

    public bool HasMetMainCharacter() => Friendship > 0;

    /// <summary>Null if the activity is no longer among those of the game.</summary>
    public NNarrativeActivityExclusions? Visits => NActivityDatabase.GetActivityById(ActivityID)?.ExclusionDependencies;
}
