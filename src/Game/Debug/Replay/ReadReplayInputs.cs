using System.Globalization;

namespace Marivel.Game.Debug;

/// <summary>Does what a macro says, line by line, with fingers that the game can't tell from real ones.</summary>
public sealed class ReadReplayInputs(SaveInputFile file) : Component
{
    private const float DragSeconds = 1;

    private Routine? replay;

    public static ReadReplayInputs Instance => ReplayTool.Canvas.Get<ReadReplayInputs>()!;

    public bool IsReading => replay is { IsOver: false };

    /// <summary>The size of the window in which the macro was recorded; 0 if it doesn't tell.</summary>
    public int WidthSaved { get; private set; }

    public int HeightSaved { get; private set; }

    internal VirtualTouch Hand { get; } = new();

    /// <summary>Ends what is being played, and begins with this.</summary>
    public void StartReadingFile(string text)
    {
        replay?.Stop();
        WidthSaved = 0;
        HeightSaved = 0;
        ReplayTool.Say("Replay is playing");
        replay = Start(Read(text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)));
    }

    public void StopReadingFile() => replay?.Stop();

    /// <summary>Plays what was last recorded.</summary>
    public void TestReadFileNoResume() => StartReadingFile(file.GetCurrentMacro());

    /// <summary>Where a recorded point lies in the window as it is now.</summary>
    public Vector2 ConvertToAbsolute(float x, float y) =>
        WidthSaved > 0 && HeightSaved > 0 ? new Vector2(x / WidthSaved, y / HeightSaved) * Screen.Pixels : new Vector2(x, y);

    private IEnumerator<Wait> Read(string[] lines)
    {
        Routine? act = null;
        try
        {
            foreach (var line in lines)
            {
                if (Act(line) is not { } steps)
                {
                    Log.Error($"The macro's line '{line}' can't be read and was left out.");
                    continue;
                }
                yield return act = Start(steps);
            }
        }
        finally
        {
            act?.Stop();
            ReplayTool.Say("Replay has stopped");
        }
    }

    private IEnumerator<Wait>? Act(string line)
    {
        var words = line.Split(' ');
        if (words is ["Resolution", var width, _, var height, ..])
            return int.TryParse(width, CultureInfo.InvariantCulture, out var across) && int.TryParse(height, CultureInfo.InvariantCulture, out var up) && across > 0 && up > 0
                ? Resize(across, up)
                : null;
        var numbers = Array.ConvertAll(words[1..], static word => float.TryParse(word.Replace(',', '.'), CultureInfo.InvariantCulture, out var number) ? number : float.NaN);
        if (!Array.TrueForAll(numbers, float.IsFinite))
            return null;
        return (words[0], numbers) switch
        {
            ("Wait", [var seconds]) => Pause(seconds),
            ("Tap", [var x, var y]) => Hand.HoldClickOverSeconds(0, Way(x, y, x, y)),
            ("Swipe", [var x, var y, var toX, var toY]) => Hand.HoldClickOverSeconds(DragSeconds, Way(x, y, toX, toY)),
            ("Pinch", [var x, var y, var toX, var toY, var x2, var y2, var toX2, var toY2]) =>
                Hand.HoldClickOverSeconds(DragSeconds, Way(x, y, toX, toY), Way(x2, y2, toX2, toY2)),
            _ => null,
        };
    }

    private (Vector2 From, Vector2 To) Way(float x, float y, float toX, float toY) => (ConvertToAbsolute(x, y), ConvertToAbsolute(toX, toY));

    private static IEnumerator<Wait> Pause(float seconds)
    {
        yield return Wait.Seconds(seconds);
    }

    /// <summary>In a window of other proportions, screens would be laid out differently.</summary>
    private IEnumerator<Wait> Resize(int width, int height)
    {
        WidthSaved = width;
        HeightSaved = height;
        var now = Screen.Pixels;
        // Sizes are whole pixels, so half a pixel beside it is the same.
        if (MathF.Abs(now.X * height - now.Y * width) > Math.Max(width, height))
            Device.Current.Desktop.Proportion(new SKSizeI(width, height));
        yield return Wait.NextFrame;
    }
}
