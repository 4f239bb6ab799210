namespace Marivel.Host;

/// <summary>Two fingers moved apart or together.</summary>
/// <param name="Middle">Between them on the screen.</param>
/// <param name="Factor">Their distance now as a part of that before.</param>
/// <param name="Shift">How far the middle has moved.</param>
public readonly record struct Pinch(Vector2 Middle, float Factor, Vector2 Shift = default);
