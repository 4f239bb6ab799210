using System.Globalization;

namespace Marivel.Game.Debug;

/// <summary>Shows the game's clock with testers' offset, which can be set in whole hours.</summary>
public sealed class TimeDebug : Component
{
    public required Label DateTimeUI { get; init; }

    /// <summary>What the switch shows and hides.</summary>
    public required Control Readout { get; init; }

    public required TextField OverwritenHours { get; init; }

    public required Toggle CheckTimer { get; init; }

    /// <summary>Takes the hours typed as the new offset. Anything but a whole number changes nothing.</summary>
    public void OverwriteHours()
    {
        if (int.TryParse(OverwritenHours.Text, CultureInfo.InvariantCulture, out var hours))
            NTimeManager.OverwrittenTime = TimeSpan.FromHours(hours);
    }

    public void ShowTimer(bool value) => Readout.Active = value;

    protected override void OnCreate()
    {
        CheckTimer.SetSilently(Readout.Active);
        CheckTimer.Changed.Add(ShowTimer);
        OverwritenHours.Ended.Add(_ => OverwriteHours());
    }

    protected override void OnFixedStep()
    {
        var offset = NTimeManager.OverwrittenTime;
        DateTimeUI.Text = $"{NTimeManager.CurrentTime:yyyy/MM/dd HH:mm:ss} ({(offset > TimeSpan.Zero ? "+" : "")}{offset:c})";
    }
}
