using Marivel.Game.Online;

namespace Marivel.Game.Rewards;

/// <summary>Sorts the codes that players type.</summary>
public static class ZellNetActions
{
    private const string ClaimPath = "/api/claim-reward";

    /// <summary>What there is to say to a code. Only words that the game doesn't know itself are sent.</summary>
    public static async Task<string> Answer(string typed)
    {
        var known = KnownWords.All;
        if (known.Secrets.FirstOrDefault(each => each.Secret.Equals(typed, StringComparison.OrdinalIgnoreCase)) is { } secret)
        {
            TLAnalyticsAdapter.SendEvent("Secret:_" + typed);
            return L(secret.Answer);
        }
        if (known.Cheats.Contains(typed))
        {
            MVAnalytics.Send("Cheater", new Dictionary<string, object> { ["Code"] = typed });
            return L("Code_Cheater");
        }
        return await Claim(typed) switch
        {
            null => L("Code_Closed"),
            { Game: var game, Reply: var reply } when game == KeysFile.ProjectName => reply,
            { Game: var other } => L("Code_OtherGame", other),
        };
    }

    /// <summary>Null without an answer that can be read.</summary>
    private static async Task<Reward?> Claim(string code)
    {
        if (await WebService.Find() is not { } service)
            return null;
        var answer = await HttpRequestCore.Post(new Uri(service, ClaimPath).AbsoluteUri, new Dictionary<string, string>
        {
            ["uuid"] = Device.Current.Id,
            ["reward"] = code,
            ["gameName"] = KeysFile.ProjectName,
        });
        return answer.Error is null ? Json.Read<Reward>(answer.Text) : null;
    }

    /// <param name="Game">The one that the code belongs to.</param>
    private sealed record Reward(string Game, string Reply);
}
