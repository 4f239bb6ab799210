using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>In the corner of a card: how many of it are at home.</summary>
internal sealed class OwnedMark : Panel
{
    public OwnedMark(int owned)
    {
        Skin = Plates.Plain(Palette.Ivory.Fade(0.92f));
        Height = 44;
        Padding = (10, 0, 16, 0);
        Place = Place.TopRight(12, 12);
        BlocksTouches = false;
        Add(new Price("house", owned, 26));
    }
}
