namespace Marivel.Core;

/// <summary>What a sound belongs to. The member's name is also that of its mixer group and of the preference for its level.</summary>
public enum ACollectionGroup
{
    SFX,
    MUSIC,
}
