using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>Eight pieces out of a furnished room, its wallpaper and floor among them.</summary>
/// <param name="draw">Chooses the set, which has a showroom.</param>
internal sealed class ShowroomOffer(string name, string reportedAs, Func<WispSetData> draw) : StoreOffer(name, reportedAs)
{
    private const int Pieces = 8;

    protected override int Showroom => 0;

    protected override IEnumerable<WispItemData> Draw()
    {
        var pieces = draw().ShowRoomList[Showroom].Layout.Items().Where(static item => item.Row.IsForSale).Distinct().ToArray();
        Device.Current.Random.Shuffle(pieces);
        return pieces.Take(Pieces);
    }
}
