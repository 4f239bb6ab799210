/*
 * Supplies the gallery's page of controls with one factory per row. Gallery calls each factory in
 * All to get a card, so the controls are made anew on each call and only the table of looks is
 * shared. Factories for controls that can be used go through InAllLooks, which asks its delegate
 * for one copy per look. The rest go through Row, which sets finished samples side by side, among
 * them those that Earning, Talking and WithBubble wire up to react.
 */
using Marivel.Game.Items;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Every control of the interface, a row each. Those that can be used come in all their looks; the first of a row works.</summary>
internal static class ControlRows
{
    /// <summary>
    /// The null look stands first and is the copy that works; the others hand Kept a fixed state.
    /// The name becomes the caption under the copy, so a new entry here adds a column to each row
    /// made by InAllLooks.
    /// </summary>
    private static readonly (string Name, PieceState? Look)[] looks =
    [
        ("works", null),
        ("hover", new(Hover: 1)),
        ("pressed", new(Hover: 1, Pressed: 1)),
        ("disabled", new(Disabled: 1)),
        ("focus", new(Focused: 1)),
        ("selected", new(Selected: 1)),
    ];

    /// <summary>
    /// The order here is the order on the page. Tab, chip and toggle also take IsOn from the look:
    /// for the null look, look?.Selected is null and the comparison gives false, so the working
    /// copy starts switched off, and only "selected" starts switched on.
    /// </summary>
    public static readonly Func<Control>[] All =
    [
        static () => InAllLooks(static look => new PushButton("GenericYes", Style.Main) { Kept = look }),
        static () => InAllLooks(static look => new PushButton("Settings_Done", Style.Plain, "gift") { Kept = look }),
        static () => InAllLooks(static look => new PushButton("Settings_Done", Style.Fresh) { Kept = look }),
        static () => InAllLooks(static look => new PriceButton("GenericYes", "gem", 12, Style.Royal, 30) { Kept = look }),
        static () => InAllLooks(static look => new IconButton("next", Style.Calm) { Kept = look }),
        static () => InAllLooks(static look => new DockButton("store", "Settings_Music", Style.Main) { Kept = look, Children = { new Badge("3") } }),
        static () => InAllLooks(static look => new Tab("settings", "Settings_Music") { Kept = look, IsOn = look?.Selected == 1 }),
        static () => InAllLooks(static look => new Chip("Settings_Music") { Kept = look, IsOn = look?.Selected == 1 }),
        static () => InAllLooks(static look => new Toggle { Kept = look, IsOn = look?.Selected == 1 }),
        static () => InAllLooks(static look => new PictureCard { Kept = look, Width = 136, Height = 144, Picture = Icon.Picture("sofa") }),
        static () => InAllLooks(static look => new Dye(Palette.Violet) { Kept = look }),
        static () => InAllLooks(static look => new Avatar(Palette.Sky) { Kept = look, Picture = Icon.Picture("cat") }),
        static () => InAllLooks(static look => new TextField { Kept = look, Width = 220, Text = "Marivel" }),
        static () => InAllLooks(static look => new DropDown { Kept = look, Width = 240, Options = ["1", "2", "3"] }),
        static () => InAllLooks(static look => new Slider { Kept = look, Width = 220, Value = 0.6f }),
        static () => InAllLooks(static look => new Button { Kept = look, Skin = Plates.Bare, Key = "Settings_Music", Height = 72 }),
        static () => Row(Earning(), Talking(), new Tag("clock", "05:42:10"), new Badge("12") { Place = null }, new Price("coin", 12450), new Price("gem", 12)),
        static () => Row(
            new Bar { Value = 0.4f, Width = 360, Label = { Text = "2 / 5" } },
            WithBubble(),
            new Steps("person", "heart", "paw") { Current = 1 },
            new PageDots { Count = 5, Current = 2 }),
        static () => Row(
            Sheet("Sheet", Plates.Sheet),
            Sheet("Card", Plates.Card),
            Sheet("Pill", Plates.Pill),
            Sheet("Well", Plates.Well(Palette.Leaf)),
            Sheet("Speech", Plates.Speech, 240),
            Sheet("Bubble", Plates.Bubble, letters: Palette.Cream)),
        static () => Row(
            new Label("Title", Letters.Title()),
            new Label("Heading", Letters.Heading()),
            new Label("Body", Letters.Body()),
            new Label("Note", Letters.Note()),
            new Label("Number 1234", Letters.Number(36)),
            new Label("<wave>wave</wave> <shake>shake</shake> <rainbow>rainbow</rainbow>", Letters.Heading())),
    ];

    /// <summary>
    /// Runs make once per look, since Kept differs for each copy. The delegate has to return a new
    /// piece each time, because its Place is overwritten here and it goes into a stack of its own.
    /// </summary>
    private static Control InAllLooks(Func<PieceState?, Piece> make)
    {
        var row = new Row { Items = Align.Middle };
        foreach (var (name, look) in looks)
        {
            var shown = make(look);
            // At 0.42 of a stack 216 high, so about 91 instead of 108, which keeps the piece clear
            // of the caption along the bottom.
            shown.Place = Place.On(0.5f, 0.42f);
            row.Add(new Stack
            {
                Grow = 1,
                Height = 216,
                Children = { shown, new Label(name, Letters.Note(24)) { IsLiteral = true, TextAlign = Align.Middle, Place = Place.AlongBottom() } },
            });
        }
        return new Panel { Skin = Plates.Card, Children = { row } };
    }

    /// <summary>
    /// Leaves the controls at their own widths and centres them 40 apart, where InAllLooks spreads
    /// its copies over the row. The span can't outlive the call, so its controls are added to the
    /// row at once.
    /// </summary>
    private static Control Row(params ReadOnlySpan<Control> shown)
    {
        var row = new Row { Items = Align.Middle, Content = Align.Middle, Spacing = 40 };
        foreach (var each in shown)
            row.Add(each);
        return new Panel { Skin = Plates.Card, MinHeight = 192, Children = { row } };
    }

    /// <summary>
    /// A null colour is handed on as it is to Letters.Heading; the bubble passes cream instead.
    /// Speech asks for a height of 240 in place of the usual 130.
    /// </summary>
    private static Panel Sheet(string name, Skin skin, float height = 130, SKColor? letters = null) =>
        new() { Skin = skin, Width = 250, Height = height, Children = { new Label(name, Letters.Heading(32, letters)) { IsLiteral = true, TextAlign = Align.Middle } } };

    private static Slider WithBubble()
    {
        // The margin of 64 at the top keeps room for the bubble above the slider.
        var slider = new Slider { Width = 400, Margin = (0, 64, 0, 0), Min = 1, Max = 99, Interval = 1 };
        var bubble = new SliderBubble(slider);
        slider.Changed.Add(value => bubble.Label.Text = $"{value}");
        // Set last, when the range of 1 to 99 and the handler are in place, so that the change to
        // 30 can already write the bubble's text.
        slider.Value = 30;
        return slider;
    }

    /// <summary>Counts up and bumps with each tap.</summary>
    private static Button Earning()
    {
        // The click handler holds on to this one price, so three taps bring it to 150. The sum
        // lives in the control alone and begins at 0 when the row is built again.
        var coins = new Price("coin", 0, 36);
        return new Button("Earn") { Skin = Plates.Pill, Height = 88, Children = { coins }, OnClick = () => coins.Amount += 50 };
    }

    /// <summary>Opens a window of the game.</summary>
    private static PushButton Talking() => new("Settings_Title", Style.Calm)
    {
        OnClick = static () =>
        {
            var window = new Window("Settings_Title", Palette.Azure, 900, 600);
            var motion = PopupMotion.For(window);
            // Needs the canvas that Gallery.Open adds to the scene under this same name, so the
            // two names must change together.
            Scenes.FindByName("Gallery")!.Add(window.With(motion));
            motion.Play("open");
            motion.Ended.Add(state =>
            {
                // The end of the opening motion is reported here as well and must leave the window
                // standing.
                if (state == "close")
                    window.Destroy();
            });
            // Closing only starts the motion; the window is destroyed once that has ended, so that
            // it can be seen to close.
            window.CloseButton.Clicked.Add(() => motion.Play("close"));
        },
    };
}
