namespace Marivel.Host;

/// <summary>What may be typed into a text field.</summary>
public enum TextKind
{
    Any,
    Integer,
    Decimal,
}
