using Marivel.Game.House;
using Marivel.Game.Narrative;

namespace Marivel.Game.Dates;

/// <summary>A place for a date, furnished by hand like a showroom, with those who are there, what is said and what can be won.</summary>
/// <remarks>
/// A file in data/EventRooms, by whose name everything else is found: the talk "Date_NAME", the photo "Moments/Date_NAME", the place's name
/// "DatePlace_NAME", the invitation's caption "DateCaption_NAME". Pieces and people stand one a line. Indoors it has a wallpaper and a floor, outdoors a painted place.
/// </remarks>
public sealed record EventRoomData
{
    public const string SavePathInResources = "EventRooms";

    /// <summary>By which saves remember it; fixed for good.</summary>
    public string UniqueID { get; init; } = "";

    /// <summary>That of its file.</summary>
    public string RoomName { get; init; } = "";

    public DatesTypes DateType { get; init; }

    /// <summary>When one can go there. With a window it belongs to a season.</summary>
    public NDateModifier RequiredDateModifier { get; init; } = new();

    /// <summary>Conditions that must all hold.</summary>
    public IReadOnlyList<string> RequiredSmVariables { get; init; } = [];

    public bool IsReadyToAppear { get; init; } = true;

    /// <summary>Whether it lives from the dark, as fireworks do.</summary>
    public bool AwaitsDark { get; init; }

    public string Wallpaper { get; init; } = "honey-wallpaper";

    public string Floor { get; init; } = "honey-floor";

    /// <summary>The picture that takes the place of walls and floor; null indoors.</summary>
    public string? Outdoors { get; init; }

    /// <summary>Falls on people and pieces.</summary>
    public SKColor Light { get; init; } = SKColors.White;

    /// <summary>What its windows show; null for what it is like outside.</summary>
    public float? Hour { get; init; }

    public IReadOnlyList<ShownPiece> Pieces { get; init; } = [];

    public IReadOnlyList<Guest> People { get; init; } = [];

    /// <summary>What is there from the first moment on some evenings, and on their invitations, by the condition for it: one of <see cref="Stage"/> or an effect.</summary>
    public IReadOnlyDictionary<string, string> Begins { get; init; } = new Dictionary<string, string>();

    /// <summary>What happens there at a word of the talk, by its name.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<StageChange>> Stage { get; init; } = new Dictionary<string, IReadOnlyList<StageChange>>();

    /// <summary>Offered for a short break while the couple dresses for this date.</summary>
    public IReadOnlyList<string> ClosetClothesForAds { get; init; } = [];

    public IReadOnlyList<PrizeRow> Prizes { get; init; } = [];

    /// <summary>The block that is run when the place is seen. Those whose activities bear this name lead the talk.</summary>
    public IReadOnlyList<string> TriggerCharacterActivityName { get; init; } = ["DatePartner"];

    public string Flowchart => $"Date_{RoomName}";

    public string Moment => $"Date_{RoomName}";

    public string NameKey => $"DatePlace_{RoomName}";

    public string CaptionKey => $"DateCaption_{RoomName}";

    public IReadOnlyList<EventRoomPrize> AvailablePrizes => field ??= [.. Prizes.Select(static row => row.Prize)];

    public bool IsSeasonal => RequiredDateModifier.HasGroups;

    /// <summary>Whether it was painted by day, so that the light of the hour has to fall on it.</summary>
    public bool IsUnderTodaysSky => Outdoors is not null && !AwaitsDark;

    /// <summary>The furnished room with everybody in it.</summary>
    public NRoomLayout RoomLayout
    {
        get
        {
            var layout = new NShowroomData(Wallpaper, Floor, Pieces).Layout;
            foreach (var guest in People)
                guest.Enter(layout);
            return layout;
        }
    }

    /// <summary>Whether it is as lovely there now as it should be: nobody picnics in the rain. Snow, which lies all winter, belongs to winter's own places.</summary>
    public bool IsLovely(DateTime now) =>
        (!AwaitsDark || IsEvening(now)) && (Outdoors is null || WeatherManager.GetWeatherOnDate(now)?.Type switch
        {
            Narrative.Weather.Rainy or Narrative.Weather.Thunderstorm => false,
            Narrative.Weather.Snowy => IsSeasonal,
            _ => IsSeasonal || WeatherManager.GetSeasonOnDate(now)?.Type != Season.Winter,
        });

    public bool IsUnlocked(DateTime date) =>
        IsReadyToAppear && RequiredDateModifier.TimeInRange(date) && RequiredSmVariables.All(static condition => new Condition(condition).Holds());

    public IReadOnlyList<EventRoomPrize> GetAvailablePrizesForUnlock() => [.. AvailablePrizes.Where(static prize => prize.IsAvailableForUnlock())];

    /// <summary>From dusk until late at night. Whoever is up before the winter's sun has the evening still ahead.</summary>
    private static bool IsEvening(DateTime now) => now.Hour is < 5 or >= 12 && SunTimes.On(now).IsNight(now.TimeOfDay);
}
