using System.Globalization;
using Marivel.Game.Online;

namespace Marivel.Game.Rewards;

/// <summary>The list of the other games. It is asked for once a day, and only of a web service that was set up.</summary>
public static class CrossPromotionState
{
    /// <summary>From here on all are worth the same.</summary>
    private const int Preferred = 2;

    private const string GamesPath = "/api/game/", DateFormat = "yyyy-MM-dd HH:mm";
    private const string LastUpdated = "ZELL_CROSS_PROMOTION_LAST_UPDATED", List = "ZELL_CROSS_PROMOTION_JSON_STRING";

    /// <summary>Those of the last list that came whole, without this one.</summary>
    public static IReadOnlyList<ZellGame> Games => WebService.IsOwn ? [] : [.. (Read(Notes.GetText(List)) ?? []).Where(static game => game.Name != KeysFile.ProjectName)];

    private static Preferences Notes => Device.Current.Preferences;

    private static bool IsFresh =>
        DateTime.TryParseExact(Notes.GetText(LastUpdated), DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var last)
        && (Device.Current.Clock.Now - last).TotalDays is >= 0 and <= 1;

    /// <summary>Asks for the list if it is a day old.</summary>
    public static async Task Renew()
    {
        if (WebService.IsOwn || IsFresh || await WebService.Find() is not { } service)
            return;
        var reply = await HttpRequestCore.Post(new Uri(service, GamesPath).AbsoluteUri, new Dictionary<string, string>());
        if (reply.Error is not null || Read(reply.Text) is null)
            return;
        Notes.Set(List, reply.Text);
        Notes.Set(LastUpdated, Device.Current.Clock.Now.ToString(DateFormat, CultureInfo.InvariantCulture));
    }

    /// <summary>So many different games to show off, those that are worth it most in front; none if there are fewer.</summary>
    /// <param name="picture">The address of the picture that they need for it.</param>
    internal static IReadOnlyList<ZellGame> Draw(IReadOnlyList<ZellGame> games, int count, Func<ZellGame, string?> picture)
    {
        var drawn = games.Where(game => game.Promotion > 0 && !string.IsNullOrEmpty(picture(game))).ToArray();
        Device.Current.Random.Shuffle(drawn);
        return drawn.Length < count ? [] : [.. drawn.OrderByDescending(static game => Math.Min(game.Promotion, Preferred)).Take(count)];
    }

    private static IReadOnlyList<ZellGame>? Read(string text) => Json.Read<Listed>(text)?.Games;

    private sealed record Listed(IReadOnlyList<ZellGame>? Games);
}
