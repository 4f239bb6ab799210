/*
 * Lets players in by password, as a guest, through a provider or with a refresh token. New
 * accounts go through book.Create, typed passwords through book.Check, and both results go to
 * book.Admit, where null means no error. A known provider login and a good refresh token need no
 * such check and go straight to book.Tokens.
 */
using Marivel.Server.Safety;
using Marivel.Server.Storage;
using Microsoft.AspNetCore.Authentication.BearerToken;
using Microsoft.AspNetCore.Identity;
using Microsoft.Extensions.Options;

namespace Marivel.Server.Accounts;

/// <summary>The ways to an account. Each answers with new tokens.</summary>
internal sealed class SignInPaths : IPaths
{
    public void Map(IEndpointRouteBuilder routes)
    {
        var paths = routes.MapGroup("/auth").ForAttempts();
        paths.MapPost("/sign-up", SignUp);
        paths.MapPost("/sign-in", SignIn);
        paths.MapPost("/guest", Guest);
        paths.MapPost("/provider", Provider);
        paths.MapPost("/refresh", Refresh);
    }

    private static async Task<IResult> SignUp(Credentials typed, AccountBook book)
    {
        if (typed.Fault is { } fault)
            return fault.Answer;
        var account = new Account { Email = typed.Email };
        // Fault was null, so neither field is empty and the "!" holds.
        return await book.Admit(account, await book.Create(account, typed.Password!));
    }

    private static async Task<IResult> SignIn(Credentials typed, AccountBook book, UserManager<Account> accounts)
    {
        if (typed.Fault is { } fault)
            return fault.Answer;
        if (await accounts.FindByEmailAsync(typed.Email!) is not { } account)
            return AccountError.UserNotFound.Answer;
        return await book.Admit(account, await book.Check(account, typed.Password!));
    }

    private static async Task<IResult> Guest(AccountBook book)
    {
        // With no address, password or login, it is what Guests counts as a guest and deletes
        // after a long absence.
        var account = new Account();
        return await book.Admit(account, await book.Create(account));
    }

    private static async Task<IResult> Provider(ProviderCredentials given, Providers providers, AccountBook book, UserManager<Account> accounts, Database database)
    {
        if (await providers.Read(given) is not { } there)
            return AccountError.Failure.Answer;
        // Must come before the look at the address: a returning player's own account may have that
        // address, and they would be refused as DifferentCredentials.
        if (await accounts.FindByLoginAsync(there.Provider, there.Id) is { } known)
            return await book.Tokens(known);
        // A shared address alone doesn't join accounts. Its owner can sign in the old way and link
        // the provider then.
        if (there.Email is not null && await accounts.FindByEmailAsync(there.Email) is not null)
            return AccountError.DifferentCredentials.Answer;
        var account = new Account { Email = there.Email, EmailConfirmed = there.Email is not null, DisplayName = there.Name };
        // Add only tracks the row until a later save, so the account needn't be in the database
        // yet, as it must for AddLoginAsync.
        database.UserLogins.Add(there.LoginOf(account));
        return await book.Admit(account, await book.Create(account));
    }

    private static async Task<IResult> Refresh(Renewal renewal, AccountBook book, SignInManager<Account> signIn, IOptionsMonitor<BearerTokenOptions> options, TimeProvider time)
    {
        // A missing or unreadable token gives a null ticket, and comparing its null expiry is
        // false, so it ends as 401. The stamp check also refuses tokens from before a password
        // change.
        var ticket = options.Get(IdentityConstants.BearerScheme).RefreshTokenProtector.Unprotect(renewal.RefreshToken);
        return ticket?.Properties.ExpiresUtc > time.GetUtcNow() && await signIn.ValidateSecurityStampAsync(ticket.Principal) is { } account
            ? await book.Tokens(account)
            : Results.Unauthorized();
    }

    private sealed record Renewal(string? RefreshToken);
}
