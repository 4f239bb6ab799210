namespace Marivel.Host;

/// <summary>How a piece of the interface looks, in any size and state. One skin may dress many controls.</summary>
public abstract class Skin
{
    /// <summary>Room that content keeps from the sides.</summary>
    public Edges Padding { get; init; }

    /// <summary>The least size that does it justice.</summary>
    public Vector2 Size { get; init; }

    /// <summary>How text on it looks.</summary>
    public TextStyle Letters { get; init; } = TextStyle.Plain;

    /// <summary>How the text of a button looks while it is selected, if not the same.</summary>
    public TextStyle? SelectedLetters { get; init; }

    /// <summary>How the text of a button looks while it cannot be used; half as strong unless set.</summary>
    public TextStyle? DisabledLetters { get; init; }

    /// <summary>How far content moves with the piece, such as when it is pressed in.</summary>
    public virtual Vector2 Shift(in PieceState state) => default;

    /// <summary>Paints from (0, 0) to the size.</summary>
    public abstract void Paint(Pen pen, Vector2 size, in PieceState state);
}

/// <summary>How far a piece has gone into each of its states, 0 to 1, and whether it reads from right to left.</summary>
public readonly record struct PieceState(
    float Hover = 0, float Pressed = 0, float Disabled = 0, float Selected = 0, float Focused = 0, bool IsMirrored = false);
