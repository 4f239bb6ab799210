using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Game.Stores;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>Builds the bar at the top of the house view.</summary>
public static class TopBar
{
    private const float Height = 80;

    internal static Place Start { get; } = Place.TopLeft(40, 48);

    private static TopLayoutController Controller => MarivelGameManager.TopController;

    public static Control Make()
    {
        var (coins, gems) = (new Label(style: Letters.Heading(36)), new Label(style: Letters.Heading(36)));
        var (menuAlert, currencyAlert, memoriesAlert, gamesAlert, wheelAlert, marketAlert) = (Alert(), Alert(), Alert(), Alert(), Alert(), Alert());
        var levelPin = new LevelPin { OnClick = static () => Controller.OpenPopupWithName("LevelInfoPopup") };
        var weather = WeatherPin();
        var currencies = new Row("Currencies") { Spacing = 32, Children = { Purse("coin", coins, 136), Purse("gem", gems, 88), currencyAlert } };
        var ads = new IconButton("ladder") { Name = "AdsReward", Active = false, OnClick = static () => Controller.OpenAdsPopup() };
        var presents = new Badge();
        var levelRewards = new IconButton("star") { Name = "LevelRewards", Active = false, Children = { presents }, OnClick = static () => MarivelGameManager.LevelUpRewards?.LaunchPopup() };
        var settings = new IconButton("menu", Style.Calm) { Name = "Menu", Children = { menuAlert }, OnClick = static () => Controller.ToggleMenu() };
        var calendar = Item("calendar", "Menu_Calendar", static () => Controller.OpenCalendar());
        var memories = Item("memories", "Menu_Memories", static () => Controller.OpenMomentList(), memoriesAlert);
        var games = Item("minigames", "Menu_Games", static () => Controller.TapOnMinigamesButton(), gamesAlert);
        var wheel = Item("wheel", "Menu_Wheel", static () => Controller.OpenPopupWithName(SpinningWheelController.Name), wheelAlert);
        wheel.Add(new Follow<bool>(static () => WheelSpins.IsFree, isFree => wheelAlert.Active = isFree));
        var market = Item("store", "Menu_Market", static () => Controller.OpenPopupWithName(StoreUIPopup.Name), marketAlert);
        market.Add(new Follow<bool>(static () => WeeklyDeal.IsOver, isNew => marketAlert.Active = isNew));
        var menu = Menu(
            Item("gift", "Menu_Gifts", static () => Controller.OpenDailyPopup()),
            wheel,
            market,
            calendar,
            memories,
            games,
            Item("map", "Menu_Map", static () => Controller.OpenMap()),
            Item("album", "Menu_Album", static () => Controller.OpenPopupWithName("AlbumPopup")),
            Item("house", "Menu_More", static () => Controller.OpenMainMenu()),
            Item("settings", "Menu_Settings", static () => Controller.OpenPopupWithName("SettingsPopup")));

        var atStart = new Row { Place = Start, Spacing = 32, Items = Align.Middle, Children = { levelPin, weather } };
        var atEnd = new Row { Place = Place.TopRight(40, 40), Spacing = 24, Items = Align.Middle, Children = { currencies, ads, levelRewards, settings } };
        var bar = new Stack("TopBar")
        {
            Place = Place.Fill,
            Children =
            {
                atStart,
                atEnd,
                menu,
            },
        };
        var controller = new TopLayoutController
        {
            AtStart = atStart,
            AtEnd = atEnd,
            SettingsButton = settings,
            MenuAlert = menuAlert,
            CurrencyButton = currencies,
            CurrencyButtonAlert = currencyAlert,
            MemoriesButton = memories,
            MemoriesButtonAlert = memoriesAlert,
            WeatherPin = weather,
            LevelPin = levelPin.Pin,
            CalendarButton = calendar,
            MinigamesButton = games,
            MinigamesAlert = gamesAlert,
            FoldableMenuAnimator = Folding(menu),
            AdsRewardButton = ads,
        };
        return bar.With(
            controller,
            controller.FoldableMenuAnimator,
            new LevelUpRewardsManager { ButtonObject = levelRewards, RemainingRewardsTxt = presents.Label },
            new UICurrencyController { MainCurrencyText = Counting(coins), TicketCurrencyText = Counting(gems), Purse = currencies });

        CountUp Counting(Label label)
        {
            var counter = new CountUp(text => label.Text = text);
            label.Add(counter);
            return counter;
        }
    }

    private static Badge Alert() => new() { Active = false };

    private static Panel WeatherPin()
    {
        var icon = new Image { Width = 72, Height = 72, BlocksTouches = false };
        var degrees = new Label(style: Letters.Heading(36)) { OneLine = true };
        var clock = new Label(style: Letters.Note(24)) { OneLine = true };
        return new Panel("Weather")
        {
            Skin = Plates.Pill,
            Height = Height,
            Padding = (12, 0, 24, 4),
            Children = { new Row { Spacing = 12, Items = Align.Middle, Children = { icon, new Column { Children = { degrees, clock } } } } },
        }.With(new WeatherInfoPin { WeatherIcon = icon, TemperatureDisplay = degrees, ClockDisplay = clock });
    }

    /// <summary>A balance with a button to get more.</summary>
    private static Control Purse(string icon, Label amount, float width)
    {
        amount.OneLine = true;
        amount.TextAlign = Align.Middle;
        amount.MinWidth = width;
        return new Button(icon)
        {
            Skin = Plates.Pill,
            IsForPointers = true,
            Height = Height,
            Padding = (80, 0, 4, 4),
            OnClick = static () => Controller.OpenIAPPopup(),
            Children =
            {
                new Icon(icon, 84) { Floats = true, Place = Place.On(0, 0.5f, -48, -2) },
                new Row { Spacing = 12, Items = Align.Middle, Children = { amount, new IconButton("plus", Style.Fresh, 72) { Name = "More " + icon, OnClick = static () => Controller.OpenIAPPopup() } } },
            },
        };
    }

    internal static Button Item(string icon, string key, Action open, Badge? alert = null)
    {
        var item = new Button(key)
        {
            Skin = Plates.Bare,
            OnClick = open,
            Children = { new Column { Spacing = 4, Items = Align.Middle, Children = { new Icon(icon, 72), new Label(style: Letters.Heading(28)) { Key = key, OneLine = true } } } },
        };
        if (alert is not null)
            item.Add(alert);
        return item;
    }

    private static Panel Menu(params ReadOnlySpan<Control> items)
    {
        var grid = new Grid("MenuItems") { Columns = 2, Spacing = new Vector2(8, 16), Cell = new Vector2(144, 112) };
        foreach (var item in items)
            grid.Add(item);
        return new Panel("FoldOut") { Skin = Plates.Sheet, Place = Place.TopRight(40, 152), Padding = (16, 24, 16, 32), Children = { grid }, Pivot = new Vector2(1, 0) };
    }

    private static Animator Folding(Control menu)
    {
        return new Animator
        {
            Clips = { new("closed", 0, _ => Show(0)), new("open", 0.25f, t => Show(Ease.OutBack(t))), new("close", 0.2f, t => Show(1 - Ease.InQuad(t))) },
            Passages = { new("open", "open"), new("close", "close") },
        };

        void Show(float part)
        {
            menu.Active = part > 0;
            menu.Opacity = Math.Min(1, part * 1.5f);
            menu.Scale = new Vector2(0.7f + 0.3f * part);
        }
    }
}
