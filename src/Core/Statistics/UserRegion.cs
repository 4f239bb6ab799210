namespace Marivel.Core;

/// <summary>Which privacy rules hold for a player, as far as the clock can tell.</summary>
public static class UserRegion
{
    public const string Europe = "EU";
    public const string World = "WW";

    /// <summary>Goes by the whole hours between here and Greenwich.</summary>
    public static string Of(TimeSpan utcOffset) => utcOffset.Hours is >= -2 and <= 3 ? Europe : World;

    /// <summary>Decides anew at every launch, for players move.</summary>
    public static string Store()
    {
        var region = Of(Device.Current.Clock.UtcOffset);
        Device.Current.Preferences.Set("UserType", region);
        return region;
    }
}
