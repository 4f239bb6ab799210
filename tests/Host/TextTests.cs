namespace Marivel.Tests.Host;

public sealed class TextTests
{
    [Theory]
    [InlineData("a <b>bold</b> word", "a bold word")]
    [InlineData("<wave>Hello! <wave>", "Hello! ")]
    [InlineData("I <3 you, 1 < 2", "I <3 you, 1 < 2")]
    [InlineData("<unknown=5>x</unknown>y</b>", "xy")]
    [InlineData("two<br>lines", "two\nlines")]
    public void Tags_are_never_shown(string marked, string seen) => Assert.Equal(seen, Markup.Strip(marked));

    [Fact]
    public void What_a_player_typed_is_shown_as_typed() => Assert.Equal("Hi <b>Bo</b>!", Markup.Strip("<i>Hi " + Markup.Literal("<b>Bo</b>") + "!</i>"));

    [Theory]
    [InlineData("abc 12", false, "abc 12")]
    [InlineData("مرحبا", true, "ابحرم")]
    [InlineData("العدد 120 هنا", true, "انه 120 ددعلا")]
    [InlineData("اسمه Tom Lee وهو هنا", true, "انه وهو Tom Lee همسا")]
    [InlineData("الجو -5°C", true, "-5°C وجلا")]
    [InlineData("+20 (15%)", true, ")15%( +20")]
    [InlineData("10–21", true, "21–10")]
    [InlineData("في Room 12 (B) هنا", true, "انه Room 12 (B) يف")]
    [InlineData("في (Room) 12", true, "12 )Room( يف")]
    [InlineData("09:00 AM!", true, "09:00 AM!")]
    [InlineData("He says مرحبا بك!", false, "He says كب ابحرم!")]
    [InlineData("أنا 𝓛𝓾𝓷𝓪!", true, "!𝓛𝓾𝓷𝓪 انأ")]
    public void Words_stand_in_the_order_of_their_script(string text, bool rightToLeft, string seen) =>
        Assert.Equal(seen, Seen(text, rightToLeft));

    [Theory]
    [InlineData("ar", "مع {$1} هنا", "J. R.", "انه J. R. عم")]
    [InlineData("ar", "مع {$1}!", "♥ Lulu 😊", "!♥ Lulu 😊 عم")]
    [InlineData("ar", "مع {$1}!", "Lulu", "!Lulu عم")]
    [InlineData("es", "Con {$1} aquí", "ليلى ♥", "Con ♥ ىليل aquí")]
    public void A_name_in_another_script_keeps_its_signs_where_they_were_typed(string language, string line, string name, string seen)
    {
        using var game = new Play();
        game.Do(() => Localization.SelectLanguage(language));
        Assert.Equal(seen, Seen(game.Ask(() => Localization.SubstituteVariables(line, name)), language == "ar").Replace("\u200E", "").Replace("\u200F", ""));
    }

    [Fact]
    public void Long_texts_break_between_words_and_shrink_to_their_room()
    {
        using var game = new Play();
        game.Do(() =>
        {
            var text = Markup.Read("One two three four five six seven");
            var narrow = new TextLayout(text, TextStyle.Plain, 200, false);
            Assert.InRange(narrow.Lines.Count, 3, 5);
            Assert.All(narrow.Lines, line => Assert.InRange(line.Width, 1, 200));
            Assert.Equal(2, new TextLayout(Markup.Read("One two 100\u00A0%."), TextStyle.Plain, 200, false).Lines.Count);

            var word = new TextLayout(Markup.Read("Donaudampfschifffahrtsgesellschaft"), TextStyle.Plain, 200, false);
            Assert.All(word.Lines, line => Assert.InRange(line.Width, 1, 200.5f));
            Assert.Equal(34, word.Lines.Sum(line => line.Parts.Sum(part => part.To - part.From)));

            Assert.Equal(2, new TextLayout(Markup.Plain("😀😀"), TextStyle.Plain, 10, false).Lines.Count);

            // The desktop's font for signs has blanks as wide as those.
            Assert.Equal(Width("a a") - Width("aa"), Width("☕ a") - Width("☕a"), 0.01f);

            static float Width(string words) => new TextLayout(Markup.Plain(words), TextStyle.Plain, 900, false).Lines[0].Width;
        });
    }

    [Theory]
    [InlineData("A label that is far, far too long for the little room it was given here", true)]
    [InlineData("One two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen", false)]
    [InlineData("نص طويل جدًا لا يتسع له هذا المكان الصغير مهما صغرت الحروف فيه، فماذا نفعل؟ نقصّه ونضع ثلاث نقاط", false)]
    public void What_does_not_fit_in_small_letters_is_cut_short(string text, bool inOneLine)
    {
        using var game = new Play(() => Scenes.Add(new Canvas
        {
            new Label(text, TextStyle.Plain with { Color = SKColors.White }) { OneLine = inOneLine, Place = Place.TopLeft(200, 200), Width = 200, Height = 60 },
        }));
        using var seen = game.See();
        var lit = from x in Enumerable.Range(0, 1000) from y in Enumerable.Range(0, 500) where seen.GetPixel(x, y) != seen.GetPixel(1900, 1000) select (x, y);
        Assert.NotEmpty(lit);
        Assert.All(lit, pixel => Assert.True(pixel is { x: >= 196 and < 404, y: >= 196 and < 264 }));
    }

    [Fact]
    public void Texts_follow_the_language_even_those_that_were_away()
    {
        using var game = new Play();
        game.Do(() =>
        {
            var (language, count) = ("en", 3);
            Wording.Of = key => $"{key}.{language}";
            var (byKey, made, away, given) = (new Label { Key = "a" }, new Label { Source = () => $"{count} {language}" }, new Label { Key = "b" }, new Label { Key = "c" });
            given.Text = "Mila";
            var sign = new WorldText(new Label { Key = "d" });
            var canvas = new Canvas { byKey, made, given };
            Scenes.Add(canvas);
            Scenes.Add(sign);

            language = "es";
            Wording.Renew();
            canvas.Add(away);
            Assert.Equal(["a.es", "3 es", "b.es", "Mila", "d.es"], new[] { byKey, made, away, given, sign.Label }.Select(label => label.Text));
        });
    }

    [Fact]
    public void Letters_are_typed_out_held_and_shown_at_once()
    {
        var label = new Label("Hello <b>there</b>");
        using var game = new Play(() => Scenes.Add(new Canvas { Children = { label } }));
        var (letters, done) = ("", 0);
        label.LetterTyped.Add(letter => letters += letter);
        label.AllShown.Add(() => done++);

        game.Do(() => label.TypeOut(10));
        game.Pass(0.5);
        Assert.Equal("Hello", letters);
        label.IsPaused = true;
        game.Pass(1);
        Assert.Equal("Hello", letters);
        label.IsPaused = false;
        game.Pass(1);
        Assert.Equal(("Hello there", 1), (letters, done));
        label.ShowAll();
        Assert.Equal(1, done);

        letters = "";
        label.SpringSeconds = 0.5f;
        game.Do(() => label.TypeOut(10, start: 6));
        game.Pass(0.6);
        Assert.Equal(("there", 1), (letters, done));
        game.Pass(0.5);
        Assert.Equal(2, done);
    }

    [Fact]
    public void The_fonts_have_every_letter_of_the_three_languages()
    {
        using var game = new Play(() =>
        {
            var title = new TextStyle(new FontFace("Fredoka_700Bold", "Lemonada_700Bold"), 64, SKColors.White) { Outline = new SKColor(0x8C, 0x2F, 0x3A), OutlineWidth = 10 };
            Scenes.Add(new Canvas
            {
                Children =
                {
                    new Column
                    {
                        Place = Place.Middle(),
                        Width = 900,
                        Spacing = 24,
                        Children =
                        {
                            new Label("Welcome home! 12,450", title) { TextAlign = Align.Middle },
                            new Label("مرحبًا بك في البيت 12", title) { TextAlign = Align.Middle, RightToLeft = true },
                            new Label(
                                "It smells of rain today. What if we <color=#F2495C>stay in</color>, put on <b>some music</b> and <wave>bake</wave> the <rainbow>biggest</rainbow> cake?"),
                            new Label("¿Y si nos quedamos en casa, ponemos música y hacemos la tarta más grande?"),
                            new Label("رائحة المطر اليوم. ماذا لو بقينا في البيت مع Tom و 3 قطط؟ لنخبز أكبر كعكة رآها هذا البيت على الإطلاق!") { RightToLeft = true },
                            new Panel { Children = { new Label("A label far too long for its room") { OneLine = true, Width = 240, Height = 40 } } },
                        },
                    },
                },
            });
        });
        game.Picture("texts");
        game.Do(() => Assert.All(Scenes.FindAll<Label>(), label =>
        {
            var glyphs = new TextLayout(Markup.Read(label.Text), label.Style, 900, false).Lines.SelectMany(line => line.Parts).SelectMany(part => part.Shaped.Glyphs);
            Assert.DoesNotContain((ushort)0, glyphs);
        }));
    }

    [Fact]
    public void Two_marks_on_a_letter_take_no_room_beside_it()
    {
        var font = new ShapedFont(SKTypeface.FromFile(Path.Combine(Play.AuthoredData, "fonts", "Lemonada_700Bold.otf")));
        Assert.Equal(Width("تمنّ"), Width("تمنَّ"));

        float Width(string text) => font.Shape(text, 0, text.Length, 100, isRightToLeft: true).Width;
    }

    [Theory]
    [InlineData("¡", "Vamos!")]
    [InlineData("¡", "Ya!")]
    public void A_letter_keeps_clear_of_the_mark_that_opens_its_sentence(string mark, string words)
    {
        var font = new ShapedFont(SKTypeface.FromFile(Path.Combine(Play.AuthoredData, "fonts", "Fredoka_700Bold.ttf")));
        Assert.Equal(Width(mark) + Width(words), Width(mark + words), 0.01f);

        float Width(string text) => font.Shape(text, 0, text.Length, 100, isRightToLeft: false).Width;
    }

    /// <summary>The letters from left to right.</summary>
    private static string Seen(string text, bool rightToLeft)
    {
        var levels = Bidi.Levels(text, rightToLeft);
        var letters = text.Select((letter, index) => (letter, level: (int)levels[index])).ToList();
        Bidi.Order(letters, each => each.level);
        return string.Concat(letters.Select(each => each.letter));
    }
}
