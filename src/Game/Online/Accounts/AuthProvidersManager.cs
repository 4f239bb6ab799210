namespace Marivel.Game.Online;

/// <summary>The ways in which somebody can sign in.</summary>
public enum ProvidersID
{
    Email = 0,
    Google = 1,
    Apple = 2,
}

/// <summary>Knows in which ways whoever is signed in can come in, and takes one away.</summary>
public static class AuthProvidersManager
{
    public static int GetAllProviders() => FirebaseManager.User?.Providers.Count ?? 0;

    public static bool CheckIfProviderIsLogged(ProvidersID provider) => FirebaseManager.User?.Providers.Contains(IdOf(provider)) == true;

    /// <summary>The last way in stays.</summary>
    public static Task<AuthError> UnlinkAccountWithProviderId(ProvidersID provider) =>
        GetAllProviders() > 1 ? FirebaseManager.Change("/auth/unlink", new { providerId = IdOf(provider) }) : Task.FromResult(AuthError.Failure);

    internal static string IdOf(ProvidersID provider) => provider switch
    {
        ProvidersID.Google => "google.com",
        ProvidersID.Apple => "apple.com",
        _ => "password",
    };
}
