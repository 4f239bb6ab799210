/*
 * Lets signed-in players read and rename their account, link or unlink ways to sign in, and delete
 * it. The guard on the route group has Caller load the account from the token first; without that,
 * caller.Account throws. Link and Unlink end by handing book.Admit the account with null for
 * success or an error, while Me and Delete answer directly.
 */
using Marivel.Server.Safety;
using Microsoft.AspNetCore.Identity;

namespace Marivel.Server.Accounts;

/// <summary>What players can do with the account they are signed in to.</summary>
internal sealed class AccountPaths : IPaths
{
    private const string Password = "password";

    public void Map(IEndpointRouteBuilder routes)
    {
        var paths = routes.MapGroup("/auth").ForAccounts();
        paths.MapPost("/me", Me);
        // It tells whether an address is taken.
        paths.MapPost("/link", Link).ForAttempts();
        paths.MapPost("/unlink", Unlink);
        paths.MapPost("/delete", Delete);
    }

    private static async Task<IResult> Me(Profile? change, Caller caller, UserManager<Account> accounts)
    {
        var account = caller.Account;
        if (change?.DisplayName is { } name)
        {
            account.DisplayName = name;
            if (!(await accounts.UpdateAsync(account)).Succeeded)
                return AccountError.Failure.Answer;
        }
        return Results.Ok(new { uid = account.Id, email = account.Email, displayName = account.DisplayName, providers = await ProvidersOf(account, accounts) });
    }

    private static async Task<IResult> Link(Linked given, Caller caller, AccountBook book, Providers providers, UserManager<Account> accounts)
    {
        var account = caller.Account;
        if (given.ProviderId is null)
        {
            var typed = new Credentials(given.Email, given.Password);
            // The fault is looked at first, so AddPassword runs only for a plausible pair: a good
            // address with an empty password ends as MissingPassword, 38.
            return await book.Admit(account, typed.Fault ?? await book.AddPassword(account, typed));
        }
        if (await providers.Read(new ProviderCredentials(given.ProviderId, given.IdToken)) is not { } there)
            return AccountError.Failure.Answer;
        // AddLoginAsync refuses a login that an account already has, even if it is this one.
        return await book.Admit(account, (await accounts.AddLoginAsync(account, there.Login)).Succeeded ? null : AccountError.AlreadyLinked);
    }

    private static async Task<IResult> Unlink(Unlinked given, Caller caller, AccountBook book, UserManager<Account> accounts)
    {
        var account = caller.Account;
        var linked = await ProvidersOf(account, accounts);
        // The last way in can't be removed: with only "password" the count is 1 and this fails;
        // with one provider more it is 2 and either may go. Contains also makes sure that
        // RemoveLogin finds a match, since First would throw.
        if (linked.Count < 2 || !linked.Contains(given.ProviderId))
            return AccountError.Failure.Answer;
        var result = given.ProviderId == Password ? await RemovePassword(account, accounts) : await RemoveLogin(account, given.ProviderId, accounts);
        return await book.Admit(account, result.Succeeded ? null : AccountError.Failure);
    }

    /// <summary>Its address can sign up anew.</summary>
    private static Task<IdentityResult> RemovePassword(Account account, UserManager<Account> accounts)
    {
        // Set before the call, because RemovePasswordAsync saves the whole account and so writes
        // these changes together with the missing password.
        account.Email = null;
        account.EmailConfirmed = false;
        return accounts.RemovePasswordAsync(account);
    }

    private static async Task<IdentityResult> RemoveLogin(Account account, string provider, UserManager<Account> accounts)
    {
        // The request names only the provider, but Identity needs the player's key there too.
        var there = (await accounts.GetLoginsAsync(account)).First(login => login.LoginProvider == provider);
        return await accounts.RemoveLoginAsync(account, there.LoginProvider, there.ProviderKey);
    }

    private static async Task<IResult> Delete(Caller caller, UserManager<Account> accounts) =>
        (await accounts.DeleteAsync(caller.Account)).Succeeded ? Results.Ok(new { }) : AccountError.Failure.Answer;

    private static async Task<List<string>> ProvidersOf(Account account, UserManager<Account> accounts) =>
        [.. account.PasswordHash is null ? [] : new[] { Password }, .. (await accounts.GetLoginsAsync(account)).Select(static login => login.LoginProvider)];

    private sealed record Profile(string? DisplayName);

    /// <summary>
    /// A null ProviderId chooses Email and Password; otherwise only ProviderId and IdToken are
    /// read.
    /// </summary>
    private sealed record Linked(string? Email, string? Password, string? ProviderId, string? IdToken);

    private sealed record Unlinked(string ProviderId);
}
