namespace Marivel.Host;

internal enum InputKind
{
    Move,
    Press,
    Release,
    LetGo,
    Leave,
    Wheel,
    KeyDown,
    KeyUp,
    Text,
    Composed,
}

/// <summary>One thing the player did, waiting for the next frame.</summary>
internal readonly record struct InputEvent(InputKind Kind, Vector2 Screen = default, int Finger = 0, PointerButton Button = PointerButton.Primary)
{
    public Vector2 Turns { get; init; }

    public Key Key { get; init; }

    public string Text { get; init; } = "";
}
