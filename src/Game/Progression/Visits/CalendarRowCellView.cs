using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Rewards;
using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Progression;

/// <summary>Somebody's week: who they are, how well the player knows them, and in which hours of which days they come.</summary>
internal sealed class CalendarRowCellView : Panel
{
    public const float High = 152, PersonWide = 600;
    private const int Hearts = 5;
    private const float ArrivalSeconds = 0.25f, FromDayToDay = 0.05f, Unlikely = 0.35f;
    private static readonly SKColor[] tints = [Palette.Azure, Palette.Teal, Palette.Violet, Palette.Coral, Palette.Pink, Palette.Leaf, Palette.Orange];

    /// <param name="place">Among the others, which differ in colour.</param>
    /// <param name="isHere">Whether they are in the house right now.</param>
    /// <param name="arrives">Whether the days come in one after the other.</param>
    public CalendarRowCellView(CharacterInfoData data, int place, bool isHere, bool arrives)
        : base(data.Character.Name)
    {
        var tint = tints[place % tints.Length];
        Skin = Plates.Plain(Palette.Ivory, 28);
        Height = High;
        Padding = 0;
        var week = new Row { Children = { Person(data, tint, isHere) } };
        foreach (var date in CalendarPopupController.Week)
            week.Add(Day(data, date, tint, arrives));
        Add(week);
    }

    /// <summary>Marks the day that it is.</summary>
    public static SKColor Shine { get; } = Palette.Butter.Pale(0.35f);

    /// <summary>One day of a row, bright if it is today.</summary>
    public static Stack Cell(DateTime date)
    {
        var cell = new Stack { Grow = 1 };
        if (date == NTimeManager.Today)
            cell.Add(new Panel { Skin = Plates.Plain(Shine, 0), Place = Place.Fill });
        return cell;
    }

    private static Row Person(CharacterInfoData data, SKColor tint, bool isHere)
    {
        var hearts = new Row { Spacing = 2, Items = Align.Middle };
        for (var i = 0; i < Hearts; i++)
            hearts.Add(new Icon("heart", 28) { Opacity = i < data.Friendship ? 1 : 0.2f });
        return new Row
        {
            Width = PersonWide,
            Spacing = 20,
            Padding = (20, 0, 12, 0),
            Items = Align.Middle,
            Children =
            {
                Portrait(data.Character, tint, isHere),
                new Column
                {
                    Grow = 1,
                    Spacing = 2,
                    Children =
                    {
                        new Row
                        {
                            Spacing = 14,
                            Items = Align.Middle,
                            Children = { new Label(data.GetCharacterName(), Letters.Heading(36)) { OneLine = true }, new Icon(data.ActivityIcon, 40), hearts },
                        },
                        new Label(data.GetCharacterDescription(), Letters.Note(26)) { Height = 72 },
                    },
                },
            },
        };
    }

    /// <summary>Whoever is here waves out of their frame.</summary>
    private static Stack Portrait(ZellCharacter character, SKColor tint, bool isHere)
    {
        var frame = new Avatar(tint) { Width = 108, Height = 108, Interactable = false, BlocksTouches = false };
        var portrait = new Stack { Width = 108, Height = 108, Children = { frame } };
        if (isHere)
            portrait.Add(new Bust { Place = Place.Bottom(10), Width = 108, Height = 104, Shown = new Figure(character.Resident!.Person) { Pose = Poses.Wave } });
        else
            frame.Picture = Portraits.Of(character.Resident!.Person);
        return portrait;
    }

    private static Stack Day(CharacterInfoData data, DateTime date, SKColor tint, bool arrives)
    {
        var cell = Cell(date);
        if (data.Visits is not { } visits || !visits.ComesOn(date.DayOfWeek) || !visits.Hours.Any())
            return cell;
        var mayCome = MayCome(visits, date) && AdInteractionController.Comes(NActivityDatabase.GetActivityById(data.ActivityID)!);
        // Faint letters let their own edge shine through.
        var hours = new Label(VisitingHours.Tell(visits.Hours), mayCome ? Letters.On(new Style(tint, Palette.Ivory, tint.Rich(0.85f)), 32) : Letters.Heading(32))
        {
            TextAlign = Align.Middle,
            Place = Place.Fill,
        };
        var plate = new Panel("Hours")
        {
            Skin = Plates.Plain(tint),
            Place = Place.Fill,
            Margin = (8, 34),
            Padding = (4, 2),
            Opacity = mayCome ? 1 : Unlikely,
            Children = { hours },
        };
        cell.Add(plate);
        if (!arrives)
            return cell;
        plate.Scale = default;
        plate.ScaleTo(1, ArrivalSeconds)
            .Ease(Ease.OutBack)
            .After(Math.Abs(CalendarPopupController.FromMonday(date) - CalendarPopupController.FromMonday(NTimeManager.Today)) * FromDayToDay);
        return cell;
    }

    /// <summary>Whether neither the forecast nor a leave speaks against it.</summary>
    private static bool MayCome(NNarrativeActivityExclusions visits, DateTime date) =>
        visits.ComesIn(WeatherManager.GetWeatherOnDate(date))
        && visits.AppearDateRange.StartDate < date.AddHours(visits.Hours.Max() + 1)
        && visits.AppearDateRange.EndDate >= date.AddHours(visits.Hours.Min());
}
