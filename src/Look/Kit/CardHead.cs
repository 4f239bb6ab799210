using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>The coloured head of a card, as wide as the card itself, with its title.</summary>
public sealed class CardHead : Panel
{
    private const float Edge = 16;

    /// <param name="size">Of the letters.</param>
    public CardHead(string titleKey, SKColor colour, float size = 40)
    {
        Skin = Plates.Head(colour);
        Margin = (-Edge, -Edge, -Edge, 0);
        Padding = (24, 10, 24, 14);
        Add(new Label(style: Letters.Title(size, colour.Rich(0.6f))) { Key = titleKey, TextAlign = Align.Middle });
    }
}
