using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Stands below an offer: when the next one comes, and a button for those who won't wait.</summary>
internal sealed class OfferLine : Row
{
    private readonly Tag clock = new("clock");

    public OfferLine(Action reload, Action timeIsUp)
    {
        Items = Align.Middle;
        Height = 96;
        Spacing = 20;
        RefreshButton = new PushButton("Store_Reload", Style.Plain, "rotate") { Name = "Reload", Width = 320, Costs = true, OnClick = reload };
        // Some reloads are free, and the next one isn't.
        RefreshButton.Clicked.Add(Pointer.EndDoubleClick);
        clock.Add(new Countdown(left => clock.Label.Source = () => L("Store_Next", MarivelGameManager.GetRemainingTimeForSpan(left)), timeIsUp));
        Add(clock);
        Add(Beside);
        Add(RefreshButton);
    }

    public PushButton RefreshButton { get; }

    /// <summary>Between the time and the button there is place for more.</summary>
    public Row Beside { get; } = new() { Grow = 1, Content = Align.Middle, Items = Align.Middle };

    public void CountTo(DateTime next) => clock.Get<Countdown>()!.Restart(next);
}
