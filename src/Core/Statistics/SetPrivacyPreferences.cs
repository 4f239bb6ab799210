namespace Marivel.Core;

/// <summary>What the buttons of the privacy choices do.</summary>
public static class SetPrivacyPreferences
{
    public static void EnableGDPRTracking() => Device.Current.Preferences.Set("GDPR_NonConsent", 0);

    public static void DisableGDPRTracking() => Device.Current.Preferences.Set("GDPR_NonConsent", 1);

    public static void EnableCCPATracking() => Device.Current.Preferences.Set("CCPA_NonConsent", 0);

    public static void DisableCCPATracking() => Device.Current.Preferences.Set("CCPA_NonConsent", 1);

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
