namespace Marivel.Game.Minigames;

/// <summary>What became of a side, or of a whole pancake.</summary>
public enum PancakeStatus
{
    Undercooked,
    Cooked,
    Burnt,
}

/// <summary>The rules of a match, pancake by pancake.</summary>
public sealed class PancakeRound(FlipPancakesData data)
{
    private readonly List<PancakeStatus> done = [];

    public IReadOnlyList<PancakeStatus> Done => done;

    /// <summary>How far the match has come, from 0 with the first pancake to 1 with the last.</summary>
    public float Progress => Math.Min(1, done.Count / (data.TotalPancakes - 1f));

    public float Pace => float.Lerp(1, data.MaxAnimationSpeedFactor, Progress);

    public float CookingDuration => float.Lerp(data.MaxCookingDuration, data.MinCookingDuration, Progress);

    /// <summary>The heat of the side in the pan, 0 to 1.</summary>
    public float CookingLerp { get; private set; }

    /// <summary>What becomes of the side in the pan if it leaves it now.</summary>
    public PancakeStatus Side =>
        CookingLerp < data.MinCookedValue ? PancakeStatus.Undercooked : CookingLerp <= data.MaxCookedValue ? PancakeStatus.Cooked : PancakeStatus.Burnt;

    /// <summary>Sides of this pancake that are over; a spoiled one spoils the other.</summary>
    public int FlipCount { get; private set; }

    /// <summary>What became of the last side.</summary>
    public PancakeStatus LastSide { get; private set; }

    public int Cooked => Count(PancakeStatus.Cooked);

    public bool IsLost => done.Count - Cooked > data.TotalPancakes - data.MinPancakesToWin;

    public bool IsOver => IsLost || done.Count == data.TotalPancakes;

    public int Count(PancakeStatus status) => done.Count(each => each == status);

    public void Cook(float seconds) => CookingLerp = Math.Min(1, CookingLerp + seconds / CookingDuration);

    /// <summary>The side leaves the pan.</summary>
    public PancakeStatus Flip()
    {
        LastSide = Side;
        FlipCount = LastSide == PancakeStatus.Cooked ? FlipCount + 1 : 2;
        CookingLerp = 0;
        return LastSide;
    }

    /// <summary>The pancake leaves the pan, as good as its worst side.</summary>
    public void Finish()
    {
        done.Add(LastSide);
        FlipCount = 0;
    }
}
