namespace Marivel.Game.House;

/// <summary>A room to look at, where nobody lives.</summary>
public sealed class ModelRoom() : NRoomBase(RoomGrid.House);
