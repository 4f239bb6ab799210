namespace Marivel.Host;

/// <summary>A screen of controls. It fills the window and is one item in the order of what is drawn.</summary>
public sealed class Canvas(string? name = null) : Control(name)
{
    public SortingLayer Layer { get; set; } = SortingLayer.UI;

    /// <summary>Higher ones are drawn later within their layer.</summary>
    public int Order { get; set; }

    /// <summary>The canvas hangs before the house's camera and travels with it.</summary>
    public override Matrix3x2 World => ScreenToWorld;

    internal static Matrix3x2 ScreenToWorld
    {
        get
        {
            const float unitsOfTheHouse = 1 / 108f;
            return Matrix3x2.CreateTranslation(-Screen.Size / 2) * Matrix3x2.CreateScale(unitsOfTheHouse, -unitsOfTheHouse);
        }
    }

    internal bool IsBehind(Canvas other) => Layer < other.Layer || (Layer == other.Layer && Order < other.Order);

    internal override void LayoutAll()
    {
        // Lists make rows while they are laid out, which asks for another round.
        for (var round = 0; NeedsLayout && round < 5; round++)
            Settle(default, Screen.Size, Screen.RightToLeft);
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (IsActive && Parent is not Control)
            Run.Current.Stage.Systems.Interface.Add(this);
    }
}
