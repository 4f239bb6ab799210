namespace Marivel.Host;

/// <summary>Children over each other, the last one in front.</summary>
public class Stack(string? name = null) : Control(name);
