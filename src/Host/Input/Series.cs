namespace Marivel.Host;

/// <summary>Presses that follow each other at once are all meant for what the first one hit, and not for what has come in its place since.</summary>
internal sealed class Series
{
    private const float Pause = 0.5f;

    /// <summary>Nobody reads a price and moves to it in less.</summary>
    private const float Hurry = 0.35f;

    private float sinceAny = float.PositiveInfinity;
    private float sinceMeant = float.PositiveInfinity;
    private bool isAimGone;

    /// <summary>What the last press that was meant has hit.</summary>
    public SceneObject? Aim { get; private set; }

    /// <summary>Whether a press on this, or on nothing, is meant for it. Nobody pays who just goes on and on; everything else may be hurried.</summary>
    public bool Takes(SceneObject? target)
    {
        var since = target is Button { Costs: true } ? sinceAny : sinceMeant;
        var isMeant = since >= Pause || (target == Aim && !isAimGone);
        sinceAny = 0;
        if (isMeant)
            (Aim, isAimGone, sinceMeant) = (target, false, 0);
        return isMeant;
    }

    /// <summary>A frame has passed. What disappears and comes back isn't the same any more.</summary>
    /// <param name="seconds">How much of it counts as looked at.</param>
    public void Pass(float seconds)
    {
        sinceAny += seconds;
        sinceMeant += seconds;
        isAimGone |= Aim is { IsActive: false };
    }

    /// <summary>The pause begins when a press ends, however long it took.</summary>
    public void GoOn() => sinceAny = sinceMeant = 0;

    /// <summary>Another control stands where one stood and does the same.</summary>
    public void Replace(SceneObject before, SceneObject now)
    {
        if (Aim == before)
            Aim = now;
    }

    /// <summary>What was hit means something else from now on.</summary>
    public void Renew() => isAimGone = true;

    /// <summary>The player did something else: the next press stands for itself.</summary>
    public void End() => sinceAny = sinceMeant = float.PositiveInfinity;

    /// <summary>The player presses a little beside the last place: on purpose, or because their hand hurries and drifts. Then it pays for nothing.</summary>
    public void Drift()
    {
        if (sinceAny < Hurry)
            GoBack();
        else
            End();
    }

    /// <summary>The player went back: what is there again may be pressed at once, but nobody pays so quickly.</summary>
    public void GoBack() => sinceMeant = float.PositiveInfinity;
}
