namespace Marivel.Core;

/// <summary>What the player said about privacy and age. Read anew each time, so that a change of mind counts at once.</summary>
public static class CCPA
{
    private const int OfAge = 16;

    /// <summary>Whether the player was told what is counted. Its key is misspelt for ever.</summary>
    public static Preference<bool> HasShownGDPR { get; } = new("HasShowngGDPR", false);

    public static bool IsGDPR => Preferences.GetInt("GDPROut") != 0;

    public static bool IsCCPA => Preferences.GetInt("CCPAOut") != 0;

    /// <summary>Whether the player opted out.</summary>
    public static bool IsGDPRorCCPAOut => IsGDPR || IsCCPA;

    /// <summary>A player who was never asked counts as grown up.</summary>
    public static bool IsMinor => Preferences.GetInt("PlayerAge", 99) < OfAge;

    private static Preferences Preferences => Device.Current.Preferences;

    public static void GDPROptOut(int value) => OptOut("GDPROut", value);

    public static void CCPAOptOut(int value) => OptOut("CCPAOut", value);

    private static void OptOut(string choice, int value)
    {
        Preferences.Set(choice, value);
        if (IsGDPRorCCPAOut)
            Attribution.Forget();
    }
}
