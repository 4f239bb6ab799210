using System.Text.RegularExpressions;
using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Game.Narrative;

/// <summary>A talk, as conditions and those who wait for its end know it.</summary>
public interface IStory
{
    /// <summary>Whether somebody talks, also while that leads to a window.</summary>
    static bool IsAnyUnderWay => Scenes.FindAll<IStory>().Exists(static story => story.IsTalking);

    bool IsTalking { get; }

    /// <summary>The text of a variable; null if there is none of this name.</summary>
    string? GetVariable(string name);

    /// <summary>What writers put beside a variable: the name of another one, "not" and a name, or a plain value.</summary>
    string ValueOf(string written);

    /// <summary>Whether the part of this name was told since the game was started.</summary>
    bool HasSeen(string part);
}

/// <summary>What must hold, as writers put it: parts joined by "and", each of which "not" turns round. What can't be found out counts as not met.</summary>
public sealed partial class Condition
{
    /// <summary>The kinds of parts. The last one, a comparison of a variable, fits whatever is left.</summary>
    private static readonly (Regex Form, Func<GroupCollection, IStory?, bool?> Holds)[] kinds =
    [
        (HourForm, static (part, _) => IsWithin(NTimeManager.CurrentTime.Hour, Number(part, 1), Number(part, 2))),
        (DaylightForm, static (_, _) => !SunTimes.On(NTimeManager.Today).IsNight(NTimeManager.CurrentTime.TimeOfDay)),
        (MonthForm, static (part, _) => IsWithin(NTimeManager.Today.Month, Number(part, 1), Number(part, 2))),
        (DateForm, static (part, _) => IsWithin(
            NTimeManager.Today.Month * 100 + NTimeManager.Today.Day,
            Number(part, 1) * 100 + Number(part, 2),
            part[3].Success ? Number(part, 3) * 100 + Number(part, 4) : Number(part, 1) * 100 + Number(part, 2))),
        (WeatherForm, static (part, _) => WeatherManager.GetTodayWeather() is { } today ? part[1].Value.Split(' ').Contains(today.Name) : null),
        (OwnsForm, static (part, _) => Item(part) is { } item ? Variables.Compare($"{item.GetUnitsFromSaveManager()}", part[3].Value, part[4].Value) : null),
        (StandsForm, static (part, _) => Item(part) is { } item ? UserInventoryController.GetItem(item.SaveManagerId) is { } piece && piece.Left < piece.Total : null),
        (BuyForm, static (part, _) => part[1].Value == "Try" ? StoreOffer.Read(part[2].Value)?.TryBuy() : StoreOffer.Read(part[2].Value)?.CanBuy()),
        (EventForm, static (part, _) => EventRoomManager.State == Enum.Parse<EventStates>(part[1].Value)),
        (SeenForm, static (part, story) => story?.HasSeen(part[1].Value)),
        (VariableForm, static (part, story) => Value(part[1].Value, story) is { } value && (story is null || Variables.CanCompare(value, part[2].Value))
            ? Variables.Compare(value, part[2].Value, story?.ValueOf(part[3].Value) ?? Value(part[3].Value, null) ?? part[3].Value)
            : null),
    ];

    private readonly List<(string Text, bool Turned, GroupCollection Groups, Func<GroupCollection, IStory?, bool?> Holds)> parts = [];

    /// <param name="fault">Told of each part that makes no sense, which then never holds.</param>
    public Condition(string text, Action<string>? fault = null)
    {
        foreach (var part in text.Split(" and "))
        {
            var turned = part.StartsWith("not ", StringComparison.Ordinal);
            var plain = turned ? part[4..] : part;
            var (form, holds) = Array.Find(kinds, kind => kind.Form.IsMatch(plain));
            if (form is null)
                fault?.Invoke($"not a condition: {part}");
            parts.Add((part, turned, (form ?? VariableForm).Match(plain).Groups, holds ?? (static (_, _) => null)));
        }
    }

    /// <summary>The variables that it asks for.</summary>
    internal IEnumerable<string> VariableNames
    {
        get
        {
            foreach (var (_, _, groups, _) in parts.Where(static part => part.Holds == kinds[^1].Holds))
            {
                yield return groups[1].Value;
                // Only numbers and dates can be more or less, so anything else is the name of one.
                if (groups[2].Value is not ("=" or "!=") && !Variables.IsSize(groups[3].Value))
                    yield return groups[3].Value;
            }
        }
    }

    /// <summary>Whether it asks for things that the player has.</summary>
    internal bool AsksForItems => parts.Exists(static part => OwnsForm.IsMatch(part.Text.Replace("not ", "", StringComparison.Ordinal)));

    /// <summary>Whether it holds on some days of the year only.</summary>
    internal bool AsksForDate => parts.Exists(static part => DateForm.IsMatch(part.Text));

    /// <summary>Whether asking may cost something.</summary>
    internal bool Pays => parts.Exists(static part => part.Text.Contains("TryBuy "));

    /// <summary>What it waits for may not exist.</summary>
    internal static IEnumerable<string> Faults(string text)
    {
        var faults = new List<string>();
        var unknown = new Condition(text, faults.Add).VariableNames.Where(static name => SaveManager.GetPersistentVariableBase(name) is null);
        return [.. faults, .. unknown.Select(static name => $"there is no variable '{name}'.")];
    }

    /// <param name="story">Whose variables may be asked for.</param>
    public bool Holds(IStory? story = null) => parts.TrueForAll(part =>
    {
        try
        {
            return part.Holds(part.Groups, story) is { } holds && holds != part.Turned;
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or ArgumentException)
        {
            Log.Error($"'{part.Text}' can't be found out: {failure.Message}");
            return false;
        }
    });

    public override string ToString() => string.Join(" and ", parts.Select(static part => part.Text));

    [GeneratedRegex(@"^hour (\d+)-(\d+)$")]
    private static partial Regex HourForm { get; }

    [GeneratedRegex("^daylight$")]
    private static partial Regex DaylightForm { get; }

    [GeneratedRegex(@"^month (\d+)-(\d+)$")]
    private static partial Regex MonthForm { get; }

    [GeneratedRegex(@"^date (\d\d)-(\d\d)(?: (\d\d)-(\d\d))?$")]
    private static partial Regex DateForm { get; }

    [GeneratedRegex(@"^weather ((?:(?:PartlyCloudy|Cloudy|Rainy|Snowy|Thunderstorm|Sunny|Autumn|Sakura|Spooky)(?: |$))+)$")]
    private static partial Regex WeatherForm { get; }

    [GeneratedRegex(@"^owns (\w+) (\d+) (=|!=|>=|>|<=|<) (\d+)$")]
    private static partial Regex OwnsForm { get; }

    [GeneratedRegex(@"^stands (\w+) (\d+)$")]
    private static partial Regex StandsForm { get; }

    [GeneratedRegex(@"^(Try|Can)Buy ((?:Product )?\w+ \d+)$")]
    private static partial Regex BuyForm { get; }

    [GeneratedRegex(@"^event (Idle|Closet|Triggered|Began|Finished)$")]
    private static partial Regex EventForm { get; }

    [GeneratedRegex(@"^seen (\w+)$")]
    private static partial Regex SeenForm { get; }

    [GeneratedRegex(@"^(\w+(?::\w+)?) (=|!=|>=|>|<=|<) (.+)$")]
    private static partial Regex VariableForm { get; }

    private static InventoryItemBase? Item(GroupCollection part) =>
        Enum.TryParse(part[1].Value, out eInventoryType kind) ? InventoriesRecord.GetItemFromInventoryTypeAndId(kind, Number(part, 2)) : null;

    private static int Number(GroupCollection part, int group) => int.Parse(part[group].Value);

    /// <summary>Both ends included; a range may run past the end of the day or year.</summary>
    private static bool IsWithin(int value, int from, int to) => from <= to ? value >= from && value <= to : value >= from || value <= to;

    private static string? Value(string name, IStory? story) =>
        story is not null ? story.GetVariable(name) : name.Contains(':') ? SaveManager.GetPersistentVariableBase(name)?.Value : null;
}
