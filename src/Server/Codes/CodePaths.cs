/*
 * Answers the game's requests to redeem words and to list sibling games. Both claim paths read the
 * word from "reward" and the player from "uuid", leave the decision to GiftCounter, and answer
 * with status 200 even when there is no gift; the body tells the outcome. They differ in the shape
 * of that body, and only ClaimOfFamily names the sibling game that a word belongs to.
 */
using Marivel.Server.Letters;
using Marivel.Server.Safety;

namespace Marivel.Server.Codes;

/// <summary>Gifts for words, and the sibling games.</summary>
internal sealed class CodePaths : IPaths
{
    /// <summary>
    /// Looked for at each request, so a file that is added while the server runs is served from
    /// then on.
    /// </summary>
    private const string GamesFile = "games.json";

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapPost("/api/claimV2", Claim).ForAttempts();
        routes.MapPost("/api/claim-reward", ClaimOfFamily).ForAttempts();
        routes.MapPost("/api/game", Games);
    }

    private static async Task<IResult> Claim(HttpContext context, GiftCounter counter)
    {
        // A missing field becomes "", and an empty uuid gets no gift. Unknown, closed, used-up and
        // sibling words look the same in this answer.
        var form = await context.ReadForm();
        // The game escapes the word once more than forms do.
        var gift = await counter.Claim(Uri.UnescapeDataString($"{form["reward"]}"), $"{form["uuid"]}");
        return gift is null
            ? Results.Ok(new { success = 0, reply = "", message = "Unknown", game = ThisGame.Name })
            : Results.Ok(new { success = 1, reply = ReplyTo(context, gift), message = "", game = ThisGame.Name, bundles = BundlesOf(gift) });
    }

    /// <summary>Tells, too, which sibling game a word belongs to.</summary>
    private static async Task<IResult> ClaimOfFamily(HttpContext context, GiftCounter counter, Authored<GiftCode> codes, TimeProvider time)
    {
        var form = await context.ReadForm();
        var (word, created) = ($"{form["reward"]}", time.GetUtcNow().ToString("yyyy-MM-dd HH:mm:ss.fffffff", System.Globalization.CultureInfo.InvariantCulture));
        // Comes before the counter, which returns null for a sibling's word, so that it would end
        // as "unknown". No claim is stored for it.
        if (codes.Find(word) is { Game: { } sibling })
            return Results.Ok(new { slug = Slug(sibling), game = sibling, token = word, status = "elsewhere", created, reply = "", bundles = Array.Empty<object>() });
        return await counter.Claim(word, $"{form["uuid"]}") is { } gift
            ? Results.Ok(
                new { slug = Slug(ThisGame.Name), game = ThisGame.Name, token = word, status = "claimed", created, reply = ReplyTo(context, gift), bundles = BundlesOf(gift) })
            : Results.Ok(new { slug = "", game = "", token = word, status = "unknown", created, reply = "", bundles = Array.Empty<object>() });
    }

    /// <summary>Whoever runs a server lists them in its folder; none come with it.</summary>
    private static IResult Games(ServerSettings settings) =>
        Path.Combine(settings.Folder, GamesFile) is var file && File.Exists(file) ? Results.File(file, "application/json") : Results.Ok(new { games = Array.Empty<object>() });

    /// <summary>
    /// "Two Words" becomes "twowords".
    /// </summary>
    private static string Slug(string game) => game.ToLowerInvariant().Replace(" ", "");

    /// <summary>
    /// Falls back from the player's language to the first reply there is, then to "".
    /// </summary>
    private static string ReplyTo(HttpContext context, GiftCode gift) =>
        gift.Reply.GetValueOrDefault(Wording.For(context.Request).Language) ?? gift.Reply.Values.FirstOrDefault("");

    private static object[] BundlesOf(GiftCode gift) =>
        [.. gift.Gives.Select(static each => new { reply = "", quantity = each.Quantity, reward_type = each.Type, reward_name = "" })];
}
