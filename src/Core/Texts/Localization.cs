namespace Marivel.Core;

/// <summary>The texts of the game in the player's language, by key.</summary>
public static class Localization
{
    private static readonly Language fallback = Language.All[0];
    private static readonly PerRun<TextTable> texts = new(() => new TextTable());
    private static readonly PerRun<Choice> choice = new(() => new Choice());

    /// <summary>The code of the language that the player chose; empty until they do.</summary>
    public static Preference<string> Chosen { get; } = new("Glossa.SelectedLanguage", "");

    public static Language Selected => choice.Value.Language;

    /// <summary>Raised after another language was chosen; texts on screen then ask anew.</summary>
    public static Signal OnLanguageChanged => choice.Value.Changed;

    /// <summary>The chosen language's own name.</summary>
    public static string LocalizedLanguageName => Get("MENU_LANGUAGE_THIS");

    /// <summary>The text of a key, or the key in square brackets where there is none.</summary>
    /// <param name="parameters">What <c>{$1}</c>, <c>{$2}</c> and so on stand for.</param>
    public static string Get(string key, params IReadOnlyList<string> parameters) => Get(key, LanguageOf(key), parameters);

    /// <summary>The text of a key with its placeholders still in it.</summary>
    public static string GetUnfilled(string key) => texts.Value.Find(key, LanguageOf(key)) ?? $"[{key}]";

    /// <summary>The text in the language that stands in for missing ones.</summary>
    public static string GetFallback(string key, params IReadOnlyList<string> parameters) => Get(key, fallback, parameters);

    /// <summary>What a table notes beside the texts of a key, such as who says it; null if nothing.</summary>
    public static string? GetCommand(string key, string parameter) => texts.Value.Note(key, parameter);

    /// <summary>Everything there is a text for.</summary>
    public static IEnumerable<string> Keys => texts.Value.Keys;

    /// <summary>A text as it stands in its table; null where the language has none.</summary>
    public static string? Written(string key, Language language) => texts.Value.Find(key, language);

    public static bool KeyExist(string key) => texts.Value.Has(key);

    /// <summary>Fills in the placeholders of a text that is no key's.</summary>
    public static string SubstituteVariables(string text, params IReadOnlyList<string> variables) => Fill(text, Selected, variables);

    /// <summary>Fills in a text for those who know values of their own.</summary>
    /// <param name="valueOf">Asked for everything behind a <c>$</c>; null leaves it to the usual meaning.</param>
    public static string SubstituteVariables(string text, Func<string, string?> valueOf) => Fill(text, Selected, [], valueOf);

    public static void SelectLanguage(string code)
    {
        if (Language.All.FirstOrDefault(each => each.Code == code) is not { } language)
        {
            Log.Error($"There is no language '{code}'.");
            return;
        }
        Chosen.Value = code;
        choice.Value.Language = language;
        OnLanguageChanged.Raise();
    }

    private static Language LanguageOf(string key)
    {
        if (texts.Value.Has(key, Selected))
            return Selected;
        texts.Value.Miss(key, Selected, fallback);
        return fallback;
    }

    private static string Get(string key, Language language, IReadOnlyList<string> parameters) =>
        texts.Value.Find(key, language) is { } text ? Fill(text, language, parameters) : $"[{key}]";

    private static string Fill(string text, Language language, IReadOnlyList<string> values, Func<string, string?>? valueOf = null) =>
        new Placeholders(key => texts.Value.Find(key, language), values, valueOf, language.IsRightToLeft).Fill(text);

    private sealed class Choice
    {
        public Language Language { get; set; } =
            Offered(Chosen.Value) ?? Device.Current.Desktop.Languages.Select(Offered).OfType<Language>().FirstOrDefault() ?? fallback;

        public Signal Changed { get; } = new();

        private static Language? Offered(string code) => Language.All.FirstOrDefault(each => each.IsOffered && each.Code == code);
    }
}
