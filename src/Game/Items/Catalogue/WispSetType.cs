namespace Marivel.Game.Items;

/// <summary>Whether a set is sold or drawn.</summary>
public enum WispSetType
{
    Normal = 0,
    Gacha = 1,
}
