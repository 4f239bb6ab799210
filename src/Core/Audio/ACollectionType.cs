namespace Marivel.Core;

/// <summary>Kinds of older collections.</summary>
public enum ACollectionType
{
    Miaus,
    SFX,
}
