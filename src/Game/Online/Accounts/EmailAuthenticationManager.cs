namespace Marivel.Game.Online;

/// <summary>Accounts with an address and a password.</summary>
public static class EmailAuthenticationManager
{
    /// <summary>Creates an account and signs in to it.</summary>
    public static Task<AuthError> CreateUserWithEmailAndPasswordAsync(string email, string password, string displayName, CancellationToken stop = default) =>
        FirebaseManager.Enter("/auth/sign-up", new { email, password }, displayName, stop);

    public static Task<AuthError> SignInWithEmailAndPasswordAsync(string email, string password, CancellationToken stop = default) =>
        FirebaseManager.Enter("/auth/sign-in", new { email, password }, stop: stop);

    /// <summary>Lets whoever is signed in also come in this way.</summary>
    public static Task<AuthError> LinkWithEmailAndPassword(string email, string password) => FirebaseManager.Change("/auth/link", new { email, password });
}
