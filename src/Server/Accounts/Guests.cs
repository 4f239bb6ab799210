using Marivel.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Marivel.Server.Accounts;

/// <summary>Players without an address, a password or an account elsewhere. Nobody can come back to theirs from another machine, so it goes when they stay away.</summary>
internal sealed class Guests(Database database, TimeProvider time)
{
    private const int DaysToStayAway = 30;

    public IQueryable<Account> All =>
        database.Users.Where(account => account.Email == null && account.PasswordHash == null && !database.UserLogins.Any(login => login.UserId == account.Id));

    /// <summary>Each visit begins with a new token.</summary>
    public async Task Note(Account account)
    {
        var now = time.GetUtcNow().UtcDateTime;
        if (account is { Email: null, PasswordHash: null })
            await database.Users.Where(each => each.Id == account.Id).ExecuteUpdateAsync(each => each.SetProperty(static one => one.SeenAt, now));
    }

    public async Task DeleteGone()
    {
        var now = time.GetUtcNow().UtcDateTime;
        var since = now.AddDays(-DaysToStayAway);
        // Of some it isn't known yet, so their month begins now.
        await All.Where(static guest => guest.SeenAt == null).ExecuteUpdateAsync(each => each.SetProperty(static one => one.SeenAt, now));
        await All.Where(guest => guest.SeenAt < since).ExecuteDeleteAsync();
    }
}
