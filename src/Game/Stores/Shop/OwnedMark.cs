using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>In the corner of a card: how many of it are at home.</summary>
internal sealed class OwnedMark : Panel
{
    public OwnedMark(int owned)
    {
        Skin = Plates.Plain(Palette.Ivory.Fade(0.92f));
        (Height, Padding, Place, BlocksTouches) = (44, (10, 0, 16, 0), Host.Place.TopRight(12, 12), false);
        Add(new Price("house", owned, 26));
    }
}
