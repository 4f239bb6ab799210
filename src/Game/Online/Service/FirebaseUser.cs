namespace Marivel.Game.Online;

/// <summary>Whoever is signed in, as the accounts' service knows them.</summary>
/// <param name="Email">Null for guests.</param>
/// <param name="Providers">The ways in which they can sign in.</param>
public sealed record FirebaseUser(string Uid, string? Email, string? DisplayName, IReadOnlyList<string> Providers);
