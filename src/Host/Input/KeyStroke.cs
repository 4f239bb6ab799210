namespace Marivel.Host;

/// <summary>A key that went down, with those held beside it.</summary>
public readonly record struct KeyStroke(Key Key, bool Shift = false, bool Control = false);
