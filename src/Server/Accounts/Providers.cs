/*
 * Turns a provider's ID token into an AccountElsewhere, or null if it can't be accepted. Read
 * finds the provider in the settings, checks the token against the keys that the provider
 * publishes, and only then takes claims from it. The result gives the same login in two forms:
 * Login for UserManager, LoginOf as a database row.
 */
using System.Collections.Concurrent;
using Microsoft.AspNetCore.Identity;
using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Protocols;
using Microsoft.IdentityModel.Protocols.OpenIdConnect;
using Microsoft.IdentityModel.Tokens;

namespace Marivel.Server.Accounts;

/// <summary>Who else may vouch for players, and how their tokens are told from forged ones.</summary>
internal sealed class Providers(ServerSettings settings, ILogger<Providers> log)
{
    /// <summary>
    /// Kept by provider id, because a ConfigurationManager holds on to the document that it has
    /// fetched; a new one for each token would fetch it again.
    /// </summary>
    private readonly ConcurrentDictionary<string, ConfigurationManager<OpenIdConnectConfiguration>> published = new();
    private readonly JsonWebTokenHandler reader = new() { MapInboundClaims = false };

    /// <summary>Null for an unknown provider and for a token that it has not made for this game.</summary>
    public async Task<AccountElsewhere?> Read(ProviderCredentials given)
    {
        if (given is not { ProviderId: { } id, IdToken: { } token } || settings.Providers.GetValueOrDefault(id) is not { } provider)
            return null;
        // Issuer and signing keys come from the provider's document, and expiry is checked by
        // default. A token made for another client id fails on its audience. Failure comes back as
        // IsValid, not as an exception.
        var checkedToken = await reader.ValidateTokenAsync(token, new TokenValidationParameters
        {
            ConfigurationManager = published.GetOrAdd(id, _ => Published(provider.Issuer)),
            ValidAudience = provider.ClientId,
        });
        if (!checkedToken.IsValid)
        {
            log.LogWarning("A token of {Provider} was refused: {Reason}", id, checkedToken.Exception?.GetType().Name);
            return null;
        }
        var told = (JsonWebToken)checkedToken.SecurityToken;
        // JSON true reads as "True", a string as "true"; with false or no claim the address is
        // dropped.
        var isTheirs = told.TryGetPayloadValue<object>("email_verified", out var verified) && verified?.ToString() is "True" or "true";
        return new AccountElsewhere(id, told.Subject, isTheirs ? Text(told, "email") : null, Text(told, "name"));
    }

    private static string? Text(JsonWebToken token, string name) => token.TryGetPayloadValue<string>(name, out var text) && text != "" ? text : null;

    /// <summary>
    /// Plain HTTP is accepted only from a loopback issuer.
    /// </summary>
    private static ConfigurationManager<OpenIdConnectConfiguration> Published(Uri issuer) => new(
        $"{issuer.OriginalString.TrimEnd('/')}/.well-known/openid-configuration",
        new OpenIdConnectConfigurationRetriever(),
        new HttpDocumentRetriever { RequireHttps = !issuer.IsLoopback });
}

/// <param name="Email">Only one that the provider knows to be theirs.</param>
internal sealed record AccountElsewhere(string Provider, string Id, string? Email, string? Name)
{
    public UserLoginInfo Login => new(Provider, Id, Provider);

    public IdentityUserLogin<string> LoginOf(Account account) => new() { LoginProvider = Provider, ProviderKey = Id, ProviderDisplayName = Provider, UserId = account.Id };
}
