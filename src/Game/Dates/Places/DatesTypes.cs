namespace Marivel.Game.Dates;

/// <summary>What kind of evening it is. The numbers are kept in preferences.</summary>
public enum DatesTypes
{
    None = 0,
    Cafe = 1658,
    Christmas = 2216,
    Arcade = 2576,
    Park = 3070,
    Thanksgiving = 3801,
    NewYear = 4424,
    Movies = 5622,
    Concert = 6380,
    ConvenienceStore = 7354,
    Halloween = 9377,
}
