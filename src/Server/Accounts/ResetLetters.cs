using Marivel.Server.Letters;
using Marivel.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Marivel.Server.Accounts;

/// <summary>Sends letters for new passwords, so rarely that nobody can fill somebody else's letter box.</summary>
internal sealed class ResetLetters(LetterCarrier carrier, Database database, TimeProvider time)
{
    private static readonly TimeSpan pause = TimeSpan.FromMinutes(1);

    /// <summary>Whether it was mailed. Who asks again at once hears it of the letter that they have.</summary>
    public async Task<bool> Send(Letter letter, Account account)
    {
        var now = time.GetUtcNow().UtcDateTime;
        var (before, after) = (now - pause, now + pause);
        var own = database.Users.Where(each => each.Id == account.Id);
        if (await own.Where(each => each.LetterAt == null || each.LetterAt <= before || each.LetterAt > after)
            .ExecuteUpdateAsync(each => each.SetProperty(static one => one.LetterAt, now)) == 0)
            return await own.Select(static each => each.WasMailed).FirstOrDefaultAsync();
        var isMailed = await carrier.Send(letter);
        await own.ExecuteUpdateAsync(each => each.SetProperty(static one => one.WasMailed, isMailed));
        return isMailed;
    }
}
