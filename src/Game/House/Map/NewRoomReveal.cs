using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>The moment in which a new room appears. It stays long enough to be enjoyed and closes by itself, or as soon as the player clicks.</summary>
internal sealed class NewRoomReveal : ModalWithClosePopup
{
    public const string Name = "NewRoomBFD";

    /// <summary>The animator's state in which all spring up; it runs beside the window's opening.</summary>
    private const string Reveal = "reveal";

    private const float Seconds = 3.5f, RevealSeconds = 1.1f, RoomScale = 2.6f;

    private readonly Confetti confetti = new();
    private readonly Banner banner = new("NewRoom_Reveal", Palette.Coral, 84) { Place = Place.Top(72) };
    private readonly RoomButton room = new(0, new NRoomLayout(), isHere: false)
    {
        Width = HexagonalLayout.Site.X,
        Height = HexagonalLayout.Site.Y,
        Place = Place.Middle(0, 64),
        Interactable = false,
    };

    internal NewRoomReveal()
    {
        CloseButton = new Button("Anywhere") { Skin = Plates.Plain(SKColors.Transparent), Sound = null, Place = Place.Fill };
        OpenSFX = "Success";
        Surroundings = new() { House = false, Bars = Bars.None, Backdrop = "BG_Map" };
        var screen = new Stack
        {
            Place = Place.Fill,
            Children = { new Image(HousePlates.Celebration) { Fit = Fit.Cover }, room, confetti, banner, CloseButton },
        };
        new Stack { Place = Place.Fill, Children = { screen } }.With(this, Motion(screen));
    }

    /// <summary>Called as it begins to close, so that the house comes into view with the new room.</summary>
    public Action? Leaving { get; set; }

    public override void Open()
    {
        base.Open();
        Get<Animator>()!.Play(Reveal);
        confetti.Play();
        LeaveAfter(Seconds);
    }

    public override void Close()
    {
        Leaving?.Invoke();
        base.Close();
    }

    private Animator Motion(Control screen)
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

internal sealed class NewRoomPopup() : NamedPopup(NewRoomReveal.Name, static () => new NewRoomReveal().Owner);
