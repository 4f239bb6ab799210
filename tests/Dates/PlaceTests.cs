using Marivel.Game.Dates;

namespace Marivel.Tests.Dates;

public class PlaceTests
{
    /// <summary>Also paints all places for whoever wants to look at them.</summary>
    [Fact]
    public void Everybody_is_at_their_place()
    {
        using var game = new Play(() => { });
        foreach (var place in game.Ask(static () => EventRoomDataDatabase.Rooms))
        {
            using var there = Evening.At(place.RoomName);
            Assert.All(place.People, guest => Assert.NotNull(there.Ask(() => One.Of<DateManager>()!.Stage.Display.Find(guest.Who))));
            if (Environment.GetEnvironmentVariable("DATE_PICTURES") is not null)
                there.Picture(place.RoomName);
        }
    }
}
