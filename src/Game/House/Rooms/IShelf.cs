namespace Marivel.Game.House;

/// <summary>Takes what is let go on it out of the room. Other panels may pass over a room, such as what somebody says.</summary>
internal interface IShelf;
