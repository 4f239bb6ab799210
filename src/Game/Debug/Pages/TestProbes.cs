namespace Marivel.Game.Debug;

/// <summary>Asks clock, languages, fonts and the save one thing at a time.</summary>
public sealed class TestProbes() : CheatsUISection("Probes")
{
    private const string PrefKey = "TIME_MANAGER_TEST";
    private const double TimerSeconds = 5;

    private readonly TextField block = Tool.Field("Hour", TextKind.Integer, 120);
    private readonly TextField letters = Tool.Field("Letters", width: 480);
    private readonly LocalizeZellLetterformLabel text = new() { Key = "PetName_Title", OneLine = true };

    private static Preferences Preferences => Device.Current.Preferences;

    private static TimeConfiguration Day => NTimeManager.Config;

    protected override Control Build() => new Column
    {
        Margin = (0, 104, 0, 88),
        Spacing = 24,
        Children =
        {
            Tool.Group("Clock", [
                Tool.Key("Tell me in 5 s", SetTimer),
                Tool.Key("Hours of a day", () => NotifyResult($"{Day.DayDuration}")),
                Tool.Key("Hour now", GetCurrentBlock),
                block,
                Tool.Key("Its part of the day", GetPeriodNameByBlock),
                Tool.Key("All hours", GetArrangedInfo),
            ]),
            Tool.Group("Language", [.. Language.All.Select(static language => Tool.Key(language.Code, () => Localization.SelectLanguage(language.Code)))]),
            Tool.Group("Fonts", [letters, Tool.Key("Which ones are missing?", CheckFonts), Tool.Key("Next style", ChangeMaterialIndex), text]),
            new TestSaveManager(NotifyResult).Build(),
        },
    };

    /// <summary>One that was set before the game was closed still comes.</summary>
    protected override void OnFirstFrame()
    {
        if (DateText.TryRead(Preferences.GetText(PrefKey), out var due))
            Schedule(due);
    }

    private void SetTimer()
    {
        var due = NTimeManager.CurrentTime.AddSeconds(TimerSeconds);
        Preferences.Set(PrefKey, DateText.Of(due));
        Schedule(due);
    }

    private void Schedule(DateTime due) => Zell.TimeManager.ScheduleNewTask(OnTimeUp, due);

    private void OnTimeUp()
    {
        Preferences.Delete(PrefKey);
        NotifyResult("Time Up");
    }

    private void GetCurrentBlock()
    {
        var now = Day.GetCurrentTimePeriod(NTimeManager.CurrentTime);
        NotifyResult($"{now}, {Day.GetPeriobByBlockIndex(now)}");
    }

    private void GetPeriodNameByBlock()
    {
        if (int.TryParse(block.Text, out var index))
            NotifyResult($"{Day.GetPeriobByBlockIndex(index)}");
    }

    private void GetArrangedInfo() =>
        NotifyResult(string.Join(", ", Day.GetArrangedTimeDay().GroupBy(static hour => hour.OwnerPeriod).Select(static part => $"{part.Count()} {part.Key}")));

    private void ChangeMaterialIndex() => text.MaterialId = (text.MaterialId + 1) % FontMaterialPack.Usual.Count;

    private void CheckFonts() => NotifyResult(string.Join("   ", Directory.EnumerateFiles(Assets.File("fonts"), "*.?tf").Order(StringComparer.Ordinal).Select(file =>
    {
        using var face = SKTypeface.FromFile(file);
        using var font = new SKFont(face);
        return $"{Path.GetFileNameWithoutExtension(file).Split('_')[0]}: {FindMissingChars(letters.Text, font)}";
    })));

    /// <summary>Each letter once that a font doesn't have.</summary>
    private static string FindMissingChars(string chars, SKFont font) =>
        string.Concat(chars.EnumerateRunes().Distinct().Where(letter => !font.ContainsGlyph(letter.Value)).Select(static letter => letter.ToString())) is { Length: > 0 } missing
            ? missing
            : "none";
}
