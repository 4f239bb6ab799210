using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;

namespace Marivel.Game.Progression;

/// <summary>What is on offer in a window of the calendar. What is left out of a file is not part of the news.</summary>
public sealed class WhatsNewData
{
    public const string Folder = "Data/WhatsNew";

    public static IReadOnlyList<WhatsNewData> All => Assets.LoadAll<WhatsNewData>(Folder);

    /// <summary>By which the save knows what the player has read.</summary>
    public string Name { get; init; } = "";

    public string EventName { get; init; } = "";

    public string GachaSetName { get; init; } = "";

    /// <summary>The day of the month from which the set can be had; 0 if it can from the start.</summary>
    public int GachaShouldShowSoon { get; init; }

    public string TrendSpecialPackName { get; init; } = "";

    public int TrendShouldShowSoon { get; init; }

    public string GachaDealName { get; init; } = "StarterPack";

    /// <summary>A word that brings a gift as long as these news are new.</summary>
    public string Code { get; init; } = "";

    public NDateModifierReference DateModifier { get; init; } = new();

    public WispSetData? EventSet => WispItemsDatabase.GetSetByName(EventName);

    public WispSetData? GachaSet => WispItemsDatabase.GetSetByName(GachaSetName);

    public StarterPackData? TrendPack => Pack(TrendSpecialPackName);

    public StarterPackData? GachaDealSpecialPack => Pack(GachaDealName);

    public bool IsAvailable => DateModifier.TimeInRange(NTimeManager.CurrentTime);

    /// <summary>The first one is the headline. What the player can no longer have isn't there.</summary>
    public List<NewsSection> Sections =>
        [.. new[] { Of(EventSet, "Event", 0), Of(GachaSet, "Gacha", GachaShouldShowSoon), Of(TrendPack, TrendShouldShowSoon), Of(GachaDealSpecialPack, 0) }.OfType<NewsSection>()];

    private static StarterPackData? Pack(string name) => StarterPackData.All.FirstOrDefault(pack => pack.PackName == name);

    private static DateTime? SoonFrom(int day) => NTimeManager.Today is var today && today.Day < day ? today.AddDays(day - today.Day) : null;

    private NewsSection? Of(WispSetData? set, string section, int soon)
    {
        if (set is null)
            return null;
        DateTime? end = set.DateModifier.HasGroups ? set.DateModifier.FindNearestEndDate() : null;
        return new NewsSection(set.DataName, $"News_{Name}_{section}", SoonFrom(soon), end) { Set = set };
    }

    private static NewsSection? Of(StarterPackData? pack, int soon)
    {
        var start = SoonFrom(soon);
        return pack is null || (start is null && !pack.IsAvailable())
            ? null
            : new NewsSection(pack.PackTitleKey, pack.DescriptionKey, start, pack.GetTimeRemaining()) { Pack = pack };
    }

    private sealed class Check() : DataCheck(static () =>
        from news in WhatsNewData.All
        from missing in new[]
        {
            news.EventSet is null ? news.EventName : null,
            news.GachaSetName != "" && news.GachaSet is null ? news.GachaSetName : null,
            news.TrendSpecialPackName != "" && news.TrendPack is null ? news.TrendSpecialPackName : null,
        }.Concat(news.Sections.Select(static each => Localization.KeyExist(each.TextKey) ? null : each.TextKey))
        where missing is not null
        select $"{Folder}/{news.Name}: there is no {missing}.");

    /// <summary>Codes hold a day longer than the news at both ends, since somewhere it is another day already.</summary>
    private sealed class CodeCheck() : DataCheck(static () =>
        from news in WhatsNewData.All
        let days = Enumerable.Range(0, 366).Select(static day => new DateTime(2024, 1, 1).AddDays(day)).Where(news.DateModifier.TimeInRange).ToList()
        where AuthoredCode.Of(news.Code)?.Covers(days[0].AddDays(-1), days[^1].AddDays(1)) != true
        select $"{Folder}/{news.Name}: the code '{news.Code}' must hold from the day before to the day after.");
}

/// <summary>A set or a pack in the news.</summary>
/// <param name="SoonFrom">The day from which it can be had, if that lies ahead.</param>
/// <param name="End">Null for what stays.</param>
public sealed record NewsSection(string TitleKey, string TextKey, DateTime? SoonFrom, DateTime? End)
{
    public WispSetData? Set { get; init; }

    public StarterPackData? Pack { get; init; }
}
