using Marivel.Game;
using Marivel.Game.Shell;

namespace Marivel.Tests.Shell;

public sealed class SettingsTests
{
    [Fact]
    public void Another_language_is_spoken_at_once_and_everywhere()
    {
        using var game = Open();
        game.Picture("settings");
        game.Click("العربية");
        game.Pass(0.3);
        game.Picture("settings-ar");
        Assert.Equal("الإعدادات", Title());
        Assert.True(XOf("Menu") < XOf("Level"));
        game.Click("Settings_Done");
        game.WaitUntilQuiet();
        game.Click("Menu");
        game.WaitUntilQuiet();
        game.Picture("hud-menu-ar");

        game.Click("Menu_Settings");
        game.Click("Español");
        Assert.Equal("Ajustes", Title());
        Assert.True(XOf("Menu") > XOf("Level"));
        Assert.Equal("es", game.Device.Preferences.GetText("Glossa.SelectedLanguage"));

        string Title() => game.Ask(() => Scenes.Find<SettingsTabController>()!.Owner.FindAll<Label>().First(label => label.Key == "Settings_Title").Text);
        float XOf(string name) => game.Ask(() => Scenes.FindByName(name)!.WorldPosition.X);
    }

    /// <summary>One of the languages comes up under the pointer.</summary>
    [Fact]
    public void Whoever_clicks_slowly_twice_on_their_way_here_can_still_read_the_game()
    {
        using var game = new Play(MarivelProgram.Start);
        game.WaitFor("TopBar");
        game.Do(static () => Zell.PopUp.Open("MainMenuPopup"));
        game.WaitUntilQuiet();
        game.Click("Menu_Settings");
        var place = game.Ask(static () => Pointer.Position);
        game.Pass(0.6);
        game.Click(place.X, place.Y);
        Assert.Equal("Settings", game.Ask(static () => Localization.Get("Settings_Title")));
        game.Pass(1);
        game.Click(place.X, place.Y);
        Assert.NotEqual("Settings", game.Ask(static () => Localization.Get("Settings_Title")));
    }

    [Fact]
    public void Habits_are_kept()
    {
        using var game = Open();
        game.Click("Settings_Fahrenheit");
        game.Click("Reminders");
        Assert.Equal((0, 0, 0), (Kept("TemperatureSetting"), Kept("NotifcationsRegistered"), Kept("HapticsEnabled")));
        Assert.NotEmpty(game.Ask(() => MarivelGameManager.TopController.WeatherPin.FindAll<Label>().Where(label => label.Text.EndsWith("°F"))));
        Assert.Null(game.Ask(() => Scenes.FindByName("Vibration")));

        game.DragBy("MUSIC", -400, 0);
        Assert.Equal(0, game.Device.Preferences.GetFloat("MUSIC"));

        int Kept(string key) => game.Device.Preferences.GetInt(key, 1);
    }

    [Theory]
    [InlineData("SettingsTab", "العربية")]
    [InlineData("SupportTab", "Support_Purchase")]
    public void Whoever_goes_about_with_the_keys_sees_where(string tab, string last)
    {
        using var game = Open();
        game.Click(tab);
        game.Pass(0.5);
        string reached;
        var (unseen, before) = (new List<string>(), game.See());
        do
        {
            game.Strike(Key.Tab);
            game.Pass(0.3);
            reached = game.Ask(static () => Screen.Focus!.Name);
            var (now, area) = (game.See(), game.Ask(static () => Screen.ToPixels(SKRect.Inflate(Screen.Focus!.OnScreen, 16, 16))));
            if (Enumerable.Range(area.Left, area.Width).All(x => now.GetPixel(x, area.MidY) == before.GetPixel(x, area.MidY)))
                unseen.Add(reached);
            before.Dispose();
            before = now;
        }
        while (reached != last);
        before.Dispose();
        Assert.Equal([], unseen);
    }

    [Fact]
    public void Letters_to_support_say_what_they_are_about()
    {
        var desktop = new Letters();
        using var game = Open(desktop);
        game.Click("SupportTab");
        game.Pass(0.3);
        game.Picture("settings-help");
        game.Click("Support_Questions");
        game.Click("Support_Purchase");
        Assert.Null(game.Ask(() => Scenes.FindByName("Support_Questions")));
        game.Click("Support_Write");
        Assert.Equal([Uri.UriSchemeHttps, Uri.UriSchemeMailto], desktop.Opened.Select(each => each.Scheme));
        Assert.Contains("PURCHASE", desktop.Opened[1].Query);
        game.Pass(0.5);
        game.Picture("settings-address");
        Assert.True(game.Ask(static () => Scenes.FindAll<Label>().Exists(static label => label.IsActive && label.Text.Contains("support@marivel.example", StringComparison.Ordinal))));
        game.Click("copy");
        Assert.Equal(game.Ask(() => FirebaseManager.UserID), desktop.Clipboard);
        game.Pass(0.5);
        game.Picture("settings-copied");
        Assert.False(game.Ask(static () => Scenes.Find<Toasts>()!.Strip.OnScreen.IntersectsWith(((Control)Scenes.FindByName("SupportTab")!).OnScreen)));
        game.Click("Toast");
    }

    [Theory]
    [InlineData("Support_Questions")]
    [InlineData("Support_Write")]
    public void A_double_click_leaves_the_game_once(string button)
    {
        var desktop = new Letters();
        using var game = Open(desktop);
        game.Click("SupportTab");
        game.Pass(0.3);
        game.Click(button);
        var place = game.Ask(static () => Pointer.Position);
        game.Click(place.X, place.Y);
        Assert.Single(desktop.Opened);
        game.Pass(1);
        game.Click(button);
        Assert.Equal(2, desktop.Opened.Count);
    }

    [Fact]
    public void A_page_chosen_by_others_outlasts_the_first_frame()
    {
        using var game = Open();
        Assert.NotNull(game.Ask(() => Scenes.FindByName("Settings")));
        game.Do(() => Scenes.Find<SettingsTabController>()!.SetupTabToOpen(SettingsTabController.CloudSave));
        game.Pass(0.3);
        game.Picture("settings-cloud");
        game.Click("Settings_Title");
        Assert.NotNull(game.Ask(() => Scenes.FindByName("CloudWelcome")));
        game.Click("Close");
        game.WaitUntilQuiet();
        game.Do(() => CCPA.GDPROptOut(1));
        game.Click("Menu");
        game.Click("Menu_Settings");
        game.WaitUntilQuiet();
        Assert.Null(game.Ask(() => Scenes.FindByName("CloudTab")));
        Assert.NotNull(game.Ask(() => Scenes.FindByName("Settings")));
    }

    [Fact]
    public void Who_does_not_want_to_be_counted_is_forgotten()
    {
        using var game = Open();
        var counted = Path.Combine(game.Device.DataFolder, "analytics.log");
        Assert.True(File.Exists(counted));
        game.Click("Settings_Privacy");
        game.WaitUntilQuiet();
        game.Picture("consent");
        game.Click("Consent_Yes");
        game.WaitUntilQuiet();
        game.Click("Hud_Quests");
        Assert.False(File.Exists(counted));
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();

        // They can take it back wherever they are by then.
        game.Clock.Offset = TimeSpan.FromHours(-8);
        game.Click("Menu");
        game.Click("Menu_Settings");
        game.WaitUntilQuiet();
        game.Click("Settings_Privacy");
        game.WaitUntilQuiet();
        game.Click("Consent_No");
        Assert.False(game.Ask(static () => CCPA.IsGDPRorCCPAOut));
    }

    /// <summary>The page of the settings on which one signs in goes with the answer.</summary>
    [Theory]
    [InlineData("en", 0)]
    [InlineData("es", 0)]
    [InlineData("ar", 0)]
    [InlineData("en", -8)]
    [InlineData("es", -8)]
    [InlineData("ar", -8)]
    public void Whoever_is_asked_about_privacy_reads_what_else_a_yes_ends(string language, int hours)
    {
        using var game = Open();
        game.Clock.Offset = TimeSpan.FromHours(hours);
        game.Do(() => Localization.SelectLanguage(language));
        var page = game.Ask(static () => Localization.Get("Cloud_Title"));
        game.Click("Settings_Privacy");
        game.WaitUntilQuiet();
        Assert.Contains(page, game.Ask(static () => ((AlertPopup)Zell.PopUp.Top!).Message!.Text), StringComparison.OrdinalIgnoreCase);
        game.Click("Consent_Yes");
        game.WaitUntilQuiet();
        game.Click("Menu");
        game.Click("Menu_Settings");
        game.WaitUntilQuiet();
        Assert.Null(game.Ask(static () => Scenes.FindByName("CloudTab")));
    }

    private static Play Open(Desktop? desktop = null)
    {
        var game = new Play(MarivelProgram.Start, desktop: desktop);
        game.WaitFor("TopBar");
        game.Click("Menu");
        game.Click("Menu_Settings");
        game.WaitUntilQuiet();
        return game;
    }

    private sealed class Letters : Desktop
    {
        public List<Uri> Opened { get; } = [];

        public override void Open(Uri address) => Opened.Add(address);
    }
}
