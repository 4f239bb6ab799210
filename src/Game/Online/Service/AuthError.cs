namespace Marivel.Game.Online;

/// <summary>Why something about an account did not work, by the service's numbers.</summary>
public enum AuthError
{
    /// <summary>The game's own: the account keeps another home than the player has read.</summary>
    OtherHome = -2,

    /// <summary>The game's own: the account of the home that is about to be left may have gone since the player read that it is safe.</summary>
    HomeInDoubt = -1,

    None = 0,
    Failure = 1,
    OtherCredentials = 6,
    AddressInUse = 8,
    NeedsRecentSignIn = 9,
    InvalidAddress = 11,
    WrongPassword = 12,
    TooManyAttempts = 13,
    UnknownAddress = 14,
    AlreadyLinked = 15,
    NoAnswer = 19,
    WeakPassword = 23,
    MissingAddress = 37,
    MissingPassword = 38,
    Cancelled = 58,
}

/// <summary>Puts errors of the accounts' service into words.</summary>
public static class FirebaseErrorHandler
{
    /// <summary>The key of what a player is told.</summary>
    public static string KeyOf(AuthError error) => error switch
    {
        AuthError.OtherHome => WebService.Wording("Cloud_TwoPlaces"),
        AuthError.HomeInDoubt => "CloudWarning_Doubt",
        AuthError.OtherCredentials => "on_other_credentials",
        AuthError.AddressInUse => "on_email_in_use",
        AuthError.NeedsRecentSignIn => "on_needs_recent_login",
        AuthError.InvalidAddress => "on_create_account_invalid_mail",
        AuthError.WrongPassword => "on_wrong_password",
        AuthError.TooManyAttempts => "on_too_many_attempts",
        AuthError.UnknownAddress => "on_account_dont_exist",
        AuthError.AlreadyLinked => "on_already_linked",
        AuthError.NoAnswer => CloudUtils.InternetAvailable ? "server_unavailable" : "internet_connection_error",
        AuthError.WeakPassword => "on_weak_password",
        AuthError.MissingAddress => "on_create_account_mail_empty",
        AuthError.MissingPassword => "on_create_account_empty_pass",
        AuthError.Cancelled => "on_login_canceled",
        AuthError.Failure => "on_login_failed",
        _ => Unknown(error),
    };

    /// <summary>Whether it is about the address that was typed, and not about the password or the service.</summary>
    public static bool IsAboutAddress(AuthError error) =>
        error is AuthError.AddressInUse or AuthError.InvalidAddress or AuthError.UnknownAddress or AuthError.MissingAddress;

    /// <summary>What came of asking for something. Whatever goes wrong on the way, a form that waits for it gets an answer.</summary>
    internal static async Task<AuthError> Of(Func<Task<AuthError>> ask)
    {
        try
        {
            return await ask();
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            return AuthError.NoAnswer;
        }
    }

    /// <summary>Counts what nobody has words for yet.</summary>
    private static string Unknown(AuthError error)
    {
        FirebaseManager.SendEvents("CloudException", ("Exception", error));
        return "on_login_failed";
    }
}
