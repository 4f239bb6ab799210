using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Rewards;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>Tells when those come by whom the player has met.</summary>
public sealed class CalendarPopupController : ModalWithClosePopup
{
    private const float HeadHigh = 132, Gap = 12;
    private readonly Window window;
    private List<CharacterInfoData> met = [];
    private bool hasLoaded;
    private DateTime shownOn;

    internal CalendarPopupController()
    {
        var bar = new ScrollBar(MyScroller) { Place = Place.AlongRight() };
        window = new Window("Calendar_Title", Palette.Azure, 1776)
        {
            Content = new Column { Place = Place.Fill, Children = { Head, new Stack { Grow = 1, Children = { MyScroller, bar } } } },
        };
        CloseButton = window.CloseButton;
        Title = window.Title;
        PopupScreen.Of(window, this);
    }

    public ScrollList MyScroller { get; } = new("Visits") { Spacing = Gap, ItemLength = CalendarRowCellView.High, Place = Place.Fill, Margin = (0, 0, 40, 0) };

    /// <summary>Carries the days and their weather.</summary>
    public Row Head { get; } = new() { Height = HeadHigh, Margin = (0, 0, 40, 0) };

    /// <summary>From Monday on, each day's next date.</summary>
    internal static IEnumerable<DateTime> Week
    {
        get
        {
            var today = NTimeManager.Today;
            return Enumerable.Range(0, 7).Select(day => today.AddDays((day - FromMonday(today) + 7) % 7));
        }
    }

    /// <summary>How many days of its week are over.</summary>
    internal static int FromMonday(DateTime date) => ((int)date.DayOfWeek + 6) % 7;

    public override void Open()
    {
        Configure();
        shownOn = NTimeManager.Today;
        base.Open();
    }

    public void Configure()
    {
        met = [.. CharacterInfoData.All.Where(static each => each.HasMetMainCharacter())];
        List<CharacterInfoData?> rows = [.. met, .. met.Count < CharacterInfoData.All.Count ? new CharacterInfoData?[] { null } : []];
        window.FitAround(HeadHigh + rows.Count * (CalendarRowCellView.High + Gap) - Gap);
        Head.Clear();
        Head.Add(new Stack { Width = CalendarRowCellView.PersonWide });
        foreach (var date in Week)
            Head.Add(Day(date));
        // Of those on other floors only the save knows.
        var saved = (MarivelGameManager.RoomSavedData?.Layouts ?? []).SelectMany(SavedActivities.Of);
        var here = Scenes.FindAll<NActivityController>().Select(static each => each.Data).Concat(saved).OfType<NCharacterActivityData>()
            .Where(AdInteractionController.Comes)
            .SelectMany(static each => each.Characters)
            .ToHashSet();
        hasLoaded = false;
        MyScroller.Show(rows, (CharacterInfoData? each) => each is null
            ? Unknown()
            : new CalendarRowCellView(each, met.IndexOf(each), here.Contains(each.Character), arrives: !hasLoaded));
        MyScroller.Offset = 0;
    }

    protected override void OnFrame()
    {
        hasLoaded = true;
        if (shownOn != NTimeManager.Today)
        {
            shownOn = NTimeManager.Today;
            Configure();
        }
        if (Controller?.Top != this)
            return;
        if (Pointer.WasHit(Key.Down) || Pointer.WasHit(Key.Up))
            MyScroller.RollTo(MyScroller.Offset + (Pointer.WasHit(Key.Down) ? 1 : -1) * (CalendarRowCellView.High + Gap));
    }

    private Stack Day(DateTime date)
    {
        var isToday = date == NTimeManager.Today;
        var day = new Stack { Grow = 1 };
        if (isToday)
            day.Add(new Panel { Skin = Plates.Plain(CalendarRowCellView.Shine, 28), Place = Place.AlongTop(), Height = window.Inside });
        day.Add(new Column
        {
            Place = Place.Fill,
            Items = Align.Middle,
            Content = Align.Middle,
            Children =
            {
                new Label(style: Letters.Heading(34, isToday ? Palette.Coral.Rich(0.35f) : Palette.Plum))
                {
                    Key = isToday ? "Calendar_Today" : $"Calendar_{date.DayOfWeek}",
                    OneLine = true,
                },
                new Icon(WeatherManager.GetWeatherOnDate(date)?.Icon ?? "sun", 64),
            },
        });
        return day;
    }

    private static Panel Unknown()
    {
        var week = new Row { Place = Place.Fill, Children = { new Stack { Width = CalendarRowCellView.PersonWide } } };
        foreach (var date in Week)
            week.Add(CalendarRowCellView.Cell(date));
        var face = new Panel
        {
            Skin = Plates.Plain(Palette.Lilac.Pale(0.5f), 54),
            Width = 108,
            Height = 108,
            Children = { new Label("?", Letters.Heading(64, Palette.Mauve)) { TextAlign = Align.Middle, Place = Place.Fill } },
        };
        var words = new Label(style: Letters.Note(34)) { Key = "Calendar_Unknown", Grow = 1 };
        return new Panel("Unknown")
        {
            Skin = Plates.Plain(Palette.Ivory, 28),
            Height = CalendarRowCellView.High,
            Padding = 0,
            Children = { week, new Row { Place = Place.Fill, Padding = (20, 0), Spacing = 20, Items = Align.Middle, Children = { face, words } } },
        };
    }
}

internal sealed class CalendarWindow() : NamedPopup("CalendarPopup", static () => new CalendarPopupController().Owner);

internal sealed class CalendarEntry() : MenuEntry("calendar", "Menu_Calendar", "CalendarPopup", inBar: 40, atHome: 50);
