using System.Globalization;
using Marivel.Game.House;

namespace Marivel.Game.Online;

/// <summary>A home as the cloud keeps it: the whole save with a few facts about it.</summary>
public sealed class CloudData
{
    private static readonly PersistentVariable<string> cloudID = PersistentVariable.Of("System", "CloudID", "");
    private static readonly PersistentVariable<string> hash = PersistentVariable.Of("System", "Hash", "");
    private static readonly PersistentVariable<DateTime> saveDate = PersistentVariable.Of("System", "SaveDate", DateTime.MinValue);
    private static readonly PersistentVariable<DateTime> saveDateUtc = PersistentVariable.Of("System", "SaveDateUtc", DateTime.MinValue);
    private static readonly TimeSpan furthest = TimeSpan.FromHours(14);
    private readonly DateTime? now;

    public CloudData()
    {
    }

    private CloudData(DateTime now)
    {
        this.now = now;
        Date = now.Ticks.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>What comparing two homes may come to.</summary>
    public enum Comparison
    {
        /// <summary>They are the same.</summary>
        Nothing = 0,

        /// <summary>The same line and values, written at different times.</summary>
        Local = 1,
        Cloud = 2,

        /// <summary>Only the player can choose.</summary>
        User = 3,
        CloudId = 4,
    }

    /// <summary>The account to which the home on this machine belongs; empty if it was never in the cloud.</summary>
    public static string HomeOf
    {
        get => cloudID.Value ?? "";
        internal set => cloudID.Value = value;
    }

    /// <summary>By which a save keeps <see cref="HomeOf"/>.</summary>
    internal static Guid OwnersId => cloudID.IdVariable;

    /// <summary>When its account last got this home, by the clock of wherever it was then.</summary>
    public static DateTime SaveDate
    {
        get => saveDate.Value;
        internal set => saveDate.Value = value;
    }

    /// <summary>The same by the clock here, to be told; null if that account never had it.</summary>
    public static DateTime? SavedAt => SaveDate.Year > 1 ? ByClockHere(SaveDate, saveDateUtc.Value) : null;

    public string SaveManagerData { get; set; } = "";

    /// <summary>In ticks, by the clock of wherever it was saved.</summary>
    public string Date { get; set; } = "";

    /// <summary>Stays the same for all that a home becomes.</summary>
    public string SaveGUID { get; set; } = "";

    /// <summary>The account that had it first.</summary>
    public string CloudID { get; set; } = "";

    public List<CloudItemsData> CloudDatas { get; set; } = [];

    /// <summary>When it was saved, by the clock here.</summary>
    public DateTime Moment =>
        now ?? ByClockHere(new DateTime(Math.Clamp(Ticks, 0, DateTime.MaxValue.Ticks)), DateText.TryRead(Saved("System", "SaveDateUtc"), out var utc) ? utc : default);

    /// <summary>Of which homes it has become.</summary>
    public IReadOnlyDictionary<string, long> Line => HomeLine.Of(Saved);

    /// <summary>Whether it and the home on this machine were once the same.</summary>
    public bool IsThisHome => SaveGUID == (hash.Value ?? "");

    private long Ticks => long.TryParse(Date, NumberStyles.Integer, CultureInfo.InvariantCulture, out var ticks) ? ticks : 0;

    /// <summary>From now on the home on this machine is that of an account.</summary>
    public static void MoveTo(string uid)
    {
        if (HomeOf == uid && !string.IsNullOrEmpty(hash.Value))
            return;
        hash.Value = $"{Guid.NewGuid()}";
        HomeOf = uid;
        SaveDate = default;
    }

    /// <summary>The home on this machine for its account. What the record says of it stands in the save, too, so that another device can compare.</summary>
    public static CloudData UploadLocalDataToCloud()
    {
        var now = NTimeManager.CurrentTime;
        SaveDate = now;
        saveDateUtc.Value = now - Device.Current.Clock.UtcOffset;
        return OfThisMachine(now);
    }

    /// <summary>The home as it is now.</summary>
    public static CloudData OfThisMachine(DateTime moment) => new(moment)
    {
        SaveManagerData = SaveManager.MakeBackup(),
        SaveGUID = hash.Value ?? "",
        CloudID = HomeOf,
        CloudDatas = [.. LocalData.Now()],
    };

    /// <summary>One of the tracked values as a number.</summary>
    public int Number(int place) => int.TryParse(CloudDatas.ElementAtOrDefault(place)?.Value, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>The first room as this home's own text has it; null before there is one.</summary>
    public NRoomLayout? FirstRoom() => Json.TryRead<NRoomsData>(Saved("Rooms", "LayoutsData"), out var house) ? house?.Layouts.FirstOrDefault() : null;

    /// <summary>Compares it with the home on this machine.</summary>
    /// <param name="areDifferentAccounts">Whether that one belongs to somebody else.</param>
    public Comparison CompareSaves(bool areDifferentAccounts)
    {
        if (!IsThisHome && !areDifferentAccounts)
            return Comparison.User;
        foreach (var (place, local) in LocalData.Now().Index())
        {
            if (CloudDatas.ElementAtOrDefault(place)?.Value != local.Value)
                return Comparison.User;
        }
        return Ticks == SaveDate.Ticks ? Comparison.Nothing : Comparison.Local;
    }

    /// <summary>
    /// Homes travel, and their dates stay as they were written.
    /// A home that another version saved since has a date that fits to no time zone, and is told as it stands.
    /// </summary>
    private static DateTime ByClockHere(DateTime written, DateTime utc)
    {
        var ahead = written - utc;
        return ahead.Duration() <= furthest && ahead.Ticks % TimeSpan.TicksPerMinute == 0 ? utc + Device.Current.Clock.OffsetAt(utc) : written;
    }

    /// <summary>A value in this home's own text.</summary>
    private string? Saved(string collection, string name)
    {
        var id = SaveManager.GetVariableID(collection, name);
        return UserValuesText.TryRead(SaveManagerData, out var values) ? values.Find(value => value.IdVariable == id)?.Value : null;
    }
}
