using System.Globalization;

namespace Marivel.Game.Debug;

/// <summary>Moves the game's clock by days and hours. Showing this page for the first time sets it right again.</summary>
public abstract class TimeCheatsUISection() : CheatsUISection("Time")
{
    private readonly Label currentTimeText = Tool.Say(size: 40);
    private readonly Label overwrittenTimeText = Tool.Say(size: 40);
    private readonly TextField daysInputField = Tool.Field("Days", TextKind.Integer, 200);
    private readonly TextField hoursInputField = Tool.Field("Hours", TextKind.Integer, 200);

    protected virtual void OnOverwriteHoursButtonClick()
    {
        if (!TryRead(daysInputField, out var days) || !TryRead(hoursInputField, out var hours))
            return;
        NTimeManager.OverwrittenTime = new TimeSpan(days, hours, 0, 0);
        NotifyResult("Time Overwritten");
    }

    protected virtual void OnResetTimeButtonClick()
    {
        NTimeManager.OverwrittenTime = default;
        NotifyResult("Time Reset");
    }

    protected virtual void OnReloadSceneButtonClick() => NotifyResult("Scene Reloaded");

    protected override Control Build() => new Column
    {
        Margin = (0, 120, 0, 0),
        Spacing = 32,
        Items = Align.Start,
        Children =
        {
            currentTimeText,
            overwrittenTimeText,
            new Row
            {
                Spacing = 16,
                Items = Align.Middle,
                Children = { daysInputField, hoursInputField, Tool.Key("Overwrite", OnOverwriteHoursButtonClick), Tool.Key("Reset", OnResetTimeButtonClick) },
            },
            Tool.Key("Reload scene", OnReloadSceneButtonClick),
        },
    };

    protected override void OnFirstFrame() => NTimeManager.OverwrittenTime = default;

    protected override void OnFrame()
    {
        currentTimeText.Text = $"Current: {Tell(Device.Current.Clock.Now)}";
        overwrittenTimeText.Text = $"Overwritten: {Tell(NTimeManager.CurrentTime)}";
    }

    private static string Tell(DateTime time) => time.ToString("dd/MM/yyyy hh:mm tt", CultureInfo.InvariantCulture);

    private static bool TryRead(TextField field, out int number)
    {
        number = 0;
        return field.Text == "" || int.TryParse(field.Text, CultureInfo.InvariantCulture, out number);
    }
}
