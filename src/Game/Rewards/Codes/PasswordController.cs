using Marivel.Game.Online;

namespace Marivel.Game.Rewards;

/// <summary>Gives players what their codes bring, once.</summary>
public static class PasswordController
{
    private const string UsedKey = "CodesUsed";

    private static Preferences Preferences => Device.Current.Preferences;

    /// <summary>In lower case.</summary>
    private static string[] Used => Preferences.GetText(UsedKey).Split(',', StringSplitOptions.RemoveEmptyEntries);

    public static bool IsUsed(string code) => Used.Contains(code.ToLowerInvariant());

    /// <summary>Either all of it is in the save when this returns, or nothing is and the code stays good.</summary>
    public static CodeAnswer Accept(RewardResponse reward, string code)
    {
        if (reward.Game != KeysFile.ProjectName || IsUsed(code))
            return new CodeAnswer(L("Code_Used"));
        var gifts = reward.Bundles!.Select(static bundle => (Gift: CodeGift.Of(bundle.RewardType ?? ""), bundle.Quantity)).ToList();
        if (gifts.Exists(static each => each.Gift?.Exists(each.Quantity) != true))
        {
            Log.Error($"The code {code} brings something that this version doesn't have.");
            return CodeAnswer.Wrong;
        }
        if (gifts.Select(static each => each.Gift!.Obstacle(each.Quantity)).FirstOrDefault(static obstacle => obstacle is not null) is { } reason)
            return new CodeAnswer(reason);
        // The rest of a code still comes. One that brings nothing else stays good.
        if (gifts.RemoveAll(static each => each.Gift!.IsOwned(each.Quantity)) > 0 && gifts.Count == 0)
            return new CodeAnswer(L("Code_Used"));
        var reveal = new PrizeReveal();
        foreach (var (gift, quantity) in gifts)
            gift!.Give(quantity, reveal);
        Preferences.Set(UsedKey, $"{Preferences.GetText(UsedKey)}{code.ToLowerInvariant()},");
        // The answer may come long after the last click, and the home may have been sent meanwhile.
        CloudLink.IsPlayed = true;
        // Both are on the disk together: pulling the plug neither loses a present nor doubles it.
        SaveManager.Serialize();
        return new CodeAnswer(reward.Reply ?? "", IsRight: true, reveal.Show);
    }
}

/// <summary>What there is to say to a code.</summary>
/// <param name="Show">Shows what it has brought. It must be called, or the counters don't know of new money.</param>
public sealed record CodeAnswer(string Text, bool IsRight = false, Action? Show = null)
{
    public static CodeAnswer Wrong => new(L("Code_Wrong"));
}
