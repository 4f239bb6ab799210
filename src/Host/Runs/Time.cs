namespace Marivel.Host;

/// <summary>The time of the frame under way.</summary>
public static class Time
{
    public const float FixedStep = 0.02f;

    /// <summary>How far the frame lies between the last two fixed steps, 0 to 1. What moves in steps is drawn there, or it judders.</summary>
    public static float StepPart => Now.StepPart;

    /// <summary>Counts the frames of this run from 1.</summary>
    public static int Frame => Now.Frame;

    /// <summary>Seconds since the last frame, scaled.</summary>
    public static float Delta => (float)(Now.Unscaled * Now.Scale);

    public static float UnscaledDelta => (float)Now.Unscaled;

    /// <summary>Scaled seconds since this run began.</summary>
    public static double Game => Now.Game;

    /// <summary>Seconds since the program was launched. Never restarts and never jumps back.</summary>
    public static double Seconds => Run.Current.Device.Clock.Seconds;

    /// <summary>For how long the player has looked at this run. A frame that takes long counts little: whoever clicks meanwhile has seen nothing new.</summary>
    public static double Looked => Now.Looked;

    public static float Scale
    {
        get => Now.Scale;
        set => Now.Scale = Math.Max(0, value);
    }

    /// <summary>The frame rate that the game asks for while little moves.</summary>
    public static int TargetFrameRate
    {
        get => Now.TargetFrameRate;
        set => Now.TargetFrameRate = value;
    }

    private static FrameTime Now => Run.Current.Stage.Time;
}

internal sealed class FrameTime
{
    private const int MostFixedSteps = 5;

    /// <summary>Whoever looks at one picture for longer sees no more of what comes next.</summary>
    private const double LongestLook = 0.1;

    private double owed;

    public int Frame { get; private set; }

    public double Unscaled { get; private set; }

    public double Game { get; private set; }

    /// <summary>How much of this frame counts as looked at.</summary>
    public double Look => Math.Min(Unscaled, LongestLook);

    public double Looked { get; private set; }

    public float Scale { get; set; } = 1;

    public int TargetFrameRate { get; set; } = 30;

    public float StepPart => (float)Math.Clamp(owed / Host.Time.FixedStep, 0, 1);

    public void Advance(double seconds)
    {
        Frame++;
        Unscaled = Math.Max(0, seconds);
        Game += Unscaled * Scale;
        Looked += Look;
    }

    /// <summary>How many fixed steps this frame owes; what a long pause left over is dropped.</summary>
    public int FixedSteps()
    {
        owed += Unscaled * Scale;
        var steps = (int)((owed + 1e-9) / Host.Time.FixedStep);
        owed = steps > MostFixedSteps ? 0 : owed - steps * (double)Host.Time.FixedStep;
        return Math.Min(steps, MostFixedSteps);
    }
}
