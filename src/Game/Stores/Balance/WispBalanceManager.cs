namespace Marivel.Game.Stores;

/// <summary>Hands out the tables by which the game is balanced.</summary>
public sealed class WispBalanceManager
{
    /// <summary>From which sets showrooms are drawn.</summary>
    public SetProbability ShowroomSetProbability { get; } = SetProbability.Load("Balance/ShowroomSetProbability");

    /// <summary>From which sets the partner's gift box is filled.</summary>
    public SetProbability IdleGachaSetProbability { get; } = SetProbability.Load("Balance/IdleGachaSetProbability");

    /// <summary>The furniture by its number.</summary>
    public FurnitureData FurnitureData { get; } = new();

    public RoomPrices RoomPrices { get; } = new();
}
