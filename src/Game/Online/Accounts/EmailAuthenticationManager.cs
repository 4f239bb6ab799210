namespace Marivel.Game.Online;

/// <summary>Accounts with an address and a password.</summary>
public static class EmailAuthenticationManager
{
    /// <summary>Creates an account and signs in to it.</summary>
    public static Task<AuthError> CreateUserWithEmailAndPasswordAsync(string email, string password, string displayName, CancellationToken stop = default) =>
        FirebaseManager.Enter("/auth/sign-up", new { email, password }, displayName, stop);

    public static Task<AuthError> SignInWithEmailAndPasswordAsync(string email, string password, CancellationToken stop = default) =>
        FirebaseManager.Enter("/auth/sign-in", new { email, password }, stop: stop);

    /// <summary>Asks whether an address is free for a new account, without creating or entering any.</summary>
    public static async Task<AuthError> IsFree(string email, string password) => (await ServiceCall.Post("/auth/sign-in", new { email, password })).Error switch
    {
        AuthError.UnknownAddress => AuthError.None,
        AuthError.None or AuthError.WrongPassword or AuthError.OtherCredentials => AuthError.AddressInUse,
        var other => other,
    };

    /// <summary>Lets whoever is signed in also come in this way.</summary>
    public static Task<AuthError> LinkWithEmailAndPassword(string email, string password) => FirebaseManager.Change("/auth/link", new { email, password });
}
