using Marivel.Look.Interface;
using Marivel.Look.Kit;
using Marivel.Look.People;
using Marivel.Look.Pets;

namespace Marivel.Game.Debug;

/// <summary>A furnished room, a window with every control, and a coin: everything the host does, to be tried by hand.</summary>
public static class TestStage
{
    private const string CoinsKey = "TestStage_Coins";

    public static void Build()
    {
        Camera.Main.Size = 3.1f;
        LookBesideWindow();
        Localization.OnLanguageChanged.Add(LookBesideWindow);
        Scenes.Add(new Outside());
        Scenes.Add(Room());
        var music = new SoundSource { Clip = SoundClip.Load("sounds/BGM1"), Loops = true, Volume = 0.5f };
        Scenes.Add(new SceneObject("Music").With(music));
        music.Play();
        Scenes.Add(new Canvas { Children = { Purse(), Controls(music) } });
    }

    private static void LookBesideWindow() => Camera.Main.Position = new Vector2(Localization.Selected.IsRightToLeft ? -2.6f : 2.6f, 2.5f);

    private static Group Room()
    {
        var floor = new RoomFloor();
        Put("honey-sofa", 3, 5);
        Put("honey-rug", 2, 2);
        Put("honey-chair", 5, 1);
        Put("honey-plant", 0, 6);
        Stand(new Figure(new Person { Build = Look.People.Build.Woman }.Wear("SkinColor_Fair", "HairColor_Red", "HairStyle_002", "Shirt_264", "Pants_000"), "Mila"), 4, 2);
        Stand(new PetFigure(Cat.Kind, Cat.Kind.Coats[0], "Cat"), 2, 1);
        return new Group("Room") { Children = { new RoomShell(), floor } };

        void Put(string piece, int x, int y)
        {
            var added = new Furnishing(piece);
            added.Put(x, y);
            floor.Add(added);
        }

        void Stand(Puppet who, int x, int y)
        {
            who.Position = RoomOrder.Place(x + 0.5f, y + 0.5f);
            floor.Add(who);
        }
    }

    /// <summary>Each tap earns a coin that is kept whatever happens to the program.</summary>
    private static Row Purse()
    {
        var saved = Device.Current.Preferences;
        var coins = new Price("coin", saved.GetInt(CoinsKey), 44);
        return new Row
        {
            Place = Place.TopLeft(32, 24),
            Spacing = 16,
            Items = Align.Middle,
            Children =
            {
                new Panel("Purse") { Skin = Plates.Pill, Children = { coins } },
                new IconButton("plus", Style.Fresh)
                {
                    Name = "Earn",
                    OnClick = () => saved.Set(CoinsKey, ++coins.Amount),
                },
            },
        };
    }

    private static Window Controls(SoundSource music)
    {
        var bar = new Bar { Value = music.Volume };
        var languages = Language.All.Where(static each => each.IsOffered).ToArray();
        var window = new Window("Settings_Title", Palette.Azure, 860, 940)
        {
            Place = Place.Right(40),
            Content = new Column
            {
                Spacing = 28,
                Children =
                {
                    new Row { Spacing = 16, Children = { new Tab("settings", "Settings_Title") { Grow = 1, IsOn = true }, new Tab("question", "Settings_Language") { Grow = 1 } } },
                    Line("Settings_Music", new Toggle("MusicOn") { IsOn = true, OnChange = on => music.Volume = on ? bar.Value : 0 }),
                    Line("Settings_Sounds", new Slider("Volume") { Value = music.Volume, Grow = 1, OnChange = value => music.Volume = bar.Value = value }),
                    bar,
                    Line("Settings_Language", new DropDown("Languages")
                    {
                        Options = [.. languages.Select(static each => each.Name)],
                        Index = Array.IndexOf(languages, Localization.Selected),
                        Width = 320,
                        OnChange = index => Localization.SelectLanguage(languages[index].Code),
                    }),
                    new TextField("Name") { Text = "Marivel" },
                    new Row { Spacing = 16, Children = { new Chip("GenericYes") { IsOn = true }, new Chip("Settings_Reminders"), new Chip("Settings_Vibration") } },
                    new Row { Spacing = 16, Children = { new PushButton("Settings_Done", Style.Main), new PushButton("Settings_Privacy", Style.Plain) { Interactable = false } } },
                },
            },
        };
        window.CloseButton.Clicked.Add(window.Destroy);
        return window;
    }

    private static Row Line(string key, Control control) => new()
    {
        Spacing = 24,
        Items = Align.Middle,
        Children = { new Label(style: Letters.Heading(34)) { Key = key, OneLine = true, Width = 300 }, control },
    };
}
