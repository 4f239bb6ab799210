using GraphQL;
using Marivel.Server.Accounts;
using Marivel.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Marivel.Server.Homes;

/// <summary>Reads and writes homes. Each change is one statement, so that it holds with any number of servers.</summary>
internal sealed class HomeShelf(Database database, WritingTurn writing, Guests guests, TimeProvider time)
{
    private static readonly DateTimeOffset start = new(2024, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>In seconds, so that no number comes again after an older copy of the database was put back: a machine would take the new home for the one it knew.</summary>
    private int Now => (int)(time.GetUtcNow() - start).TotalSeconds;

    /// <param name="withRaw">The save is large, and most callers only want to know whether it has changed.</param>
    public async Task<User?> Find(string account, bool withRaw)
    {
        var found = await Of(account)
            .Select(home => new { home.Name, home.Email, home.DeviceId, home.Avatar, Raw = withRaw ? home.Raw : null, home.Revision })
            .FirstOrDefaultAsync();
        return found is null ? null
            : new User(account, found.Name, found.Email, found.DeviceId, found.Avatar, found.Raw is null ? null : new PackedHome(found.Raw), null, found.Revision);
    }

    /// <summary>Whether an account to which its player can come back still has a home, as it was then or newer. One that was made after it had gone is another one.</summary>
    public Task<bool> Keeps(string account, int revision) => Of(account).AnyAsync(home =>
        home.Revision >= revision && home.EndsAt == null
        && database.Users.Any(each => each.Id == account && each.LastRevision < revision)
        && !guests.All.Any(each => each.Id == account));

    /// <summary>False if there is one already, which stays as it is.</summary>
    public async Task<bool> Create(string account, NewUser payload)
    {
        if (await Of(account).AnyAsync())
            return false;
        database.Add(new Home { AccountId = account, Name = payload.Name, Email = payload.Email, DeviceId = payload.DeviceId });
        try
        {
            await database.SaveChangesAsync();
            return true;
        }
        catch (DbUpdateException)
        {
            if (!await Of(account).AnyAsync())
                throw;
            return false;
        }
    }

    /// <summary>Writes only onto the revision that the device has seen, and answers the next one.</summary>
    public async Task<int> Write(string account, UserData payload, int revision)
    {
        var raw = Packed.Pack(payload.Raw);
        using var turn = await writing.Wait();
        var last = revision > 0 ? revision : await database.Users.Where(each => each.Id == account).Select(static each => each.LastRevision).FirstOrDefaultAsync();
        var next = Math.Max(last + 1, Now);
        var written = await Of(account).Where(home => home.Revision == revision).ExecuteUpdateAsync(home => home
            .SetProperty(static each => each.Name, payload.Name)
            .SetProperty(static each => each.Email, payload.Email)
            .SetProperty(static each => each.DeviceId, payload.DeviceId)
            .SetProperty(static each => each.Avatar, payload.Avatar)
            .SetProperty(static each => each.Raw, raw)
            .SetProperty(static each => each.Revision, next));
        if (written == 1)
            return next;
        throw await Of(account).AnyAsync()
            ? new ExecutionError("Another device has saved since.") { Code = "STALE" }
            : new ExecutionError("This account has no record yet.") { Code = "NO_RECORD" };
    }

    /// <summary>True also when nothing is left to delete.</summary>
    public async Task<bool> Delete(string account, int days)
    {
        var end = time.GetUtcNow().UtcDateTime.AddDays(days);
        await (days > 0 ? Of(account).ExecuteUpdateAsync(home => home.SetProperty(static each => each.EndsAt, end)) : Delete(Of(account)));
        return true;
    }

    public Task DeleteEnded()
    {
        var now = time.GetUtcNow().UtcDateTime;
        return Delete(database.Set<Home>().Where(home => home.EndsAt <= now));
    }

    /// <summary>Each account notes first how far its home has counted. A home that somebody writes to meanwhile stays until that is noted, too.</summary>
    private async Task Delete(IQueryable<Home> homes)
    {
        do
        {
            await database.Users.Where(account => homes.Any(home => home.AccountId == account.Id && home.Revision > 0)).ExecuteUpdateAsync(account =>
                account.SetProperty(static each => each.LastRevision, each => homes.First(home => home.AccountId == each.Id).Revision));
            await homes.Where(home => home.Revision == 0 || database.Users.Any(account => account.Id == home.AccountId && account.LastRevision == home.Revision))
                .ExecuteDeleteAsync();
        }
        while (await homes.AnyAsync());
    }

    private IQueryable<Home> Of(string account) => database.Set<Home>().Where(home => home.AccountId == account);
}
