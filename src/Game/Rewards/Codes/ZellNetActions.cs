namespace Marivel.Game.Rewards;

/// <summary>Sorts the codes that players type.</summary>
public static class ZellNetActions
{
    private static readonly PerRun<Signal<(string Code, string Parameters)>> unknown = new(static () => new Signal<(string, string)>());

    /// <summary>Raised with a code that neither the game nor the server knows, and what was typed after it.</summary>
    public static Signal<(string Code, string Parameters)> Unknown => unknown.Value;

    /// <summary>Only words that the game doesn't know itself are sent.</summary>
    public static async Task<CodeAnswer> Answer(string typed)
    {
        var (code, parameters) = HttpPasswordRequest.Split(typed);
        if (CodeWord.Find(code) is { } word)
        {
            TLAnalyticsAdapter.SendEvent("Cheater");
            word.Act();
            return new CodeAnswer(L("Code_Done"), IsRight: true);
        }
        var known = KnownWords.All;
        if (known.Secrets.FirstOrDefault(each => each.Secret.Equals(typed, StringComparison.OrdinalIgnoreCase)) is { } secret)
        {
            TLAnalyticsAdapter.SendEvent("Secret:_" + typed);
            return new CodeAnswer(L(secret.Answer), IsRight: true);
        }
        if (known.Cheats.Contains(typed))
        {
            MVAnalytics.Send("Cheater", new Dictionary<string, object> { ["Code"] = typed });
            return new CodeAnswer(L("Code_Cheater"));
        }
        if (await HttpPasswordRequest.Claim(code) is not { } claim)
            return new CodeAnswer(L("Code_Closed"));
        if (claim.Bundles is not null)
            return PasswordController.Accept(claim, code);
        if (await HttpPasswordRequest.FindSibling(code) is { } sibling)
            return new CodeAnswer(L("Code_OtherGame", sibling));
        HttpPasswordRequest.CleanParameters(parameters, out var clean);
        Unknown.Raise((code.ToLowerInvariant(), clean));
        return CodeAnswer.Wrong;
    }
}
