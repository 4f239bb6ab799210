namespace Marivel.Host;

/// <summary>What the mouse pointer looks like, and so says about what lies under it.</summary>
public enum PointerShape
{
    Arrow,

    /// <summary>A click does something.</summary>
    Hand,

    /// <summary>One can type.</summary>
    Caret,
}
