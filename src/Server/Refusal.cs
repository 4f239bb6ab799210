namespace Marivel.Server;

/// <summary>The server can't start; the message tells whoever runs it why and what to do.</summary>
internal sealed class Refusal(string message) : Exception(message);
