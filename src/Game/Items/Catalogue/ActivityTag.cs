namespace Marivel.Game.Items;

/// <summary>What a spot on furniture is good for; activities ask for it.</summary>
public enum ActivityTag
{
    None = 0,
    Seat = 2117,
    Bathroom = 1041,
    Bed = 5763,
    CatKeyboard = 9228,
    PetBed = 9376,
    Dates = 5242,
    PrideSeat = 6036,
    PrideStanding = 2360,
    Stage = 4791,
    Kitchen = 7350,
    Cat = 5504,
    Pets = 6838,
    PetsCrouch = 2431,
    Photo = 9017,
    Plant = 3308,
}
