using Marivel.Game.Items;

namespace Marivel.Game.People;

/// <summary>Garments that the player can have in another way, such as in a pack: nobody sells, draws or gives them away meanwhile. Deriving one is all it takes.</summary>
internal abstract class ClothesKept
{
    public abstract bool Hold(ProductObject cloth);
}
