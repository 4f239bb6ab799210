namespace Marivel.Game.Items;

/// <summary>Pieces that the player owns but that are not in the stock, since they stand somewhere. Deriving one where that is decided is all it takes.</summary>
public abstract class PiecesInUse(Func<IEnumerable<WispItemData>> find)
{
    private readonly Func<IEnumerable<WispItemData>> find = find;

    internal static IEnumerable<WispItemData> All() => Found.Each<PiecesInUse>().SelectMany(static place => place.find());
}
