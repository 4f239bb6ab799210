using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.People;

/// <summary>How often the player has met each of those who live elsewhere.</summary>
internal sealed class FriendshipVariables() : SaveFamily(static () =>
    from character in CharactersAssetRecord.GetZellAssets()
    where character.Look is not null
    select new VariableBase("Friendship", character.Speaker, TypeData.Int));
