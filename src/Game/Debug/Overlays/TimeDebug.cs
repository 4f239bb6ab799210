/*
 * Shows the game's time behind a switch, with a field to shift it. The constructor ties the switch
 * to ShowTimer and the end of typing to OverwriteHours, which stores the offset in NTimeManager.
 * OnFixedStep reads both time and offset from there, so an offset set elsewhere shows as well.
 */
using System.Globalization;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Shows the game's clock with testers' offset, which can be set in whole hours.</summary>
public sealed class TimeDebug : Component
{
    internal TimeDebug()
    {
        OverwritenHours.Name = "Offset";
        OverwritenHours.Height = 40;
        OverwritenHours.Ended.Add(_ => OverwriteHours());
        DateTimeUI.Name = "Clock";
        // Starts hidden and waits for a change of the switch.
        Readout = new Row { Spacing = 16, Items = Align.Middle, Active = false, Children = { DateTimeUI, OverwritenHours } };
        CheckTimer.Changed.Add(ShowTimer);
        new Panel
        {
            Skin = Plates.Plain(Palette.Ivory.Fade(0.6f), 8),
            Padding = 0,
            Place = Place.Top(),
            Children = { new Row { Items = Align.Middle, Children = { CheckTimer, Readout } } },
        }.Add(this);
    }

    public Label DateTimeUI { get; } = Tool.Say(size: 26);

    /// <summary>What the switch shows and hides.</summary>
    public Control Readout { get; }

    public TextField OverwritenHours { get; } = Tool.Field("hours", TextKind.Integer, 120);

    public Toggle CheckTimer { get; } = new("Show clock")
    {
        Skin = Plates.Bare,
        Width = 44,
        Height = 44,
        Children = { new Icon("clock", 40) { Place = Place.Middle() } },
    };

    /// <summary>Takes the hours typed as the new offset. Anything but a whole number changes nothing.</summary>
    public void OverwriteHours()
    {
        // The hours replace the offset and aren't added to it: 5 and then -2 leaves -2.
        if (int.TryParse(OverwritenHours.Text, CultureInfo.InvariantCulture, out var hours))
            NTimeManager.OverwrittenTime = TimeSpan.FromHours(hours);
    }

    public void ShowTimer(bool value) => Readout.Active = value;

    protected override void OnFixedStep()
    {
        var offset = NTimeManager.OverwrittenTime;
        // The format "c" writes a minus but no plus, so that is put in by hand: 30 hours show as
        // +1.06:00:00, and zero has no sign.
        DateTimeUI.Text = $"{NTimeManager.CurrentTime:yyyy/MM/dd HH:mm:ss} ({(offset > TimeSpan.Zero ? "+" : "")}{offset:c})";
    }
}
