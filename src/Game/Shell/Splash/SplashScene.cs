using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>The first scene: the game's name, and what a new player is asked, while the house gets ready.</summary>
public static class SplashScene
{
    public const string Name = "Splash";

    public static IEnumerable<SceneObject> Build()
    {
        var (progress, dog) = (new Bar(Palette.Coral, 64) { Width = 800 }, new Image(Now("splash-dog")) { BlocksTouches = false });
        var title = new Image(Now("splash-logo")) { Place = Place.On(0.5f, 0.36f), BlocksTouches = false };
        progress.Add(dog);
        var (privacy, age) = (Privacy(), Age());
        var loading = new Column("Loading")
        {
            Place = Place.Bottom(48),
            Spacing = 24,
            Items = Align.Middle,
            Children = { progress, new Label(style: Letters.Title(40)) { Key = "Loading_Cat", OneLine = true, TextAlign = Align.Middle } },
        };
        var all = new Stack("Splash")
        {
            Place = Place.Fill,
            Children =
            {
                new Image(Now("splash-house")) { Place = Place.Fill, Fit = Fit.Cover },
                loading,
                title,
                privacy,
                age,
            },
        };
        yield return new Canvas(Name) { Layer = SortingLayer.OverUI, Order = 1000, Children = { all } }.With(
            new MVSplashScreenController { GameSplashImage = all, ProgressBar = progress, Walker = dog, Loading = loading, Title = title, GDPR = privacy, AgeGate = age });
    }

    /// <summary>A picture that is there from the first moment on.</summary>
    private static Picture? Now(string name)
    {
        var picture = Pictures.Find(name);
        picture?.IsNeededAtOnce = true;
        return picture;
    }

    private static Panel Privacy()
    {
        var accept = new PushButton("Privacy_Accept", size: 48) { Height = 112, MinWidth = 480, Align = Align.Middle, TakesEnter = true };
        var panel = Sheet(
            "Privacy",
            new Label(style: Letters.Heading(44)) { Key = "Privacy_Title", TextAlign = Align.Middle },
            new Label(style: Letters.Body(32)) { Key = "Privacy_Text", TextAlign = Align.Middle },
            accept);
        var popup = new GDPRPopUp { GDPRChild = panel };
        accept.Clicked.Add(popup.AcceptAndKill);
        return panel.With(popup);
    }

    private static Panel Age()
    {
        var slider = new Slider { Max = 65, Interval = 1, Grow = 1, Height = 96 };
        var terms = new Label(style: Letters.Note(28)) { Key = "Age_Terms", TextAlign = Align.Middle, Active = false };
        var accept = new PushButton("Age_Accept", size: 48) { Height = 112, MinWidth = 480, Place = Place.Middle(), TakesEnter = true };
        var gate = new AgeGate { AgeTxt = new SliderBubble(slider).Label, AgeSlider = slider, OkButton = accept, Tos = terms };
        accept.Clicked.Add(gate.SetAge);
        return Sheet(
            "Age",
            new Label(style: Letters.Heading(44)) { Key = "Age_Title", TextAlign = Align.Middle },
            new Row { Margin = (0, 60, 0, 0), Spacing = 24, Items = Align.Middle, Children = { Step("minus", -1), slider, Step("plus", 1) } },
            new Stack { Height = 112, Children = { accept } },
            terms).With(gate);

        Button Step(string icon, int years) => new IconButton(icon) { OnClick = () => slider.Value += years };
    }

    private static Panel Sheet(string name, params ReadOnlySpan<Control> rows)
    {
        var column = new Column { Spacing = 24 };
        foreach (var row in rows)
            column.Add(row);
        return new Panel(name) { Skin = Plates.Sheet, Place = Place.Bottom(40), Width = 880, Padding = (40, 32, 40, 40), Active = false, Children = { column } };
    }
}
