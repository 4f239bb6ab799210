using System.Text.Json.Serialization;

namespace Marivel.Game.Online;

/// <summary>Whoever is signed in, as the accounts' service knows them.</summary>
/// <param name="Email">Null for guests.</param>
/// <param name="Providers">The ways in which they can sign in.</param>
public sealed record FirebaseUser([property: JsonRequired] string Uid, string? Email, string? DisplayName, [property: JsonRequired] IReadOnlyList<string> Providers);
