using Marivel.Game.House;

namespace Marivel.Game.Items;

/// <summary>What rooms cost in Zirivova: each twice as much as the one before.</summary>
public sealed class RoomPrices
{
    /// <param name="room">Counted from 1. There is none to buy where this is null.</param>
    public int? this[int room] => room is > 1 and <= HousePlan.MaxHouseRooms ? (int)Math.Min(5L << (room - 1), Balance.Most) : null;
}
