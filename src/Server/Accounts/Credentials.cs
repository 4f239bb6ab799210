using System.Net.Mail;

namespace Marivel.Server.Accounts;

/// <summary>What a player typed to sign up or in.</summary>
internal sealed record Credentials(string? Email, string? Password)
{
    private const int LongestAddress = 254;

    /// <summary>What is wrong with them at first sight.</summary>
    public AccountError? Fault => this switch
    {
        { Email: null or "" } => AccountError.MissingEmail,
        { Password: null or "" } => AccountError.MissingPassword,
        _ => IsAddress(Email) ? null : AccountError.InvalidEmail,
    };

    public static bool IsAddress(string text) =>
        text.Length <= LongestAddress && MailAddress.TryCreate(text, out var address) && address.Address == text;
}

/// <summary>An account elsewhere, and what its provider says about it.</summary>
internal sealed record ProviderCredentials(string? ProviderId, string? IdToken);
