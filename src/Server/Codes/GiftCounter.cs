using Marivel.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Marivel.Server.Codes;

/// <summary>Hands out gifts, each once. Who asks again gets the same answer, since the first one may never have arrived.</summary>
internal sealed class GiftCounter(Authored<GiftCode> codes, Database database, TimeProvider time)
{
    private const int LongestId = 100;

    /// <summary>Null for a word that brings this player nothing.</summary>
    public async Task<GiftCode?> Claim(string word, string player)
    {
        if (player is "" or { Length: > LongestId } || codes.Find(word) is not { Game: null } gift)
            return null;
        var code = word.ToUpperInvariant();
        var claims = database.Set<Claim>().Where(claim => claim.Code == code);
        while (!await claims.AnyAsync(claim => claim.Player == player))
        {
            if (!gift.IsOpen(time.GetUtcNow()))
                return null;
            int? number = gift.Limit is null ? null : 1 + await claims.CountAsync();
            if (number > gift.Limit)
                return null;
            database.Add(new Claim { Code = code, Player = player, Number = number, At = time.GetUtcNow().UtcDateTime });
            try
            {
                await database.SaveChangesAsync();
            }
            catch (DbUpdateException) when (claims.Any(claim => claim.Player == player || (number != null && claim.Number == number)))
            {
                // Somebody was faster.
                database.ChangeTracker.Clear();
            }
        }
        return gift;
    }
}
