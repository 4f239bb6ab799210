using Marivel.Game.Online;
using Marivel.Game.Rewards;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>Builds the settings and their pages.</summary>
internal static class SettingsScreen
{
    private const float Gap = 24;

    public static Control Make()
    {
        var done = new PushButton("Settings_Done", icon: "check", size: 44) { Height = 104, MinWidth = 360, TakesEnter = true };
        var pages = new SettingsTabController(
            Settings(done),
            PlayerSupportController.Make(),
            CloudSaveWelcomeController.Make(AskForConsent),
            CloudSaveLoggedController.Make());
        var head = new Row { Spacing = Gap };
        foreach (var tab in pages.Tabs)
            head.Add(tab);
        var window = new Window("Settings_Title", Palette.Azure)
        {
            Content = new Column
            {
                Margin = (8, 8, 8, 0),
                Spacing = Gap,
                Children =
                {
                    head,
                    new Stack { Grow = 1, Children = { pages.SettingsGo, pages.PlayerSupportGo, pages.CloudWelcome, pages.CloudLogged } },
                },
            },
        };
        return PopupScreen.Of(window, new ModalWithClosePopup { AcceptButton = done, CloseButton = window.CloseButton }).With(pages);
    }

    private static Column Settings(Control done)
    {
        var version = new Label(style: Letters.Note()) { OneLine = true, Grow = 1 }.With(new GameVersionController());
        var privacy = new PushButton("Settings_Privacy", Style.Plain, "lock") { Height = 104, OnClick = AskForConsent };
        return new Column("Settings")
        {
            Spacing = Gap,
            Children =
            {
                new Row { Grow = 1, Spacing = Gap, Children = { new Column { Width = 704, Spacing = Gap, Children = { Sounds(), Habits() } }, Languages() } },
                new Row { Spacing = Gap, Items = Align.Middle, Children = { version, privacy, done } },
            },
        };
    }

    private static Panel Sounds() => Card(
        Line("music", "Settings_Music", Volume(ACollectionGroup.MUSIC)),
        Line("sound", "Settings_Sounds", Volume(ACollectionGroup.SFX)));

    private static Panel Habits() => Card(
        Line("bell", "Settings_Reminders", new ToggleNotifications()),
        Line("video", "Settings_Breaks", new Toggle("Breaks") { Value = ShortBreaks.AreWanted }),
        Line("minigames", "Settings_Vibration", new ToggleHaptics()),
        Line("sun", "Settings_Temperature", (Control)new ToggleTemperature().Owner));

    private static Slider Volume(ACollectionGroup group) => new Slider(group.ToString()) { Width = 376 }.With(new AudioSliderControl { AudioChannel = group });

    private static Row Line(string icon, string key, Control control) => new()
    {
        Grow = 1,
        Spacing = 20,
        Items = Align.Middle,
        Children = { new Icon(icon, 64), new Label(style: Letters.Heading(32)) { Key = key, OneLine = true, Grow = 1 }, control },
    };

    private static Panel Card(params ReadOnlySpan<Control> lines)
    {
        var column = new Column { Spacing = 16 };
        foreach (var line in lines)
            column.Add(line);
        return new Panel { Skin = Plates.Card, Grow = 1, Padding = (24, 24, 32, 30), Children = { column } };
    }

    private static Panel Languages()
    {
        var list = new Column { Spacing = Gap };
        foreach (var language in Language.All.Where(static language => language.IsOffered))
            list.Add(Flag(language));
        return new Panel { Skin = Plates.Card, Grow = 1, Padding = (24, 24, 24, 30), Children = { list } };
    }

    private static Button Flag(Language language)
    {
        var chosen = new Icon("accept", 56) { Floats = true, Place = Place.On(1, 0, -16, 12), Active = false };
        return new Button(language.Name)
        {
            // Nobody finds their way back in letters that they can't read.
            Costs = true,
            Skin = Plates.Choice,
            Grow = 1,
            Padding = (32, 0),
            Children =
            {
                new Row
                {
                    Spacing = 28,
                    Items = Align.Middle,
                    Children = { new Icon("flag " + language.Code, 112), new Label(language.Name, Letters.Heading(40)) { OneLine = true, Grow = 1 } },
                },
                chosen,
            },
        }.With(new LanguageButton { Language = language.Code, Mark = chosen });
    }

    /// <summary>Whoever said no elsewhere can take back just that.</summary>
    private static void AskForConsent()
    {
        if (CCPA.IsGDPR || (!CCPA.IsCCPA && UserRegion.Of(Device.Current.Clock.UtcOffset) == UserRegion.Europe))
            Zell.PopUp.GetGDPRPopup();
        else
            Zell.PopUp.GetCCPAPopup();
    }
}

internal sealed class SettingsWindow() : KeptPopup("SettingsPopup", SettingsScreen.Make);

internal sealed class SettingsEntry() : MenuEntry("settings", "Menu_Settings", "SettingsPopup", inBar: 100, atHome: 70);
