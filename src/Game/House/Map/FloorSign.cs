using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>The number of the floor that one is on, for the picture of a lift.</summary>
public sealed class FloorSign : Panel
{
    public FloorSign()
    {
        Skin = Plates.Plain(Palette.Ivory, 25);
        Width = 50;
        Height = 50;
        Padding = default(Edges);
        BlocksTouches = false;
        Add(Number);
    }

    public Label Number { get; } = new(style: Letters.Number(40, Palette.Coral.Rich(0.3f))) { OneLine = true, TextAlign = Align.Middle };
}
