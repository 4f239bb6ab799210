namespace Marivel.Core;

/// <summary>Draws from a list of probabilities.</summary>
public static class Odds
{
    /// <summary>The first place at which the sum of the probabilities reaches the number that was drawn, or -1.</summary>
    /// <param name="drawn">From 0 to 1.</param>
    public static int Find(IEnumerable<float> probabilities, float drawn)
    {
        var (sum, place) = (0f, 0);
        foreach (var probability in probabilities)
        {
            sum += probability;
            if (drawn <= sum)
                return place;
            place++;
        }
        return -1;
    }
}
