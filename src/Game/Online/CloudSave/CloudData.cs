using System.Globalization;
using Marivel.Game.House;

namespace Marivel.Game.Online;

/// <summary>A home as the cloud keeps it: the whole save with a few facts about it.</summary>
public sealed class CloudData
{
    private static readonly PersistentVariable<string> cloudID = PersistentVariable.Of("System", "CloudID", "");
    private static readonly PersistentVariable<string> hash = PersistentVariable.Of("System", "Hash", "");
    private static readonly PersistentVariable<DateTime> saveDate = PersistentVariable.Of("System", "SaveDate", DateTime.MinValue);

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

    /// <summary>When this home was last brought to the cloud.</summary>
    public static DateTime SaveDate
    {
        get => saveDate.Value;
        internal set => saveDate.Value = value;
    }

    public string SaveManagerData { get; set; } = "";

    /// <summary>In ticks.</summary>
    public string Date { get; set; } = "";

    /// <summary>Stays the same for all that a home becomes.</summary>
    public string SaveGUID { get; set; } = "";

    /// <summary>The account that had it first.</summary>
    public string CloudID { get; set; } = "";

    public List<CloudItemsData> CloudDatas { get; set; } = [];

    public DateTime Moment => new(Math.Clamp(Ticks, 0, DateTime.MaxValue.Ticks));

    private long Ticks => long.TryParse(Date, NumberStyles.Integer, CultureInfo.InvariantCulture, out var ticks) ? ticks : 0;

    /// <summary>The home on this machine for an account. What the record says of it stands in the save, too, so that another device can compare.</summary>
    public static CloudData UploadLocalDataToCloud(string uid)
    {
        if (HomeOf != uid || string.IsNullOrEmpty(hash.Value))
            hash.Value = $"{Guid.NewGuid()}";
        HomeOf = uid;
        var now = NTimeManager.CurrentTime;
        SaveDate = now;
        return OfThisMachine(now);
    }

    /// <summary>The home as it is now.</summary>
    public static CloudData OfThisMachine(DateTime moment) => new()
    {
        SaveManagerData = SaveManager.MakeBackup(),
        Date = moment.Ticks.ToString(CultureInfo.InvariantCulture),
        SaveGUID = hash.Value ?? "",
        CloudID = HomeOf,
        CloudDatas = [.. LocalData.Now()],
    };

    /// <summary>One of the tracked values as a number.</summary>
    public int Number(int place) => int.TryParse(CloudDatas.ElementAtOrDefault(place)?.Value, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>The first room as this home's own text has it; null before there is one.</summary>
    public NRoomLayout? FirstRoom()
    {
        var rooms = SaveManager.GetVariableID("Rooms", "LayoutsData");
        return UserValuesText.TryRead(SaveManagerData, out var values)
            && Json.TryRead<NRoomsData>(values.Find(value => value.IdVariable == rooms)?.Value, out var house) ? house?.Layouts.FirstOrDefault() : null;
    }

    /// <summary>Compares it with the home on this machine.</summary>
    /// <param name="areDifferentAccounts">Whether that one belongs to somebody else.</param>
    public Comparison CompareSaves(bool areDifferentAccounts)
    {
        if (SaveGUID != (hash.Value ?? "") && !areDifferentAccounts)
            return Comparison.User;
        foreach (var (place, local) in LocalData.Now().Index())
        {
            if (CloudDatas.ElementAtOrDefault(place)?.Value != local.Value)
                return Comparison.User;
        }
        return Ticks == SaveDate.Ticks ? Comparison.Nothing : Comparison.Local;
    }
}
