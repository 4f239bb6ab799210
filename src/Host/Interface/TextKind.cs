namespace Marivel.Host;

/// <summary>What may be typed into a text field.</summary>
public enum TextKind
{
    Any,
    Integer,
    Decimal,

    /// <summary>Anything, and nobody else is to read it.</summary>
    Password,
}
