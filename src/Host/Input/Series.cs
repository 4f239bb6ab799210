namespace Marivel.Host;

/// <summary>Presses that follow each other at once are all meant for what the first one hit, and not for what has come in its place since.</summary>
internal sealed class Series
{
    private const float Pause = 0.5f;

    /// <summary>Whoever looks at one picture for long sees no more of what comes next.</summary>
    private const float LongestLook = 0.1f;

    private float since = float.PositiveInfinity;
    private SceneObject? aim;
    private bool isAimGone;

    /// <summary>Whether a press on this, or on nothing, is meant for it.</summary>
    public bool Takes(SceneObject? target)
    {
        var isMeant = since >= Pause || (target == aim && !isAimGone);
        since = 0;
        if (isMeant)
            (aim, isAimGone) = (target, false);
        return isMeant;
    }

    /// <summary>A frame has passed. What disappears and comes back isn't the same any more.</summary>
    public void Pass(float seconds)
    {
        since += Math.Min(seconds, LongestLook);
        isAimGone |= aim is { IsActive: false };
    }

    /// <summary>The pause begins when a press ends, however long it took.</summary>
    public void GoOn() => since = 0;

    /// <summary>Another control stands where one stood and does the same.</summary>
    public void Replace(SceneObject before, SceneObject now)
    {
        if (aim == before)
            aim = now;
    }

    /// <summary>What was hit means something else from now on.</summary>
    public void Renew() => isAimGone = true;

    /// <summary>The player did something else: the next press stands for itself.</summary>
    public void End() => since = float.PositiveInfinity;
}
