using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>An amount of something behind its icon.</summary>
public sealed class Price : Row
{
    public Price(string icon, int amount, float size = 32, TextStyle? style = null)
    {
        Spacing = 10;
        Items = Align.Middle;
        Content = Align.Middle;
        Icon = new Icon(icon, size * 1.35f);
        Label = new Label(style: style ?? Letters.Heading(size)) { OneLine = true };
        Amount = amount;
        Add(Icon);
        Add(Label);
    }

    public Icon Icon { get; }

    public Label Label { get; }

    public int Amount
    {
        get;
        set
        {
            if (IsActive && value > field)
                Icon.Punch(0.3f);
            field = value;
            Label.Source = () => Wording.Amount(value);
        }
    }
}
