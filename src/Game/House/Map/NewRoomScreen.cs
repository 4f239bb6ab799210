using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>Builds the moment in which a new room appears.</summary>
internal static class NewRoomScreen
{
    public const string Name = "NewRoomBFD";
    private const float Seconds = 2.4f;

    public static Control Make()
    {
        var room = new RoomButton(0, new NRoomLayout(), isHere: false) { Width = HexagonalLayout.Site.X, Height = HexagonalLayout.Site.Y, Place = Place.Middle(0, 40), Interactable = false };
        var title = new Label(style: Letters.Title(96, Palette.Coral.Rich(0.85f))) { Key = "NewRoom_Reveal", OneLine = true, TextAlign = Align.Middle, Place = Place.Top(110) };
        var screen = new Stack { Place = Place.Fill, Children = { new Image(HousePlates.Celebration) { Fit = Fit.Cover }, room, title } };
        return new Stack { Place = Place.Fill, Children = { screen } }.With(new ModalWithClosePopup { OpenSFX = "Success", Surroundings = new() { House = false, Bars = Bars.None, Backdrop = "BG_Map" } }, Motion(screen, room, title));
    }

    /// <summary>The room springs up and stays a while; the popup closes when that is over.</summary>
    private static Animator Motion(Control screen, Control room, Control title)
    {
        return new Animator
        {
            Unscaled = true,
            Clips =
            [
                new Clip("hidden", 0, _ => screen.Opacity = 0),
                new Clip("open", Seconds, t =>
                {
                    var seconds = t * Seconds;
                    screen.Opacity = Part(seconds, 0, 0.25f);
                    room.Scale = new Vector2(2.6f * Ease.OutBack(Part(seconds, 0.2f, 0.6f)));
                    title.Scale = new Vector2(Ease.OutBack(Part(seconds, 0.5f, 0.5f)));
                }),
                new Clip("close", 0.3f, t => screen.Opacity = 1 - t),
            ],
        };

        static float Part(float now, float from, float length) => Math.Clamp((now - from) / length, 0, 1);
    }
}

internal sealed class NewRoomPopup() : NamedPopup(NewRoomScreen.Name, NewRoomScreen.Make);
