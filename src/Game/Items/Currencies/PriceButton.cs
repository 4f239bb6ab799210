using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Items;

/// <summary>A button whose action costs something. Whoever has too little sees it before they click.</summary>
public sealed class PriceButton : KitButton
{
    public PriceButton(string key, string currency, int price, Style? look = null, float size = 36)
        : base(key)
    {
        Costs = true;
        Skin = Plates.Cushion(look ?? Style.Plain, size: size);
        Height = 96;
        Padding = (28, 14, 16, 22);
        Label = Say(key);
        Label.Grow = 1;
        Price = new Price(currency, price, size * 0.95f);
        Price.MindPurse();
        var plate = look?.Outline is null ? Board.Groove.Pale(0.35f) : Palette.Ivory.Fade(0.92f);
        Signs = new Panel { Skin = Plates.Plain(plate, 34), Children = { Price } };
        Add(new Row { Spacing = 16, Children = { Label, Signs } });
    }

    public Price Price { get; }

    /// <summary>The purse is too small.</summary>
    public void Refuse() => this.Punch(new Vector2(0.05f, -0.05f), 0.4f);
}
