namespace Marivel.Core;

/// <summary>What the player said about privacy and age. Read anew each time, so that a change of mind counts at once.</summary>
public static class CCPA
{
    private const int OfAge = 16;

    private static readonly Preference<int> gdpr = new("GDPROut", 0), ccpa = new("CCPAOut", 0);

    /// <summary>Whether the player was told what is counted. Its key is misspelt for ever.</summary>
    public static Preference<bool> HasShownGDPR { get; } = new("HasShowngGDPR", false);

    /// <summary>What the player says of their age.</summary>
    public static Preference<int> Age { get; } = new("PlayerAge", 99);

    public static bool IsGDPR => gdpr.Value != 0;

    public static bool IsCCPA => ccpa.Value != 0;

    /// <summary>Whether the player opted out.</summary>
    public static bool IsGDPRorCCPAOut => IsGDPR || IsCCPA;

    /// <summary>A player who was never asked counts as grown up.</summary>
    public static bool IsMinor => Age.Value < OfAge;

    /// <summary>Whether the player was asked and is grown up.</summary>
    public static bool IsOfAge => Age.IsKept && !IsMinor;

    public static void GDPROptOut(int value) => OptOut(gdpr, value);

    public static void CCPAOptOut(int value) => OptOut(ccpa, value);

    private static void OptOut(Preference<int> choice, int value)
    {
        choice.Value = value;
        if (IsGDPRorCCPAOut)
            Attribution.Forget();
    }
}
