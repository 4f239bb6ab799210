namespace Marivel.Game.Rewards;

/// <summary>A code as the server knows it. The game only checks them.</summary>
/// <param name="From">The first day of each year on which it holds, such as 02-29; always, if there is none.</param>
public sealed record AuthoredCode(IReadOnlyList<AuthoredCode.Gift>? Gives, IReadOnlyDictionary<string, string>? Reply, string? From, string? Until)
{
    private const string File = "Server/Codes";

    private static Dictionary<string, AuthoredCode> All => Assets.Load<Dictionary<string, AuthoredCode>>(File)!;

    public static AuthoredCode? Of(string word) => All.GetValueOrDefault(word);

    public bool Covers(DateTime first, DateTime last) =>
        string.CompareOrdinal(From ?? "", $"{first:MM-dd}") <= 0 && (Until is null || string.CompareOrdinal(Until, $"{last:MM-dd}") >= 0);

    private IEnumerable<string> Faults()
    {
        var gives = Gives ?? [];
        if (gives.Count == 0 || gives.Any(static gift => CodeGift.Of(gift.Type)?.Exists(gift.Quantity) != true))
            yield return "must bring something that exists";
        if (gives.Any(static gift => gift is { Type: "COINS", Quantity: CoinsGift.RestoresHouse or CoinsGift.MakesPremium or CoinsGift.EmptiesPurses }))
            yield return "brings a sum that means something else";
        if (gives.Count(static gift => gift.Type == "WISPPET") > 1)
            yield return "brings two pets, each of which wants to be seen alone";
        if (Language.All.Any(language => language.IsOffered && Reply?.ContainsKey(language.Code) != true))
            yield return "needs a reply in each language";
    }

    /// <param name="Type">The name of a <see cref="CodeGift"/>.</param>
    public sealed record Gift(string Type, int Quantity);

    private sealed class Check() : DataCheck(static () =>
        from code in AuthoredCode.All
        from fault in code.Value.Faults()
        select $"{DataCheck.Place(AuthoredCode.File, code.Key)}: {code.Key} {fault}.");
}
