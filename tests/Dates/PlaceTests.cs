using Marivel.Game.Dates;
using Marivel.Game.Dialogue;
using Marivel.Game.Memories;
using Marivel.Look;
using Marivel.Tests.House;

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

    [Fact]
    public void Whoever_has_looked_up_at_home_sees_nothing_above_the_sky_as_they_come_outdoors()
    {
        using var game = Home.Of(2);
        game.Pass(2);
        game.Drag(new(960, 200), new(960, 1000));
        game.Do(static () => Evening.Dates.Visit(EventRoomDataDatabase.FindRoomByName("KiteHill")!));
        game.Frame();
        var (highest, painted) = game.Ask(static () => (Camera.Main.Position.Y + Camera.Main.Size, Evening.Dates.Stage.Display.View!.Value.Bottom));
        Assert.InRange(highest, 0, painted);
    }

    [Fact]
    public void A_place_outdoors_still_fills_a_window_that_becomes_as_wide_as_the_widest_usual_screens()
    {
        using var game = Evening.At("DuckPond");
        game.Device.Desktop.Pixels = new(3440, 1440);
        game.WaitUntilQuiet();
        game.Picture("date-in-wide-window");
        var (seen, painted) = game.Ask(static () => (2 * Camera.Main.Size * Screen.Size.X / Screen.Size.Y, Evening.Dates.Stage.Display.View!.Value.Width));
        Assert.InRange(seen, painted / 2, painted + 0.001f);
    }

    [Theory]
    [InlineData("2024-05-20 13:00", false)]
    [InlineData("2024-05-20 23:00", true)]
    public void Whoever_goes_to_the_pond_at_night_finds_it_dark_and_has_a_photo_of_that(string at, bool isDark)
    {
        using var game = Evening.At("DuckPond", at);
        Assert.Equal(isDark, game.PixelAt(420, 690).Green < 0xA0);
        game.WaitFor(static () => NarrativeAssets.LastFlowchart is { IsTalking: true });
        game.HearOut();
        game.WaitFor(DiaryBFDModalWithClosePopup.Picture);
        using var photo = SKBitmap.Decode(game.Ask(static () => SystemPicture.GetTextureFileSavePath(PhotoMemory.All.Single().File)));
        Assert.Equal(isDark, photo.GetPixel(60, 700).Green < 0xA0);
    }

    /// <summary>Three elegant steps, gravity and getting up again, all in half a second.</summary>
    [Fact]
    public void Whoever_reads_fast_leaves_nobody_behind_on_the_ice()
    {
        using var game = Evening.At("WinterMarket", "2024-12-05 19:00");
        var before = Couple();
        foreach (var moment in new[] { "Slip", "BothDown", "UpAgain" })
        {
            game.Do(() => Evening.Dates.Stage.Display.Change(moment));
            game.Pass(0.2);
        }
        game.Pass(4);
        Assert.Equal(before, Couple());
        Assert.Equal(("Stand", "Wave"), game.Ask(static () => (Find("Main").Pose.Name, Find("Partner").Pose.Name)));

        string Couple() =>
            game.Ask(static () => string.Join(", ", new[] { "Main", "Partner" }.Select(static who => $"{Find(who).Position:0.00} {Find(who).Angle:0} {Find(who).Facing}")));

        static Figure Find(string who) => Evening.Dates.Stage.Display.Find(who)!;
    }
}
