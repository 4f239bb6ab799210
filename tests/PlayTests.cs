using Xunit.Sdk;

namespace Marivel.Tests;

/// <summary>The hands of a play must fail where a player's would.</summary>
public sealed class PlayTests : IDisposable
{
    private readonly Play play = new();
    private readonly Canvas canvas = [];
    private readonly Button button;
    private int paid;

    public PlayTests()
    {
        button = play.Ask(() => new Button("Pay") { Width = 200, Height = 100, Place = Place.Middle(), Text = "Buy it", OnClick = () => paid++ });
        canvas.Add(button);
        play.Do(() => Scenes.Add(canvas));
    }

    [Theory]
    [InlineData("covered", "'lid' covers it")]
    [InlineData("off", "switched off")]
    [InlineData("small", "only 20 × 20 large")]
    [InlineData("hidden", "not there")]
    [InlineData("outside", "large")]
    public void A_button_that_no_player_could_use_fails(string fault, string complaint)
    {
        play.Do(() =>
        {
            if (fault == "covered")
                canvas.Add(new Panel("lid"));
            else if (fault == "off")
                canvas.Interactable = false;
            else if (fault == "small")
                (button.Width, button.Height) = (20, 20);
            else if (fault == "hidden")
                canvas.Active = false;
            else
                button.Position = new(3000, 0);
        });
        Assert.Contains(complaint, Assert.Throws<FailException>(() => play.Click("Pay")).Message);
        Assert.Equal(0, paid);
    }

    [Fact]
    public void One_clicks_by_name_or_text_once_a_thing_has_come_to_rest()
    {
        play.Do(() => button.MoveTo(new(300, 0), 1));
        play.Click("Pay");
        play.Click("Buy it");
        Assert.Equal(2, paid);
        Assert.Throws<FailException>(() => play.WaitFor("Nobody", seconds: 1));
    }

    [Fact]
    public void A_save_can_be_gone_on_from()
    {
        play.Device.Preferences.Set("coins", 7);
        File.WriteAllText(Path.Combine(play.Device.DataFolder, "letter"), "hello");
        using var later = Play.From(play.Save(), at: "2024-03-06 09:00", () => { });
        Assert.Equal(7, later.Device.Preferences.GetInt("coins"));
        Assert.Equal("hello", File.ReadAllText(Path.Combine(later.Device.DataFolder, "letter")));
        Assert.Equal(6, later.Clock.Now.Day);
    }

    public void Dispose() => play.Dispose();
}
