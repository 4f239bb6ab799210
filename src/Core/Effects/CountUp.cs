namespace Marivel.Core;

/// <summary>Shows a number that runs to its new value instead of jumping.</summary>
public sealed class CountUp(Label label, float seconds = 0.1f) : Component
{
    private int from;
    private int to;
    private float passed;

    /// <summary>What can be read at this moment.</summary>
    public int Shown { get; private set; }

    public void Jump(int value)
    {
        to = value;
        Show(value);
    }

    public void RunTo(int value)
    {
        if (value > to)
            Owner.Punch(0.15f);
        from = Shown;
        to = value;
        passed = 0;
    }

    protected override void OnFrame()
    {
        if (Shown == to)
            return;
        passed += Time.Delta;
        Show(passed < seconds ? (int)double.Lerp(from, to, passed / seconds) : to);
    }

    private void Show(int value)
    {
        Shown = value;
        label.Source = () => Wording.Amount(value);
    }
}
