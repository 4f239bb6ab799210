namespace Marivel.Server.Accounts;

/// <summary>What the game is told when something about an account can't be done; it has a text for each.</summary>
internal enum AccountError
{
    Failure = 1,
    DifferentCredentials = 6,
    EmailInUse = 8,
    InvalidEmail = 11,
    WrongPassword = 12,
    TooManyAttempts = 13,
    UserNotFound = 14,
    AlreadyLinked = 15,
    WeakPassword = 23,
    MissingEmail = 37,
    MissingPassword = 38,
}

internal static class AccountErrors
{
    extension(AccountError error)
    {
        public IResult Answer => Results.Json(new { error = new { code = (int)error } }, statusCode: StatusCodes.Status400BadRequest);
    }
}
