namespace Marivel.Game.House;

/// <summary>The numbers of the floors as players read them.</summary>
public static class FloorLabel
{
    /// <summary>Some languages have no fourth floor.</summary>
    /// <param name="floor">Counted from 0.</param>
    public static string Of(int floor)
    {
        var skipsFour = Localization.Selected.Index is >= 2 and <= 5;
        if (skipsFour)
            Log.Info("<color=cyan>Skip 4th floor in this language</color>");
        return $"{(skipsFour && floor >= 3 ? floor + 2 : floor + 1)}";
    }
}
