namespace Marivel.Game.Online;

/// <summary>Lets the player sign in at a provider whose accounts others keep. Desktops bring none by themselves.</summary>
public interface IPlatformSignIn
{
    /// <returns>What proves it to the game's own service; null if the player gave up.</returns>
    Task<string?> SignIn(string clientId, CancellationToken stop);
}

/// <summary>Google accounts. Without a client id or something that signs in there, nobody sees any of it.</summary>
public static class GoogleAuthenticationManager
{
    private static readonly PerDevice<Place> place = new(static () => new Place());

    public static IPlatformSignIn? Platform
    {
        get => place.Value.Platform;
        set => place.Value.Platform = value;
    }

    public static bool IsOffered => Platform is not null && KeysFile.GoogleWebClientId != "";

    public static Task<AuthError> SignInWithGoogle(CancellationToken stop) => With(stop, static body => FirebaseManager.Enter("/auth/provider", body));

    /// <summary>Lets whoever is signed in also come in this way.</summary>
    public static Task<AuthError> LinkGoogleAccount() => With(CancellationToken.None, static body => FirebaseManager.Change("/auth/link", body));

    private static async Task<AuthError> With(CancellationToken stop, Func<object, Task<AuthError>> ask) =>
        await Platform!.SignIn(KeysFile.GoogleWebClientId, stop) is { } idToken
            ? await ask(new { providerId = AuthProvidersManager.IdOf(ProvidersID.Google), idToken })
            : AuthError.Cancelled;

    private sealed class Place
    {
        public IPlatformSignIn? Platform { get; set; }
    }
}
