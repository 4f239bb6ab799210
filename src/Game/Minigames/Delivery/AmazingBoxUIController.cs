using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>What the player holds and reads while the parcels are carried.</summary>
internal sealed class AmazingBoxUIController : BaseMinigameUIController
{
    private const float HeldDown = 0.93f, Pulses = 2.5f, Faintest = 0.2f, Brightest = 0.6f, Soft = 12, Invisible = 0.01f;

    private Vector2? grabbed;

    public AmazingBoxUIController(AmazingBoxData data)
    {
        Timer = new MinigamesTimerUIController { Seconds = data.GameTime };
        Pace = new PaceBar(data) { Place = Place.TopLeft(40, 48) };
        // The street runs to the right in every language.
        var field = new Stack("Hands") { Place = Place.Fill, RightToLeft = false, Children = { Arrow, Slower, Faster } };
        Board = new Stack("Board") { Place = Place.Fill, Opacity = 0, Children = { field, Pace } };
        new Stack("Delivery") { Place = Place.Fill, Children = { Alarm, Board, Timer, Banner } }.Add(this);
    }

    public MinigamesGetReadyUIController Banner { get; } = new();

    public MinigamesTimerUIController Timer { get; }

    public PaceBar Pace { get; }

    public MailboxArrow Arrow { get; } = new() { Place = Place.Right(40) };

    public AlarmLight Alarm { get; } = new();

    /// <summary>All that is of use on the way. Comes when the rules were read.</summary>
    public Control Board { get; }

    public Button Slower { get; } = new PushButton("Parcels_Slower", Style.Plain, "back", 48)
    {
        Name = "Slower",
        Sound = null,
        IsForPointers = true,
        Place = Place.BottomLeft(40, 40),
        Width = 340,
        Height = 144,
    };

    public Button Faster { get; } = new PushButton("Parcels_Faster", icon: "next", size: 56)
    {
        Name = "Faster",
        Sound = null,
        IsForPointers = true,
        Place = Place.BottomRight(40, 40),
        Width = 380,
        Height = 144,
    };

    /// <summary>How far the player leans, in g: fully with a key or a button, by its length with a drag.</summary>
    public float Hands
    {
        get
        {
            var side = (Leans(Faster, Key.Right, Key.D) ? 1 : 0) - (Leans(Slower, Key.Left, Key.A) ? 1 : 0);
            return side != 0 ? side * VirtualTilt.Most : grabbed is { } from ? VirtualTilt.OfDrag(Pointer.Position.X - from.X) : 0;
        }
    }

    /// <param name="way">Units that are left.</param>
    public void Show(DeliveryPace pace, float way, bool showsWay)
    {
        Pace.Part = Math.Abs(pace.Speed) / Pace.Fastest;
        var pulse = 0.7f + 0.3f * MathF.Cos((float)(Time.Game * Pulses % 1) * MathF.Tau);
        var alarm = pace.ShowDanger ? float.Lerp(Faintest, Brightest, pace.Grace) * pulse : 0;
        Alarm.Opacity = float.Lerp(Alarm.Opacity, alarm, Math.Min(1, Time.Delta * Soft));
        Alarm.Active = Alarm.Opacity > Invisible;
        Arrow.Active = showsWay;
        Arrow.Metres = (int)MathF.Ceiling(Math.Max(0, way));
    }

    protected override void OnFrame()
    {
        if (!Pointer.IsDown)
            grabbed = null;
        else if (Pointer.WentDown && !Pointer.BeganOnControl)
            grabbed = Pointer.Position;
        // Only for keys: a pointer at the edge would lie beside the smaller button, and let go of it.
        Slower.Scale = new Vector2(AreHeld(Key.Left, Key.A) ? HeldDown : 1);
        Faster.Scale = new Vector2(AreHeld(Key.Right, Key.D) ? HeldDown : 1);
    }

    private static bool AreHeld(Key arrow, Key letter) => Pointer.IsHeld(arrow) || Pointer.IsHeld(letter);

    /// <summary>With two thumbs, the next one is down before the last is lifted.</summary>
    private static bool Leans(Button button, Key arrow, Key letter) => AreHeld(arrow, letter)
        || Pointer.Touches.Any(touch => touch is { IsDown: true, BeganOnControl: true } && Screen.FromTouch(touch.Position) is var at && button.OnScreen.Contains(at.X, at.Y));
}
