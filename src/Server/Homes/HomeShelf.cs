using GraphQL;
using Marivel.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Marivel.Server.Homes;

/// <summary>Reads and writes homes. Each change is one statement, so that it holds with any number of servers.</summary>
internal sealed class HomeShelf(Database database, WritingTurn writing, TimeProvider time)
{
    /// <param name="withRaw">The save is large, and most callers only want to know whether it has changed.</param>
    public async Task<User?> Find(string account, bool withRaw)
    {
        var found = await Of(account)
            .Select(home => new { home.Name, home.Email, home.DeviceId, home.Avatar, Raw = withRaw ? home.Raw : null, home.Revision })
            .FirstOrDefaultAsync();
        return found is null ? null
            : new User(account, found.Name, found.Email, found.DeviceId, found.Avatar, found.Raw is null ? null : new PackedHome(found.Raw), null, found.Revision);
    }

    /// <summary>Whether an account still has a home, as it was then or newer.</summary>
    public Task<bool> Keeps(string account, int revision) => Of(account).AnyAsync(home => home.Revision >= revision && home.EndsAt == null);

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
        var next = 1 + (revision > 0 ? revision : await database.Users.Where(each => each.Id == account).Select(static each => each.LastRevision).FirstOrDefaultAsync());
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
        if (days <= 0)
        {
            await database.Users.Where(each => each.Id == account && database.Set<Home>().Any(home => home.AccountId == account && home.Revision > 0))
                .ExecuteUpdateAsync(each => each.SetProperty(static one => one.LastRevision, one => database.Set<Home>().First(home => home.AccountId == one.Id).Revision));
        }
        await (days <= 0 ? Of(account).ExecuteDeleteAsync() : Of(account).ExecuteUpdateAsync(home => home.SetProperty(static each => each.EndsAt, end)));
        return true;
    }

    public Task DeleteEnded()
    {
        var now = time.GetUtcNow().UtcDateTime;
        return database.Set<Home>().Where(home => home.EndsAt <= now).ExecuteDeleteAsync();
    }

    private IQueryable<Home> Of(string account) => database.Set<Home>().Where(home => home.AccountId == account);
}
