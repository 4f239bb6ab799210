using Marivel.Game.Items;
using Marivel.Look;
using Marivel.Look.Interface;
using Marivel.Look.Kit;
using Palette = Marivel.Look.Recipes.Palette;
using Person = Marivel.Look.People.Person;

namespace Marivel.Tests.Look;

public sealed class KitTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_window_with_every_control(bool rightToLeft)
    {
        using var game = new Play(() =>
        {
            Skins.Current = Plates.Usual;
            Screen.RightToLeft = rightToLeft;
            Scenes.Add(new Canvas { Children = { Everything() } });
        });
        game.Pass(0.3);
        game.Picture(rightToLeft ? "kit-rtl" : "kit");
        Assert.Equal(rightToLeft, game.Ask(() => Scenes.FindByName("Close")!.WorldPosition.X) < 0);
    }

    [Theory]
    [InlineData(640)]
    [InlineData(1000)]
    [InlineData(1920)]
    public void A_stretched_plate_has_no_gap_in_a_window_of_any_size(int width)
    {
        using var game = new Play(
            static () => Scenes.Add(new Canvas { Children = { new Panel { Skin = Plates.Name(Style.Calm.Body), Width = 900, Height = 76, Place = Place.Middle() } } }),
            desktop: new Marivel.Host.Desktop { Pixels = new(width, width * 9 / 16) });
        Assert.NotEqual(game.PixelAt(1, 1), game.PixelAt(width / 2, width * 9 / 32));
    }

    [Fact]
    public void The_dark_around_what_is_shown_fills_a_window_that_grows()
    {
        var desktop = new Marivel.Host.Desktop { Pixels = new(1600, 900) };
        using var game = new Play(
            static () => Scenes.Add(new Canvas { Children = { new Spotlight { Openings = [SKRect.Create(40, 900, 136, 136)] } } }), desktop: desktop);
        var dark = game.PixelAt(800, 450);
        desktop.Pixels = new(1920, 1010);
        Assert.Equal(dark, game.PixelAt(1919, 505));
    }

    [Fact]
    public void A_head_without_a_hat_fits_into_a_small_frame()
    {
        using var game = new Play(
            static () => Scenes.Add(new Canvas { Children = { new Bust { Place = Place.Middle(), Width = 108, Height = 104, Shown = new Figure(new Person()) } } }));
        game.Pass(0.3);
        var headroom = game.Ask(static () =>
        {
            var (stage, figure) = (Scenes.FindAll<Diorama>()[0], Scenes.FindAll<Figure>()[0]);
            return stage.Ground.Position.Y + figure.Height * stage.Ground.Scale.Y;
        });
        Assert.InRange(headroom, -1, 20);
    }

    private static Window Everything() => new("Settings", Palette.Azure)
    {
        Content = new Column
        {
            Spacing = 24,
            Children =
            {
                new Row
                {
                    Spacing = 16,
                    Children = { new Tab("settings", "Settings") { Grow = 1, IsOn = true }, new Tab("question", "Help") { Grow = 1 }, new Tab("cloud", "Cloud") { Grow = 1 } },
                },
                new Row
                {
                    Spacing = 16,
                    Children =
                    {
                        new PushButton("Accept"),
                        new PushButton("Later", Style.Plain),
                        new PushButton("Claim", Style.Fresh, "gift"),
                        new PushButton("Off", Style.Main) { Interactable = false },
                        new IconButton("next", Style.Calm),
                        new PriceButton("Open now", "gem", 12, Style.Royal),
                        new PriceButton("Order", "coin", 12450),
                    },
                },
                new Row
                {
                    Spacing = 24,
                    Items = Align.Middle,
                    Children =
                    {
                        new DockButton("store", "Store", Style.Main) { Children = { new Badge("3") } },
                        new DockButton("wall", "Decorate"),
                        new Panel
                        {
                            Skin = Plates.Card,
                            Width = 300,
                            Height = 180,
                            Selected = true,
                            Children = { new Well(Palette.Leaf, new Icon("plant", 96) { Place = Place.Middle() }) },
                        },
                        new Column
                        {
                            Spacing = 16,
                            Grow = 1,
                            Children =
                            {
                                new Slider { Value = 0.6f },
                                new Row { Spacing = 16, Children = { new Toggle { IsOn = true }, new Toggle(), new Chip("All") { IsOn = true }, new Chip("Beds") } },
                                new Bar { Value = 0.4f, Label = { Text = "2 / 5" } },
                            },
                        },
                    },
                },
                new Row
                {
                    Spacing = 24,
                    Items = Align.Middle,
                    Children = { new Tag("clock", "05:42:10"), new TextField { Text = "Mango", Grow = 1 }, new DropDown { Options = ["One", "Two"], Width = 300 } },
                },
            },
        },
    };
}
