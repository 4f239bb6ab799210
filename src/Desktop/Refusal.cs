namespace Marivel.Desktop;

/// <summary>The game can't start; the message tells the player why and what to do.</summary>
internal sealed class Refusal(string message) : Exception(message);
