namespace Marivel.Game.Narrative;

/// <summary>Where a scene lies.</summary>
public enum RegionType
{
    MushromVillage = 0,
    NorthCity = 1,
    Yukiyama = 2,
}
