namespace Marivel.Game.Shell;

/// <summary>Where a quest can send the player.</summary>
public enum QuestHint
{
    None = 0,
    ShowMap = 1,
    ShowEditMode = 2,
    ShowMemories = 3,
    ShowCharacterCustomization = 4,
    ShowGachaStore = 5,
    ShowAmazingStore = 6,
    ShowPremiumStore = 7,
}
