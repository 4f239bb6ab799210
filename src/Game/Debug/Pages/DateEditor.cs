namespace Marivel.Game.Debug;

/// <summary>Edits a moment: date and time are picked, seconds and milliseconds typed.</summary>
internal sealed class DateEditor : ValueEditor
{
    private readonly Action<string> changed;
    private readonly Button dateButton;
    private readonly Button timeButton;
    private readonly TextField seconds = Part("Seconds", 2, 64);
    private readonly TextField milliseconds = Part("Milliseconds", 3, 76);
    private DateTime date;

    public DateEditor(Action<string> changed)
    {
        this.changed = changed;
        dateButton = Tool.Key("", OnClickDate);
        timeButton = Tool.Key("", OnClickTime);
        dateButton.Name = "Date";
        dateButton.Grow = 1;
        timeButton.Name = "Time";
        timeButton.Width = 100;
        foreach (var field in new[] { seconds, milliseconds })
            field.Changed.Add(_ => changed(Text));
        foreach (var part in new Control[] { dateButton, timeButton, seconds, milliseconds })
            Add(part);
    }

    public override string Text => $"{dateButton.Text} {timeButton.Text}:{seconds.Text}.{milliseconds.Text.PadLeft(3, '0')}";

    public override void Show(string text)
    {
        DateText.TryRead(text, out date);
        ShowDate();
        seconds.SetSilently($"{date.Second}");
        milliseconds.SetSilently($"{date.Millisecond}");
    }

    private static TextField Part(string name, int letters, float width)
    {
        var field = Tool.Field("", TextKind.Integer, width);
        field.Name = name;
        field.MaxLength = letters;
        return field;
    }

    private void OnClickDate() => NumberPicker.Open(this, [("Year", date.Year, 1, 9999), ("Month", date.Month, 1, 12), ("Day", date.Day, 1, 31)], picked =>
        Pick(new DateTime(picked[0], picked[1], Math.Min(picked[2], DateTime.DaysInMonth(picked[0], picked[1]))) + date.TimeOfDay));

    private void OnClickTime() => NumberPicker.Open(this, [("Hour", date.Hour, 0, 23), ("Minute", date.Minute, 0, 59)], picked =>
        Pick(date.Date.AddHours(picked[0]).AddMinutes(picked[1])));

    private void Pick(DateTime picked)
    {
        date = picked;
        ShowDate();
        changed(Text);
    }

    private void ShowDate()
    {
        // With fewer digits, the year would be read back as one of this century.
        dateButton.Text = $"{date.Year:0000}-{date.Month}-{date.Day}";
        timeButton.Text = $"{date.Hour}:{date.Minute}";
    }
}
