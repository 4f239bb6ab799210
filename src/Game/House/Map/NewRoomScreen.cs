using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>Builds the moment in which a new room appears.</summary>
internal static class NewRoomScreen
{
    public const string Name = "NewRoomBFD";

    /// <summary>The animator's state in which all spring up; it runs beside the window's opening.</summary>
    public const string Reveal = "reveal";

    private const float RevealSeconds = 1.1f, RoomScale = 2.6f;

    public static Control Make()
    {
        var room = new RoomButton(0, new NRoomLayout(), isHere: false) { Width = HexagonalLayout.Site.X, Height = HexagonalLayout.Site.Y, Place = Place.Middle(0, 64), Interactable = false };
        var (banner, confetti) = (new Banner("NewRoom_Reveal", Palette.Coral, 84) { Place = Place.Top(72) }, new Confetti());
        var anywhere = new Button("Anywhere") { Skin = Plates.Plain(SKColors.Transparent), Sound = null, Place = Place.Fill };
        var screen = new Stack { Place = Place.Fill, Children = { new Image(HousePlates.Celebration) { Fit = Fit.Cover }, room, confetti, banner, anywhere } };
        var popup = new NewRoomReveal { Confetti = confetti, CloseButton = anywhere, OpenSFX = "Success", Surroundings = new() { House = false, Bars = Bars.None, Backdrop = "BG_Map" } };
        return new Stack { Place = Place.Fill, Children = { screen } }.With(popup, Motion(screen, room, banner));
    }

    private static Animator Motion(Control screen, Control room, Control banner)
    {
        return new Animator
        {
            Unscaled = true,
            Clips =
            [
                new Clip("hidden", 0, _ => screen.Opacity = 0),
                new Clip("open", 0.25f, t => screen.Opacity = t),
                new Clip("close", 0.3f, t => screen.Opacity = 1 - t),
                new Clip(Reveal, RevealSeconds, t =>
                {
                    room.Scale = new Vector2(RoomScale * Ease.OutBack(Part(t * RevealSeconds, 0.1f, 0.6f)));
                    banner.Scale = new Vector2(Ease.OutBack(Part(t * RevealSeconds, 0.5f, 0.5f)));
                })
                { Layer = 1 },
            ],
        };

        static float Part(float now, float from, float length) => Math.Clamp((now - from) / length, 0, 1);
    }
}

/// <summary>Stays long enough to be enjoyed and closes by itself, or as soon as the player clicks.</summary>
internal sealed class NewRoomReveal : ModalWithClosePopup
{
    private const float Seconds = 3.5f;

    private Delay? over;

    public required Confetti Confetti { get; init; }

    public override void Open()
    {
        base.Open();
        Get<Animator>()!.Play(NewRoomScreen.Reveal);
        Confetti.Play();
        over = After(Seconds, OnCloseButton);
    }

    public override void Close()
    {
        over?.Cancel();
        base.Close();
    }
}

internal sealed class NewRoomPopup() : NamedPopup(NewRoomScreen.Name, NewRoomScreen.Make);
