namespace Marivel.Tests.Core;

public sealed class WidgetTests
{
    [Fact]
    public void Highlighted_buttons_each_get_their_animation_back()
    {
        using var play = new Play();
        var buttons = new[] { new Button { Active = false }.With(new Animator()), new Button().With(new Animator()), new Button().With(new Animator { Enabled = false }) };
        var plop = new PlopButtonEffect { Particles = () => new Image(name: "Stars") };
        play.Do(() => Scenes.Add(new Canvas { buttons[0], buttons[1], buttons[2], new Panel { plop } }));
        bool[] Playing() => [.. buttons.Select(button => button.Get<Animator>()!.Enabled)];

        play.Do(() => plop.SetActiveState(buttons[0]));
        play.Pass(1);
        play.Do(() => Array.ForEach(buttons, plop.SetActiveState));
        Assert.True(buttons[0].IsActive);
        Assert.Equal(4, play.Ask(() => Scenes.FindAll<Image>().Count));
        play.Pass(2.2);
        Assert.Equal([false, false, false], Playing());
        Assert.Empty(play.Ask(() => Scenes.FindAll<Image>()));
        play.Pass(0.5);
        Assert.Equal([true, true, false], Playing());
    }

    [Theory]
    [InlineData(20, 100)]
    [InlineData(250, 320)]
    [InlineData(700, 600)]
    public void A_board_grows_with_its_text(float text, float board)
    {
        using var play = new Play();
        var (back, label) = (new Panel { Height = 100 }, new Label("Hi") { Height = text });
        play.Do(() => Scenes.Add(new Canvas { back, label.With(new ResizeGlyphset { BgImage = back, Text = label }) }));
        play.Frame();
        Assert.Equal(100, back.Height);
        play.Do(() => label.Text = "Hello");
        play.Frame();
        Assert.Equal(board, back.Height);
    }

    [Fact]
    public void A_sprite_takes_the_shape_of_its_triangles()
    {
        var sprite = new Sprite { Color = SKColors.Red };
        using var play = new Play(
            () => Scenes.Add(sprite.With(new OverrideSpriteGeometry { SpriteRenderer = sprite, Vertices = [new(0, 0), new(1, 0), new(0, 1)], Triangles = [0, 1, 2] })));
        play.Frame();
        Assert.Equal((SKColors.Red, false), (play.PixelAt(930, 570), play.PixelAt(990, 510) == SKColors.Red));
    }

    [Theory]
    [InlineData("https://example.com/help?q=1", true)]
    [InlineData("http://example.com", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("example.com", false)]
    [InlineData("", false)]
    public void Only_web_pages_are_opened(string address, bool opens)
    {
        var desktop = new Browser();
        using var play = new Play(desktop: desktop);
        play.Do(() => new GoToWebsite().Go_to_website(address));
        Assert.Equal(opens ? (1, 0) : (0, 1), (desktop.Opened, play.Errors.Count));
    }

    private sealed class Browser : Desktop
    {
        public int Opened { get; private set; }

        public override void Open(Uri address) => Opened++;
    }
}
