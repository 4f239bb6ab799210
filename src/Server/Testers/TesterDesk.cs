using System.Security.Cryptography;
using System.Text;
using Marivel.Server.Accounts;
using Marivel.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Marivel.Server.Testers;

/// <summary>Knows who may test. A device's id is no secret: what counts is the token for the key from its letter.</summary>
internal sealed class TesterDesk(ServerSettings settings, Database database, TimeProvider time)
{
    private const int MostGuesses = 5;
    private const int MostTriesADay = 20;
    private const int LongestId = 100;
    private const string RoutesOn = "%!\"";
    private static readonly TimeSpan keyHolds = TimeSpan.FromMinutes(15);

    private string? known;

    /// <summary>The tester's who asks.</summary>
    public string Device => known ?? throw new InvalidOperationException("No tester asks.");

    private DateTime Now => time.GetUtcNow().UtcDateTime;

    /// <summary>The key for the letter; null for whoever isn't on the list.</summary>
    public async Task<string?> Enrol(IFormCollection form)
    {
        var (id, email) = ($"{form["uniqueDeviceId"]}", $"{form["mailAddress"]}");
        if (!IsOurs(form) || id is "" or { Length: > LongestId } || !Credentials.IsAddress(email) || !IsWelcome(email) || !await TryToday(email))
            return null;
        var device = await database.Set<TestersDevice>().FindAsync(id);
        if (device is null)
            database.Add(device = new TestersDevice { Id = id });
        device.Description = $"{form["deviceDescription"]}";
        device.OS = $"{form["OS"]}";
        device.ResH = $"{form["resH"]}";
        device.ResW = $"{form["resW"]}";
        device.Aspect = $"{form["aspect"]}";
        device.Framerate = float.TryParse(form["framerate"], System.Globalization.CultureInfo.InvariantCulture, out var framerate) ? framerate : 0;
        device.Key = $"{RandomNumberGenerator.GetInt32(1_000_000):000000}";
        device.KeySentTo = email;
        device.KeyEndsAt = Now + keyHolds;
        device.Guesses = 0;
        await database.SaveChangesAsync();
        return device.Key;
    }

    /// <summary>A new token for the right key. Each guess is counted before it is looked at, so that many at once are no more than one after the other.</summary>
    public async Task<string?> Verify(IFormCollection form)
    {
        var (id, key, now) = ($"{form["uniqueDeviceId"]}", $"{form["key"]}", Now);
        var device = database.Set<TestersDevice>().Where(device => device.Id == id && device.Key != null && device.KeyEndsAt > now && device.Guesses < MostGuesses);
        var email = await device.Select(static each => each.KeySentTo).FirstOrDefaultAsync();
        if (!IsOurs(form)
            || email is null
            || !await TryToday(email)
            || await device.ExecuteUpdateAsync(static each => each.SetProperty(static one => one.Guesses, static one => one.Guesses + 1)) == 0)
            return null;
        var token = Convert.ToHexString(RandomNumberGenerator.GetBytes(32));
        var proved = await database.Set<TestersDevice>().Where(each => each.Id == id && each.Key == key && each.KeySentTo == email).ExecuteUpdateAsync(each => each
            .SetProperty(static one => one.Key, (string?)null)
            .SetProperty(static one => one.Email, email)
            .SetProperty(static one => one.Token, HashOf(token)));
        if (proved == 0)
            return null;
        await DayOf(email).ExecuteUpdateAsync(static each => each.SetProperty(static one => one.Tries, static one => one.Tries - 1));
        return token;
    }

    public async Task<bool> Knows(IFormCollection form)
    {
        var (id, token) = ($"{form["deviceUniqueIdentifier"]}", HashOf($"{form["token"]}"));
        var email = await database.Set<TestersDevice>().Where(device => device.Id == id && device.Token == token).Select(static device => device.Email).FirstOrDefaultAsync();
        if (email is null || !IsWelcome(email))
            return false;
        known = id;
        return true;
    }

    public static bool IsOurs(IFormCollection form) => form["idGame"] == ThisGame.Id;

    private bool IsWelcome(string email) => settings.Testers is [] ? settings.EndsWithInput : EntryOf(email) is not null;

    /// <summary>What on the list lets an address in, rather itself than its domain. Mail servers hand "me%elsewhere@here" on to elsewhere, so nobody has such an address here.</summary>
    private string? EntryOf(string email) => email.AsSpan().ContainsAny(RoutesOn) ? null
        : settings.Testers.FirstOrDefault(each => email.Equals(each, StringComparison.OrdinalIgnoreCase))
        ?? settings.Testers.FirstOrDefault(each => email.EndsWith($"@{each.TrimStart('@')}", StringComparison.OrdinalIgnoreCase));

    /// <summary>False once it was too much for a day.</summary>
    private async Task<bool> TryToday(string email)
    {
        var now = Now;
        var (yesterday, tomorrow) = (now.AddDays(-1), now.AddDays(1));
        await DayOf(email).Where(day => day.Since <= yesterday || day.Since > tomorrow)
            .ExecuteUpdateAsync(each => each.SetProperty(static one => one.Since, now).SetProperty(static one => one.Tries, 0));
        if (!await DayOf(email).AnyAsync())
            await Begin(email, now);
        return await DayOf(email).Where(static day => day.Tries < MostTriesADay)
            .ExecuteUpdateAsync(static each => each.SetProperty(static one => one.Tries, static one => one.Tries + 1)) == 1;
    }

    private async Task Begin(string email, DateTime now)
    {
        var day = database.Add(new TestersDay { Email = CountedAs(email), Since = now });
        try
        {
            await database.SaveChangesAsync();
        }
        catch (DbUpdateException) when (DayOf(email).Any())
        {
            // Another request was faster.
        }
        day.State = EntityState.Detached;
    }

    private IQueryable<TestersDay> DayOf(string email)
    {
        var address = CountedAs(email);
        return database.Set<TestersDay>().Where(day => day.Email == address);
    }

    /// <summary>Strangers can invent any number of a domain's addresses, so these are counted together.</summary>
    private string CountedAs(string email) => (EntryOf(email) ?? email).ToUpperInvariant();

    private static byte[] HashOf(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));
}
