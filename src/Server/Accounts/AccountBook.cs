using Marivel.Server.Storage;
using Microsoft.AspNetCore.Identity;
using Microsoft.EntityFrameworkCore;

namespace Marivel.Server.Accounts;

/// <summary>Passwords and tokens of accounts, with errors that the game knows.</summary>
internal sealed class AccountBook(UserManager<Account> accounts, SignInManager<Account> signIn, Database database, Guests guests)
{
    /// <summary>The way in, unless something was wrong.</summary>
    public async Task<IResult> Admit(Account account, AccountError? error) => error?.Answer ?? await Tokens(account);

    public async Task<IResult> Tokens(Account account)
    {
        await guests.Note(account);
        return Results.SignIn(await signIn.CreateUserPrincipalAsync(account), authenticationScheme: IdentityConstants.BearerScheme);
    }

    public Task<AccountError?> Create(Account account) => Claim(account, () => accounts.CreateAsync(account));

    public Task<AccountError?> Create(Account account, string password) => Claim(account, () => accounts.CreateAsync(account, password));

    /// <summary>Adds an address and a password to an account that has neither or came from elsewhere.</summary>
    public async Task<AccountError?> AddPassword(Account account, Credentials typed)
    {
        if (await accounts.HasPasswordAsync(account))
            return AccountError.AlreadyLinked;
        account.Email = typed.Email;
        account.EmailConfirmed = false;
        return await Claim(account, () => accounts.AddPasswordAsync(account, typed.Password!));
    }

    /// <summary>Each try is counted before it is looked at, so that many at once are no more than one after the other.</summary>
    public async Task<AccountError?> Check(Account account, string password)
    {
        do
        {
            if (await accounts.IsLockedOutAsync(account))
                return AccountError.TooManyAttempts;
        }
        while (!(await accounts.AccessFailedAsync(account)).Succeeded && await IsThereAnew(account));
        if (!await accounts.CheckPasswordAsync(account, password))
            return AccountError.WrongPassword;
        await database.Users.Where(each => each.Id == account.Id)
            .ExecuteUpdateAsync(static each => each.SetProperty(static one => one.AccessFailedCount, 0).SetProperty(static one => one.LockoutEnd, (DateTimeOffset?)null));
        return null;
    }

    /// <summary>Saves an account with a new address, which only one can have.</summary>
    private async Task<AccountError?> Claim(Account account, Func<Task<IdentityResult>> save)
    {
        if (await IsTaken(account))
            return AccountError.EmailInUse;
        try
        {
            var result = await save();
            return result.Succeeded ? null
                : result.Errors.Any(static error => error.Code == nameof(IdentityErrorDescriber.PasswordTooShort)) ? AccountError.WeakPassword
                : AccountError.Failure;
        }
        catch (DbUpdateException)
        {
            // Somebody else was faster, or it is no matter of addresses.
            if (!await IsTaken(account))
                throw;
            return AccountError.EmailInUse;
        }
    }

    /// <summary>Reads an account that somebody else has changed meanwhile; false if it is deleted.</summary>
    private async Task<bool> IsThereAnew(Account account)
    {
        await database.Entry(account).ReloadAsync();
        return database.Entry(account).State != EntityState.Detached;
    }

    private async Task<bool> IsTaken(Account account)
    {
        var address = accounts.NormalizeEmail(account.Email);
        return address is not null && await database.Users.AnyAsync(other => other.NormalizedEmail == address && other.Id != account.Id);
    }
}
