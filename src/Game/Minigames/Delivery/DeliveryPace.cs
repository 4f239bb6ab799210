namespace Marivel.Game.Minigames;

/// <summary>How fast the man walks as the player leans, and how long that can go well.</summary>
internal sealed class DeliveryPace(AmazingBoxData data)
{
    private const float DeadZone = 0.05f;

    private float acceleration;

    /// <summary>Units a second; to the left below 0.</summary>
    public float Speed { get; private set; }

    public bool ShowWarning { get; private set; }

    public bool ShowDanger { get; private set; }

    /// <summary>How much of the time is gone that the tower stands in danger, 0 to 1.</summary>
    public float Grace { get; private set; }

    public bool IsTooMuch => Grace >= 1;

    /// <summary>0 at full speed to the left, 1 at full speed to the right.</summary>
    public float Part => (Speed / data.MaxSpeed + 1) / 2;

    /// <summary>The speeds from which on the tower sways, and from which on it will fall.</summary>
    public float Warning => data.WarningSpeedThreshold;

    public float Danger => data.DangerSpeedThreshold;

    /// <summary>Whether he is that fast, to either side.</summary>
    public bool Reaches(float speed) => Math.Abs(Speed) >= speed;

    /// <summary>One step of time.</summary>
    public void Step(float tilt, float seconds)
    {
        // Whoever lets go keeps what they were gaining: the tower never carries itself.
        if (Math.Abs(tilt) > DeadZone)
            acceleration = tilt * data.Acceleration;
        Speed = Math.Clamp(Speed + seconds * acceleration * (ShowWarning ? 2 : 1), -data.MaxSpeed, data.MaxSpeed);
        ShowWarning = Reaches(Warning) && !ShowDanger;
        ShowDanger = Reaches(Danger);
        Grace = ShowDanger && !ShowWarning ? Grace + seconds / data.FallingGraceTime : 0;
    }

    /// <summary>Something is in the way.</summary>
    public void Stop()
    {
        Speed = acceleration = Grace = 0;
        ShowWarning = ShowDanger = false;
    }
}
