using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>One day of the week: its weather and its gift.</summary>
internal sealed class DayCard : Button
{
    private const float IconSize = 124, TwoLines = 76;

    /// <summary>In the upper corner of the picture, where no language has words.</summary>
    private readonly Icon seal = new("accept", 88) { Floats = true, Place = Place.TopRight(-8, 56), Active = false };

    /// <param name="day">From 1 to 7.</param>
    /// <param name="today">Likewise; the days before it are those of next week.</param>
    public DayCard(WispReward reward, int day, int today, WeatherData? weather)
        : base($"Day{day}")
    {
        var (isToday, isNextWeek, isSeventh) = (day == today, day < today, day == 7);
        Reward = reward;
        IsToday = isToday;
        Skin = Plates.Card;
        IsForPointers = !isToday;
        Sound = isToday ? Sound : null;
        Padding = (16, 12, 16, 20);
        var prize = DailyRewardsManager.PrizeOf(reward);
        var tint = prize switch
        {
            MoneyPrize { Currency: WispCurrencies.RaraCoins } when !isSeventh => Palette.Sunny,
            MoneyPrize when !isSeventh => Palette.Violet,
            _ => Palette.Pink,
        };
        Gift = prize.Picture(IconSize);
        Gift.Place = Place.Middle();
        var name = new Label(style: Letters.Heading(32, isToday ? Palette.Coral.Rich(0.35f) : null)) { OneLine = true, Grow = 1 };
        var offeredOn = NTimeManager.CurrentTime.Date;
        // Whoever leaves the week open over midnight can still take the gift of the day before.
        name.Add(new Follow<bool>(() => isToday && NTimeManager.CurrentTime.Date == offeredOn, isNow =>
            name.Source = () => isNow ? L("DailyReward_Today") : isNextWeek ? L("DailyReward_NextWeek") : L("DailyRewardPopup_Day", $"{day}")));
        Add(new Column
        {
            Spacing = 8,
            Children =
            {
                new Row
                {
                    Height = 52,
                    Items = Align.Middle,
                    Spacing = 8,
                    Children =
                    {
                        name,
                        new Icon(weather?.Icon ?? "sun", 48),
                        new Label(weather is null ? "" : $"{weather.Degrees}°", Letters.Note()) { OneLine = true },
                    },
                },
                new Well(isNextWeek ? tint.Pale(0.6f) : tint, Gift) { Grow = 1 },
                new Label(style: Letters.Heading(32)) { Source = () => prize.Words, TextAlign = Align.Middle, Height = TwoLines },
            },
        });
        Add(seal);
        if (isToday)
            Add(new Panel { Skin = Plates.Today, Place = Place.Fill, Margin = (-16, -12, -16, -24), BlocksTouches = false });
    }

    public WispReward Reward { get; }

    public bool IsToday { get; }

    /// <summary>From where icons fly.</summary>
    public Control Gift { get; }

    /// <summary>The stamp slams down.</summary>
    public void Stamp()
    {
        if (seal.Active)
            return;
        Interactable = false;
        seal.Active = true;
        seal.Scale = new Vector2(2.2f);
        seal.ScaleTo(1, 0.25f).Ease(Ease.InQuad).Then(() => this.Punch(new Vector2(0.04f), 0.3f));
    }
}
