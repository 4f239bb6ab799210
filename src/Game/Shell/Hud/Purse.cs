using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>A balance with a button to get more.</summary>
internal sealed class Purse : Button
{
    public Purse(string icon, float width, Action more)
        : base(icon)
    {
        var amount = new Label(style: Letters.Heading(36)) { OneLine = true, TextAlign = Align.Middle, MinWidth = width, Margin = (0, 0, 12, 0) };
        Counter = new CountUp(amount);
        amount.Add(Counter);
        Skin = Plates.Pill;
        IsForPointers = true;
        Height = 80;
        Padding = (80, 0, 4, 4);
        Clicked.Add(more);
        Add(new Icon(icon, 84) { Floats = true, Place = Place.On(0, 0.5f, -48, -2) });
        Add(new Row
        {
            Items = Align.Middle,
            Children = { amount, new IconButton("plus", Look.Interface.Style.Fresh, 72) { Name = "More " + icon, OnClick = more } },
        });
    }

    public CountUp Counter { get; }
}
