using System.Globalization;

namespace Marivel.Tests.Host.Interface;

public sealed class TextFieldTests : IDisposable
{
    private readonly Play play = new();
    private readonly List<string> heard = [];
    private readonly TextField field = new() { Place = Place.TopLeft(), Width = 400, Height = 80 };

    public TextFieldTests()
    {
        field.Changed.Add(text => heard.Add(text));
        field.Ended.Add(text => heard.Add(text + "!"));
        play.Do(() => Scenes.Add(new Canvas { field }));
        play.Frame();
    }

    [Fact]
    public void A_tap_gives_it_the_keys_until_enter_or_a_tap_elsewhere()
    {
        play.Type("lost");
        play.Click(200, 40);
        play.Type("Mango");
        play.Strike(Key.Enter);
        play.Type("lost");
        Assert.Equal(["Mango", "Mango!"], heard);

        play.Click(200, 40);
        play.Click(900, 900);
        Assert.Equal("Mango!", heard[^1]);
        play.Click(200, 40);
        play.Do(() => field.Active = false);
        play.Frame();
        Assert.Equal(4, heard.Count);

        play.Do(() => field.SetSilently("Kiwi"));
        Assert.Equal(4, heard.Count);
        play.Do(() => field.Text = "Fig");
        Assert.Equal("Fig", heard[^1]);
    }

    [Fact]
    public void A_suggestion_is_replaced_by_whoever_clicks_into_it_and_types()
    {
        field.SelectsAtFirst = true;
        play.Do(() => field.SetSilently("Robin"));
        play.Do(field.Focus);
        play.Click(60, 40);
        play.Type("Anna");
        Assert.Equal("Anna", field.Text);
        play.Click(399, 40);
        play.Type("belle");
        Assert.Equal("Annabelle", field.Text);
    }

    /// <summary>From its end to its beginning, over its last letters, and by a hand that only trembles.</summary>
    [Theory]
    [InlineData(390, 2, "Anna")]
    [InlineData(76, 390, "RobAnna")]
    [InlineData(390, 376, "Anna")]
    public void What_somebody_drags_over_in_a_suggestion_is_replaced(float from, float to, string expected)
    {
        field.SelectsAtFirst = true;
        play.Do(() => field.SetSilently("Robin"));
        play.Drag(new(from, 40), new(to, 40));
        play.Type("Anna");
        Assert.Equal(expected, field.Text);
    }

    [Theory]
    [InlineData(true, "Robin", 60, "Anna")]
    [InlineData(true, "Robin", 390, "Anna")]
    [InlineData(false, "Two for tea", 18, "Anna for tea")]
    [InlineData(false, "Two for tea", 390, "Two for Anna")]
    [InlineData(false, "Two for tea", 18, "Anna", TextKind.Password)]
    public void A_double_click_selects_a_word(bool selectsAtFirst, string text, float x, string expected, TextKind kind = TextKind.Any)
    {
        field.Kind = kind;
        field.SelectsAtFirst = selectsAtFirst;
        play.Do(() => field.SetSilently(text));
        play.Click(x, 40);
        play.Click(x + 4, 40);
        play.Type("Anna");
        Assert.Equal(expected, field.Text);
    }

    [Theory]
    [InlineData(TextKind.Any, 0, "a b-1.5\n👩‍👩‍👧é", "a b-1.5👩‍👩‍👧é")]
    [InlineData(TextKind.Any, 3, "abcdef", "abc")]
    [InlineData(TextKind.Any, 8, "Mia 👩‍👩‍👧", "Mia ")]
    [InlineData(TextKind.Integer, 0, "-1x2-3.4", "-1234")]
    [InlineData(TextKind.Decimal, 5, "1.2.3x45", "1.234")]
    [InlineData(TextKind.Decimal, 0, "1,5", "1.5")]
    public void It_takes_only_what_its_kind_allows(TextKind kind, int length, string typed, string expected)
    {
        field.Kind = kind;
        field.MaxLength = length;
        play.Do(field.Focus);
        play.Type(typed);
        Assert.Equal(expected, field.Text);
    }

    /// <summary>"~" stands before all that is composed by then, "=" before what is typed; the others are keys.</summary>
    [Theory]
    [InlineData("~", "An")]
    [InlineData("~gu ~guyễn =guyễn =,", "guyễn,")]
    [InlineData("End ~gu ~ =!", "An!")]
    [InlineData("Home ~gu ~guyễn Enter ~ =lost", "guyễnAn")]
    [InlineData("End ~guyễn Escape ~lost", "Anguyễn")]
    [InlineData("End ~guyễnguyễn", "Anguyễng")]
    public void What_is_composed_is_in_the_text_until_something_else_replaces_it(string hands, string expected)
    {
        field.MaxLength = 8;
        field.SelectsAtFirst = true;
        play.Do(() => field.SetSilently("An"));
        play.Do(field.Focus);
        foreach (var each in hands.Split(' '))
        {
            if (each[0] == '~')
                play.Do(() => Pointer.Compose(each[1..]));
            else if (each[0] == '=')
                play.Do(() => Pointer.Type(each[1..]));
            else
                play.Strike(Enum.Parse<Key>(each));
            play.Frame();
        }
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void The_caret_moves_by_letters_and_words_and_erases_what_is_selected()
    {
        play.Do(field.Focus);
        play.Type("one two 👍🏽x");
        play.Strike(Key.Left, Key.Backspace);
        Assert.Equal("one two x", field.Text);
        play.Strike(Key.Control, Key.Left);
        play.Type("and ");
        Assert.Equal("one and two x", field.Text);
        play.Strike(Key.Shift, Key.Home);
        play.Strike(Key.Delete);
        Assert.Equal("two x", field.Text);
    }

    [Fact]
    public void Selections_travel_by_the_clipboard_but_not_out_of_a_hidden_password()
    {
        play.Do(field.Focus);
        play.Type("secret");
        play.Strike(Key.Control, Key.A, Key.X);
        Assert.Equal(("", "secret"), (field.Text, play.Device.Desktop.Clipboard));
        play.Strike(Key.Control, Key.V, Key.V);
        Assert.Equal("secretsecret", field.Text);

        field.Kind = TextKind.Password;
        play.Device.Desktop.Clipboard = "";
        play.Strike(Key.Control, Key.A, Key.C, Key.X, Key.V);
        Assert.Equal(("secretsecret", ""), (field.Text, play.Device.Desktop.Clipboard));

        field.ShowsPassword = true;
        field.ReadOnly = true;
        play.Strike(Key.Control, Key.X, Key.Delete);
        Assert.Equal(("secretsecret", "secretsecret"), (field.Text, play.Device.Desktop.Clipboard));
    }

    [Theory]
    [InlineData("Sara سارة")]
    [InlineData("سارة Sara")]
    public void Arrows_lead_through_a_name_in_two_scripts_from_end_to_end(string name)
    {
        play.Do(() => field.Text = name);
        play.Do(field.Focus);
        play.Strike([Key.Home, .. Enumerable.Repeat(Key.Right, name.Length)]);
        play.Type("!");
        play.Strike([.. Enumerable.Repeat(Key.Left, name.Length + 1)]);
        play.Type("?");
        Assert.Equal($"?{name}!", field.Text);
    }

    [Fact]
    public void Dragging_selects_and_arrows_follow_what_one_sees_in_both_directions()
    {
        play.Do(() => Screen.RightToLeft = true);
        play.Frame();
        play.Do(() => field.Text = "سلام");
        play.Do(field.Focus);
        play.Strike(Key.Right);
        play.Type("x");
        Assert.Equal("سلاxم", field.Text);

        play.Do(() => Pointer.Press(new(1910, 40)));
        play.Frame();
        play.Do(() => Pointer.Move(new(1530, 40)));
        play.Frame();
        Assert.Equal(field.Text, field.SelectedText);
    }

    /// <summary>Some fonts draw "fi" and "لا" as one.</summary>
    [Theory]
    [InlineData("Sofia", false)]
    [InlineData("Sofi", false)]
    [InlineData("office@example.com", false)]
    [InlineData("إسلام", true)]
    [InlineData("سَلَامٌ", true)]
    public void The_caret_stands_between_all_letters_also_those_that_are_drawn_as_one(string text, bool isRightToLeft)
    {
        play.Do(() => Screen.RightToLeft = isRightToLeft);
        play.Frame();
        play.Do(() => field.SetSilently(text));
        play.Click(isRightToLeft ? 1525 : 395, 40);
        play.Type("!");
        Assert.Equal(text + "!", field.Text);
        var (back, on) = isRightToLeft ? (Key.Right, Key.Left) : (Key.Left, Key.Right);
        var letters = new StringInfo(field.Text).LengthInTextElements;
        for (var i = 0; i < letters; i++)
            play.Strike(back);
        play.Type("?");
        for (var i = 0; i < letters - 1; i++)
            play.Strike(on);
        play.Type(".");
        Assert.Equal($"?{text}.!", field.Text);
    }

    public void Dispose() => play.Dispose();
}
