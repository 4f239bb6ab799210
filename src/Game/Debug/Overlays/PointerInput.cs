/*
 * Measures the frame rate and marks touches for testers. The constructor builds the control that
 * carries the component, the first frame hides it, and SetActive reaches it through Instance to
 * show or hide it. OnFrame renews the text and then has FollowFingers pass each touch to the
 * TouchPoint kept for its finger.
 */
using System.Globalization;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Shows the size of the window, the frame rate and where it is touched. Hidden until a cheat asks for it.</summary>
public sealed class PointerInput : Component
{
    /// <summary>
    /// Times a second that the rate is renewed, so 4 means after more than 0.25 seconds.
    /// </summary>
    private const float UpdateRateSeconds = 4;

    private static readonly IReadOnlyList<SKColor> crossColors =
    [
        SKColors.Black, SKColors.Blue, SKColors.Cyan, SKColors.Gray, SKColors.Lime, SKColors.Gray, SKColors.Magenta, SKColors.Red, SKColors.White, new(255, 235, 4),
    ];

    /// <summary>
    /// Marks by finger, kept after the touch ends and used again when that finger returns.
    /// </summary>
    private readonly Dictionary<int, TouchPoint> lines = [];
    private int frameCount;
    private double dt;
    private double fps;

    internal PointerInput() => new Stack("Pointers")
    {
        Place = Place.Fill,
        BlocksTouches = false,
        Children = { new Panel { Skin = Plates.Plain(Palette.Ivory.Fade(0.8f), 8), Place = Place.Bottom(4), Children = { TxtFps } } },
    }.Add(this);

    public static PointerInput? Instance => One.Of<PointerInput>();

    public Label TxtFps { get; } = Tool.Say(size: 26);

    /// <summary>Leaves out the lines through each touch and its place.</summary>
    public bool OnlyPointers { get; private set; }

    /// <summary>The size of the window and the rate of the display.</summary>
    public static string DisplayMode
    {
        get
        {
            var desktop = Device.Current.Desktop;
            return string.Create(CultureInfo.InvariantCulture, $"{desktop.Pixels.Width} x {desktop.Pixels.Height} @ {desktop.RefreshRate:0}Hz");
        }
    }

    public static void SetActive(bool status, bool onlyPointers)
    {
        if (Instance is not { } overlay)
            return;
        Log.Info($"{overlay.Owner.Name} ({nameof(PointerInput)})");
        overlay.Owner.Active = status;
        overlay.OnlyPointers = onlyPointers;
    }

    protected override void OnFirstFrame() => Owner.Active = false;

    protected override void OnFrame()
    {
        frameCount++;
        dt += Time.UnscaledDelta;
        if (dt > 1 / UpdateRateSeconds)
        {
            // An average over the time gathered: 16 frames in 0.2667 seconds give 60.0. The time
            // is unscaled, so slowing the game doesn't change the rate.
            fps = frameCount / dt;
            dt = 0;
            frameCount = 0;
        }
        TxtFps.Text = string.Create(CultureInfo.InvariantCulture, $"{DisplayMode} {fps:0.0} FPS");
        FollowFingers();
    }

    private void FollowFingers()
    {
        var half = Screen.Size / 2;
        foreach (var touch in Pointer.Touches)
        {
            // Colours repeat after ten, so finger 12 gets the third, cyan.
            if (!lines.TryGetValue(touch.Finger, out var line))
                lines[touch.Finger] = line = TouchPoint.On((Control)Owner, crossColors[touch.Finger % crossColors.Count]);
            // A lifted finger has its mark fade; it must not be placed again, as that would bring
            // it back to full strength.
            if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled)
                line.Desapair();
            else
                line.SetPoint(half.X, half.Y, Screen.FromPixels(touch.Position), OnlyPointers);
        }
    }
}
