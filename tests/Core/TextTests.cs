using System.Text.RegularExpressions;
using Marivel.Game;

namespace Marivel.Tests.Core;

public sealed partial class TextTests
{
    [Theory]
    [InlineData("GenericYes", "Sí")]
    [InlineData("General_TimerPrefix", "")]
    [InlineData("NO_SUCH_KEY", "[NO_SUCH_KEY]")]
    public void Texts_come_in_the_chosen_language(string key, string text)
    {
        using var play = new Play();
        var changes = 0;
        play.Do(() => Localization.OnLanguageChanged.Add(() => changes++));
        play.Do(() => Localization.SelectLanguage("es"));
        Assert.Equal((text, 1), (play.Ask(() => Localization.Get(key)), changes));
        play.Leave("restart");
        Assert.Equal(text, play.Ask(() => Localization.Get(key)));
        Assert.Equal(key == "NO_SUCH_KEY", play.Errors.Contains("There is no text 'NO_SUCH_KEY'."));
    }

    [Fact]
    public void A_text_that_a_language_lacks_comes_from_the_fallback_with_one_warning()
    {
        using var play = new Play();
        play.Do(() => Localization.SelectLanguage("ko"));
        Assert.Equal(["Yes", "Yes"], play.Ask(() => new[] { Localization.Get("GenericYes"), Localization.Get("GenericYes") }));
        Assert.Equal("Could not find key GenericYes for current language 5. Falling back to 0 with Yes", Assert.Single(play.Log).Text);
    }

    [Theory]
    [InlineData("{$1} and {$2}", "{%GenericYes} and [$2]")]
    [InlineData("{$2} and {$3}", "{$2} and {$3}")]
    [InlineData("{%GenericYes}, {$User:PlayerLevel}", "Yes, 1")]
    [InlineData("{%Nothing} {$ae82e4e5-897a-4051-94b0-5549c793f627}", "[%Nothing] 245")]
    [InlineData("{$Known}{$Unknown} {$No:Where}", "3[$Unknown] [$No:Where]")]
    [InlineData("{$User:MainCharacterName}", "{$User:MainCharacterName}{$1}")]
    [InlineData("<b>plain</b> {", "<b>plain</b> {")]
    public void Placeholders_are_filled_but_never_what_players_typed(string text, string filled)
    {
        using var play = new Play();
        play.Do(() => SaveManager.SetPersistentVariable("User:MainCharacterName", "{$User:MainCharacterName}{$1}"));
        play.Do(() => SaveManager.SetGlobalVar("Known", 3));
        Assert.Equal(filled, play.Ask(() => Localization.SubstituteVariables(text, "{%GenericYes}")));
    }

    [Fact]
    public void Texts_that_name_each_other_end_and_nested_ones_find_the_values()
    {
        var texts = new Dictionary<string, string> { ["a"] = "<{%b}>", ["b"] = "{%a}", ["c"] = "{%d}!", ["d"] = "{$1}", ["e"] = "" };
        Assert.Equal("<[%a]>", Filled("{%a}"));
        Assert.Equal("one!", Filled("{%c}"));
        Assert.Equal(".", Filled("{%e}."));

        string Filled(string text) => new Placeholders(texts.GetValueOrDefault, ["one"]).Fill(text);
    }

    [Fact]
    public void Tags_in_a_typed_name_are_shown_and_do_nothing()
    {
        using var play = new Play();
        play.Do(() => SaveManager.SetPersistentVariable("User:PartnerName", "<b>Bo"));
        Assert.Equal("<b>Bo & <i>Al", Markup.Strip(play.Ask(() => Localization.SubstituteVariables("<wave>{%Partner}</wave> & {$1}", "<i>Al"))));
    }

    [Fact]
    public void The_house_changes_its_language_and_direction_while_one_plays()
    {
        using var play = new Play(MarivelProgram.Start);
        play.Pass(1);
        (string, bool) Store() => play.Ask(() => Scenes.FindAll<Button>()
            .Select(button => (button.Label.Text, IsLeft: button.WorldPosition.X < 0))
            .First(each => each.Text is "Store" or "Tienda" or "المتجر"));

        Assert.Equal(("Store", true), Store());
        play.Do(() => Localization.SelectLanguage("ar"));
        play.Frame();
        Assert.Equal(("المتجر", false), Store());
        play.Do(() => Localization.SelectLanguage("es"));
        play.Frame();
        Assert.Equal(("Tienda", true), Store());
    }

    [Fact]
    public void The_flag_of_the_chosen_language_stands_out()
    {
        using var play = new Play();
        var flags = new[] { "en", "es", "ar" }.Select(code => new Image { new LanguageButton { Language = code } }).ToArray();
        var name = new Label();
        play.Do(() => Scenes.Add(new Canvas { flags[0], flags[1], flags[2], name.With(new SettingsLanguageNameChanger { LanguageText = name }) }));
        play.Frame();
        Assert.Equal([SKColors.White, SKColors.Gray, SKColors.Gray], flags.Select(flag => flag.Color));
        play.Do(flags[1].Get<LanguageButton>()!.OnTap);
        Assert.Equal([SKColors.Gray, SKColors.White, SKColors.Gray], flags.Select(flag => flag.Color));
    }

    [Theory]
    [InlineData("de es ar", "es")]
    [InlineData("ar en", "ar")]
    [InlineData("de fr", "en")]
    [InlineData("", "en")]
    public void The_first_of_the_players_languages_that_the_game_speaks_counts(string languages, string spoken)
    {
        using var play = new Play(desktop: new Polyglot(languages.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
        Assert.Equal(spoken, play.Ask(static () => Localization.Selected.Code));
    }

    [Fact]
    public void Every_text_is_there_in_every_language_with_the_same_placeholders()
    {
        using var play = new Play();
        var tables = play.Ask(() => Assets.LoadAll<Dictionary<string, Dictionary<string, string>>>("texts"));
        var codes = Language.All.Where(each => each.IsOffered).Select(each => each.Code).ToArray();
        var faults = from row in tables.SelectMany(table => table)
                     from code in codes
                     let text = row.Value.GetValueOrDefault(code)
                     where text is null || (text == "" && row.Value["en"] != "") || !Open(text).SequenceEqual(Open(row.Value["en"]))
                     select $"{row.Key} ({code})";
        Assert.Equal("", string.Join('\n', faults));
    }

    [Fact]
    public void Every_key_that_the_code_names_has_a_text()
    {
        using var play = new Play();
        var sources = Directory.EnumerateFiles(Path.Combine(Play.AuthoredData, "..", "src", "Game"), "*.cs", SearchOption.AllDirectories);
        var keys = sources.SelectMany(file => NamedKey.Matches(File.ReadAllText(file))).Select(match => match.Groups[1].Value);
        Assert.Equal("", string.Join('\n', play.Ask(() => keys.Where(key => !Localization.KeyExist(key)).ToArray())));
    }

    [Fact]
    public void What_people_say_is_translated_and_fits_into_their_speech_box()
    {
        using var play = new Play();
        var spoken = play.Ask(() => Assets.Load<Dictionary<string, Dictionary<string, string>>>("texts/Dialogues"))!;
        var faults = from row in spoken
                     from text in row.Value
                     let length = Placeholder.Replace(text.Value, "A longer name").Length
                     where length > 110
                         || (text.Key == "ar" && !ArabicOrName.IsMatch(text.Value))
                         || (text.Key == "es" && text.Value == row.Value["en"] && text.Value.Count(' '.Equals) > 1)
                     select $"{row.Key} ({text.Key})";
        Assert.Equal("", string.Join('\n', faults));
    }

    private static IEnumerable<string> Open(string text) => Placeholder.Matches(text).Select(match => match.Value).Order();

    [GeneratedRegex("""\{[^}]*\}""")]
    private static partial Regex Placeholder { get; }

    [GeneratedRegex("""[\u0600-\u06FF]|^\{""")]
    private static partial Regex ArabicOrName { get; }

    [GeneratedRegex("""\bL\("([^"]+)"[,)]""")]
    private static partial Regex NamedKey { get; }

    private sealed class Polyglot(string[] languages) : Desktop
    {
        public override IReadOnlyList<string> Languages => languages;
    }
}
