namespace Marivel.Game.People;

/// <summary>The pages on which a new player creates the couple and the pet.</summary>
public enum CharacterSelectionState
{
    HeartBeat = 0,
    CharacterCustomization = 1,
    PartnerCustomization = 2,
    PetCustomization = 3,
}
