namespace Marivel.Core;

/// <summary>What the buttons of the privacy choices do.</summary>
public static class SetPrivacyPreferences
{
    private static readonly Preference<bool> refusesGDPR = new("GDPR_NonConsent", false), refusesCCPA = new("CCPA_NonConsent", false);

    /// <summary>Whether the player doesn't want to be counted.</summary>
    public static bool IsRefused => refusesGDPR.Value || refusesCCPA.Value;

    public static void EnableGDPRTracking() => refusesGDPR.Value = false;

    public static void DisableGDPRTracking() => refusesGDPR.Value = true;

    public static void EnableCCPATracking() => refusesCCPA.Value = false;

    public static void DisableCCPATracking() => refusesCCPA.Value = true;

    /// <summary>Who opts out is no longer counted, and what was counted is wiped.</summary>
    public static void OptOutOfGDPR(bool isOut)
    {
        CCPA.GDPROptOut(isOut ? 1 : 0);
        Choose(isOut, DisableGDPRTracking, EnableGDPRTracking);
    }

    /// <inheritdoc cref="OptOutOfGDPR"/>
    public static void OptOutOfCCPA(bool isOut)
    {
        CCPA.CCPAOptOut(isOut ? 1 : 0);
        Choose(isOut, DisableCCPATracking, EnableCCPATracking);
    }

    private static void Choose(bool isOut, Action disable, Action enable)
    {
        (isOut ? disable : enable)();
        if (isOut)
            Attribution.Forget();
    }
}
