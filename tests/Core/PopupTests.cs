namespace Marivel.Tests.Core;

public sealed class PopupTests : IDisposable
{
    private readonly List<string> heard = [];
    private readonly Play game;

    public PopupTests()
    {
        game = new Play(() =>
        {
            foreach (var name in new[] { "A", "B", "C" })
                Templates.Add("Popups/" + name, () => Popup(name));
            Templates.Add("Popups/Instant", () => new Stack().With(new ModalWithClosePopup()));
            Templates.Add("Popups/AppExitPopup", () => Moving(new ConfirmationPopup()));
            Scenes.Add(new Canvas("Popups") { Children = { Moving(new ModalWithClosePopup(), "Map") } }.With(new PopupNavigationController()));
            Zell.PopUp.Init();
            PopupNavigationController.OnAllPopupsClosed.Add(() => heard.Add("house, from " + VisitedScreen));
        });
        game.Frame();
    }

    private static PopupNavigationController Stack => Zell.PopUp;

    private static string VisitedScreen => Device.Current.Preferences.GetText("Current_Visited_Screen");

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_popup_covers_the_one_below_and_gives_it_back()
    {
        var a = Open("A");
        game.Pass(1);
        var b = Open("B");
        game.Pass(1);
        Assert.False(a.Owner.Active);

        game.Do(() => Stack.PopNavigationItem());
        game.Pass(1);
        Assert.True(a.Owner.Active);
        Assert.False(b.Owner.IsAlive);
        Assert.Equal("B", game.Device.Preferences.GetText("Last_Visited_Screen"));
        Assert.Empty(heard);

        game.Do(() => Stack.PopNavigationItem());
        Assert.Equal(["house, from B"], heard);
        Assert.Equal("Main", game.Ask(() => VisitedScreen));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_question_with_a_price_shows_it(bool isInCoins)
    {
        game.Do(() => Scenes.Add(new Canvas { Children = { PopupScreen.Confirmation() } }));
        var question = game.Ask(() => Scenes.Find<MVConfirmationPopup>()!);
        game.Do(() => question.SetTexts("A lorry", "Shall it come?", " ", " "));
        Assert.False(question.PriceTag!.IsActive);
        game.Do(() => question.SetPrice(2240, isInCoins));
        game.Do(question.Open);
        game.Pass(1);
        game.Picture($"price-{isInCoins}");
        Assert.Equal(("2,240", true, isInCoins ? "coin" : "gem"), (question.PriceTag.Label.Text, question.PriceTag.IsActive, question.PriceTag.Icon.Shown));
    }

    [Fact]
    public void Nothing_closes_while_it_moves()
    {
        Open("A");
        game.Do(() => Stack.PopNavigationItem());
        Assert.Equal(1, game.Ask(() => Stack.NavigationStackCount));
        game.Pass(1);
        Press(Key.Escape);
        Assert.Equal(0, game.Ask(() => Stack.NavigationStackCount));
    }

    [Fact]
    public void Escape_asks_before_leaving_unless_something_forbids_it()
    {
        game.Do(() => PopupNavigationController.AllowBackButton = false);
        Press(Key.Escape);
        Assert.False(game.Ask(() => Stack.IsAnyPopupOpen()));

        game.Do(() => PopupNavigationController.AllowBackButton = true);
        var choice = game.Ask(() => Scenes.Add(new SceneObject("Talk").With(new Talk())));
        Press(Key.Escape);
        Assert.False(game.Ask(() => Stack.IsAnyPopupOpen()));

        game.Do(choice.Destroy);
        Press(Key.Escape);
        Assert.True(game.Ask(() => Stack.IsPopupEnabled("AppExitPopup(Clone)")));
    }

    [Fact]
    public void A_popup_uncovered_while_it_still_closes_stays_usable()
    {
        var a = Open("A");
        game.Pass(1);
        Open("Instant");
        game.Pass(0.1);
        game.Do(() => Stack.PopNavigationItem());
        game.Pass(1);

        Assert.True(a.Owner.IsActive && ((Control)a.Owner).Interactable);
    }

    [Fact]
    public void Closing_all_destroys_what_is_thrown_away_and_keeps_the_rest_once()
    {
        var map = game.Ask(() => Stack.GetPopup<ModalWithClosePopup>("Map")!);
        game.Do(() => Stack.PushNavigationItem(map));
        game.Pass(1);
        var (b, c) = (Open("B"), Open("C"));
        game.Do(() => Stack.CloseAll());
        game.Pass(1);

        Assert.Equal((false, false, true, false), (b.Owner.IsAlive, c.Owner.IsAlive, map.Owner.IsAlive, map.Owner.Active));
        Assert.Single(heard);
        Assert.Same(map, game.Ask(() => Stack.GetPopup<ModalWithClosePopup>("Map")));
        Assert.Null(game.Ask(() => Stack.GetPopupReference<ModalWithClosePopup>("Map")));
    }

    [Fact]
    public void Callbacks_of_opening_and_closing_come_once()
    {
        var a = game.Ask(() => Stack.GetPopup<ModalWithClosePopup>("A")!);
        a.SetOpenCloseCallbacks(() => heard.Add("open"), () => heard.Add("closed"));
        game.Do(() => Stack.PushNavigationItem(a));
        game.Pass(1);
        Open("B");
        game.Pass(1);
        game.Do(() => Stack.PopNavigationItem());
        game.Pass(1);
        game.Do(() => Stack.PopNavigationItem());
        game.Pass(1);

        Assert.Equal(["open", "closed", "house, from B"], heard);
    }

    [Fact]
    public void Whoever_waits_for_a_window_to_close_is_told_also_when_all_are_closed()
    {
        foreach (var name in new[] { "A", "B" })
            Open(name).SetOpenCloseCallbacks(null, () => heard.Add(name + " closed"));
        heard.Clear();
        game.Do(() => Stack.CloseAll());
        game.Pass(1);
        Assert.Equal(["B closed", "A closed"], heard.Where(static line => line.EndsWith("closed")));
    }

    [Fact]
    public void A_screen_counts_the_seconds_field_of_the_time_it_was_open()
    {
        Open("A");
        game.Pass(65.1);
        game.Do(() => Stack.PopNavigationItem());
        Assert.Equal(5, game.Device.Preferences.GetInt("Total_Time_Spent_Looking_A"));
    }

    [Fact]
    public void The_close_button_takes_one_tap_at_a_time()
    {
        var taps = 0;
        var a = Open("A");
        a.SetonClose(() => taps++);
        game.Do(a.OnCloseButton);
        game.Pass(0.2);
        game.Do(a.OnCloseButton);
        Assert.Equal(1, taps);
        game.Pass(0.2);
        game.Do(a.OnCloseButton);
        Assert.Equal(2, taps);
    }

    private static Control Popup(string name) => Moving(new ModalWithClosePopup(), name);

    private static Control Moving(NavigationItem item, string? name = null)
    {
        var window = new Panel();
        return new Stack(name) { Active = name != "Map", Children = { window } }.With(item, PopupMotion.For(window));
    }

    private ModalWithClosePopup Open(string name)
    {
        var popup = game.Ask(() => Stack.GetPopup<ModalWithClosePopup>(name)!);
        game.Do(() => Stack.PushNavigationItem(popup));
        return popup;
    }

    private void Press(Key key)
    {
        game.Do(() => Pointer.Key(key));
        game.Do(() => Pointer.Key(key, down: false));
        game.Frame();
    }

    private sealed class Talk : Component, IInTheWay;
}
